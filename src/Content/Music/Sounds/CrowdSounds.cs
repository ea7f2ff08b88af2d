/*
 * Builds the crowd of a hall as a seamless stereo loop, and the short effects of a show's items,
 * by cue name. Gather speaks hundreds of phrases into an empty loop, Cheer adds claps and whistles
 * to them, and Finish comes last, because it adds the room and sets the loudness of the sum. Put
 * mixes a sound in and wraps what runs past the end. One seeded generator goes through these steps
 * by ref, so a draw added or moved changes whatever is drawn after it.
 */
using Velmo.Shared;
using static Velmo.Content.Music.Noises;

namespace Velmo.Content.Music;

/// <summary>
/// What one hears of thousands in a hall: each of them says something, somewhere. All of it goes round without an end, so whoever speaks as the loop
/// ends goes on as it begins.
/// </summary>
internal static class CrowdSounds
{
    /// <summary>
    /// Seconds of the loop, and decibels of its loudest sample. Finish scales the whole sum to
    /// Peak, so the gains given to Put matter only against each other.
    /// </summary>
    private const double Length = 14, Peak = -9;

    private static readonly string[] Chatter =
    [
        "ne e mi ta", "do ko ni i ru", "ma da ka na", "so o so o", "ko ko da yo", "a no hi to", "i ma na n ji", "mo o su gu", "e e ho n to", "ha ya ku", "ta no shi mi",
    ];

    private static readonly string[] Cheers = ["wa a a", "ya a a", "ya ta a", "i e e i", "ho o o", "ki ta a a", "su go o i"];

    /// <summary>
    /// The bells of 005 and 008 leave the five notes of the menus: C and G are not among them, and
    /// 005 ends on C#6, a semitone beside the octave of its first note.
    /// </summary>
    public static readonly SoundTable All = new()
    {
        ["SE_GAYA_NORMAL"] = Murmur,
        ["SE_GAYA_CHEER"] = Cheer,
        ["SE_VL_ITEM_USE"] = static () => GameSound.Mono(Chime.Sweep(700, 2600, 0.25, -4)),

        // A paper gull, a bouquet, confetti, a firework, a wrong note, letters, moths, ninety-one lamps.
        ["SE_VL_ITEM_001"] = Mono(static () => InTurn((0, Chime.Sweep(2600, 900, 0.22, -6)), (0.16, Voice(0.3, 0.5, -17, static time => 1500 - 1200 * Math.Max(0, time - 0.08), Swell(0.03, 0.3, 0.14))))),
        ["SE_VL_ITEM_002"] = Mono(static () => Chime.Ring("D5 A5 D6 F#6", 0.07, -2, 0.2)),
        ["SE_VL_ITEM_003"] = Mono(static () => InTurn((0, Chime.Tick(900, 160, 0.03, 2)), (0.03, Air(0.9, 0.8, -24, static _ => 5200, static time => Tone.Decay(time, 0.25))))),
        ["SE_VL_ITEM_004"] = Mono(static () => InTurn(
            (0, Voice(0.8, 0.1, -22, static time => 900 + 1500 * time, Swell(0.1, 0.8, 0.1))), (0.85, Air(1.4, 0.6, -10, static time => 260 + 900 * Tone.Decay(time, 0.06), static time => Tone.Decay(time, 0.3))),
            (1.0, Air(0.9, 2, -26, static _ => 6200, static time => Math.Max(0, Tone.Sine(17 * time)) * Tone.Decay(time, 0.4))))),
        ["SE_VL_ITEM_005"] = Mono(static () => Chime.Ring("C5 E5 G5 C#6", 0.09, -2, 0.2)),
        ["SE_VL_ITEM_006"] = Mono(static () => InTurn((0, Air(0.8, 0.9, -20, static _ => 3400, static time => Swell(0.05, 0.8, 0.3)(time) * Math.Max(0, Tone.Sine(13 * time)))), (0.5, Chime.Tick(2400, 1900, 0.012, 2)))),
        ["SE_VL_ITEM_007"] = Mono(static () => Air(1.1, 1.2, -22, static _ => 1300, static time => Swell(0.2, 1.1, 0.5)(time) * Math.Max(0, Tone.Sine(21 * time)))),
        ["SE_VL_ITEM_008"] = Mono(static () => Chime.Ring("G4 B4 D5 G5 B5 D6 G6 B6", 0.11, -3, 0.5)),
    };

    /// <summary>
    /// CanWait makes ToCue choose Opus even below 1.5 seconds. SE_VL_ITEM_USE does not pass through
    /// here and stays PCM.
    /// </summary>
    private static Func<GameSound> Mono(Func<float[]> make) => () => GameSound.Mono(make()) with { CanWait = true };

    /// <summary>Before a concert: one understands nobody, and hears that all are glad.</summary>
    private static GameSound Murmur() => Murmur(220, dullest: 700, brightest: 2600, echo: 0.5f);

    /// <param name="people">How many of them talk in the time of the loop.</param>
    /// <param name="echo">How much the place answers.</param>
    internal static GameSound Murmur(int people, double dullest, double brightest, float echo)
    {
        var place = new StereoSound(StereoSound.FrameAt(Length));
        var random = new SeededRandom(7);
        // A draw of 50 gives the tune 4, 4, 3, 0, nearly flat with a fall at the end. 220 people
        // in 14 seconds are about 16 new voices a second.
        Gather(place, ref random, Chatter, people, static (at, random) => [2 + random % 3, 4, 3 - random % 2, 0], dullest, brightest);
        return Finish(place, echo);
    }

    /// <summary>They call, clap and whistle.</summary>
    private static GameSound Cheer()
    {
        var hall = new StereoSound(StereoSound.FrameAt(Length));
        var random = new SeededRandom(11);
        // Here a draw of 50 gives 5, 11, 7: higher, with a leap in the middle, as one shouts.
        Gather(hall, ref random, Cheers, 300, static (at, random) => [5 + random % 5, 9 + random % 4, 7 + random % 5], dullest: 1500, brightest: 5200);
        // Arguments are evaluated from left to right: a clap draws its height, then its gain, and
        // Put then draws place and side. About 370 claps start in a second and blur into applause.
        for (int i = 0; i < 5200; i++) Put(hall, Clap(i, random.NextFloat()), ref random, 0.07f + 0.2f * random.NextFloat());
        for (int i = 0; i < 7; i++) Put(hall, Whistle(2100 + 900 * random.NextFloat()), ref random, 0.16f);
        return Finish(hall, 0.5f);
    }

    /// <param name="tune">Semitones over the end, for somebody.</param>
    /// <param name="dullest">Hertz that are left of those who stand farthest off.</param>
    private static void Gather(StereoSound hall, ref SeededRandom random, string[] words, int people, Func<int, int, int[]> tune, double dullest, double brightest)
    {
        int[] singers = [.. Calls.Characters];
        for (int i = 0; i < people; i++)
        {
            float[] voice = Call.Speak(words[random.Next(0, words.Length)], singers[random.Next(0, singers.Length)], tune(i, random.Next(0, 100)), i);
            // The product of two draws leans towards 0, so more people stand far off than near.
            // With 0.5 and 0.5 it is 0.25: in the murmur that leaves 700 + 1900 * 0.25 = 1175 Hz
            // and a gain of 0.4.
            float near = random.NextFloat() * random.NextFloat();
            Filter.LowPass(dullest + (brightest - dullest) * near).Run(voice);
            Put(hall, voice, ref random, 0.15f + near);
        }
    }

    private static float[] Clap(int seed, float height)
    {
        var clap = new float[StereoSound.FrameAt(0.03)];
        // Another seed for each clap, or thousands of copies of one noise would be heard as a
        // single colour.
        var noise = new Noise(seed + 1);
        for (int i = 0; i < clap.Length; i++) clap[i] = (float)(noise.Next() * Tone.Decay((double)i / StereoSound.Rate, 0.004));
        Filter.Peak(900 + 900 * height, 12, 2).Run(clap);
        Filter.LowPass(3800).Run(clap);
        return clap;
    }

    /// <summary>
    /// The pitch rises to 1.35 times its height at 0.225 seconds and is back at 0.45. The cap of
    /// half a turn holds it there; without it the pitch would sink below its start.
    /// </summary>
    private static float[] Whistle(double height) => Voice(
        0.7, 0.05, -3, time => height * (1 + 0.35 * Tone.Sine(Math.Min(0.5, time / 0.9))), Swell(0.05, 0.7, 0.2));

    internal static void Put(StereoSound hall, float[] sound, ref SeededRandom random, float gain)
    {
        int at = random.Next(0, hall.Length);
        // The squares of both gains add up to the square of gain, so a voice is equally strong
        // wherever it stands.
        float side = random.NextFloat(), left = gain * MathF.Sqrt(1 - side), right = gain * MathF.Sqrt(side);
        for (int i = 0; i < sound.Length; i++)
        {
            int frame = (at + i) % hall.Length;
            hall.Left[frame] += sound[i] * left;
            hall.Right[frame] += sound[i] * right;
        }
    }

    /// <summary>A large room answers. What still sounds at the end is heard at the beginning.</summary>
    private static GameSound Finish(StereoSound hall, float echo)
    {
        // The room runs over the loop twice, and the second round is kept: it already holds the
        // echo of the first one's end, so the seam is not heard.
        var twice = new StereoSound(2 * hall.Length);
        foreach (int start in (ReadOnlySpan<int>)[0, hall.Length])
        {
            hall.Left.CopyTo(twice.Left, start);
            hall.Right.CopyTo(twice.Right, start);
        }

        var room = new Reverb(2.4, 1.6, 0.5, 0.03);
        // Copied into an array before the room writes into twice.
        float[] middle = [.. twice.Left.Zip(twice.Right, static (left, right) => (left + right) / 2)];
        room.Run(middle, twice, echo);
        return new GameSound(Chime.Scale(twice.Interleave(hall.Length, hall.Length), Peak), 2, Loops: true);
    }
}
