/*
 * Checks the layer that turns a request for a file in a bundle into a loaded object: downloading,
 * opening, loading, remembering and letting go. The tests of delivery add bundles to the test
 * server, call Open, make their requests and run the game with Until until the callbacks have
 * come. The list given to Ask gathers requests in the order in which they end, so that order can
 * be checked too. The cache of scene objects and the pool are tested without any bundle.
 */
using BundleElement = Velmo.AssetManager.BundleElement;
using BundleElementLoadStatus = Velmo.AssetManager.BundleElementLoadStatus;

namespace Velmo.Client.Tests;

public class AssetManagerTests : DeliveryTest
{
    private static readonly byte[] Picture = PictureFile.WritePng([255, 0, 0, 255], 1, 1);

    private static AssetManager Assets => AssetManager.Instance;

    [Fact]
    public void A_request_fetches_opens_and_loads_and_is_remembered()
    {
        Server.Add("thumbnail/chara", ("1_normal.png", Picture), ("2_normal.png", Picture));
        Open();
        List<BundleElement> finished = [];
        Ask("thumbnail/chara", "1_normal", finished);
        Ask("thumbnail/chara", "2_normal", finished);
        // The bundle has no such file. The request still ends and calls back, with a null resource
        // and one error, after the same single transfer as the others.
        Ask("thumbnail/chara", "none", finished);
        Assert.Empty(finished);
        Until(() => finished.Count == 3);

        Assert.Equal(["thumbnail/chara"], Server.Asked);
        Assert.Equal(["1_normal", "2_normal", null], finished.OrderBy(it => it.FileName).Select(it => it.GetLoadedResource<Texture>()?.Name));
        Assert.Single(TakeErrors());

        // No Until follows: a remembered request calls back within the call itself, with the very
        // element that is returned.
        BundleElement again = Ask("thumbnail/chara", "1_normal", finished);
        Assert.Same(finished[^1], again);
        Assets.Dispose("thumbnail/chara", false);
        Assert.Null(Assets.GetBundleElementCache("thumbnail/chara", "1_normal"));
    }

    [Fact]
    public void A_transfer_is_tried_four_times_and_the_next_request_works()
    {
        Server.Add("broken", ("a.png", Picture));
        Server.Add("sound", ("a.png", Picture));
        // Exactly as many failures as there are tries. They use up the first request, so the later
        // one for the same bundle meets a working server and shows that the error was not
        // remembered.
        Server.Failures["broken"] = 4;
        Open();
        List<BundleElement> finished = [];
        Ask("broken", "a", finished);
        Ask("sound", "a", finished);
        Until(() => finished.Count == 2);
        Assert.Equal([BundleElementLoadStatus.Error, BundleElementLoadStatus.Success], finished.Select(it => it.LoadStatus));
        Assert.Equal(4, Server.Asked.Count(name => name == "broken"));
        Assert.Equal(9, TakeErrors().Length); // four transfers, four questions, one end

        Ask("broken", "a", finished);
        Until(() => finished.Count == 3);
        Assert.Equal(BundleElementLoadStatus.Success, finished[2].LoadStatus);
    }

    [Fact]
    public void What_is_given_up_is_told_once_and_holds_up_nobody()
    {
        foreach (string name in (string[])["first", "second", "third"]) Server.Add(name, ("a.png", Picture));
        Open();
        Assets.BundleElementParallelLoadSize = 1;
        List<BundleElement> finished = [];
        foreach (string name in (string[])["first", "second", "third"]) Ask(name, "a", finished);
        // With one request at a time, "second" is still waiting its turn here. Its callback comes
        // within this call, before any frame has run, and the server is never asked for it.
        Assets.AbortDownload("second");
        Assert.Equal(("second", BundleElementLoadStatus.Abort), (finished[0].BundleName, finished[0].LoadStatus));
        Until(() => !Assets.IsActive);
        Assert.Equal(["second", "first", "third"], finished.Select(it => it.BundleName));
        Assert.Equal(["first", "third"], Server.Asked);
    }

    [Fact]
    public void Without_the_servers_catalogue_cached_bundles_and_what_they_need_still_open()
    {
        Server.Add("screen", ("a.png", Picture)).dependencies = ["shared"];
        Server.Add("shared", ("b.png", Picture));
        Open();
        Fetch(1, null, "screen");
        Bundles.ClearServerBundleInfo();
        Assert.NotNull(AssetBundleUtility.LoadAsset<Texture>("screen", "a"));
        // "shared" was never loaded by name, so it can only be open as a dependency of "screen",
        // known without the server's catalogue.
        Assert.True(Assets.Exists("shared"));
    }

    [Fact]
    public void Objects_are_kept_switched_off_until_another_takes_their_name()
    {
        SceneObject first = new("first"), second = new("second");
        Assets.AddCacheSceneNode("model", first);
        Assert.False(first.ActiveSelf);
        Assets.AddCacheSceneNode("model", second);
        // The replaced object is gone only after a frame, so the check for it needs this step.
        Step();
        Assert.False(first.IsAlive());
        Assert.Same(second, Assets.GetCacheSceneNode("model"));
        Assets.DeleteCacheSceneNodeAll();
        Assert.Null(Assets.GetCacheSceneNode("model"));
    }

    [Fact]
    public void A_pool_hands_out_its_items_in_turn()
    {
        var pool = new ResourcePool<string>();
        foreach (string item in (string[])["A", "B", "C"]) pool.Add(item);
        // Five draws from three items start over after "C". Clear then has to leave the pool
        // usable, so that the single "D" is found although the turn had moved on.
        Assert.Equal("ABCAB", string.Concat(Enumerable.Range(0, 5).Select(_ => pool.GetResource())));
        pool.Clear();
        pool.Add("D");
        Assert.Equal("D", pool.GetResource());
    }

    [Fact]
    public void Bundles_that_need_each_other_in_a_circle_end_with_an_error()
    {
        Server.Add("a", ("a.png", Picture)).dependencies = ["b"];
        Server.Add("b", ("b.png", Picture)).dependencies = ["a"];
        Open();
        List<BundleElement> finished = [];
        Ask("a", "a", finished);
        Until(() => finished.Count == 1);
        Assert.Equal(BundleElementLoadStatus.Error, finished[0].LoadStatus);
        // The first error names the bundles of the circle, so that whoever reads the log can find
        // it.
        Assert.Contains("a,b", TakeErrors()[0]);
    }

    [Fact]
    public void A_picture_shows_the_newest_of_several_wishes()
    {
        Server.Add("pictures", ("x.png", Picture), ("y.png", Picture), ("z.png", Picture));
        Open();
        var seen = new SceneObject("picture", isRect: true);
        RawImage image = seen.AddComponent<RawImage>();
        UITextureLoader loader = seen.AddComponent<UITextureLoader>();
        List<string> told = [];
        foreach (string name in (string[])["x", "y", "z"]) loader.Load("pictures", name, _ => told.Add(name));
        Until(() => told.Count > 0);
        // Gives late answers for "x" and "y" time to arrive; without these frames a callback that
        // comes after the one for "z" would go unnoticed.
        Step(10);
        Assert.Equal(["z"], told);
        Assert.Equal("z", image.Texture!.Name);
        Assert.Null(Assets.GetBundleElementCache("pictures", "y"));
    }

    [Fact]
    public async Task An_asset_can_be_awaited_from_several_sides()
    {
        Server.Add("words", ("a.txt", [65]));
        Open();
        Task<TextAsset?> first = AssetBundleUtility.LoadOrDownloadAsset<TextAsset>("words", "a");
        Task<TextAsset?> second = AssetBundleUtility.LoadOrDownloadAsset<TextAsset>("words", "a");
        // Runs the game until both tasks are done, so the awaits below only read results and do
        // not wait for frames that nobody would run.
        Until(() => first.IsCompleted && second.IsCompleted);
        Assert.Same(await first, await second);
        Assert.Equal("A", (await first)!.Text);

        // Somebody else has just begun to open it, and keeps it open.
        Assets.DisposeImmediate("words", true);
        // Opening has begun but not ended when the next two requests come, one by task and one by
        // callback. Both must get the same object, and their end must not close a bundle that this
        // call still holds.
        Assets.LoadAssetBundleAsync("words");
        Task<TextAsset?> third = AssetBundleUtility.LoadOrDownloadAsset<TextAsset>("words", "a");
        TextAsset? fourth = null;
        AssetBundleUtility.LoadAsync<TextAsset>("words", "a", asset => fourth = asset, null);
        Until(() => third.IsCompleted && fourth is not null);
        Step(3);
        Assert.Same(await third, fourth);
        Assert.True(Assets.Exists("words"));
    }

    [Fact]
    public void A_list_is_tried_four_times_and_then_left()
    {
        Server.Add("broken", ("a.png", Picture));
        // More failures than tries: after four of them five are left, so a fifth try would fail as
        // well and show in the counts below.
        Server.Failures["broken"] = 9;
        Open();
        int ends = 0;
        AssetBundleUtility.DownLoadAssetBundle(["broken"], () => ends++);
        Until(() => ends > 0);
        Assert.Equal((1, 4), (ends, Server.Asked.Count));
        Assert.Equal(4, TakeErrors().Length);
    }

    /// <summary>
    /// Requests join the end of the queue, so they are served in the order of asking. The element
    /// comes back at once, while the list receives it only when the request has ended, whether in
    /// success, error or abort.
    /// </summary>
    private static BundleElement Ask(string bundle, string file, List<BundleElement> finished) =>
        Assets.LoadAssetBundleAndDownload(bundle, file, true, false, finished.Add, AssetManager.QueuePriority.Last);
}
