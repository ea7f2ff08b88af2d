namespace Velmo.Content.Drawing;

/// <summary>Angles of thigh and shin from straight down, outwards above 0.</summary>
/// <param name="Near">How long the thigh looks: under 1 it comes towards the viewer, as when somebody sits.</param>
internal readonly record struct LegPose(float Thigh, float Shin, float Near = 1);
