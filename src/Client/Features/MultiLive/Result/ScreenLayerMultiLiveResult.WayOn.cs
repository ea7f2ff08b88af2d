/*
 * Decides where the player goes after the last result page. OnFinishAllScreen sends home whoever
 * played in a public party or is alone in the room; the others of a private room are asked. A yes
 * goes through PlayAgain to BackOnDeck, at once while the room is still joined, otherwise after
 * joining it again by its number. It relies on OnBoot having kept isPrivate and privateRoomNumber.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>After the last page: home, or back on deck with those who are still there.</summary>
public sealed partial class ScreenLayerMultiLiveResult
{
    private bool isPrivate;
    private int privateRoomNumber;

    protected override void OnFinishAllScreen()
    {
        // Having no room at all does not count as alone: a private party whose room is gone is
        // still asked, and PlayAgain then joins by number.
        bool isAlone = MultiplayManager.Instance.CurrentRoom is { PlayerCount: 1 };
        if (!isPrivate || isAlone) GoHome();
        else
        {
            ScreenManager.Instance.Show2ButtonDialog<Common2ButtonDialog>(
                "MSG_RE_LIVE_CONFIRM", "MSG_RE_LIVE_CURRENT_MEMBER", "MSG_RE_LIVE", "WORD_CANCEL", PlayAgain, GoHome);
        }
    }

    private static void GoHome()
    {
        if (MultiLiveMatchingController.ExistsInstance) MultiLiveMatchingController.Instance.Destroy();
        ScreenManager.Instance.ClearScreenStack();
        ScreenManager.Instance.ChangeUIScreen(MenuScreenType.Home);
    }

    private static void BackOnDeck()
    {
        ScreenManager manager = ScreenManager.Instance;
        manager.ClearScreenStack();
        foreach (MenuScreenType screen in (MenuScreenType[])[MenuScreenType.Home, MenuScreenType.LiveTop, MenuScreenType.MultiRoomSelect]) manager.PushScreenStack(screen);
        manager.ChangeUIScreen(MenuScreenType.MultiLiveMatchingRoom, isWaitExitAnimation: true, isForward: false, nextScreenAnimationIsForward: false);
    }

    private static void TellRoomIsGone() => ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>(
        "MSG_RE_LIVE_CONFIRM", "MSG_MULTIPLAY_ERROR_CHOICE_ROOM_NOTFOUND", "WORD_OK", GoHome);

    private void PlayAgain()
    {
        if (MultiplayManager.Instance.InRoom)
        {
            BackOnDeck();
            return;
        }

        // The result screen's callbacks go first, so a failure from here on ends in TellRoomIsGone
        // and no longer in ReportAlone.
        matchingController.ClearCallbacks();
        matchingController.OnJoinRoom = BackOnDeck;
        matchingController.OnMatchingFailed = static _ => TellRoomIsGone();
        matchingController.OnErrorDisconnected = static _ => TellRoomIsGone();
        matchingController.JoinPrivateRoom(privateRoomNumber);
    }
}
