/*
 * Adds score, countdown, skill texts and cut-ins to the counters that the base class runs. Setup
 * hands out the boot data, SetupScore gives the figures of the chart, and OnLoad fetches what the
 * parts will show; after that, events are passed on as they come. Overrides that also concern the
 * base parts call the base method, so those parts keep up.
 */
namespace Velmo;

/// <summary>All that stands around the note field of a live that one plays alone. It hands each event to the part that shows it.</summary>
public sealed class LiveCounters : LiveCountersBase
{
    [Part] private readonly ScoreView scoreView = null!;
    [Part] private readonly CountdownView countdownView = null!;
    [Part] private readonly SkillTextView skillTextView = null!;
    [Part] private readonly CutinManager cutinManager = null!;

    /// <summary>
    /// Takes from the controller just the three things that the other overload needs, so that one
    /// works without a controller.
    /// </summary>
    public override void Setup(BaseLiveController baseController) =>
        Setup(baseController.BootData, baseController.Settings, baseController.Pause);

    /// <param name="pause">What the button does.</param>
    internal void Setup(LiveBootDataBase bootData, LiveSettingData settings, Action pause)
    {
        Setup(bootData, pause);
        scoreView.Setup(bootData.MusicData);
        countdownView.Setup();
        skillTextView.Setup(bootData);
        cutinManager.Setup(bootData, settings.UseCutIn);
    }

    public override void SetupScore(LiveScore score)
    {
        scoreView.SetupScore(score);
        // The combo marks come from the score's total. Until this has run they are all 0, and no
        // combo above 0 plays a cut-in.
        cutinManager.SetupScore(score);
    }

    public override void OnLoad()
    {
        base.OnLoad();
        skillTextView.Load();
        cutinManager.Load();
    }

    /// <summary>
    /// A pause can fall into a running countdown, which must not go on behind it.
    /// </summary>
    public override void Pause(float time) => countdownView.StopCountdown();

    public override void Countdown() => countdownView.StartCountdown();

    public override void Retry()
    {
        base.Retry();
        scoreView.Clear();
        skillTextView.Clear();
        // Fills the queue of cut-ins again, which the last try has used up in part or whole.
        cutinManager.Clear();
        countdownView.StopCountdown();
    }

    public override void UpdateScore(LiveScore score, int addScore) => scoreView.UpdateScore(score, addScore);

    public override void UpdateCombo(LiveScore score)
    {
        cutinManager.PlayCombo(score);
        base.UpdateCombo(score);
    }

    public override void UpdateSkill(SkillData skillData, float time)
    {
        base.UpdateSkill(skillData, time);
        skillTextView.Execute(skillData);
    }
}
