namespace Velmo;

/// <summary>What a face shows while it doesn't sing.</summary>
public enum DancerLook
{
    Smile,
    Laugh,
    Keen,
    Soft,
    Calm,
    Wink,

    /// <summary>With shut eyes.</summary>
    Dream,
}
