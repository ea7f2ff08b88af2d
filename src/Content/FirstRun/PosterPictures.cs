/*
 * Draws the pieces of the first run's poster: notes and signs in the colour of a unit, and places
 * that fill a whole picture. Each public method gives a finished image and keeps nothing, so they
 * can be called in any order. FirstRunRecipes numbers its files by the order of Units, so that
 * order is part of what the game sees.
 */
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Interface;

namespace Velmo.Content.FirstRun;

/// <summary>The parts of a poster for a concert that has not happened yet: five notes, what they answer, and the places that they come from.</summary>
internal static class PosterPictures
{
    /// <summary>
    /// In pixels, like all sizes here. The room for the sign's lip and shadow is taken out of
    /// AnswerHeight.
    /// </summary>
    private const int NoteSize = 190, CentreSize = 360, AnswerWidth = 400, AnswerHeight = 146;

    private const float Letters = 35, LineHeight = 46;

    private static readonly Tint Night = Tint.Of("#2b1f55");

    /// <summary>In the order in which the first run numbers them. Each has a home, and a world beyond the radio.</summary>
    public static readonly IReadOnlyList<(UnitType Unit, string Home, string Hour, string World)> Units =
    [
        (UnitType.mastnine, "deck", "dusk", "festival"),
        (UnitType.fernhouse, "garden", "golden", "bower"),
        (UnitType.cableseven, "rooftop", "day", "neon"),
        (UnitType.lampwright, "street", "night", "cellar"),
        (UnitType.tockthread, "workshop", "golden", "theatre"),
    ];

    public static SKImage DrawNote(UnitType unit) => DrawNote(unit, NoteSize);

    /// <param name="unit">None: nobody stands there yet.</param>
    public static SKImage DrawCentre(UnitType unit) => unit != UnitType.none ? DrawNote(unit, CentreSize) : Picture.Draw(CentreSize, CentreSize, static canvas =>
    {
        // An open note with a microphone, all in white, because there is no unit to take a colour
        // or an emblem from.
        var brush = new Brush(canvas);
        const float middle = CentreSize / 2f;
        brush.Note(middle, middle, CentreSize * 0.86f, SKColors.White.WithAlpha(70), SKColors.White.WithAlpha(26));
        brush.OpenNote(middle, middle, CentreSize * 0.86f, 12, SKColors.White);
        brush.Icon("mic-vocal", middle, middle, CentreSize * 0.4f, SKColors.White);
    });

    /// <summary>A sign to hang from a note. It stands on a lip of the unit's colour.</summary>
    public static SKImage DrawAnswer(UnitType unit, IReadOnlyList<string> lines) => Picture.Draw(AnswerWidth, AnswerHeight, canvas =>
    {
        var brush = new Brush(canvas);
        Tint colour = Emblems.ColourOf(unit);
        // The face ends at 126 of 146 pixels. The lip reaches 8 pixels further, to 134, and the
        // shadow 12, to 138, so its blur still has some room below.
        var area = new SKRect(8, 4, AnswerWidth - 8, AnswerHeight - 20);
        using (var shadow = new SKPaint { Color = ((SKColor)Night).WithAlpha(90), ImageFilter = SKImageFilter.CreateBlur(5, 5) })
            canvas.DrawRoundRect(SKRect.Create(area.Left + 2, area.Top + 12, area.Width - 4, area.Height), 34, 34, shadow);
        // The lip has to be painted before the face, which then covers all of it but the lowest 8
        // pixels.
        brush.Box(SKRect.Create(area.Left, area.Top + 8, area.Width, area.Height), 34, colour, colour);
        brush.Box(area, 34, SKColors.White, SKColor.Parse("#F8F9FE"));
        for (int i = 0; i < lines.Count; i++)
        {
            // A line may be 344 pixels wide. One that would take 430 at size 35 shrinks to 28, and
            // a short one stays at 35. Each line is measured alone, so lines of one sign can
            // differ in size.
            float size = MathF.Min(Letters, Letters * (area.Width - 40) / Brush.WidthOf(lines[i], Letters));
            // Keeps the block of lines centred: one line sits in the middle, two sit 23 pixels
            // above and below it, and three at -46, 0 and 46.
            brush.Text(lines[i], area.MidX, area.MidY + ((i - ((lines.Count - 1) / 2f)) * LineHeight), size, Palette.Ink);
        }
    });

    public static SKImage DrawPlace(string place, string hour, int width, int height, float blur) => Picture.Draw(width, height, canvas => Picture.Soften(canvas, blur, () =>
    {
        // The larger scale fills the picture without empty borders, and what sticks out is cut off
        // evenly. If the picture is twice as wide and three times as tall as the scenery, the
        // scale is 3 and half a scenery's width is lost on each side.
        float scale = MathF.Max(width / Scenery.Width, height / Scenery.Height);
        // Has to come before the scaling, since the shift is counted in pixels of the picture.
        canvas.Translate((width - (Scenery.Width * scale)) / 2, (height - (Scenery.Height * scale)) / 2);
        canvas.Scale(scale);
        PlaceBook.Of(place).Behind(new Scenery(canvas, Hour.Of(hour), place));
    }));

    private static SKImage DrawNote(UnitType unit, int size) => Picture.Draw(size, size, canvas =>
    {
        var pencil = new Pencil(canvas, 1);
        Tint colour = Emblems.ColourOf(unit);
        var middle = new Vector2(size / 2f);
        // The white head is larger and lies beneath, so what the coloured one leaves free is the
        // rim. At 190 pixels the two are given 89.3 and 80.75, and at 360 the rim grows along.
        pencil.Fill(Motifs.NoteHead(middle, size * 0.47f), SKColors.White);
        pencil.Fill(
            Motifs.NoteHead(middle, size * 0.425f),
            SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(size, size), [colour.Light.Mix(colour, 0.4f), colour, colour.Mix(Night, 0.3f)], SKShaderTileMode.Clamp));
        Emblems.Draw(pencil, unit, middle, size * 0.19f, SKColors.White);
    });
}
