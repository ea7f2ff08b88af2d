/*
 * Turns taps, keys and menu buttons into a way of reading, and carries out the skipping of a whole
 * story. The menu holds the modes; the handlers here copy them to the talk window and then show or
 * hide the words. A skip goes from OnClickAllSkip through the dialog, and through the name dialog
 * if one is still to come, to ExecuteAllSkip. Meanwhile IsAskedToSkip keeps PlaySnippets from
 * beginning further steps.
 */
using System.Collections;

namespace Velmo;

/// <content>How the reader reads: page by page, by themselves, fast, without words on the picture, or not at all.</content>
public sealed partial class ScenarioPlayer
{
    private Common2ButtonDialog? allSkipDialog;

    /// <summary>A tap on the picture is one on the words as well.</summary>
    public void OnClickStory()
    {
        OnClickWaitSkip();
        telopPlayer?.OnClickTapArea();
        fullScreenText.OrNone()?.OnClickTapArea();
        if (talkWindow.TakesClicks) talkWindow.OnClick();
    }

    protected override void OnUpdate()
    {
        bool leaves = Input.WentDown(Key.Escape), taps = Input.WentDown(Key.Space) || Input.WentDown(Key.Enter) || Input.WentDown(Key.Right);
        // Keys do nothing under a dialog. Escape is looked at before taps, so both in one frame
        // count as Escape, and a tap does nothing while the old lines are open.
        if (!IsPlaying || !(leaves || taps) || ScreenManager.Instance.HasDialog()) return;
        if (talkLogWindow.IsOpen)
        {
            if (leaves) talkLogWindow.OnHardwareBackKeyProcess();
        }
        else if (leaves)
        {
            menu.OnClickSkip();
        }
        else if (menu.IsHideUI)
        {
            menu.OnClickVisible();
        }
        else
        {
            OnClickStory();
        }
    }

    private void OnClickAutoMode()
    {
        talkWindow.SetAutoMode(menu.IsAutoMode);
        ShowWords();
    }

    private void OnClickSkipMode()
    {
        talkWindow.SetSkipMode(menu.IsSkipMode);
        ShowWords();
    }

    private void OnClickHideUI()
    {
        // A tap on a movie.
        if (isMovieOn && !menu.IsHideUI)
        {
            OnClickAllSkip();
            return;
        }

        talkWindow.SetAutoMode(menu.IsAutoMode);
        talkWindow.SetSkipMode(menu.IsSkipMode);
        ShowWords();
    }

    private void ShowWords()
    {
        talkWindow.SetVisible(!menu.IsHideUI, WindowTime);
        menu.SetVisible(!menu.IsHideUI, MenuTime);
        ChangeEffectModes();
    }

    /// <summary>The line that is being written waits for whoever reads the old ones.</summary>
    private void OnClickLog()
    {
        talkWindow.IsPause = true;
        // Also releases a line that began while the log was open, which Talk has paused by itself.
        talkLogWindow.Open(() => talkWindow.IsPause = false);
    }

    private void OnClickTalkWindowStopAuto() => ReadPageByPage();

    private void ReadPageByPage()
    {
        if (menu.IsAutoMode) menu.OnClickAuto();
        if (menu.IsSkipMode) menu.OnClickFastForward();
    }

    private void OnClickAllSkip()
    {
        // Covers the open dialog as well as a skip already agreed to, so a second dialog is not
        // opened over the first.
        if (!IsPlaying || IsAskedToSkip) return;
        // Must be kept before ReadPageByPage, which presses the auto button if that mode is on.
        cachedAutoMode = menu.IsAutoMode;
        ReadPageByPage();
        if (!menu.IsHideUI) menu.OnClickVisible();
        allSkipDialog = ScreenManager.Instance.Show2ButtonDialog<Common2ButtonDialog>(
            "WORD_STORY_SKIP_TITLE", "MSG_STORY_SKIP_BODY", "WORD_OK", "WORD_CANCEL", OnClickAllSkipOK, OnClickAllSkipCancel, DialogSize.Small, DisplayLayerType.Layer_Dialog);
        PauseMovie();
    }

    /// <summary>A story that asks for the player's name asks for it also when it is skipped.</summary>
    private void OnClickAllSkipOK()
    {
        allSkipDialog = null;
        // With the dialog field emptied, this alone keeps IsReaderAway true. Without it, steps
        // would go on behind the name dialog.
        menu.IsAllSkip = true;
        if (ExistsActionTypeAhead(ScenarioSnippet.ActionType.InputName)) ShowInputNameDialog(ExecuteAllSkip);
        else ExecuteAllSkip();
    }

    private void OnClickAllSkipCancel()
    {
        allSkipDialog = null;
        if (!isMovieOn && menu.IsHideUI) menu.OnClickVisible();
        ResumeMovie();
    }

    private void ExecuteAllSkip()
    {
        Stop();
        StopSnippets();
        SoundManager.Instance.StopVoiceAll();
        ClearTexts();
        StopScenarioEffectAll(isForceStop: true);
        CleanupEffectObject();
        AdjustManager.Instance.TrackEvent(AdjustManager.EVENT_STORY_SKIP, "scenario", CurrentSceneData.ScenarioId);
        // Comes last, when the steps, voices and effects have been told to stop and the scenario's
        // id has been read.
        onFinishedScenraio?.Invoke();
    }

    /// <summary>
    /// CurrentSequenceId already points past the step begun last, so that step is not counted. If
    /// the name is asked for in step 3 and step 3 is running, the search starts at 4 and finds
    /// nothing. Before the first step there is no CurrentSnippet, and the answer is false.
    /// </summary>
    private bool ExistsActionTypeAhead(ScenarioSnippet.ActionType actionType) =>
        CurrentSnippet is not null && CurrentSceneData.Snippets.Skip(CurrentSequenceId).Any(it => it.Action == actionType);

    /// <summary>
    /// The step stays among the running ones until the dialog's callback sets isNamed, so a later
    /// step marked WaitFinished cannot begin before.
    /// </summary>
    private IEnumerator AskForName(ScenarioSnippet snippet)
    {
        yield return WaitDelaySnippet(snippet, enableTapSkip: false);
        bool isNamed = false;
        ShowInputNameDialog(() => isNamed = true);
        ReadPageByPage();
        talkLogWindow.Close();
        while (!isNamed) yield return null;
    }

    private static void ShowInputNameDialog(Action onFinishedInputName) =>
        ScreenManager.Instance.Show1ButtonDialog<InputNameDialog>(onFinishedInputName, DisplayLayerType.Layer_Dialog)!.Setup("");
}
