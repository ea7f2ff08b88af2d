namespace Velmo;

/// <summary>How a screen goes out. A slide is named after the side that it leaves to.</summary>
public enum ScreenOutAnimType
{
    None = 0,
    SlideOut_Left = 1,
    SlideOut_Right = 2,
    SlideOut_Top = 3,
    SlideOut_Bottom = 4,
    AlphaOut = 5,
    ScaleOut = 6,
    MaskOut = 7,

    /// <summary>The screen does it by itself and tells when it is done.</summary>
    Original = 8,
}
