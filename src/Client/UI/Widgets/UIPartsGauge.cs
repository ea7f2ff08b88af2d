namespace Velmo.UI;

/// <summary>Shows a share of a whole: as a bar that grows to the right, as an arc, or as an image that is filled.</summary>
public class UIPartsGauge : Component
{
    [Part] private readonly Graphic fillImage = null!;

    /// <summary>From 0 to 1.</summary>
    public float FillAmount { get; private set; }

    public virtual void Setup(int now, int max) => Setup((float)now, (float)max);

    /// <summary>A whole of 0 changes nothing.</summary>
    public virtual void Setup(float now, float max)
    {
        if (max != 0) Setup(now / max);
    }

    public virtual void Setup(float progress)
    {
        FillAmount = Math.Clamp(progress, 0, 1);
        switch (fillImage)
        {
            case Arc arc: arc.Amount = FillAmount; break;
            case Image image: image.FillAmount = FillAmount; break;
            default: fillImage.RectTransform.AnchorMax = new Vector2(FillAmount, 1); break;
        }
    }
}
