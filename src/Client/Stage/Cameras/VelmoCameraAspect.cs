namespace Velmo;

/// <summary>
/// Pictures are composed for windows of 16:9. A wider one shows more at the sides; a narrower one keeps the width and shows more above and
/// below.
/// </summary>
public static class VelmoCameraAspect
{
    public const float TargetAspect = 16f / 9;

    public static float CurrentAspect => (float)Screen.Width / Screen.Height;

    public static bool IsVertical => CurrentAspect < TargetAspect;

    public static bool IsHorizontal => CurrentAspect > TargetAspect;

    /// <summary>How much more of the height a camera shows than at 16:9: 1.33 in a window of 4:3, 1 in a wide one.</summary>
    public static float HeightFactor => MathF.Max(1, TargetAspect / CurrentAspect);

    /// <summary>The field of view, in degrees, that shows here from left to right what this one shows at 16:9.</summary>
    public static float CalculateVerticalFov(float currentFov) =>
        IsVertical ? CameraAspectUtility.CalculateFOV(currentFov, TargetAspect, CurrentAspect) : currentFov;

    /// <summary>The way back.</summary>
    public static float CalculateInvertVerticalFov(float currentFov) =>
        IsVertical ? CameraAspectUtility.CalculateFOV(currentFov, CurrentAspect, TargetAspect) : currentFov;
}
