/*
 * Checks how MasterDataManager gets its tables: from its file when the version matches, else from
 * the server. Load runs one LoadMaster against the server of the base class, and TakeLog shows
 * which requests that caused. StartAgain drops the singletons but leaves the files, so what is
 * known afterwards must come from the disk. Between the two, the tests damage, block or delete the
 * file, or let the server fail, and look at the version, the tables and the dialogs that remain.
 */
using Velmo.Server;

namespace Velmo.Client.Tests;

public class MasterDataLoadingTests : GameServerTest
{
    /// <summary>
    /// Asked anew at each use, because after StartAgain the former instance is gone.
    /// </summary>
    private static MasterDataManager Master => MasterDataManager.Instance;

    /// <summary>
    /// The tests change this file behind the manager's back, so the path must be the one it saves
    /// to.
    /// </summary>
    private string TablesFile => $"{DataFolder}/master/Nryo3h9CRkVELjrh";

    [Fact]
    public void Known_tables_are_there_at_once()
    {
        Assert.Equal(("", false), (Master.DataVersion, Master.IsValid));
        Load();
        Assert.Equal(["GET suite/master 200"], TakeLog());
        StartAgain();
        Master.PreloadMaster();
        bool isDone = false;
        Master.LoadMaster("tables-1", "", isSuccess => isDone = isSuccess);
        // No step runs between the call and this line, so the callback must have come from within
        // LoadMaster itself.
        Assert.True(isDone && Master.IsValid);
        Assert.Equal("Antenna", Master.GetMasterMusicAll(1)!.music!.title);

        // A version that differs only in case counts as another one, and so does the same version
        // with another snapshot. That makes two requests, while the load above made none.
        Load("TABLES-1");
        Load("TABLES-1", snapshot: "7");
        Assert.Equal(["GET suite/master 200", "GET suite/master 200"], TakeLog());
    }

    [Theory]
    [InlineData("half")]
    [InlineData("noise")]
    [InlineData("gone")]
    public void Damaged_tables_are_loaded_anew(string damage)
    {
        Load();
        TakeLog();
        byte[] file = File.ReadAllBytes(TablesFile);
        // The fixed seed gives the same noise in each run, at the file's old length.
        if (damage == "noise") new Random(1).NextBytes(file);
        // The else belongs to this line alone, so "half" and "noise" are both written back. Half a
        // file is cut down to a multiple of 16 bytes: 1,000 bytes give 1,000 / 32 * 16 = 496.
        if (damage == "gone") File.Delete(TablesFile);
        else FileUtility.WriteAllBytes(TablesFile, damage == "half" ? file[..(file.Length / 32 * 16)] : file);
        StartAgain();
        Load();
        Assert.Equal(["GET suite/master 200"], TakeLog());
        // A missing file is an ordinary state and reports nothing, while an unreadable one leaves
        // one error.
        Assert.Equal(damage == "gone" ? 0 : 1, TakeErrors().Length);

        // A second start without a request proves that the new download has replaced the damaged
        // file.
        StartAgain();
        Load();
        Assert.Empty(TakeLog());
    }

    [Fact]
    public void Tables_that_contradict_themselves_leave_the_old_ones()
    {
        Load();
        using var other = new PretendServer();
        PlayAt(other.Address);
        // Two rows share the id 1, which the manager does not accept.
        other.Answer = _ => other.Reply(200, new MaserDataAll { gameCharacters = [new() { id = 1 }, new() { id = 1 }] });
        bool? result = null;
        Master.LoadMaster("tables-2", "", isSuccess => result = isSuccess);
        Until(() => Dialogs.Length > 0);
        Assert.Equal("Error: The game's data arrived damaged. Please try again. [OK]", Assert.Single(Dialogs));
        // The callback waits until the player has closed the dialog.
        Assert.Null(result);
        Press("OK");
        Assert.Equal((false, "tables-1", "Antenna"), (result, Master.DataVersion, Master.GetMasterMusicAll(1)!.music!.title));
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void A_failed_download_ends_when_the_player_gives_up()
    {
        Server.Faults.Set("GET suite/master", new Fault { Status = 500 });
        List<bool> results = [];
        Master.LoadMaster("tables-1", "", results.Add);
        Finish();
        Press("Try again");
        Finish();
        // Neither the first failure nor the failed retry reports a result; only giving up does,
        // and just once.
        Assert.Empty(results);
        Press("Cancel");
        Assert.Equal([false], results);
        TakeErrors();
    }

    [Fact]
    public void Tables_that_cannot_be_saved_serve_until_the_game_ends()
    {
        // A folder that is not empty stands where the file should go, so saving fails.
        Directory.CreateDirectory(TablesFile + "/in the way");
        Load();
        // The version stays empty as nothing was stored, yet the tables in memory are valid.
        Assert.Equal(("", true), (Master.DataVersion, Master.IsValid));
        TakeErrors();
    }

    [Fact]
    public void A_cleared_cache_is_empty_while_the_tables_stay_in_use()
    {
        Load();
        Master.DeleteMasterCache();
        Assert.Equal(("", true), (Master.DataVersion, Master.IsValid));
        Assert.Empty(Directory.GetFileSystemEntries($"{DataFolder}/master"));
        Assert.NotNull(Master.GetMasterCard(1));
    }

    private void Load(string version = "tables-1", string snapshot = "") =>
        Await(onFinished => Master.LoadMaster(version, snapshot, onFinished));

    private void StartAgain()
    {
        SingletonManager.Instance.DestroyAll();
        Step();
    }
}
