/*
 * Receives a new player's four presents in two pairs, with a day between them, and then looks at
 * the list, the history, the jewels and the stamps. Repeating a call must tell of the same
 * presents without giving them again.
 */
namespace Velmo.Server.Tests;

public sealed class PresentsTests : ServerTest
{
    [Fact]
    public async Task Presents_give_the_thing_itself_once_and_nothing_after_their_time()
    {
        TestPlayer player = await Join();
        UserDataAll before = await player.Data();
        string[] ids = [.. before.userPresents!.Select(present => present.presentId!)];
        UserPresentReceiveResponse first = (await Receive(ids[0], ids[1]))!;
        Assert.Equal(["jewel", "stamp"], first.receivedUserPresents!.Select(present => present.resourceType));
        // The second call for the same two still lists both; the 300 jewels below show that they
        // were given once.
        Assert.Equal(2, (await Receive(ids[0], ids[1]))!.receivedUserPresents!.Count);

        Clock.Now += TimeSpan.FromDays(1);
        // Two are asked for, but one has run out during the day and is left out without failing
        // the call.
        Assert.Equal(["coin"], (await Receive(ids[2], ids[3]))!.receivedUserPresents!.Select(present => present.resourceType));
        UserDataAll after = await player.Data();
        Assert.Empty(after.userPresents!);
        // The history holds the three that were received, not the one that ran out, though that
        // has left the list as well.
        Assert.Equal([1, 2, 3], after.userPresentHistories!.Select(old => old.seq));
        Assert.Equal(300, after.user!.userGamedata!.chargedCurrency!.free - before.user!.userGamedata!.chargedCurrency!.free);
        Assert.Contains(after.userStamps!, own => own.stampId == 13);

        Assert.Null(await Receive("unknown"));
        Assert.Equal(404, player.LastStatus);

        Task<UserPresentReceiveResponse?> Receive(params string[] presents) =>
            player.Call(Endpoints.PostUserPresentAPI, new() { presentIds = [.. presents] }, player.Id);
    }
}
