using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>
/// A way to cut a picture out of a card. The figure is drawn anew for each, so every cut is sharp; what it shows follows from where face and body are.
/// </summary>
/// <param name="Tall">How much of the figure it shows, in its units: a head has 100.</param>
/// <param name="Eyes">The height of the eyes, as a share from the top.</param>
/// <param name="Ground">Whether something lies behind the figure.</param>
internal sealed record Cut(string Name, int Width, int Height, float Tall, float Eyes, CutGround Ground = CutGround.None)
{
    /// <summary>On the deck and at the last check before a live: head to waist, where the card plays.</summary>
    public static readonly Cut Deck = new("deck", 480, 672, 262, 0.4f, CutGround.Scene);

    /// <summary>In lists of tall cards.</summary>
    public static readonly Cut ThumbnailXl = new("thumbnail_xl", 360, 540, 236, 0.4f);

    /// <summary>
    /// The whole person, before and after training side by side. The face lies in the same place on all of them, so that a live can show it alone.
    /// </summary>
    public static readonly Cut Whole = new("cutout_trm", 1024, 1440, 520, 0.24f);

    /// <summary>The square one of all lists.</summary>
    public static readonly Cut Thumbnail = new("thumbnail", 256, 256, 136, 0.57f, CutGround.Colour);

    /// <summary>Those that lie on one sheet for each state of a card.</summary>
    public static readonly Cut[] Sheet = [Deck, ThumbnailXl];

    public static readonly Cut[] All = [Deck, ThumbnailXl, Whole, Thumbnail];
}
