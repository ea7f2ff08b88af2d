/*
 * Checks how MultiplayUtility rates the number of users online, whom it lets in regardless, and
 * how it reads a player's custom properties. The constructor points GameContext.MasterConfig at a
 * dictionary, so a test writes its configuration there before it calls the utility, and a key that
 * was not set reads as null.
 */
using Velmo.Multiplay;

namespace Velmo.Client.Tests;

public sealed class MultiplayUtilityTests : ClientTest
{
    private readonly Dictionary<string, string> configs = [];

    public MultiplayUtilityTests()
    {
        SingletonManager.CreateInstance<SingletonManager>();
        GameContext.MasterConfig = key => configs.GetValueOrDefault(key);
    }

    [Theory]
    [InlineData("20", 13, RoomCCUStatus.Free)]
    [InlineData("20", 14, RoomCCUStatus.Busy)]
    [InlineData("20", 19, RoomCCUStatus.Busy)]
    [InlineData("20", 20, RoomCCUStatus.Full)]
    [InlineData("0", 9, RoomCCUStatus.Free)]
    [InlineData("0", 10, RoomCCUStatus.Busy)]
    [InlineData("0", 15, RoomCCUStatus.Full)]
    public void The_service_fills_up(string limit, int users, RoomCCUStatus expected)
    {
        // The cases sit on the edges: with a limit of 20, 13 users are Free, 14 are Busy and 20
        // are Full. A limit of 0 is expected to log one error and to turn Busy at 10 and Full at
        // 15.
        configs["trial_virtual_live_max_connection"] = limit;
        Assert.Equal(expected, MultiplayUtility.GetCCUStatus(users));
        Assert.Equal(limit == "0" ? 1 : 0, TakeErrors().Length);
    }

    [Theory]
    [InlineData("7,42", true)]
    [InlineData("7, 42", false)]
    [InlineData("", false)]
    public void Some_are_always_let_in(string users, bool isLetIn)
    {
        // Entries must follow the comma directly: "7,42" lets user 42 in, "7, 42" does not.
        configs["virtual_live_ignore_full_user_ids"] = users;
        UserDataManager.Instance.information = new() { userGamedata = new() { userId = 42 } };
        Assert.Equal(isLetIn, MultiplayUtility.IsCCULimitIgnoreUser());
    }

    /// <summary>Others write what is read here.</summary>
    [Fact]
    public void What_is_missing_or_of_another_kind_reads_as_nothing()
    {
        var player = new RoomPlayer();
        // Values are not converted between kinds: the text "1" reads as 0 for an int, while the
        // number 1 does read as an enum member. 99 falls back to none, and D is missing
        // altogether.
        player.Properties.Merge(new() { ["A"] = 1, ["B"] = "1", ["C"] = 99 });
        Assert.Equal((1, 0, 0), (Read<int>("A"), Read<int>("B"), Read<int>("D")));
        Assert.Equal(UnitType.vokari, Read<UnitType>("A"));
        Assert.Equal(UnitType.none, Read<UnitType>("C"));
        Assert.Null(Read<int[]>("B"));

        T? Read<T>(string key) => MultiplayUtility.GetPlayerCustomProperties<T>(player, key);
    }
}
