using Velmo.Content.Music;

namespace Velmo.Content.Shows;

/// <summary>
/// The sounds of each card that comes, and of special training, composed to the scores of their effects. Whatever sounds before the greatest moment has
/// died away by then: the silence is as much a part of it as the chord.
/// </summary>
internal static class CardSounds
{
    private const double Level = -8;

    /// <summary>Beside the sounds of the draw.</summary>
    public static SoundTable OfDraws { get; } = new()
    {
        ["SE_GACHA_CARD_BLUE"] = () => GameSound.Stereo(Blue()),
        ["SE_GACHA_CARD_GOLD"] = () => GameSound.Stereo(Gold()),
        ["SE_GACHA_CARD_LOOK_1"] = () => GameSound.Stereo(Look("D4 A4", 0)),
        ["SE_GACHA_CARD_LOOK_2"] = () => GameSound.Stereo(Look("E4 B4", 1)),
        ["SE_GACHA_CARD_LOOK_3"] = () => GameSound.Stereo(Look("F#4 D5", 2)),
        ["SE_GACHA_CARD_OPEN"] = () => GameSound.Stereo(Open()),
        ["SE_GACHA_CARD_BURST"] = () => GameSound.Stereo(Burst()),
        ["SE_GACHA_CARD_COMPLETE"] = () => GameSound.Stereo(Complete()),
    };

    public static SoundTable OfTraining { get; } = new()
    {
        ["SE_SP_TRAINING_OPEN"] = () => GameSound.Stereo(Frame()),
        ["SE_SP_TRAINING_STRING"] = () => GameSound.Stereo(Swing()),
        ["SE_SP_TRAINING_WASH"] = () => GameSound.Stereo(Wash()),
        ["SE_SP_TRAINING_COMPLETE"] = () => GameSound.Stereo(Complete()),
    };

    /// <summary>A shutter opens, somebody steps out, a name runs in.</summary>
    private static StereoSound Blue()
    {
        var band = new ShowBand(3);
        band.Air(0, 0.5, 900, 4200, 0.12, 1.2);
        band.Strum("D3 A3 D4 F#4 A4", 0.5, 0.016, 0.6);
        band.Thump(0.5, 82, 0.35);
        int[] run = ShowBand.Pitches("A4 B4 D5 E5 A5");
        for (int i = 0; i < run.Length; i++) band.Harp(run[i], 0.95 + 0.065 * i, 0.4, (i - 2) / 3.0);
        band.Ring(ShowBand.Pitches("D6")[0], 1.3, 0.2, 0.5, 0.2);
        return band.Finish(Level - 2, fade: 1.2);
    }

    /// <summary>It shines, opens, and closes again: all is over after 1.6 seconds.</summary>
    private static StereoSound Gold()
    {
        var band = new ShowBand(1.65);
        band.Strum("D3 A3 D4 F#4 A4 D5", 0.02, 0.014, 0.65);
        int[] dust = ShowBand.Pitches("F#5 A5 D6 E6 A6 B6 D7");
        for (int i = 0; i < dust.Length; i++) band.Ring(dust[i], 0.3 + 0.11 * i, 0.15, 0.22, (i % 3 - 1) * 0.6);
        band.Air(0.5, 1.3, 1200, 6500, 0.1, 1.3);
        return band.Finish(Level, room: 0.18f, fade: 0.5);
    }

    /// <summary>Two strings part. Each time they are a step higher and nearer.</summary>
    private static StereoSound Look(string strings, int number)
    {
        var band = new ShowBand(0.95);
        int[] pair = ShowBand.Pitches(strings);
        band.Steel(pair[0], 0, 0.4 + 0.06 * number, -0.5);
        band.Steel(pair[1], 0.03, 0.4 + 0.06 * number, 0.5);
        band.Ring(pair[1] + 12, 0.05, 0.08 + 0.03 * number, 0.25);
        return band.Finish(Level - 5, room: 0.16f, fade: 0.45);
    }

    private static StereoSound Open()
    {
        var band = new ShowBand(2.4);
        band.Strum("D2 D3 A3 D4 F#4 A4 D5", 0, 0.014, 0.7);
        band.Thump(0, 74, 0.6);
        band.Air(0, 0.6, 800, 7000, 0.16, 1.1);
        band.Pad("D3 A3 D4 F#4", 0, 1.1, 0.14);
        int[] run = ShowBand.Pitches("A4 D5 E5 F#5 A5 D6");
        for (int i = 0; i < run.Length; i++) band.Harp(run[i], 0.4 + 0.06 * i, 0.4, (i - 2.5) / 4);
        return band.Finish(Level, fade: 1);
    }

    /// <summary>Everything at once, one key higher than all before; then voices.</summary>
    private static StereoSound Burst()
    {
        var band = new ShowBand(4);
        band.Strum("G2 D3 G3 B3 D4 F#4 B4 D5 G5", 0, 0.012, 0.9);
        band.Thump(0, 58, 1);
        band.Air(0, 0.9, 9000, 900, 0.2, 0.9);
        band.Pad("G3 D4 F#4 B4 D5", 0, 2, 0.22);
        foreach ((string note, int singer) in new[] { ("D5", 21), ("B4", 8), ("F#4", 16) }) band.Sing(note, 0.12, 1.9, 0.03, singer);
        int[] bells = ShowBand.Pitches("G6 B6 D7 F#7");
        for (int i = 0; i < bells.Length; i++) band.Ring(bells[i], 0.04 + 0.05 * i, 0.3, 0.9, (i - 1.5) / 2);
        // The picture fills the screen, and its name runs in.
        int[] run = ShowBand.Pitches("B4 D5 E5 G5 B5 D6");
        for (int i = 0; i < run.Length; i++) band.Harp(run[i], 1.35 + 0.07 * i, 0.5, (i - 2.5) / 4);
        return band.Finish(Level + 1, fade: 1.6);
    }

    /// <summary>The picture is whole. Also the only sound of whoever jumps there.</summary>
    private static StereoSound Complete()
    {
        var band = new ShowBand(2.6);
        band.Strum("D3 A3 E4 F#4 A4", 0, 0.03, 0.32);
        band.Ring(ShowBand.Pitches("A5")[0], 0.12, 0.12, 0.7, -0.3);
        band.Ring(ShowBand.Pitches("D6")[0], 0.24, 0.1, 0.8, 0.3);
        return band.Finish(Level - 3, fade: 1.4);
    }

    private static StereoSound Frame()
    {
        var band = new ShowBand(1.3);
        band.Harp(ShowBand.Pitches("D4")[0], 0.1, 0.35, -0.3);
        band.Harp(ShowBand.Pitches("A4")[0], 0.35, 0.3, 0.3);
        band.Pad("D3 A3", 0, 0.9, 0.08);
        return band.Finish(Level - 4, fade: 0.5);
    }

    /// <summary>One string, ever faster; ten notes are drawn into it. It breaks off, and so does its hall.</summary>
    private static StereoSound Swing()
    {
        var band = new ShowBand(2.2);
        int low = ShowBand.Pitches("D3")[0];
        double time = 0;
        for (int i = 0; time < 2.05; i++)
        {
            band.Steel(low + (i % 2 == 0 ? 0 : 12), time, 0.3 + 0.2 * time, i % 2 == 0 ? -0.3 : 0.3);
            time += 0.34 - 0.12 * time;
        }

        int[] notes = ShowBand.Pitches("D4 E4 F#4 A4 B4 D5 E5 F#5 A5 B5");
        for (int i = 0; i < notes.Length; i++) band.Ring(notes[i] + 12, 1.5 + 0.05 * i, 0.12, 0.12, (i % 5 - 2) / 3.0);
        band.Air(0.6, 2.15, 300, 5200, 0.13, 1.2);
        return band.Finish(Level, room: 0.1f, fade: 0.06);
    }

    /// <summary>A wave pushes the old picture away.</summary>
    private static StereoSound Wash()
    {
        var band = new ShowBand(3.2);
        band.Strum("D2 A2 D3 F#3 A3 D4 F#4 A4 D5", 0, 0.014, 0.85);
        band.Thump(0, 62, 0.9);
        band.Air(0, 1.2, 350, 5200, 0.3, 0.8);
        band.Pad("D3 A3 D4 F#4 A4", 0.05, 1.7, 0.2);
        for (int i = 0; i < 9; i++) band.Drop(0.12 + 0.1 * i, 520 - 22 * i, 0.14, (i % 5 - 2) / 2.5);
        int[] run = ShowBand.Pitches("D5 E5 F#5 A5 B5 D6 F#6");
        for (int i = 0; i < run.Length; i++) band.Ring(run[i], 1.05 + 0.06 * i, 0.16, 0.5, (i - 3) / 4.0);
        return band.Finish(Level + 1, fade: 1.4);
    }
}
