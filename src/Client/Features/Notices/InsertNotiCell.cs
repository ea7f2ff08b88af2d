/*
 * Plays one notice from start to end: Play resets the tweens, fits the text to its box, slides it
 * in, waits and slides it out. The steps are timed by delays worked out from the position tweens,
 * so a fade that lasts longer than its slide is not waited for.
 */
namespace Velmo;

/// <summary>One line that slides in, stays for a moment and slides out.</summary>
public sealed class InsertNotiCell : Component
{
    /// <summary>Of a text that has room.</summary>
    private const float LetterSize = 28;

    [Part] private readonly TweenPosition inTweenPos = null!;
    [Part] private readonly TweenPosition outTweenPos = null!;
    [Part] private readonly TweenAlpha inOutTweenAlpha = null!;
    [Part] private readonly CustomText notiText = null!;

    /// <summary>Seconds that it stays.</summary>
    public float WaitSec { get; set; } = 3;

    public void Initialize()
    {
        inTweenPos.ToTween(0);
        outTweenPos.ToTween(0);
        inOutTweenAlpha.ToTween(0);
    }

    /// <summary>Ends when it has gone.</summary>
    public async Task Play(string text)
    {
        Initialize();
        (notiText.Content, notiText.FontSize) = (text, LetterSize);
        // PreferredWidth has to be measured at the full size, which is why that is set first. A
        // text twice as wide as its box gets 28 * 0.5 = 14, and a short one stays at 28.
        notiText.FontSize = LetterSize * Math.Min(1, notiText.RectTransform.Size.X / notiText.PreferredWidth);
        SoundManager.Instance.PlaySEOneShot("SE_REWARD_DIALOG_OPEN");
        await Slide(inTweenPos, TweenBase.PlayDirection.Forward);
        await Frames.Delay((int)(WaitSec * 1000));
        await Slide(outTweenPos, TweenBase.PlayDirection.Back);
    }

    /// <summary>
    /// One alpha tween serves both slides, forward for the first and back for the second, while
    /// each position tween runs forward.
    /// </summary>
    private FrameAwaitable Slide(TweenPosition tween, TweenBase.PlayDirection fade)
    {
        tween.Play(TweenBase.PlayDirection.Forward);
        inOutTweenAlpha.Play(fade);
        return Frames.Delay((int)((tween.Delay + tween.Duration) * 1000));
    }
}
