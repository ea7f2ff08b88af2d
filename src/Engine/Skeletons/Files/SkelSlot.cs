namespace Velmo.Engine;

/// <summary>How a slot's picture meets what lies behind it.</summary>
public enum SlotBlendMode
{
    Normal,
    Additive,
    Multiply,
    Screen,
}

/// <summary>A place on a bone that shows one attachment at a time.</summary>
public sealed class SkelSlot
{
    /// <summary>No second colour.</summary>
    public const int NotDark = -1;

    public string? name;
    public int bone;

    /// <summary>Red, green, blue, opacity, from the highest byte down.</summary>
    public int color = -1;

    /// <summary>What black becomes: red, green and blue in the lower three bytes.</summary>
    public int darkColor = NotDark;

    /// <summary>What it shows at rest: a key of the skins.</summary>
    public string? attachment;

    public int blendMode;

    internal void Accept(SkelPass pass)
    {
        pass.String(ref name);
        pass.Varint(ref bone);
        pass.Int(ref color);
        if (!pass.IsOldLayout) pass.Int(ref darkColor);
        pass.String(ref attachment);
        pass.Varint(ref blendMode);
    }
}
