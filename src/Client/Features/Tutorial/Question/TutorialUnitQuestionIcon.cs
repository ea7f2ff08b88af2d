/*
 * Shows one unit's note and the answer below it, and plays what happens when it is chosen. The
 * screen calls Initialize before each question and then ShowQuestion, which draws two threads,
 * fades in the answer and only then allows taps. OnClick passes the icon to OnClickIcon, and the
 * screen replies with StartDecision, which plucks the note, sends it to the centre and reports
 * back. Taps and the answer's fade belong together: the end of the fade turns taps on, so whoever
 * stops the fade also keeps them off.
 */
using System.Collections;

namespace Velmo;

/// <summary>The note of a unit, and its answer, which hangs from it on a thread.</summary>
public sealed class TutorialUnitQuestionIcon : Component
{
    private const float ThreadTime = 0.25f, ThreadDelay = 0.05f, AnswerTime = 0.5f, EffectTime = 3;

    /// <summary>
    /// Joints of the two threads: the first runs from -50 down to -76, the second goes on from
    /// there to -104.
    /// </summary>
    private static readonly Vector2[] linePoints = [new(0, -50), new(0, -76), new(0, -104)];

    [Part] private readonly CustomRawImage iconImage = null!;
    [Part] private readonly Line lineRenderer = null!, lineRenderer2 = null!;
    [Part] private readonly CustomRawImage questionImage = null!;
    [Part] private readonly CustomButton button = null!;
    [Part] private readonly TweenPosition imageTween = null!;
    [Part] private readonly ParticleSystem[] iconParticles = null!;

    public UnitType Unit { get; set; }

    public bool TapEnable { get => button.Enabled; set => button.Enabled = value; }

    public Action<TutorialUnitQuestionIcon>? OnClickIcon { get; set; }

    private static string Bundle => AssetBundleNames.TUTORIAL_UNIT_SELECT_BUNDLE_NAME;

    public void Initialize()
    {
        Motion.KillAll(iconImage.Transform);
        TapEnable = false;
        foreach (Line line in (Line[])[lineRenderer, lineRenderer2])
        {
            // FadeLine leaves the threads transparent after an answer, so they need their opacity
            // back before they are let down again.
            line.Color = line.Color.WithAlpha(1);
            line.SceneObject.SetActive(false);
        }

        Motion.KillAll(questionImage);
        questionImage.Color = Color.White.WithAlpha(0);
        iconImage.Transform.LocalPosition = Vector3.Zero;
        iconImage.Transform.LocalScale = Vector3.One;
    }

    public void Setup()
    {
        int number = TutorialUnits.NumberOf(Unit);
        // NumberOf gives zero for a unit without a number, and the picture is then left as it is.
        if (number > 0) iconImage.GetComponent<UITextureLoader>()!.Load(Bundle, $"icon_tutorial_{number}");
    }

    /// <summary>One after the other lets down a thread, and the answer appears at its end.</summary>
    /// <param name="answer">The picture of the answer.</param>
    public IEnumerator ShowQuestion(string answer)
    {
        questionImage.GetComponent<UITextureLoader>()!.Load(Bundle, answer);
        // The wait grows with the enum's value: a unit of value 2 starts after 0.1 seconds, needs
        // twice 0.25 for its threads and 0.5 for the fade, and can be tapped after about 1.1
        // seconds.
        yield return Wait.Seconds((int)Unit * ThreadDelay);
        yield return LetDown(lineRenderer, linePoints[0], linePoints[1]);
        yield return LetDown(lineRenderer2, linePoints[1], linePoints[2]);
        questionImage.FadeTo(1, AnswerTime).OnFinish(() => TapEnable = true);
    }

    public void StartImageSwing() => imageTween.Play(TweenBase.PlayDirection.Forward);

    public void StopImageSwing()
    {
        imageTween.Stop();
        imageTween.Transform.LocalPosition = Vector3.Zero;
    }

    /// <summary>The note is plucked, and flies to where all of them look.</summary>
    public IEnumerator StartDecision(Vector3 targetPosition, Action<TutorialUnitQuestionIcon> onFinish)
    {
        // The swing has to end first, since the flight below moves the same transform.
        StopImageSwing();
        EmitDecideEffect(iconImage.Transform.Position);
        Motion pluck = iconImage.Transform.ScaleTo(1.15f, 0.25f).With(Ease.InOutQuad).Loop(2, LoopKind.ToAndFro);
        // The pluck and the growing in flight both scale the note, so the second waits until the
        // first is over.
        yield return Wait.Until(() => pluck.IsOver);
        imageTween.Transform.MoveTo(targetPosition, 1).With(Ease.InOutQuad);
        iconImage.FadeTo(0, 0.35f).After(0.65f);
        iconImage.Transform.ScaleTo(1.35f, 0.5f).After(0.5f);
        // The flight and the note's fade both end after one second. The callback comes at 0.85, so
        // the centre begins to change shortly before the note lands.
        yield return Wait.Seconds(0.85f);
        FadeQuestion(0, 1, 0);
        onFinish(this);
    }

    public void EmitDecideEffect(Vector3 posotion)
    {
        int number = TutorialUnits.NumberOf(Unit);
        if (number == 0) return;
        SceneObject effect = Templates.Create($"Effects/tutorial/Prefab/fx_tut_icon_circle_{number}", SceneObject);
        effect.Transform.Position = posotion;
        // The effect removes itself after three seconds. The timer hangs on the effect, not on
        // this icon.
        Motion.Call(EffectTime, effect.Destroy).On(effect);
    }

    /// <summary>An answer that is still appearing can't be chosen any more.</summary>
    public void FadeQuestion(float target, float duration, float dellay)
    {
        Motion.KillAll(questionImage);
        questionImage.FadeTo(target, duration).After(dellay);
    }

    public void FadeLine(float target, float duration, float dellay)
    {
        lineRenderer.FadeTo(target, duration).After(dellay);
        lineRenderer2.FadeTo(target, duration).After(dellay);
    }

    public void FadeIcon(float target, float duration, float dellay)
    {
        iconImage.FadeTo(target, duration).After(dellay);
        Motion.Call(dellay, () =>
        {
            // The particles switch after the same delay as the fade: any target above zero starts
            // them, zero stops them.
            foreach (ParticleSystem particles in iconParticles)
                if (target > 0) particles.Play();
                else particles.Stop();
        }).On(this);
    }

    public void OnClick() => OnClickIcon?.Invoke(this);

    private static IEnumerator LetDown(Line thread, Vector2 from, Vector2 to)
    {
        thread.SceneObject.SetActive(true);
        thread.SetPoint(0, from);
        for (float time = 0; time < ThreadTime; time += Time.DeltaTime)
        {
            thread.SetPoint(1, Vector2.Lerp(from, to, time / ThreadTime));
            yield return null;
        }

        // The loop ends before the thread reaches its full length. At 0.1 seconds a frame it draws
        // 0, 0.4 and 0.8 of the way, and this line sets the rest.
        thread.SetPoint(1, to);
    }
}
