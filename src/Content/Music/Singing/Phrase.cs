namespace Velmo.Content.Music;

/// <summary>Notes that are sung in one breath, turned into what the voice does.</summary>
internal sealed class Phrase
{
    /// <summary>Milliseconds before the first vowel and after the last note.</summary>
    private const int Before = 420;
    private const int After = 260;

    /// <summary>The tongue leaves a consonant's place only now, else nobody hears where it was.</summary>
    private const double Hold = 8;

    /// <summary>The same after a hum: only the way out of it tells "n" from "m".</summary>
    private const double HumHold = 14;

    /// <summary>Milliseconds from one vowel to the next under which a line is quick, and how much more room it gives to consonants.</summary>
    private const double Quick = 240, Quicker = 0.3;

    /// <summary>How much of the pitch goes into the first resonance.</summary>
    private const double Jaw = 0.6;

    /// <summary>The jaw opens so many milliseconds before a breath, since it is slow.</summary>
    private const double JawLead = 25;

    /// <summary>The tongue cannot raise the second resonance further, in hertz: it would whistle with the third.</summary>
    private const double HighestTongue = 2350;

    private readonly IReadOnlyList<SungNote> notes;
    private readonly Singer singer;
    private readonly VoiceTracks tracks;
    private Noise chance;

    private Phrase(IReadOnlyList<SungNote> notes, Singer singer, int seed)
    {
        this.notes = notes;
        this.singer = singer;
        chance = new Noise(seed);
        Start = notes[0].Note.Time - Before / 1000.0;
        tracks = new VoiceTracks((int)((notes[^1].Note.EndTime - Start) * 1000) + After);
    }

    /// <summary>Seconds at which the tracks begin.</summary>
    public double Start { get; }

    public static (VoiceTracks Tracks, double Start) Write(IReadOnlyList<SungNote> notes, Singer singer, int seed, bool breathes)
    {
        var phrase = new Phrase(notes, singer, seed);
        phrase.WriteSounds();
        if (breathes) phrase.WriteBreath();
        phrase.tracks.Smooth();
        new Intonation(notes, singer, phrase.Start, seed).Write(phrase.tracks);
        return (phrase.tracks, phrase.Start);
    }

    private double Place(double time) => (time - Start) * 1000;

    private void WriteSounds()
    {
        Vowel? before = null;
        double free = 0;
        double[] efforts = Efforts();
        for (int i = 0; i < notes.Count; i++)
        {
            Note note = notes[i].Note;
            double start = Place(note.Time);
            bool held = notes[i].Syllable == SungNote.Held && before is not null;
            Syllable syllable = held ? new Syllable(Consonant.None, before!) : Syllable.Parse(notes[i].Syllable);
            Vowel vowel = syllable.Vowel;

            double room = i == 0 ? 200 : start - Place(notes[i - 1].Note.Time);
            double time = Math.Min(syllable.Consonant.Time, i == 0 ? 200 : ShareOf(room) * room);
            bool joined = i + 1 < notes.Count && notes[i + 1].Syllable == SungNote.Held;
            double end = start + (Place(note.EndTime) - start) * (joined || note.Length > 0.4 ? 1 : 1 - 0.4 * singer.Manner.Short);

            double f1 = Open(vowel.F1 * singer.Resonance, Tone.Frequency(note.Pitch));
            double level = Tone.Gain(vowel.Gain + 8 * (efforts[i] - 0.75));
            VoiceTracks.Fill(tracks.Effort, free, end + After, efforts[i]);
            VoiceTracks.Fill(tracks.F1, free, end + After, f1);
            VoiceTracks.Fill(tracks.F2, free, end + After, vowel.F2 * singer.Resonance);
            VoiceTracks.Fill(tracks.F3, free, end + After, vowel.F3 * singer.Resonance);
            VoiceTracks.Fill(tracks.Hurry, free, end + After, Math.Clamp(0.14 * Math.Min(room, 1000 * note.Length), 14, 34));
            if (ReferenceEquals(vowel, Vowel.Hum))
            {
                VoiceTracks.Fill(tracks.Nose, start, end, 2.6 * level);
                VoiceTracks.Fill(tracks.NosePlace, start - 20, end + 20, 1300);
                level *= 0.1;
            }

            VoiceTracks.Fill(tracks.Loudness, start, end, level);
            VoiceTracks.Fill(tracks.Air, start, end, 0);
            Shape(start, end, level, isFirst: i == 0 && time == 0, isLast: i == notes.Count - 1);
            if (time > 0) WriteConsonant(syllable, start - time, start, level, f1);
            else if (i > 0 && ReferenceEquals(vowel, before) && !held && notes[i - 1].Note.Pitch == note.Pitch)
                VoiceTracks.Fill(tracks.Loudness, start - 26, start, 0.45 * level);
            free = end;
            before = vowel;
        }
    }

    /// <summary>The part of a note that a consonant takes. In quick lines it needs more to be heard, as in speech.</summary>
    private double ShareOf(double room) => singer.Manner.Consonants + Quicker * Math.Clamp((Quick - room) / Quick, 0, 0.5);

    /// <summary>
    /// The jaw opens with the pitch, for all vowels alike: "i" stays narrower than "e" even on notes that lie over the resonances of both.
    /// </summary>
    private static double Open(double f1, double pitch) => Math.Max(1.06 * pitch, Math.Sqrt(f1 * f1 + Jaw * pitch * Jaw * pitch));

    /// <summary>
    /// How much a singer gives for each note, around 0.75: more for what is high, long or on the beat, and most on the way through a phrase.
    /// </summary>
    private double[] Efforts()
    {
        double middle = notes.Average(sung => sung.Note.Pitch);
        return [.. notes.Select((sung, i) =>
        {
            Note note = sung.Note;
            double weight = (note.Step % 8 == 0 ? 0.08 : note.Step % 4 == 0 ? 0.02 : -0.07) + 0.1 * Math.Min(0.5, note.Length) + 0.05 * chance.Next();
            double height = Math.Clamp(0.02 * (note.Pitch - middle), -0.1, 0.14);
            double place = Tone.Sine((i + 0.5) / notes.Count / 2);
            return 0.75 * note.Strength + 2 * singer.Manner.Accent * weight + height + 0.08 * place - 0.05;
        })];
    }

    /// <summary>A note speaks, eases off and, if it is long, grows again; the last of a phrase runs out into breath.</summary>
    private void Shape(double start, double end, double level, bool isFirst, bool isLast)
    {
        double length = end - start, fade = isLast ? Math.Min(190, 0.4 * length) : 0;
        for (int i = Math.Max(0, (int)start); i < Math.Min(end, tracks.Length); i++)
        {
            double along = i - start, left = end - i;
            double shape = 0.88 + 0.26 * singer.Manner.Accent * Tone.Decay(along, 70);
            if (length > 420) shape *= 1 + 0.3 * Tone.Sine(along / length / 2);
            if (isFirst) shape *= 1 - 0.8 * Tone.Decay(along, 45 - 30 * singer.Firm);
            if (left < fade)
            {
                double gone = 1 - left / fade;
                shape *= 1 - 0.9 * gone * gone;
                tracks.Air[i] = (float)(0.2 * singer.Breath * gone * level);
                tracks.Effort[i] -= (float)(0.3 * gone);
            }

            tracks.Loudness[i] *= (float)shape;
        }

        if (isLast) VoiceTracks.Fill(tracks.Air, end, end + 30 + 90 * singer.Breath, 0.12 * singer.Breath * level);
    }

    private void WriteConsonant(Syllable syllable, double start, double vowel, double level, double f1)
    {
        Consonant consonant = syllable.Consonant;
        double own = syllable.Vowel.F2 * singer.Resonance;
        double f2 = consonant.F2 switch
        {
            0 => own,
            < 10 => Math.Max(own, Math.Min(consonant.F2 * own, HighestTongue)),
            _ => consonant.F2 * singer.Resonance,
        };
        // Behind a raised tongue both resonances come together.
        double f3 = consonant.F3 != 0 ? consonant.F3 * singer.Resonance : f2 + 340;
        if (consonant.F2 == 0) f3 = syllable.Vowel.F3 * singer.Resonance;
        double noise = consonant.Noise < 10 ? Math.Min(consonant.Noise * own, 0.95 * HighestTongue) : consonant.Noise;
        double loud = level * Tone.Gain(consonant.NoiseLevel);
        double hold = consonant.Kind == ConsonantKind.Nasal ? HumHold : Hold;
        VoiceTracks.Fill(tracks.F2, start, vowel + hold, f2);
        VoiceTracks.Fill(tracks.F3, start, vowel + hold, f3);
        VoiceTracks.Fill(tracks.HissPlace, start - 20, vowel + 20, noise);
        VoiceTracks.Fill(tracks.HissFocus, start - 20, vowel + 20, consonant.Focus);
        VoiceTracks.Fill(tracks.Loudness, start, vowel, consonant.Dip * level);

        double time = vowel - start;
        double air = consonant.Air * Ringing(own) * level;
        switch (consonant.Kind)
        {
            case ConsonantKind.Stop:
                double breath = Math.Min(consonant.Breath, 0.35 * time);
                double burst = Math.Min(noise > 4000 ? 9 : 20, 0.25 * time);
                VoiceTracks.Fill(tracks.F1, start, vowel - breath - (consonant.IsVoiced ? 0 : JawLead), Math.Min(f1, 300));
                VoiceTracks.Fill(tracks.Hiss, vowel - breath - burst, vowel - breath, loud);
                VoiceTracks.Fill(tracks.Air, vowel - breath, vowel - 3, air);
                break;
            case ConsonantKind.Hiss:
                VoiceTracks.Fill(tracks.Hiss, start + 4, vowel - 4, loud);
                VoiceTracks.Fill(tracks.F1, start, vowel, Math.Min(f1, 330));
                break;
            case ConsonantKind.StopHiss:
                VoiceTracks.Fill(tracks.Hiss, start + 0.5 * time, vowel - 4, loud);
                break;
            case ConsonantKind.Breath:
                VoiceTracks.Fill(tracks.Air, start, vowel + 6, air);
                if (noise > 0) VoiceTracks.Fill(tracks.Hiss, start, vowel - 4, loud);
                break;
            case ConsonantKind.Nasal:
                VoiceTracks.Fill(tracks.Nose, start, vowel, 3 * level);
                VoiceTracks.Fill(tracks.NosePlace, start - 20, vowel + 20, noise);
                // Nothing is heard of the mouth before it opens, and then it is open already.
                VoiceTracks.Fill(tracks.F1, start, vowel, 0.8 * f1);
                break;
            default:
                VoiceTracks.Fill(tracks.F1, start, vowel, Math.Min(f1, consonant.F2 > 2000 ? 320 : 420));
                break;
        }
    }

    /// <summary>
    /// What is left of a breath so that it stays under its vowel: where the second resonance lies near the third, as in "i" and "e", both
    /// ring with it.
    /// </summary>
    private static double Ringing(double second) => Tone.PowerOf2(2.5 * Tone.Log2(Math.Min(1, 1400 / second)));

    /// <summary>
    /// Air is drawn in before a phrase, faster and faster: soft noise, brighter than any vowel. A long phrase needs more of it, so all who sing
    /// it breathe together.
    /// </summary>
    private void WriteBreath()
    {
        double end = Before - 105, length = 150 + 30 * Math.Min(3.5, notes[^1].Note.EndTime - notes[0].Note.Time);
        VoiceTracks.Fill(tracks.HissPlace, end - length - 20, end + 20, 2450 * singer.Resonance);
        VoiceTracks.Fill(tracks.HissFocus, end - length - 20, end + 20, 1.1);
        double level = 0.02 + 0.05 * singer.Breath;
        for (int i = (int)(end - length); i < end; i++)
        {
            double along = (i - end + length) / length;
            tracks.Hiss[i] = (float)(level * along * Math.Min(1, 6 * (1 - along)));
        }
    }
}
