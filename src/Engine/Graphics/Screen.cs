namespace Velmo.Engine;

/// <summary>The window's drawable size in pixels. Minimised, it keeps its last size; without a window it is what a test sets.</summary>
public static class Screen
{
    public static int Width => GameLoop.Current.Graphics.ScreenWidth;

    public static int Height => GameLoop.Current.Graphics.ScreenHeight;

    public static void SetSize(int width, int height)
    {
        if (width <= 0 || height <= 0) return;
        (GameLoop.Current.Graphics.ScreenWidth, GameLoop.Current.Graphics.ScreenHeight) = (width, height);
    }
}
