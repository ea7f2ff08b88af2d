using System.Collections;

namespace Velmo;

/// <summary>
/// Plays an animation whose clips give commands at their marks: sounds, particles, fades, tweens, other animators. It stops gracefully:
/// particles live out their lives, and a clip named "Stop" is played to its end.
/// </summary>
public partial class CommandAnimator : Component
{
    private const string STOP_ANIMATION_NAME = "Stop";

    private ParticleSystem[] dependParticles = [];
    private Routine? automaticStop;
    private Routine? waitForStop;

    /// <summary>The automatic stop is armed once in a life.</summary>
    private bool isSetDeleteMySelf;

    /// <summary>Seconds of the stop clip that are still to come.</summary>
    private float stopAnimationWait;

    public enum State
    {
        Ready = 0,
        Play = 1,
        Stopping = 2,
        Stopped = 3,
    }

    public enum StopBehaviour
    {
        None = 0,
        DestroyMySelf = 1,
    }

    public enum FinishBehaviour
    {
        None = 0,

        /// <summary>It stops when the animation's present state has ended.</summary>
        AutoStop = 1,
    }

    public StopBehaviour WhenStopped { get; set; }

    public FinishBehaviour WhenFinished { get; set; }

    public bool PlayOnEnable { get; set; } = true;

    /// <summary>Its own animator when nothing is said.</summary>
    public Animator? MainAnimator { get; set; }

    /// <summary>Stopped together with it.</summary>
    public CommandAnimator[] DependAnimators { get; set; } = [];

    public State CurrentState { get; protected set; }

    public virtual void Play()
    {
        if (!MainAnimator.IsAlive()) return;
        MainAnimator.Enabled = true;
        ArmAutomaticStop();
        CurrentState = State.Play;
    }

    /// <summary>Plays a state of the animation from its start.</summary>
    public void Play(string animationName)
    {
        if (!MainAnimator.IsAlive()) return;
        MainAnimator.Enabled = true;
        MainAnimator.Play(animationName);
        ArmAutomaticStop();
    }

    public virtual void Stop()
    {
        CurrentState = State.Stopping;
        stopAnimationWait = 0;
        StopRoutine(automaticStop);
        Safely.Run(() =>
        {
            foreach (ParticleSystem system in dependParticles)
                if (system.IsAlive()) system.Stop();
            foreach (CommandAnimator other in DependAnimators) other.Stop();
            StopEnvironmentSounds();
            PlayStopClip();
        });
        StopRoutine(waitForStop);
        if (SceneObject.ActiveInHierarchy) waitForStop = StartRoutine(WaitForAllStopped());
        else FinishStopping();
    }

    /// <summary>Everything is gone at once.</summary>
    public virtual void ForceStop()
    {
        stopAnimationWait = 0;
        StopRoutine(automaticStop);
        StopRoutine(waitForStop);
        Safely.Run(() =>
        {
            foreach (ParticleSystem system in dependParticles) system.OrNone()?.SceneObject.SetActive(false);
            foreach (CommandAnimator other in DependAnimators) other.ForceStop();
            StopEnvironmentSounds();
            if (MainAnimator.IsAlive()) MainAnimator.Enabled = false;
        });
        FinishStopping();
    }

    public virtual void DestroyMySelf() => SceneObject.DestroyImmediate();

    public virtual bool IsAliveParticles()
    {
        foreach (ParticleSystem system in dependParticles)
            if (system.IsAlive() && system.HasLife) return true;
        return false;
    }

    protected override void OnCreated()
    {
        MainAnimator ??= this.GetComponent<Animator>();
        dependParticles = [.. this.GetComponentsInChildren<ParticleSystem>(includeInactive: true)];
    }

    protected override void OnEnabled()
    {
        if (PlayOnEnable) Play();
    }

    /// <summary>Hidden, it has nothing left to wait for.</summary>
    protected override void OnDisabled()
    {
        if (CurrentState == State.Stopping) FinishStopping();
    }

    /// <summary>Gone with its scene it leaves no sound behind.</summary>
    protected override void OnDestroyed()
    {
        if (SoundManager.ExistsInstance) StopEnvironmentSounds();
    }

    private void ArmAutomaticStop()
    {
        if (WhenFinished != FinishBehaviour.AutoStop || isSetDeleteMySelf) return;
        isSetDeleteMySelf = true;
        automaticStop = StartRoutine(StopAtEnd());
    }

    private IEnumerator StopAtEnd()
    {
        yield return Wait.EndOfFrame;
        yield return SystemUtility.WaitForSeconds(MainAnimator!.CurrentLength);
        automaticStop = null;
        Stop();
    }

    private void PlayStopClip()
    {
        if (!MainAnimator.IsAlive() || MainAnimator.Controller is not { } controller) return;
        Clip? stop = controller.FindClip(STOP_ANIMATION_NAME);
        MainAnimator.Enabled = stop is not null;
        if (stop is null) return;
        MainAnimator.Play(STOP_ANIMATION_NAME);
        stopAnimationWait = stop.Length;
    }

    /// <summary>The stop clip counts from the call of the stop, however long the particles lived.</summary>
    private IEnumerator WaitForAllStopped()
    {
        double start = Time.UnscaledNow;
        while (IsAliveParticles()) yield return null;
        if (stopAnimationWait > 0)
        {
            stopAnimationWait -= (float)(Time.UnscaledNow - start);
            yield return stopAnimationWait > 0 ? SystemUtility.WaitForSeconds(stopAnimationWait) : null;
            if (MainAnimator.IsAlive()) MainAnimator.Enabled = false;
        }

        FinishStopping();
    }

    private void FinishStopping()
    {
        CurrentState = State.Stopped;
        if (WhenStopped == StopBehaviour.DestroyMySelf && !IsDestroyed) DestroyMySelf();
    }
}
