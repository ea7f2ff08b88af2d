/*
 * Maps cue names to functions that synthesise a sound on call, so filling the table computes no
 * samples and every call makes them afresh. Entries layer ticks, filtered noise, moving tones and
 * struck partials, mostly placed by starting second with InTurn. Midnight and this table refer to
 * each other: SE_STORY_MIDNIGHT holds Midnight.Sound only as a delegate, and that method looks up
 * the wings, the peep and the thirteenth stroke here when it runs, by which time the table is
 * filled. Renaming one of those three keys breaks it at run time, not at compile time.
 */
using static Velmo.Content.Music.Noises;

namespace Velmo.Content.Music;

/// <summary>What is heard in stories, whichever it is. Pages call them without their beginning: "clock", "scissors down".</summary>
internal static class StorySounds
{
    /// <summary>
    /// Start times in InTurn count from the beginning of the whole sound, and parts that overlap
    /// are added up. The knocks begin at 0, 0.17 and 0.3 and last 0.16 each, so the second still
    /// sounds until 0.33 while the third begins, and the whole takes 0.46 seconds.
    /// </summary>
    public static readonly SoundTable Common = new()
    {
        ["SE_STORY_CLOCK"] = Mono(() => TowerBell("D4", 3.4, -9)),
        // The thirteenth: a third lower, and it comes from nowhere.
        ["SE_STORY_BELOW"] = Mono(() => Voice(3.2, 0.3, -14, _ => Tone.Frequency(PitchName.ParseWithOctave("B3")), time => Swell(0.5, 3.2, 2)(time) * (1 + 0.2 * Tone.Sine(3.1 * time)))),
        ["SE_STORY_MIDNIGHT"] = Mono(Midnight.Sound),
        ["SE_STORY_TICK"] = Mono(() => InTurn((0, Chime.Tick(4300, 3700, 0.004, -3)), (0.012, Chime.Tick(2600, 2300, 0.006, -6)))),
        ["SE_STORY_KNOCK"] = Mono(() => InTurn((0, Knock(420)), (0.17, Knock(440)), (0.3, Knock(400)))),
        ["SE_STORY_SCISSORS"] = Mono(() => InTurn((0, Chime.Tick(4200, 3600, 0.02)), (0.075, Chime.Tick(3100, 2500, 0.03)))),
        ["SE_STORY_SCISSORS_DOWN"] = Mono(() => InTurn(
            (0, Struck(0.5, -13, new(2450, 1, 0.07), new(3920, 0.6, 0.05), new(6100, 0.3, 0.03))), (0.05, Chime.Tick(210, 120, 0.03, -2)),
            (0.11, Struck(0.3, -20, new(2700, 1, 0.05), new(4300, 0.6, 0.03))))),
        ["SE_STORY_LETTER"] = Mono(() => InTurn((0, Chime.Sweep(2600, 900, 0.22, -3)), (0.2, Chime.Sweep(1500, 3400, 0.12, -7)))),
        ["SE_STORY_MATCH"] = Mono(() => InTurn(
            (0, Air(0.2, 0.9, -15, _ => 5200, time => 0.3 + 3 * time)), (0.18, Air(0.8, 0.7, -12, time => 900 + 3200 * Tone.Decay(time, 0.08), time => Math.Min(1, time / 0.02) * Tone.Decay(time, 0.16))))),
        ["SE_STORY_PUFF"] = Mono(() => Air(0.42, 0.8, -13, time => 1500 - 2200 * time, time => Math.Min(1, time / 0.03) * Tone.Decay(time, 0.09))),
        ["SE_STORY_LID"] = Mono(() => InTurn(
            (0, Struck(0.7, -14, new(640, 1, 0.12), new(1480, 0.7, 0.1), new(2390, 0.5, 0.07), new(3610, 0.3, 0.04))), (0, Chime.Tick(170, 110, 0.03, 1)), (0.09, Struck(0.4, -22, new(660, 1, 0.08), new(1510, 0.7, 0.06))))),
        ["SE_STORY_JAR"] = Mono(() => InTurn(
            (0, Struck(0.6, -14, new(2230, 1, 0.11), new(3890, 0.6, 0.08), new(5900, 0.35, 0.05))), (0.12, Air(0.12, 2, -26, _ => 3300, Swell(0.04, 0.12, 0.04))), (0.27, Air(0.1, 2, -26, _ => 3700, Swell(0.03, 0.1, 0.04))))),
        // What is in the parcel breathes while it hums.
        ["SE_STORY_HUM"] = Mono(() => Voice(1.7, 0.42, -13, time => Tone.Frequency(PitchName.ParseWithOctave("D3")) * (1 + 0.004 * Tone.Sine(5 * time)), Swell(0.25, 1.7, 0.6))),
        ["SE_STORY_WIND"] = Mono(() => Air(3.2, 2.4, -13, time => 420 + 380 * Tone.Sine(time / 5.6) + 60 * Tone.Sine(1.3 * time), Swell(1.1, 3.2, 1.5))),
        ["SE_STORY_HORN"] = Mono(() => Chime.Scale(Chime.Together(Pipe("D2"), Pipe("A2")), -9)),
        ["SE_STORY_TRUMPET"] = () => GameSound.Stereo(Fanfare.Play(Timbre.Brass, "D4", 0, 2.2, -10)) with { CanWait = true },
        ["SE_STORY_WINGS"] = Mono(() => Air(0.75, 1.2, -24, _ => 950, time => Swell(0.1, 0.75, 0.3)(time) * Math.Max(0, Tone.Sine(26 * time)))),
        ["SE_STORY_PEEP"] = Mono(() => InTurn(
            (0, Chime.Tick(3000, 2600, 0.004, -12)), (0.08, Chime.Tick(3000, 2600, 0.004, -12)), (0.18, Voice(0.12, 0.15, -14, time => 2500 + 9000 * time, Swell(0.01, 0.12, 0.05))),
            (0.36, Voice(0.2, 0.15, -13, time => 2900 + 700 * Tone.Sine(12 * time), Swell(0.01, 0.2, 0.08))))),
        ["SE_STORY_GULL"] = Mono(() => InTurn((0, Cry(1)), (0.52, Cry(0.94)), (0.98, Cry(0.88)))),
        ["SE_STORY_CABLE"] = Mono(() => InTurn(
            (0, Air(1.7, 1.1, -16, time => 420 - 190 * time, time => 1 - time / 1.8)), (0.5, Voice(0.9, 0.5, -25, time => 1900 - 500 * time, Swell(0.3, 0.9, 0.3))),
            (1.5, Struck(0.9, -11, new(118, 1, 0.12), new(310, 0.5, 0.14), new(742, 0.3, 0.1), new(1630, 0.15, 0.05))))),
    };

    /// <summary>
    /// Takes the maker and not its samples, so that work waits until the cue is asked for; the same
    /// function can be called again for a new sound.
    /// </summary>
    private static Func<GameSound> Mono(Func<float[]> make) => () => GameSound.Mono(make()) with { CanWait = true };

    /// <summary>
    /// Three partials above one another, the higher ones weaker and shorter: a height of 420 gives
    /// 420, 1134 and 2142 hertz.
    /// </summary>
    private static float[] Knock(double height) => Struck(0.16, -12, new(height, 1, 0.018), new(2.7 * height, 0.5, 0.01), new(5.1 * height, 0.25, 0.005));

    /// <summary>
    /// The pitch starts below the note and slides up to it as the decay dies away. With 0.78 left
    /// from one overtone to the next, the tenth still has about 0.11, so Voice reaches its limit of
    /// ten parts. The level is full from 0.12 to 1.8 seconds, then falls until 2.3.
    /// </summary>
    private static float[] Pipe(string note) => Voice(2.3, 0.78, -12, time => Tone.Frequency(PitchName.ParseWithOctave(note)) * (1 - 0.05 * Tone.Decay(time, 0.06)), Swell(0.12, 2.3, 0.5));

    /// <summary>It breaks upwards and slides down.</summary>
    private static float[] Cry(double height) => Voice(
        0.4, 0.62, -15, time => height * (900 + 620 * Math.Min(1, time / 0.07) - 900 * Math.Max(0, time - 0.1)), Swell(0.03, 0.4, 0.16));
}
