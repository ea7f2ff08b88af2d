/*
 * Checks that the badge for unseen rewards is there for a player who has some, and that a visit to
 * the rank screen removes it.
 */
namespace Velmo.Client.Tests;

public class MemberTopTests : ServedTest
{
    [Fact]
    public void The_mark_for_new_rewards_shows_until_the_player_has_looked()
    {
        using PlayedGame game = Open("MemberTop", player: "far");
        game.UntilSeen("Ranks");
        Assert.True(IsMarked());
        game.Wait(1);
        game.Tap("Ranks");
        game.Until(static () => ScreenManager.Instance.IsActiveScreen(MenuScreenType.CharacterRankCharacterSelect));
        game.Wait(1);
        // The belt background has to have left the stack of screens too, not just be covered.
        Assert.False(ScreenManager.Instance.IsActiveScreen(MenuScreenType.BeltBackground));
        ScreenManager.Instance.BackUIScreen();
        game.UntilSeen("Profiles");
        game.Wait(1);
        Assert.False(IsMarked());

        bool IsMarked() => game.FindAll<Ellipse>().Any(static it => it.SceneObject.Name == "badge");
    }
}
