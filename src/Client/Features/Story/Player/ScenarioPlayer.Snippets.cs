using System.Collections;

namespace Velmo;

/// <content>One step after another, and several at once where the episode wants it.</content>
public sealed partial class ScenarioPlayer
{
    private const float LastPause = 0.25f;

    /// <summary>Who reads by themselves goes on doing so in the next episode.</summary>
    private static bool cachedAutoMode;

    /// <summary>What runs each of the steps that have begun and not ended.</summary>
    private readonly Dictionary<ScenarioSnippet, Routine?> executeSnippets = [];

    private bool inputtedWaitSkip;

    /// <summary>The place of the step that comes next.</summary>
    public int CurrentSequenceId { get; private set; }

    /// <summary>What was begun last.</summary>
    public ScenarioSnippet? CurrentSnippet { get; private set; }

    /// <summary>Something is shaken or waited for that a tap cuts short.</summary>
    private event Action? WaitSkipped;

    private bool IsFast => menu.IsSkipMode;

    /// <summary>The reader has tapped on the story.</summary>
    public void OnClickWaitSkip()
    {
        inputtedWaitSkip = true;
        Action? skipped = WaitSkipped;
        WaitSkipped = null;
        skipped?.Invoke();
    }

    private IEnumerator PlayCore()
    {
        while (CurrentSequenceId < CurrentSceneData.Snippets.Length)
        {
            ScenarioSnippet snippet = CurrentSceneData.Snippets[CurrentSequenceId];
            if (snippet.ProgressBehavior == ScenarioSnippet.ProgressType.WaitFinished) yield return WaitForSnippets();
            CurrentSnippet = snippet;
            CurrentSequenceId++;
            executeSnippets[snippet] = null;
            Routine running = StartRoutine(Execute(snippet));
            if (executeSnippets.ContainsKey(snippet)) executeSnippets[snippet] = running;
        }

        yield return WaitForSnippets();
        StopScenarioEffectAll(isForceStop: true);
        yield return Wait.Seconds(LastPause);
        CleanupEffectObject();
        cachedAutoMode = menu.IsAutoMode;
        onFinishedScenraio?.Invoke();
        AdjustManager.Instance.TrackEvent(AdjustManager.EVENT_STORY_END, "scenario", CurrentSceneData.ScenarioId);
        OnStoryEnd?.Invoke();
    }

    /// <summary>A step ends whatever goes wrong in it, and the story goes on.</summary>
    private IEnumerator Execute(ScenarioSnippet snippet)
    {
        yield return StartRoutine(ActionOf(snippet));
        executeSnippets.Remove(snippet);
    }

    private IEnumerator ActionOf(ScenarioSnippet snippet)
    {
        ScenarioSceneData scene = CurrentSceneData;
        int index = snippet.ReferenceIndex;
        return snippet.Action switch
        {
            ScenarioSnippet.ActionType.Talk => Talk(snippet, scene.TalkData[index]),
            ScenarioSnippet.ActionType.CharacerLayout => Place(snippet, scene.LayoutData[index]),
            ScenarioSnippet.ActionType.CharacterMotion => ChangeMotion(snippet, scene.LayoutData[index]),
            ScenarioSnippet.ActionType.SpecialEffect => PlayEffect(snippet, scene.SpecialEffectData[index]),
            ScenarioSnippet.ActionType.Sound => PlaySound(snippet, scene.SoundData[index]),
            ScenarioSnippet.ActionType.InputName => AskForName(snippet),
            _ => WaitDelaySnippet(snippet, enableTapSkip: false),
        };
    }

    private Wait WaitForSnippets() => Wait.Until(() => executeSnippets.Count == 0);

    private void StopSnippets()
    {
        foreach (Routine? running in executeSnippets.Values) StopRoutine(running);
        executeSnippets.Clear();
        CurrentSequenceId = 0;
        WaitSkipped = null;
    }

    /// <summary>Who reads fast waits for nothing.</summary>
    private IEnumerator WaitDelaySnippet(ScenarioSnippet snippet, bool enableTapSkip)
    {
        inputtedWaitSkip = false;
        return WaitDelay(snippet.Delay, enableTapSkip);
    }

    private IEnumerator WaitDelay(float seconds, bool enableTapSkip)
    {
        for (float time = 0; time < seconds && !IsFast && !(enableTapSkip && inputtedWaitSkip); time += Time.DeltaTime) yield return null;
    }

    /// <summary>Neither fast reading nor taps shorten it.</summary>
    private static IEnumerator WaitTime(float seconds)
    {
        for (float time = 0; time < seconds; time += Time.DeltaTime) yield return null;
    }
}
