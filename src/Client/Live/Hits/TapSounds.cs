using static Velmo.LiveSoundDefine;

namespace Velmo;

/// <summary>What a hit sounds like. Two notes played together sound once if they sound alike.</summary>
public static class TapSounds
{
    public static IReadOnlyList<string> Cues { get; } =
    [
        SE_LIVE_TAP, SE_LIVE_GOOD, SE_LIVE_GREAT, SE_LIVE_PERFECT, SE_LIVE_CRITICAL, SE_LIVE_LONG, SE_LIVE_LONG_CRITICAL, SE_LIVE_CONNECT,
        SE_LIVE_CONNECT_CRITICAL, SE_LIVE_FLICK, SE_LIVE_FLICK_CRITICAL,
    ];

    /// <summary>For the time of loading.</summary>
    public static void Prepare()
    {
        foreach (string cue in Cues) SoundManager.Instance.Prepare(cue);
    }

    public static void Excute(INote note)
    {
        if (Choose(note) is not { } sound) return;
        // A pair that has a result already was heard first.
        if (note.PairNote is { } pair && Choose(pair)?.Family == sound.Family) return;
        Play(sound.Cue);
    }

    /// <summary>A live whose sounds could not be loaded goes on without them.</summary>
    public static void Play(string cue)
    {
        if (SoundManager.Instance.ExistsCueName(cue)) SoundManager.Instance.PlayIngameSEOneShot(cue);
    }

    private static (string Cue, string Family)? Choose(INote note)
    {
        if (note.Result <= NoteResult.Pass) return null;
        bool isCritical = note.Type == NoteType.Critical;
        return note.Category switch
        {
            NoteCategory.Normal when isCritical => Alone(SE_LIVE_CRITICAL),
            NoteCategory.Normal => note.Result switch
            {
                NoteResult.Good => (SE_LIVE_GOOD, "tap2"),
                NoteResult.Great => (SE_LIVE_GREAT, "tap1"),
                NoteResult.Perfect or NoteResult.JustPerfect => (SE_LIVE_PERFECT, "tap1"),
                _ => null,
            },
            NoteCategory.Long => Alone(SE_LIVE_PERFECT),
            NoteCategory.Connection => Alone(isCritical ? SE_LIVE_CONNECT_CRITICAL : SE_LIVE_CONNECT),
            NoteCategory.Flick => Alone(isCritical ? SE_LIVE_FLICK_CRITICAL : SE_LIVE_FLICK),
            _ => null,
        };

        static (string Cue, string Family) Alone(string cue) => (cue, cue);
    }
}
