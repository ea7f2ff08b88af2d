/*
 * Passes the events of a live to the views that all kinds of live share. A derived class calls the
 * protected Setup first; OnLoad then loads skills and screen effects, and RhythmGameStart makes
 * the buttons work. Retry puts the views back to their start but keeps what Setup and OnLoad
 * prepared, so neither has to run again.
 */
namespace Velmo;

/// <summary>What stands around the field in every live: life, combo, skills at work, the song's name and the banner at the end.</summary>
public abstract class LiveCountersBase : LiveViewBase
{
    private const float SongInfoDelay = 0.1f;

    [Part] private readonly ComboView comboView = null!;
    [Part] private readonly LifeView lifeView = null!;
    [Part] private readonly SkillView skillView = null!;
    [Part] private readonly MusicInfoView musicInfo = null!;
    [Part] private readonly LiveResultView liveResultView = null!;
    [Part] private readonly ScreenEffectView screenEffectView = null!;

    /// <summary>
    /// Seconds taken off the live's time before the skill view gets it.
    /// </summary>
    private float fillerSec;

    public override void OnLoad()
    {
        skillView.Load();
        screenEffectView.Load();
    }

    public override void MusicStart(float time) => Motion.Call(SongInfoDelay, musicInfo.Play).On(musicInfo);

    public override void RhythmGameStart()
    {
        // The buttons ignore touches until they have a camera, so nobody can pause before the
        // notes begin. Without a main camera they stay dead.
        if (Camera.Main is { } camera) lifeView.CalculateButtonBounds(camera);
    }

    /// <summary>
    /// With a fillerSec of 2, a live time of 10 reaches the skill view as 8; before second 2 it
    /// gets negative times.
    /// </summary>
    public override void OnUpdate(float time) => skillView.OnUpdate(time - fillerSec);

    public override void Retry()
    {
        comboView.Clear();
        lifeView.Clear();
        skillView.Clear();
        musicInfo.Clear();
        liveResultView.Clear();
        screenEffectView.Clear();
    }

    public override void JudgmentNote(INote note) => screenEffectView.Excute(note);

    public override void UpdateCombo(LiveScore score) => comboView.Excute(score.combo);

    public override void UpdateLife(int life) => lifeView.Excute(life);

    public override void UpdateSkill(SkillData skillData, float time) => skillView.UpdateSkill(skillData, time);

    public override void Result(LiveResult result) => liveResultView.Excute(result);

    /// <param name="pause">What the button does; without it the live cannot be halted.</param>
    protected void Setup(LiveBootDataBase bootData, Action? pause)
    {
        // Boot data without music gives 0, and the skill view then runs on the plain time.
        fillerSec = bootData.MusicData?.Music?.fillerSec ?? 0;
        // A null pause is allowed: LifeView then shows the disabled picture in place of a button.
        lifeView.Setup(pause);
        skillView.Setup();
        comboView.Setup();
        musicInfo.Setup(bootData);
    }
}
