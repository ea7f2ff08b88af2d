/*
 * Runs the first result page as a small state machine: StartScreen hides and prepares the parts,
 * Reveal opens a band, counts the score up and stamps the rank, and SetFinalDisplay puts
 * everything into its end state. SetFinalDisplay also closes a normal reveal, so watching and
 * skipping end alike. Only then does OnClick accept a tap, which starts the end animation and
 * moves gauge and stamp to their final places. The status field ties this together: it decides
 * whether the button is there, whether a tap counts and whether the band follows the window. Setup
 * has to come before StartScreen, which reads its data.
 */
using System.Collections;

namespace Velmo;

/// <summary>
/// The first page of a result: the score climbs through the ranks, and the stamp lands. When it ends, song, gauge and stamp move to the
/// upper edge, where they stay above the following pages.
/// </summary>
public abstract partial class ScreenLiveResultScoreSummaryBase : ScreenLiveResultBase
{
    /// <summary>
    /// Times are in seconds; the scales are those that gauge and stamp shrink to when the page
    /// ends.
    /// </summary>
    private const float BandTime = 0.2f, GaugeTime = 1, FinalGaugeScale = 0.58f, FinalRankScale = 0.65f;

    /// <summary>Of the band.</summary>
    private const float FullHeight = 600;

    /// <summary>Before the stamp lands.</summary>
    private const float Pause = 0.25f, EffectTime = 0.1f;

    /// <summary>
    /// Where the song info waits, as an offset from its resting place at zero; PlayEndAnimaiton
    /// brings it in.
    /// </summary>
    private static readonly Vector2 InfoOutside = new(0, 256);
    private static readonly Func<float, float> OutCubic = Easing.Curve(Ease.OutCubic);

    [Part] private readonly TweenBase? screenOutTween = null;
    [Part] private readonly CanvasGroup resultBackground = null!;
    [Part] private readonly LiveResultScoreView scoreView = null!;
    [Part] private readonly CustomText totalScoreText = null!;
    [Part] private readonly RectTransform gaugeTrans = null!;
    [Part] private readonly RectTransform rankTrans = null!;
    [Part] private readonly RectTransform resultImageTrans = null!;
    [Part] private readonly RectTransform jacketTrans = null!;
    [Part] private readonly SceneObject? beltChildrenRoot = null;
    [Part] private readonly SceneObject? resultClear = null;
    [Part] private readonly SceneObject? resultFailed = null;
    [Part] private readonly RectTransform finalGaugeTrans = null!;
    [Part] private readonly RectTransform finalRankTrans = null!;
    [Part] private readonly LiveResultRankStamp rankStamp = null!;
    [Part] private readonly CustomButton progressButton = null!;

    /// <summary>
    /// The running count, kept so that SetFinalDisplay can stop it and Reveal can wait for it.
    /// </summary>
    private Routine? gauge;
    private ProgressStatus status;
    private SetupData setupData;

    private enum ProgressStatus
    {
        Ready = 0,
        ResultAnimation = 1,
        WaitScreenTap = 2,
        Finish = 3,
    }

    private RectTransform Band => (RectTransform)resultBackground.Transform;

    protected LiveResultScoreView ScoreView => scoreView;

    /// <summary>Whether the page looks like that of a live that went well.</summary>
    protected virtual bool IsSuccess => HasReachedRankC;

    /// <summary>Whether the stamp lands to a happy sound.</summary>
    protected virtual bool IsHappyRank => HasReachedRankC;

    /// <summary>
    /// Reaching the border exactly is enough. If the song's score data is missing, the comparison
    /// is with null and gives false.
    /// </summary>
    private bool HasReachedRankC => setupData.TotalScore >= setupData.BootData?.MusicData?.Score?.c;

    protected LiveBootDataBase? BootData => setupData.BootData;

    protected int TotalScore => setupData.TotalScore;

    public void Setup(SetupData setupData) => this.setupData = setupData;

    public override void StartScreen()
    {
        // The parts are set up and hidden before the base starts the screen, so that it finds them
        // ready.
        SetStatus(ProgressStatus.Ready);
        musicInfoContent.AnchoredPosition = InfoOutside;
        ShowMusic();
        ShowClearStatuses();
        SetupScoreView();
        resultClear?.SetActive(IsSuccess);
        resultFailed?.SetActive(!IsSuccess);
        // No width yet: the reveal first draws a thin line of height 8 across the screen, then
        // opens it.
        Band.Size = new Vector2(0, 8);
        SetContentsVisible(false);
        rankTrans.SceneObject.SetActive(false);
        rankStamp.SetRank(setupData.ScoreRank);
        base.StartScreen();
    }

    public override void SetFinalDisplay()
    {
        base.SetFinalDisplay();
        // The count and the band's motion have to stop first, or they would go on writing over the
        // final values set below.
        StopRoutine(gauge);
        Motion.KillAll(resultBackground.SceneObject);
        Band.Size = BandSize(FullHeight);
        SetContentsVisible(true);
        // Progress 1 is the end of the curve, so the score shown is the total.
        ShowScore(1);
        rankStamp.Skip();
        rankTrans.SceneObject.SetActive(true);
        // Comes last, as it brings the button and lets OnUpdate size the band.
        SetStatus(ProgressStatus.WaitScreenTap);
    }

    public void OnClick()
    {
        // The first tap that counts leaves the status at Finish, so another one is ignored.
        if (status != ProgressStatus.WaitScreenTap) return;
        EndScreen();
        SetStatus(ProgressStatus.Finish);
    }

    /// <summary>Takes away what has stayed.</summary>
    public void PlayScreenOut() => screenOutTween?.Play(TweenBase.PlayDirection.Forward);

    /// <summary>Brings it back.</summary>
    public void PlayScreenIn() => screenOutTween?.Play(TweenBase.PlayDirection.Back);

    protected virtual void SetupScoreView()
    {
        // Without rank borders the score view is not set up at all.
        if (setupData.BootData?.MusicData?.Score is { } ranks) scoreView.Setup(ranks);
    }

    /// <summary>The next page comes while the parts are still on their way.</summary>
    protected override void PlayEndAnimaiton()
    {
        SceneObject.SetAsLastSibling();
        musicInfoContent.MoveAnchoredTo(Vector2.Zero, BandTime).With(Ease.OutCubic);
        resultBackground.FadeTo(0, BandTime);
        // The background is switched off only after the band has closed, so the closing can be
        // seen.
        Band.ResizeTo(BandSize(0), BandTime).OnFinish(() => resultBackground.SceneObject.SetActive(false));
        MoveInto(finalGaugeTrans, gaugeTrans, FinalGaugeScale);
        MoveInto(finalRankTrans, rankTrans, FinalRankScale);
        // Called at once, not when the motions are over.
        OnFinishEndAnimation();
    }

    protected override IEnumerator Reveal()
    {
        SetStatus(ProgressStatus.ResultAnimation);
        // The band grows in two steps of 0.2 seconds: from 0 x 8 to full width x 8, then to full
        // width x 600. Waiting for each motion keeps them from overlapping.
        foreach (float height in (float[])[8, FullHeight])
        {
            Motion band = Band.ResizeTo(BandSize(height), BandTime);
            yield return Wait.Until(() => band.IsOver);
        }

        SetContentsVisible(true);
        // Runs beside this routine. The count takes 1 second, while the stamp already lands after
        // 0.25 seconds, or 0.35 with the sparks.
        gauge = StartRoutine(Countup(GaugeTime, SoundDefine.SE_RESULT_SCORE_GAUGE_UP, ShowScore));
        if (IsSuccess)
        {
            Templates.Create("LiveResultSparks", resultImageTrans.SceneObject);
            yield return SystemUtility.WaitForSeconds(EffectTime);
        }

        yield return SystemUtility.WaitForSeconds(Pause);
        // The stamp's object is still inactive from StartScreen and has to be switched on for its
        // landing to be seen.
        rankTrans.SceneObject.SetActive(true);
        rankStamp.Play();
        SoundManager.Instance.PlaySEOneShot(IsHappyRank ? SoundDefine.SE_RESULT_RANK_HAPPY : SoundDefine.SE_RESULT_RANK_SAD);
        // Waits for the rest of the count; otherwise SetFinalDisplay would cut it short.
        yield return gauge;
        SetFinalDisplay();
    }

    /// <summary>The window may change while the page waits.</summary>
    protected override void OnUpdate()
    {
        // Only while waiting: during the reveal and the end animation the band's size belongs to
        // their motions, which this would overwrite.
        if (status == ProgressStatus.WaitScreenTap) Band.Size = BandSize(FullHeight);
    }

    private static Vector2 BandSize(float height) => new(ScreenManager.Instance.ContentSize.X, height);

    private static void MoveInto(RectTransform place, RectTransform part, float scale)
    {
        // The new parent comes first, so that the target of zero means the middle of the place and
        // not of the old parent.
        part.SceneObject.SetParent(place.SceneObject);
        part.MoveAnchoredTo(Vector2.Zero, BandTime).With(Ease.OutCubic);
        part.ScaleTo(scale, BandTime).With(Ease.OutCubic);
    }

    /// <summary>The score is on its way. Call the base when you override it.</summary>
    protected virtual void ShowTotalScore(int score)
    {
        scoreView.UpdateTotalScore(score);
        totalScoreText.Content = $"{score:N0}";
    }

    /// <summary>
    /// The curve is fast at first and slow at the end: for a total of 800,000, progress 0.5 gives 1
    /// - 0.5³ = 0.875 and shows 700,000. Fractions are cut off.
    /// </summary>
    private void ShowScore(float progress) => ShowTotalScore((int)(setupData.TotalScore * OutCubic(progress)));

    /// <summary>
    /// Change the status only through here, or the button will no longer match it.
    /// </summary>
    private void SetStatus(ProgressStatus status)
    {
        this.status = status;
        progressButton.SceneObject.SetActive(status == ProgressStatus.WaitScreenTap);
    }

    /// <summary>All but the stamp, which lands later.</summary>
    private void SetContentsVisible(bool isVisible)
    {
        gaugeTrans.SceneObject.SetActive(isVisible);
        jacketTrans.SceneObject.SetActive(isVisible);
        resultImageTrans.SceneObject.SetActive(isVisible);
        beltChildrenRoot?.SetActive(isVisible);
    }

    /// <summary>What the page shows.</summary>
    public record struct SetupData
    {
        /// <summary>"S" to "D".</summary>
        public string ScoreRank { get; set; }

        /// <summary>The one that was played.</summary>
        public MusicDifficulty CheckUpdatedClearStatusDifficulty { get; set; }

        /// <summary>"clear" or "not_clear", before the live.</summary>
        public string CheckUpdatedClearStatusPlayResultBefore { get; set; }

        public bool CheckUpdatedClearStatusFullComboFlagBefore { get; set; }

        /// <summary>
        /// With the play result and the full combo flag, this gives the icon from before the live,
        /// to which the present one is compared.
        /// </summary>
        public bool CheckUpdatedClearStatusAllPerfectFlagBefore { get; set; }

        public LiveBootDataBase? BootData { get; set; }

        /// <summary>As the server has confirmed it.</summary>
        public int TotalScore { get; set; }

        public string PlayType { get; set; }
    }
}
