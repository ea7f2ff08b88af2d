/*
 * Shows a unit's card with one face for each of its characters who talked, and moves the earned
 * experience into the rank gauge. The owner calls Setup, then runs Play, AbsorbExp and Close in
 * that order; a card can be set up again for a later talk. AbsorbExp starts one Absorb routine per
 * face, and the first face to arrive starts the single FillGauge routine. That routine is kept in
 * gaugeAnimation, which AbsorbExp waits for.
 */
using System.Collections;

namespace Velmo;

/// <summary>A unit whose people have talked. What each brings along flows into the unit's rank.</summary>
public sealed class AreaExpUnitCell : Component
{
    private const float ScaleTime = 0.2f, Step = 0.1f, FillTime = 0.5f;
    private const float ElementWidth = 84, OtherWidth = 450, WidthAlone = 398;
    private static readonly Vector2 gaugePosition = new(-176, -20);
    private static readonly Curve gaugeAnimationCurve = Curve.Parse("0:0 0.5:0.7 1:1");

    [Part] private readonly AreaExpUnitInformationSetter unitInfoSetter = null!;
    [Part] private readonly SceneObject expElemetRoot = null!;
    [Part] private readonly TweenScale contentTweenScale = null!;
    private readonly List<AreaExpUnitExpElement> elements = [];
    private ViewData data;
    private Routine? gaugeAnimation;

    private UpdateExpResult Gain => data.UnitExpResult.expResult!;

    /// <summary>
    /// Needs at least one character and a non-null expResult, both checked by the screen's
    /// CreateCell: AbsorbExp takes the last face, and Gain suppresses the null warning. The width
    /// follows the number of faces, so two give 450 + 2 * 84 = 618.
    /// </summary>
    public void Setup(ViewData viewData)
    {
        data = viewData;
        // A finished routine left from the previous use would make Absorb skip the new fill and
        // let AbsorbExp end too early.
        gaugeAnimation = null;
        ClearElements();
        Transform.LocalScale = Vector3.Zero;
        ((RectTransform)Transform).Size = new Vector2(OtherWidth + ElementWidth * data.Characters.Count, ((RectTransform)Transform).Size.Y);
        unitInfoSetter.SetupStatus(data.UnitExpResult.UnitType, Gain.beforeLevel, Gain.beforeTotalExp);
        for (int i = 0; i < data.Characters.Count; i++)
        {
            AreaExpUnitExpElement element = Templates.Create<AreaExpUnitExpElement>(expElemetRoot);
            ((RectTransform)element.Transform).AnchoredPosition += new Vector2(ElementWidth * i, 0);
            // Only the last face carries the gain, so the unit's sum appears once: totals of 100
            // before and 130 after give three faces 0, 0 and 30.
            element.Setup(data.Characters[i].id, i == data.Characters.Count - 1 ? Gain.afterTotalExp - Gain.beforeTotalExp : 0, i);
            elements.Add(element);
        }
    }

    public void ClearElements()
    {
        foreach (AreaExpUnitExpElement element in elements) element.SceneObject.Destroy();
        elements.Clear();
    }

    /// <summary>The card comes, then one face after another: a routine.</summary>
    public IEnumerator Play()
    {
        Transform.ScaleTo(1, ScaleTime).With(Ease.OutBack);
        yield return Wait.Seconds(Step);
        foreach (AreaExpUnitExpElement element in elements)
        {
            element.Show();
            yield return Wait.Seconds(Step);
        }
    }

    /// <summary>Everybody flies into the gauge, which fills: a routine.</summary>
    public IEnumerator AbsorbExp()
    {
        bool isClosed = false;
        // The other faces were set up with 0 and never opened a bar, so closing the last is
        // enough. If the gain is 0 too, the callback comes at once.
        elements[^1].CloseExp(() => isClosed = true);
        yield return Wait.Until(() => isClosed);
        foreach (AreaExpUnitExpElement element in elements)
        {
            StartRoutine(Absorb(element));
            yield return Wait.Seconds(Step);
        }

        yield return Wait.Until(() => gaugeAnimation is { IsDone: true });
    }

    public Motion Close() => Transform.ScaleTo(0, ScaleTime).With(Ease.InSine);

    private IEnumerator Absorb(AreaExpUnitExpElement element)
    {
        yield return element.PlayAddExpAnimation(gaugePosition);
        contentTweenScale.Play(TweenBase.PlayDirection.Forward);
        // Faces set off 0.1 s apart while the fill takes 0.5 s, so later ones find it started and
        // add only the scale tween.
        if (gaugeAnimation is not null) yield break;
        gaugeAnimation = StartRoutine(FillGauge());
        var card = (RectTransform)Transform;
        card.ResizeTo(card.Size with { X = WidthAlone }, FillTime);
    }

    private IEnumerator FillGauge()
    {
        int highest = LevelUtility.GetLvMax(MasterLevel.LEVEL_TYPE_UNIT);
        for (float time = 0; time < FillTime; time += Time.DeltaTime)
        {
            // The rank is worked out from each intermediate total, so it can step up during the
            // fill. Half way through, the curve is at 0.7, which puts a gain from 100 to 130 at
            // about 121.
            int exp = (int)float.Lerp(Gain.beforeTotalExp, Gain.afterTotalExp, gaugeAnimationCurve.At(time / FillTime));
            unitInfoSetter.SetupStatus(data.UnitExpResult.UnitType, LevelUtility.GetLvFromExp(MasterLevel.LEVEL_TYPE_UNIT, highest, exp), exp);
            yield return null;
        }

        // The loop stops before time / FillTime is drawn at 1, so the exact final values are set
        // here.
        unitInfoSetter.SetupStatus(data.UnitExpResult.UnitType, Gain.afterLevel, Gain.afterTotalExp);
    }

    /// <param name="Characters">Those of the unit who have talked.</param>
    public readonly record struct ViewData(UnitUpdateExpResult UnitExpResult, List<MasterGameCharacter> Characters);
}
