/*
 * Moves CurrentColor over time, to one colour with a tween or through a table of colours with a
 * routine. Both ways kill the running tween and switch the target on before they begin, and both
 * end in Finish, which resets CurrentState, hides a transparent target and calls back. Play
 * without delay and duration needs neither tween nor Finish: it sets the colour and calls back
 * within the call. A table in Loop or PingPong style does not reach Finish by itself.
 */
using System.Collections;
using Kt;

namespace Velmo;

public sealed partial class ColorFader
{
    private SingleFade? singleFade;
    private Routine? tableFade;

    public State CurrentState { get; private set; }

    /// <summary>Where the running fade of all channels ends.</summary>
    public Color FadeTargetColor { get; private set; }

    /// <summary>
    /// Asks the tween and the routine, not CurrentState: after Stop the state is None, while a
    /// table still under way counts as playing.
    /// </summary>
    public bool IsPlayFading => singleFade?.State == TweenState.Running || tableFade is { IsDone: false };

    /// <summary>Takes a colour at once.</summary>
    public void Set(Color targetColor)
    {
        singleFade?.Kill();
        ShowTarget();
        CurrentColor = targetColor;
    }

    public void Play(Color targetColor, float delay, float duration, Action? onFinish)
    {
        if (delay > 0 || duration > 0) FadeTargetColor = targetColor;
        Play(targetColor, delay, duration, isAlphaOnly: false, onFinish);
    }

    /// <summary>Like <see cref="Play(Color, float, float, Action?)"/>, for the opacity alone.</summary>
    public void PlayAlpha(float targetAlpha, float delay, float duration, Action? onFinish) =>
        Play(CurrentColor.WithAlpha(targetAlpha), delay, duration, isAlphaOnly: true, onFinish);

    /// <summary>Goes through colours one after another. It ends when the fader is hidden.</summary>
    public void PlayColorTable(Color[] targetColors, float delay, float oneFadeDuration, Style style, Action? onFinish)
    {
        singleFade?.Kill();
        ShowTarget();
        CurrentState = State.Fading;
        // Throws on an empty table, so at least one colour is needed.
        FadeTargetColor = targetColors[^1];
        tableFade = StartRoutine(FadeTable(targetColors, delay, oneFadeDuration, style, onFinish));
    }

    public void PlayColorTable(Action? onFinish) =>
        PlayColorTable(DefaultColorTable, DefaultDelay, DefaultDuration, DefaultStyle, onFinish);

    /// <summary>Stays at the colour that it has reached. A running table of colours goes on.</summary>
    public void Stop()
    {
        singleFade?.Kill();
        CurrentState = State.None;
    }

    private void Play(Color target, float delay, float duration, bool isAlphaOnly, Action? onFinish)
    {
        singleFade?.Kill();
        ShowTarget();
        if (delay > 0 || duration > 0)
        {
            CurrentState = State.Fading;
            (singleFade ??= new SingleFade(this)).Start(target, delay, duration, isAlphaOnly, onFinish);
            return;
        }

        // Set before the callback, which may start a new fade: set afterwards, it would overwrite
        // the Fading of that one.
        CurrentState = State.None;
        CurrentColor = target;
        SystemUtility.SafeCallback(onFinish);
    }

    private IEnumerator FadeTable(Color[] colors, float delay, float oneFadeDuration, Style style, Action? onFinish)
    {
        if (delay > 0) yield return SystemUtility.WaitForSeconds(delay);
        int direction = 1, index = 0, length = colors.Length;
        while (true)
        {
            for (int i = 0; i < length; i++, index += direction)
            {
                Color from = CurrentColor;
                for (float time = 0; time < oneFadeDuration; time += Time.DeltaTime)
                {
                    CurrentColor = Color.Lerp(from, colors[index], time / oneFadeDuration);
                    yield return null;
                }

                // The loop ends before the blend is full: with 0.5 seconds and frames of 0.2 it
                // draws 0, 0.4 and 0.8, and this line completes it.
                CurrentColor = colors[index];
            }

            if (style == Style.Once) break;
            if (style == Style.PingPong && colors.Length > 1)
            {
                // The colour at the turn is not shown twice.
                direction = -direction;
                // With three colours the first pass shows 0, 1, 2. Then index is 2 - 1 = 1 and
                // length 2, which gives 1, 0; the next turn starts at 0 + 1 and gives 1, 2.
                index = (direction < 0 ? colors.Length - 1 : 0) + direction;
                length = colors.Length - 1;
            }
            else
            {
                index = 0;
            }

            // A table without duration would never let the frame end.
            if (oneFadeDuration <= 0) yield return null;
        }

        Finish(onFinish);
    }

    private void Finish(Action? onFinish)
    {
        CurrentState = State.None;
        // Comes before the callback, too: a fade started there from opacity 0 would otherwise have
        // its target switched off again.
        HideTransparent();
        SystemUtility.SafeCallback(onFinish);
    }

    /// <summary>Each fader uses one again and again: people in town come and go for hours.</summary>
    private sealed class SingleFade(ColorFader fader) : Tween
    {
        private Color from, to, color;
        private bool isAlphaOnly;
        private Action? onFinish;

        protected internal override bool HasTarget => fader.IsAlive();

        /// <summary>
        /// The fade begins from the colour at this call, not from the one at the end of the delay.
        /// </summary>
        public void Start(Color to, float delay, float duration, bool isAlphaOnly, Action? onFinish)
        {
            (from, this.to, this.isAlphaOnly, this.onFinish) = (fader.CurrentColor, to, isAlphaOnly, onFinish);
            (this.delay, this.duration) = (delay, duration);
            Start();
        }

        protected override void UpdateValue(float progress) => color = Color.Lerp(from, to, progress);

        protected override void OnValueChanged()
        {
            // Nothing is written during the delay. For the opacity alone, red, green and blue are
            // read afresh, so a tint set meanwhile through CurrentColor stays.
            if (deltaTime >= delay) fader.CurrentColor = isAlphaOnly ? fader.CurrentColor.WithAlpha(color.A) : color;
        }

        protected override void OnComplete() => fader.Finish(onFinish);
    }
}
