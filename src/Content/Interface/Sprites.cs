/*
 * Makes the pictures that widgets look up by name and joins them with those of rewards, honours,
 * stages and the menu. All is the entry and runs every group to its end, so embedded data that
 * can't be read fails in that call. Most groups yield pictures from small factories that fix name,
 * size and a drawing callback. Many shapes are white because they are tinted later, so their form
 * alone has to tell them apart. The pictures of a live are not in this list; LiveSprites.All gives
 * those.
 */
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Icons;

namespace Velmo.Content.Interface;

/// <summary>What the widgets ask of the atlas by name: digits, weekdays, plates, marks, faces.</summary>
internal static class Sprites
{
    /// <summary>
    /// The highest id in the loop of Faces, which asks for each number from 1 up to it. A further
    /// character needs a higher count here.
    /// </summary>
    private const int Characters = 26;

    private static readonly SKColor White = SKColors.White;

    public static IEnumerable<AtlasPicture> All() =>
    [
        .. Numbers(), .. Plates(), .. Marks(), .. NoteValues(), .. Achievements(), .. RewardSprites.All(), .. HonorFrames.All(), .. StagePlates.All(),
        .. MenuSprites.All(), .. Faces(), .. Logos(),
    ];

    private static IEnumerable<AtlasPicture> Numbers()
    {
        for (int digit = 0; digit < 10; digit++)
        {
            string text = $"{digit}";
            yield return Word($"text_{digit}_44wh", text, 44);
            yield return Word($"text_{digit}_52wh", text, 52);
            // The outline is not added to the width, so this picture is as large as the plain
            // digit of 44 and can be laid under it.
            yield return Word($"text_outline_{digit}_44wh", text, 44, outline: 10);
        }

        // The name keeps the whole day and the picture shows three letters: text_week_Monday reads
        // Mon.
        foreach (DayOfWeek day in Enum.GetValues<DayOfWeek>()) yield return Word($"text_week_{day}", $"{day}"[..3], 44);
    }

    /// <summary>White, to be tinted. Digits of one size are equally wide; an outline has the place of its digit.</summary>
    private static AtlasPicture Word(string name, string text, float height, float outline = 0)
    {
        // The text is measured at the size that draws it, since the picture needs its width
        // beforehand. A height of 44 gives size 46.2, and the 8 units leave 4 on each side.
        float size = height * 1.05f, width = Brush.WidthOf(text, size) + 8;
        return new AtlasPicture(name, width, height, brush => brush.Text(text, width / 2, height / 2, size, White, outline));
    }

    private static IEnumerable<AtlasPicture> Plates()
    {
        yield return Plate("bg_tab_yw", White, White);
        yield return Plate("bg_tab_dbl", Palette.Soft, Palette.Soft);
        yield return Plate("tab_selected_yw", White, White);
        yield return Plate("tab_nomal_lgn", Palette.Mist, Palette.Mist);
        yield return Plate("btn_missionNomal", White, White);
        yield return Plate("tab_missionNomal", White, Palette.Mist);
        yield return Plate("btn_missionPremium", new SKColor(0xFF, 0xF1, 0xC4), new SKColor(0xFF, 0xDC, 0x82));
        yield return Plate("tab_missionPremium", new SKColor(0xFF, 0xF1, 0xC4), new SKColor(0xFF, 0xE3, 0x9A));
    }

    /// <summary>
    /// The border of 32 takes in the corners of radius 28, so they keep their shape when a plate is
    /// stretched. Only the 8 units between the borders, 72 - 2 × 32, give way.
    /// </summary>
    private static AtlasPicture Plate(string name, SKColor from, SKColor to) =>
        new(name, 72, 72, brush => brush.Box(SKRect.Create(0, 0, 72, 72), 28, from, to), Border: 32);

    private static IEnumerable<AtlasPicture> Marks()
    {
        yield return new AtlasPicture("circle_18_gn", 20, 18, brush => brush.Note(10, 9, 19, Palette.Mint, Palette.Mint));
        yield return new AtlasPicture("circle_18_gr", 20, 18, brush => brush.Note(10, 9, 19, Palette.Faint, Palette.Faint));
        yield return new AtlasPicture("carousel_M_pk", 36, 32, brush => brush.Note(18, 16, 34, Palette.Rose, Palette.Rose));
        // Smaller than the pink mark, 24 against 34, but in a picture of the same size, so that
        // changing one for the other moves nothing.
        yield return new AtlasPicture("carousel_M_dbl", 36, 32, brush => brush.Note(18, 16, 24, White, White));
        yield return new AtlasPicture("note", 40, 36, brush => brush.Note(20, 18, 38, White, White));
        yield return Icon("icon_arrrow_sort_up_gn", "arrow-up-narrow-wide");
        yield return Icon("icon_arrrow_sort_down_gn", "arrow-down-wide-narrow");
        yield return new AtlasPicture("icon_favorite", 56, 56, brush => brush.Icon("heart", 28, 28, 56, Palette.Rose, isSolid: true));
        yield return new AtlasPicture("icon_crystal", 56, 56, brush => brush.Icon("gem", 28, 28, 52, Palette.Rose));
        yield return new AtlasPicture("icon_ticket", 56, 56, brush => brush.Icon("ticket", 28, 28, 52, Palette.Sun));
        // ThingPainter draws straight on the canvas, and the last number is the side of the
        // picture; the two have to change together.
        yield return new AtlasPicture("icon_songCard", 64, 64, brush => ThingPainter.Draw(brush.Canvas, "song card", 64));
        yield return new AtlasPicture("icon_coin", 64, 64, brush => ThingPainter.Draw(brush.Canvas, "coins", 64));
        yield return new AtlasPicture("icon_virtualCoin", 64, 64, brush => ThingPainter.Draw(brush.Canvas, "token", 64));
        yield return new AtlasPicture("icon_heartPiece", 64, 64, brush => ThingPainter.Draw(brush.Canvas, "heart piece", 64));
        yield return Star("icon_rarity", Palette.Sun, new SKColor(0xFF, 0xA0, 0x1A));
        yield return Star("icon_rarity_4", new SKColor(0xFF, 0x9C, 0xC4), Palette.Violet);
        yield return Attribute("cute", "heart", new SKColor(0xFF, 0x8D, 0xB8), Palette.Rose);
        yield return Attribute("cool", "diamond", new SKColor(0x7F, 0xA8, 0xFF), new SKColor(0x44, 0x66, 0xEE));
        yield return Attribute("pure", "leaf", new SKColor(0x7F, 0xD8, 0x8C), new SKColor(0x2F, 0xB4, 0x5C));
        yield return Attribute("happy", "sun", new SKColor(0xFF, 0xC8, 0x4C), new SKColor(0xFF, 0x99, 0x11));
        yield return Attribute("mysterious", "moon", new SKColor(0xB9, 0x96, 0xF0), new SKColor(0x88, 0x55, 0xCC));
    }

    private static AtlasPicture Icon(string name, string icon) =>
        new(name, 48, 48, brush => brush.Icon(icon, 24, 24, 44, Palette.Mint));

    private static AtlasPicture Star(string name, SKColor from, SKColor to) => new(name, 36, 36, brush => brush.Star(18, 19, 17, from, to));

    /// <summary>
    /// The prefix is added here, so callers pass only the attribute: cute becomes
    /// icon_attribute_cute.
    /// </summary>
    private static AtlasPicture Attribute(string name, string icon, SKColor from, SKColor to) => new($"icon_attribute_{name}", 72, 60, brush =>
    {
        brush.Note(36, 30, 68, from, to);
        brush.Icon(icon, 36, 30, 34, White);
    });

    /// <summary>What was reached on a difficulty: open, cleared, a full combo, all perfect. White, to be tinted.</summary>
    private static IEnumerable<AtlasPicture> NoteValues()
    {
        // The signs build on each other: a hollow head, a filled one, then a stem, then a flag as
        // well. Shape must carry the meaning, as all are white.
        yield return NoteValue("icon_notClear", isHollow: true);
        yield return NoteValue("icon_clear");
        yield return NoteValue("icon_fullCombo", hasStem: true);
        yield return NoteValue("icon_allPerfect", hasStem: true, hasFlag: true);
    }

    /// <summary>
    /// All four share one size and one place for the head, so a row of them stays level whatever
    /// was reached.
    /// </summary>
    private static AtlasPicture NoteValue(string name, bool isHollow = false, bool hasStem = false, bool hasFlag = false) => new(name, 48, 72, brush =>
    {
        using var paint = new SKPaint
        {
            Color = White, IsAntialias = true, IsStroke = true, StrokeWidth = 4.5f, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
        };
        // The stem starts at 52, inside the head, so no gap shows. Its outer edge is 31.5 + 2.25 =
        // 33.75, just within the head's right side at 18 + 16 = 34.
        if (hasStem) brush.Canvas.DrawLine(31.5f, 52, 31.5f, 6, paint);
        if (hasFlag)
        {
            using var line = new SKPathBuilder();
            // The flag starts at the top of the stem and curves down to its right. It is stroked
            // and not filled, with the same paint, so the line keeps its thickness.
            line.MoveTo(31.5f, 6);
            line.CubicTo(33, 20, 47, 21, 42, 37);
            using SKPath flag = line.Detach();
            brush.Canvas.DrawPath(flag, paint);
        }

        if (isHollow) brush.OpenNote(18, 56, 28, 4.5f, White);
        else brush.Note(18, 56, 32, White, White);
    });

    /// <summary>For what was achieved on a song.</summary>
    private static IEnumerable<AtlasPicture> Achievements()
    {
        yield return Achievement("combo", Palette.Rose, static brush => brush.Icon("music", 54, 48, 52, White));
        // Four ranks have a picture here; D has none. The rank goes in front of the word, so S
        // gives icon_SscoreAchievement.
        foreach ((string rank, SKColor color) in new[] { ("C", Palette.Blue), ("B", Palette.Mint), ("A", Palette.Rose), ("S", Palette.Sun) })
        {
            yield return Achievement($"{rank}score", color, brush =>
            {
                // The dark outline goes first and the white letter covers its inner part. It is
                // the head's own colour with 40 percent of Ink, so the letter stands out on each
                // of the four.
                brush.Text(rank, 56, 48, 64, Palette.Mix(color, Palette.Ink, 0.4f), outline: 10);
                brush.Text(rank, 56, 48, 64, White);
            });
        }
    }

    /// <summary>
    /// Draws the common head first and then lets the caller's mark go on top of it.
    /// </summary>
    private static AtlasPicture Achievement(string name, SKColor color, Action<Brush> drawMark) => new($"icon_{name}Achievement", 112, 96, brush =>
    {
        brush.Note(56, 48, 104, Palette.Mix(color, White, 0.35f), color);
        drawMark(brush);
    });

    private static IEnumerable<AtlasPicture> Faces()
    {
        yield return new AtlasPicture("chr_ts_empty", 120, 120, brush =>
        {
            brush.Disc(60, 60, 58, Palette.Mist, Palette.Edge);
            brush.Icon("plus", 60, 60, 56, Palette.Faint);
        });
        yield return new AtlasPicture("chr_ts_mob", 120, 120, brush =>
        {
            brush.Disc(60, 60, 58, Palette.Faint, Palette.Soft);
            brush.Icon("user-round", 60, 60, 64, White);
        });
        // Each id comes in two sizes, 120 under the plain name and 90 with the size in the name,
        // which makes 52 pictures.
        for (int id = 1; id <= Characters; id++)
        {
            yield return Face($"chr_ts_{id}", 120, id);
            yield return Face($"chr_ts_90_{id}", 90, id);
        }

        // These ids stand behind a prefix of their own, so they can't clash with the numbered
        // faces above.
        foreach (Traits person in TraitsReader.Townspeople.Values) yield return Face($"chr_ts_mob_{person.Id}", 120, person.Id);
        // Each guest is drawn once in the clothes of every unit but their own, sorted by id so
        // that the order stays the same. The name ends in the number from VersionOf, such as _3
        // for fernhouse. That method gives 6 to any unit it doesn't list, so a further unit among
        // the keys needs its own number, or two pictures would share a name.
        foreach (int guest in TraitsReader.All.Values.Where(static person => person.Unit == UnitNames.Vokari).Select(static person => person.Id).Order())
            foreach (UnitType unit in ColorUtility.UNIT_SHADOW_COLORS.Keys)
                if (unit != UnitType.vokari) yield return Face($"chr_ts_{guest}_{VersionOf(unit)}", 120, guest, unit);
    }

    /// <summary>Under this number the pictures of a guest in a unit's clothes are filed.</summary>
    private static int VersionOf(UnitType unit) => unit switch
    {
        UnitType.lampwright => 5,
        UnitType.fernhouse => 3,
        UnitType.cableseven => 4,
        UnitType.mastnine => 2,
        _ => 6,
    };

    /// <summary>
    /// One size serves both picture and drawing, so a face fills its square. Only the guests pass a
    /// costume.
    /// </summary>
    private static AtlasPicture Face(string name, float size, int character, UnitType costume = UnitType.none) =>
        new(name, size, size, brush => PersonIcon.Draw(brush.Canvas, character, size, costume));

    /// <summary>
    /// Follows the same table of units as the guests' faces, so a unit added there also gets a
    /// logo.
    /// </summary>
    private static IEnumerable<AtlasPicture> Logos() =>
        ColorUtility.UNIT_SHADOW_COLORS.Keys.Select(unit => new AtlasPicture($"logo_{unit}", 240, 72, brush => UnitLogo.Draw(brush.Canvas, unit, 72, isOutlined: true)));
}
