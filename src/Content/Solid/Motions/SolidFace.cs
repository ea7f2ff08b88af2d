using Velmo.Content.Living;
using Velmo.Engine;

namespace Velmo.Content.Solid;

/// <summary>The faces of those who stand beside menus, on a face with three dimensions.</summary>
internal static class SolidFace
{
    private const float Change = 0.18f;

    /// <summary>Lids shut, stay for a moment, and open more slowly.</summary>
    private static readonly (float After, float Shut)[] Blink = [(0, 0), (0.06f, 1), (0.09f, 1), (0.21f, 0)];

    private static readonly string[] Lids = ["blinkLeft", "blinkRight"];

    /// <param name="faces">Which face there is from when on. They say everything, so that nothing of the last one stays.</param>
    public static Clip Film(string name, float length, bool loops, IReadOnlyList<(string Name, float At)> faces, IEnumerable<float> blinks)
    {
        var clip = new Clip(name, length, loops);
        foreach (string form in Look.All.Select(static it => it.Name))
        {
            var keys = new List<(float, float)> { (0, WeightOf(faces[0].Name, form)) };
            for (int i = 1; i < faces.Count; i++)
                keys.AddRange([(faces[i].At, WeightOf(faces[i - 1].Name, form)), (faces[i].At + Change, WeightOf(faces[i].Name, form))]);
            // Whoever laughs has shut eyes already.
            if (Lids.Contains(form))
            {
                foreach (float blink in blinks)
                {
                    string face = faces.Last(face => face.At <= blink).Name;
                    if (WeightOf(face, "laughEyes") < 0.5f) keys.AddRange(Blink.Select(it => (blink + it.After, MathF.Max(WeightOf(face, form), it.Shut))));
                }
            }

            clip.Tracks.Add(new ClipTrack("Face", nameof(SkinnedMeshRenderer), form, [Curve.Through([.. keys.OrderBy(static key => key.Item1)])]));
        }

        return clip;
    }

    private static float WeightOf(string face, string form)
    {
        Dictionary<Ask, float> asked = Act.AllFaces[face];
        float shutLeft = Shut(Ask.EyeROpen), shutRight = Shut(Ask.EyeLOpen);
        bool laughs = Get(Ask.EyeSmile) > 0.5f && MathF.Min(shutLeft, shutRight) > 0.8f;
        return MathF.Round(form switch
        {
            // L is the viewer's left there, the person's here.
            "blinkLeft" => laughs ? 0 : shutLeft,
            "blinkRight" => laughs ? 0 : shutRight,
            "laughEyes" => laughs ? 1 : 0,
            "smileEyes" => laughs ? 0 : Get(Ask.LowerLid),
            "wideEyes" => Get(Ask.EyeWide),
            "browsUp" => Get(Ask.BrowLift),
            "browsKeen" => MathF.Max(0, Get(Ask.BrowTilt) / 18),
            "browsSoft" => MathF.Max(0, -Get(Ask.BrowTilt) / 18),
            "smile" => Get(Ask.MouthForm) * 0.8f,
            "open" => Get(Ask.MouthRound) > 0.5f ? 0 : Get(Ask.MouthOpenY),
            "round" => Get(Ask.MouthRound) * Get(Ask.MouthOpenY),
            "wide" => Get(Ask.MouthWide),
            _ => throw new ArgumentOutOfRangeException(nameof(form), form, "No face has been taught this form"),
        }, 2);

        float Get(Ask ask) => asked.GetValueOrDefault(ask);

        float Shut(Ask eye) => 1 - asked.GetValueOrDefault(eye, 1);
    }
}
