using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Interface;

namespace Velmo.Content.Booklet;

/// <summary>What the left page of somebody's profile is put together from: their unit's home, the person, the name along the edge.</summary>
internal static class BookletPictures
{
    public const int PageWidth = 840, PageHeight = 830, NameWidth = 190, NameHeight = 760;

    public const int PersonWidth = 1000;

    /// <summary>A little to the right, where there is more room than at the edge of the page.</summary>
    private const int Middle = 540;

    /// <summary>Pixels for one unit of the figure.</summary>
    private const float Scale = 2.75f;

    /// <summary>Where the eyes of somebody of middle height lie, and how much higher those of somebody one centimetre taller.</summary>
    private const float Eyes = 318, MiddleHeight = 165, Taller = 2.2f;

    private static readonly Dictionary<UnitType, (string Place, string Hour)> Homes = new()
    {
        [UnitType.vokari] = ("tower", "golden"),
        [UnitType.mastnine] = ("deck", "day"),
        [UnitType.fernhouse] = ("greenhouse", "day"),
        [UnitType.cableseven] = ("cables", "day"),
        [UnitType.lampwright] = ("street", "dusk"),
        [UnitType.tockthread] = ("workshop", "golden"),
    };

    public static IEnumerable<UnitType> Units => Homes.Keys;

    public static SKImage DrawPerson(Traits person) => Picture.Draw(PersonWidth, PageHeight, canvas =>
    {
        var actor = new Actor(person, Poses.Of(person.Stance), Mood.Of(person.Mood), person.Outfits["day"]) { Face = default, Scale = 1 };
        FigureMarks marks = actor.Marks();
        canvas.Translate(Middle, Eyes + ((MiddleHeight - person.Height) * Taller));
        canvas.Scale(Scale);
        canvas.Translate(-float.Lerp(marks.Head.X, marks.Waist.X, 0.5f), -marks.Eyes.Y);
        actor.Painter(canvas, 1, Tint.White).Draw();
    });

    /// <summary>A large pale note head lies behind the person.</summary>
    public static SKImage DrawHome(UnitType unit) => Picture.Draw(PageWidth, PageHeight, canvas =>
    {
        (string place, string hour) = Homes[unit];
        Picture.Soften(canvas, 3, () =>
        {
            const float scale = PageHeight / Scenery.Height;
            canvas.Translate((PageWidth - (Scenery.Width * scale)) / 2, 0);
            canvas.Scale(scale);
            PlaceBook.Of(place).Behind(new Scenery(canvas, Hour.Of(hour), place));
        });
        canvas.ResetMatrix();
        new Brush(canvas).Note(PageWidth * 0.38f, PageHeight * 0.5f, PageHeight * 0.98f, SKColors.White.WithAlpha(150), SKColors.White.WithAlpha(96));
    });

    /// <summary>Read from above to below.</summary>
    public static SKImage DrawName(Traits person) => Picture.Draw(NameWidth, NameHeight, canvas =>
    {
        var brush = new Brush(canvas);
        Tint dark = person.Colour.Shade.Shade.Mix(Tint.Of("#2b1f55"), 0.3f);
        canvas.RotateDegrees(90);
        Write(person.FirstName, -116, 136);
        Write(person.GivenName, -30, 46);

        void Write(string name, float y, float largest)
        {
            float size = Math.Min(largest, largest * (NameHeight - 40) / Brush.WidthOf(name, largest)), x = 16 + (Brush.WidthOf(name, size) / 2);
            brush.Text(name, x, y, size, dark, outline: size * 0.2f);
            brush.Text(name, x, y, size, SKColors.White);
        }
    });
}
