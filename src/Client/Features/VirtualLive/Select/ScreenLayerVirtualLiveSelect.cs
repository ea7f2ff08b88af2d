/*
 * Lets the player pick a concert and go on to matching or to a private room, depending on how full
 * it is. OnInitComponent shows the loading view and asks MultiplayManager for the CCU;
 * OnFinishedCollectCCU turns the answer into ccuStatus, swaps the views and sets the buttons.
 * OnClickCell reads ccuStatus later, before it lets Prepare load anything. The go button and a tap
 * on a poster both end in OnClickCell.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>Here an evening is chosen: a public one, or one of one's own with a number for friends.</summary>
public sealed partial class ScreenLayerVirtualLiveSelect : ScreenLayerOnBeltBase
{
    [Part] private readonly VirtualLiveSelectView view = null!;
    [Part] private readonly CustomButton createRoomButton = null!;
    [Part] private readonly CustomButton entryRoomButton = null!;
    [Part] private readonly CustomButton goButton = null!;
    [Part] private readonly SceneObject liveContentRoot = null!;
    [Part] private readonly SceneObject loadingContentRoot = null!;
    [Part] private readonly UIPartsBalloon limitBalloon = null!;
    private RoomCCUStatus ccuStatus;

    private static ScreenManager Manager => ScreenManager.Instance;

    /// <summary>The last evening may have ended while somebody looked at its poster.</summary>
    public void OnClickGo()
    {
        if (view.Chosen is { } evening) OnClickCell(evening);
    }

    /// <summary>The poster is the door.</summary>
    private void OnClickCell(VirtualLiveSelectData.Setting setting)
    {
        // Fullness is asked first, so when it is full an ended concert also gets the message about
        // fullness. Only the last case loads data and leads to matching.
        if (ccuStatus == RoomCCUStatus.Full) Manager.Show1ButtonDialog<Common1ButtonDialog>("WORD_ENTER_LIMIT", "MSG_LIVE_IS_FULL", "WORD_OK");
        else if (setting.Status == LiveScheduleStatus.end) Manager.Show1ButtonDialog<Common1ButtonDialog>("WORD_ERROR", "MSG_VIRTUAL_LIVE_NOT_SCHEDULE", "WORD_OK");
        else Prepare(setting.Live, () => ShowMatching(setting)).Forget();
    }

    private static void OnClickCellInfo(VirtualLiveSelectData.Setting setting) => Manager.Show1ButtonDialog<VirtualLiveInfoDialog>()?.Setup(setting.Live);

    /// <summary>No singer stands before the posters.</summary>
    protected override void OnBoot()
    {
        base.OnBoot();
        Manager.RemoveScreen(MenuScreenType.Model2DCharacter);
        LeaveRoom();
    }

    protected override void OnInitComponent()
    {
        // The content stays hidden until the callback has set ccuStatus.
        liveContentRoot.SetActive(false);
        loadingContentRoot.SetActive(true);
        limitBalloon.Enable = false;
        view.Initialize(OnClickCell, OnClickCellInfo);
        Manager.PauseArea();
        MultiplayManager.Instance.ConnectToReceiveCCU(OnFinishedCollectCCU);
    }

    private void OnFinishedCollectCCU(int ccu, bool isSuccess)
    {
        if (!IsActiveAndEnabled) return; // The player has gone on meanwhile.
        // A failed query counts as full, so the private room buttons stay off and OnClickCell
        // turns the player away.
        ccuStatus = isSuccess ? MultiplayUtility.GetCCUStatus(ccu) : RoomCCUStatus.Full;
        liveContentRoot.SetActive(true);
        loadingContentRoot.SetActive(false);
        bool hasEvenings = view.Lives.Length > 0;
        goButton.Enabled = hasEvenings;
        // When it is full, goButton stays enabled and its click is answered by the message in
        // OnClickCell. Without any evening all three buttons are off.
        createRoomButton.Enabled = entryRoomButton.Enabled = hasEvenings && ccuStatus != RoomCCUStatus.Full;
        // After a failed query there is no figure to tell, so the balloon stays hidden although
        // its text is set below.
        limitBalloon.Enable = hasEvenings && isSuccess;
        limitBalloon.MessageText = WordingManager.Get(ccuStatus switch
        {
            RoomCCUStatus.Free => "WORD_CCU_FREE",
            RoomCCUStatus.Busy => "WORD_CCU_BUSY",
            _ => "WORD_CCU_FULL",
        });
        // The dialog's button takes the player back to the screen before.
        if (!isSuccess) Manager.Show1ButtonDialog<Common1ButtonDialog>("WORD_ERROR", "MSG_ERROR_LIVE_HOLE_STATE", "WORD_OK", static () => Manager.BackUIScreen());
    }
}
