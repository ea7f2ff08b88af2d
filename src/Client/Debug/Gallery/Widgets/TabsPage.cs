/*
 * Builds three tab lists from view data, with words, with pictures and with unit logos, and then
 * sets boxes, buttons and single tabs to one state each. For each list the data is made first and
 * handed to Initialize together with the entry that is chosen at the start.
 */
namespace Velmo;

/// <summary>Tabs in a row and in columns, boxes to tick, buttons that filter and sort.</summary>
public sealed class TabsPage : SignedInPage
{
    [Part] private readonly UIPartsTabList words = null!;
    [Part] private readonly UIPartsTabList pictures = null!;
    [Part] private readonly UIPartsTabList units = null!;
    [Part] private readonly UIPartsCheckBox[] box = null!;
    [Part] private readonly UIPartsFilterButton[] filter = null!;
    [Part] private readonly UIPartsSortFilterButton sort = null!;
    [Part] private readonly UIPartsSortOder[] order = null!;
    [Part] private readonly UIPartsTabImage[] tab = null!;

    protected override void OnFirstFrame()
    {
        string[] names = ["Everything", "Songs", "Stories", "Costumes", "Locked"];
        UIPartsTabListCellBase.ViewData[] texts = [.. names.Select((name, id) => new UIPartsTabListTextCell.TextViewData(id, name))];
        // Set before Initialize, so that cells made there already pass through it. Both flags are
        // given as true or false for each cell, which also clears what a cell showed before.
        // Counting from 0, the badge falls on Stories and the lock on Locked.
        words.OnSetupCell = (cell, _) =>
        {
            cell.IsShowBadge = cell.CurrentIndex == 2;
            ((UIPartsTabListTextCell)cell).Lock = cell.CurrentIndex == 4;
        };
        words.Initialize(texts, texts[1]);

        UIPartsTabListCellBase.ViewData[] images =
            [.. Enumerable.Range(0, 3).Select(static id => new UIPartsTabListImageCell.ImageViewData(id, "thumbnail/music_jacket", FindSong(id).assetbundleName!))];
        pictures.Initialize(images, images[0]);

        // The first tab stands for no unit. For the other four the id is also the unit's enum
        // value, so the range must keep to units that exist.
        UIPartsTabListCellBase.ViewData[] logos =
        [
            new UIPartsTabListUnitLogoCell.LogoViewData(0, UnitType.none, "All units"),
            .. Enumerable.Range(1, 4).Select(id => new UIPartsTabListUnitLogoCell.LogoViewData(id, (UnitType)id, "")),
        ];
        units.Initialize(logos, logos[0]);

        box[0].Check = true;
        filter[0].Setup(false, null);
        filter[1].Setup(true, null);
        sort.Setup(null);
        order[0].Setup(SortOrderBy.Asc, null);
        order[1].Setup(SortOrderBy.Desc, null);
        tab[2].IsShowBadge = true;
    }
}
