namespace Velmo.Engine;

/// <summary>What the game knows and wants of the display. A window keeps it true; without one a test sets it. Read it through <see cref="Screen"/>.</summary>
public sealed class Display
{
    public const float UnknownDpi = 96;

    private float dpi = UnknownDpi;

    /// <summary>The window lost the keyboard. This is no pause: the game goes on.</summary>
    public event Action? FocusLost;

    /// <summary>The player closes the window. What is sent now still arrives.</summary>
    public event Action? Closing;

    /// <summary>Whether keys come to this window.</summary>
    public bool HasFocus { get; private set; } = true;

    public int Width { get; private set; } = 1920;

    public int Height { get; private set; } = 1080;

    public float Dpi
    {
        get => dpi;
        set => dpi = value > 0 && float.IsFinite(value) ? value : UnknownDpi;
    }

    public bool IsFullScreen { get; set; }

    public bool HasVerticalSync { get; set; } = true;

    public int TargetFrameRate { get; set; } = 60;

    public bool StaysAwake { get; set; }

    /// <summary>A minimised window has no size of its own: the last one stays.</summary>
    public void SetSize(int width, int height)
    {
        if (width > 0 && height > 0) (Width, Height) = (width, height);
    }

    public void LoseFocus()
    {
        HasFocus = false;
        FocusLost?.Invoke();
    }

    public void GainFocus() => HasFocus = true;

    public void Close() => Closing?.Invoke();
}
