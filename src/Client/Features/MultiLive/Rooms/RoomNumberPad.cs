namespace Velmo;

/// <summary>Takes the number of a friend's room, by taps or by keys. It has as many digits as the template puts there.</summary>
public sealed class RoomNumberPad : Component
{
    private const string NoDigit = "-";

    [Part] private readonly CustomText[] numberTexts = null!;
    private DialogBase? dialog;
    private int currentInputIndex;

    /// <summary>Told whether all digits are there.</summary>
    public Action<bool>? OnChanged { get; set; }

    public bool IsComplete => currentInputIndex == numberTexts.Length;

    public string Number => string.Concat(numberTexts.Select(static text => text.Content));

    public void Reset()
    {
        currentInputIndex = 0;
        foreach (CustomText text in numberTexts) text.Content = NoDigit;
        OnChanged?.Invoke(false);
    }

    /// <param name="number">A digit; anything else takes all of them away.</param>
    public void OnClickNumerPadButton(int number)
    {
        if (number is < 0 or > 9) Reset();
        else if (!IsComplete) numberTexts[currentInputIndex++].Content = $"{number}";
        OnChanged?.Invoke(IsComplete);
    }

    protected override void OnCreated() => dialog = SceneObject.GetComponentInParent<DialogBase>();

    /// <summary>A quick hand presses several keys in one frame: they count in their order.</summary>
    protected override void OnUpdate()
    {
        if (dialog?.CurrentState != DialogState.Show || ScreenManager.Instance.HasDialog(except: dialog)) return;
        foreach (Keystroke stroke in Input.Keystrokes)
        {
            if (stroke.IsRepeat) continue;
            if (stroke.Key is Key.Digit0 or Key.Backspace) OnClickNumerPadButton(stroke.Key == Key.Digit0 ? 0 : -1);
            else if (stroke.Key is >= Key.Digit1 and <= Key.Digit9) OnClickNumerPadButton(stroke.Key - Key.Digit1 + 1);
        }
    }
}
