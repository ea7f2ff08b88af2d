namespace Velmo;

/// <summary>How a screen comes in. A slide is named after the side that it comes from.</summary>
public enum ScreenInAnimType
{
    None = 0,
    SlideIn_Left = 1,
    SlideIn_Right = 2,
    SlideIn_Top = 3,
    SlideIn_Bottom = 4,
    AlphaIn = 5,
    ScaleIn = 6,
    MaskIn = 7,

    /// <summary>The screen does it by itself.</summary>
    Original = 8,
}
