/*
 * Tests the switches that make the server fail on purpose, set either by lines in faults.txt or
 * through Server.Faults. WriteFaults changes the file, Try sends a name change and puts its
 * outcome into a short word, and a later read of the player's data tells whether the change was
 * stored. The last test covers calls that the server does not answer yet or does not know.
 */
namespace Velmo.Server.Tests;

public sealed class FaultSwitchesTests : ServerTest
{
    private static readonly UserNameAPIRequest Name = new("Mio");

    /// <summary>How the call ends, and whether its change was stored.</summary>
    public static TheoryData<string, string, bool> Faults => new()
    {
        { "status 503", "503 ", false },
        { "status 403 code banned_user", "403 banned_user", false },
        { "unheard", "cut", false },
        { "cut 0", "cut", true },
        { "cut 16", "cut", true },
        { "garbage", "unreadable", false },
        { "delay 1", "200 ", true },
        { "delay 1 status 500 times 1", "500 ", false },
    };

    /// <summary>
    /// The same outcome can hide different states: "unheard" and "cut 0" both look cut to the
    /// player, but only the second has stored the name.
    /// </summary>
    [Theory]
    [MemberData(nameof(Faults))]
    public async Task A_call_fails_as_the_file_says_and_others_do_not(string fault, string outcome, bool isStored)
    {
        // Joining comes first and the switch matches PATCH alone, so only the name change is
        // disturbed.
        TestPlayer player = await Join();
        WriteFaults($"# what goes wrong\nPATCH user/* {fault}");
        Assert.Equal(outcome, await Try(player));

        WriteFaults("");
        // A player who has just joined has an empty name, so "" means that nothing was stored.
        Assert.Equal(isStored ? "Mio" : "", (await player.Data()).user!.userGamedata!.name);
    }

    [Fact]
    public async Task Switches_count_and_silence_lasts_until_someone_gives_up()
    {
        TestPlayer player = await Join();
        Server.Faults.Set("GET system", new Fault { Status = 500, Times = 2 });
        var statuses = new List<int>();
        for (int i = 0; i < 3; i++)
        {
            await player.Call(Endpoints.GetSystemAPI, null);
            statuses.Add(player.LastStatus);
        }

        Assert.Equal([500, 500, 200], statuses);

        Server.Faults.Set("* *", new Fault { IsSilent = true });
        // This call is left waiting on purpose. The other client gives up after 100 ms, and the
        // silent call must still be open then.
        Task<SystemResponse?> waiting = player.Call(Endpoints.GetSystemAPI, null);
        using var http = new HttpClient { Timeout = TimeSpan.FromMilliseconds(100) };
        await Assert.ThrowsAsync<TaskCanceledException>(() => http.GetAsync(Server.Address, TestContext.Current.CancellationToken));
        Assert.False(waiting.IsCompleted);

        // A silent call does not hold up the end of the server.
        await Restart();
        await Assert.ThrowsAsync<HttpRequestException>(() => waiting);
    }

    /// <summary>
    /// In turn: no fault at all, a status without its number, a number that is no HTTP status, and
    /// an unknown word.
    /// </summary>
    [Theory]
    [InlineData("GET system")]
    [InlineData("GET system status")]
    [InlineData("GET system status 42")]
    [InlineData("GET system explode")]
    public async Task Lines_that_make_no_sense_are_named(string line)
    {
        WriteFaults(line);
        // The call makes the server read the file, and it is still answered although the line is
        // bad.
        Assert.NotNull(await Connect().Call(Endpoints.GetSystemAPI, null));
        Assert.Contains($"faults.txt: \"{line}\" makes no sense", Log);
    }

    [Fact]
    public async Task Calls_of_later_features_are_told_apart_from_unknown_ones()
    {
        TestPlayer player = await Join();
        await player.Call(Endpoints.PostUserVirtualLiveTutorialStoryAPI, null, player.Id);
        Assert.Equal(501, player.LastStatus);
        await player.Call(Endpoints.DebugUserLiveMissionAPI, new DebugUserLiveMissionRequest(), player.Id);
        Assert.Equal(501, player.LastStatus);
        // The typed id must not reach the log, which shows *** in its place.
        await player.Call(Endpoints.PostUserInheritAPI, null, "typed id", true);
        Assert.Contains("not yet: PostUserVirtualLiveTutorialStoryAPI", Log);
        Assert.Contains("POST inherit/user/***?isExecuteInherit=True 403", Log);

        using var http = new HttpClient();
        using HttpResponseMessage reply = await http.GetAsync($"{Server.Address}api/nothing", TestContext.Current.CancellationToken);
        Assert.Equal(404, (int)reply.StatusCode);
    }

    /// <summary>
    /// Without an error code the text ends in a space, as in "503 " and "200 " of the table.
    /// Garbage may fail either in decrypting or in reading the message, so both kinds of exception
    /// count as unreadable.
    /// </summary>
    private static async Task<string> Try(TestPlayer player)
    {
        try
        {
            await player.Call(Endpoints.PatchUserNameAPI, Name, player.Id);
            return $"{player.LastStatus} {player.LastError}";
        }
        catch (HttpRequestException)
        {
            return "cut";
        }
        catch (Exception error) when (error is MessagePack.MessagePackSerializationException or ArgumentException)
        {
            return "unreadable";
        }
    }

    /// <summary>The server reads the file again when its time has changed.</summary>
    private void WriteFaults(string text)
    {
        string path = Path.Join(DataFolder, "faults.txt");
        DateTime before = File.GetLastWriteTimeUtc(path);
        Kt.FileUtility.WriteTextFile(path, text);
        // Two writes close together can get the same file time, and the server would then miss the
        // second; a second is added to tell them apart.
        if (File.GetLastWriteTimeUtc(path) == before) File.SetLastWriteTimeUtc(path, before.AddSeconds(1));
    }
}
