/*
 * Draws contact sheets of the people, to compare figures, faces, clothes and hands. Each public
 * method turns people or poses into drawing actions, and Sheet.Of runs them one by one on a canvas
 * moved and clipped to a cell. Whole and Head return such actions for a full figure or a close-up;
 * the sheets with special framing set up the canvas themselves and then call FigurePainter.
 * Transforms need no undoing in a cell, because Sheet restores the canvas after it.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Sheets of people: all beside each other, in black, and one in many moods and poses.</summary>
internal static class PeopleSheets
{
    /// <summary>
    /// Sorted by id at each use, so that a person keeps the same position on all sheets made from
    /// it, whatever order the dictionary yields.
    /// </summary>
    private static IEnumerable<Traits> Everyone => TraitsReader.All.Values.OrderBy(person => person.Id);

    /// <summary>
    /// The outfit is looked up by name for each person, while pose and mood are their own.
    /// </summary>
    public static SKImage All(string outfit) => Sheet.Of(7, 300, 480, [.. Everyone.Select(person => Whole(
        person, outfit, person.Stance, person.Mood, 0.98f))]);

    /// <summary>Everybody as they wait to be chosen.</summary>
    public static SKImage SideBySide() => Sheet.Of(
        7, StandingPerson.Width / 2, StandingPerson.Height / 2,
        [.. Everyone.Select(person => Sheet.Fit(
            () => StandingPerson.Draw(person), StandingPerson.Width / 2, StandingPerson.Height / 2, person.Colour.Light.Mix(Tint.White, 0.3f)))]);

    /// <summary>Nobody should need a face or a colour to be known.</summary>
    public static SKImage Silhouettes() => Sheet.Of(9, 250, 370, [.. Everyone.Select(person => (Action<SKCanvas>)(canvas =>
    {
        // SrcIn keeps how opaque each pixel is and replaces its colour with black.
        using var black = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(SKColors.Black, SKBlendMode.SrcIn) };
        // The figure is collected in a layer first, and the filter works on the finished layer
        // when Restore puts it on the sheet.
        canvas.SaveLayer(black);
        // Figure is called rather than Whole because Whole clears the cell: the layer would become
        // opaque and the whole cell black.
        Figure(canvas, person, "day", person.Stance, person.Mood, 0.74f, 282);
        canvas.Restore();
    }))]);

    /// <summary>Every face close up, as it looks when nobody has asked for a mood.</summary>
    public static SKImage Faces() => Sheet.Of(7, 320, 320, [.. Everyone.Select(person => Head(person, person.Mood, person.Stance))]);

    /// <summary>Everybody in the same clothes, pose and hat, without hair: whoever knows them should know them by their face alone.</summary>
    public static SKImage Alike()
    {
        // One outfit is built before the cells and shared by them all, so clothes can't tell
        // people apart.
        var uniform = new Outfit([.. ((string[])[
            "top #f4f2fa neck turtle hem 122", "jacket #5a6490 open 12 hem 126 loose 4", "sleeves #5a6490 cuff #f4f2fa", "trousers #3c4470",
            "shoes #f4f2fa sole #5a6490", "hat #8a90b8 knit band #dfe2f0"]).Select(line => new PageLine(line, default))]);
        return Sheet.Of(7, 320, 360, [.. Everyone.Select(person => (Action<SKCanvas>)(canvas =>
        {
            canvas.Clear(Tint.Of("#dfe2f0"));
            canvas.Translate(160, 205);
            canvas.Scale(2.3f);
            // The copy made by "with" carries the plain hair; the traits that other sheets read
            // stay as they are.
            Traits shorn = person with { Hair = new HairTraits { Colour = Tint.Of("#4a3a50"), Tips = Tint.Of("#4a3a50"), Fringe = [] } };
            new FigurePainter(new Pencil(canvas, 1), shorn, uniform, Poses.Of("stand"), Mood.Of("calm"), Tint.White).Draw();
        }))]);
    }

    /// <summary>What everybody wears, from neck to hips.</summary>
    public static SKImage Clothes() => Sheet.Of(7, 320, 360, [.. Everyone.Select(person => (Action<SKCanvas>)(canvas =>
    {
        canvas.Clear(person.Colour.Light.Mix(Tint.White, 0.4f));
        // The figure's origin lies above the cell, so the clip cuts off the head: at scale 2.2 the
        // cell shows heights from about 35 (76 / 2.2) to 198 (436 / 2.2) of the figure.
        canvas.Translate(160, -76);
        canvas.Scale(2.2f);
        // The id picks outfit and pose, to mix them on one sheet: 3 waves in stage clothes, 6
        // stands in them, 4 stands in day clothes and 5 waves in those.
        new FigurePainter(new Pencil(canvas, 1), person, person.Outfits[person.Id % 3 == 0 ? "stage" : "day"], Poses.Of(person.Id % 2 == 0 ? "stand" : "wave"), Mood.Of("calm"), Tint.White).Draw();
    }))]);

    /// <summary>Everybody from the side, trunk and all.</summary>
    public static SKImage Sides() => Sheet.Of(7, 320, 420, [.. Everyone.Select(person => (Action<SKCanvas>)(canvas =>
    {
        canvas.Clear(person.Colour.Light);
        canvas.Translate(150, 190);
        canvas.Scale(1.9f);
        // Even ids look to one side and odd ones to the other, so both sides of the figure get
        // drawn.
        new FigurePainter(
            new Pencil(canvas, 1), person, person.Outfits["day"], Poses.Of("stand").Looking(person.Id % 2 == 0 ? 82 : -82, 0, 0), Mood.Of("calm"), Tint.White).Draw();
    }))]);

    /// <summary>Heads turned, lifted, lowered and tilted: front, three quarters and side.</summary>
    public static SKImage Angles() => Sheet.Of(7, 320, 320,
    [
        .. from id in new[] { 1, 25, 9, 18 }
           from head in (string[])["turn 0", "turn 22 tilt 3", "turn -38 tilt -4", "turn 84", "turn 24 nod 22 tilt -6", "turn -18 nod -20 tilt 6", "turn 10 tilt 16"]
           select Head(TraitsReader.All[id], "calm", Pose.Read([new PageLine($"head {head}", default)])),
    ]);

    /// <summary>Hats and hair on lifted and bowed heads.</summary>
    public static SKImage Nods() => Sheet.Of(6, 300, 330,
    [
        .. from id in new[] { 3, 4, 5, 11, 12, 14, 15, 22, 24, 10, 2, 16 }
           from nod in new[] { -18, 0, 18 }
           select Head(TraitsReader.All[id], "calm", Pose.Read([new PageLine($"head turn 22 nod {nod}", default)])),
    ]);

    /// <summary>Hands close up, with what they hold.</summary>
    public static SKImage Grips() => Sheet.Of(4, 440, 440, [.. new (int Id, string Pose, float Scale)[]
    {
        (25, "belt", 4.6f), (1, "cup", 4.6f), (8, "read", 3.2f), (13, "trumpet", 3.6f),
        (2, "flower", 4.6f), (6, "umbrella", 4.6f), (11, "letter", 3.2f), (26, "guitar", 2.7f),
        (22, "lantern", 3.6f), (12, "watch", 3.6f), (16, "wave", 4.6f), (21, "offer", 4.6f),
    }.Select(each => (Action<SKCanvas>)(canvas =>
    {
        Traits person = TraitsReader.All[each.Id];
        Pose pose = Poses.Of(each.Pose);
        var painter = new FigurePainter(new Pencil(canvas, 1), person, person.Outfits["day"], pose, Mood.Of("calm"), Tint.White);
        FigureMarks marks = painter.Marks();
        // Chooses what comes to the middle: halfway between the hands for something held between
        // them or the trumpet, otherwise the left hand if it holds something, else the right.
        Vector2 at = pose.Between is not null || each.Pose == "trumpet" ? (marks.LeftGrip + marks.RightGrip) / 2 : pose.Left.Holds is null ? marks.RightGrip : marks.LeftGrip;
        canvas.Clear(person.Colour.Light.Mix(Tint.White, 0.25f));
        canvas.Translate(220, 220);
        canvas.Scale(each.Scale);
        // Canvas transforms reach the drawing in reverse order: this one brings the chosen point
        // to zero, the scale enlarges around it, and the first moves it to 220, 220, the middle of
        // the 440 wide cell. In another order the hand would leave the cell.
        canvas.Translate(-at.X, -at.Y);
        painter.Draw();
    }))]);

    /// <summary>
    /// Needs both a "day" and a "stage" outfit. Moods alternate between two poses by their index,
    /// so a new mood changes the poses of those after it.
    /// </summary>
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

    /// <summary>
    /// Looks the pose up by name; the overload below also takes poses read from a line, as Angles
    /// and Nods make them.
    /// </summary>
    private static Action<SKCanvas> Head(Traits person, string mood, string pose) => Head(person, mood, Poses.Of(pose));

    private static Action<SKCanvas> Head(Traits person, string mood, Pose pose) => canvas =>
    {
        canvas.Clear(person.Colour.Light);
        canvas.Translate(160, 178);
        canvas.Scale(2.5f);
        new FigurePainter(new Pencil(canvas, 1), person, person.Outfits["day"], pose, Mood.Of(mood), Tint.White).Draw();
    };

    /// <summary>
    /// Leaves the ground alone, so callers choose whether to clear. The width is only halved to
    /// place the origin: 300 puts it at 150. The distance from the top grows with the scale, 104 x
    /// 0.98 = 102 for most whole figures, so the head keeps its room.
    /// </summary>
    private static void Figure(SKCanvas canvas, Traits person, string outfit, string pose, string mood, float scale, float width)
    {
        canvas.Translate(width / 2, 104 * scale);
        canvas.Scale(scale * 0.86f);
        new FigurePainter(new Pencil(canvas, 1), person, person.Outfits[outfit], Poses.Of(pose), Mood.Of(mood), Tint.White).Draw();
    }
}
