namespace Velmo.Content.Drawing;

/// <summary>Angles of thigh and shin from straight down, outwards above 0.</summary>
internal readonly record struct LegPose(float Thigh, float Shin);
