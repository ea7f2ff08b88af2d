/*
 * Opens the exchange question on the player's duplicate cards and the gains that CopyExchange
 * works out for them.
 */
namespace Velmo;

/// <summary>One copy of every card that has any.</summary>
public sealed class WaitingRoomExchangeConfirmDialogPage : DialogPage
{
    /// <summary>
    /// Filters the card list anew at each read, so Open builds the array twice.
    /// </summary>
    public static UserCard[] Copies => [.. UserDataManager.Instance.CardList!.userCards!.Where(static card => card.duplicateCount > 0)];

    protected override void Open(ScreenManager manager) =>
        manager.Show2ButtonDialog<WaitingRoomExchangeConfirmDialog>()!.Setup(Copies, CopyExchange.GetGains(Copies));
}
