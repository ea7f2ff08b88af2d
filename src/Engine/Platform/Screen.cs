namespace Velmo.Engine;

/// <summary>The running game's display: its drawable size in pixels, and how it is to show the frames.</summary>
public static class Screen
{
    /// <inheritdoc cref="Display.FocusLost"/>
    public static event Action? FocusLost
    {
        add => Display.FocusLost += value;
        remove => Display.FocusLost -= value;
    }

    /// <inheritdoc cref="Display.Closing"/>
    public static event Action? Closing
    {
        add => Display.Closing += value;
        remove => Display.Closing -= value;
    }

    /// <inheritdoc cref="Display.HasFocus"/>
    public static bool HasFocus => Display.HasFocus;

    public static int Width => Display.Width;

    public static int Height => Display.Height;

    /// <summary>Dots per inch: never 0, and 96 when the display does not tell.</summary>
    public static float Dpi => Display.Dpi;

    public static bool IsFullScreen
    {
        get => Display.IsFullScreen;
        set => Display.IsFullScreen = value;
    }

    /// <summary>On: one frame for each refresh of the display. Off: <see cref="TargetFrameRate"/>.</summary>
    public static bool HasVerticalSync
    {
        get => Display.HasVerticalSync;
        set => Display.HasVerticalSync = value;
    }

    public static int TargetFrameRate
    {
        get => Display.TargetFrameRate;
        set => Display.TargetFrameRate = value;
    }

    /// <summary>On: no screen saver while the game runs.</summary>
    public static bool StaysAwake
    {
        get => Display.StaysAwake;
        set => Display.StaysAwake = value;
    }

    private static Display Display => GameLoop.Current.Display;

    public static void SetSize(int width, int height) => Display.SetSize(width, height);
}
