/*
 * Compares the price of an offer with what the player owns and shows the card it buys. Setup fills
 * in the numbers first, then lets FindCard prove that the master data is complete before the card
 * view is touched; otherwise the dialog closes itself. The exchange itself is left to the callback
 * given when the dialog is shown.
 */
namespace Velmo;

/// <summary>Shows a card at its best before ceiling items are spent on it.</summary>
public sealed class GachaItemExchangeConfirmDialog : Common2ButtonDialog
{
    [Part] private readonly GachaMemberDetailCell cardView = null!;
    [Part] private readonly UITextureLoader costIconLoader = null!;
    [Part] private readonly UITextureLoader haveIconLoader = null!;
    [Part] private readonly CustomText costNumText = null!;
    [Part] private readonly CustomText haveNumText = null!;

    private static MasterDataManager Master => MasterDataManager.Instance;

    /// <summary>Closes by itself when the offer is no whole card.</summary>
    public async Task Setup(MasterGachaCeilExchange offer)
    {
        // An offer without a cost counts as price 0 and item id 0.
        int cost = offer.gachaCeilExchangeCost?.quantity ?? 0, itemId = offer.gachaCeilExchangeCost?.gachaCeilItemId ?? 0;
        int owned = UserDataManager.Instance.GetGachaCeilItem(itemId)?.quantity ?? 0;
        string picture = Master.GetMasterGachaCeilItem(itemId)?.assetbundleName ?? "";
        foreach (UITextureLoader icon in (UITextureLoader[])[costIconLoader, haveIconLoader]) icon.Load(AssetBundleNames.GetGachaItemThumbnailName(), picture);
        costNumText.Content = $"{cost:N0}";
        haveNumText.Content = $"{owned:N0}";
        // Owning exactly the price is enough: with a price of 300, 300 enables the button and 299
        // does not.
        positiveButton.Enabled = owned >= cost;
        // The card view takes the card's existence for granted, so only an id that passed FindCard
        // may reach it.
        if (FindCard(offer) is { } card) await cardView.Setup(card);
        else
        {
            LogUtility.LogError("画面構築に失敗したのでダイアログを閉じました");
            Close();
        }
    }

    public override void Close()
    {
        // Runs on the failing path of Setup too, where the card view was never set up.
        cardView.Unload();
        base.Close();
    }

    /// <summary>
    /// Follows the chain from offer to reward, card, skill and character, as each lookup needs the
    /// id found before it. The first gap is logged and gives null.
    /// </summary>
    private static int? FindCard(MasterGachaCeilExchange offer)
    {
        UserResource? reward = GachaUtility.GetCeilCard(offer);
        if (reward is null) return Fail("Not found Card View Data. gachaCeilExchangeId.{0} resourceBoxId.{1}", offer.id, offer.resourceBoxId);
        if (Master.GetMasterCard(reward.resourceId) is not { } card) return Fail("Not found Master Card. cardId.{0}", reward.resourceId);
        if (Master.GetMasterSkill(card.skillId) is null) return Fail("Not found Master Card Skill. cardId.{0} skillId.{1}", card.id, card.skillId);
        if (Master.GetMasterGameCharacter(card.characterId) is null) return Fail("Not found Master Character. cardId.{0} characterId.{1}", card.id, card.characterId);
        return card.id;

        // Typed int? though it only returns null, so that a failed test can log and leave in one
        // statement.
        static int? Fail(string error, params object[] args)
        {
            LogUtility.LogError(error, args);
            return null;
        }
    }
}
