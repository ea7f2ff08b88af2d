namespace Velmo.Content.Music;

/// <summary>The great moments of a live by cue name.</summary>
internal static class LiveSounds
{
    public static readonly IReadOnlyDictionary<string, Func<GameSound>> All = new Dictionary<string, Func<GameSound>>(StringComparer.Ordinal)
    {
        ["SE_LIVE_COUNT_DOWN"] = () => GameSound.Mono(Chime.Ring("A5", 0, 4, 0.08)),
        ["SE_LIVE_CUTIN_COMBO"] = () => GameSound.Mono(Chime.Together(Chime.Sweep(900, 7000, 0.28, 0), Chime.Ring("D6 A6", 0.07, 2))),
        ["SE_LIVE_PRAISE_CUTIN"] = () => GameSound.Mono(Chime.Together(Chime.Sweep(900, 7000, 0.34, 0), Chime.Ring("D6 F#6 A6 D7", 0.06, 2))),
        ["SE_LIVE_SKILL"] = () => GameSound.Mono(Chime.Together(Chime.Sweep(3000, 8000, 0.2, -2), Chime.Ring("F#6 B6", 0.05, 1))),
        ["se_live_clear"] = () => GameSound.Stereo(Fanfare.Play(Timbre.Brass, "D4 F#4 A4 D5", 0.13, 1.1, "D6 F#6 A6", 0.09, -5, drums: true)),
        ["se_live_full_combo"] = () => GameSound.Stereo(Fanfare.Play(Timbre.Brass, "A4 B4 D5 F#5 A5", 0.12, 1.3, "A5 D6 F#6 A6 D7", 0.08, -5, drums: true)),
        ["se_live_all_perfect"] = () => GameSound.Stereo(Fanfare.Play(Timbre.Brass, "D5 A4 D5 E5 F#5 A5", 0.12, 1.7, "D6 E6 F#6 A6 B6 D7 F#7", 0.07, -5, drums: true)),
    };
}
