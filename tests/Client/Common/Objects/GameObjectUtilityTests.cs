/*
 * Checks the helpers that walk, relabel and empty a tree of scene objects, and the component that
 * removes its object after a time. The constructor builds the tree they share: Root holds Panel
 * and Text, and Panel holds Button.
 */
namespace Velmo.Client.Tests;

public class GameObjectUtilityTests : ClientTest
{
    private readonly SceneObject root;

    public GameObjectUtilityTests()
    {
        root = new SceneObject("Root");
        var panel = new SceneObject("Panel", root);
        new SceneObject("Button", panel, isRect: true).AddComponent<Box>();
        new SceneObject("Text", root);
    }

    [Fact]
    public void Lists_what_lies_below_an_object_and_leads_back_up()
    {
        List<SceneObject> all = GameObjectUtility.GetAllChildren(root);

        // Depth first: Button comes before Text, though Text lies nearer to the root. The root
        // itself is left out.
        Assert.Equal(["Panel", "Button", "Text"], all.Select(it => it.Name));
        Assert.Equal("Root/Panel/Button", GameObjectUtility.GetHierarchyPath(all[1].Transform));
        Assert.Equal("Root", GameObjectUtility.GetHierarchyPath(root.Transform));

        int boxes = 0;
        GameObjectUtility.ExecuteProcessRecursion<Box>(root.Transform, _ => boxes++);
        Assert.Equal(1, boxes);
    }

    [Fact]
    public void Moves_to_a_layer_with_or_without_children_and_clears()
    {
        GameObjectUtility.ChangeLayer(root, 3, includeChildren: false);
        Assert.Equal((3, 0), (root.Layer, root.Children[0].Layer));
        GameObjectUtility.ChangeLayer(root, 4, includeChildren: true);
        Assert.All(GameObjectUtility.GetAllChildren(root), it => Assert.Equal(4, it.Layer));

        GameObjectUtility.DestroyInTransform(root.Transform);
        // Destroying takes effect with the next frame, so both children are still listed until
        // Step.
        Assert.Equal(2, root.Children.Count);
        Step();
        Assert.Empty(root.Children);
    }

    /// <summary>
    /// Two frames come on top of the time: 0.1 seconds are six frames of 1/60, so the object
    /// survives seven and goes with the eighth.
    /// </summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(0.1f, 8)]
    public void Takes_an_object_away_after_its_time(float seconds, int frames)
    {
        root.AddComponent<DestroyAtTime>().Setup(seconds);

        Step(frames - 1);
        Assert.False(root.IsDestroyed);
        Step();
        Assert.True(root.IsDestroyed);
    }
}
