/*
 * Takes one caption from its entrance to its exit. Play starts the first animation and the routine
 * Show, which waits on playStatus; events in the clips of TelopAnimation call the two OnFinish
 * methods, and these move playStatus on. In between, the caption stays until a tap, fast reading
 * or the automatic time ends it.
 */
using System.Collections;

namespace Velmo;

/// <summary>A caption that lies across five strings until the reader taps, or until it is read by itself.</summary>
public sealed class ScenarioTelopPlayer : Component
{
    private const float ReadingTime = 2, FastSpeed = 1.5f;

    [Part] private readonly SceneObject tapButton = null!;
    [Part] private readonly CustomText telopText = null!;
    private Animator animator = null!;
    private bool isTaped;
    private PlayStatus playStatus;

    private enum PlayStatus
    {
        None = 0,
        Start = 1,
        Wait = 2,
        End = 3,
    }

    public bool IsAuto { get; set; }

    /// <summary>The story is read fast.</summary>
    public bool IsSkip
    {
        get;
        set
        {
            field = value;
            // Needs the animator, so IsSkip can be set only after OnCreated.
            animator.Speed = value ? FastSpeed : 1;
        }
    }

    public void Initialize()
    {
        SceneObject.SetActive(false);
        tapButton.SetActive(false);
        (isTaped, playStatus) = (false, PlayStatus.None);
    }

    public void Play(string text, Action? onFinished)
    {
        telopText.Content = text;
        playStatus = PlayStatus.Start;
        // Initialize and Hide switch the object off, so it is switched on before the animation and
        // the routine start on it.
        SceneObject.SetActive(true);
        animator.Play(TelopAnimation.Start);
        StartRoutine(Show(onFinished));
    }

    public void OnClickTapArea()
    {
        isTaped = true;
        tapButton.SetActive(false);
    }

    public void OnFinishStartAnimation() => playStatus = PlayStatus.Wait;

    public void OnFinishEndAnimation() => playStatus = PlayStatus.None;

    public void Hide() => SceneObject.SetActive(false);

    protected override void OnCreated() => animator = this.GetComponent<Animator>()!;

    private IEnumerator Show(Action? onFinished)
    {
        yield return Wait.Until(() => playStatus != PlayStatus.Start);
        // A tap noted before the entrance was over does not count.
        isTaped = false;
        tapButton.SetActive(true);
        // Time adds up only while IsAuto is set, so otherwise just a tap or IsSkip ends the loop.
        for (float time = 0; !isTaped && !IsSkip && time < ReadingTime; time += IsAuto ? Time.DeltaTime : 0) yield return null;

        tapButton.SetActive(false);
        playStatus = PlayStatus.End;
        animator.Play(TelopAnimation.End);
        yield return Wait.Until(() => playStatus == PlayStatus.None);
        onFinished?.Invoke();
        Hide();
    }
}
