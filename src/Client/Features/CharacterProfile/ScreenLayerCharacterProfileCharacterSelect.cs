/*
 * Fills the tab of a unit with its characters and opens the booklet at the one clicked. The
 * booklet in turn calls SetTabUnitType whenever it moves to another character, so that the way
 * back leads to that character's unit.
 */
namespace Velmo;

/// <summary>Chooses whom to read about.</summary>
public sealed class ScreenLayerCharacterProfileCharacterSelect : ScreenLayerCharacterSelectBase
{
    /// <summary>Which unit is shown when the screen comes back.</summary>
    public void SetTabUnitType(UnitType unit)
    {
        // IndexOf gives -1 for a unit without a tab; the current tab then stays.
        if (Array.IndexOf(UnitTabs.Order, unit) is >= 0 and var index) CurrentTabIndex = index;
    }

    protected override void OnBoot()
    {
        ScreenManager.Instance.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        ScreenBootDone();
    }

    protected override void OnSelectedTab(UIPartsTabListCellBase.ViewData tab)
    {
        base.OnSelectedTab(tab);
        CreateScreen(tab, OnClickCharacterCell);
    }

    private void OnClickCharacterCell(CharacterSelectCellBase cell)
    {
        EndAnimation(cell);
        // Must be set before the push, since the booklet reads it when it boots.
        ScreenManager.Instance.BootArgObject = cell.MasterCharacter.id;
        ScreenManager.Instance.PushUIScreen(MenuScreenType.CharacterProfile);
    }
}
