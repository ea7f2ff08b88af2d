/*
 * Shows the characters of one unit with at most nine icons, which are made when first needed and
 * used again by later calls of Setup. Setup counts the pages and shows the first.
 * UpdateCharacterIconPage fills the icons from the current page and then moves the index on, so
 * each further call shows the following page.
 */
namespace Velmo;

/// <summary>The people of one unit. Where they don't fit in a row, they take turns.</summary>
public sealed class EpisodeCharacterCell : ListViewItem
{
    private const int OnePageSize = 9;
    private const float IconWidth = 94;

    [Part] private readonly RectTransform characterIconRoot = null!;
    [Part] private readonly UnitLogoLoader logoLoader = null!;
    [Part] private readonly SceneObject nextButton = null!;
    private readonly List<UIPartsCharacterIcon> characterIcons = [];
    private ViewData viewData;
    private int pageSize, currentPageIndex;

    public void Setup(ViewData viewData)
    {
        this.viewData = viewData;
        logoLoader.Load(viewData.UnitType, UnitLogoLoader.Size.S, UnitLogoLoader.Shape.Outline);
        // The page count is rounded up: 9 characters give 1 page, 10 give 2. None would give 0,
        // which is raised to 1 because the page index is later taken modulo this number.
        int count = viewData.Characters.Count;
        (currentPageIndex, pageSize) = (0, Math.Max(1, (count + OnePageSize - 1) / OnePageSize));
        nextButton.SetActive(pageSize > 1);
        // Starts at the icons that exist already, so a cell that is set up again adds only those
        // it lacks.
        for (int i = characterIcons.Count; i < Math.Min(count, OnePageSize); i++)
        {
            UIPartsCharacterIcon icon = Templates.Create<UIPartsCharacterIcon>(characterIconRoot.SceneObject);
            icon.SceneObject.Name = $"icon{i}";
            ((RectTransform)icon.Transform).AnchoredPosition = new Vector2(IconWidth * i, 0);
            characterIcons.Add(icon);
        }

        UpdateCharacterIconPage();
    }

    /// <summary>Shows who comes next; after the last ones come the first again.</summary>
    public void UpdateCharacterIconPage()
    {
        MasterCharacter2D[] shown = [.. viewData.Characters.Skip(currentPageIndex * OnePageSize).Take(OnePageSize)];
        for (int i = 0; i < characterIcons.Count; i++)
        {
            // Of 10 characters the second page shows one, and the other eight icons are hidden.
            characterIcons[i].SceneObject.SetActive(i < shown.Length);
            if (i >= shown.Length) continue;
            // A character without master data still gets its icon, with the default support unit.
            SupportUnitType support = MasterDataManager.Instance.GetMasterGameCharacter(shown[i].characterId)?.SupportUnitType ?? default;
            characterIcons[i].Setup(shown[i].characterId, UIPartsCharacterIcon.Size.M, support, shown[i].UnitType);
        }

        currentPageIndex = (currentPageIndex + 1) % pageSize;
    }

    public readonly record struct ViewData(UnitType UnitType, IReadOnlyList<MasterCharacter2D> Characters);
}
