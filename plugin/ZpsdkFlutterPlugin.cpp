// The Flutter plug-in registers its method channel here.
