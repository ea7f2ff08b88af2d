namespace Velmo.Content.Music;

/// <summary>
/// The way of the pitch through a phrase. The larynx is a weight on a spring: it starts towards a note early, shoots a little over it and
/// settles. What a singer adds on the way, slides, turns and cracks, are detours of its aim.
/// </summary>
internal sealed class Intonation(IReadOnlyList<SungNote> notes, Singer singer, double start, int seed)
{
    /// <summary>Milliseconds by which the larynx starts before the vowel.</summary>
    private const double Lead = 42;

    private const double Damping = 0.72;

    /// <summary>However a singer slides, it takes no more than this part of a note. So many turns of its spring bring the larynx there.</summary>
    private const double LongestSlide = 0.25, Arrival = 2.9;

    /// <summary>Notes that are long enough, in seconds, for vibrato or an ornament.</summary>
    private const double Long = 0.42;

    private readonly Manner manner = singer.Manner;
    private readonly int adorned = Adorned(notes, singer.Manner);
    private Noise chance = new(seed);
    private double drift, wanted, flutter, turn, rate = 1;

    public void Write(VoiceTracks tracks)
    {
        var aim = new float[tracks.Length];
        var speeds = new float[tracks.Length];
        for (int i = 0; i < notes.Count; i++) Aim(i, aim, speeds);
        double pitch = aim[0], velocity = 0;
        turn = 0.25 * chance.Next();
        int next = 0;
        for (int i = 0; i < tracks.Length; i++)
        {
            while (next + 1 < notes.Count && i >= Place(notes[next + 1].Note.Time)) next++;
            double speed = speeds[i];
            velocity += speed * speed * (aim[i] - pitch) - 2 * Damping * speed * velocity;
            pitch += velocity;
            double swing = Vibrato(notes[next].Note, i);
            tracks.Pitch[i] = (float)(pitch + Drift(i) + singer.Vibrato / 100 * swing);
            tracks.Loudness[i] *= (float)(1 + 0.12 * swing);
        }
    }

    private double Place(double time) => (time - start) * 1000;

    private void Aim(int index, float[] aim, float[] speeds)
    {
        Note note = notes[index].Note;
        double vowel = Place(note.Time), end = Place(note.EndTime);
        double longest = LongestSlide * (end - vowel), late = Math.Min(manner.Late, longest / 2);
        double from = index == 0 ? 0 : vowel - Lead + late;
        VoiceTracks.Fill(speeds, from, aim.Length, Math.Max(0.062 - 0.03 * manner.Slide, Arrival / (longest + Lead - late)));
        // Nobody hits a note quite alike twice.
        VoiceTracks.Fill(aim, from, aim.Length, note.Pitch + 0.07 * chance.Next());

        bool weighty = note.Length > 0.3 && note.Step % Score.StepsPerBeat == 0;
        double scoop = index == 0 ? manner.Scoop : weighty && chance.Next() < 2 * manner.Slide - 1 ? 0.5 * manner.Scoop : 0;
        double melt = Math.Min(34 + 40 * manner.Slide + Math.Max(0, late), longest / 2);
        for (int i = (int)Math.Max(0, from); scoop > 0 && i < aim.Length; i++)
            aim[i] -= (float)(scoop * Tone.Decay(Math.Max(0, i - vowel + 30), melt));

        if (index == adorned && manner.Turns) Touch(aim, vowel + 10, 85, StepAbove(note.Pitch));
        else if (index == adorned) Touch(aim, vowel - 30, 42, 7);

        // Consonants pull at the cords: "ga" comes from below, "ka" from above.
        Syllable? syllable = notes[index].Syllable == SungNote.Held ? null : Syllable.Parse(notes[index].Syllable);
        if (syllable?.Consonant.Kind is ConsonantKind.Stop or ConsonantKind.Hiss or ConsonantKind.StopHiss)
            Touch(aim, vowel - 45, 60, syllable.Value.Consonant.IsVoiced ? -0.5 : 0.3);

        if (index < notes.Count - 1 || note.Length < 0.25) return;
        double drop = manner.Falls ? 4 : 0.7, length = manner.Falls ? 170 : 110;
        for (int i = (int)(end - length); i < aim.Length; i++) aim[i] -= (float)(drop * Math.Min(1.3, (i - end + length) / length));
    }

    /// <summary>The note of a phrase with a turn, its longest, or with a crack, after its widest leap up; -1 for none.</summary>
    private static int Adorned(IReadOnlyList<SungNote> notes, Manner manner)
    {
        if (!manner.Turns && !manner.Cracks) return -1;
        double[] weights = [.. notes.Select((sung, i) => manner.Turns ? sung.Note.Length : i == 0 ? 0 : sung.Note.Pitch - notes[i - 1].Note.Pitch)];
        double most = weights.Max();
        return most > (manner.Turns ? Long : 3) ? Array.IndexOf(weights, most) : -1;
    }

    private static void Touch(float[] aim, double from, double length, double semitones)
    {
        for (int i = Math.Max(0, (int)from); i < Math.Min(aim.Length, from + length); i++) aim[i] += (float)semitones;
    }

    /// <summary>The nearest higher note that the phrase itself sings, so that a turn stays in its key.</summary>
    private int StepAbove(int pitch)
    {
        for (int step = 1; step < 3; step++)
        {
            if (notes.Any(sung => (sung.Note.Pitch - pitch - step) % 12 == 0)) return step;
        }

        return 2;
    }

    /// <summary>A held pitch wanders by some cents within a second, and trembles by a few in between.</summary>
    private double Drift(int place)
    {
        if (place % 160 == 0) wanted = 0.13 * chance.Next();
        drift += 0.009 * (wanted - drift);
        flutter += 0.12 * (0.13 * chance.Next() - flutter);
        return drift + flutter;
    }

    /// <summary>Long notes begin straight. The waves grow, hurry a little towards the end, and no two are alike.</summary>
    private double Vibrato(in Note note, double place)
    {
        if (place % 90 == 0) rate = 1 + 0.07 * chance.Next();
        double along = (place - Place(note.Time)) / (1000 * note.Length);
        turn += singer.VibratoRate * rate * (0.97 + 0.08 * Math.Clamp(along, 0, 1)) / 1000;
        if (note.Length < Long * (0.5 + singer.Straight)) return 0;
        double grown = Math.Clamp((along - singer.Straight) * note.Length / 0.3, 0, 1);
        return grown * (0.75 + 0.25 * rate) * Tone.Sine(turn);
    }
}
