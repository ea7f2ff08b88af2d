/*
 * Turns the marks of a clip into calls on sounds, particles, animators, colour faders and tweens.
 * Commands with a path go through With, which hands over one component, or WithTweens, which hands
 * over the tweens of the object. Environment sounds are kept by name in playLoopSeMap;
 * StopEnvironmentSounds, called by Stop, ForceStop and OnDestroyed, ends those it still lists.
 */
namespace Velmo;

/// <summary>What the marks of clips can ask for. Parts are named by their path below this object; what is missing is left out.</summary>
public partial class CommandAnimator
{
    /// <summary>
    /// Ids of started environment sounds by name. An id can outlast its sound, so it proves nothing
    /// until GetPlayback has been asked.
    /// </summary>
    private readonly Dictionary<string, uint> playLoopSeMap = [];
    /// <summary>
    /// Read when a sound starts, so a new volume does not reach one that already plays.
    /// </summary>
    private float loopSeVolume = 1;
    private float loopSeFadeTime = 0.25f;

    private void OnPlaySE(string seName) => SoundManager.Instance.PlaySEOneShot(seName);

    private void OnSetEnvironmentSEVolume(float volume) => loopSeVolume = volume;

    private void OnSetEnvironmentSEFadeTime(float fadeTime) => loopSeFadeTime = fadeTime;

    /// <summary>What sounds already goes on: started twice, nobody could stop the second.</summary>
    private void OnPlayEnvironmentSE(string seName) => Safely.Run(() =>
    {
        if (playLoopSeMap.TryGetValue(seName, out uint id) && SoundManager.Instance.GetPlayback(id) is not null) return;
        playLoopSeMap[seName] = SoundManager.Instance.PlayEnvironmentSE(seName, loopSeFadeTime, loopSeVolume);
    });

    /// <summary>There is one environment sound at a time, whatever its name.</summary>
    private void OnStopEnvironmentSE(string seName) => Safely.Run(() =>
    {
        playLoopSeMap.Remove(seName);
        SoundManager.Instance.StopEnvironmentSE(loopSeFadeTime);
    });

    private void OnPlayParticle(string objectPath) => With<ParticleSystem>(objectPath, static it => it.Play());

    private void OnStopParticle(string objectPath) => With<ParticleSystem>(objectPath, static it => it.Stop());

    /// <param name="animatorCommand">A path and a state, with a comma between.</param>
    private void OnPlayAnimator(string animatorCommand)
    {
        // "Glow,Start" plays Start on Glow. Without a comma nothing happens, a third piece is
        // ignored, and blanks stay part of the names.
        if (animatorCommand.Split(',') is [var path, var animation, ..]) With<CommandAnimator>(path, it => it.Play(animation));
    }

    private void OnStopAnimator(string objectPath) => With<CommandAnimator>(objectPath, static it => it.Stop());

    private void OnPlayColorFader(string objectPath) => With<ColorFader>(objectPath, static it => it.PlayColorTable(null));

    private void OnStopColorFader(string objectPath) => With<ColorFader>(objectPath, static it => it.Stop());

    private void OnStopAndResetColorFader(string objectPath) => With<ColorFader>(objectPath, static it =>
    {
        it.Set(it.DefaultColor);
        it.Stop();
    });

    private void OnPlayTweener(string objectPath) => WithTweens(objectPath, static it =>
    {
        // OnStopUITweener halts a tween by switching it off, so it is switched on again before it
        // plays.
        it.Enabled = true;
        it.Play(TweenBase.PlayDirection.Forward);
    });

    private void OnPlayTweenerReverse(string objectPath) => WithTweens(objectPath, static it =>
    {
        it.Enabled = true;
        it.Play(TweenBase.PlayDirection.Back);
    });

    private void OnStopUITweener(string objectPath) => WithTweens(objectPath, static it => it.Enabled = false);

    private void With<T>(string objectPath, Action<T> command) where T : Component => Safely.Run(() =>
    {
        if (SceneObject.FindByPath(objectPath)?.GetComponent<T>() is { } part) command(part);
    });

    private void WithTweens(string objectPath, Action<TweenBase> command) => Safely.Run(() =>
    {
        // One Safely.Run spans the loop: a tween that throws keeps the command from those after
        // it.
        foreach (TweenBase tween in SceneObject.FindByPath(objectPath)?.Components.OfType<TweenBase>() ?? []) command(tween);
    });

    private void StopEnvironmentSounds()
    {
        foreach (uint id in playLoopSeMap.Values) SoundManager.Instance.StopSE(id);
        // Emptied, so that a second call, as from OnDestroyed after Stop, has no ids to stop.
        playLoopSeMap.Clear();
    }
}
