/*
 * A menu that greets the player by name and plays the title music. While it is open it takes over
 * the way back, which fades to white and then asks for the title scene; on leaving it gives that
 * up again.
 */
using Velmo.Engine;

namespace Velmo;

/// <summary>The first menu after the title. Its way back leads there.</summary>
public sealed class ScreenLayerLiveTop : ScreenLayer
{
    private const float FadeTime = 1;

    [Part] private readonly Text nameText = null!;

    protected override void OnBoot()
    {
        ScreenManager.Instance.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        nameText.Content = UserDataManager.Instance.information?.userGamedata?.name ?? "";
        // The cue is looked up first, so without it no music is asked for.
        if (SoundManager.Instance.ExistsCueName(SoundDefine.BGM_TITLE)) SoundManager.Instance.PlayBGM(SoundDefine.BGM_TITLE);
        ScreenManager.Instance.OnBackUIScreenOverride = static _ =>
            ScreenManager.Instance.WhiteOut(0, FadeTime, static () => SceneManager.Instance.RequestScene(SceneManager.Scene.Title));
    }

    protected override void OnWillExit()
    {
        // Otherwise going back on a later screen would lead to the title too.
        ScreenManager.Instance.OnBackUIScreenOverride = null;
        base.OnWillExit();
    }
}
