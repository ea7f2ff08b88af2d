/*
 * Measures a mixed song against its score and names what misses its target. Of fills the report
 * once, from the mix, the stems, the lead voice and the score, and Faults compares the stored
 * numbers with fixed limits without measuring again. As a record it prints its public properties
 * by itself, so a new measure shows up in the text beside the song, but it needs its own line in
 * Faults to be judged.
 */
namespace Velmo.Content.Music;

/// <summary>What can be measured in a finished song. Levels are in decibels.</summary>
internal sealed record SoundReport
{
    public double Loudness { get; private init; }

    /// <summary>After packing.</summary>
    public double Peak { get; private init; }

    /// <summary>
    /// Compares only the first chorus with the first verse; later ones do not count.
    /// </summary>
    public double ChorusOverVerse { get; private init; }

    /// <summary>The last chorus after its hush against the first one, and how wide it is.</summary>
    public double LastOverFirst { get; private init; }

    /// <summary>
    /// Sides against the middle in decibels. The last chorus may be 1 dB wider than the song as a
    /// whole: -9 to -5 instead of -10 to -6.
    /// </summary>
    public double LastSides { get; private init; }

    /// <summary>
    /// Peak over root mean square of the mix before packing, while Peak is taken after it. A peak
    /// four times the root mean square gives about 12 dB.
    /// </summary>
    public double Crest { get; private init; }

    /// <summary>The farthest third of an octave from the target between 63 Hz and 10 kHz.</summary>
    public double WorstThird { get; private init; }

    public double Alike { get; private init; }

    /// <summary>
    /// Judged more strictly than the whole range: low tones must be at least 0.95 alike, while all
    /// together should lie between 0.6 and 0.85.
    /// </summary>
    public double AlikeBelow { get; private init; }

    public double Sides { get; private init; }

    public double VoiceOverBand { get; private init; }

    /// <summary>
    /// May fall below zero, which puts the voice under the band at that place; down to -2 passes.
    /// </summary>
    public double VoiceAtWorst { get; private init; }

    /// <summary>Cents, the mean error of notes that have settled and the worst of them.</summary>
    public double Pitch { get; private init; }

    public double WorstPitch { get; private init; }

    /// <summary>Milliseconds between vowels and their notes.</summary>
    public double Onset { get; private init; }

    /// <summary>Instruments that nobody would miss.</summary>
    public string Unheard { get; private init; } = "";

    /// <summary>How far taps and critical taps stand over the song.</summary>
    public double Taps { get; private init; }

    public double Criticals { get; private init; }

    /// <summary>
    /// Needs a song mixed with its stems kept, for the voice is looked up among them and the band
    /// is summed from the others.
    /// </summary>
    public static SoundReport Of(Score score, MixedSong song)
    {
        StereoSound sound = song.Sound;
        (double alike, double sides) = Sidedness.Measure(sound, 0);
        (double voice, double worst) = Presence.Measure(song.Stems[StemKind.Voice], Band(song));
        (double pitch, double worstPitch, double onset) = SungPitch.Measure(song.Lead, song.LeadVoice);
        Section? last = score.Sections.FirstOrDefault(section => section.Kind == SectionKind.Last);
        double power = 0, peak = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            // Dividing by 2 and by the length at each step leaves the mean square over both
            // channels, whose root is the level for the crest.
            power += (sound.Left[i] * sound.Left[i] + sound.Right[i] * sound.Right[i]) / 2.0 / sound.Length;
            peak = Math.Max(peak, Math.Max(Math.Abs(sound.Left[i]), Math.Abs(sound.Right[i])));
        }

        // Music.Loudness is written out because the bare name means the property in here. Unheard
        // takes the stems whose heard value is under 0.3 and adds it as a percentage, so 0.25 is
        // shown as 25.
        return new SoundReport
        {
            Loudness = Music.Loudness.Measure(sound),
            Peak = Tone.Decibels(Packing.PeakAfter(sound)),
            ChorusOverVerse = LoudnessOf(SectionKind.Chorus) - LoudnessOf(SectionKind.Verse),
            LastOverFirst = last is null ? 0 : Music.Loudness.Measure(sound, LoudFrom(last), last.EndTime) - LoudnessOf(SectionKind.Chorus),
            LastSides = last is null ? 0 : Sidedness.Measure(sound.Cut(LoudFrom(last), last.EndTime), 0).Sides,
            Crest = Tone.Decibels(peak) - Tone.Decibels(Math.Sqrt(power)),
            WorstThird = Balance.Measure(sound).Where(third => third.Frequency is > 60 and < 10_300).Max(third => Math.Abs(third.Error)),
            Alike = alike,
            AlikeBelow = Sidedness.Measure(sound, 120).Alike,
            Sides = sides,
            VoiceOverBand = voice,
            VoiceAtWorst = worst,
            Pitch = pitch,
            WorstPitch = worstPitch,
            Onset = onset,
            Taps = HitClarity.Measure(score, sound, HitSounds.All["se_live_perfect"]().Samples),
            Criticals = HitClarity.Measure(score, sound, HitSounds.All["se_live_critical"]().Samples),
            Unheard = string.Join(", ", song.Heard.Where(stem => stem.Value < 0.3).Select(stem => $"{stem.Key} {stem.Value:P0}")),
        };

        // The quiet bars at the start would pull the last chorus down. With first bar 80 and a
        // hush of 2, measuring starts at bar 82.
        double LoudFrom(Section section) => score.TimeOfBar(section.FirstBar + score.Page.Hush);

        double LoudnessOf(SectionKind kind)
        {
            Section? section = score.Sections.FirstOrDefault(section => section.Kind == kind);
            return section is null ? 0 : Music.Loudness.Measure(sound, section.Time, section.EndTime);
        }
    }

    /// <summary>
    /// Sums the stems again without the voice, because the finished mix already contains it.
    /// </summary>
    private static StereoSound Band(MixedSong song)
    {
        var band = new StereoSound(song.Sound.Length);
        foreach ((StemKind kind, StereoSound stem) in song.Stems)
        {
            if (kind != StemKind.Voice) band.Add(stem, 1);
        }

        return band;
    }

    /// <summary>One line for each measure that misses its target.</summary>
    public IEnumerable<string> Faults()
    {
        if (Math.Abs(Loudness + 14) > 0.5) yield return $"loudness {Loudness:0.0}";
        if (Peak > -1) yield return $"peak {Peak:0.0}";
        if (ChorusOverVerse is < 2 or > 4.5) yield return $"the chorus is {ChorusOverVerse:0.0} dB over the verse";
        // Zero stands for a song without a last chorus and passes, here and in the next check.
        if (LastOverFirst is < 1.5 and not 0) yield return $"the last chorus is {LastOverFirst:0.0} dB over the first one";
        if (LastSides is < -9 or > -5 and not 0) yield return $"the last chorus has its sides {LastSides:0.0} under the middle";
        if (Crest is < 11 or > 15) yield return $"crest {Crest:0.0}";
        if (WorstThird > 4.5) yield return $"a third of an octave is {WorstThird:0.0} dB off";
        if (Alike is < 0.6 or > 0.85 || AlikeBelow < 0.95) yield return $"sides alike {Alike:0.00}, below 120 Hz {AlikeBelow:0.00}";
        if (Sides is < -10 or > -6) yield return $"sides {Sides:0.0} under the middle";
        if (VoiceOverBand is < 2 or > 5.5 || VoiceAtWorst < -2)
            yield return $"the voice is {VoiceOverBand:0.0} over the band, {VoiceAtWorst:0.0} at worst";
        if (Pitch > 10) yield return $"the voice is {Pitch:0.0} cents off";
        // Critical taps must stand out more, by 5 dB instead of 3, and one miss reports both
        // numbers.
        if (Taps < 3 || Criticals < 5) yield return $"taps stand {Taps:0.0} over the song, critical ones {Criticals:0.0}";
        if (Unheard != "") yield return $"hardly heard: {Unheard}";
        if (Onset > 5) yield return $"vowels are {Onset:0.0} ms off";
    }
}
