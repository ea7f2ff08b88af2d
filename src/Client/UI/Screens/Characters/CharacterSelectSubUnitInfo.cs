namespace Velmo;

/// <summary>The unit that somebody is shown with, and a word for those who only visit it.</summary>
public sealed class CharacterSelectSubUnitInfo : Component
{
    [Part] private readonly UnitLogoLoader logoLoader = null!;
    [Part] private readonly SceneObject labelContent = null!;

    public void Setup(MasterGameCharacter master, UnitType unitType)
    {
        logoLoader.Load(unitType, UnitLogoLoader.Size.S, UnitLogoLoader.Shape.Outline);
        labelContent.SetActive(master.UnitType != unitType);
        SceneObject.SetActive(true);
    }
}
