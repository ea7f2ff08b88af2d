namespace Velmo;

/// <summary>Something that the player has put up in the town, and whom it helps.</summary>
public sealed class InventoryAreaItemCell : ListViewItem
{
    [Part] private readonly UIPartsItemThumbnail icon = null!;
    [Part] private readonly CustomText itemName = null!;
    [Part] private readonly CustomText level = null!;
    [Part] private readonly CustomText param = null!;
    [Part] private readonly UIPartsCharacterIcon characterIcon = null!;
    [Part] private readonly CustomImage effectSpriteImage = null!;
    [Part] private readonly UnitLogoLoader logoLoader = null!;

    public void Setup(MasterAreaItemLevel effect)
    {
        icon.SetUp(new UserResource(effect.areaItemId, UserResource.RESOURCE_TYPE_AREAITEM, effect.level, 1));
        icon.Interactable = icon.VisibleInnerText = false;
        itemName.Content = MasterDataManager.Instance.GetMasterAreaItem(effect.areaItemId)?.name ?? "";
        level.Content = $"Lv.{effect.level}";
        param.Content = EffectText.Of(RateOf(effect));
        ShowTarget(effect);
    }

    /// <summary>Percent, cut off after the first decimal.</summary>
    public static float RateOf(MasterAreaItemLevel effect) =>
        MathF.Floor((effect.power1BonusRate + effect.power2BonusRate + effect.power3BonusRate) / 3 * 10 + 0.001f) / 10;

    private void ShowTarget(MasterAreaItemLevel effect)
    {
        bool isForOne = effect.targetGameCharacterId != 0, isForAttribute = !isForOne && effect.targetCardAttr != MasterAreaItemLevel.TARGET_CARDATTR_ANY;
        bool isForUnit = !isForOne && !isForAttribute && effect.Type is not (UnitType.none or UnitType.any);
        characterIcon.SceneObject.SetActive(isForOne);
        effectSpriteImage.SceneObject.SetActive(isForAttribute);
        logoLoader.SceneObject.SetActive(isForUnit);
        if (isForOne) characterIcon.CharacterId = effect.targetGameCharacterId;
        if (isForAttribute) effectSpriteImage.SpriteName = $"icon_attribute_{effect.targetCardAttr}";
        if (isForUnit) logoLoader.Load(effect.Type, UnitLogoLoader.Size.S, UnitLogoLoader.Shape.Outline);
    }
}
