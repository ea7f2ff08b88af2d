/*
 * Keeps one state, Normal or Pause, in step with the area's clock. Sleeping, hiding and leaving
 * the game all end in PauseWorld, their opposites in ResumeWorld, and both ignore a call that
 * would change nothing. Pauses are not counted: one ResumeWorld ends them however many were asked
 * for.
 */
namespace Velmo;

/// <content>Whether time goes by in the town.</content>
public sealed partial class AreaController
{
    /// <summary>
    /// The clock's scale when the pause began, for ResumeWorld to go on with.
    /// </summary>
    private float backupClockTimeScale = 1;
    /// <summary>
    /// True only while the pause is OnPause's own, so that OnResume does not end somebody else's.
    /// </summary>
    private bool isPausedByGame;

    public enum WorldState
    {
        Normal = 0,
        Pause = 1,
    }

    public WorldState CurrentWorldState { get; private set; }

    public void StartWorld()
    {
        SceneObject.SetActive(true);
        CurrentWorldState = WorldState.Normal;
        areaClock.StartClock(1);
    }

    public void PauseWorld()
    {
        // A second pause must not save the scale of a clock that already stands. Paused twice at
        // scale 2, it still goes on at 2.
        if (CurrentWorldState == WorldState.Pause) return;
        CurrentWorldState = WorldState.Pause;
        backupClockTimeScale = areaClock.TimeScale;
        areaClock.StopClock();
    }

    public void ResumeWorld()
    {
        if (CurrentWorldState == WorldState.Normal) return;
        CurrentWorldState = WorldState.Normal;
        areaClock.StartClock(backupClockTimeScale);
    }

    /// <summary>Nobody goes on talking or fading.</summary>
    public void Sleep()
    {
        StopBalloon();
        foreach (AreaObjectCharacter somebody in spawnCharacters.Values) somebody.ForceColorFadeComplete();
        PauseWorld();
    }

    public void WakeUp() => ResumeWorld();

    /// <summary>Hidden, the town sleeps.</summary>
    public void SetActive(bool isActive)
    {
        // Sleep comes before hiding and WakeUp after showing, so balloons and fades are finished
        // while the town is still active.
        if (!isActive) Sleep();
        SceneObject.SetActive(isActive);
        if (isActive) WakeUp();
    }

    public void StopBalloon() => TalkBalloonController.Stop();

    /// <summary>Whoever paused the world before the game was left still wants it so afterwards.</summary>
    protected override void OnPause()
    {
        isPausedByGame = CurrentWorldState == WorldState.Normal && ScreenManager.Instance.IsActiveScreen(MenuScreenType.Home);
        if (isPausedByGame) PauseWorld();
    }

    protected override void OnResume()
    {
        if (isPausedByGame) ResumeWorld();
        isPausedByGame = false;
    }
}
