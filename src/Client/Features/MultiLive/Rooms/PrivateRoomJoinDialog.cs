using System.Globalization;
using Velmo.Multiplay;

namespace Velmo;

/// <summary>Takes the number of a friend's room, by taps or by keys.</summary>
public sealed class PrivateRoomJoinDialog : PrivateRoomDialogBase
{
    private const int maxDigit = 5;
    private const string NoDigit = "-";

    [Part] private readonly CustomText[] numberTexts = null!;
    private int currentInputIndex;

    public void Setup() => Reset();

    public void Reset()
    {
        currentInputIndex = 0;
        foreach (CustomText text in numberTexts) text.Content = NoDigit;
        positiveButton.Enabled = false;
    }

    /// <param name="number">A digit; anything else takes all of them away.</param>
    public void OnClickNumerPadButton(int number)
    {
        if (number is < 0 or > 9) Reset();
        else if (currentInputIndex < maxDigit) numberTexts[currentInputIndex++].Content = $"{number}";
        positiveButton.Enabled = currentInputIndex == maxDigit;
    }

    public override void OnClickOK()
    {
        if (IsLeaving || currentInputIndex != maxDigit) return;
        ListenToController();
        MultiLiveMatchingDialog? waiting = Manager.Show1ButtonDialog<MultiLiveMatchingDialog>(OnCancelConnectDialog);
        waiting?.Setup(MasterMultiLiveLobby.MATCHING_LOGIC_RANDOM);
        ShowConnecting(waiting);
        Controller.JoinPrivateRoom(int.Parse(string.Concat(numberTexts.Select(static text => text.Content)), CultureInfo.InvariantCulture));
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (CurrentState != DialogState.Show || Manager.HasDialog(except: this)) return;
        for (int digit = 0; digit <= 9; digit++)
            if (Input.WentDown(digit == 0 ? Key.Digit0 : Key.Digit1 + (digit - 1))) OnClickNumerPadButton(digit);
        if (Input.WentDown(Key.Backspace)) OnClickNumerPadButton(-1);
    }

    protected override void OnMatchingFailed(MatchingErrorReason reason) => TellFailure(reason switch
    {
        MatchingErrorReason.LackOfTotalPower => "MSG_MULTIPLAY_ERROR_LACK_POWER",
        MatchingErrorReason.RoomNotFound or MatchingErrorReason.RoomFull => "MSG_MULTIPLAY_ERROR_NOTFOUND",
        _ => "MSG_MULTIPLAY_ERROR_JOIN_ROOM",
    }, null);
}
