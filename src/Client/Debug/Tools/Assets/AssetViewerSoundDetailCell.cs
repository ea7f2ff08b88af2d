/*
 * Lists the cues of one sound bundle and plays one at a time, with its loudness beside it. SetUp
 * loads the bundle if need be, and ShowCues then fills the list; a tap goes to OnPlay, and the end
 * of a sound to OnFinish. Both change playing, which is the current cue or empty, and refresh the
 * list from it.
 */
namespace Velmo;

/// <summary>The sounds of a bundle, of which one can play.</summary>
public sealed class AssetViewerSoundDetailCell : Component
{
    [Part] private readonly ListView cueList = null!;
    [Part] private readonly Text nameText = null!;
    [Part] private readonly Text levelText = null!;
    [Part] private readonly SceneObject emptyText = null!;
    private string bundleName = "";
    /// <summary>
    /// True if the bundle was not loaded before SetUp; one that was loaded already stays so after
    /// closing.
    /// </summary>
    private bool isOwn;
    private string[] cues = [];
    private string playing = "";
    private AudioAnalyzer? ear;

    private static SoundManager Sound => SoundManager.Instance;

    public void SetUp(string bundle)
    {
        bundleName = bundle;
        nameText.WriteShort(bundle);
        isOwn = !Sound.IsLoadedSoundBundle(bundle);
        if (isOwn) Sound.LoadSoundBundleAsync(bundle, _ => ShowCues());
        else ShowCues();
    }

    public void Close() => SceneObject.Destroy();

    protected override void OnCreated()
    {
        WayBack.Front = SceneObject;
        cueList.OnInstantiate = cell => cell.GetComponent<Button>()!.OnClick.Add(() => OnPlay(cues[cell.CurrentIndex]));
    }

    protected override void OnUpdate()
    {
        if (Input.WentDown(Key.Escape)) Close();
        levelText.Content = playing.Length > 0 && ear is not null ? Loudness.Describe(ear.Rms) : "";
    }

    protected override void OnDestroyed()
    {
        if (!SoundManager.ExistsInstance) return;
        Sound.StopVoiceAll();
        if (isOwn) Sound.UnloadSoundBundle(bundleName);
    }

    private void ShowCues()
    {
        // The load can end after closing, so a bundle that arrives late is given back here.
        if (!this.IsAlive())
        {
            Sound.UnloadSoundBundle(bundleName);
            return;
        }

        cues = [.. (Sound.GetCueSheetArray(bundleName) ?? []).Take(1).SelectMany(Sound.GetCueInfos).Select(static cue => cue.Name)];
        emptyText.SetActive(cues.Length == 0);
        ShowStates();
    }

    private void OnPlay(string cue)
    {
        Sound.StopVoiceAll();
        // Tapping the cue that plays only stops it; another one replaces it.
        playing = playing == cue ? "" : cue;
        if (playing.Length > 0) Sound.PlayVoice(cue, onPlay: it => ear = it, onFinish: () => OnFinish(cue));
        ShowStates();
    }

    private void OnFinish(string cue)
    {
        // After a change from A to B, the end of A finds B in playing and is ignored.
        if (playing != cue || !this.IsAlive()) return;
        playing = "";
        ShowStates();
    }

    private void ShowStates() => cueList.Fill<AssetViewerSoundPlayCell, string>(cues, (cell, cue) => cell.Setup(cue, cue == playing), isSnap: false);
}
