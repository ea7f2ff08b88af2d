/*
 * Runs the base calendar with gifts from the beginner table, and opens it when the start animation
 * is over.
 */
namespace Velmo;

/// <summary>The larger gifts of a new player's first days.</summary>
public sealed class ScreenLayerBeginnerLoginBonus : ScreenLayerLoginBonusBase
{
    public void Setup(UserLoginBonus bonus) =>
        Setup(bonus, static day => MasterDataManager.Instance.GetBeginnerLoginBonusFromDay(day)?.resourceBoxId, UIPartsThumbnail.Size.LM);

    /// <summary>
    /// Either callback ends the boot, so the calendar comes whichever of the two is called.
    /// </summary>
    protected override void OnBoot() =>
        bgLoader.Load(AssetBundleNames.BEGINNER_LOGINBONUS, "bg", _ => ScreenBootDone(), _ => ScreenBootDone());

    protected override void OnFinishStartAnimation() => ShowCalendar();

    protected override void Remove() => ScreenManager.Instance.RemoveScreen(MenuScreenType.BeginnerLoginBonus);
}
