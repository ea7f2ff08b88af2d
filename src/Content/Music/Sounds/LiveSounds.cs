/*
 * Maps cue names to functions that make the sounds: short ones are bells over a sweep of air or
 * alone, and the three endings are brass fanfares through End.
 */
namespace Velmo.Content.Music;

/// <summary>The great moments of a live by cue name.</summary>
internal static class LiveSounds
{
    /// <summary>
    /// Together does not scale the sum, so the last number of each part sets its loudness.
    /// </summary>
    public static readonly SoundTable All = new()
    {
        ["SE_LIVE_COUNT_DOWN"] = () => GameSound.Mono(Chime.Ring("A5", 0, 4, 0.08)),
        ["SE_LIVE_CUTIN_COMBO"] = () => GameSound.Mono(Chime.Together(Chime.Sweep(900, 7000, 0.28, 0), Chime.Ring("D6 A6", 0.07, 2))),
        ["SE_LIVE_PRAISE_CUTIN"] = () => GameSound.Mono(Chime.Together(Chime.Sweep(900, 7000, 0.3, 0), Chime.Ring("D6 F#6 A6 D7", 0.06))),
        ["SE_LIVE_SKILL"] = () => GameSound.Mono(Chime.Together(Chime.Sweep(3000, 8000, 0.2, -2), Chime.Ring("F#6 B6", 0.05, 1))),
        ["se_live_clear"] = () => End("D4 F#4 A4 D5", 1.1, "D6 F#6 A6"),
        ["se_live_full_combo"] = () => End("A4 B4 D5 F#5 A5", 1.3, "A5 D6 F#6 A6 D7"),
        ["se_live_all_perfect"] = () => End("D5 A4 D5 E5 F#5 A5", 1.7, "D6 E6 F#6 A6 B6 D7 F#7"),
    };

    /// <summary>
    /// For all perfect the sixth note starts at 5 * 0.12 = 0.6 seconds, together with drums and
    /// bells.
    /// </summary>
    private static GameSound End(string notes, double length, string bells) =>
        GameSound.Stereo(Fanfare.Play(Timbre.Brass, notes, 0.12, length, bells, 0.08, -5, drums: true));
}
