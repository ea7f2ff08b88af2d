namespace Velmo.UI;

/// <summary>A remark on the upper edge of a button. It is not seen until it is switched on.</summary>
public sealed class UIPartsBalloon : Component, IPointerHandler
{
    [Part] private readonly CanvasGroup canvasGroup = null!;
    [Part] private readonly CustomText label = null!;
    [Part] private readonly Box ground = null!;

    public bool Enable { set => canvasGroup.Alpha = value ? 1 : 0; }

    /// <summary>A tap on it is one on its button. Without anybody who listens taps go through.</summary>
    public Action? OnClick
    {
        get;
        set
        {
            field = value;
            ground.IsHitTarget = value is not null;
        }
    }

    /// <summary>Says that a special training is worth it for whom is named here.</summary>
    public string Message { set => label.SetWordingText("MSG_SPECIAL_TRAINING_CONFIRM", value); }

    /// <summary>Shows a text as it is.</summary>
    public string MessageText
    {
        set
        {
            label.UseWordingKey = false;
            label.Content = value;
        }
    }

    public void OnPointerClick(PointerEvent pointer) => OnClick?.Invoke();

    protected override void OnCreated() => canvasGroup.Alpha = 0;
}
