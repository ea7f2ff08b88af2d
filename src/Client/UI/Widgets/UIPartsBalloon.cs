namespace Velmo.UI;

/// <summary>A remark on the upper edge of a button. It is not seen until it is switched on.</summary>
public sealed class UIPartsBalloon : Component
{
    [Part] private readonly CanvasGroup canvasGroup = null!;
    [Part] private readonly CustomText label = null!;

    public bool Enable { set => canvasGroup.Alpha = value ? 1 : 0; }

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

    protected override void OnCreated() => canvasGroup.Alpha = 0;
}
