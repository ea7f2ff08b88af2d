/*
 * Lists the singers of the chosen tab and opens the rank missions of the one tapped. A singer is
 * marked when CountRewards finds at least one mission with the achieved status.
 */
namespace Velmo;

/// <summary>Chooses the singer whose rank the player wants to see. Those for whom a reward waits are marked.</summary>
public sealed class ScreenLayerCharacterRankCharacterSelect : ScreenLayerCharacterSelectBase
{
    protected override void OnInitComponent()
    {
        ScreenManager.Instance.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        base.OnInitComponent();
        TutorialUtility.ShowTutorialSlideByType(MasterRuleSlide.CHARACTER_RANK);
        MarkNews(static person => CharacterRankExtentions.CountRewards(person) > 0);
    }

    protected override void OnSelectedTab(UIPartsTabListCellBase.ViewData tab)
    {
        base.OnSelectedTab(tab);
        CreateScreen(tab, OnClickCharacterCell);
    }

    private void OnClickCharacterCell(CharacterSelectCellBase cell)
    {
        EndAnimation(cell);
        // The mission screen takes this id from its boot data in OnBoot, so it has to be set
        // before the push.
        ScreenManager.Instance.BootArgObject = cell.MasterCharacter.id;
        ScreenManager.Instance.PushUIScreen(MenuScreenType.CharacterRankMission);
    }
}
