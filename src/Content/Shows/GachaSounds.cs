using Velmo.Content.Music;

namespace Velmo.Content.Shows;

/// <summary>
/// The sounds of a draw, composed to the seconds of "MainTimeline". D major without its fourth and seventh, as in the menus; only the mirror that
/// breaks opens G. The cards write the tune: each note has a tone for its place on the staff.
/// </summary>
internal static class GachaSounds
{
    /// <summary>One measure for all of them: what is quiet stays quiet beside what is loud.</summary>
    private const double Level = -8;

    /// <summary>Places on the staff that notes can land on, with their tones.</summary>
    private static readonly (int Step, string Tone)[] Places = [(0, "D5"), (2, "F#5"), (4, "A5"), (5, "B5"), (7, "D6"), (8, "E6"), (9, "F#6")];

    public static SoundTable All { get; } = MakeTable();

    private static SoundTable MakeTable()
    {
        var table = new SoundTable
        {
            ["SE_GACHA_TAP"] = () => GameSound.Stereo(Tap()),
            ["SE_GACHA_STAFF"] = () => GameSound.Stereo(Staff()),
            ["SE_GACHA_DAY"] = () => GameSound.Stereo(Mirror("D3 A3 E4 F#4", "A5 D6")),
            ["SE_GACHA_SUNSET"] = () => GameSound.Stereo(Mirror("B2 F#3 B3 D4 F#4", "B5 D6 F#6")),
            ["SE_GACHA_BREAK"] = () => GameSound.Stereo(Break()),
            ["SE_GACHA_FIRST"] = () => GameSound.Stereo(First()),
        };
        foreach ((int step, string tone) in Places)
        {
            table[$"SE_GACHA_BLUE_{step}"] = () => GameSound.Stereo(Land(step, tone, rarity: 2));
            table[$"SE_GACHA_GOLD_{step}"] = () => GameSound.Stereo(Land(step, tone, rarity: 3));
            table[$"SE_GACHA_ROSE_{step}"] = () => GameSound.Stereo(Land(step, tone, rarity: 4));
        }

        return table;
    }

    /// <summary>The tap runs out to the moon, the lanterns fall, and then nothing is left but something low that wakes.</summary>
    private static StereoSound Tap()
    {
        var band = new ShowBand(1.2);
        int[] run = ShowBand.Pitches("D4 A4 D5 F#5 A5"), falls = ShowBand.Pitches("F#5 E5 D5 B4 A4 A4 F#4 F#4 E4 D4");
        for (int i = 0; i < run.Length; i++) band.Steel(run[i], 0.022 * i, 0.55, (i - 2) / 3.0);
        band.Air(0.02, 0.62, 700, 5200, 0.09, 1.6);
        for (int i = 0; i < falls.Length; i++)
        {
            double time = 0.3 + 0.045 * i, place = (i % 5 - 2) / 3.0;
            band.Harp(falls[i] - 12, time, 0.2, place);
            band.Drop(time, 420 - 18 * i, 0.16, place);
        }

        // The breath is held before the strings leap: also the hall's.
        return band.Finish(Level, room: 0.22f, fade: 0.62);
    }

    /// <summary>Five strings leap up, struck as one.</summary>
    private static StereoSound Staff()
    {
        var band = new ShowBand(3);
        band.Strum("D2 D3 A3 D4 F#4 A4 D5", 0, 0.018, 0.75);
        foreach ((int pitch, int i) in ShowBand.Pitches("D3 D4 A4 D5 F#5 A5 D6").Select(static (pitch, i) => (pitch, i))) band.Harp(pitch, 0.01 + 0.018 * i, 0.4, (3 - i) / 4.0);
        band.Thump(0, 74, 0.8);
        band.Air(0, 0.65, 900, 7500, 0.16, 1.1);
        band.Pad("D3 A3 D4 F#4 A4", 0, 1.2, 0.11);
        return band.Finish(Level, fade: 1);
    }

    /// <summary>A note lands. Gold has a bell an octave higher, and who knows it hears a whisper above the gold that holds a rose.</summary>
    private static StereoSound Land(int step, string tone, int rarity)
    {
        var band = new ShowBand(1.7);
        int pitch = ShowBand.Pitches(tone)[0];
        double place = -0.7 + 1.4 * step / 9;
        band.Steel(pitch, 0, 0.6, place);
        band.Ring(rarity > 2 ? pitch + 12 : pitch, 0, rarity > 2 ? 0.34 : 0.16, 0.5, place);
        if (rarity == 4) band.Ring(pitch + 19, 0.05, 0.2, 0.9, place);
        return band.Finish(Level, fade: 0.7);
    }

    /// <summary>The ear goes under the surface, where another hour sounds.</summary>
    /// <param name="rings">A bell for each ring of light that runs over the glass: one can count them with closed eyes.</param>
    private static StereoSound Mirror(string chord, string rings)
    {
        double[] times = [0.8, 1.1, 1.35];
        var band = new ShowBand(3.4);
        band.Below(chord, "F#4 D4 B3 A3 F#3", 0.3, 1.8, 0.14);
        foreach ((int i, int pitch) in ShowBand.Pitches(rings).Index()) band.Ring(pitch, times[i], 0.22 + 0.06 * i, 0.45, 0.3 * (i - 1));
        return band.Finish(Level, fade: 1.2);
    }

    /// <summary>The same, until it breaks: twice a little, then all of it.</summary>
    private static StereoSound Break()
    {
        const double breaks = 1.35;
        var band = new ShowBand(3.6);
        band.Below("B2 F#3 B3 D4 F#4", "F#4 D4 B3 A3 F#3", 0.3, 1.2, 0.14);
        band.Crack(0.8, 0.35, 5);
        band.Crack(1.1, 0.6, 9);
        band.Crack(breaks, 1, 34);
        band.Thump(breaks, 58, 0.75);
        band.Air(breaks - 0.05, breaks + 0.75, 7000, 1200, 0.13, 0.8);
        band.Strum("G2 G3 B3 D4 F#4 B4 D5 F#5", breaks + 0.02, 0.03, 0.8);
        band.Pad("G3 D4 F#4 B4 D5", breaks + 0.02, breaks + 1.15, 0.24);
        band.Sing("D5", breaks + 0.1, breaks + 1.87, 0.034, 21);
        band.Sing("B4", breaks + 0.13, breaks + 1.87, 0.026, 8);
        band.Sing("F#4", breaks + 0.15, breaks + 1.87, 0.024, 16);
        return band.Finish(Level, fade: 0.4);
    }

    /// <summary>The first note comes up, faster and faster, and opens.</summary>
    private static StereoSound First()
    {
        const double opens = 1.42;
        var band = new ShowBand(4);
        band.Air(0.1, opens, 500, 9000, 0.3, 1);
        int[] run = ShowBand.Pitches("A3 D4 E4 F#4 A4 B4 D5 E5 F#5 A5 B5 D6");
        for (int i = 0; i < run.Length; i++) band.Harp(run[i], 0.45 + 0.078 * i, 0.5 + 0.04 * i, (i - 5.5) / 8);
        band.Pad("A2 E3 A3 E4 B4", 0.65, opens, 0.42);
        band.Thump(opens, 74, 0.6);
        band.Strum("D2 D3 A3 D4 F#4 A4 D5 F#5 D6", opens, 0.012, 0.85);
        band.Ring(86, opens + 0.02, 0.3, 1.1, 0.2);
        band.Ring(93, opens + 0.08, 0.2, 1.1, -0.3);
        band.Pad("D3 A3 D4 F#4", opens, opens + 0.9, 0.13);
        return band.Finish(Level, fade: 1.4);
    }
}
