/*
 * Turns a score into a finished stereo record. Mix has the lead sung first, then puts drums, band
 * and voices on one Desk, each as a channel with a callback that fills its stem. The voices come
 * last because their level and their fader ride are worked out against what the desk already
 * holds. Rooms follow, and Finish then widens, balances, compresses and limits the desk's mix in
 * place.
 */
namespace Velmo.Content.Music;

/// <summary>Lets everyone play and sing a score, and makes a finished record of it.</summary>
internal static class SongMixer
{
    /// <summary>In LUFS.</summary>
    public const double LoudnessTarget = -14;

    /// <summary>Packing adds up to 1.5 dB to a peak.</summary>
    private const double Ceiling = -2.9;

    /// <summary>Decibels by which the voice stands over the band where words are understood.</summary>
    private const double Clearance = 4;

    private static readonly Compressor VoiceCompressor = new(-16, 3, 0.006, 0.09);
    private static readonly Compressor BassCompressor = new(-18, 4, 0.01, 0.12);

    public static MixedSong Mix(Score score, IReadOnlyList<int> singers, bool keepStems = false)
    {
        var desk = new Desk(score, keepStems);
        // Without singers the lead is an empty array, which the desk still gets to hear, and
        // AddVoices is left out.
        float[] lead = singers.Count == 0 ? [] : Choir.SingLead(score, singers);
        desk.ListenTo(lead);
        AddDrums(desk, score);
        AddBand(desk, score);
        if (singers.Count > 0) AddVoices(desk, score, singers, lead);
        // 60 divided by the tempo is the length of a beat: 0.5 seconds at 120. It comes from the
        // first section that counts as a chorus, and First throws if the score has none.
        desk.AddRooms(60 / score.Sections.First(section => section.IsChorus).Tempo);
        // Finish changes desk.Mix itself and runs before the initializers below, so Audibility is
        // asked only after the polish. Without it, Heard stays empty.
        return new MixedSong(Finish(desk.Mix, score), desk.Stems, lead)
        {
            Lead = [.. Choir.LeadOf(score, singers).Select(part => part.Sung)],
            Heard = desk.Audibility?.Measure() ?? new Dictionary<string, double>(),
        };
    }

    private static void AddVoices(Desk desk, Score score, IReadOnlyList<int> singers, float[] lead)
    {
        double level = desk.LevelOver(lead, Clearance);
        var voice = new Channel("voice", StemKind.Voice, level, 130) { Plate = 0.22, Echo = 0.22, Compressor = VoiceCompressor };
        desk.Add(voice, stem =>
        {
            stem.Add(lead, 0, 1, 1);
            Filter.Peak(300, -1.5).Run(stem);
            Filter.Peak(3000, -1.5).Run(stem);
            Filter.HighShelf(6000, 4).Run(stem);
            // The ride comes after the equalising, so it judges the voice by the tone it will
            // have. It compares tenth by tenth, so the desk's mix must be at least as long as the
            // stem.
            Presence.Ride(stem, desk.Mix);
        });
        // Both choir channels are copies of the voice's, so they take over its low cut and
        // compressor. A change to the lead channel reaches them too, save for what is overridden
        // here.
        Channel choir = voice with { Name = "harmony", Level = level - 7, Plate = 0.35, Echo = 0 };
        desk.Add(choir, stem => Choir.SingHarmonies(score, singers, stem));
        desk.Add(choir with { Name = "second take", Level = level - 8, Blends = true }, stem => Choir.SingAgain(score, singers, stem));
    }

    private static void AddDrums(Desk desk, Score score)
    {
        var kit = new DrumKit();
        var kick = new Channel("kick", StemKind.Drums, -3, 28) { Room = 0.05 };
        AddDrums("kick", -3, 28, 0.04, Drum.Kick);
        AddDrums("snare", -4, 110, 0.3, Drum.Snare, Drum.Clap, Drum.Brush);
        AddDrums("toms", -7, 60, 0.3, Drum.HighTom, Drum.LowTom);
        AddDrums("hats", -11, 300, 0.1, Drum.Hat, Drum.OpenHat, Drum.Ride, Drum.Shaker);
        AddDrums("crash", -10, 300, 0.2, Drum.Crash);
        AddDrums("rise", -8, 300, 0.2, Drum.Rise);

        // Each call walks through all hits and plays only the drums it names, so a drum that no
        // call names stays silent. The high cut hangs on the channel's name: renaming "hats" or
        // "crash" would lose it.
        void AddDrums(string name, double level, double lowCut, double room, params Drum[] drums)
        {
            double highCut = name is "hats" or "crash" ? 11_500 : 0;
            desk.Add(kick with { Name = name, Level = level, LowCut = lowCut, Room = room, HighCut = highCut }, stem =>
            {
                foreach (DrumHit hit in score.Drums)
                {
                    if (Array.IndexOf(drums, hit.Drum) >= 0) kit.Play(hit, stem);
                }
            });
        }
    }

    private static void AddBand(Desk desk, Score score)
    {
        Style style = score.Page.Style;
        var bass = new Channel("bass", StemKind.Bass, -4, 32) { Ducks = true, Compressor = BassCompressor };
        desk.Add(bass, stem => Play(style.Bass, score.Bass, stem));

        var lead = new Channel("lead", StemKind.Melody, -6, 180) { Plate = 0.3, Echo = 0.3, Yields = true };
        // Lead notes that start in a break go to another instrument. Except then takes them out of
        // the main lead, so that they do not sound twice; it compares by equality and gives equal
        // notes only once.
        List<Note> middle = [.. score.Lead.Where(note => score.SectionAt(note.Step).Kind == SectionKind.Break)];
        desk.Add(lead, stem => Play(style.Lead, [.. score.Lead.Except(middle)], stem));
        desk.Add(lead with { Name = "lead in the middle" }, stem => Play(style.BreakLead, middle, stem));
        desk.Add(lead with { Name = "counter", Level = -7, Echo = 0.15, Wide = true }, stem => Play(style.BreakLead, score.Counter, stem));

        foreach (BandPart part in score.Band)
        {
            Layer layer = part.Layer;
            double lowCut = layer.Timbre == Timbre.PowerGuitar ? 130 : 170;
            // Timbre and playing together make the name, so two layers of one instrument stay
            // distinct, such as a piano played broken and one played together.
            var channel = new Channel($"{layer.Timbre} {layer.Playing}", StemKind.Melody, layer.Level, lowCut)
            {
                Plate = 0.15, Ducks = true, Yields = true, Wide = layer.Timbre != Timbre.PowerGuitar,
            };
            desk.Add(channel, stem => Play(layer.Timbre, part.Notes, stem));
        }
    }

    private static void Play(Timbre timbre, IReadOnlyList<Note> notes, StereoSound stem)
    {
        // Each call gets its own instrument, and Finish comes after its last note.
        Instrument instrument = Instruments.Create(timbre);
        foreach (Note note in notes) instrument.Play(note, stem);
        instrument.Finish(stem);
    }

    private static StereoSound Finish(StereoSound mix, Score score)
    {
        Growth.Widen(mix, score);
        Balance.Correct(mix);
        // The compressor's threshold is fixed, so each mix is first brought to -17 LUFS. Otherwise
        // a loud song would be squeezed more than a soft one.
        mix.Scale((float)Tone.Gain(-17 - Loudness.Measure(mix)));
        new Compressor(-12, 1.8, 0.025, 0.16, 4).Run(mix);
        Bend(mix.Left);
        Bend(mix.Right);
        Growth.Lift(mix, score);

        // What the limiter takes away is given back, so that all songs end up equally loud.
        mix.Scale((float)Tone.Gain(LoudnessTarget - Loudness.Measure(mix)));
        Limiter.Run(mix, Ceiling);
        double missing = LoudnessTarget - Loudness.Measure(mix);
        // The second limiter takes back part of this lift, hence the factor: with 0.5 dB missing,
        // the mix rises by 0.65 dB. The peaks are then over the ceiling again and need that second
        // run.
        mix.Scale((float)Tone.Gain(1.3 * missing));
        Limiter.Run(mix, Ceiling);
        return mix;
    }

    private static void Bend(Span<float> samples)
    {
        foreach (ref float sample in samples) sample = Tone.Bend(sample);
    }
}
