using System.Collections;

namespace Velmo;

/// <content>One step after another, and several at once where the episode wants it.</content>
public sealed partial class ScenarioPlayer
{
    private const float LastPause = 0.25f;

    /// <summary>Longer than any pause that somebody has meant. A damaged episode ends all the same.</summary>
    private const float LongestPause = 60;

    /// <summary>Who reads by themselves goes on doing so in the next episode.</summary>
    private static bool cachedAutoMode;

    /// <summary>What runs each of the steps that have begun and not ended.</summary>
    private readonly Dictionary<ScenarioSnippet, Routine?> executeSnippets = [];

    private bool inputtedWaitSkip;

    /// <summary>The place of the step that comes next.</summary>
    public int CurrentSequenceId { get; private set; }

    /// <summary>What was begun last.</summary>
    public ScenarioSnippet? CurrentSnippet { get; private set; }

    /// <summary>From the first step until the story has ended or was skipped.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Something is shaken or waited for that a tap cuts short.</summary>
    private event Action? WaitSkipped;

    private bool IsFast => menu.IsSkipMode;

    private bool IsAskedToSkip => allSkipDialog.IsAlive() || menu.IsAllSkip;

    /// <summary>Asked whether to skip, or among the old lines. Nothing new begins meanwhile, nor does the story end.</summary>
    private bool IsReaderAway => IsAskedToSkip || talkLogWindow.IsOpen;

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
        yield return PlaySnippets();
        yield return WaitForSnippets();
        StopScenarioEffectAll(isForceStop: true);
        yield return WaitTime(LastPause);
        while (IsReaderAway) yield return null;
        IsPlaying = false;
        CleanupEffectObject();
        cachedAutoMode = menu.IsAutoMode;
        // Whoever hears of the end may begin another story at once.
        (string story, Action? onStoryEnd) = (CurrentSceneData.ScenarioId, OnStoryEnd);
        Safely.Run(onFinishedScenraio);
        AdjustManager.Instance.TrackEvent(AdjustManager.EVENT_STORY_END, "scenario", story);
        onStoryEnd?.Invoke();
    }

    private IEnumerator PlaySnippets()
    {
        while (CurrentSequenceId < CurrentSceneData.Snippets.Length)
        {
            ScenarioSnippet snippet = CurrentSceneData.Snippets[CurrentSequenceId];
            if (snippet.ProgressBehavior == ScenarioSnippet.ProgressType.WaitFinished) yield return WaitForSnippets();
            while (IsReaderAway) yield return null;
            if (!executeSnippets.TryAdd(snippet, null)) LogUtility.LogError("ERROR snippet is already register!! sequenceId:{0}", CurrentSequenceId);
            CurrentSnippet = snippet;
            Safely.Run(() => OnChangeCurrentSnippet?.Invoke(snippet));
            CurrentSequenceId++;
            Routine running = StartRoutine(Execute(snippet));
            if (executeSnippets.ContainsKey(snippet)) executeSnippets[snippet] = running;
        }
    }

    /// <summary>A step ends whatever goes wrong in it: the log tells, and the story goes on.</summary>
    private IEnumerator Execute(ScenarioSnippet snippet)
    {
        try
        {
            yield return ActionOf(snippet);
        }
        finally
        {
            executeSnippets.Remove(snippet);
        }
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

    private IEnumerator WaitForSnippets()
    {
        while (executeSnippets.Count > 0) yield return null;
    }

    private void StopSnippets()
    {
        foreach (Routine? running in executeSnippets.Values.ToArray()) StopRoutine(running);
        executeSnippets.Clear();
        StopBesideTalk();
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
        seconds = Math.Min(seconds, LongestPause);
        for (float time = 0; time < seconds && !IsFast && !(enableTapSkip && inputtedWaitSkip); time += Time.DeltaTime) yield return null;
    }

    /// <summary>Neither fast reading nor taps shorten it.</summary>
    private static IEnumerator WaitTime(float seconds)
    {
        seconds = Math.Min(seconds, LongestPause);
        for (float time = 0; time < seconds; time += Time.DeltaTime) yield return null;
    }
}
