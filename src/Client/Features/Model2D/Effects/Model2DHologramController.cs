/*
 * Changes the alpha and the line value of the material at irregular moments. OnUpdate counts
 * timeCount down and calls Flicker, which draws both values and the next wait.
 */
namespace Velmo;

/// <summary>Somebody made of light: fine lines, which flicker.</summary>
public sealed class Model2DHologramController : Model2DEffectBase
{
    private static readonly ValueName SubColor = "_SubColor", Line = "_Line";

    private Color subColor;
    private float timeCount;

    protected override string MaterialPath => "Model2D/Materials/Model2DHologram";

    protected override void OnSetup()
    {
        subColor = Mat!.Values.Color(SubColor);
        timeCount = 0.05f + RandomNumbers.General.Range(0, 0.2f);
    }

    protected override void OnUpdate()
    {
        // About 1.5 % of the steps flicker by chance; otherwise a wait of at most half a second
        // runs out. Testing on sixtieth steps keeps the chance independent of the frame rate.
        if (Time.HasSixtiethStep && (RandomNumbers.General.Range(0, 10000) < 150 || timeCount <= 0)) Flicker();
        timeCount -= Time.DeltaTime;
    }

    private void Flicker()
    {
        subColor = subColor with { A = RandomNumbers.General.Range(0.85f, 0.9f) };
        Mat!.Values.Set(SubColor, subColor);
        Mat.Values.Set(Line, RandomNumbers.General.Range(0.6f, 0.8f));
        timeCount = RandomNumbers.General.Range(0, 0.5f);
    }
}
