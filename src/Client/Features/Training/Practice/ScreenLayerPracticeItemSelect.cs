/*
 * Supplies the ticket side of level practice: the experience, the level table, the list and the
 * request. The base class calls ShowItems when it fills the screen, and ShowEffects when the
 * previewed level changes. Choosing tickets leads through OnChange to UpdateDisplay, and deciding
 * leads through Ask and Practise to the result screen.
 */
namespace Velmo;

/// <summary>Raises the level of a card with tickets.</summary>
public sealed class ScreenLayerPracticeItemSelect : ScreenLayerLevelItemSelectBase
{
    [Part] private readonly UIPartsNumberChanger totalPowerNumberChanger = null!;
    [Part] private readonly PracticeItemList tickets = null!;

    protected override PracticeItemList Items => tickets;

    protected override MenuScreenType ResultScreen => MenuScreenType.PracticeResult;

    protected override int Exp => ViewData.CardExp;

    public override void OnClickDecide() => Ask("WORD_PRACTICE_CONFIRM", WordingManager.Get("MSG_PRACTICE_EXECUTE"), OnExecutePractice);

    protected override void OnCreated()
    {
        base.OnCreated();
        tickets.OnChange = UpdateDisplay;
    }

    protected override GrowthLevels LevelsOf(CardViewDataBase card) => GrowthLevels.OfCard(card);

    /// <summary>
    /// Need relies on Levels, which the base class sets before it calls this. Tickets that have run
    /// out or have no master record are left out.
    /// </summary>
    protected override void ShowItems() => tickets.Show(
        from ticket in User.PracticeTicketList?.userPracticeTickets ?? []
        where ticket.quantity > 0
        let master = Master.GetMasterPracticeTicket(ticket.practiceTicketId)
        where master is not null
        select PracticeItemList.ItemOf(UserResource.RESOURCE_TYPE_PRACTICE_TICKET, master.id, master.name, ticket.quantity, master.exp),
        Need);

    protected override void ShowEffects(int level) => totalPowerNumberChanger.SetUpChangeAfterColorFormat(
        ViewData.TotalPower, CardUtility.GetTotalPower(ViewData.MasterCard, ViewData.UserCard!, level));

    /// <summary>
    /// Runs after the player has agreed, and reads the costs and the card at that moment.
    /// </summary>
    private void OnExecutePractice() => Practise(
        new PostUserCardPracticeTicketAPI(ViewData.CardId, new UserCardPracticeTicketRequest { costs = tickets.Costs }), static reply => reply.updateExpResult);
}
