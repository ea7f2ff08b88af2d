/*
 * Lays a colour tone or a blur over the story's camera by driving the ScenarioPostEffector on the
 * same object. A tone writes four values into one shared material, a blur passes three numbers on;
 * both then enable the effector, and the later call decides which kind is painted. The fades
 * attach a blur and let a tween change its spread. BlurFadeOut leaves the blur on when it ends,
 * while BlurFadeIn detaches the effect.
 */
namespace Velmo;

/// <summary>The camera of a story, and the ways in which all that it shows can look at once.</summary>
public sealed class ScenarioStudioCamera : Component
{
    private const int BlurIterations = 3, BlurDownSample = 2;
    private const float Sharp = 0.2f, Soft = 2.25f, SoftStart = 3;

    private ScenarioPostEffector scenarioEffector = null!;
    private Material material = null!;
    private Motion? fadeTweener;

    public enum EffectType
    {
        Sepia = 0,

        /// <summary>As one remembers it.</summary>
        Flashback = 1,
        Grayscale = 2,
    }

    public Camera Camera { get; private set; } = null!;

    public void AttachEffect(EffectType type)
    {
        switch (type)
        {
            case EffectType.Sepia: SetTone(new Vector4(0.298912f, 0.586611f, 0.114478f, 1), new Vector4(1.07f, 0.74f, 0.43f, 1), 0.75f, 0); break;
            // Passes the same vectors as Grayscale and differs only in the last two values: 0.5
            // and 0.85 here, 1 and 0 there.
            case EffectType.Flashback: SetTone(new Vector4(0.5f, 0.5f, 0.5f, 1), new Vector4(0.5f, 0.5f, 0.5f, 1), 0.5f, 0.85f); break;
            case EffectType.Grayscale: SetTone(new Vector4(0.5f, 0.5f, 0.5f, 1), new Vector4(0.5f, 0.5f, 0.5f, 1), 1, 0); break;
        }

        scenarioEffector.Enabled = true;
    }

    public void DetachEffect() => scenarioEffector.Enabled = false;

    /// <param name="size">By how much each iteration is wider than the one before.</param>
    public void AttachBlur(int iteration, float size, int downsample)
    {
        scenarioEffector.SetBlur(iteration, size, downsample);
        scenarioEffector.Enabled = true;
    }

    public void BlurFadeOut(float duration, Action? onFinished) => FadeBlur(Sharp, Sharp, Soft, duration, onFinished);

    /// <summary>
    /// The blur stands at 3 until the tween first reports, then goes from 2.25 down to 0.2.
    /// </summary>
    public void BlurFadeIn(float duration, Action? onFinished) => FadeBlur(SoftStart, Soft, Sharp, duration, () =>
    {
        // Comes before the callback, so that an effect which the callback attaches is not switched
        // off again.
        DetachEffect();
        onFinished?.Invoke();
    });

    protected override void OnCreated()
    {
        Camera = this.GetComponent<Camera>()!;
        material = new Material(Shader.Find("Velmo/ScenarioColor"));
        scenarioEffector = this.GetComponent<ScenarioPostEffector>()!;
        scenarioEffector.Enabled = false;
        // Gives the effector a material before anything can enable it.
        scenarioEffector.SetColorMaterial(material);
    }

    /// <summary>Shorter than a second, it arrives before its time is over and waits there; longer, it never arrives.</summary>
    private void FadeBlur(float start, float from, float to, float duration, Action? onFinished)
    {
        float fadeValue = 0;
        AttachBlur(BlurIterations, start, BlurDownSample);
        // An older fade would go on writing its own spread over the new one.
        fadeTweener?.Kill();
        fadeTweener = Motion.To(() => fadeValue, Show, 1, duration).On(SceneObject).OnFinish(onFinished);

        void Show(float value)
        {
            fadeValue = value;
            // The value runs to 1 but is divided by the duration. With 0.5 seconds the blur is
            // complete at value 0.5; with 2 seconds the ratio ends at 0.5, and a fade from 0.2 to
            // 2.25 stops at 1.225.
            scenarioEffector.SetBlurParam(BlurIterations, float.Lerp(from, to, Math.Clamp(value / duration, 0, 1)), BlurDownSample);
        }
    }

    private void SetTone(Vector4 monochrome, Vector4 ratio, float influence, float light)
    {
        material.Values.Set("_Monochhrome", monochrome);
        material.Values.Set("_ToneRatio", ratio);
        material.Values.Set("_Influence", influence);
        material.Values.Set("_Light", light);
        // Also sets the effector's type back to colour after a blur.
        scenarioEffector.SetColorMaterial(material);
    }
}
