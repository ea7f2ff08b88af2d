using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Sheets of people: all beside each other, in black, and one in many moods and poses.</summary>
internal static class PeopleSheets
{
    private static IEnumerable<Traits> Everyone => TraitsReader.All.Values.OrderBy(person => person.Id);

    public static SKImage All(string outfit) => Sheet.Of(7, 300, 480, [.. Everyone.Select(person => Whole(
        person, outfit, person.Stance, person.Mood, 0.98f))]);

    /// <summary>Nobody should need a face or a colour to be known.</summary>
    public static SKImage Silhouettes() => Sheet.Of(9, 230, 390, [.. Everyone.Select(person => (Action<SKCanvas>)(canvas =>
    {
        using var black = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(SKColors.Black, SKBlendMode.SrcIn) };
        canvas.SaveLayer(black);
        Figure(canvas, person, "day", person.Stance, person.Mood, 0.78f, 230);
        canvas.Restore();
    }))]);

    /// <summary>Every face close up, as it looks when nobody has asked for a mood.</summary>
    public static SKImage Faces() => Sheet.Of(7, 320, 320, [.. Everyone.Select(person => Head(person, person.Mood, person.Stance))]);

    public static SKImage One(Traits person) => Sheet.Of(6, 320, 480,
    [
        Whole(person, "day", person.Stance, person.Mood, 0.98f),
        Whole(person, "stage", "wave", "joy", 0.98f),
        .. Mood.Names.Select((mood, i) => Head(person, mood, i % 2 == 0 ? "stand" : "hips")),
        .. ((string[])["run", "jump", "guitar", "lookout"]).Select(pose => Whole(person, "stage", pose, "joy", 0.9f)),
    ]);

    private static Action<SKCanvas> Whole(Traits person, string outfit, string pose, string mood, float scale) => canvas =>
    {
        canvas.Clear(person.Colour.Light.Mix(Tint.White, 0.3f));
        Figure(canvas, person, outfit, pose, mood, scale, 300);
    };

    private static Action<SKCanvas> Head(Traits person, string mood, string pose) => canvas =>
    {
        canvas.Clear(person.Colour.Light);
        canvas.Translate(160, 186);
        canvas.Scale(2.5f);
        new FigurePainter(new Pencil(canvas, 1), person, person.Outfits["day"], Poses.Of(pose), Mood.Of(mood), Tint.White).Draw();
    };

    private static void Figure(SKCanvas canvas, Traits person, string outfit, string pose, string mood, float scale, float width)
    {
        canvas.Translate(width / 2, 104 * scale);
        canvas.Scale(scale * 0.86f);
        new FigurePainter(new Pencil(canvas, 1), person, person.Outfits[outfit], Poses.Of(pose), Mood.Of(mood), Tint.White).Draw();
    }
}
