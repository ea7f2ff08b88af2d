/*
 * Tests the life of scene objects and their components, their place in the tree and the searches
 * through it. A nested component, Witness, writes each of its lifecycle calls into a static list,
 * and the tests compare that list to check which calls come and in what order. It also implements
 * a small interface, so that searches and liveness can be tried through something other than a
 * class.
 */
namespace Velmo.Engine.Tests.Core;

public class SceneObjectTests : GameTest
{
    /// <summary>
    /// Static because the engine creates the witnesses and they hold no reference to the test. The
    /// constructor clears it for each test; xUnit runs the tests of one class one after another.
    /// </summary>
    private static readonly List<string> Seen = [];

    public SceneObjectTests() => Seen.Clear();

    private interface IGreets
    {
        string Greeting { get; }
    }

    [Fact]
    public void All_of_a_subtree_are_created_before_the_first_is_enabled()
    {
        var root = new SceneObject("root", active: false);
        root.AddComponent<Witness>();
        new SceneObject("child", root).AddComponent<Witness>();
        new SceneObject("hidden", root, active: false).AddComponent<Witness>();
        // Under an inactive root, adding a component does not yet create it in the engine's sense.
        Assert.Empty(Seen);

        // The hidden object has its own switch off and stays silent although its parent is now
        // active.
        root.SetActive(true);
        Assert.Equal(["root created", "child created", "root enabled", "child enabled"], Seen);

        Seen.Clear();
        root.SetActive(false);
        root.SetActive(true);
        // Creation happens once; switching off and on again repeats just the other two calls.
        Assert.Equal(["root disabled", "child disabled", "root enabled", "child enabled"], Seen);
    }

    [Fact]
    public void Destroyed_things_read_as_missing_everywhere()
    {
        var host = new SceneObject("host");
        Witness witness = host.AddComponent<Witness>();
        IGreets cached = witness;
        object boxed = host;

        host.Destroy();
        // A second call is harmless: the list below has a single "destroyed".
        host.Destroy();
        // Destroy takes effect in the next step, so until then the object counts as alive.
        Assert.True(cached.IsAlive());
        Step();

        Assert.False(cached.IsAlive());
        // The C# references are not null here, so code that holds an interface or an object has to
        // ask IsAlive, or turn it into a real null with OrNone.
        Assert.False(boxed.IsAlive());
        Assert.Null(cached.OrNone());
        Assert.Null(Game.Scenes.Find("host"));
        Assert.Equal(["host created", "host enabled", "host disabled", "host destroyed"], Seen);
        Assert.Equal(0, Game.Hooks.Count);
    }

    [Fact]
    public void A_hidden_object_still_hears_that_it_is_destroyed_if_it_ever_lived()
    {
        var once = new SceneObject("once");
        once.AddComponent<Witness>();
        once.SetActive(false);
        var never = new SceneObject("never", active: false);
        never.AddComponent<Witness>();
        Seen.Clear();

        once.DestroyImmediate();
        never.DestroyImmediate();
        // The first was created and hears its end; "disabled" came before the list was cleared.
        // The other was never active, so it has nothing to undo.
        Assert.Equal(["once destroyed"], Seen);
    }

    [Fact]
    public void Reparenting_keeps_the_place_in_the_world_or_the_one_in_the_parent()
    {
        var turned = new SceneObject("turned");
        turned.Transform.LocalPosition = new Vector3(10, 0, 0);
        turned.Transform.LocalEulerAngles = new Vector3(0, 90, 0);
        turned.Transform.LocalScale = new Vector3(2);
        var moved = new SceneObject("moved");
        moved.Transform.LocalPosition = new Vector3(0, 0, 4);

        moved.SetParent(turned);
        // Keeping the world place is the default, so neither the parent's turn nor its scale of 2
        // shows.
        AssertNear(new Vector3(0, 0, 4), moved.Transform.Position);
        AssertNear(Vector3.One, moved.Transform.WorldScale);

        // Back to the root first, so that its local place is (0, 0, 4) again. Under the parent
        // this becomes 4 * 2 = 8 to the right, and 10 + 8 = 18.
        moved.SetParent(null, keepWorld: true);
        moved.SetParent(turned, keepWorld: false);
        // Forward, turned 90 degrees to the right, is the world's right.
        AssertNear(new Vector3(18, 0, 0), moved.Transform.Position);
        // The moved object is a child of the turned one at this point, so this would close a
        // circle.
        Assert.Throws<InvalidOperationException>(() => turned.SetParent(moved));
    }

    [Fact]
    public void Angles_turn_about_z_then_x_then_y()
    {
        var turned = new SceneObject("turned").Transform;
        turned.LocalEulerAngles = new Vector3(30, 50, 70);
        AssertNear(new Vector3(30, 50, 70), turned.LocalEulerAngles);
        // System.Numerics multiplies row vectors, so the leftmost matrix acts first: z, then x,
        // then y.
        Matrix4x4 expected = Matrix4x4.CreateRotationZ(float.DegreesToRadians(70)) * Matrix4x4.CreateRotationX(float.DegreesToRadians(30)) *
                             Matrix4x4.CreateRotationY(float.DegreesToRadians(50));
        AssertNear(Vector3.Transform(new Vector3(1, 2, 3), expected), turned.TransformPoint(new Vector3(1, 2, 3)));
    }

    [Fact]
    public void Searches_take_classes_and_interfaces_in_tree_order()
    {
        var root = new SceneObject("root");
        var branch = new SceneObject("branch", root);
        var leaf = new SceneObject("leaf", branch);
        var hidden = new SceneObject("hidden", root, active: false);
        branch.AddComponent<Witness>();
        leaf.AddComponent<Witness>();
        hidden.AddComponent<Witness>();

        // A path starts below the object it is asked of, whereas FindDeep also considers the
        // object itself.
        Assert.Same(leaf, root.FindByPath("branch/leaf"));
        Assert.Null(root.FindByPath("branch/none/leaf"));
        Assert.Same(root, root.FindDeep("root"));
        Assert.Equal("branch", root.GetComponentInChildren<IGreets>()!.Greeting);
        // The twig has no component of its own, so the search goes up to the branch, and the count
        // of three below stays right.
        Assert.Equal("branch", new SceneObject("twig", branch).GetComponentInParent<IGreets>()!.Greeting);
        Assert.Equal(["branch", "leaf"], root.GetComponentsInChildren<IGreets>().Select(found => found.Greeting));
        Assert.Equal(3, root.GetComponentsInChildren<IGreets>(includeInactive: true).Count);
    }

    /// <summary>
    /// Rotations leave small rounding errors, so a distance below 0.001 counts as equal.
    /// </summary>
    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-3f, $"{actual} is not {expected}");

    private sealed class Witness : Component, IGreets
    {
        public string Greeting => SceneObject.Name;

        protected override void OnCreated() => Say("created");

        protected override void OnEnabled() => Say("enabled");

        protected override void OnDisabled() => Say("disabled");

        protected override void OnDestroyed() => Say("destroyed");

        /// <summary>
        /// Reads the name at the moment of the call, which therefore must still work while the
        /// object is being destroyed.
        /// </summary>
        private void Say(string what) => Seen.Add($"{SceneObject.Name} {what}");
    }
}
