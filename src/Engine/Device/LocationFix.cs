namespace Nimbara.Engine;

/// <summary>Degrees, metres, and seconds since 1970.</summary>
public readonly record struct LocationFix(double Latitude, double Longitude, float Accuracy, double Time);
