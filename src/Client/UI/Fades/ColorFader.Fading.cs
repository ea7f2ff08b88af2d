using System.Collections;

namespace Velmo;

public sealed partial class ColorFader
{
    private Routine? fadeCoroutine;
    private bool isStarting;

    public State CurrentState { get; private set; }

    /// <summary>Where the running fade of all channels ends.</summary>
    public Color FadeTargetColor { get; private set; }

    public bool IsPlayFading => isStarting || fadeCoroutine is { IsDone: false };

    /// <summary>Takes a colour at once.</summary>
    public void Set(Color targetColor)
    {
        StopRunning();
        ShowTarget();
        CurrentColor = targetColor;
    }

    public void Play(Color targetColor, float delay, float duration, Action? onFinish)
    {
        if (Prepare(delay, duration))
        {
            FadeTargetColor = targetColor;
            Start(coroutineExecutor!, Fade(CurrentColor, targetColor, delay, duration, isAlphaOnly: false, onFinish));
            return;
        }

        CurrentColor = targetColor;
        SystemUtility.SafeCallback(onFinish);
    }

    /// <summary>Like <see cref="Play"/>, for the opacity alone.</summary>
    public void PlayAlpha(float targetAlpha, float delay, float duration, Action? onFinish)
    {
        Color target = CurrentColor.WithAlpha(targetAlpha);
        if (Prepare(delay, duration))
        {
            Start(coroutineExecutor!, Fade(CurrentColor, target, delay, duration, isAlphaOnly: true, onFinish));
            return;
        }

        CurrentColor = target;
        SystemUtility.SafeCallback(onFinish);
    }

    /// <summary>Goes through colours one after another. It ends when the fader is hidden.</summary>
    public void PlayColorTable(Color[] targetColors, float delay, float oneFadeDuration, Style style, Action? onFinish)
    {
        StopRunning();
        ShowTarget();
        CurrentState = State.Fading;
        FadeTargetColor = targetColors[^1];
        Start(this, FadeTable(targetColors, delay, oneFadeDuration, style, onFinish));
    }

    public void PlayColorTable(Action? onFinish) =>
        PlayColorTable(DefaultColorTable, DefaultDelay, DefaultDuration, DefaultStyle, onFinish);

    /// <summary>Stays at the colour that it has reached. A running table of colours goes on.</summary>
    public void Stop()
    {
        StopRunning();
        CurrentState = State.None;
    }

    /// <summary>Whether there is anything to wait for.</summary>
    private bool Prepare(float delay, float duration)
    {
        StopRunning();
        ShowTarget();
        bool isTimed = delay > 0 || duration > 0;
        CurrentState = isTimed ? State.Fading : State.None;
        return isTimed;
    }

    private void Start(Component host, IEnumerator steps)
    {
        isStarting = true;
        fadeCoroutine = host.StartRoutine(steps);
        isStarting = false;
    }

    private void StopRunning() => coroutineExecutor?.StopRoutine(fadeCoroutine);

    private IEnumerator Fade(Color from, Color to, float delay, float duration, bool isAlphaOnly, Action? onFinish)
    {
        if (delay > 0) yield return SystemUtility.WaitForSeconds(delay);
        for (float time = 0; time < duration; time += Time.DeltaTime)
        {
            if (!this.IsAlive()) yield break;
            Write(Color.Lerp(from, to, time / duration));
            yield return null;
        }

        if (!this.IsAlive()) yield break;
        Write(to);
        Finish(onFinish);

        void Write(Color color) => CurrentColor = isAlphaOnly ? CurrentColor.WithAlpha(color.A) : color;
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

                CurrentColor = colors[index];
            }

            if (style == Style.Once) break;
            if (style == Style.PingPong && colors.Length > 1)
            {
                // The colour at the turn is not shown twice.
                direction = -direction;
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
        fadeCoroutine = null;
        CurrentState = State.None;
        HideTransparent();
        SystemUtility.SafeCallback(onFinish);
    }
}
