/*
 * Checks the tweens that move or fade an object, and motions that code can await. The static using
 * lets the enums nested in TweenBase be written without its name. Make builds a tween to x = 10
 * and counts its ends in finished, Step moves time on by sixtieths of a second, and X reads the
 * position. Tests then compare where the tween stands with how often its end was told.
 */
using static Velmo.UI.TweenBase;

namespace Velmo.Client.Tests;

public class TweenBaseTests : UITest
{
    /// <summary>
    /// Shared by the tweens that Make builds in one test. xUnit creates a new instance for each
    /// test case, so it starts at 0.
    /// </summary>
    private int finished;

    /// <summary>
    /// Once ignores the count of 5 and ends after one second. PingPong counts each way as a loop,
    /// so two loops end back at 0. A count of 0 or below goes on without end, and the null skips
    /// the check of the position.
    /// </summary>
    [Theory]
    [InlineData(PlayLoopType.Once, 5, 1, 10, 1)]
    [InlineData(PlayLoopType.Loop, 2, 2, 10, 1)]
    [InlineData(PlayLoopType.PingPong, 2, 2, 0, 1)]
    [InlineData(PlayLoopType.Loop, 0, 9, null, 0)]
    [InlineData(PlayLoopType.PingPong, -1, 9, null, 0)]
    public void Plays_its_loops_and_tells_the_end_once(PlayLoopType loop, int count, int seconds, int? end, int finishes)
    {
        TweenPosition tween = Make(it => (it.Loop, it.LoopCount) = (loop, count));

        // Stops two steps before the expected end; the four steps after the check lead two past
        // it.
        Step(60 * seconds - 2);
        Assert.True(tween.IsActive);
        Step(4);

        Assert.Equal((finishes, finishes == 0), (finished, tween.IsActive));
        if (end is { } x) Assert.Equal(x, tween.Transform.LocalPosition.X);
    }

    [Fact]
    public void Begins_again_from_its_start_in_either_direction()
    {
        TweenPosition tween = Make();
        Step(30);

        // Jumps to the far end at 10 instead of turning round at the middle.
        tween.Play(PlayDirection.Back);
        Assert.Equal(10, X(tween));
        Step(30);
        Assert.Equal(5, X(tween), 0.3f);

        tween.SceneObject.SetActive(false);
        Assert.False(tween.IsActive);
        // Being switched on again starts the tween anew, forwards from 0. Neither interruption
        // counts as an end.
        tween.SceneObject.SetActive(true);
        Assert.Equal((0, 0), (X(tween), finished));
    }

    [Fact]
    public void Shows_its_end_at_once_in_the_direction_of_the_template()
    {
        TweenPosition tween = Make(it => (it.Direction, it.Curve) = (PlayDirection.Back, Curve.Parse("0:0 0.5:1.2 1:1")));

        // The curve stands at 1.2 here, which would be 12, but the position stops at 10, and no
        // end is told.
        tween.ToTween(0.5f);
        Assert.Equal((10, 0), (X(tween), finished));

        tween.Play(PlayDirection.Forward);
        // The end is taken from the template's direction, Back, and so lies at 0 although Play was
        // given Forward.
        tween.ForceFinish();
        Assert.Equal((0, 1), (X(tween), finished));
    }

    [Fact]
    public void Follows_another_one_without_a_word()
    {
        TweenPosition master = Make();
        TweenPosition follower = Make(it => (it.Behaviour, it.ReferenceTween) = (BehaviourType.Reference, master));
        TweenPosition alone = Make(it => it.Behaviour = BehaviourType.Reference);

        Step(20);
        Assert.Equal(X(master), X(follower));
        Assert.Equal(0, X(alone));
        Step(60);
        // The master alone tells its end: the follower copies the position without calling back,
        // and the tween with no reference does not move.
        Assert.Equal((10, 1), (X(follower), finished));
    }

    [Fact]
    public void Fades_a_group_or_a_graphic()
    {
        var at = new SceneObject("panel", Root, isRect: true);
        var (group, box) = (at.AddComponent<CanvasGroup>(), at.AddComponent<Box>());
        TweenAlpha fade = at.AddComponent<TweenAlpha>();
        (fade.To, fade.ComponentType) = (0.25f, PlayComponentType.CanvasGroup);

        fade.Refresh();
        fade.ForceFinish();
        Assert.Equal((0.25f, 1), (group.Alpha, box.Color.A));

        fade.ComponentType = PlayComponentType.RectUI;
        // Called after the component type has changed, so that ForceFinish writes the alpha to the
        // graphic. Its other colour channels stay at 1.
        fade.Refresh();
        fade.ForceFinish();
        Assert.Equal(new Color(1, 1, 1, 0.25f), box.Color);
    }

    [Fact]
    public void Code_can_wait_for_a_motion_and_cut_the_wait_short()
    {
        using var cut = new CancellationTokenSource();
        List<string> seen = [];
        Transform panel = new SceneObject("panel").Transform;
        Wait(panel.MoveTo(Vector3.UnitX, 0.5f), CancellationToken.None, "arrived");
        Wait(panel.ScaleTo(3, 5), cut.Token, "arrived early");

        Step(40);
        Assert.Equal(["arrived"], seen);
        // Cancelling throws in the waiting code and also puts the panel at its final scale of 3,
        // long before the five seconds are over.
        cut.Cancel();
        Step(2);
        Assert.Equal(["arrived", "cut"], seen);
        Assert.Equal(3, panel.LocalScale.X);

        // Returns at its first await, so both waits run side by side while the test moves time on.
        async void Wait(Motion motion, CancellationToken token, string word)
        {
            try
            {
                await motion.ToAwaiter(token);
                seen.Add(word);
            }
            catch (OperationCanceledException)
            {
                seen.Add("cut");
            }
        }
    }

    /// <summary>
    /// The setup runs inside Add's prepare step, and the test's own changes come last, so they can
    /// replace the values set here.
    /// </summary>
    private TweenPosition Make(Action<TweenPosition>? prepare = null) => Add<TweenPosition>(default, prepare: it =>
    {
        it.To = new Vector3(10, 0, 0);
        it.AddCallback(_ => finished++);
        prepare?.Invoke(it);
    });

    private static float X(TweenPosition tween) => ((RectTransform)tween.Transform).AnchoredPosition.X;
}
