/*
 * Counts up the score of the live and, if it is a new best, the high score after it, then shows
 * the record mark. Initialize puts the old best in place, Play reveals the rest step by step, and
 * Finish sets the same end state at once. All of them read the data that Setup has stored, so
 * Setup comes first.
 */
using System.Collections;

namespace Velmo;

/// <summary>The score of this live, and the best so far.</summary>
public class LiveResultScorePanel : LiveResultPanelBase
{
    [Part] private readonly LiveResultNumberCountup scoreNumberView = null!;
    [Part] private readonly LiveResultNumberCountup highScoreNumberView = null!;
    [Part] private readonly SceneObject newRecord = null!;

    /// <summary>By how much.</summary>
    [Part] private readonly CustomText updatedHighScoreText = null!;

    protected ScreenLiveResultScoreDetailBase.SetupData SetupData { get; private set; }

    /// <summary>
    /// Without result data the score is 0.
    /// </summary>
    private int TotalScore => SetupData.ResultData?.myResult.TotalScore ?? 0;

    public void Setup(in ScreenLiveResultScoreDetailBase.SetupData setupData) => SetupData = setupData;

    public override void Initialize()
    {
        base.Initialize();
        scoreNumberView.Setup(SoundDefine.SE_COUNT_UP);
        highScoreNumberView.Setup(SoundDefine.SE_COUNT_UP);
        highScoreNumberView.Play(SetupData.HighScoreBefore, skip: true);
        // An old best of 700,000 and a score of 750,000 give 50,000. The text can be filled in
        // this early because ShowRecord hides it until there is a record to tell of.
        updatedHighScoreText.SetWordingText("MSG_UPDATE", $"{TotalScore - SetupData.HighScoreBefore:N0}");
        ShowRecord(false);
    }

    public override IEnumerator Play()
    {
        yield return base.Play();
        scoreNumberView.Play(TotalScore, skip: false);
        yield return SystemUtility.WaitForSeconds(GetCountupPlayNextProcessDelay(scoreNumberView, TotalScore));
        // Without a new best the panel ends here, and the old best set in Initialize stays.
        if (!SetupData.HighScoreFlag) yield break;

        // No start number is given, so this counts from 0 and not from the old best.
        highScoreNumberView.Play(TotalScore, skip: false);
        yield return SystemUtility.WaitForSeconds(GetCountupPlayNextProcessDelay(highScoreNumberView, TotalScore));
        ShowRecord(true);
        SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_RESULT_RECORD);
    }

    public override void Finish()
    {
        base.Finish();
        scoreNumberView.Play(TotalScore, skip: true);
        ShowRecord(SetupData.HighScoreFlag);
        // Only a new best replaces the number, as in Play.
        if (SetupData.HighScoreFlag) highScoreNumberView.Play(TotalScore, skip: true);
    }

    /// <summary>The first score beats none.</summary>
    private void ShowRecord(bool isRecord)
    {
        newRecord.SetActive(isRecord);
        // With an old best of 0 the mark appears alone, since the difference would only repeat the
        // score.
        updatedHighScoreText.SceneObject.SetActive(isRecord && SetupData.HighScoreBefore > 0);
    }
}
