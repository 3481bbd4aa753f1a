#pragma once

// The picture that is taken for an identity check.
enum class KycCameraScreenViewCameraType { CMND_FRONT, CMND_END, PASSPORT, SELFIE, VISA };
