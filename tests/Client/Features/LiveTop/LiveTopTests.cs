/*
 * Checks the editing of the player's name, the lock on challenges and the use of boosts on the
 * screen where a live is chosen. The tests work the controls and compare the texts with the data
 * in UserDataManager, which they also set directly to reach a wanted state.
 */
namespace Velmo.Client.Tests;

public class LiveTopTests : ServedTest
{
    [Fact]
    public void A_name_is_changed_where_it_stands_unless_it_is_none()
    {
        using PlayedGame game = Open("LiveTop");
        game.UntilSeen("Any song, at your own pace");
        string before = Name();
        PlayerNameField field = game.FindAll<PlayerNameField>().Single();
        // No characters, eleven characters and a reserved word are each refused. The old name has
        // to stay in the data and on the screen, and the window has to be closed before the next
        // try.
        foreach (string refused in (string[])["", "ElevenChars", "admin"])
        {
            field.OnEndEditName(refused);
            game.Wait(0.5);
            Assert.Equal(before, Name());
            Assert.Contains(before, game.Texts);
            game.Tap("OK");
        }

        // Forgets the calls of the refused tries, so that the one PATCH counted below belongs to
        // the accepted name of ten letters.
        TakeLog();
        field.OnEndEditName("TenLetters");
        game.Until(() => Name() == "TenLetters");
        Assert.Single(TakeLog(), static call => call.StartsWith("PATCH user/", StringComparison.Ordinal));
    }

    [Fact]
    public void Challenges_are_locked_until_the_first_songs_are_played()
    {
        using PlayedGame game = Open("LiveTop", player: "new");
        game.UntilSeen("Any song, at your own pace");
        game.ReadHelp();
        game.Tap("Challenge");
        game.UntilSeen("Reach player rank 2.");
        foreach (string mission in (string[])[MasterNormalMission.CLEAR_SOLO_CHALLENGE, MasterNormalMission.SKILL_LEVEL_2])
            Assert.False(MissionWay.Of(mission)!.IsOpen); // No other door either.
    }

    [Fact]
    public void Boosts_per_live_are_kept_and_no_more_come_back_than_one_can_hold()
    {
        using PlayedGame game = Open("LiveTop");
        game.UntilSeen("3 per Multi-Live");
        game.Wait(1);
        game.Tap("3 per Multi-Live");
        // Goes from 3 boosts down to 1, which the window shows as ×2 before OK keeps the choice.
        game.FindAll<CustomSlider>().Last().Value = 1;
        game.Step();
        Assert.Contains("×2", game.Texts);
        game.Tap("OK");
        game.Wait(0.3);
        Assert.Contains("1 per Multi-Live", game.Texts);

        UserDataManager.Instance.CurrentBoost = 13; // of 20
        // Nine of each item are there, but between 13 and 20 only 7 boosts fit, so Max in both
        // rows together may not ask for more.
        UserDataManager.Instance.BoostItemList = [new() { boostItemId = 1, quantity = 9 }, new() { boostItemId = 2, quantity = 9 }];
        int got = 0;
        var dialog = ScreenManager.Instance.Show2ButtonDialog<LiveBoostRecoverDialog>()!;
        dialog.OnRecover = count => got = count;
        dialog.Setup();
        game.Wait(0.3);
        foreach (UIPartsSelectNumberItemCell cell in game.FindAll<UIPartsSelectNumberItemCell>()) cell.OnClickMax();
        // This tap only brings up the question; the second one confirms it and hands the count to
        // OnRecover.
        game.Tap("Refill");
        game.UntilSeen("Refill 7 boosts?");
        game.Wait(0.3);
        game.Tap("Refill");
        Assert.Equal(7, got);
    }

    private static string Name() => UserDataManager.Instance.information!.userGamedata!.name!;
}
