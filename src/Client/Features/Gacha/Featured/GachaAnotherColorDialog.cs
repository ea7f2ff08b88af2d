/*
 * Walks a card's master lesson rewards and puts the costumes found in their boxes on the icon for
 * the rank that brings them. IconOf decides which ranks have a place in the dialog.
 */
namespace Velmo;

/// <summary>With which master ranks a card brings the other colours of its clothes.</summary>
public sealed class GachaAnotherColorDialog : Common1ButtonDialog
{
    [Part] private readonly CustomText message = null!;
    [Part] private readonly UIPartsIcon icon1 = null!;
    [Part] private readonly UIPartsIcon icon3 = null!;
    [Part] private readonly UIPartsIcon icon5 = null!;

    private static MasterDataManager Master => MasterDataManager.Instance;

    public void Setup(int cardId)
    {
        MasterCard? card = Master.GetMasterCard(cardId);
        message.SetWordingText("MSG_ANOTHER_COLOR_ACQUISITION_CONDITIONS_NL", card?.prefix, Master.GetMasterGameCharacter(card?.characterId ?? 0)?.FullName);
        foreach (MasterMasterLessonReward reward in Master.GetMasterMasterLessonReward(cardId) ?? [])
        {
            // A reward at rank 2, for instance, has no icon and is passed over before its box is
            // looked up.
            if (IconOf(reward.masterRank) is not { } icon) continue;
            // The details' resource ids are read as costume ids; a missing box gives no details
            // and leaves the icon alone.
            foreach (ResourceBoxDetail detail in Master.GetMasterResourceBox(MasterResourceBox.PURPOSE_MASTER_LESSON_REWARD, reward.resourceBoxId)?.details ?? [])
                icon.Setup(UserResource.OfCostume(detail.resourceId), Master.GetMasterCostume3D(detail.resourceId)?.colorName);
        }
    }

    private UIPartsIcon? IconOf(int masterRank) => masterRank switch
    {
        1 => icon1,
        3 => icon3,
        5 => icon5,
        _ => null,
    };
}
