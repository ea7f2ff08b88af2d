namespace Velmo;

/// <summary>Sun through leaves: shade, and soft spots of light that tremble.</summary>
public abstract class Model2DShadeTreeEffect : Model2DEffectBase
{
    private static readonly ValueName Black = "_Black", Shine = "_Shine", Weight = "_Weight", Mask = "_MaskTex_ST", Sway = "_Sway";

    private float baseWeight;

    /// <summary>Moves the border between light and shade. Wind changes it again soon.</summary>
    public float BaseWeight
    {
        set
        {
            baseWeight = value;
            UpdateParam();
        }
    }

    /// <summary>How much light is left in the shade.</summary>
    protected abstract float BlackValue { get; }

    /// <summary>How much the spots add.</summary>
    protected abstract float ShineValue { get; }

    public void SetMaskOffset(Vector2 offset) => SetOffset(Mask, offset);

    public void UpdateParam() => Mat?.Values.Set(Weight, baseWeight);

    protected override void OnSetup()
    {
        Mat!.Values.Set(Black, BlackValue);
        Mat.Values.Set(Shine, ShineValue);
        UpdateParam();
    }

    protected override void OnUpdate()
    {
        Mat!.Values.Set(Sway, (float)(Time.Now % 1000));
        if (!Time.HasSixtiethStep) return;
        baseWeight = RandomNumbers.General.Range(-0.075f, 0);
        if (RandomNumbers.General.Range(0, 10000) <= 1250) UpdateParam();
    }
}
