namespace Velmo.UI;

/// <summary>A word on a ribbon: what is new or about to begin. It is not seen until it is switched on.</summary>
public sealed class UIPartsRibbon : Component
{
    [Part] private readonly CanvasGroup canvasGroup = null!;
    [Part] private readonly CustomText label = null!;

    public bool Enable { set => canvasGroup.Alpha = value ? 1 : 0; }

    /// <summary>Shows the wording of a key.</summary>
    public string MessageKey
    {
        set
        {
            label.UseWordingKey = true;
            label.SetWordingText(value);
        }
    }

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
