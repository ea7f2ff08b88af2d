/*
 * Once the menu is ready, adds the login bonus layer, gives it the bonuses that a subclass returns
 * and starts it. Subclasses build their list with Normal, Beginner and Limited; only Limited
 * carries the id of a bonus.
 */
namespace Velmo;

/// <summary>Plays bonuses as the first menu of a day does.</summary>
public abstract class LoginBonusPage : MenuPage
{
    protected const int Season = 1, Diary = 2;

    protected abstract UserLoginBonus[] Bonuses { get; }

    protected static UserLoginBonus Normal(int day) => new() { loginBonusType = UserLoginBonus.LOGINBONUS_TYPE_NORMAL, progress = day };

    protected static UserLoginBonus Beginner(int day) => new() { loginBonusType = UserLoginBonus.LOGINBONUS_TYPE_BEGINNER, progress = day };

    protected static UserLoginBonus Limited(int id, int day) =>
        new() { loginBonusType = UserLoginBonus.LOGINBONUS_TYPE_LIMITED, loginBonusId = id, progress = day };

    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        ScreenManager manager = ScreenManager.Instance;
        manager.AddScreen(MenuScreenType.LoginBonusPlayer);
        var player = manager.GetLayerComponent<ScreenLayerLoginBonusPlayer>(MenuScreenType.LoginBonusPlayer)!;
        // Setup comes before Play because it delivers the bonuses, and the callback that brings
        // the header back.
        player.Setup([.. Bonuses], () => header.ShowScreen(true), null);
        player.Play();
    }
}
