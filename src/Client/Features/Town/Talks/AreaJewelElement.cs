/*
 * Shows the jewels earned by a talk as an icon with a number that rises, floats and flies to a
 * target. Setup puts it, scaled to nothing, at the start position; Show must come next, because it
 * measures the rise from there, and PlayAddJewelAnimation last. The caller runs both routines and
 * destroys the object afterwards.
 */
using System.Collections;

namespace Velmo;

/// <summary>Jewels that rise from whoever has talked and fly into the header.</summary>
public sealed class AreaJewelElement : AreaExpElementBase
{
    private const float ShowTime = 0.2f, RiseTime = 0.3f, FloatTime = 0.5f, FlightTime = 0.15f;
    private const float Rise = 280, Floating = 20, DegreesInAFrame = 3;
    private static readonly Curve startTweenCurve = Curve.Parse("0:0 0.4:0.75 1:1");

    [Part] private readonly ParticleSystem starParticle = null!;
    [Part] private readonly SceneObject lightParticle = null!;
    [Part] private readonly SceneObject ringtarParticle = null!;
    [Part] private readonly RectTransform iconTransform = null!;

    private RectTransform Place => (RectTransform)Transform;

    public void Setup(int num, Vector3 startPosition)
    {
        SetupExp(num);
        iconTransform.LocalScale = new Vector3(1.8f, 1.8f, 1);
        Transform.LocalScale = Vector3.Zero;
        Transform.Position = startPosition;
    }

    /// <summary>Rises and floats: a routine.</summary>
    public IEnumerator Show()
    {
        Transform.ScaleTo(1, ShowTime).OnFinish(OpenExp);
        Vector2 start = Place.AnchoredPosition;
        for (float time = 0; time < RiseTime; time += Time.DeltaTime)
        {
            Place.AnchoredPosition = start + new Vector2(0, Rise * startTweenCurve.At(time / RiseTime));
            yield return null;
        }

        // The floating swings from the top of the rise, so the base moves up by the same 280 that
        // the loop approached.
        start.Y += Rise;
        lightParticle.SetActive(true);
        for (float time = 0; time < FloatTime; time += Time.DeltaTime)
        {
            // 60 * 3 makes 180 degrees a second whatever the frame rate. Over 0.5 s that is a
            // quarter wave, from 0 up to about 20 above the top.
            Place.AnchoredPosition = start + new Vector2(0, Floating * MathF.Sin(float.DegreesToRadians(time * 60 * DegreesInAFrame)));
            yield return null;
        }
    }

    /// <summary>Flies away and is gone: a routine.</summary>
    /// <param name="target">In the world, asked in each frame: the header may still be on its way.</param>
    public IEnumerator PlayAddJewelAnimation(Func<Vector3> target)
    {
        bool isClosed = false;
        CloseExp(() => isClosed = true);
        // The flight waits until the number bar has closed. With 0 jewels no bar was opened and
        // CloseExp calls back at once.
        yield return Wait.Until(() => isClosed);
        iconTransform.ScaleTo(1, FlightTime).With(Ease.InSine);
        starParticle.Stop();
        Vector3 start = Transform.Position;
        for (float time = 0; time < FlightTime; time += Time.DeltaTime)
        {
            Transform.Position = Vector3.Lerp(start, target(), Easing.At(Ease.OutQuad, time / FlightTime));
            yield return null;
        }

        // The last frame of the loop falls short of the end, and the target may have moved since,
        // so it is asked once more.
        Transform.Position = target();
        ringtarParticle.SetActive(true);
        // Only the icon is hidden; the object itself stays until the screen's Play destroys it.
        iconTransform.SceneObject.SetActive(false);
        SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_AREA_EXP_C);
    }
}
