/*
 * Makes the atlas pictures that surround the notes of a live, such as combo digits, gauges, rank
 * signs, buttons and the damage veil. All is the entry: it spreads the groups into one list, which
 * runs their iterators to the end in that call. Factories such as Outlined, Track, Bar and Mark
 * fix name and size and hand over the drawing as a callback. The gauge constants tie Track and Bar
 * together, so that a bar fits the hollow of its track. Glow puts a shadow under what is drawn
 * while it lives.
 */
using SkiaSharp;

namespace Velmo.Content.Interface;

/// <summary>What stands around the notes of a live. A hundred units are one unit of the field, and 108 pixels of a usual window.</summary>
internal static partial class LiveSprites
{
    /// <summary>The length of a full score gauge.</summary>
    private const float ScoreLength = 564.8148f;

    private const float LifeLength = 302;
    /// <summary>
    /// Shared by Track and Bar. A change here also moves the radius of a bar, 22.2 / 2 = 11.1, to
    /// which its border of 11 is matched.
    /// </summary>
    private const float GaugeHeight = 22.2f;
    private const float GaugeRim = 5;

    private static readonly SKColor White = SKColors.White;
    private static readonly SKColor Night = SKColor.Parse("#181640");
    private static readonly SKColor Dusk = SKColor.Parse("#6F69A0");
    private static readonly SKColor Alarm = SKColor.Parse("#E8264A");
    private static readonly SKColor Blue = SKColor.Parse("#33BBEE");

    /// <summary>
    /// Static fields are set in the order of the text, so Blue has to stand above this table; below
    /// it, the entry for C would take an empty colour.
    /// </summary>
    private static readonly (string Name, SKColor From, SKColor To)[] Ranks =
    [
        ("S", SKColor.Parse("#FFD24A"), Palette.Sun),
        ("A", SKColor.Parse("#FF86B4"), Palette.Rose),
        ("B", SKColor.Parse("#4CE8DA"), Palette.Mint),
        ("C", SKColor.Parse("#7ED6F7"), Blue),
        ("D", SKColor.Parse("#CBD5DF"), Palette.Faint),
    ];

    /// <summary>The opacity of a band that fades towards both ends.</summary>
    public static AtlasPicture SoftEnds { get; } = new("SoftEnds", 128, 2, brush =>
    {
        using SKShader fade = SKShader.CreateLinearGradient(
            default, new SKPoint(128, 0), [White.WithAlpha(0), White, White, White.WithAlpha(0)], [0, 0.25f, 0.75f, 1], SKShaderTileMode.Clamp);
        // Over the 128 units the opacity climbs from 0 to full at 32, holds until 96 and falls to
        // 0 again at 128.
        using var paint = new SKPaint { Shader = fade };
        brush.Canvas.DrawRect(0, 0, 128, 2, paint);
    });

    public static IEnumerable<AtlasPicture> All() =>
        [.. Numbers(), .. Gauges(), .. RankSigns(), .. Buttons(), .. Lamps(), .. SkillNotice(), Damage(), Poster(), .. ReachedNotes(), .. Party()];

    private static IEnumerable<AtlasPicture> Numbers()
    {
        for (int digit = 0; digit < 10; digit++) yield return Outlined($"combo_{digit}", $"{digit}", 140, White, Palette.Ink, 18);
        yield return new AtlasPicture("plus", 36, 44, brush => brush.Text("+", 18, 24, 46, White));
        // Size and centre are those of the plain sign, so the outline can lie under it without a
        // shift. The same holds for the comma.
        yield return new AtlasPicture("plus_outline", 36, 44, brush => brush.Text("+", 18, 24, 46, White, 10));
        yield return new AtlasPicture("comma", 20, 44, brush => brush.Text(",", 10, 24, 46, White));
        yield return new AtlasPicture("comma_outline", 20, 44, brush => brush.Text(",", 10, 24, 46, White, 10));
        yield return Outlined("combo", "COMBO", 44, White, Palette.Ink, 10);
        for (int count = 1; count <= 3; count++) yield return CountStep(count);
    }

    /// <summary>A word as high as its capitals with their outline.</summary>
    private static AtlasPicture Outlined(string name, string text, float height, SKColor color, SKColor outlineColor, float outline)
    {
        // The width has to be known before the picture is made, so the text is measured here with
        // the same size that draws it. The outline adds its full width once, half for each side,
        // and 8 units leave 4 on each side for the glow. A combo digit of height 140 gets size 147
        // and a picture 148 high.
        float size = height * 1.05f, width = Brush.WidthOf(text, size) + outline + 8;
        return new AtlasPicture(name, width, height + 8, brush =>
        {
            using var _ = new Glow(brush.Canvas, Palette.Ink, 3);
            // The outline goes first, so that the fill covers the part of it that runs into the
            // letter. Both lie in one glow layer and cast one shadow together.
            brush.Text(text, width / 2, height / 2 + 4, size, outlineColor, outline);
            brush.Text(text, width / 2, height / 2 + 4, size, color);
        });
    }

    private static AtlasPicture CountStep(int count) => new($"count_{count}", 200, 170, brush =>
    {
        using var _ = new Glow(brush.Canvas, Palette.Rose, 5);
        // The white head is 172 wide and the coloured one 156, which leaves a white rim of 8 at
        // each side.
        brush.Note(100, 85, 172, White, White);
        brush.Note(100, 85, 156, SKColor.Parse("#FFB3D2"), Palette.Rose);
        brush.Text($"{count}", 100, 85, 96, White);
    });

    private static IEnumerable<AtlasPicture> Gauges()
    {
        // At 108 pixels for a hundred units the score length is 610 pixels. The track adds rims
        // and margin: 564.8148 + 10 + 8 = 582.8148 units.
        yield return Track("score_track", ScoreLength);
        // Cut where the score ends: it has no end of its own that keeps its size.
        yield return Bar("score_bar", ScoreLength, [Blue, Palette.Mint, Palette.Rose, Palette.Sun], [0.1f, 0.45f, 0.75f, 0.95f]) with { Border = 0 };
        yield return Track("life_track", LifeLength);
        yield return Bar("life_bar", LifeLength, [SKColor.Parse("#5CF0B4"), SKColor.Parse("#11DD88")], [0, 1]);
        yield return new AtlasPicture("life_alarm", LifeLength + 80, 100, brush =>
        {
            using SKMaskFilter blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 10);
            // The shape is 326 by 44 in a picture of 382 by 100, so 28 units are left on each side
            // for the blur to fade out.
            using var paint = new SKPaint { Color = Alarm, MaskFilter = blur };
            brush.Canvas.DrawRoundRect(SKRect.Create(28, 28, LifeLength + 24, 44), 22, 22, paint);
        });
        yield return Bar("life_bar_low", LifeLength, [SKColor.Parse("#FF9CC4"), Palette.Rose], [0, 1]);
        yield return new AtlasPicture("life", 66, 44, brush => brush.Icon("heart-pulse", 18, 22, 36, White));
    }

    private static AtlasPicture Track(string name, float length) => new(name, length + 2 * GaugeRim + 8, GaugeHeight + 2 * GaugeRim + 8, brush =>
    {
        using var _ = new Glow(brush.Canvas, Palette.Ink, 2);
        SKRect area = SKRect.Create(4, 4, length + 2 * GaugeRim, GaugeHeight + 2 * GaugeRim);
        brush.Box(area, area.Height / 2, White, White);
        // Negative values shrink the area in place by the rim on each side. What remains is length
        // by GaugeHeight, starting at 9, 9, just the size of the picture that Bar makes.
        area.Inflate(-GaugeRim, -GaugeRim);
        brush.Box(area, area.Height / 2, Night, Night);
    });

    /// <summary>
    /// The gradient spans the full length and each place is a share of it: in the score bar, Mint
    /// stands at 0.45 × 564.8148, about 254 units. Colours and places must be equal in number, or
    /// the shader can't be made.
    /// </summary>
    private static AtlasPicture Bar(string name, float length, SKColor[] colors, float[] places) => new(name, length, GaugeHeight, brush =>
    {
        using SKShader across = SKShader.CreateLinearGradient(default, new SKPoint(length, 0), colors, places, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = across };
        brush.Canvas.DrawRoundRect(SKRect.Create(0, 0, length, GaugeHeight), GaugeHeight / 2, GaugeHeight / 2, paint);
    }, Border: 11);

    private static IEnumerable<AtlasPicture> RankSigns()
    {
        foreach ((string name, SKColor from, SKColor to) in Ranks)
        {
            yield return Outlined($"rank_{name}", name, 104, to, White, 16);
            // The lowest rank has a sign but no mark on the gauge, so the table gives five signs
            // and four pairs of marks.
            if (name == "D") continue;
            yield return Mark($"mark_{name}", name, from, to, White);
            yield return Mark($"mark_{name}_open", name, Dusk, Dusk, SKColor.Parse("#B7B3D6"));
        }
    }

    /// <summary>A note head on the gauge, its letter below.</summary>
    private static AtlasPicture Mark(string name, string letter, SKColor from, SKColor to, SKColor letterColor) => new(name, 52, 124, brush =>
    {
        // The head sits at 62, half of 124, so the centre of the picture is the centre of the head
        // and the space above balances the letter below.
        brush.Note(26, 62, 46, White, White);
        brush.Note(26, 62, 37, from, to);
        // Begun after the heads, so that only the letter gets a shadow.
        using var _ = new Glow(brush.Canvas, Palette.Ink, 2);
        brush.Text(letter, 26, 105, 27, letterColor);
    });

    private static IEnumerable<AtlasPicture> Buttons()
    {
        yield return Button("pause", "pause", Palette.Ink, White);
        yield return Button("pause_off", "pause", Palette.Faint, Palette.Mist);
        yield return Button("skip", "skip-forward", Palette.Ink, White);
    }

    private static AtlasPicture Button(string name, string icon, SKColor color, SKColor ground) => new(name, 104, 108, brush =>
    {
        // The block ends the glow before the face is drawn, so only the lip casts a shadow. The
        // lip is the same disc 4 units lower and shows as an edge beneath the face.
        using (new Glow(brush.Canvas, Palette.Ink, 4))
        {
            SKColor lip = SKColor.Parse("#DDE2EF");
            brush.Disc(52, 54, 44, lip, lip);
        }

        brush.Disc(52, 50, 44, ground, ground);
        brush.Icon(icon, 52, 50, 40, color);
    });

    private static IEnumerable<AtlasPicture> Lamps()
    {
        yield return Lamp("lamp_life", "heart", SKColor.Parse("#5CF0B4"), SKColor.Parse("#11BB77"));
        yield return Lamp("lamp_score", "trending-up", SKColor.Parse("#FFD24A"), Palette.Sun);
    }

    private static AtlasPicture Lamp(string name, string icon, SKColor from, SKColor to) => new(name, 64, 56, brush =>
    {
        brush.Note(32, 28, 60, White, White);
        brush.Note(32, 28, 51, from, to);
        brush.Icon(icon, 32, 28, 27, White);
    });

    /// <summary>Covers the whole picture of a live and is clear where the lanes are.</summary>
    private static AtlasPicture Damage() => new("damage", 240, 135, brush =>
    {
        using SKShader glow = SKShader.CreateRadialGradient(
            default, 1, [Alarm.WithAlpha(0), Alarm.WithAlpha(70), Alarm.WithAlpha(200)], [0.55f, 0.78f, 1], SKShaderTileMode.Clamp,
            SKMatrix.CreateScaleTranslation(160, 90, 120, 67.5f));
        // The gradient is a unit circle stretched to radii of 160 and 90 about the centre. It is
        // clear up to 0.55, which is 88 units sideways and 49.5 up or down. The middle of each
        // edge lies at 0.75, with an alpha near 61; the corners lie past 1 and keep 200.
        using var paint = new SKPaint { Shader = glow };
        brush.Canvas.DrawRect(0, 0, 240, 135, paint);
    });

    /// <summary>What the jacket behind the notes is printed on.</summary>
    private static AtlasPicture Poster() => new("poster", 200, 200, brush =>
    {
        using var _ = new Glow(brush.Canvas, Night, 12);
        brush.Box(SKRect.Create(10, 10, 180, 180), 12, White, White);
    });

    /// <summary>A soft ground of one colour under all that is drawn until its end.</summary>
    private readonly struct Glow : IDisposable
    {
        /// <summary>
        /// Kept for Dispose, which must restore the same canvas that the constructor saved.
        /// </summary>
        private readonly SKCanvas canvas;

        public Glow(SKCanvas canvas, SKColor color, float width)
        {
            this.canvas = canvas;
            using SKImageFilter filter = SKImageFilter.CreateDropShadow(0, 0, width / 2, width / 2, color.WithAlpha(150));
            using var paint = new SKPaint { ImageFilter = filter };
            // From here on drawing goes to a layer, and the shadow appears only when the layer is
            // restored. Saves made meanwhile must be restored before Dispose, or it would close
            // one of them instead of the layer.
            canvas.SaveLayer(paint);
        }

        public void Dispose() => canvas.Restore();
    }
}
