using Velmo.Engine;
using DownloadErrorAction = Velmo.AssetBundleManager.DownloadErrorAction;
using DownloadInfo = Velmo.AssetBundleManager.DownloadInfo;
using DownloadResultCode = Velmo.AssetBundleManager.DownloadResultCode;

namespace Velmo.Client.Tests.Assets;

public class AssetBundleManagerTests : DeliveryTest
{
    private static readonly (string, byte[]) Text = ("words.txt", [.. "a ferry at first light "u8, .. new byte[300]]);

    [Fact]
    public void What_is_current_is_fetched_once_and_a_changed_bundle_alone_again()
    {
        Server.Add("music/jacket/1", Text);
        Server.Add("music/jacket/2", Text).dependencies = ["shared"];
        Server.Add("shared", Text);
        Open();
        Assert.Equal(DownloadResultCode.Success, Fetch(2, null, "music/jacket/1", "music/jacket/2").ResultCode);
        Assert.Equal(["music/jacket/1", "music/jacket/2", "shared"], Server.Asked.Order());

        Server.Catalogue.bundles!["music/jacket/2"].hash = "2";
        Open();
        Assert.Equal(["music/jacket/2"], new[] { "music/jacket/1", "music/jacket/2", "shared" }.Where(Bundles.CheckNeedsDownload));
        Server.Asked.Clear();
        Fetch(1, null, "music/jacket/1", "music/jacket/2");
        Assert.Equal(["music/jacket/2"], Server.Asked);
    }

    [Fact]
    public void Bundles_travel_in_turn_and_a_huge_one_alone()
    {
        for (int i = 0; i < 6; i++) Server.Add($"small{i}", new byte[100_000]);
        Server.Add("huge", new byte[20_971_520]);
        Open();
        string[] names = ["small0", "huge", "small1", "small2", "small3", "small4", "small5"];
        Assert.Equal(7, Fetch(4, null, names).CompletedNumber);
        Assert.Equal(1, Server.Company["huge"]);
        Assert.Equal(20_971_520, new FileInfo(Path.Combine(Cache, "data", "huge")).Length);
    }

    [Theory]
    [InlineData(DownloadErrorAction.Retry, DownloadResultCode.Success, 2)]
    [InlineData(DownloadErrorAction.Cancel, DownloadResultCode.DownloadError, 0)]
    public void Errors_of_one_moment_are_asked_about_once(DownloadErrorAction answer, DownloadResultCode end, int fetched)
    {
        Server.Add("a", Text);
        Server.Add("b", Text);
        (Server.Failures["a"], Server.Failures["b"]) = (1, 1);
        Open();
        List<DownloadInfo> asked = [];
        Bundles.StartBundleListDownload(["a", "b"], _ => { }, _ => { }, asked.Add, 2);
        Await(() => asked.Count > 0 && Server.Asked.Count == 2);
        Step(20); // Nothing goes on until there is an answer.
        DownloadInfo info = Assert.Single(asked);
        info.ErrorAction = answer;
        Await(() => !Bundles.IsDownloading);

        Assert.Single(asked);
        Assert.Equal(end, info.ResultCode);
        Assert.Equal(fetched, Directory.GetFiles(Path.Combine(Cache, "data")).Count(file => !file.EndsWith("AssetBundleInfo", StringComparison.Ordinal)));
        Assert.NotEmpty(TakeErrors()); // The second failure may come when the download has been given up.
    }

    [Fact]
    public void A_file_rests_scrambled_and_repairs_itself()
    {
        Server.Add("words", Text);
        Open();
        Fetch(1, null, "words");
        Assert.Equal(16, HeaderOf("words"));

        AssetBundleResource opened = Bundles.LoadAssetBundle("words")!;
        Assert.StartsWith("a ferry", opened.Bundle.Load<TextAsset>("words")!.Text);
        Assert.Equal(32, HeaderOf("words"));
        opened.Unload(true);
        Assert.Equal(16, HeaderOf("words"));

        // A program that ended between the two writes.
        string path = Path.Combine(Cache, "data", "words");
        byte[] torn = File.ReadAllBytes(path);
        torn[0] = 32;
        FileStore.Write(path, torn);
        Assert.NotNull(Bundles.LoadAssetBundle("words"));
        Assert.Single(TakeErrors());

        FileStore.Write(path, new byte[400]);
        Assert.Null(Bundles.LoadAssetBundle("words"));
        Assert.NotEmpty(TakeErrors());
        Assert.True(Bundles.CheckNeedsDownload("words"));
        Fetch(1, null, "words");
        Assert.NotNull(Bundles.LoadAssetBundle("words"));
    }

    [Fact]
    public void Names_that_lead_out_of_the_cache_are_unknown()
    {
        Server.Add("good", Text);
        Server.Add("up", Text).cacheFileName = "../up";
        Server.Add("root", Text).cacheFileName = "/anywhere/else";
        Server.Add("folder", Text).cacheDirectoryName = "../../x";
        Open();
        Assert.Equal(3, TakeErrors().Length);
        Assert.Equal([true, false, false, false], new[] { "good", "up", "root", "folder" }.Select(Bundles.ExistsBundleFile));
    }

    [Fact]
    public void A_damaged_catalogue_on_the_disk_means_an_empty_cache()
    {
        Server.Add("words", Text);
        Open();
        Fetch(1, null, "words");
        FileStore.Write(Path.Combine(Cache, "data", "AssetBundleInfo"), [0xDD, 0x7F, 0xFF, 0xFF, 0xFF]);
        Open();
        Assert.Single(TakeErrors());
        Assert.True(Bundles.CheckNeedsDownload("words"));
    }
}
