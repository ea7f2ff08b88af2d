using System.Text;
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
        int failures = 0;
        Await(() => (failures += TakeErrors().Length) == 2);
        Step(20); // Nothing goes on until there is an answer.
        DownloadInfo info = Assert.Single(asked);
        info.ErrorAction = answer;
        Await(() => !Bundles.IsDownloading);

        Assert.Single(asked);
        Assert.Equal(end, info.ResultCode);
        Assert.Equal(fetched, Directory.GetFiles(Path.Combine(Cache, "data")).Count(file => !file.EndsWith("AssetBundleInfo", StringComparison.Ordinal)));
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

        FileStore.Write(path, torn[..200]);
        Assert.Null(Bundles.LoadAssetBundle("words"));
        Assert.Single(TakeErrors());
        Assert.True(Bundles.CheckNeedsDownload("words"));
        Fetch(1, null, "words");
        Assert.NotNull(Bundles.LoadAssetBundle("words"));
    }

    [Fact]
    public void A_shipped_bundle_is_copied_again_when_it_has_changed_or_its_copy_is_damaged()
    {
        string shipped = Path.Combine(Folders.Package, "Resources", "shipped_words");
        string copy = Path.Combine(Cache, "data", "shipped_words");
        Server.Add("built/in", Text).cacheFileName = "shipped_words";
        Server.Catalogue.bundles!["built/in"].isBuiltin = true;
        Open();
        foreach (string words in (string[])["one", "two"])
        {
            FileStore.Write(shipped, BundleWriter.Write([("words.txt", Encoding.UTF8.GetBytes(words))]));
            File.SetLastWriteTimeUtc(shipped, DateTime.UnixEpoch.AddDays(words[0]));
            Assert.False(Bundles.CheckNeedsDownload("built/in"));
            Assert.Equal(words, Bundles.LoadAssetBundle("built/in")!.Bundle.Load<TextAsset>("words")!.Text);
        }

        DateTime time = File.GetLastWriteTimeUtc(copy);
        FileStore.Write(copy, new byte[new FileInfo(copy).Length]);
        File.SetLastWriteTimeUtc(copy, time);
        Assert.Null(Bundles.LoadAssetBundle("built/in"));
        Assert.Single(TakeErrors());
        Assert.NotNull(Bundles.LoadAssetBundle("built/in"));
        Assert.Empty(Server.Asked);
    }

    [Fact]
    public void A_second_download_waits_for_the_first_and_questions_of_size_disturb_neither()
    {
        foreach (string name in (string[])["a", "b", "c"]) Server.Add(name, new byte[50_000]);
        Open();
        List<DownloadInfo> ended = [];
        Bundles.StartBundleListDownload(["a", "b"], _ => { }, ended.Add, _ => { });
        Bundles.StartBundleListDownload(["b", "c"], _ => { }, ended.Add, _ => { });
        Assert.Equal(1, Bundles.InitBundleListDownloadInfo(["c"]));
        Assert.Equal(50_000, Bundles.TotalDownloadFileSize);
        Await(() => ended.Count == 2);
        Assert.All(ended, info => Assert.Equal((DownloadResultCode.Success, 2), (info.ResultCode, info.CompletedNumber)));
        Assert.Equal(["a", "b", "c"], Server.Asked);
    }

    /// <summary>A copy of the cache is what a program leaves that is killed at this moment.</summary>
    [Fact]
    public void Killed_at_any_moment_the_game_goes_on_where_it_was()
    {
        string[] names = [.. Enumerable.Range(0, 12).Select(i => $"bundle{i}")];
        foreach (string name in names) Server.Add(name, Text, ("more.txt", new byte[30_000]));
        Open();
        List<string> killed = [];
        bool isOver = false;
        Bundles.StartBundleListDownload([.. names], _ => killed.Add(CopyOfCache(killed.Count)), _ => isOver = true, _ => { }, 4);
        Await(() => isOver);
        killed.Add(CopyOfCache(killed.Count));

        foreach (string copy in killed)
        {
            // Half a bundle and half a catalogue.
            FileStore.Write(Path.Combine(copy, "data", "bundle3.part"), [1]);
            FileStore.Write(Path.Combine(copy, "data", "AssetBundleInfo.0.tmp"), [1]);
            Folders.Use(copy);
            Open();
            string[] kept = [.. names.Where(name => !Bundles.CheckNeedsDownload(name))];
            Assert.All(kept, name => Assert.StartsWith("a ferry", Bundles.LoadAssetBundle(name)!.Bundle.Load<TextAsset>("words")!.Text));
            Fetch(4, null, names);
            Assert.Equal(names.Length + 1, Directory.GetFiles(Path.Combine(copy, "data")).Length);
        }
    }

    [Fact]
    public void A_full_disk_is_told_apart()
    {
        Assert.SkipUnless(File.Exists("/dev/full"), "Only some systems have a disk that is always full.");
        Server.Add("words", Text);
        Open();
        File.CreateSymbolicLink(Path.Combine(Cache, "data", "words.part"), "/dev/full");
        Assert.Equal(DownloadResultCode.StorageError, Fetch(1, info => info.ErrorAction = DownloadErrorAction.Cancel, "words").ResultCode);
        Assert.NotEmpty(TakeErrors());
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

    private string CopyOfCache(int number)
    {
        string copy = Path.Combine(Cache, $"killed{number}");
        Directory.CreateDirectory(Path.Combine(copy, "data"));
        foreach (string file in Directory.GetFiles(Path.Combine(Cache, "data")))
        {
            try
            {
                File.Copy(file, Path.Combine(copy, "data", Path.GetFileName(file)));
            }
            catch (IOException)
            {
                // It is being written, or has just got its name.
            }
        }

        return copy;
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
