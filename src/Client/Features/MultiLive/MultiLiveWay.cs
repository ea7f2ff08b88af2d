using System.Collections;
using Velmo.Multiplay;

namespace Velmo;

/// <summary>Leads a party from screen to screen. A way that another one is in the way of is not lost: it waits. Nobody goes on out of a room that has ended.</summary>
public static class MultiLiveWay
{
    private static ScreenManager Screens => ScreenManager.Instance;

    /// <param name="from">With this screen the way ends, too.</param>
    public static void GoOn(ScreenLayer from, MenuScreenType to) => from.StartRoutine(Go(to));

    /// <summary>For a screen that comes in: the room may have ended on the way, when nobody was there to tell.</summary>
    public static bool IsInRoom()
    {
        if (MultiplayManager.Instance.InRoom) return true;
        TellDisconnected();
        return false;
    }

    /// <param name="info">Why, when the line itself has told it.</param>
    public static void TellDisconnected(MultiplayCallbackInfo? info = null) => MultiLiveUtility.ShowErrorDisconnectedDialog(
        MultiLiveUtility.TransitionMultiRoomSelect, info?.ErrorInfo.MessageKey ?? "MSG_MULTIPLAY_ERROR_DISCONNECT");

    public static void TellDissolution() => MultiLiveUtility.ShowDissolutionPartyDialog(MultiLiveUtility.TransitionMultiRoomSelect);

    private static IEnumerator Go(MenuScreenType to)
    {
        while (Screens.IsUILayerWorking) yield return null;
        if (!MultiplayManager.Instance.InRoom) yield break;
        MultiLiveUtility.CloseDialogs();
        Screens.PushUIScreen(to);
    }
}
