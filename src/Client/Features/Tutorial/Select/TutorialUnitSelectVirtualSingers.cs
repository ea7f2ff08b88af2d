namespace Velmo;

/// <summary>Who of the radio tower comes along with a unit.</summary>
public sealed class TutorialUnitSelectVirtualSingers : Component
{
    /// <summary>The pictures are numbered from unit to unit.</summary>
    private static readonly (int First, int Count)[] guests = [(1, 2), (3, 2), (5, 3), (8, 2), (10, 1)];

    [Part] private readonly TitlePlate title = null!;
    [Part] private readonly UITextureLoader[] icons = null!;

    /// <summary>Whoever is none of the five changes nothing.</summary>
    public void Setup(UnitType unit)
    {
        int number = TutorialUnits.NumberOf(unit);
        if (number == 0) return;
        (int first, int count) = guests[number - 1];
        for (int i = 0; i < icons.Length; i++)
        {
            icons[i].SceneObject.SetActive(i < count);
            if (i < count) icons[i].Load(AssetBundleNames.TUTORIAL_VOKARI_ICON_BUNDLE_NAME, $"chr_tutorial_{first + i}");
        }
    }

    public void PlayStartAnimation()
    {
        SceneObject.SetActive(true);
        title.Open();
    }
}
