namespace Velmo;

/// <summary>All that stands around the note field. It hands each event to the part that shows it.</summary>
public sealed class LiveCounters : LiveViewBase
{
    private const float SongInfoDelay = 0.1f;

    [Part] private readonly ScoreView scoreView = null!;
    [Part] private readonly ComboView comboView = null!;
    [Part] private readonly LifeView lifeView = null!;
    [Part] private readonly SkillView skillView = null!;
    [Part] private readonly CountdownView countdownView = null!;
    [Part] private readonly MusicInfoView musicInfo = null!;
    [Part] private readonly SkillTextView skillTextView = null!;
    [Part] private readonly LiveResultView liveResultView = null!;
    [Part] private readonly CutinManager cutinManager = null!;
    [Part] private readonly ScreenEffectView screenEffectView = null!;

    private float fillerSec;

    public override void Setup(BaseLiveController baseController) =>
        Setup(baseController.BootData, baseController.Settings, baseController.Pause);

    /// <param name="pause">What the button does.</param>
    internal void Setup(LiveBootDataBase bootData, LiveSettingData settings, Action pause)
    {
        fillerSec = bootData.MusicData?.Music?.fillerSec ?? 0;
        lifeView.Setup(pause);
        scoreView.Setup(bootData.MusicData);
        skillView.Setup();
        comboView.Setup();
        countdownView.Setup();
        musicInfo.Setup(bootData);
        skillTextView.Setup(bootData);
        cutinManager.Setup(bootData, settings.UseCutIn);
    }

    public override void SetupScore(LiveScore score)
    {
        scoreView.SetupScore(score);
        cutinManager.SetupScore(score);
    }

    public override void OnLoad()
    {
        skillView.Load();
        skillTextView.Load();
        cutinManager.Load();
        screenEffectView.Load();
    }

    public override void MusicStart(float time) => Motion.Call(SongInfoDelay, musicInfo.Play).On(musicInfo);

    public override void RhythmGameStart()
    {
        if (Camera.Main is { } camera) lifeView.CalculateButtonBounds(camera);
    }

    public override void OnUpdate(float time) => skillView.OnUpdate(time - fillerSec);

    public override void Pause(float time) => countdownView.StopCountdown();

    public override void Countdown() => countdownView.StartCountdown();

    public override void Retry()
    {
        comboView.Clear();
        scoreView.Clear();
        lifeView.Clear();
        skillView.Clear();
        musicInfo.Clear();
        skillTextView.Clear();
        cutinManager.Clear();
        liveResultView.Clear();
        countdownView.StopCountdown();
        screenEffectView.Clear();
    }

    public override void JudgmentNote(INote note) => screenEffectView.Excute(note);

    public override void UpdateScore(LiveScore score, int addScore) => scoreView.UpdateScore(score, addScore);

    public override void UpdateCombo(LiveScore score)
    {
        cutinManager.PlayCombo(score);
        comboView.Excute(score.combo);
    }

    public override void UpdateLife(int life) => lifeView.Excute(life);

    public override void UpdateSkill(SkillData skillData, float time)
    {
        skillView.UpdateSkill(skillData, time);
        skillTextView.Execute(skillData);
    }

    public override void Result(LiveResult result) => liveResultView.Excute(result);
}
