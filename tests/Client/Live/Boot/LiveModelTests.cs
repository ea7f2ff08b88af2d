/*
 * Checks who dances when the player picks a character for a challenge live. The test opens a
 * served game, sets the player's place in the song's master row, then builds the boot data from a
 * cast and reads the dancers back from its model data.
 */
namespace Velmo.Client.Tests;

public class LiveModelTests : ServedTest
{
    /// <summary>The song's cast is 1, 2 and 3; the player's own dancer has the second place.</summary>
    [Theory]
    [InlineData(2, new[] { 1, 2, 3 })]
    [InlineData(3, new[] { 1, 3, 2 })]
    [InlineData(9, new[] { 1, 9, 3 })]
    public void The_chosen_character_gets_the_place_in_front_and_nobody_dances_twice(int chosen, int[] dancers)
    {
        using PlayedGame game = Open("LiveTop");
        MasterMusicAll song = MasterDataManager.Instance.GetMasterMusicAll(1)!;
        // The place counts from zero, so 1 is the second dancer. Choosing 9 replaces character 2
        // there; choosing 3, who already dances third, swaps the two and gives 1, 3, 2.
        song.music!.selfDancerPosition = 1;
        string?[] units = [.. Enumerable.Range(1, 3).Select(static id => MasterDataManager.Instance.GetMasterGameCharacter(id)!.unit)];
        var cast = new MasterMusicDanceMembers { characterId1 = 1, characterId2 = 2, characterId3 = 3, unit1 = units[0], unit2 = units[1], unit3 = units[2] };

        var live = new ChallengeLiveBootData(1, "expert", song.musicVocals![0].id, chosen, [UserDataManager.Instance.DeckList!.userDecks![0].leader], cast);
        Assert.Equal(dancers, live.LiveModelData!.Members.Select(static member => member.Character!.id));
        Assert.All(live.LiveModelData.AssetBundleNameLists, static name => Assert.StartsWith("live_pv/model/character/", name, StringComparison.Ordinal));
    }
}
