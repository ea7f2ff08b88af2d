/*
 * Drives the achievements dialog in a served game, first through its timed opening of the achieved
 * cells, then by filling the same dialog again through SetUp with a changed song.
 */
namespace Velmo.Client.Tests.Features.Music;

public sealed class MusicAchievementsDialogTests : ServedTest
{
    [Fact]
    public void Shows_what_was_just_achieved_and_what_one_gets_for_the_rest()
    {
        using PlayedGame game = Open("MusicAchievementsDialog");
        game.UntilSeen("FULL COMBO");
        MusicAchievementsDialog dialog = game.FindAll<MusicAchievementsDialog>().Single();
        int rewards = 0;
        dialog.OnStartRewordDialog = () => rewards++;
        Assert.Equal(0, CountOpen());
        game.Tap("Close");
        Assert.True(dialog.IsAlive(), "It closed while it still had something to show.");

        game.Wait(1.2);
        // Five of the eight visible cells have opened by now, and the callback ran once for all
        // five together, not once for each.
        Assert.Equal((5, 1), (CountOpen(), rewards));
        Assert.Equal(8, game.FindAll<MusicAchievementsCell>().Count(static it => it.SceneObject.ActiveInHierarchy));

        game.Tap("FULL COMBO");
        game.UntilSeen("For this you get");

        MasterMusicAll song = MasterDataManager.Instance.GetMasterMusicAll(1)!;
        // Half of 801 is 400.5, and the text expected below is "400 combo", so the fraction must
        // not show.
        song.musicDifficulties!.First(static it => it.MusicDifficulty == MusicDifficulty.hard).noteCount = 801;
        song.musicAchievements = [.. song.musicAchievements!.Where(static it => it.musicAchievementTypeValue == "0.5")];
        // This player has achieved nothing, so no cell may stay open from the first filling.
        dialog.SetUp(new UserMusic { musicId = 1 }, MusicDifficulty.hard);
        Assert.Equal(["400 combo", "For this you get"], game.Texts.Where(static it => it.EndsWith(" combo") || it.StartsWith("For")).Order());
        Assert.Equal(0, CountOpen());

        int CountOpen() => game.FindAll<MusicAchievementsCell>().Count(static it => it.IsOpen && it.SceneObject.ActiveInHierarchy);
    }
}
