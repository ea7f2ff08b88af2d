/*
 * Runs two effects on one material: Fade swings the alpha in an endless chain of motions, while
 * OnUpdate lets Flicker shift the lines and tear the picture. Both change subColor, so each keeps
 * the other's part of it.
 */
namespace Velmo;

/// <summary>Somebody who is not quite there: lines run over them, and now and then their picture tears for a single frame.</summary>
public sealed class Model2DLossLikelyController : Model2DEffectBase
{
    private const float LineRateRange = 0.15f;

    private static readonly ValueName SubColor = "_SubColor", Amount = "_Amount", SubTexture = "_SubTex_ST";

    private Color subColor;
    private Vector2 lineOffset;
    private float timeCount;

    /// <summary>How few lines there are, at least.</summary>
    public float LineRate { get; set; } = 0.65f;

    protected override string MaterialPath => "Model2D/Materials/Model2DLossLikely";

    protected override void OnSetup()
    {
        subColor = Mat!.Values.Color(SubColor);
        timeCount = 0.05f + RandomNumbers.General.Range(0, 0.2f);
        Fade();
    }

    protected override void OnUpdate()
    {
        if (Time.HasSixtiethStep) Flicker();
        timeCount -= Time.DeltaTime;
    }

    private void Flicker()
    {
        if (RandomNumbers.General.Range(0, 100) <= 49)
        {
            lineOffset.X = RandomNumbers.General.Range(0f, 1f);
            SetOffset(SubTexture, lineOffset);
        }

        bool tears = RandomNumbers.General.Range(0, 10000) < 150 || timeCount <= 0;
        // Written on every step, so a tear lasts only until the next one sets 0, unless that tears
        // as well.
        Mat!.Values.Set(Amount, tears ? RandomNumbers.General.Range(0.05f, 0.15f) : 0);
        if (!tears) return;
        // With the default LineRate red lies between 0.65 and 0.8. It is only stored here and
        // reaches the material with the next SetAlpha of the fade.
        subColor = subColor with { R = RandomNumbers.General.Range(LineRate, LineRate + LineRateRange) };
        timeCount = RandomNumbers.General.Range(3f, 5f);
    }

    private void Fade() => Motion.To(() => subColor.A, SetAlpha, RandomNumbers.General.Range(0.7f, 0.85f), RandomNumbers.General.Range(0.1f, 0.25f))
        .Loop(2, LoopKind.ToAndFro).After(RandomNumbers.General.Range(0f, 1.5f)).On(this).OnFinish(Fade);

    private void SetAlpha(float alpha)
    {
        subColor = subColor with { A = alpha };
        Mat!.Values.Set(SubColor, subColor);
    }
}
