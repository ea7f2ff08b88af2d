/*
 * Shows a total power that has risen by 600, ending at the real value of card 12.
 */
namespace Velmo;

/// <summary>A card whose first story has just been read.</summary>
public sealed class CardTotalPowerChangeDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager)
    {
        var card = new CardThumbnailViewDataBase(FindCard(12));
        int power = CardUtility.GetTotalPower(card.MasterCard!, card.UserCard!);
        // The computed power is the value after the gain, so a card at 5,000 is shown going from
        // 4,400 to 5,000.
        manager.Show1ButtonDialog<CardTotalPowerChangeDialog>("WORD_EPISODE_REWARD_BONUS", "", "WORD_OK", null, DialogSize.Manual)!.Setup(card, power - 600, power);
    }
}
