using System.Collections;

namespace Velmo.UI;

/// <summary>Writes a text a few characters at a time. Clear it before a new one.</summary>
public sealed class UITextTypingPlayer : Component
{
    private Component? executor;
    private Routine? playCoroutine;

    public enum State
    {
        Ready = 0,
        Play = 1,
    }

    public State CurrentState { get; private set; }

    /// <summary>Where it writes; the text on its own object until it is set.</summary>
    public CustomText? Target { get; set; }

    public CustomText CustomText => Target ??= this.GetComponent<CustomText>()!;

    public float StartDelay { get; set; }

    /// <summary>Seconds from step to step.</summary>
    public float Interval { get; set; } = 0.1f;

    /// <summary>Characters in a step.</summary>
    public int WordStepCount { get; set; } = 1;

    public void Play(string text, Action? onFinished = null) => Play(ScreenManager.Instance, text, onFinished);

    /// <param name="executor">On whose object it runs: when that is hidden, it ends.</param>
    public void Play(Component executor, string text, Action? onFinished = null)
    {
        if (this.executor.IsAlive()) SystemUtility.StopCoroutine(this.executor, playCoroutine);
        this.executor = executor;
        playCoroutine = executor.StartRoutine(PlayCore(text, onFinished));
    }

    public void Clear() => CustomText.Content = "";

    public IEnumerator PlayCore(string text, Action? onFinished)
    {
        CurrentState = State.Play;
        int shown = 0;
        yield return SystemUtility.WaitForSeconds(StartDelay);
        while (CustomText.Content.Length != text.Length)
        {
            for (float waited = 0; waited < Interval; waited += Time.DeltaTime) yield return null;
            shown = Math.Min(shown + Math.Max(WordStepCount, 1), text.Length);
            // The two halves of a character come together.
            if (shown < text.Length && char.IsLowSurrogate(text[shown])) shown++;
            CustomText.Content = text[..shown];
            yield return null;
        }

        CurrentState = State.Ready;
        playCoroutine = null;
        onFinished?.Invoke();
    }
}
