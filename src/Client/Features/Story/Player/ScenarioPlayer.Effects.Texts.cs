/*
 * Shows texts and holds the story until they are done: the waiting routines start a view and yield
 * until its callback sets a local flag. The telop player is created once and initialized again for
 * each telop, while a full-screen text is made anew and destroyed by ClearFullScreenText. Both get
 * the menu's modes from ChangeEffectModes, which is called before they play and has to be called
 * again when the menu changes.
 */
using System.Collections;

namespace Velmo;

/// <content>Words that nobody says: captions, names of places, narration, answers.</content>
public sealed partial class ScenarioPlayer
{
    private const float PauseAfterAnswer = 0.5f;

    [Part] private readonly SceneObject uiCenterLayer = null!;
    [Part] private readonly ScenarioPlaceInfo placeInfo = null!;

    private ScenarioTelopPlayer? telopPlayer;
    private ScenarioFullScreenText? fullScreenText;

    private IEnumerator ShowTelop(string text)
    {
        telopPlayer ??= Templates.Create<ScenarioTelopPlayer>(uiCenterLayer);
        telopPlayer.Initialize();
        ChangeEffectModes();
        bool isOver = false;
        telopPlayer.Play(text, () => isOver = true);
        yield return Wait.Until(() => isOver);
    }

    private IEnumerator ShowFullScreenText(string text, string voiceId)
    {
        ClearFullScreenText();
        // Without a dialog layer the text is left out and the story goes on.
        if (ScreenManager.Instance.GetLayerObject(DisplayLayerType.Layer_Dialog) is not { } layer) yield break;
        ScenarioFullScreenText shown = fullScreenText = Templates.Create<ScenarioFullScreenText>(layer);
        shown.SceneObject.SetAsFirstSibling();
        shown.Initialize();
        ChangeEffectModes();
        bool isOver = false;
        shown.Play(text, IsPlayVoice ? voiceId : "", () => isOver = true);
        // ClearFullScreenText may destroy the view before its callback comes, so its end counts as
        // well. The local is watched because the field may by then be null or hold a later text.
        yield return Wait.Until(() => isOver || !shown.IsAlive());
    }

    /// <summary>The story goes on in the same way, whatever is answered.</summary>
    private static IEnumerator AskSimpleSelectable(string text)
    {
        // "Yes/No" gives two answers and a dialog; "Yes" alone gives one, and then there is
        // neither a question nor a pause.
        string[] answers = text.Split('/');
        if (answers.Length < 2) yield break;
        bool isAnswered = false;
        AnswerChoiceDialog? dialog = ScreenManager.Instance.Show1ButtonDialog<AnswerChoiceDialog>(null, DisplayLayerType.Layer_Dialog);
        dialog?.Setup(answers, _ => isAnswered = true);
        // A dialog that goes away unanswered ends the wait too, or the story would hang.
        yield return Wait.Until(() => isAnswered || !dialog.IsAlive());
        yield return WaitTime(PauseAfterAnswer);
    }

    /// <summary>Auto mode, fast forward or the hidden interface have changed in the menu.</summary>
    private void ChangeEffectModes()
    {
        if (telopPlayer is not null) (telopPlayer.IsAuto, telopPlayer.IsSkip) = (menu.IsAutoMode, menu.IsSkipMode);
        if (fullScreenText.IsAlive()) fullScreenText!.IsFastForward = menu.IsSkipMode;
    }

    /// <summary>A line has ended.</summary>
    private void HidePlaceInfo()
    {
        if (placeInfo.IsActive) placeInfo.FadeOut(null);
    }

    /// <summary>The story is skipped, or another begins.</summary>
    private void ClearTexts()
    {
        telopPlayer?.Initialize();
        ClearFullScreenText();
        placeInfo.Initialize();
        EndMovieSound();
    }

    private void ClearFullScreenText()
    {
        fullScreenText.OrNone()?.Destroy();
        fullScreenText = null;
    }
}
