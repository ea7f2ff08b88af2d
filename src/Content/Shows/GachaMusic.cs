using Velmo.Content.Music;

namespace Velmo.Content.Shows;

/// <summary>The music of the draws. The tune to which the notes land is heard in the menu already, and hummed while they wait.</summary>
internal static class GachaMusic
{
    private const double Beat = 0.5, Bar = 4 * Beat;

    /// <summary>Two bars of the waiting sea each, as its waves have them: harp, bass and a hum.</summary>
    private static readonly (string Harp, string Pad, string Hum)[] Waves =
    [
        ("D3 A3 D4 E4 F#4 A4 F#4 E4 B2 F#3 B3 D4 E4 F#4 E4 A4", "D3 A3 E4|B2 F#3 D4", ""),
        ("G2 D3 B3 D4 F#4 A4 F#4 D4 A2 E3 A3 B3 E4 F#4 E4 B4", "G2 D3 B3|A2 E3 B3", ""),
        ("D3 A3 D4 E4 F#4 A4 F#4 E4 B2 F#3 B3 D4 E4 F#4 E4 A4", "D3 A3 E4|B2 F#3 D4", "D4:1 F#4:1 A4:2 F#4:1 B4:3"),
        ("G2 D3 B3 D4 F#4 A4 F#4 D4 A2 E3 A3 B3 E4 F#4 E4 A4", "G2 D3 B3|A2 E3 A3", "A4:1 F#4:1 E4:2 D4:1 E4:3"),
    ];

    /// <summary>While the notes wait for a tap. The show moves in the same two bars, so picture and music come round together.</summary>
    public static StereoSound Wait()
    {
        double length = 2 * Bar * Waves.Length;
        // Played twice: the second time everything already rings on from the end.
        var band = new ShowBand(2 * length + 1);
        for (int i = 0; i < 2 * Waves.Length; i++) PlayWave(band, 2 * Bar * i, Waves[i % Waves.Length]);
        band.Air(0, 2 * length + 1, 380, 390, 0.02, 0.7);
        return LoopMaker.KeepSecond(band.Finish(-9, room: 0.4f), length);
    }

    private static void PlayWave(ShowBand band, double time, (string Harp, string Pad, string Hum) wave)
    {
        int[] harp = ShowBand.Pitches(wave.Harp);
        for (int i = 0; i < harp.Length; i++)
        {
            double at = time + i * Beat / 2, place = (i % 8 - 3.5) / 8;
            if (i % 8 == 0) band.Low(harp[i], at, 0.9, place);
            else band.Harp(harp[i], at, 0.52 + 0.1 * (i % 2), place);
        }

        string[] pads = wave.Pad.Split('|');
        for (int i = 0; i < pads.Length; i++) band.Pad(pads[i], time + Bar * i - 0.05, time + Bar * (i + 1), 0.11);
        double sung = time;
        foreach (string note in wave.Hum.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            string[] parts = note.Split(':');
            double until = sung + Beat * int.Parse(parts[1], System.Globalization.CultureInfo.InvariantCulture);
            band.Sing(parts[0], sung, until - 0.05, 0.03, 21);
            sung = until;
        }
    }
}
