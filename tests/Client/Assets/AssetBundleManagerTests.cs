/*
 * Checks how the bundle manager downloads lists of bundles: what it fetches, how it spreads the
 * work, what it does on errors and what ends up in the cache folder. Each test fills the test
 * server with Server.Add, calls Open so that the manager works with that catalogue, and then
 * downloads by Fetch or StartBundleListDownload. Server.Waits holds a transfer back until its
 * condition is true and Server.Failures makes the first ones fail, which fixes the order of
 * events; Server.Asked then shows what was requested.
 */
using DownloadErrorAction = Velmo.AssetBundleManager.DownloadErrorAction;
using DownloadInfo = Velmo.AssetBundleManager.DownloadInfo;
using DownloadResultCode = Velmo.AssetBundleManager.DownloadResultCode;

namespace Velmo.Client.Tests;

public class AssetBundleManagerTests : DeliveryTest
{
    /// <summary>
    /// 23 readable bytes and 300 zeros. The readable start lets a test tell this content from a
    /// replacement made of zeros alone.
    /// </summary>
    private static readonly (string, byte[]) Text = ("words.txt", [.. "a ferry at first light "u8, .. new byte[300]]);

    [Fact]
    public void What_is_current_is_fetched_once_and_a_changed_bundle_alone_again()
    {
        Server.Add("music/jacket/1", Text);
        Server.Add("music/jacket/2", Text).dependencies = ["shared"];
        Server.Add("shared", Text);
        Open();
        Assert.Equal(DownloadResultCode.Success, Fetch(2, null, "music/jacket/1", "music/jacket/2").ResultCode);
        // "shared" was not in the list but comes along as a dependency. The names are sorted
        // because two workers may ask in either order.
        Assert.Equal(["music/jacket/1", "music/jacket/2", "shared"], Server.Asked.Order());

        Server.Catalogue.bundles!["music/jacket/2"].hash = "2";
        Open();
        Assert.Equal(["music/jacket/2"], new[] { "music/jacket/1", "music/jacket/2", "shared" }.Where(Bundles.CheckNeedsDownload));
        Server.Asked.Clear();
        Fetch(1, null, "music/jacket/1", "music/jacket/2");
        Assert.Equal(["music/jacket/2"], Server.Asked);
    }

    [Fact]
    public void Bundles_are_dealt_out_to_workers_in_turn()
    {
        string[] names = [.. Enumerable.Range(0, 10).Select(i => $"bundle{i}")];
        foreach (string name in names) Server.Add(name, Text);
        // With four workers the second one gets bundles 1, 5 and 9. Its first transfer is held
        // until eight were asked for, which are all but 5 and 9, so these two must come last. Were
        // idle workers to take over waiting bundles, the order would differ.
        Server.Waits["bundle1"] = () => Server.Asked.Count == 8;
        Open();
        Assert.Equal(10, Fetch(4, null, names).CompletedNumber);
        Assert.Equal(["bundle5", "bundle9"], Server.Asked.TakeLast(2)); // They wait for the worker of the slow one.
    }

    /// <summary>
    /// The limit is 20 × 1024 × 1024 = 20,971,520 bytes and counts as large itself; one byte less
    /// travels with the others.
    /// </summary>
    [Theory]
    [InlineData(20_971_520, true)]
    [InlineData(20_971_519, false)]
    public void A_bundle_of_20_MB_travels_alone(int size, bool isAlone)
    {
        for (int i = 0; i < 6; i++) Server.Add($"small{i}", new byte[100_000]);
        Server.Add("large", new byte[size]);
        // One small bundle has the same worker and comes after it.
        if (!isAlone) Server.Waits["large"] = () => Server.Asked.Count == 6;
        Open();
        // Dealt out to four workers, "large" goes to the second, and so does "small4" behind it.
        // Below the limit "large" therefore waits for six requests, its own and those of the other
        // five small ones; waiting for seven would never end.
        Assert.Equal(7, Fetch(4, null, "small0", "large", "small1", "small2", "small3", "small4", "small5").CompletedNumber);
        Assert.Equal(isAlone, Server.Company["large"] == 0);
        Assert.Equal(size, new FileInfo(Path.Combine(Cache, "data", "large")).Length);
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
        // TakeErrors empties what it returns, so the numbers are added up over the passes. Both
        // transfers must have failed before the answer is given, or the second failure could not
        // share the first question.
        Until(() => (failures += TakeErrors().Length) == 2);
        Step(20); // Nothing goes on until there is an answer.
        DownloadInfo info = Assert.Single(asked);
        info.ErrorAction = answer;
        Until(() => !Bundles.IsDownloading);

        Assert.Single(asked);
        Assert.Equal(end, info.ResultCode);
        Assert.Equal(fetched, Directory.GetFiles(Path.Combine(Cache, "data")).Count(file => !file.EndsWith("AssetBundleInfo", StringComparison.Ordinal)));
    }

    [Fact]
    public void A_second_download_waits_for_the_first_and_questions_of_size_disturb_neither()
    {
        foreach (string name in (string[])["a", "b", "c"]) Server.Add(name, new byte[50_000]);
        Open();
        List<DownloadInfo> ended = [];
        Bundles.StartBundleListDownload(["a", "b"], _ => { }, ended.Add, _ => { });
        Bundles.StartBundleListDownload(["b", "c"], _ => { }, ended.Add, _ => { });
        // Asked while "a" and "b" are still on their way: the answer covers "c" alone. Below, "b"
        // counts as completed in both downloads but is transferred once.
        Assert.Equal(1, Bundles.InitBundleListDownloadInfo(["c"]));
        Assert.Equal(50_000, Bundles.TotalDownloadFileSize);
        Until(() => ended.Count == 2);
        Assert.All(ended, info => Assert.Equal((DownloadResultCode.Success, 2), (info.ResultCode, info.CompletedNumber)));
        Assert.Equal(["a", "b", "c"], Server.Asked);
    }

    [Fact]
    public void What_comes_after_the_end_changes_nothing()
    {
        Server.Add("broken", Text);
        Server.Add("late", Text);
        Server.Failures["broken"] = 1;
        bool mayCome = false;
        Server.Waits["late"] = () => mayCome;
        Open();
        // Cancel ends the download and only then lets "late" through, so its arrival must not be
        // counted any more.
        DownloadInfo end = Fetch(2, Cancel, "broken", "late");
        Assert.Equal((DownloadResultCode.DownloadError, 0), (end.ResultCode, end.CompletedNumber));
        Assert.Single(TakeErrors());
        mayCome = false;

        Bundles.StartBundleListDownload(["late"], _ => { }, _ => Assert.Fail("Nobody was to be told"), _ => { });
        Step(5);
        Bundles.StopDownloadRoutine();
        mayCome = true;
        Until(() => !Bundles.IsDownloading);
        Assert.Single(TakeErrors()); // The transfer that was broken off.
        Assert.True(Bundles.CheckNeedsDownload("late"));
        Assert.Equal(["AssetBundleInfo"], Directory.GetFiles(Path.Combine(Cache, "data")).Select(Path.GetFileName));

        void Cancel(DownloadInfo info)
        {
            info.ErrorAction = DownloadErrorAction.Cancel;
            mayCome = true;
        }
    }

    [Fact]
    public void A_file_of_another_length_than_announced_does_not_replace_the_old_one()
    {
        Server.Add("words", Text);
        Open();
        Fetch(1, null, "words");
        AssetBundleElement changed = Server.Add("words", ("words.txt", new byte[300]));
        (changed.hash, changed.fileSize) = ("2", changed.fileSize + 1);
        Open();
        // The hash has changed, so the bundle is fetched again, but the announced size is one byte
        // too large. The error is cancelled, and the old text must still load.
        Assert.Equal(DownloadResultCode.DownloadError, Fetch(1, info => info.ErrorAction = DownloadErrorAction.Cancel, "words").ResultCode);
        Assert.Single(TakeErrors());
        Assert.StartsWith("a ferry", Bundles.LoadAssetBundle("words")!.Bundle.Load<TextAsset>("words")!.Text);
    }

    [Fact]
    public void A_folder_that_cannot_be_made_is_asked_about()
    {
        Server.Add("words", Text).cacheDirectoryName = "taken";
        Open();
        string taken = Path.Combine(Cache, "data", "taken");
        // A file now lies where the folder should be made. Answer removes it before it asks for
        // another try, which is why that try succeeds.
        FileStore.Write(taken, "a file"u8);
        Assert.Equal(DownloadResultCode.Success, Fetch(1, Answer, "words").ResultCode);
        Assert.NotEmpty(TakeErrors());

        void Answer(DownloadInfo info)
        {
            File.Delete(taken);
            info.ErrorAction = DownloadErrorAction.Retry;
        }
    }

    [Fact]
    public void A_full_disk_is_told_apart()
    {
        Assert.SkipUnless(File.Exists("/dev/full"), "Only some systems have a disk that is always full.");
        Server.Add("words", Text);
        Open();
        // The link has the name of the temporary file for this process, so the download writes to
        // a device that reports a full disk.
        File.CreateSymbolicLink(Path.Combine(Cache, "data", $"words.{Environment.ProcessId}.tmp"), "/dev/full");
        Assert.Equal(DownloadResultCode.StorageError, Fetch(1, info => info.ErrorAction = DownloadErrorAction.Cancel, "words").ResultCode);
        Assert.NotEmpty(TakeErrors());
    }
}
