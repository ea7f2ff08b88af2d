/*
 * Shows a card's power and skill at their maximum levels, whatever the player owns. The texts are
 * filled at once, while the picture loads in the task that Setup returns, so callers wait on that
 * task before they count the cell as ready. Unload releases the picture and is left to the owner.
 */
namespace Velmo;

/// <summary>A featured card as it will be after special training, at its highest levels.</summary>
public sealed class GachaMemberDetailCell : Component
{
    [Part] private readonly UIPartsLogoCell uiPartsLogoCell = null!;
    [Part] private readonly UIPartsCardHorizontal uiPartsCardHorizontal = null!;
    [Part] private readonly CustomButton illustChangeButton = null!;
    [Part] private readonly UIPartsRarity rarity = null!;
    [Part] private readonly CustomText totalPower = null!;
    [Part] private readonly CustomText skillName = null!;
    [Part] private readonly CustomText skillDescription = null!;

    public Task Setup(int cardId)
    {
        // The card must exist; the exchange dialog checks this before it calls.
        MasterCard card = MasterDataManager.Instance.GetMasterCard(cardId)!;
        MasterSkill? skill = MasterDataManager.Instance.GetMasterSkill(card.skillId);
        uiPartsLogoCell.Setup(cardId);
        rarity.SetUp(cardId);
        // The level cap is the one for a trained card of this rarity.
        totalPower.Content = $"{CardUtility.GetTotalPower(card, CardUtility.GetCardLvMax(card.rarity, isTraining: true)):N0}";
        // A card that gains nothing from special training has its picture button disabled.
        illustChangeButton.Enabled = CardUtility.GetSpecialTrainingAllBonus(card) != 0;
        skillName.Content = card.cardSkillName ?? "";
        skillDescription.Content = CardUtility.GetDisplaySkillDescription(skill, skill?.description, CardUtility.GetSkillLvMax(card.rarity));
        return uiPartsCardHorizontal.Setup(cardId);
    }

    public void OnClickChange() => uiPartsCardHorizontal.UpdateCard();

    public void Unload() => uiPartsCardHorizontal.Unload();
}
