namespace Velmo.Content.Drawing;

/// <summary>One lock of the fringe: where its tip lies on the skull, its half width and the degrees by which the tip hooks sideways.</summary>
internal readonly record struct FringeLock(float Azimuth, float Elevation, float Width, float Hook);
