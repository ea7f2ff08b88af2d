using Velmo.Engine;

namespace Velmo.UI;

/// <summary>The game's input field. What it takes, it shows as it was typed.</summary>
public class CustomInputField : InputField
{
    private readonly ControlPress press = new(static () => { });

    public SeType SE { get; set; }

    public InputManager.IntervalUseType Interval { get; set; } = InputManager.IntervalUseType.Use;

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

    protected override void OnCreated() => CharacterCheck += ValidateInput;

    protected override void OnDestroyed() => CharacterCheck -= ValidateInput;

    protected override void OnDisabled()
    {
        press.Cancel();
        base.OnDisabled();
    }

    private char ValidateInput(string text, int charIndex, char addedChar) =>
        CheckEmoji && char.IsSurrogate(addedChar) ? '\0' : addedChar;
}
