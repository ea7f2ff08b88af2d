namespace Velmo.Engine;

/// <summary>What a figure shows at one place, and how.</summary>
public sealed class SkeletonSlot
{
    private readonly SkelSlot file;
    private readonly Color restColor;
    private readonly Color restDark;

    internal SkeletonSlot(SkelSlot file)
    {
        this.file = file;
        restColor = SkeletonData.ColorOf(file.color);
        restDark = DarkOf(file.darkColor);
        Rest();
    }

    public string Name => file.name ?? "";

    public int Bone => file.bone;

    public SlotBlendMode BlendMode => (SlotBlendMode)file.blendMode;

    /// <summary>Painted in a way of its own: it cannot share a draw call with its neighbours.</summary>
    public bool IsSpecial => BlendMode != SlotBlendMode.Normal || file.darkColor != SkelSlot.NotDark;

    public Color Color { get; internal set; }

    /// <summary>What black becomes.</summary>
    public Color Dark { get; internal set; }

    public SkeletonAttachment? Attachment { get; internal set; }

    /// <summary>What skins are asked for.</summary>
    internal string? Key { get; set; }

    /// <summary>The key of <see cref="Attachment"/>.</summary>
    internal string? ShownKey { get; set; }

    internal void Rest() => (Color, Dark, Key) = (restColor, restDark, file.attachment);

    internal static Color DarkOf(int rgb) => rgb == SkelSlot.NotDark ? Color.Black : SkeletonData.ColorOf((rgb << 8) | 255);
}
