/*
 * Offers two lists for raising a skill, one on each tab, and lets the player spend from one of
 * them at a time. The selected tab decides which list Items returns, and with it what the base
 * class counts, clears, previews and fills by itself. Both lists report to the same UpdateDisplay,
 * and a change of tab empties both. OnExecutePractice picks the request that fits the tab.
 */
namespace Velmo;

/// <summary>Raises the skill of a card, either with materials or with tickets.</summary>
public sealed class ScreenLayerSkillPracticeItemSelect : ScreenLayerLevelItemSelectBase
{
    [Part] private readonly CustomText skillEffectText = null!;
    [Part] private readonly CustomIndexToggleGroup tabGroup = null!;
    [Part] private readonly PracticeItemList materials = null!;
    [Part] private readonly PracticeItemList tickets = null!;

    /// <summary>The order of the tabs.</summary>
    public enum ItemPage
    {
        CardPiece = 0,
        SkillTicket = 1,
    }

    /// <summary>
    /// Read from the toggle at each call and stored nowhere, so the preview and the buttons cannot
    /// lag behind the tab.
    /// </summary>
    protected override PracticeItemList Items => Page == ItemPage.CardPiece ? materials : tickets;

    protected override MenuScreenType ResultScreen => MenuScreenType.SkillPracticeResult;

    protected override int Exp => ViewData.SkillExp;

    private ItemPage Page => (ItemPage)tabGroup.SelectedIndex;

    public override void OnClickDecide() => Ask("WORD_SKILL_PRACTICE_CONFIRM", WordingManager.Get("MSG_SKILL_PRACTICE_EXECUTE"), OnExecutePractice);

    protected override void OnCreated()
    {
        base.OnCreated();
        materials.OnChange = tickets.OnChange = UpdateDisplay;
        tabGroup.OnSelectedIndexChanged += OnTabSelectIndexChanged;
    }

    protected override GrowthLevels LevelsOf(CardViewDataBase card) => GrowthLevels.OfSkill(card);

    protected override void OnInitComponent()
    {
        base.OnInitComponent();
        FacilityUtility.MarkFound(MasterTopic.TOPICTYPE_FACILITY_CARD_SKILL);
    }

    protected override void ShowItems()
    {
        tickets.Show(
            from ticket in User.SkillPracticeTicketList?.userSkillPracticeTickets ?? []
            where ticket.quantity > 0
            let master = Master.GetMasterSkillPracticeTicket(ticket.skillPracticeTicketId)
            where master is not null
            select PracticeItemList.ItemOf(UserResource.RESOURCE_TYPE_SKILL_PRACTICE_TICKET, master.id, master.name, ticket.quantity, master.exp),
            Need);
        // A material named by two cost records gets two cells with the same id. PracticeAmounts
        // then shares the stock between them: of 10 pieces, 4 chosen in one cell leave 6 for the
        // other. A material without a master record stays, with an empty name.
        materials.Show(
            from cost in (Master.GetMasterCardSkillCostMap() ?? []).Values
            from material in User.MaterialList ?? []
            where material.materialId == cost.materialId && material.quantity > 0
            select PracticeItemList.ItemOf(
                UserResource.RESOURCE_TYPE_MATERIAL, cost.materialId, Master.GetMasterMaterial(cost.materialId)?.name, material.quantity, cost.exp),
            Need);
        // Passes the current index again, so that a refill after a result keeps the player's page.
        tabGroup.InitializeSelectIndex(tabGroup.SelectedIndex);
    }

    protected override void ShowEffects(int level) => skillEffectText.Content = CardUtility.GetDisplaySkillDescription(
        ViewData.MasterSkill, ViewData.MasterSkill?.description, ViewData.SkillLv, level);

    protected override void OnExitedPracticeResult()
    {
        base.OnExitedPracticeResult();
        ScreenLayerInsertNoti.Tell();
    }

    /// <summary>What was chosen on the other page would not be seen, so it is given back.</summary>
    private void OnTabSelectIndexChanged(int index)
    {
        materials.SceneObject.SetActive(Page == ItemPage.CardPiece);
        tickets.SceneObject.SetActive(Page == ItemPage.SkillTicket);
        // Each Clear raises OnChange, and UpdateDisplay then counts the list of the new page. With
        // 3 things chosen before, the count falls to 0, Fly gets -3 and sends no notes, and the
        // gauge runs back to the card's own experience.
        materials.Clear();
        tickets.Clear();
    }

    private void OnExecutePractice()
    {
        if (Page == ItemPage.CardPiece)
            Practise(new PostUserCardSkillPracticeMaterialAPI(ViewData.CardId, new() { costs = materials.Costs }), static reply => reply.updateExpResult);
        else
            Practise(new PostUserCardSkillPracticeTicketAPI(ViewData.CardId, new() { costs = tickets.Costs }), static reply => reply.updateExpResult);
    }
}
