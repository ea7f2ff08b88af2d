/*
 * Turns a menu type into an action: Start opens a dialog, requests the title scene or goes to a
 * screen through Enter. ScreenOf is the one table from type to screen, and both Exists and Enter
 * rely on it. A type without a screen gives null there, which Exists takes as reachable, since
 * dialogs and the title need no screen.
 */
namespace Velmo;

/// <summary>Leads where a sign of the menu says. A dialog that was opened from here leads back to the menu.</summary>
public static class MenuTransition
{
    private static ScreenManager Manager => ScreenManager.Instance;

    /// <summary>Whether somebody has made what a sign leads to.</summary>
    public static bool Exists(MenuTransitionType type) => ScreenOf(type) is not { } screen || Manager.ExistsScreen(screen);

    public static void Start(MenuTransitionType type)
    {
        switch (type)
        {
            case MenuTransitionType.Information: Show<NewsDialog>()?.Setup(NewsDialog.WindowType.Normal); break;
            case MenuTransitionType.Option: Show<OptionDialog>()?.Setup(OptionDialog.Page.Live); break;
            case MenuTransitionType.Migration: Show<InheritTopDialog>()?.Setup(InheritMode.Setting); break;
            case MenuTransitionType.Support: Show<SupportDialog>()?.Setup(); break;
            case MenuTransitionType.Notation: Show<NotationDialog>(); break;
            case MenuTransitionType.Title: SceneManager.Instance.RequestScene(SceneManager.Scene.Title); break;
            // UnDefined ends up here too and has no effect, as ScreenOf knows no screen for it.
            default: Enter(type); break;
        }
    }

    private static void Enter(MenuTransitionType type)
    {
        // A screen that is already active is not entered a second time.
        if (ScreenOf(type) is not { } screen || Manager.IsActiveScreen(screen)) return;
        if (type == MenuTransitionType.Home) Manager.ChangeUIScreen(screen);
        else Manager.PushUIScreen(screen);
    }

    /// <summary>
    /// The callback builds the menu anew, Setup included, because a fresh MenuDialog has no
    /// handlers on its cells yet.
    /// </summary>
    private static T? Show<T>() where T : DialogBase => Manager.Show1ButtonDialog<T>(static () => Manager.Show1ButtonDialog<MenuDialog>()?.Setup());

    private static MenuScreenType? ScreenOf(MenuTransitionType type) => type switch
    {
        MenuTransitionType.Exchange => MenuScreenType.ExchangeShopTop,
        MenuTransitionType.Honor => MenuScreenType.PlayerProfile,
        MenuTransitionType.VirtualLiveSetting => MenuScreenType.VirtualLiveSetting,
        MenuTransitionType.StampSetting => MenuScreenType.StampSetting,
        MenuTransitionType.Inventory => MenuScreenType.Inventory,
        MenuTransitionType.Home => MenuScreenType.Home,
        _ => null,
    };
}
