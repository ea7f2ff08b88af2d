using System.Collections;

namespace Velmo;

/// <summary>
/// The page after the summary: score and judgements count up, then it tells what the live has unlocked.
/// </summary>
public abstract partial class ScreenLiveResultScoreDetailBase : ScreenLiveResultBase
{
    private const float FirstPause = 0.1f;

    [Part] private readonly LiveResultScorePanel scorePanel = null!;
    [Part] private readonly LiveResultComboPanel comboPanel = null!;

    private readonly List<LiveResultPanelBase> panels = [];
    private bool isShowDialog;
    private SetupData setupData;

    protected LiveResultScorePanel ScorePanel => scorePanel;

    public void Setup(SetupData setupData) => this.setupData = setupData;

    public override void StartScreen()
    {
        setupData.AfterUserMusic = UserDataManager.Instance.GetMusic(setupData.BootData?.MusicData?.Music?.id ?? 0);
        scorePanel.Setup(setupData);
        comboPanel.Setup(setupData);
        panels.AddRange(CreatePanels());
        foreach (LiveResultPanelBase panel in panels) panel.Initialize();
        base.StartScreen();
    }

    public override void SetFinalDisplay()
    {
        base.SetFinalDisplay();
        foreach (LiveResultPanelBase panel in panels) panel.Finish();
        setupData.ScreenLiveResultScoreSummary?.PlayUpdatedClearStatus(skip: true);
        StartRoutine(FinishScreen());
    }

    /// <summary>In the order in which they reveal themselves.</summary>
    protected virtual IEnumerable<LiveResultPanelBase> CreatePanels() => [scorePanel, comboPanel];

    protected override IEnumerator Reveal()
    {
        yield return SystemUtility.WaitForSeconds(FirstPause);
        foreach (LiveResultPanelBase panel in panels) yield return panel.Play();
        NextAction(forceFinishedAnim: false);
    }

    private IEnumerator FinishScreen()
    {
        foreach (LiveResultPanelBase panel in panels) yield return panel.FinishScreen();
        NextAction(forceFinishedAnim: true);
    }

    /// <summary>Once: a skip and the end of the reveal may both get here.</summary>
    private void NextAction(bool forceFinishedAnim)
    {
        if (isShowDialog) return;
        isShowDialog = true;
        if (GetNewUserAchievements().Length > 0)
        {
            CelebrateAchievements();
            return;
        }

        // Who has read a topic tells the server, and its answer knows no news any more: challenges come first.
        UIUtility.ShowNewReleaseConditionDialog(() =>
        {
            MasterTopic[] topics = setupData.ScreenLayerLiveResult?.TakeTopics() ?? [];
            UIUtility.ShowRewardDialog(null, "", topics, () => ShowNextButton(forceFinishedAnim && topics.Length == 0));
        });
    }

    private void ShowNextButton(bool forceFinishedAnim) => setupData.ScreenLayerLiveResult?.ActiveProgressButton(true, forceFinishedAnim);

    /// <summary>What the page and its panels show.</summary>
    public record struct SetupData
    {
        /// <summary>The song's record before the live.</summary>
        public UserMusic? BeforeUserMusic { get; set; }

        /// <summary>The page looks it up itself.</summary>
        public UserMusic? AfterUserMusic { get; set; }

        public MusicDifficulty MusicDifficulty { get; set; }

        public string ScoreRank { get; set; }

        public bool HighScoreFlag { get; set; }

        public bool FullComboFlag { get; set; }

        public bool AllPerfectFlag { get; set; }

        public int HighScoreBefore { get; set; }

        public ScreenLiveResultScoreSummaryBase? ScreenLiveResultScoreSummary { get; set; }

        public LiveResultDataBase? ResultData { get; set; }

        public ScreenLayerLiveResultBase? ScreenLayerLiveResult { get; set; }

        public LiveBootDataBase? BootData { get; set; }
    }
}
