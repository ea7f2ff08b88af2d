namespace Velmo.UI;

/// <summary>The game's input field. What it takes, it shows as it was typed.</summary>
public class CustomInputField : InputField
{
    private readonly ControlPress press = new(static () => { });

    /// <summary>The player has read that nothing was written.</summary>
    public event Action? OnEndEditErrorDialogOnClickOK;

    /// <summary>Something was written, and it is not too long.</summary>
    public event Action<string>? OnEndEditSuccess;

    public SeType SE { get; set; }

    public InputManager.IntervalUseType Interval { get; set; } = InputManager.IntervalUseType.Use;

    /// <summary>Lies over the field while it is switched off.</summary>
    public Graphic? CoverImage { get; set; }

    public Color DisableColor { get; set; } = new(0, 0, 0, 0.5f);

    /// <summary>On: it takes no emoji, and nothing else outside of the basic characters.</summary>
    public bool CheckEmoji { get; set; } = true;

    public override void OnPointerDown(PointerEvent pointer)
    {
        if (!press.CanBegin()) return;
        base.OnPointerDown(pointer);
        if (IsUsable) press.Begin(pointer);
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        base.OnPointerUp(pointer);
        press.Lift(pointer);
    }

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (press.IsClick(pointer) && CustomSelectableDefine.CheckPointerClickAction(this, Interval, SE)) base.OnPointerClick(pointer);
    }

    public override void OnPointerExit(PointerEvent pointer)
    {
        base.OnPointerExit(pointer);
        press.Leave(pointer);
    }

    /// <summary>To be bound to the end of the edit by those who need a text.</summary>
    public void OnEndEdit(string str)
    {
        if (CharacterLimit > 0 && str.Length > CharacterLimit) return;
        if (str.Length > 0)
        {
            OnEndEditSuccess?.Invoke(str);
            return;
        }

        ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>(
            "WORD_ERROR", "MSG_INPUT_FIELD_ERROR_EMPTY", "WORD_CLOSE",
            () => OnEndEditErrorDialogOnClickOK?.Invoke(), DialogSize.Small);
    }

    protected override void OnCreated()
    {
        CharacterCheck += ValidateInput;
        if (!Enabled) ControlCovers.Show(CoverImage, [], DisableColor);
    }

    protected override void OnEnabled() => ControlCovers.Hide(CoverImage, []);

    protected override void OnDestroyed() => CharacterCheck -= ValidateInput;

    protected override void OnDisabled()
    {
        press.Cancel();
        base.OnDisabled();
        ControlCovers.Show(CoverImage, [], DisableColor);
    }

    private char ValidateInput(string text, int charIndex, char addedChar) =>
        CheckEmoji && char.IsSurrogate(addedChar) ? '\0' : addedChar;
}
