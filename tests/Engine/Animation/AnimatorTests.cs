/*
 * Tests Animator on a stamp that carries an Ink component and has a child called "word". Each
 * animator test builds a StateMachine in code, lets time pass with Step, 60 steps to the second,
 * and then looks at the child, at Ink or at the animator's state. Ink is what clips reach by name:
 * tracks set its properties and marks call its private methods. Curves are also tested alone,
 * without an animator.
 */
namespace Velmo.Engine.Tests.Animation;

public class AnimatorTests : GameTest
{
    private readonly SceneObject stamp;
    private readonly Ink ink;
    private readonly Animator animator;

    public AnimatorTests()
    {
        stamp = new SceneObject("stamp");
        ink = stamp.AddComponent<Ink>();
        new SceneObject("word", stamp);
        animator = stamp.AddComponent<Animator>();
    }

    /// <summary>
    /// Tracks carry numbers, so the order counts: 0 is Thin and 1 is Thick.
    /// </summary>
    private enum Pen
    {
        Thin, Thick,
    }

    [Fact]
    public void A_clip_moves_placement_fields_and_active_state_by_name()
    {
        var clip = new Clip("show", 1);
        // The null stands in the place of X, which must therefore keep its 7, while Y runs from 0
        // to 10.
        clip.Tracks.Add(new ClipTrack("word", "Transform", "LocalPosition", [null, Curve.Parse("0:0:10 1:10:10")]));
        clip.Tracks.Add(new ClipTrack("word", "SceneObject", "Active", [Curve.Parse("0:1:hold 0.75:0")]));
        clip.Tracks.Add(new ClipTrack("", "Ink", "Tint", [Curve.Parse("0:0:1 1:1:1")]));
        clip.Tracks.Add(new ClipTrack("", "Ink", "Pen", [Curve.Parse("0:0:hold 0.5:1")]));
        Transform word = stamp.FindByPath("word")!.Transform;
        word.LocalPosition = new Vector3(7, 0, 3);

        animator.Controller = new StateMachine("stamp", new AnimationState("show", clip));
        Step(30);
        Assert.Equal(7, word.LocalPosition.X);
        Assert.Equal(5, word.LocalPosition.Y, 3);
        // Red is rounded because it is computed on the way; green and blue have to be exactly 1.
        Assert.Equal(new Color(0.5f, 1, 1), ink.Tint with { R = MathF.Round(ink.Tint.R, 3) });
        Assert.Equal(Pen.Thick, ink.Pen);
        Assert.True(word.SceneObject.ActiveSelf);
        // Now 45 steps, or 0.75 seconds, have passed, which is the key that switches the word off.
        Step(15);
        Assert.False(word.SceneObject.ActiveSelf);
    }

    [Fact]
    public void Marks_call_operations_once_each_time_they_are_passed()
    {
        var clip = new Clip("beat", 0.5f, loops: true);
        clip.Events.Add(new ClipEvent(0, "PLaySE", "se_tap"));
        clip.Events.Add(new ClipEvent(0.25f, "SetVolume", "0.5"));
        animator.Controller = new StateMachine("beat", new AnimationState("beat", clip));
        Step(1);
        Assert.Equal(["se_tap"], ink.Heard);
        // From about 0.017 to 0.317 seconds, past the mark at 0.25. The next step reaches 0.617,
        // beyond the end at 0.5, and so meets the mark at 0 again.
        Step(1, seconds: 0.3);
        Step(1, seconds: 0.3);
        Assert.Equal(["se_tap", "0.5", "se_tap"], ink.Heard);
        // Whole rounds are counted in: 0.617 seconds of a clip of 0.5 are 1.233.
        Assert.Equal(1.233f, animator.NormalizedTime, 2);
        animator.Speed = 0;
        Step(60);
        Assert.Equal(3, ink.Heard.Count);
    }

    [Fact]
    public void States_change_by_trigger_and_at_the_end()
    {
        var machine = new StateMachine("cut-in", new("idle"), new("in", new Clip("in", 0.5f)), new("stay"), new("out", new Clip("out", 1)));
        // The step from "in" to "stay" has no trigger and happens when the clip ends. The last one
        // names no state to come from, and is taken here from "stay".
        machine.Transitions.AddRange([new("idle", "in", Trigger: "show"), new("in", "stay"), new("", "out", Trigger: "hide")]);
        animator.Controller = machine;

        Step(5);
        Assert.Equal("idle", animator.CurrentState);
        animator.SetTrigger("show");
        Step();
        Assert.Equal("in", animator.CurrentState);
        // The clip lasts 30 steps; one more makes sure that its end is passed.
        Step(31);
        Assert.Equal("stay", animator.CurrentState);
        animator.SetTrigger("hide");
        Step(10);
        Assert.Equal("out", animator.CurrentState);
        Assert.Equal(1 / 6f, animator.NormalizedTime, 3);
        // Play takes effect at once, without a Step in between.
        animator.Play("in", 0.999f);
        Assert.Equal(0.999f, animator.NormalizedTime);
    }

    /// <summary>
    /// Times outside the keys give the nearest end value, and where two keys share a time the later
    /// one holds from there on. Slopes can be written behind the value: "0:0:0:2 1:1:0" leaves with
    /// slope 2 and arrives with 0, which makes 0.5 + 2/8 = 0.75 half way.
    /// </summary>
    [Theory]
    [InlineData("0:0 1:10", 0.5f, 5)]
    [InlineData("0:0 1:10", -1, 0)]
    [InlineData("0:0 1:10", 2, 10)]
    [InlineData("0:3:hold 1:10", 0.99f, 3)]
    [InlineData("0:0 1:1 2:1 3:0", 1.5f, 1)] // no bulge between equal neighbours
    [InlineData("0:0:0:2 1:1:0", 0.5f, 0.75f)]
    [InlineData("0:0 1:0 1:1 2:2", 0.5f, 0)] // a step
    [InlineData("0:0 1:0 1:1 2:1", 1, 1)]
    [InlineData("0:0 1:1 1:2 2:3", 0.5f, 0.25f)]
    public void Curves_are_smooth_and_stay_between_their_keys(string keys, float time, float value) =>
        Assert.Equal(value, Curve.Parse(keys).At(time), 4);

    private sealed class Ink : Component
    {
        public Color Tint { get; set; } = Color.White;

        public Pen Pen { get; set; }

        public List<string> Heard { get; } = [];

        /// <summary>
        /// Found by the name in the mark, so renaming it means changing the clip in the test as
        /// well.
        /// </summary>
        private void PLaySE(string name) => Heard.Add(name);

        /// <summary>
        /// Shows that the mark's text arrives as a number; the invariant format keeps the point in
        /// "0.5" under each culture.
        /// </summary>
        private void SetVolume(float volume) => Heard.Add(FormattableString.Invariant($"{volume}"));
    }
}
