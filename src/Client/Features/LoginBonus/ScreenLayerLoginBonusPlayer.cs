/*
 * Works through a list of bonuses by adding one calendar screen at a time. ChainLoginBonus shows
 * the first and hands the rest to that screen's finish event, which calls ChainLoginBonus again
 * when the screen has exited. An empty list removes the player itself, and its own exit then
 * reports the end to the caller. Setup must come before Play, which reads the stored list.
 */
namespace Velmo;

/// <summary>Shows the bonuses of a day one after another, over whatever lies below, and then goes.</summary>
public sealed class ScreenLayerLoginBonusPlayer : ScreenLayer
{
    private List<UserLoginBonus> cachedBonuses = [];

    /// <summary>The last screen has gone.</summary>
    public Action? OnFinishLoginBonus { get; private set; }

    /// <summary>What lies below cannot be seen any more.</summary>
    public Action? OnStartLoginBonus { get; private set; }

    private static ScreenManager Manager => ScreenManager.Instance;

    public void Setup(List<UserLoginBonus> bonuses, Action? onFinish, Action? onStart) =>
        (cachedBonuses, OnFinishLoginBonus, OnStartLoginBonus) = (bonuses, onFinish, onStart);

    public void Play() => ChainLoginBonus(cachedBonuses);

    protected override void OnInitComponent() => OutGameController.PlayBgm(OutGameBgmType.LoginBonus);

    protected override void OnFinishStartAnimation() => OnStartLoginBonus?.Invoke();

    protected override void OnExited() => OnFinishLoginBonus?.Invoke();

    private void ChainLoginBonus(List<UserLoginBonus> bonuses)
    {
        if (bonuses.Count == 0)
        {
            Manager.RemoveScreen(MenuScreenType.LoginBonusPlayer);
            return;
        }

        UserLoginBonus first = bonuses[0];
        // The slice is a new list, so removing from it below leaves the bonuses as they were.
        List<UserLoginBonus> rest = bonuses[1..];
        switch (first.loginBonusType)
        {
            case UserLoginBonus.LOGINBONUS_TYPE_NORMAL:
                Add<ScreenLayerNormalLoginBonus>(MenuScreenType.NormalLoginBonus, rest)?.Setup(first);
                break;
            case UserLoginBonus.LOGINBONUS_TYPE_BEGINNER:
                Add<ScreenLayerBeginnerLoginBonus>(MenuScreenType.BeginnerLoginBonus, rest)?.Setup(first);
                break;
            case UserLoginBonus.LOGINBONUS_TYPE_LIMITED:
                // All limited bonuses share one screen, wherever they stand in the list. From
                // limited A, beginner, limited B, the screen gets A and B, and only the beginner
                // bonus remains for later.
                UserLoginBonus[] limited = [.. bonuses.Where(IsLimited)];
                rest.RemoveAll(IsLimited);
                Add<ScreenLayerEventLoginBonus>(MenuScreenType.EventLoginBonus, rest)?.Setup(limited);
                break;
            default:
                LogUtility.LogError("There is no screen for a login bonus of the type \"{0}\"", first.loginBonusType);
                // An unknown type adds no screen whose exit could carry the chain on, so the rest
                // is started here.
                ChainLoginBonus(rest);
                break;
        }
    }

    private T? Add<T>(MenuScreenType screenType, List<UserLoginBonus> rest) where T : ScreenLayerLoginBonusBase
    {
        Manager.AddScreen(screenType);
        var screen = Manager.GetLayerComponent<T>(screenType);
        screen?.OnFinishLoginBonusEvent = () => ChainLoginBonus(rest);
        // A skip puts this action in place of the finish event. The empty list then leads straight
        // to the removal of the player, and the remaining bonuses are not shown.
        screen?.OnSkipLoginBonuses = () => ChainLoginBonus([]);
        return screen;
    }

    private static bool IsLimited(UserLoginBonus bonus) => bonus.loginBonusType == UserLoginBonus.LOGINBONUS_TYPE_LIMITED;
}
