// The stand-in back end.
