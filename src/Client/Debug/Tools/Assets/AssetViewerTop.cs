/*
 * Fills one of four lists with what the chosen tab names, and opens a detail cell for what is
 * tapped. Setup wires the taps and selects the first tab; OnSelectTab shows the characters at once
 * or searches the bundles, and CreateCardPage leads from a character to the cards. Found entries
 * go through Show, which makes one list visible and keeps them, so that a later tap finds its own
 * by cell index. currentPage decides the list, the pictures in cells and the kind of detail.
 */
namespace Velmo;

/// <summary>A tab for each page, and a list of what is on it. What is tapped opens over the list.</summary>
public sealed class AssetViewerTop : Component
{
    /// <summary>That are seen above the first chosen one.</summary>
    private const int TabsBefore = 4;

    [Part] private readonly UIPartsTabList tabList = null!;
    [Part] private readonly ListView characterList = null!;
    [Part] private readonly ListView imageList = null!;
    [Part] private readonly ListView thumbnailList = null!;
    [Part] private readonly ListView soundList = null!;
    [Part] private readonly SceneObject detailRoot = null!;
    [Part] private readonly SceneObject backButton = null!;
    [Part] private readonly Text emptyText = null!;
    /// <summary>
    /// What each list was last filled with, so that a tap can turn a cell's index into its entry.
    /// </summary>
    private readonly Dictionary<ListView, IReadOnlyList<AssetEntry>> entries = [];
    private PageData[] pages = [];
    private PageData currentPage = null!;
    private MasterGameCharacter[] characters = [];
    /// <summary>
    /// Counts tab choices; a search whose number is no longer the latest drops its result.
    /// </summary>
    private int turns;

    /// <summary>
    /// Expects at least one page, since a title that is not found still selects page 0.
    /// </summary>
    public void Setup(PageData[] all, string first)
    {
        pages = all;
        characters = [.. MasterDataManager.Instance.GetMasterGameCharacterMap()!.Values];
        characterList.OnInstantiate = cell => cell.GetComponent<Button>()!.OnClick.Add(() => CreateCardPage(characters[cell.CurrentIndex]));
        foreach (ListView list in (ListView[])[imageList, thumbnailList, soundList])
            list.OnInstantiate = cell => cell.GetComponent<Button>()!.OnClick.Add(() => Open(entries[list][cell.CurrentIndex]));

        UIPartsTabListTextCell.TextViewData[] tabs = [.. pages.Select(static (page, index) => new UIPartsTabListTextCell.TextViewData(index, page.Title))];
        int chosen = Math.Max(0, Array.FindIndex(pages, page => page.Title == first));
        tabList.OnSelectCell = tab => OnSelectTab(tab.Id);
        tabList.Initialize(tabs, tabs[chosen]);
        // Tab 6 puts tab 2 first in view; tabs 0 to 4 leave the list at its start.
        tabList.ListView.SetContentFirstIndex(Math.Max(0, chosen - TabsBefore), snapSkip: true);
        OnSelectTab(chosen);
    }

    /// <summary>From somebody's cards to all faces.</summary>
    public void CreateTabPage() => OnSelectTab(Array.IndexOf(pages, currentPage));

    private async void OnSelectTab(int index)
    {
        int turn = ++turns;
        currentPage = pages[index];
        // Hides the last page's list while the search runs, without claiming that nothing was
        // found.
        Show(null, []);
        if (currentPage.Type == PageData.PageType.Card)
        {
            characterList.SceneObject.SetActive(true);
            characterList.Fill<AssetViewerCharacterIconCell, MasterGameCharacter>(characters, static (cell, character) => cell.Setup(character));
            return;
        }

        string[] bundles = [.. AssetBundleManager.Instance.GetAssetBundleContainsNameFiles(currentPage.AssetBundlePaths).Distinct().Order(StringComparer.Ordinal)];
        bool hasMany = currentPage.Type is PageData.PageType.Thumbnail or PageData.PageType.UniqueThumbnail;
        List<AssetEntry> found = hasMany ? await ListFiles(bundles) : [.. bundles.Select(static name => new AssetEntry(name))];
        // Somebody may have chosen another tab or closed the viewer during the wait; a late result
        // would then fill the wrong page.
        if (turn == turns && this.IsAlive()) Show(ListOf(currentPage.Type), found);
    }

    /// <summary>
    /// UniqueThumbnail and Image share the image list, though the first brings one entry for each
    /// picture and the second one for each bundle.
    /// </summary>
    private ListView ListOf(PageData.PageType type) => type switch
    {
        PageData.PageType.Sound => soundList,
        PageData.PageType.Thumbnail => thumbnailList,
        _ => imageList,
    };

    private static async Task<List<AssetEntry>> ListFiles(string[] bundles)
    {
        List<AssetEntry> files = [];
        foreach (string name in bundles)
        {
            using BundleReader? bundle = await BundleReader.OpenAsync(name);
            files.AddRange(AssetPicture.NamesIn(bundle?.Assets).Order(StringComparer.Ordinal).Select(file => new AssetEntry(name, file)));
        }

        return files;
    }

    private void CreateCardPage(MasterGameCharacter character)
    {
        IEnumerable<MasterCard> cards = MasterDataManager.Instance.GetMasterCardMap()!.Values.Where(card => card.characterId == character.id);
        // With "x/{0}" as the page's first path, a card whose assetbundleName is "a" gets the
        // bundle "x/a".
        Show(imageList, [.. cards.Select(card => new AssetEntry(string.Format(null, currentPage.AssetBundlePaths[0], card.assetbundleName)))]);
        // Has to follow Show, which hides the button.
        backButton.SetActive(true);
    }

    /// <param name="shown">None while it is still looked for.</param>
    private void Show(ListView? shown, IReadOnlyList<AssetEntry> found)
    {
        backButton.SetActive(false);
        foreach (ListView list in (ListView[])[characterList, imageList, thumbnailList, soundList]) list.SceneObject.SetActive(list == shown);
        emptyText.SceneObject.SetActive(shown is not null && found.Count == 0);
        if (shown is null) return;
        entries[shown] = found;
        emptyText.Content = $"No bundle has {string.Join(" or ", currentPage.AssetBundlePaths)} in its name.";
        if (shown == soundList) shown.Fill<AssetViewerSoundCell, AssetEntry>(found, static (cell, entry) => cell.Setup(entry));
        else shown.Fill<AssetViewerImageCell, AssetEntry>(found, (cell, entry) => cell.Setup(entry, currentPage));
        shown.SetContentFirstIndex(0, snapSkip: true);
    }

    private void Open(AssetEntry entry)
    {
        // Cards opened from a character still have a Card page as currentPage, so they go to the
        // picture detail.
        if (currentPage.Type == PageData.PageType.Sound) Templates.Create<AssetViewerSoundDetailCell>(detailRoot).SetUp(entry.Bundle);
        else Templates.Create<AssetViewerImageDetailCell>(detailRoot).SetUp(entry.Bundle, currentPage.FileOf(entry));
    }
}
