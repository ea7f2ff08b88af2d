namespace Velmo;

/// <summary>Takes the number of a friend's room, by taps or by keys.</summary>
public sealed class VirtualLivePrivateRoomJoinDialog : Common2ButtonDialog
{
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
        else if (currentInputIndex < numberTexts.Length) numberTexts[currentInputIndex++].Content = $"{number}";
        positiveButton.Enabled = currentInputIndex == numberTexts.Length;
    }

    public override void OnClickOK()
    {
        if (IsLeaving || currentInputIndex != numberTexts.Length) return;
        int number = VirtualLiveUtility.PrivateNumberToInt(string.Concat(numberTexts.Select(static text => text.Content)));
        VirtualLiveMatchingDialog search = ScreenManager.Instance.Show2ButtonDialog<VirtualLiveMatchingDialog>()!;
        search.OnJoinRoomEvent = static () => VirtualLiveUtility.TransitionLobby(null);
        search.SetupPrivateRoomJoin(number);
        base.OnClickOK();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (CurrentState != DialogState.Show || ScreenManager.Instance.HasDialog(except: this)) return;
        for (int digit = 0; digit <= 9; digit++)
            if (Input.WentDown(digit == 0 ? Key.Digit0 : Key.Digit1 + (digit - 1))) OnClickNumerPadButton(digit);
        if (Input.WentDown(Key.Backspace)) OnClickNumerPadButton(-1);
    }
}
