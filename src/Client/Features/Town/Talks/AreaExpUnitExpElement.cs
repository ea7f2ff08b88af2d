using System.Collections;

namespace Velmo;

/// <summary>Somebody who has talked. Below the last of a unit hangs what all of them have earned.</summary>
public sealed class AreaExpUnitExpElement : AreaExpElementBase
{
    private const float ShowTime = 0.2f, FlightTime = 0.25f, FlightHeight = 24;

    /// <summary>How far off the straight way one is, from its start to its end.</summary>
    private static readonly Curve absoluteCurve = Curve.Parse("0:0 0.5:1 1:0");

    [Part] private readonly UIPartsCharacterIcon characterIcon = null!;
    [Part] private readonly ParticleSystem starParticle = null!;
    [Part] private readonly SceneObject sparkParticleObject = null!;
    private int myIndex;

    public void Setup(int characterId, int exp, int index)
    {
        myIndex = index;
        characterIcon.Setup(characterId, UIPartsCharacterIcon.Size.AreaExp);
        SetupExp(exp);
        sparkParticleObject.SetActive(false);
        Transform.LocalScale = Vector3.Zero;
    }

    public void Show() => Transform.ScaleTo(1, ShowTime).OnFinish(OpenExp);

    /// <summary>Flies into the gauge: a routine. Every second one passes below.</summary>
    public IEnumerator PlayAddExpAnimation(Vector2 targetPosition)
    {
        var place = (RectTransform)Transform;
        Vector2 start = place.AnchoredPosition;
        float side = FlightHeight * (myIndex % 2 == 0 ? 1 : -1);
        starParticle.Play();
        Transform.ScaleTo(0, FlightTime).With(Ease.InSine);
        for (float time = 0; time < FlightTime; time += Time.DeltaTime)
        {
            float way = Easing.At(Ease.OutQuad, time / FlightTime);
            place.AnchoredPosition = Vector2.Lerp(start, targetPosition, way) + new Vector2(0, absoluteCurve.At(way) * side);
            yield return null;
        }

        place.AnchoredPosition = targetPosition;
        starParticle.Stop();
        sparkParticleObject.SetActive(true);
    }
}
