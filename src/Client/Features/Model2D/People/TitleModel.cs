namespace Velmo;

/// <summary>One of the two friends on the title. They blink from the start, and breathe as one.</summary>
public sealed class TitleModel : Model2D
{
    private const int TextureSize = 1536;

    private PuppetValue? refBreath;

    /// <summary>For the friend who breathes along.</summary>
    public PuppetValue? BreathParam => BreathParameter;

    public void SetBreathReference(TitleModel targetModel) => refBreath = targetModel.BreathParam;

    /// <summary>They are larger than people in menus, and their picture is a square.</summary>
    public override void SetRenderStudioReference(Model2DRenderStudio? renderStudio)
    {
        if (renderStudio is not null)
        {
            renderStudio.ResizeTexture(TextureSize, TextureSize);
            renderStudio.SetStandScale(2.4f, 2.4f, 1);
            renderStudio.SetStandPosition(0, 0, 1);
        }

        base.SetRenderStudioReference(renderStudio);
    }

    protected override void BuildModelComponent()
    {
        AddEyes(isOverriding: true, Find("PARAM_EYE_L_OPEN"), Find("PARAM_EYE_R_OPEN"));
        EyeBlinkController.WakeUp();
        AddBreath(Find("PARAM_BREATH"), 1.5f, 1);
    }

    protected override void UpdateAfterAnimation()
    {
        if (refBreath is null) base.UpdateAfterAnimation();
        else if (BreathParameter is not null) BreathParameter.Value = refBreath.Value;
    }
}
