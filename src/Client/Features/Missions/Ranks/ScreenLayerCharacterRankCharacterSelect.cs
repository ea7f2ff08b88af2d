namespace Velmo;

/// <summary>Chooses the singer whose rank the player wants to see. Those for whom a reward waits are marked.</summary>
public sealed class ScreenLayerCharacterRankCharacterSelect : ScreenLayerCharacterSelectBase
{
    protected override void OnInitComponent()
    {
        ScreenManager.Instance.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        base.OnInitComponent();
        TutorialUtility.ShowTutorialSlideByType(MasterRuleSlide.CHARACTER_RANK);
        foreach (UIPartsTabListUnitLogoCell.LogoViewData tab in Tabs)
            tab.cell?.IsShowBadge = GetUnitCharacters(tab.UnitType).Any(static person => CharacterRankExtentions.CountRewards(person.id) > 0);
    }

    protected override void OnSelectedTab(UIPartsTabListCellBase.ViewData tab)
    {
        base.OnSelectedTab(tab);
        CreateScreen(tab, OnClickCharacterCell);
        foreach (CharacterSelectCellBase cell in CurrentCells) cell.IsNew = CharacterRankExtentions.CountRewards(cell.MasterCharacter.id) > 0;
    }

    private void OnClickCharacterCell(CharacterSelectCellBase cell)
    {
        EndAnimation(cell);
        ScreenManager.Instance.BootArgObject = cell.MasterCharacter.id;
        ScreenManager.Instance.PushUIScreen(MenuScreenType.CharacterRankMission);
    }
}
