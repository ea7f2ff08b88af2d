/*
 * Gathers the short sounds, the calls of titles and menus, a timing check and the loops as
 * exhibits, each named by the folder it belongs to. The lists hold functions rather than finished
 * sounds, so a sound is made only when its exhibit is written or the common picture is drawn.
 */
namespace Velmo.Content.Music;

/// <summary>Writes menu and hit sounds, calls and endless music as files that any player opens.</summary>
internal static class SoundExhibits
{
    private static IEnumerable<KeyValuePair<string, Func<GameSound>>> Short =>
        [.. HitSounds.All, .. LiveSounds.All, .. MenuSounds.BuiltIn, .. MenuSounds.Common, .. StorySounds.Common, .. CrowdSounds.All];

    /// <summary>All short sounds side by side on one picture.</summary>
    public static IEnumerable<Exhibit> Pictures() => [Exhibit.Of("sounds", static () => SoundSheet.Draw([.. Short]))];

    public static IEnumerable<Exhibit> All()
    {
        IEnumerable<(string Name, Func<GameSound> Make)> sounds =
        [
            .. Short.Select(sound => ($"sounds/{sound.Key}", sound.Value)),
            .. Calls.Titles().Select(call => ($"calls/{call.Name}", call.Make)),
            .. Calls.OfMenus().Select(call => ($"calls/{call.Name}", call.Make)),
            ("sounds/SE_TIMING_CHECK", TimingCheck.Make),
        ];
        // Each round of a foreach has its own variables, so the callbacks can capture make, and
        // page below, without a copy.
        foreach ((string name, Func<GameSound> make) in sounds)
            yield return new Exhibit(name, path => SoundFile.Write($"{path}.wav", make()));
        foreach (SongPage page in SongReader.ReadLoops())
            yield return new Exhibit($"loops/{page.Name}", path => SoundFile.Write($"{path}.wav", LoopMaker.Make(page)));
    }
}
