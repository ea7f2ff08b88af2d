/*
 * Loads a pack of concert voices and plays one of them with the lips of the person shown.
 * OnChangeVoicePack fills the list of cues, and Speak plays the one chosen there.
 */
namespace Velmo;

/// <summary>What people say at concerts, for their lips.</summary>
public sealed partial class FittingRoomController
{
    [Part] private readonly ViewerSelector voicePackSelector = null!;
    [Part] private readonly ViewerSelector voiceSelector = null!;

    private static SoundManager Sound => SoundManager.Instance;

    public void OnChangeVoicePack(string pack)
    {
        if (pack.Length == 0) return;
        string bundle = AssetBundleNames.GetVirtualLivePerformerVoiceBundleName(pack);
        AssetBundleUtility.DownLoadAssetBundle([bundle], () => Sound.LoadSoundBundleAsync(bundle, _ =>
        {
            // Another pack may have been chosen during the download, and its cues must not be
            // replaced by these.
            if (!this.IsAlive() || pack != voicePackSelector.Caption) return;
            voiceSelector.Fill((Sound.GetCueSheetArray(bundle) ?? []).SelectMany(Sound.GetCueInfos).Select(static cue => cue.Name));
        }));
    }

    public void Speak()
    {
        Sound.StopVoiceAll();
        // With no person there the voice is still heard, only without lips.
        Sound.PlayVoice(voiceSelector.Caption, onPlay: voice => motionController.OrNone()?.SetLipSync(voice));
    }
}
