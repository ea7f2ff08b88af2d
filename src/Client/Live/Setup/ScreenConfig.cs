namespace Velmo;

/// <summary>How finely the picture behind a live is drawn. On a dense display it needs fewer pixels than the window has.</summary>
public static class ScreenConfig
{
    /// <summary>Dots per inch that are enough.</summary>
    public const float TargetLowDpi = 350, TargetHighDpi = 500;

    private const float LeastHeight = 640;

    public static ScreenSize DefaultSize => new(Screen.Width, Screen.Height);

    public static ScreenSize LowDPISize => Scale(TargetLowDpi);

    public static ScreenSize HighDPISize => Scale(TargetHighDpi);

    /// <summary>2400 × 1080 pixels at 480 dots per inch are drawn as 1750 × 787 for 350.</summary>
    private static ScreenSize Scale(float targetDpi)
    {
        float enough = targetDpi / Screen.Dpi, least = LeastHeight / Screen.Height, factor = enough < least ? least : MathF.Min(enough, 1);
        return new ScreenSize((int)(Screen.Width * factor), (int)(Screen.Height * factor));
    }
}
