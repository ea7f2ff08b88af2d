namespace Velmo;

/// <summary>What a screen wants of a part of the header.</summary>
public enum HeaderDisplay
{
    /// <summary>Leave it as it is.</summary>
    Unrelated = 0,
    Show = 1,
    ShowWithAnimation = 2,
    Hide = 3,
    HideWithAnimation = 4,
}
