/*
 * Drives one number of a result panel: Play starts a looped-through count with its sound, and a
 * delayed pop when the count is over. Both run as routines of this component, whose handles are
 * kept so that a later Play can stop them. Setup has to come first, as it names the sound and
 * prepares the number view.
 */
namespace Velmo;

/// <summary>A number that counts up with a sound, then pops.</summary>
public sealed class LiveResultNumberCountup : Component
{
    [Part] private readonly NumberViewBase numberView = null!;
    [Part] private readonly TweenScale numberTween = null!;
    [Part] private readonly TweenScale? titleTween = null;
    private string countUpSeName = "";
    /// <summary>
    /// Handle of the counting sound, put back to 0 once it has been stopped.
    /// </summary>
    private uint managedSeId;
    private Routine? counting;
    private Routine? popping;

    /// <summary>Seconds that it counts.</summary>
    public float CountupSec { get; set; } = 0.25f;

    public float NumberTweenDelay => numberTween.Delay;

    public float NumberTweenDuration => numberTween.Duration;

    public float PlayDuration => CountupSec + NumberTweenDelay + NumberTweenDuration;

    public void Setup(string countUpSeName)
    {
        this.countUpSeName = countUpSeName;
        numberView.Setup();
        titleTween?.ToTween(0);
    }

    /// <param name="skip">Shows the number at once, also when it is just counting.</param>
    public void Play(int num, bool skip, int beforeNum = 0)
    {
        // An earlier count or pop has to end first, or it would overwrite the new number.
        StopCounting();
        if (skip)
        {
            numberView.UpdateNumber(num);
            titleTween?.ToTween(1);
            numberTween.ToTween(0);
            return;
        }

        managedSeId = SoundManager.Instance.PlaySE(countUpSeName);
        // StopSound is handed over as the callback, so the sound does not depend on a fixed
        // length.
        counting = this.StartRoutine(numberView.Countup(beforeNum, num, CountupSec, StopSound));
        titleTween?.Play(TweenBase.PlayDirection.Forward);
        // The pop waits for the end of the count, but a 0 has nothing to count and pops at once.
        popping = SystemUtility.DelayCall(this, () => numberTween.Play(TweenBase.PlayDirection.Forward), num == 0 ? 0 : CountupSec);
    }

    /// <summary>
    /// A counter that is switched off while counting must not leave its sound behind.
    /// </summary>
    protected override void OnDisabled() => StopSound();

    private void StopCounting()
    {
        StopSound();
        this.StopRoutine(counting);
        this.StopRoutine(popping);
    }

    private void StopSound()
    {
        // This also runs on disabling, when the manager may already be gone.
        if (SoundManager.ExistsInstance) SoundManager.Instance.StopSE(managedSeId);
        managedSeId = 0;
    }
}
