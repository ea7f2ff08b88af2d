/*
 * Lets the clip of an effect drive particles, a colour fader, a tween and sounds through a
 * CommandAnimator. The constructor builds the effect while its root is inactive; a test adds
 * events or states and then activates the root, which starts the Show clip. Clip events name a
 * command and, for most, the child it is meant for. The later tests follow the states Play,
 * Stopping and Stopped, and what must be over in each. The counts of frames fit 60 a second.
 */
namespace Velmo.Client.Tests;

public class CommandAnimatorTests : ScreenTest
{
    private readonly SceneObject root;
    private readonly CommandAnimator animator;
    private readonly ParticleSystem sparks;
    private readonly ColorFader light;
    private readonly TweenScale tween;
    private readonly List<string> sounds = [];
    /// <summary>
    /// Kept in a field because tests add their events to the same clip the state machine holds.
    /// </summary>
    private readonly Clip show = new("Show", 1);

    public CommandAnimatorTests()
    {
        SilentSounds.Load("SE_A", "SE_LOOP");
        SoundManager.Instance.Asked += sounds.Add;
        // Inactive, so that nothing plays until a test has finished its preparations.
        root = new SceneObject("effect", Manager.SceneObject, isRect: true, active: false);
        // The particles start by command alone, and one lives for half a second.
        sparks = new SceneObject("sparks", root, isRect: true).AddComponent<ParticleSystem>();
        (sparks.PlaysOnStart, sparks.Lifetime) = (false, 0.5f);
        SceneObject glow = new("glow", root, isRect: true);
        glow.AddComponent<CustomImage>();
        light = glow.AddComponent<ColorFader>();
        (light.DefaultColorTable, light.DefaultDuration) = ([Color.White, Color.Black], 0.1f);
        // Started by hand, so a change of scale proves that the command arrived. It doubles the
        // scale in 0.1 s.
        tween = glow.AddComponent<TweenScale>();
        (tween.From, tween.To, tween.StartTiming, tween.Duration) = (Vector3.One, new Vector3(2), TweenBase.PlayTiming.Manual, 0.1f);
        root.AddComponent<Animator>().Controller = new StateMachine("effect", new AnimationState("Show", show));
        animator = root.AddComponent<CommandAnimator>();
    }

    [Fact]
    public void Clips_give_commands()
    {
        // The last argument names a child of the effect or a sound. "nothing/here" leads nowhere
        // and glow has no Animator; the later commands must run all the same.
        show.Events.AddRange(
        [
            new ClipEvent(0, "OnPlaySE", "SE_A"),
            new ClipEvent(0, "OnPlayEnvironmentSE", "SE_LOOP"),
            new ClipEvent(0.1f, "OnPlayParticle", "sparks"),
            new ClipEvent(0.1f, "OnPlayColorFader", "glow"),
            new ClipEvent(0.1f, "OnPlayTweener", "glow"),
            new ClipEvent(0.1f, "OnPlayTweener", "nothing/here"),
            new ClipEvent(0.1f, "OnPlayAnimator", "glow"),
            new ClipEvent(0.5f, "OnStopAndResetColorFader", "glow"),
            new ClipEvent(0.5f, "OnPlayTweenerReverse", "glow"),
            new ClipEvent(0.5f, "OnStopParticle", "sparks"),
        ]);
        root.SetActive(true);
        // Two frames reach the events at 0 but not those at 0.1 s.
        Step(2);
        Assert.Equal((CommandAnimator.State.Play, false), (animator.CurrentState, sparks.IsPlaying));
        Assert.Equal(["SE_A", "SE_LOOP"], sounds);
        // 27 frames are 0.45 s: fader and tween, begun at 0.1 s and 0.1 s long, are at their ends.
        Step(25);
        Assert.Equal((true, Color.Black, new Vector3(2)), (sparks.IsPlaying, light.CurrentColor, tween.Transform.LocalScale));
        // At 0.7 s the commands of 0.5 s have worked: the fader is back at its first colour, the
        // tween has run backwards to 1, and the particles have stopped.
        Step(15);
        Assert.Equal((false, Color.White, Vector3.One), (sparks.IsPlaying, light.CurrentColor, tween.Transform.LocalScale));
    }

    [Fact]
    public void It_stops_by_itself_when_particles_and_the_stop_clip_are_over()
    {
        // The Stop state lasts 0.8 s, longer than the particles live, so the two ends can be told
        // apart.
        root.GetComponent<Animator>()!.Controller!.States.Add(new AnimationState("Stop", new Clip("Stop", 0.8f)));
        (animator.WhenFinished, animator.WhenStopped) = (CommandAnimator.FinishBehaviour.AutoStop, CommandAnimator.StopBehaviour.DestroyMySelf);
        root.SetActive(true);
        sparks.Play();
        // 58 frames fall just short of the clip's second, 64 lie beyond it; AutoStop must act in
        // between.
        Step(58);
        Assert.Equal(CommandAnimator.State.Play, animator.CurrentState);
        Step(6);
        Assert.Equal((CommandAnimator.State.Stopping, false), (animator.CurrentState, sparks.IsPlaying));
        Step(40); // The particles are gone; the clip is not.
        Assert.False(root.IsDestroyed);
        // The 0.8 s of the Stop clip are now over as well, so DestroyMySelf takes the whole root
        // away.
        Step(12);
        Assert.Equal((CommandAnimator.State.Stopped, true), (animator.CurrentState, root.IsDestroyed));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Hidden_it_has_stopped_at_once(bool hiddenFirst)
    {
        root.SetActive(true);
        // Living particles give the stop something to wait for; without them it might be over at
        // once anyway.
        sparks.Play();
        Step(10);
        if (hiddenFirst) root.SetActive(false);
        animator.Stop();
        if (!hiddenFirst) root.SetActive(false);
        // No step runs after hiding, so neither order may leave the animator in Stopping.
        Assert.Equal(CommandAnimator.State.Stopped, animator.CurrentState);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Sounds_of_the_surroundings_end_with_it(bool isStopped)
    {
        // The loop is started twice, and both must end; one left over would keep the player at
        // Playing.
        show.Events.AddRange([new ClipEvent(0, "OnPlayEnvironmentSE", "SE_LOOP"), new ClipEvent(0.1f, "OnPlayEnvironmentSE", "SE_LOOP")]);
        root.SetActive(true);
        Step(30);
        AudioPlayer surroundings = SoundManager.Instance.GetPlayer("Velmo.SEPlayer2");
        // Makes sure the loop is heard at all, or its end would prove nothing.
        Assert.Equal(PlayerStatus.Playing, surroundings.Status);
        if (isStopped) animator.Stop();
        else root.Destroy();
        Step(30);
        Assert.NotEqual(PlayerStatus.Playing, surroundings.Status);
    }

    [Fact]
    public void Forced_to_stop_everything_is_gone()
    {
        root.SetActive(true);
        sparks.Play();
        Step(10);
        animator.ForceStop();
        // No frame passes: the particles get no time to die out, and their object is switched off
        // at once.
        Assert.Equal((CommandAnimator.State.Stopped, false), (animator.CurrentState, sparks.SceneObject.ActiveSelf));
    }
}
