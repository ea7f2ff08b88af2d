/*
 * Checks what players may set on their own profile: honors, texts and favourite stamps. Each test
 * sends a table of cases to one endpoint with the same player and compares the status of every
 * case, so earlier accepted cases are still in force when later ones run.
 */
namespace Velmo.Server.Tests;

public sealed class ProfilesTests : ServerTest
{
    [Fact]
    public async Task Players_wear_their_own_honors_each_in_one_place()
    {
        TestPlayer player = await Join();
        // Honor 2 is not owned, and honor 1 cannot fill both places. The last two cases move it
        // from the second place to the first.
        foreach ((int? main, int? sub, int status) in ((int?, int?, int)[])[(2, null, 400), (1, 1, 400), (null, 1, 200), (1, null, 200)])
        {
            await player.Call(Endpoints.PutUserHonorAPI, new() { honorId1 = main, honorId2 = sub }, player.Id);
            Assert.Equal(status, player.LastStatus);
        }

        UserDataAll data = await player.Data();
        // Each call sets both places: the null of the last one has cleared the second.
        Assert.Equal((1, null, 1), (data.userProfile!.honorId1, data.userProfile.honorId2, data.userProfile.honorLevel1));
        Assert.Equal("achieved", data.userMissionStatuses!.Single(own => own.missionType == "normal_mission").missionStatus);
    }

    [Fact]
    public async Task Others_read_as_much_about_a_player_as_the_game_lets_them_write()
    {
        TestPlayer player = await Join();
        // 60 letters and a twitterId of 15 are the longest that pass, 61 and 16 are refused. The
        // first word is well within the length and is refused for what it says.
        foreach ((string word, string twitter, int status) in ((string, string, int)[])[("all in the mud", "", 400), (Long(61), "", 400), ("", Long(16), 400), (Long(60), Long(15), 200)])
        {
            await player.Call(Endpoints.PutUserProfileAPI, new() { word = word, twitterId = twitter, profileImageType = "leader" }, player.Id);
            Assert.Equal(status, player.LastStatus);
        }

        static string Long(int letters) => new('a', letters);
    }

    [Fact]
    public async Task Favourite_stamps_are_own_pictures_with_a_place_each()
    {
        TestPlayer player = await Join();
        ((int Stamp, int Place)[], int)[] cases =
        [
            ([(3, 5), (1, 0)], 200), ([(9, 0)], 400), ([(27, 0)], 400), ([(1, 20)], 400), ([(1, -1)], 400), ([(1, 0), (1, 1)], 400),
            ([(1, 0), (2, 0)], 400), ([(3, 5), (1, 0)], 200),
        ];
        foreach (((int Stamp, int Place)[] places, int status) in cases)
        {
            UserStampFavorite[] favorites = [.. places.Select(it => new UserStampFavorite { stampId = it.Stamp, num = it.Place })];
            SuiteUserCommonResponse? reply = await player.Call(Endpoints.PatchUserStampFavoriteAPI, new() { userStampFavorites = favorites }, player.Id);
            Assert.Equal(status, player.LastStatus);
            // Refused calls have no reply to look at. The accepted ones list the stamps by id, not
            // in the order sent.
            if (reply is not null) Assert.Equal([(1, 0), (3, 5)], reply.updatedResources!.userStampFavorites!.Select(own => (own.stampId, own.num)));
        }
    }
}
