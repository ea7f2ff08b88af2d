/*
 * Starts from a card's own costumes and finds their other colours and wearers through the costume
 * group. Setup adds icons and removes none, so it is meant for a freshly made cell. The two
 * buttons open dialogs for the card that Setup remembered.
 */
namespace Velmo;

/// <summary>What a card brings to wear, its other colours, and who else can wear it.</summary>
public sealed class GachaBounsDetailCell : Component
{
    [Part] private readonly UIPartsRarity rarity = null!;
    [Part] private readonly CustomText situationName = null!;
    [Part] private readonly CustomText name = null!;
    [Part] private readonly SceneObject costumes = null!;
    [Part] private readonly SceneObject nothing = null!;
    [Part] private readonly SceneObject bonusContentView = null!;
    [Part] private readonly CustomText itemName = null!;
    [Part] private readonly SceneObject anotherContentView = null!;
    [Part] private readonly SceneObject memberContentView = null!;
    private int currentCardId;

    private static MasterDataManager Master => MasterDataManager.Instance;

    public void Setup(int cardId)
    {
        currentCardId = cardId;
        // The card must exist in the master data; a missing one throws on the next uses.
        MasterCard card = Master.GetMasterCard(cardId)!;
        rarity.SetUp(cardId);
        situationName.Content = card.prefix ?? "";
        name.Content = Master.GetMasterGameCharacter(card.characterId)?.FullName ?? "";

        // Links to costumes that the master data lacks are dropped, so a card with only such links
        // counts as having none.
        MasterCostume3D[] own = [.. Master.GetMasterCardCostume3DList(cardId).Select(static link => Master.GetMasterCostume3D(link.costume3dId)).OfType<MasterCostume3D>()];
        costumes.SetActive(own.Length > 0);
        nothing.SetActive(own.Length == 0);
        // The last costume stands for the set: its name, group and colour drive the rest. Without
        // one, only the placeholder is shown.
        if (own is not [.., var last]) return;
        foreach (MasterCostume3D costume in own) ShowIcon(costume, bonusContentView);
        itemName.Content = last.name ?? "";
        // Same group and singer, body parts only. If the card brings colour 1 and the group has 1,
        // 2 and 3, icons appear for 2 and 3.
        foreach (MasterCostume3D other in Master.GetMasterCostume3DList(last.costume3dGroupId, card.characterId, MasterCostume3D.PART_TYPE_BODY) ?? [])
            if (other.colorId != last.colorId) ShowIcon(other, anotherContentView);
        // Here the colour is fixed and the singer is open. A singer with several costumes in the
        // result would come up more than once, hence Distinct.
        foreach (int wearer in (Master.GetMasterCostume3DList(last.costume3dGroupId, last.colorId) ?? []).Select(static it => it.characterId).Distinct())
            Templates.Create<UIPartsCharacterIcon>(memberContentView).Setup(wearer, UIPartsCharacterIcon.Size.M);
    }

    public void OnClickAnotherColor() => ScreenManager.Instance.Show1ButtonDialog<GachaAnotherColorDialog>()?.Setup(currentCardId);

    public void OnClickWearableMember() => ScreenManager.Instance.Show1ButtonDialog<GachaWearableMemberDialog>()?.Setup(currentCardId);

    private static void ShowIcon(MasterCostume3D costume, SceneObject parent) =>
        Templates.Create<UIPartsIcon>(parent).Setup(UserResource.OfCostume(costume.id), costume.colorName);
}
