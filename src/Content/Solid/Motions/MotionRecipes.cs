/*
 * Turns acts and stances into recipes that write animation clips into bundles: one for everybody,
 * one for each fitter and one for each singer. All builds the list at once, but acts are looked up
 * and clips filmed only when a recipe's Make runs. Clips pairs a movement with a loop of waiting,
 * for the body through SolidActor and for the face through SolidFace.
 */
using Velmo.Content.Drawing;
using Velmo.Content.Living;
using Velmo.Engine;

namespace Velmo.Content.Solid;

/// <summary>
/// What people with three dimensions do in menus: breathe and speak, try on clothes, and be glad after a song, everybody in their way.
/// </summary>
internal static class MotionRecipes
{
    private const string BodyMotion = "motion", FaceMotion = "face", Loop = "_loop";

    /// <summary>Those who try on clothes for everybody: their manner is nobody's in particular.</summary>
    private static readonly (string Bundle, int Body, string Act)[] Fitters = [("ladies", 21, "new-clothes"), ("mans", 13, "new-jacket")];

    private static readonly (string Name, (string Form, float Weight)[] Mouth)[] Vowels =
    [
        ("a", [("open", 0.9f), ("round", 0), ("wide", 0.1f)]), ("u", [("open", 0), ("round", 0.7f), ("wide", 0)]), ("e", [("open", 0.45f), ("round", 0), ("wide", 0.5f)]),
        ("o", [("open", 0.5f), ("round", 0.6f), ("wide", 0)]), ("n", []),
    ];

    public static IEnumerable<Recipe> All() =>
    [
        Of("motions of everybody", "model3d/motion/common/default", Common),
        .. Fitters.Select(static it => Of(
            $"motions in new clothes of {it.Bundle}", $"model3d/motion/costume/{it.Bundle}", () => Clips(TraitsReader.All[it.Body], Usual, ActNamed(it.Act)))),
        .. PersonPage.Singers.Values.Select(static page => AfterSong(page.Id, page.Line("glad").Text)),
    ];

    /// <summary>
    /// SolidActor divides the idle act's length by Pace and multiplies its movements by Reach, so 1
    /// leaves both alone.
    /// </summary>
    private static Stance Usual => new() { Arms = "rest", Trunk = "turn 8 shoulders 2 hips -3", Rest = "HeadZ 2 Sway 0.6", Idle = "steady", Pace = 1, Reach = 1 };

    /// <summary>
    /// Where both sources hold a name, Act.All wins; First throws when neither does.
    /// </summary>
    private static Act ActNamed(string name) => Act.All.Concat(Act.Read("solid/solidActs.txt").Acts).First(act => act.Name == name);

    private static Recipe AfterSong(int person, string act) => Of(
        FormattableString.Invariant($"motions after a song of {person:00}"), FormattableString.Invariant($"model3d/motion/result/{person:00}"),
        () => Clips(TraitsReader.All[person], Stance.Of(person), ActNamed(act)));

    private static Recipe Of(string name, string bundle, Func<IEnumerable<Clip>> film) => new()
    {
        Name = name,
        Effort = 0.3,
        Make = output =>
        {
            // The iterators film each clip only as this loop asks for it.
            foreach (Clip clip in film()) output.Add(bundle, clip.Name + ClipFile.Extension, ClipFile.Write(clip));
        },
    };

    private static IEnumerable<Clip> Clips(Traits person, Stance stance, Act act)
    {
        var actor = new SolidActor(person, stance);
        Clip waiting = actor.Wait(BodyMotion + Loop);
        yield return actor.Play(BodyMotion, act);
        yield return waiting;
        yield return SolidFace.Film(FaceMotion, act.Length, false, act.Faces, act.Blinks);
        // A face ends as the loop begins.
        string last = act.Faces[^1].Name;
        float length = waiting.Length;
        // It starts and ends on the act's last face and lasts as long as the body's loop, so both
        // come round together. In 10 seconds, calm comes at 3, joy at 7.2 and the last face again
        // at 9.2.
        yield return SolidFace.Film(
            FaceMotion + Loop, length, true, [(last, 0), ("calm", length * 0.3f), ("joy", length * 0.72f), (last, length * 0.92f)],
            [length * 0.12f, length * 0.3f, length * 0.33f, length * 0.58f, length * 0.86f]);
    }

    /// <summary>The chest widens: whatever the rest of the body does, people breathe.</summary>
    private static IEnumerable<Clip> Common()
    {
        const float length = 3.4f;
        var breath = new Clip("breath_loop", length, loops: true);
        // Both ends are 1, so the loop has no jump. With 0.022 the scale reaches 1.022 at 1.43
        // seconds, stays until 1.77 and is back at 3.4.
        Curve Widen(float by) => Curve.Through((0, 1), (length * 0.42f, 1 + by), (length * 0.52f, 1 + by), (length, 1));
        breath.Tracks.Add(new ClipTrack("Position/PositionOffset/hips/spine/chest", "Transform", "LocalScale", [Widen(0.006f), Widen(0.004f), Widen(0.022f)]));
        yield return breath;

        foreach ((string vowel, (string Form, float Weight)[] mouth) in Vowels)
        {
            var clip = new Clip($"lipsync_{vowel}_01", 1, loops: true);
            // One key holds the weight throughout. A weight of 0 gets its track too, while "n"
            // lists no forms and gives a clip without tracks.
            foreach ((string form, float weight) in mouth) clip.Tracks.Add(new ClipTrack("Face", nameof(SkinnedMeshRenderer), form, [Curve.Through((0, weight))]));
            yield return clip;
        }
    }
}
