/*
 * Writes a question by giving the text its full content at once and raising VisibleLength by one
 * letter every 0.1 seconds. Play begins with Initialize, which stops a question still being
 * written, so two routines never count on the same text.
 */
using System.Collections;

namespace Velmo;

/// <summary>Writes a question letter by letter, each where it will stay.</summary>
public sealed class TutorialUnitQuestionTitle : Component
{
    private const float FadeTime = 0.2f, LetterTime = 0.1f;

    /// <summary>So many letters before the end the answers begin to come.</summary>
    private const int LettersLeft = 4;

    [Part] private readonly CanvasGroup fader = null!;
    [Part] private readonly CustomText viewText = null!;
    private Routine? typing;

    public void Initialize()
    {
        StopRoutine(typing);
        Motion.KillAll(fader);
        fader.Alpha = 0;
    }

    public void Play(string titleText, Action onFinished)
    {
        Initialize();
        fader.FadeTo(1, FadeTime);
        (viewText.Content, viewText.VisibleLength) = (titleText, 0);
        typing = StartRoutine(Write(titleText.Length, onFinished));
    }

    public void Hide(float duration) => fader.FadeTo(0, duration);

    private IEnumerator Write(int length, Action onFinished)
    {
        while (viewText.VisibleLength < length)
        {
            yield return Wait.Seconds(LetterTime);
            // Fires once, with four letters still hidden: at the 16th of 20. A text needs at least
            // five letters to get here.
            if (length - ++viewText.VisibleLength == LettersLeft) onFinished();
        }
    }
}
