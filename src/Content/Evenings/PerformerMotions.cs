using Velmo.Content.Drawing;
using Velmo.Content.Living;
using Velmo.Content.Solid;
using Velmo.Engine;

namespace Velmo.Content.Evenings;

/// <summary>What those do who talk on a stage: the acts that everybody knows, each in their own manner, and how they walk.</summary>
internal static class PerformerMotions
{
    private const string Begin = "motion_in", Loop = "motion_loop";

    /// <summary>Metres that a foot takes along the ground, and seconds for both of them.</summary>
    private const float Stride = 0.55f, WalkLength = 1, StepLength = 1;

    public static IEnumerable<Clip> Of(int person, string gesture)
    {
        var actor = new SolidActor(TraitsReader.All[person], Stance.Of(person));
        if (gesture == "walk") yield return actor.Walk(Loop, WalkLength, Stride);
        else if (gesture == "step") yield return actor.Walk(Loop, StepLength, stride: 0);
        else
        {
            if (gesture != "wait") yield return actor.Play(Begin, Act.All.First(act => act.Name == gesture));
            yield return actor.Wait(Loop);
        }
    }

    public static Clip Face(string face) => SolidFace.Film(face, 6.4f, true, [(face, 0)], [1.4f, 4.3f, 4.62f]);
}
