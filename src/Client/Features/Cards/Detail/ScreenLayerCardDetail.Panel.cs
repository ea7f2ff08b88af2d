/*
 * Fills the panel from viewData in one pass: InitializeDisplay checks the master records, then
 * Show writes the picture, names, power, levels, skill and story buttons. It runs when the screen
 * is set up and again from Refresh, so viewData has to be up to date before the call. ShowLevel
 * also leaves isReadyToTrain behind, by which the practice button's handler chooses between
 * special training and practice.
 */
namespace Velmo;

/// <summary>What the panel tells of the card.</summary>
public sealed partial class ScreenLayerCardDetail
{
    [Part] private readonly CardMarks marks = null!;
    [Part] private readonly CustomText prefixText = null!;
    [Part] private readonly CustomText nameText = null!;
    [Part] private readonly UnitLogoLoader unitLogo = null!;
    [Part] private readonly UnitLogoLoader subUnitLogo = null!;
    [Part] private readonly CustomText totalPowerText = null!;
    [Part] private readonly CustomText[] paramTexts = null!;
    [Part] private readonly LvGauge cardLvGauge = null!;
    [Part] private readonly CustomButton practiceButton = null!;
    [Part] private readonly CustomText practiceLabel = null!;
    [Part] private readonly CustomText skillNameText = null!;
    [Part] private readonly CustomText skillText = null!;
    [Part] private readonly LvGauge skillLvGauge = null!;
    [Part] private readonly CustomButton skillPracticeButton = null!;
    [Part] private readonly SceneObject skillPracticeLock = null!;
    [Part] private readonly SceneObject stories = null!;
    [Part] private readonly SceneObject noStories = null!;
    private bool isReadyToTrain;

    /// <summary>
    /// Logs the first record found missing and leaves the panel as it was. ShowSkill relies on this
    /// check when it reads MasterSkill without a test of its own.
    /// </summary>
    private void InitializeDisplay()
    {
        if (viewData.MasterCard is not { } card) LogUtility.LogError("Not found Master Card. cardId{0}", dataShip.CardId);
        else if (viewData.MasterSkill is null) LogUtility.LogError("Not found Master Card Skill. cardId{0},skillId{1}", card.id, card.skillId);
        else if (viewData.MasterCharacter is not { } character)
            LogUtility.LogError("Not found Master Character. cardId{0},characterId{1}", card.id, card.characterId);
        else Show(card, character);
    }

    private void Show(MasterCard card, MasterGameCharacter character)
    {
        ShowPicture(card);
        marks.Show(viewData);
        prefixText.Content = card.prefix ?? "";
        nameText.Content = character.FullName;
        unitLogo.Show(character.UnitType);
        // The card's support unit counts only for a character with a unit; without one, both logos
        // get none.
        subUnitLogo.Show(character.UnitType == UnitType.none ? UnitType.none : card.SupportUnitType);
        ShowPower(card);
        ShowLevel(card.rarity);
        ShowSkill(card);
        stories.SetActive(viewData.ExistEpisode);
        noStories.SetActive(!viewData.ExistEpisode);
        UpdateEpisodeButton();
    }

    private void ShowPower(MasterCard card)
    {
        // The texts stand in the order of the parameters, counted up from param1. The total adds
        // up just what they show, so 9,000, 8,000 and 10,000 give 27,000.
        int total = 0;
        for (int i = 0; i < paramTexts.Length; i++)
        {
            CardParameterType parameter = CardParameterType.param1 + i;
            // A card the player does not own has no user data to read, so its power comes from the
            // master card and the level.
            int power = viewData.UserCard is null ? CardUtility.GetDefaultParameterBy(card, viewData.Lv, parameter) : viewData.GetTotalPowerBy(parameter);
            paramTexts[i].Content = $"{power:N0}";
            total += power;
        }

        totalPowerText.Content = $"{total:N0}";
    }

    private void ShowLevel(int rarity)
    {
        int max = CardUtility.GetCardLvMax(rarity, viewData.IsTraining);
        cardLvGauge.Setup(viewData.Lv, max, viewData.CardExp, viewData.CardExpNeedNowLv, viewData.CardExpNeedNextLv);
        // With a cap of 50, an untrained card that allows training is ready at level 50 but not at
        // 49.
        isReadyToTrain = viewData.MasterCardRarity!.ValidSpecialTraining && viewData.Lv == max && !viewData.IsTraining;
        practiceLabel.SetWordingText(isReadyToTrain ? "WORD_SPECIAL_TRAINING" : "WORD_PRACTICE");
        practiceButton.SceneObject.SetActive(dataShip.AllowGrowth);
        // At the cap the button works only for training; a card already trained, or of a rarity
        // without training, has nothing left to do there.
        practiceButton.Enabled = viewData.Lv < max || isReadyToTrain;
    }

    private void ShowSkill(MasterCard card)
    {
        int max = CardUtility.GetSkillLvMax(card.rarity);
        skillNameText.Content = card.cardSkillName ?? "";
        skillText.Content = CardUtility.GetDisplaySkillDescription(viewData.MasterSkill, viewData.MasterSkill!.description, viewData.SkillLv);
        skillLvGauge.Setup(viewData.SkillLv, max, viewData.SkillExp, viewData.SkillExpNeedNowLv, viewData.SkillExpNeedNextLv);
        bool isOpen = FacilityUtility.CheckReleased(MasterFacility.FACILITY_TYPE_SKILL_PRACTICE);
        // Lock and button shut each other out, and without growth neither is shown.
        skillPracticeLock.SetActive(dataShip.AllowGrowth && !isOpen);
        skillPracticeButton.SceneObject.SetActive(dataShip.AllowGrowth && isOpen);
        skillPracticeButton.Enabled = viewData.SkillLv < max;
    }
}
