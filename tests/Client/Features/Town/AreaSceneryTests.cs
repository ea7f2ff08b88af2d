/*
 * Writes a small area from a page of text into a bundle, loads it again and checks how its scenery
 * moves, shines and is layered. The constructor goes the whole way: register the pictures, finish
 * the book, write the file, open it, create the area and set up its camera. Each test then looks
 * at the sprites of the finished area. The bundle stays open until Dispose.
 */
using SkiaSharp;
using Velmo.Content.Areas;

namespace Velmo.Client.Tests;

public sealed class AreaSceneryTests : ScreenTest
{
    /// <summary>A line of each kind.</summary>
    private const string Page = """
        put lamp 100 780
        cat 120 700 1 790
        hang lamp 200 400 750
        float boat 300 700 0.9 1
        float boat 400 600 0.4 0.5 90
        gulls 2 300 200
        cable 0 100 900 300 60 2
        wash 100 300 400 310
        steam 500 200 1
        clock 600 300 25 0.5
        beam 700 300 0.2
        shine 100 750
        """;

    /// <summary>
    /// Pictures registered before the page is read. They share one plain size, and only the lamp
    /// adds a light, which the test of the night looks for.
    /// </summary>
    private static readonly string[] Things =
        ["sun", "moon", "glow", "star", "cloud0", "cloud1", "cloud2", "cloud3", "gull0", "gull1", "shadow", "puff", "cabin", "cat", "tail", "wash0", "boat", "lamp"];

    private readonly string file = Path.GetTempFileName();
    private readonly Bundle bundle;
    private readonly SceneObject root;
    private readonly AreaDataController area;

    public AreaSceneryTests()
    {
        var book = new AreaBook("bay") { Middle = 960, Bounds = new SKRect(0, 0, 3000, 1300), Horizon = 486, Shore = 780 };
        foreach (string thing in Things)
            book.Thing(thing, 4, 8, 4, 0, (_, lights) => { if (thing == "lamp") lights.Add(Velmo.Content.Drawing.Shape.Box(0, 0, 2, 2), turn: 0.2f); });
        book.Lamps([]);
        Kt.FileUtility.WriteAllBytes(file, BundleWriter.Write(book.Finish(Page)));
        bundle = Bundle.Open(file)!;
        root = bundle.Load<Template>("bay")!.Create(Manager.SceneObject);
        area = root.GetComponent<AreaDataController>()!;
        AreaCamera camera = Templates.Create<AreaCamera>(Manager.SceneObject);
        camera.Setup(area.AreaViewType, area.DefaultPosition, area.ScrollMin, area.ScrollMax);
        area.Setup(camera, null);
        Step(2);
    }

    [Fact]
    public void Everything_moves_by_itself_and_leaves_no_garbage()
    {
        // The index makes the keys unique, since several sprites share a name. It also means that
        // the renderers must keep their number and order between the two readings, or the lookup
        // below throws.
        Dictionary<string, Matrix4x4> before = Places();
        Step(60);
        string still = string.Join(' ', Places().Where(it => before[it.Key] == it.Value).Select(static it => it.Key).Order());
        Assert.DoesNotContain("boat", still);
        Assert.DoesNotContain("gull", still);
        Assert.DoesNotContain("cabin", still);
        // The slash ties the match to the beginning of the name. A lamp at rest also proves that
        // the comparison can find something still.
        Assert.Contains("/lamp", still);
        Assert.Equal(0, GarbageOf(() => Step(30)));

        Dictionary<string, Matrix4x4> Places() => root.GetComponentsInChildren<SpriteRenderer>().Index().ToDictionary(
            static it => $"{it.Index}/{it.Item.Name}", static it => it.Item.Transform.LocalToWorld);
    }

    [Theory]
    [InlineData(13, 0)]
    [InlineData(22, 1)]
    public void Lamps_shine_at_night(float hour, float light)
    {
        area.Hour.Now = hour;
        // The hour is only assigned; the light takes its new alpha in the frames that follow.
        Step(2);
        Assert.Equal(light, root.GetComponentInChildren<AreaLight>()!.GetComponent<SpriteRenderer>()!.Color.A);
    }

    [Fact]
    public void Who_stands_nearer_lies_before_others_and_shadows_under_all()
    {
        // The lamp is ordered by its y of 780, the cat by the last number of its line, 790, and
        // not by its y of 700. The last renderer of each object is the one compared.
        int[] orders = [.. root.FindByPath("Pers/StaticObjects")!.Children.Select(static it => it.GetComponentsInChildren<SpriteRenderer>()[^1].SortingOrder)];
        Assert.Equal([780, 790], orders);
        Assert.True(root.FindDeep("shadow")!.GetComponent<SpriteRenderer>()!.SortingOrder < 0);
    }

    public override void Dispose()
    {
        // The bundle is closed before its file is deleted, as an open file cannot be deleted on
        // every system.
        bundle.Close(withAssets: true);
        base.Dispose();
        File.Delete(file);
    }
}
