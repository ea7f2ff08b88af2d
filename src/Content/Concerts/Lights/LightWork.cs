/*
 * Writes two timelines of light from the same passages and moods: WriteLight for the surroundings,
 * the lens and each person, WriteStage for what stands on the stage. Both ask MoodBook for the
 * colours and strengths of a passage, open a clip and then add curves, which belong to the clip
 * opened last. Begin sets where most clips start, while Course and Beat shape a strength over the
 * passage. A change in the mood table therefore shows in both timelines.
 */
using Velmo.Engine;

namespace Velmo.Content.Concerts;

/// <summary>Moves all lights with the form of the song. The last beat before a chorus is black.</summary>
internal sealed class LightWork(MoodBook moods, IReadOnlyList<Passage> passages, Standing standing, Singing singing)
{
    private const float Black = 0.04f;

    /// <summary>Seconds in which lights change where no chorus begins.</summary>
    private const double Fade = 0.5;

    /// <summary>Light on people, on the place and through the lens.</summary>
    public byte[] WriteLight(double length)
    {
        var text = new TimelineText(length);
        text.Track("animation", "DirectionalLight");
        text.Clip(0, length, "front");
        text.Move("Transform.LocalEulerAngles", new Keys().With(0, 38), new Keys().With(0, 155), new Keys().With(0, 0));
        text.Track("animation", "AmbientLight");
        foreach (Passage passage in passages)
        {
            Mood mood = moods.Of(passage.Kind);
            Begin(text, passage);
            // Only a mood of one colour tints the place, by a fifth. With two different colours
            // the share is 0 and the light stays white.
            text.Move("VelmoAmbientLight.AmbientColor", Color.Lerp(Color.White, mood.Color, mood.Color == mood.Between ? 0.2f : 0));
            text.Move("VelmoAmbientLight.Intensity", Course(passage, mood.Around));
            text.Move("VelmoAmbientLight.GlowIntensity", Course(passage, 0.6f + 0.5f * mood.Around));
        }

        WriteLens(text);
        for (int i = 0; i < standing.People; i++)
        {
            text.Track("animation", $"Character{i}AmbientLight");
            foreach (Passage passage in passages)
            {
                Mood mood = moods.Of(passage.Kind);
                Begin(text, passage);
                text.Move("VelmoCharacterAmbientLight.Color", Color.Lerp(Color.White, mood.Color, 0.12f));
                // In a build everybody gets darker together, singers too, so that the black beat
                // spares nobody. Elsewhere the curve follows who sings, between full light and the
                // mood's level for the others.
                text.Move("VelmoCharacterAmbientLight.Intensity", passage.Kind == PassageKind.Build ? Course(passage, mood.People) : singing.Follow(i, passage, 1, mood.People));
            }

            text.Track("animation", $"Character{i}RimLight");
            text.Clip(0, length, "behind");
            text.Move("Transform.LocalEulerAngles", new Keys().With(0, 25), new Keys().With(0, i % 2 == 0 ? 50 : -50), new Keys().With(0, 0));
        }

        return text.ToBytes();
    }

    /// <summary>What belongs to the stage: its lamps, screens and wonders.</summary>
    public byte[] WriteStage(double length)
    {
        var text = new TimelineText(length);
        text.Track("animation", "Stage");
        // One clip for each passage, in their order: HallWork.StageClips pairs the clips of a
        // stage timeline with the passages by position, so a skipped or additional clip would
        // shift all that follow.
        foreach (Passage passage in passages)
        {
            Mood mood = moods.Of(passage.Kind);
            Begin(text, passage);
            WriteRow(text, "Lamps", passage, mood, mood.Lamps, fan: passage.IsChorus ? 70 : 30);
            // All eight lamps get a key in each passage, so those put out in a lonely one are lit
            // again in the next. Lamp 3 is the one that stays on.
            for (int i = 0; i < 8; i++) text.Move($"Lamps/Lamp_{i}/StageLamp.Strength", new Keys().With(passage.Start, mood.IsLonely && i != 3 ? 0 : 1));
            WriteRow(text, "Beams", passage, mood, mood.Beams, fan: passage.IsChorus ? 80 : 40);
            text.Move("Spots/StageLamps.Strength", Course(passage, 0.75f));
            for (int i = 0; i < standing.People; i++) text.Move($"Spots/Spot_{i}/StageLamp.Strength", singing.Follow(i, passage, 1, mood.People * 0.4f));
            text.Move("Strips/StageGlow.Color", mood.Between);
            text.Move("Strips/StageGlow.Strength", Course(passage, 0.3f + 0.7f * mood.Beams));
            for (int i = 0; i < 2; i++)
            {
                text.Move($"Screens/Screen_{i}/LiveMonitor.Image", new Keys().With(passage.Start, passage.Kind is PassageKind.Intro or PassageKind.Break ? 2 : 1));
                text.Move($"Screens/Screen_{i}/LiveMonitor.Brightness", Course(passage, mood.IsLonely ? 0.35f : 0.9f));
            }

            text.Move("Wonder/StageWonder.Amount", new Keys().With(passage.Start, mood.Wonder));
            text.Move("Paper/StageWonder.Amount", new Keys().With(passage.Start, mood.Wonder));
        }

        return text.ToBytes();
    }

    /// <summary>What shines glows more in choruses, and each begins with a breath of white.</summary>
    private void WriteLens(TimelineText text)
    {
        text.Track("animation", "MainCamera");
        foreach (Passage passage in passages)
        {
            bool bursts = passage.IsChorus;
            // Lens clips start exactly with the passage and do not go through Begin, so the burst
            // of a chorus falls on its first beat.
            text.Clip(passage.Start, passage.Length, "lens");
            // A chorus starts at 0.2 and sinks to 0.13 in 1.5 seconds; for other passages both
            // keys are 0.1, a level line.
            text.Move("Camera/PostEffect.Intensity", new Keys().With(passage.Start, bursts ? 0.2f : 0.1f).With(passage.Start + 1.5, bursts ? 0.13f : 0.1f));
            // Calm and dark below, where the notes are played, and the lamps' own colour above.
            text.Move("Camera/PostEffect.DarkColor", new Color(0.4f, 0.38f, 0.47f));
            text.Move("Camera/PostEffect.BrightColor", Color.Lerp(new Color(0.53f, 0.52f, 0.51f), moods.Of(passage.Kind).Color, 0.1f));
            text.Move("Camera/PostEffect.DarkPosition", new Keys().With(passage.Start, 0.5f), new Keys().With(passage.Start, 0));
            text.Move("Camera/PostEffect.BrightPosition", new Keys().With(passage.Start, 0.5f), new Keys().With(passage.Start, 0.9f));
            text.Move("Camera/PostEffect.FadeOut", new Keys().With(passage.Start, bursts ? 0.6f : 0.5f).With(passage.Start + 0.5, 0.5f));
        }
    }

    /// <summary>Passages melt into each other, but a chorus and the black before it come at once.</summary>
    private void Begin(TimelineText text, Passage passage)
    {
        // An early clip keeps its end: a verse from 20 to 36 gets a clip at 19.5 with length 16.5,
        // which overlaps the one before by half a second. Curves still have their first key at
        // passage.Start, so it lies 0.5 into the clip. An early chorus would mix its light into
        // the black beat.
        double early = passage == passages[0] || passage.IsChorus ? 0 : Fade;
        text.Clip(passage.Start - early, passage.Length + early, passage.Kind.ToString().ToLowerInvariant());
    }

    private void WriteRow(TimelineText text, string row, Passage passage, Mood mood, float strength, float fan)
    {
        text.Move($"{row}/StageLamps.Color", mood.Color);
        text.Move($"{row}/StageLamps.Between", mood.Between);
        text.Move($"{row}/StageLamps.Strength", passage.IsChorus ? Beat(passage, strength) : Course(passage, strength));
        // The row opens slowly from 70 percent to its full fan: 49 to 70 for the lamps of a
        // chorus.
        text.Move($"{row}/StageLamps.Fan", new Keys().With(passage.Start, fan * 0.7f).With(passage.End, fan));
        var lean = new Keys();
        int beats = passage.IsChorus ? 4 : 8;
        // The row changes sides every 4 beats in a chorus and every 8 elsewhere. The bound
        // includes the end: 32 beats in steps of 8 give five keys, the last on the final edge, so
        // the movement does not stop early.
        for (int i = 0; i * beats <= passage.Beats; i++) lean.With(passage.Start + i * beats * passage.Beat, (i % 2 == 0 ? -1 : 1) * (mood.IsLonely ? 2 : 16));
        text.Move($"{row}/StageLamps.Lean", lean);
    }

    /// <summary>It grows light as the song begins; it gets darker towards the chorus, then black for a beat.</summary>
    private static Keys Course(Passage passage, float strength)
    {
        if (passage.Kind == PassageKind.Intro) return new Keys().With(passage.Start, strength * 0.6f).With(passage.End, strength);
        if (passage.Kind != PassageKind.Build) return new Keys().With(passage.Start, strength);
        // The black lasts one beat of the section's tempo. At 120 that is 0.5 seconds, so a build
        // of strength 1 ending at 30 sinks to 0.65 by 29.48 and is held at 0.04 from 29.5. The key
        // 0.02 seconds before makes the drop a cut, as values otherwise glide from key to key.
        double black = passage.End - 60 / passage.Section.Tempo;
        return new Keys().With(passage.Start, strength).With(black - 0.02, strength * 0.65f).Hold(black, strength * Black);
    }

    /// <summary>Lamps breathe with the dance: never more than three times a second.</summary>
    private static Keys Beat(Passage passage, float strength)
    {
        var keys = new Keys();
        for (int i = 0; i < passage.Beats; i++)
        {
            double time = passage.Start + i * passage.Beat;
            // Full on the beat, down to 70 percent after three quarters of it, and back up in the
            // last quarter. The pace comes from passage.Beat alone.
            keys.With(time, strength).With(time + 0.75 * passage.Beat, strength * 0.7f);
        }

        return keys;
    }
}
