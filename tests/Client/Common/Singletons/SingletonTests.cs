/*
 * Checks how SingletonManager makes, keeps and ends services, using the private services Clock and
 * Clumsy. The constructor makes a manager before each test, because asking for a service without
 * one throws. Clock writes its beginning and its end into the shared list Seen, and the tests
 * compare that list with the calls they expect.
 */
namespace Velmo.Client.Tests;

public class SingletonTests : ClientTest
{
    private static readonly List<string> Seen = [];

    /// <summary>
    /// xUnit makes a new object of this class for each test, but Seen is static, so entries of an
    /// earlier test would stay without Clear.
    /// </summary>
    public SingletonTests()
    {
        Seen.Clear();
        SingletonManager.CreateInstance<SingletonManager>();
    }

    [Fact]
    public void A_service_is_made_when_it_is_first_asked_for()
    {
        Assert.False(Clock.ExistsInstance);
        Clock clock = Clock.Instance;
        Assert.Same(clock, Clock.Instance);
        Assert.Equal(["Clock begins"], Seen);
        Assert.Equal("SingletonManager/Clock", $"{clock.SceneObject.Parent!.Name}/{clock.SceneObject.Name}");
        Assert.Equal(1, SingletonManager.Instance.Count);

        // Destroying the scene object directly also frees the place of the service: ExistsInstance
        // turns false and the next Instance makes another Clock.
        clock.SceneObject.DestroyImmediate();
        Assert.False(Clock.ExistsInstance);
        Assert.NotSame(clock, Clock.Instance);
        SingletonManager.Instance.Destroy<Clock>();
        Step();
        Assert.False(Clock.ExistsInstance);
    }

    [Fact]
    public void A_second_copy_is_gone_at_once_and_the_first_stays()
    {
        SingletonManager manager = SingletonManager.Instance;
        Clock clock = Clock.Instance;

        // Tries three ways to a duplicate: a second manager, a Clock made through the manager and
        // a Clock added by hand. Seen keeps its single entry, so no copy gets as far as
        // OnInitialize.
        SingletonManager.CreateInstance<SingletonManager>();
        manager.Create<Clock>();
        var copy = new SceneObject("copy").AddComponent<Clock>();

        Assert.True(copy.SceneObject.IsDestroyed);
        Assert.Same(manager, SingletonManager.Instance);
        Assert.Same(clock, Clock.Instance);
        Assert.Equal([manager.SceneObject], Game.Scenes.Roots);
        Assert.Equal([clock.SceneObject], manager.SceneObject.Children);
        Assert.Equal(["Clock begins"], Seen);
    }

    [Fact]
    public void Services_outlive_their_scene()
    {
        Clock clock = Clock.Instance;
        Game.Scenes.Add("next", () => new SceneObject("entry"));
        Game.Scenes.Load("next");
        Step();
        Assert.Same(clock, Clock.Instance);
        Assert.False(clock.IsDestroyed);
    }

    [Fact]
    public void All_services_go_though_one_fails()
    {
        SingletonManager manager = SingletonManager.Instance;
        // Clumsy throws when it is finalized and is made first, so a clean-up in that order that
        // stopped at the exception would miss "Clock ends".
        _ = Clumsy.Instance;
        _ = Clock.Instance;
        manager.DestroyAll();
        Step();

        Assert.Equal(["Clock begins", "Clock ends"], Seen);
        Assert.Equal((0, 0), (manager.Count, manager.SceneObject.Children.Count));
        Assert.Contains("clumsy", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void Without_a_manager_there_are_no_services()
    {
        SingletonManager.Instance.SceneObject.DestroyImmediate();
        Assert.Throws<InvalidOperationException>(() => Clock.Instance);
        Assert.Throws<InvalidOperationException>(() => SingletonManager.Instance);
    }

    private sealed class Clock : SingletonComponent<Clock>
    {
        public override void OnFinalize() => Seen.Add("Clock ends");

        protected override void OnInitialize() => Seen.Add("Clock begins");
    }

    private sealed class Clumsy : SingletonComponent<Clumsy>
    {
        public override void OnFinalize() => throw new InvalidOperationException("clumsy");
    }
}
