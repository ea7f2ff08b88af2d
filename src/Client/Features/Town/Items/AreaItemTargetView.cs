namespace Velmo;

/// <summary>Whose cards something in the town makes stronger: somebody, one colour of cards, or a unit.</summary>
public sealed class AreaItemTargetView : Component
{
    [Part] private readonly UIPartsCharacterIcon characterIcon = null!;
    [Part] private readonly CustomImage effectSpriteImage = null!;
    [Part] private readonly UnitLogoLoader logoLoader = null!;

    /// <summary>Nothing is shown for what helps everybody.</summary>
    public void Show(MasterAreaItemLevel effect)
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
