/*
 * Lists the exhibits of standing people and draws them: turned, with each set of arms, with each
 * face and in the middle of movements. Most take the same path: Paint makes the figure, Fine gives
 * a cell of double size, Stand clears it and sets the origin, and PuppetPicture draws the pose.
 * Still poses come from Posed. Those with clips come from a Rehearsal, made anew for each cell
 * because it carries its time on from one call to the next.
 */
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Living;

/// <summary>What "look" writes of standing people.</summary>
internal static class LivingSheets
{
    public static IEnumerable<Exhibit> All() =>
    [
        Exhibit.Of("living/everyone", () => Everyone(_ => [])),
        Exhibit.Of("living/extremes", () => Everyone(ExtremesOf)),
        Exhibit.Of("living/title", Friends),
        .. BackdropSheets.All(),
        .. StandingRole.All.Select(role => Exhibit.Of($"living/roles/{role.Asset}", () => Picture.Draw(400, 560, canvas =>
        {
            LivingPerson living = Paint(role.Person);
            Stand(canvas, role.Person, 400, 560, 1.7f, 170);
            PuppetPicture.Draw(canvas, Posed(living, _ => { }), living.Picture);
        }))),
        .. TraitsReader.All.Values.Select(person => Exhibit.Of($"living/arms {person.Id:00}", () => ArmsOf(person))),
        .. TraitsReader.All.Values.Select(person => Exhibit.Of($"living/turns {person.Id:00}", () => TurnsOf(person))),
        .. TraitsReader.All.Values.Select(person => Exhibit.Of($"living/faces {person.Id:00}", () => FacesOf(person))),
        .. TraitsReader.All.Values.Select(person => Exhibit.Of($"living/idle {person.Id:00}", () => IdleOf(person))),
        .. from person in TraitsReader.All.Values
           from act in Act.All
           select Exhibit.Of($"living/acts/{act.Name} {person.Id:00}", () => StripOf(person, act)),
        .. TraitsReader.All.Values.Select(person => Exhibit.Of($"living/layers {person.Id:00}", () => Paint(person).Picture)),
    ];

    public static LivingPerson Paint(Traits person) => LivingPerson.Paint(person, Stance.Of(person.Id), new Script(person.Id).Arms);

    private static SKImage Everyone(Func<int, (Ask, float)[]> asked) => Sheet.Of(7, 300, 480,
    [.. TraitsReader.All.Values.OrderBy(person => person.Id).Select(person => Fine(300, 480, canvas =>
    {
        LivingPerson living = Paint(person);
        Stand(canvas, person, 300, 480, 1.3f, 128);
        // What is asked depends on the id alone, so a sheet comes out the same each time. For the
        // extremes, id 7 gives HeadX 7 % 2 * 60 - 30 = 30, HeadY 7 / 2 % 3 * 24 - 24 = -24 and
        // HeadZ 7 % 3 * 20 - 20 = 0.
        PuppetPicture.Draw(canvas, Posed(living, pose => Say(pose, asked(person.Id))), living.Picture);
        // Only after the drawing, which still reads from this picture.
        living.Picture.Dispose();
    }))]);

    /// <summary>As far as heads and bodies go, where gaps would show.</summary>
    private static (Ask, float)[] ExtremesOf(int person) =>
    [
        (Ask.HeadX, person % 2 * 60 - 30), (Ask.HeadY, person / 2 % 3 * 24 - 24), (Ask.HeadZ, person % 3 * 20 - 20), (Ask.BodyZ, person % 5 * 5 - 10),
        (Ask.BodyX, person % 4 * 14 - 21), (Ask.Shrug, person % 3 - 1),
    ];

    private static void Say(PuppetPose pose, ReadOnlySpan<(Ask, float)> asked)
    {
        // Each value replaces what the parameter had, so if one is asked for twice, the later
        // entry wins. The model must have every parameter named here.
        foreach ((Ask ask, float value) in asked) pose.Find(ask.Id())!.Value = value;
    }

    /// <summary>Before the town, about where the title shows them.</summary>
    private static SKImage Friends() => Picture.Draw(1920, 1080, canvas =>
    {
        using SKImage town = TitlePicture.DrawTown();
        canvas.DrawImage(town, 0, 0, SKSamplingOptions.Default);
        // Zip pairs friends and places by their order and stops at the shorter list, so a further
        // friend would need a further x to appear.
        foreach ((TitleFriend friend, float x) in TitleFriend.Both.Zip([1170f, 1720]))
        {
            LivingPerson living = friend.Paint();
            canvas.Save();
            canvas.Translate(x, 444);
            canvas.Scale(2.66f);
            PuppetPicture.Draw(canvas, Posed(living, _ => { }), living.Picture);
            canvas.Restore();
        }
    });

    private static SKImage ArmsOf(Traits person)
    {
        LivingPerson living = Paint(person);
        IReadOnlyList<string> arms = new Script(person.Id).Arms;
        return Sheet.Of(5, 400, 480, [.. arms.Select(name => Fine(400, 480, canvas =>
        {
            Stand(canvas, person, 400, 480, 1.5f, 150);
            PuppetPicture.Draw(canvas, Posed(living, pose =>
            {
                // The first set is shown at rest, so it is hidden before the wanted one is shown.
                // The order matters in the first cell, where both are the same set: it must end at
                // 1.
                pose.Find(PullBook.ArmsId(arms[0]))!.Value = 0;
                pose.Find(PullBook.ArmsId(name))!.Value = 1;
            }), living.Picture);
        }))]);
    }

    private static SKImage TurnsOf(Traits person)
    {
        LivingPerson living = Paint(person);
        // The outer loop is y, so the cells begin with (-30, 30), (0, 30), (30, 30). The head also
        // tilts a little with x while the gaze goes against it: x = 30 gives HeadZ 3.6 and GazeX
        // -0.24.
        return Sheet.Of(3, 470, 470, [.. from y in new[] { 30, 0, -30 } from x in new[] { -30, 0, 30 } select Fine(470, 470, canvas =>
        {
            Stand(canvas, person, 470, 470, 3.3f, 228);
            (Ask, float)[] asked = [(Ask.HeadX, x), (Ask.HeadY, y), (Ask.HeadZ, x * 0.12f), (Ask.GazeX, -x * 0.008f), (Ask.GazeY, y * 0.006f)];
            PuppetPicture.Draw(canvas, Posed(living, pose => Say(pose, asked)), living.Picture);
        })]);
    }

    private static SKImage FacesOf(Traits person)
    {
        LivingPerson living = Paint(person);
        var script = new Script(person.Id);
        // FaceOf of an empty name leaves just what such clip names begin with. This keeps out
        // other clips of the list, such as those that accompany a movement.
        IEnumerable<Clip> faces = script.Faces.Where(clip => clip.Name.StartsWith(Script.FaceOf(""), StringComparison.Ordinal));
        return Sheet.Of(5, 380, 380, [.. faces.Select(face => Fine(380, 380, canvas =>
        {
            Stand(canvas, person, 380, 380, 2.9f, 200);
            var stage = new Rehearsal(living, script.Idle, Springs.All);
            // Zero seconds still plays one frame, which shows the face as its clip begins.
            stage.Play(0, face);
            PuppetPicture.Draw(canvas, stage.Pose, living.Picture);
        }))]);
    }

    /// <summary>Eight pictures, evenly over a movement.</summary>
    private static SKImage StripOf(Traits person, Act act)
    {
        var script = new Script(person.Id);
        string name = script.NameOf(act);
        // A movement has to exist under this name, or First throws. Its face is optional: without
        // a clip ending in "_f" the strip shows the body alone.
        Clip body = script.Movements.First(clip => clip.Name == name);
        return Strip(person, script, body.Length, [body, .. script.Faces.Where(clip => clip.Name == $"{name}_f")]);
    }

    private static SKImage IdleOf(Traits person)
    {
        var script = new Script(person.Id);
        // Idling isn't among the clips, because the Rehearsal adds it by itself; here it would
        // count twice.
        return Strip(person, script, script.Idle.Length, [script.Faces.First()]);
    }

    private static SKImage Strip(Traits person, Script script, float length, Clip[] clips)
    {
        LivingPerson living = Paint(person);
        return Sheet.Of(8, 300, 420, [.. Enumerable.Range(0, 8).Select(i => Fine(300, 420, canvas =>
        {
            Stand(canvas, person, 300, 420, 1.35f, 150);
            var stage = new Rehearsal(living, script.Idle, Springs.All);
            // The moments are eighths of the length, and the end itself is left out: 2 seconds
            // give 0, 0.25 and so on up to 1.75. Each cell plays from the start up to its moment,
            // so that the springs have swung as they would by then.
            stage.Play(length * i / 8, clips);
            PuppetPicture.Draw(canvas, stage.Pose, living.Picture);
        }))]);
    }

    /// <summary>
    /// Gives a still pose. The wishes must come between Rest, which would undo them if it came
    /// later, and Bend, which works the layers out from the parameters. No springs are set and no
    /// time passes.
    /// </summary>
    public static PuppetPose Posed(LivingPerson living, Action<PuppetPose> ask)
    {
        var pose = new PuppetPose(living.Model);
        pose.Rest();
        ask(pose);
        pose.Bend(0);
        return pose;
    }

    /// <summary>Drawn at twice the size and laid down at half of it, as a screen of many pixels shows it.</summary>
    private static Action<SKCanvas> Fine(int width, int height, Action<SKCanvas> draw) => canvas =>
    {
        using SKImage image = Picture.Draw(width * 2, height * 2, large =>
        {
            // Callers go on measuring in the cell's own units, and this scale alone makes up for
            // the doubled picture.
            large.Scale(2);
            draw(large);
        });
        canvas.DrawImage(image, SKRect.Create(0, 0, width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    };

    private static void Stand(SKCanvas canvas, Traits person, float width, float height, float scale, float head)
    {
        // Sets the background, then puts the origin in the middle at the height of head. Moving
        // comes before scaling, so width and head stay in units of the cell: 300 wide with head
        // 128 puts the origin at (150, 128), whatever the scale.
        canvas.Clear(person.Colour.Light.Mix(Tint.White, 0.3f));
        canvas.Translate(width / 2, head);
        canvas.Scale(scale);
    }
}
