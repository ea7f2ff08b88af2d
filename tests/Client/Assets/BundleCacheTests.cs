/*
 * Checks what the bundle cache makes of its files on disk through downloads, restarts, damage,
 * sudden ends and clean-ups. A typical test fills the server's catalogue with Add, lets Open fetch
 * it, brings bundles into Cache with Fetch, then meddles with the files directly and asks the
 * manager to load them or to say what needs a download. A second Open plays a restart on the same
 * folder. The server sends its catalogue as it stands when asked, so a change to it counts only
 * from the next Open.
 */
using System.Text;

namespace Velmo.Client.Tests;

public class BundleCacheTests : DeliveryTest
{
    /// <summary>
    /// 23 bytes of text and 300 zeros, 323 in all. The loaded text carries that tail, which is why
    /// tests compare it with StartsWith and not as a whole.
    /// </summary>
    private static readonly (string, byte[]) Text = ("words.txt", [.. "a ferry at first light "u8, .. new byte[300]]);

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
        // At rest the word is 16 and the beginning of the archive is scrambled. Here the word says
        // 32 over a beginning that is still scrambled, so a load that believed the word alone
        // would read garbage; it has to succeed all the same.
        byte[] torn = File.ReadAllBytes(path);
        torn[0] = 32;
        FileStore.Write(path, torn);
        Assert.NotNull(Bundles.LoadAssetBundle("words"));

        // Cut to 200 bytes, the bundle is beyond repair: the load gives null and one error, and
        // the bundle counts as missing. Only because of this does the Fetch below have something
        // to bring; otherwise it would return at once.
        FileStore.Write(path, torn[..200]);
        Assert.Null(Bundles.LoadAssetBundle("words"));
        Assert.Single(TakeErrors());
        Assert.True(Bundles.CheckNeedsDownload("words"));
        Assert.NotNull(BinarySerializer.Deserialize<AssetBundleClientMetaInfo>(File.ReadAllBytes(Path.Combine(Cache, "metamap", "AssetBundleMetaMap"))));
        Fetch(1, null, "words");
        Assert.NotNull(Bundles.LoadAssetBundle("words"));
    }

    [Fact]
    public void Another_game_on_the_same_cache_disturbs_neither_downloads_nor_loads()
    {
        Server.Add("words", Text);
        Open();
        Fetch(1, null, "words");
        string path = Path.Combine(Cache, "data", "words"), half = path + ".1.tmp";
        // The open stream plays another game in the middle of a download. While it is held, a
        // start must leave the half file alone; once it is closed, the next Open takes the file
        // for a leftover and deletes it.
        using (new FileStream(half, FileMode.Create, FileAccess.Write, FileShare.Delete))
        {
            Open();
            Assert.True(File.Exists(half));
        }

        Open();
        Assert.False(File.Exists(half));

        AssetBundleLoader loader = AssetManager.Instance.LoadAssetBundleAsync("words")!;
        // Called straight after the load was asked for, so the two may meet at any point of the
        // work. Whatever the order, the loader has to finish with readable text.
        BundleFile.Lock(path);
        Until(() => loader.AssetBundleLoadState != LoadState.Loading);
        Assert.StartsWith("a ferry", loader.LoadResource<TextAsset>("words")!.Text);
    }

    [Fact]
    public void A_bundle_that_is_disposed_of_while_it_opens_rests_scrambled()
    {
        Server.Add("words", Text);
        Open();
        Fetch(1, null, "words");
        bool isOver = false;
        AssetManager.Instance.LoadAssetBundleAsync("words", _ => isOver = true);
        // Disposed of before the load can report back. The callback must still come, or Until
        // would wait in vain, and the file must have its resting word of 16 again.
        AssetManager.Instance.DisposeImmediate("words", true);
        Until(() => isOver);
        Assert.Equal(16, HeaderOf("words"));
    }

    [Fact]
    public void What_the_server_has_no_more_is_tidied_away()
    {
        foreach (string name in (string[])["kept", "gone", "renamed"]) Server.Add(name, Text);
        Open();
        Fetch(1, null, "kept", "gone", "renamed");
        // One bundle leaves the catalogue and another gets a new file name there, so the files
        // gone and renamed in the cache both lose their owner.
        Server.Catalogue.bundles!.Remove("gone");
        Server.Catalogue.bundles["renamed"].cacheFileName = "new_name";
        // 120 strays in a subfolder, which no catalogue entry names. All must be gone after the
        // ten steps below, together with the two orphans.
        for (int i = 0; i < 120; i++) FileStore.Write(Path.Combine(Cache, "data", "old", $"{i}"), [1]);
        Open();
        Bundles.CleanUpOldClientAssetBundleInfo();
        Bundles.CleanUpOldBundles();
        Step(10);
        Assert.Equal(["AssetBundleInfo", "kept"], Directory.GetFiles(Path.Combine(Cache, "data"), "*", SearchOption.AllDirectories).Select(Path.GetFileName).Order());
        // Its old file was deleted and new_name was never fetched, so the renamed bundle has to be
        // downloaded again.
        Assert.Equal([false, true], new[] { "kept", "renamed" }.Select(Bundles.CheckNeedsDownload));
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
            // Both texts have three bytes, so size is a poor sign of change. The first letter sets
            // the file's time instead: 'o' is day 111 and 't' day 116, which makes the second
            // round a changed file.
            File.SetLastWriteTimeUtc(shipped, DateTime.UnixEpoch.AddDays(words[0]));
            Assert.False(Bundles.CheckNeedsDownload("built/in"));
            Assert.Equal(words, Bundles.LoadAssetBundle("built/in")!.Bundle.Load<TextAsset>("words")!.Text);
        }

        DateTime time = File.GetLastWriteTimeUtc(copy);
        // Zeros of the same length under the same time: neither size nor time betrays the damage,
        // only the load does. That load fails with one error, and the next one succeeds from a new
        // copy.
        FileStore.Write(copy, new byte[new FileInfo(copy).Length]);
        File.SetLastWriteTimeUtc(copy, time);
        Assert.Null(Bundles.LoadAssetBundle("built/in"));
        Assert.Single(TakeErrors());
        Assert.NotNull(Bundles.LoadAssetBundle("built/in"));
        // The server notes each request for a bundle but not those for the catalogue, so an empty
        // queue proves that the copies came from the package.
        Assert.Empty(Server.Asked);
    }

    [Fact]
    public void What_ships_as_a_folder_too_is_there_when_its_bundle_is_damaged()
    {
        Server.Add("live/note/default", Text).cacheFileName = "notes";
        Open();
        Fetch(1, null, "live/note/default");
        // One byte is no bundle. The load tells one error but still returns a resource, where an
        // ordinary bundle such as words gives null.
        FileStore.Write(Path.Combine(Cache, "data", "notes"), [1]);
        Assert.NotNull(Bundles.LoadAssetBundle("live/note/default"));
        Assert.Single(TakeErrors());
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
        // Takes a copy at each call of the first callback, while four workers may still be
        // writing; the copy after the loop shows the finished state.
        Bundles.StartBundleListDownload([.. names], _ => killed.Add(CopyOfCache(killed.Count)), _ => isOver = true, _ => { }, 4);
        Until(() => isOver);
        killed.Add(CopyOfCache(killed.Count));

        foreach (string copy in killed)
        {
            // Half a bundle and half a catalogue.
            FileStore.Write(Path.Combine(copy, "data", "bundle3.1.tmp"), [1]);
            FileStore.Write(Path.Combine(copy, "data", "AssetBundleInfo.0.tmp"), [1]);
            Folders.Use(copy);
            Open();
            // What the restarted cache claims to have must really load. What it lacks is no fault
            // here, since the Fetch below brings it; for a complete copy that Fetch has nothing to
            // do.
            string[] kept = [.. names.Where(name => !Bundles.CheckNeedsDownload(name))];
            Assert.All(kept, name => Assert.StartsWith("a ferry", Bundles.LoadAssetBundle(name)!.Bundle.Load<TextAsset>("words")!.Text));
            Fetch(4, null, names);
            // Twelve bundles and the catalogue make 13 files, so both half files must be gone as
            // well.
            Assert.Equal(names.Length + 1, Directory.GetFiles(Path.Combine(copy, "data")).Length);
        }
    }

    [Fact]
    public void Names_that_no_bundle_may_have_are_unknown()
    {
        Server.Add("good", Text);
        Server.Add("up", Text).cacheFileName = "../up";
        Server.Add("root", Text).cacheFileName = "/anywhere/else";
        Server.Add("folder", Text).cacheDirectoryName = "../../x";
        Server.Add("list", Text).cacheFileName = "AssetBundleInfo";
        Server.Add("half", Text).cacheFileName = "half.tmp";
        Server.Add("none", Text).cacheFileName = "";
        // Two entries on one cache file would overwrite each other. The one added first keeps the
        // name, and the twin is refused with the other six, one error each.
        Server.Add("twin", Text).cacheFileName = "good";
        Open();
        Assert.Equal(7, TakeErrors().Length);
        Assert.Equal(["good"], Server.Catalogue.bundles!.Keys.Where(Bundles.ExistsBundleFile));
    }

    [Fact]
    public void A_damaged_catalogue_on_the_disk_means_an_empty_cache()
    {
        Server.Add("words", Text);
        Open();
        Fetch(1, null, "words");
        // The bundle's own file stays untouched, but without a readable catalogue it no longer
        // counts, and Open must still succeed.
        FileStore.Write(Path.Combine(Cache, "data", "AssetBundleInfo"), [0xDD, 0x7F, 0xFF, 0xFF, 0xFF]);
        Open();
        Assert.Single(TakeErrors());
        Assert.True(Bundles.CheckNeedsDownload("words"));
    }

    [Fact]
    public void The_title_can_empty_a_cache_that_this_run_has_not_opened()
    {
        FileStore.Write(Path.Combine(Cache, "data", "thumbnail", "old"), [1]);
        // No Open comes before this, so clearing cannot lean on anything that Initialize or the
        // catalogue would have set up.
        Bundles.ClearCache();
        Assert.False(Directory.Exists(Path.Combine(Cache, "data")));
    }

    /// <summary>
    /// Copies the files directly in data, without subfolders or the metamap folder beside it. The
    /// copies lie next to data and not in it, so a later copy does not contain the earlier ones.
    /// </summary>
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
}
