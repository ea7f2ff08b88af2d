namespace Velmo;

/// <summary>The singers of one unit call the game's name.</summary>
public sealed partial class TitleController
{
    private const string TitleCall = "TitleCall";
    private const float CallDelay = 2;

    private bool isCallPlaying;

    private void PlayRandomTitleCall() => SystemUtility.DelayCall(this, () =>
    {
        string unit = UnitNames.All[RandomNumbers.General.Range(0, UnitNames.All.Count)];
        isCallPlaying = SoundManager.Instance.PlayVoice($"system_title_{unit}_01", onFinish: () => isCallPlaying = false) != 0;
    }, CallDelay);

    /// <summary>Whoever leaves early still hears the end. A new title needs the calls itself.</summary>
    private async Task UnloadTitleCall()
    {
        await Frames.Until(() => !isCallPlaying);
        if (SceneManager.Instance.CurrentScene != SceneManager.Scene.Title) SoundManager.Instance.Unload(TitleCall);
    }
}
