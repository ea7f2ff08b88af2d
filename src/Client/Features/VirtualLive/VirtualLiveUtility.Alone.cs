/*
 * Picks the published concert that starts first, loads it while taps on the caller are blocked,
 * and then leads through the loading screen into the core scene. A failed download ends in a
 * dialog.
 */
namespace Velmo;

/// <content>A concert for somebody who is alone. It begins whenever they come.</content>
public static partial class VirtualLiveUtility
{
    /// <summary>Leads into the concert that the next performance gives.</summary>
    public static async Task EnterNextAlone(ScreenLayer caller)
    {
        // A concert without a schedule counts as the latest, so it is chosen only when none has a
        // start.
        if (GetPublishedLiveMap()?.Values.MinBy(static live => GetDisplayedSchedule(live)?.startAt ?? long.MaxValue) is not { } next) return;
        Manager.DisableTapScreen(caller);
        var concert = new VirtualLiveBootData();
        try
        {
            await concert.Setup(next.id);
        }
        catch (IOException error)
        {
            LogUtility.LogException(error);
            Manager.Show1ButtonDialog<Common1ButtonDialog>("WORD_ERROR", "MSG_API_CONNECT_ERROR", "WORD_OK", null, DialogSize.Small, DisplayLayerType.Layer_Overlay);
            return;
        }
        finally
        {
            // Runs after a failure too, or the menu would stay blocked.
            if (caller.IsAlive()) Manager.EnableTapScreen(caller);
        }

        // If the menu has gone during the download, the loaded concert is dropped and nobody is
        // moved.
        if (!caller.IsAlive()) return;
        UserDataManager.Instance.VirtualLiveBootData = concert;
        EntryPoint.PlayMode = PlayMode.VirtualLive;
        Manager.AddScreen(MenuScreenType.LiveLoading);
        Manager.GetLayerComponent<ScreenLayerLiveLoading>(MenuScreenType.LiveLoading)!.OnFinished = static () =>
            UIUtility.CreateLiveTransition().PlayForVirtualLive(static () => SceneManager.Instance.RequestScene(SceneManager.Scene.Core));
    }
}
