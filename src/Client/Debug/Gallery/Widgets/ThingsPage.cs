/*
 * Shows a thumbnail for each entry of All, then the sizes and states of a thumbnail, then the
 * cells that contain one. The thumbnails of the first group are made from a template under kinds;
 * the others are already on the page. OnFirstFrame picks its examples from All by place, so a row
 * put in or moved there changes what the later widgets show. New rows belong at the end.
 */
namespace Velmo;

/// <summary>Thumbnails of every kind of thing, in every size and state, and the cells that are made of them.</summary>
public sealed class ThingsPage : SignedInPage
{
    /// <summary>One of each kind.</summary>
    private static readonly UserResource[] All =
    [
        new(0, UserResource.RESOURCE_TYPE_COIN, 0, 1200),
        new(0, UserResource.RESOURCE_TYPE_VIRTUAL_COIN, 0, 40),
        new(0, UserResource.RESOURCE_TYPE_JEWEL, 0, 300),
        new(1, UserResource.RESOURCE_TYPE_MATERIAL, 0, 24),
        new(15, UserResource.RESOURCE_TYPE_MASTER_LESSON, 0, 1),
        new(1, UserResource.RESOURCE_TYPE_AREAITEM, 2, 1),
        new(1, UserResource.RESOURCE_TYPE_PRACTICE_TICKET, 0, 5),
        new(1, UserResource.RESOURCE_TYPE_SKILL_PRACTICE_TICKET, 0, 3),
        new(1, UserResource.RESOURCE_TYPE_BOOST_ITEM, 0, 12),
        new(1, UserResource.RESOURCE_TYPE_GACHA_TICKET, 0, 1),
        new(1, UserResource.RESOURCE_TYPE_HONOR, 1, 1),
        new(50, UserResource.RESOURCE_TYPE_TOTAL_POWER, 0, 1),
        new(10, UserResource.RESOURCE_TYPE_CHARACTER_RANK_EXP, 0, 1),
        new(1, UserResource.RESOURCE_TYPE_COSTUME, 0, 1),
        new(1, UserResource.RESOURCE_TYPE_AVATAR_COSTUME, 0, 1),
        new(1, UserResource.RESOURCE_TYPE_AVATAR_ACCESSORY, 0, 1),
        new(1, UserResource.RESOURCE_TYPE_AVATAR_COORDINATE, 0, 1),
        new(1, UserResource.RESOURCE_TYPE_AVATAR_MOTION, 0, 1),
        new(1, UserResource.RESOURCE_TYPE_PENLIGHT, 0, 1),
        new(1, UserResource.RESOURCE_TYPE_STAMP, 0, 1),
        new(1, UserResource.RESOURCE_TYPE_MUSIC, 0, 1),
    ];

    [Part] private readonly RectTransform kinds = null!;
    [Part] private readonly UIPartsItemThumbnail[] sized = null!;
    [Part] private readonly UIPartsItemThumbnail[] states = null!;
    [Part] private readonly UIPartsIcon icon = null!;
    [Part] private readonly UIPartsExchangeCell exchange = null!;
    [Part] private readonly UIPartsThumbnailRewardListCell reward = null!;
    [Part] private readonly UIPartsRewardConfirmDialogCellItem confirm = null!;
    [Part] private readonly UIPartsSelectNumberItemCell select = null!;
    [Part] private readonly UIPartsBlurMusicJacket jacket = null!;
    [Part] private readonly UserResourcePriceRow price = null!;

    protected override void OnFirstFrame()
    {
        // Children are added in the order of All, which is therefore the order on the screen.
        foreach (UserResource resource in All)
            GameObjectUtility.Instantiate<UIPartsItemThumbnail>(Templates.Library.Get(nameof(UIPartsItemThumbnail)), kinds)!.SetUp(resource);

        for (int i = 0; i < sized.Length; i++)
        {
            // The same jewel in every size, so that size is the only difference. The place in the
            // array is cast to the size, and the array must not be longer than the enum.
            sized[i].SetUp(All[2]);
            sized[i].SetSize((UIPartsThumbnail.Size)i);
        }

        // The last of the sized thumbnails also serves as the example of one that cannot be used.
        sized[^1].IsUsable = false;
        // Empty, on its way, not there.
        foreach (UIPartsItemThumbnail thumbnail in states) thumbnail.VisibleInnerText = false;
        // The loading sign is switched on by hand, since nothing is being loaded here that would
        // show it. Entry 0 is left without a SetUp and stays empty.
        states[1].ThumbnailImage.GetComponent<UITextureLoader>()!.LoadingObject!.SetActive(true);
        states[2].SetUp(new UserResource(0, UserResource.RESOURCE_TYPE_MUSIC_DIFFICULTY, 0, 0));
        // Places count from 0: 4 is the master lesson, and further down 13 is the costume, 9 the
        // gacha ticket and 6 the practice ticket.
        icon.Setup(All[4], "Wave Ribbon", UIPartsIcon.IconSetting.ItemDetail);
        exchange.SetUp(1, 24);
        reward.Setup(All[13]);
        confirm.Setup(All[9]);
        // Given before Setup, so that the limit can be asked for while the cell is being set up.
        // It comes from the resource in the view data.
        select.OnGetItemSelectNumMax = static it => it.ItemNum;
        select.Setup(new UIPartsSelectNumberItemCell.ViewData(1, 5, "Practice ticket", 100, 3, showUnderLine: true) { UserResource = All[6] });
        jacket.Change(FindSong(0));
        // Three prices in one row, with a four-digit amount in the middle to try the width.
        price.Setup([All[0], new UserResource(3, UserResource.RESOURCE_TYPE_MATERIAL, 0, 9999), All[7]]);
    }
}
