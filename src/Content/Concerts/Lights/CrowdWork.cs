/*
 * Writes the timeline of the crowd's lights: how many are lit, which colours they share and how
 * the arms move. Both arm movements run through the whole song on tracks of their own, and only
 * their weights change from passage to passage. Each track is opened first, then a clip, then the
 * curves that belong to that clip, so the order of these calls matters.
 */
using Velmo.Engine;

namespace Velmo.Content.Concerts;

/// <summary>
/// Leads the crowd: it holds lights in the colours of those who sing, beats in fast songs and sways in slow ones, and is dark but for a few in
/// the quiet part.
/// </summary>
internal sealed class CrowdWork(ShowPage page, MoodBook moods, IReadOnlyList<Passage> passages, Standing standing, Singing singing)
{
    private const string Sway = "Anim_00", Beat = "Anim_01";

    /// <summary>The keys that belong to those on the stage; the game gives them their colours. The others are the song's.</summary>
    private const int OfPeople = 5;

    public byte[] Write(double length)
    {
        var text = new TimelineText(length);
        text.Track("animation", "penlight");
        text.Clip(0, length, "lights");
        text.Move("PenlightParameter.ViewThreshold", Steps(passage => moods.Of(passage.Kind).Crowd));
        WriteColors(text, length);
        // Sway and Beat are mixed by weight: quiet passages have 1 and 0, the others 0.25 and 1,
        // so a little swaying stays under the beat.
        WriteArms(text, length, Sway, passage => IsQuiet(passage) ? 1 : 0.25f);
        WriteArms(text, length, Beat, passage => IsQuiet(passage) ? 0 : 1);
        return text.ToBytes();
    }

    private void WriteColors(TimelineText text, double length)
    {
        for (int i = 0; i < standing.People; i++)
        {
            text.Track("animation", $"Color_{i:00}");
            foreach (Passage passage in passages)
            {
                text.Clip(passage.Start, passage.Length, "share");
                // Colours chosen by the page replace those of the singers, whose weight is then 0
                // throughout. Their tracks are still written.
                text.Move("PenlightColor.Weight", page.Penlights.Count > 0 ? new Keys().With(passage.Start, 0) : singing.Follow(i, passage, 1, 0.05f));
            }
        }

        for (int i = 0; i < page.Penlights.Count; i++)
        {
            text.Track("animation", $"Color_{OfPeople + i:00}");
            text.Clip(0, length, "share");
            text.Move("PenlightColor.Weight", new Keys().With(0, 1));
            text.Move("PenlightColor.Color", page.Penlights[i]);
        }
    }

    private void WriteArms(TimelineText text, double length, string key, Func<Passage, float> weight)
    {
        text.Track("animation", key);
        text.Clip(0, length, "arms");
        text.Move("PenlightAnimationKey.Weight", Steps(weight));
        text.Move("PenlightAnimationKey.ArmLength", new Keys().With(0, 0.5f));
        text.Move("PenlightAnimationKey.ElbowPosition", null, new Keys().With(0, 1.25f));
        text.Move("PenlightAnimationKey.ArmRandomness", new Keys().With(0, 0.12f), new Keys().With(0, 0.1f));
        text.Move("PenlightAnimationKey.HandRandomness", new Keys().With(0, 0.2f), new Keys().With(0, 0.15f));
        text.Move("PenlightAnimationKey.YawRandomness", new Keys().With(0, 0.2f));
        var arm = new Keys();
        foreach (Passage passage in passages)
        {
            // Beats are counted back from the end, so the last one closes with the passage even if
            // its start lies off the grid.
            double start = passage.End - passage.Beats * passage.Beat;
            // Beat sets its keys on every beat, Sway on every second one: -0.3 at beat 0, 0.3 at
            // beat 2, -0.3 again at beat 4.
            for (int i = 0; i < passage.Beats; i += key == Beat ? 1 : 2)
            {
                double time = start + i * passage.Beat;
                // Lights come down on the beat.
                if (key == Beat) arm.With(time, 0.4f).With(time + 0.6 * passage.Beat, 0.05f);
                else arm.With(time, i % 4 == 0 ? -0.3f : 0.3f);
            }
        }

        text.Move(key == Beat ? "PenlightAnimationKey.ArmPitch" : "PenlightAnimationKey.ArmRoll", arm);
    }

    /// <summary>Slow songs are swayed from end to end.</summary>
    private static bool IsQuiet(Passage passage) => passage.Section.Tempo < 90 || passage.Kind is PassageKind.Contrast or PassageKind.Hush;

    private Keys Steps(Func<Passage, float> value)
    {
        var keys = new Keys();
        foreach (Passage passage in passages)
        {
            float now = value(passage);
            // Two equal keys keep a passage level, and the change falls into its first 0.4
            // seconds. If 0.6 ends at second 10 and 1 follows there, the curve has 0.6 at 10 and 1
            // at 10.4. The first passage has nothing to come from and starts at its value.
            keys.With(passage.Start + (passage == passages[0] ? 0 : 0.4), now).With(passage.End, now);
        }

        return keys;
    }
}
