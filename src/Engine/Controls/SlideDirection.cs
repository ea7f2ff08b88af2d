namespace Velmo.Engine;

/// <summary>Where the values of a slider or scrollbar grow to.</summary>
public enum SlideDirection
{
    LeftToRight, RightToLeft, BottomToTop, TopToBottom,
}
