using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Booklet;

/// <summary>The four of a unit side by side in their stage clothes, each above the place of their name.</summary>
internal static class GroupPictures
{
    public const int Width = 1240, Height = 900;

    /// <summary>Where soles stand, and how high somebody of two metres would reach without a hat.</summary>
    private const float Ground = Height - 26, TwoMetres = 846;

    /// <summary>Behind everybody, for those who come in as a shadow first.</summary>
    private static readonly SKColor Shadow = new(0x24, 0x24, 0x4C);

    /// <summary>From the left: who, where their middle is, and how they stand.</summary>
    private static readonly Dictionary<UnitType, (int Person, float X, string Pose)[]> Rows = new()
    {
        [UnitType.mastnine] = [(3, 182, "drum"), (1, 426, "lookout"), (2, 815, "listen"), (4, 1059, "flag")],
        [UnitType.fernhouse] = [(7, 182, "read"), (6, 426, "watering"), (5, 815, "flower"), (8, 1059, "wave")],
        [UnitType.cableseven] = [(11, 182, "salute"), (10, 497, "wrench"), (9, 811, "peace"), (12, 1059, "hips")],
        [UnitType.lampwright] = [(16, 182, "heart"), (14, 426, "trumpet"), (13, 815, "lantern"), (15, 1059, "cup")],
        [UnitType.tockthread] = [(20, 182, "baton"), (17, 517, "twohands"), (18, 794, "watch"), (19, 1059, "think")],
    };

    public static IEnumerable<UnitType> Units => Rows.Keys;

    public static IEnumerable<int> PeopleOf(UnitType unit) => Rows[unit].Select(static it => it.Person);

    public static SKImage Draw(UnitType unit) => Picture.Draw(Width, Height, canvas =>
    {
        // Those in the middle stand a step before the others.
        foreach ((int person, float x, string pose) in Rows[unit].OrderByDescending(static it => MathF.Abs(it.X - Width / 2f))) DrawPerson(canvas, TraitsReader.Of(person), x, pose);
    });

    /// <summary>The same outline in one dark colour.</summary>
    public static SKImage DrawShadow(SKImage group) => Picture.Draw(Width, Height, canvas =>
    {
        using SKColorFilter dark = SKColorFilter.CreateBlendMode(Shadow, SKBlendMode.SrcIn);
        using var paint = new SKPaint { ColorFilter = dark };
        canvas.DrawImage(group, 0, 0, SKSamplingOptions.Default, paint);
    });

    private static void DrawPerson(SKCanvas canvas, Traits person, float x, string pose)
    {
        var actor = new Actor(person, Poses.Of(pose), Mood.Of(person.Mood), person.Outfits["stage"]) { Face = default, Scale = 1 };
        FigureMarks marks = actor.Marks();
        const float Crown = 50;
        float scale = TwoMetres * person.Height / 200 / (marks.Feet.Y - marks.Head.Y + Crown);
        canvas.Save();
        canvas.Translate(x, Ground);
        canvas.Scale(scale);
        canvas.Translate(-float.Lerp(marks.Head.X, marks.Waist.X, 0.5f), -marks.Feet.Y);
        actor.Painter(canvas, 1, Tint.White).Draw();
        canvas.Restore();
    }
}
