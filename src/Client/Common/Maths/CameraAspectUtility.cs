namespace Kt;

/// <summary>Turns fields of view, in degrees, into those of other proportions.</summary>
public static class CameraAspectUtility
{
    public static float CalculateVertical2HorizontalFOV(float verticalFOV, float aspect) => Scale(verticalFOV, aspect);

    public static float CalculateHorizontal2VerticalFOV(float horizontalFOV, float aspect) => Scale(horizontalFOV, 1 / aspect);

    /// <summary>The vertical field of view that shows as much from left to right as another one did at its own proportions.</summary>
    public static float CalculateFOV(float verticalFOV, float targetAspect, float currentAspect) =>
        CalculateHorizontal2VerticalFOV(CalculateVertical2HorizontalFOV(verticalFOV, targetAspect), currentAspect);

    private static float Scale(float degrees, float by) =>
        float.RadiansToDegrees(2 * MathF.Atan(MathF.Tan(float.DegreesToRadians(degrees) / 2) * by));
}
