/*
 * Lets the alpha of the material's second color swing out and back without end. OnSetup reads the
 * starting color and calls Pass, which calls itself again whenever its motion finishes.
 */
namespace Velmo;

/// <summary>The shadow of a cloud comes and passes, again and again.</summary>
public sealed class Model2DCloudController : Model2DEffectBase
{
    private static readonly ValueName Shine = "_Shine", SubColor = "_SubColor", SubTexture = "_SubTex_ST";

    private Color subColor;
    private float shine;

    protected override string MaterialPath => "Model2D/Materials/Model2DCloud";

    public void SetOffset(Vector2 offset) => SetOffset(SubTexture, offset);

    public void UpdateParam() => Mat?.Values.Set(Shine, shine);

    protected override void OnSetup()
    {
        shine = 0;
        UpdateParam();
        subColor = Mat!.Values.Color(SubColor);
        Pass();
    }

    /// <summary>
    /// Each round draws a new depth, length and pause. On(this) ties the motion to this component,
    /// so that KillAll in the base class can end it.
    /// </summary>
    private void Pass() => Motion.To(() => subColor.A, SetAlpha, RandomNumbers.General.Range(0.1f, 0.3f), RandomNumbers.General.Range(1f, 3f))
        .With(Ease.InOutSine).Loop(2, LoopKind.ToAndFro).After(RandomNumbers.General.Range(0f, 1f)).On(this).OnFinish(Pass);

    private void SetAlpha(float alpha)
    {
        subColor = subColor with { A = alpha };
        Mat!.Values.Set(SubColor, subColor);
    }
}
