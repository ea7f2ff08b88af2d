/*
 * Checks how an owned thing becomes a thumbnail: which picture and bundle belong to its kind, what
 * appears when something is wrong, and how a cell behaves when it is used again. ThingTables is
 * entered before each test case because many picture names come from its rows. Pictures load later
 * than SetUp returns, so tests call AwaitPictures before they look at a loaded one. Sizes, the
 * number chooser and the blurred jacket are covered as well.
 */
namespace Velmo.Client.Tests;

public class UIPartsItemThumbnailTests : WidgetTest
{
    public UIPartsItemThumbnailTests()
    {
        ThingTables.Enter();
    }

    /// <summary>
    /// The columns are kind, id, bundle, file and whether the quantity is shown. Some files have a
    /// fixed name (coin), some are built from the id (material1) and some come from a table row
    /// (area_item_lamp). Tickets with id 7 have no row in the tables, which shows that their
    /// picture needs none. A paid_jewel shares the jewel picture, and a stamp has a bundle of its
    /// own.
    /// </summary>
    public static TheoryData<string, int, string, string, bool> Kinds => new()
    {
        { "coin", 0, "thumbnail/common_material", "coin", true },
        { "virtual_coin", 0, "thumbnail/common_material", "virtual_coin", true },
        { "jewel", 0, "thumbnail/common_material", "jewel", true },
        { "paid_jewel", 0, "thumbnail/common_material", "jewel", true },
        { "material", 1, "thumbnail/material", "material1", true },
        { "master_lesson", 3, "thumbnail/material", "material3", false },
        { "area_item", 1, "thumbnail/areaitem", "area_item_lamp", true },
        { "practice_ticket", 7, "thumbnail/practice_ticket", "ticket7", true },
        { "skill_practice_ticket", 7, "thumbnail/skill_practice_ticket", "ticket7", true },
        { "boost_item", 2, "thumbnail/boost_item", "boost_item2", true },
        { "gacha_ticket", 1, "thumbnail/gacha_ticket", "gacha_ticket_ferry", false },
        { "honor", 1, "thumbnail/common_material", "honor_3", false },
        { "total_power", 1, "thumbnail/total_power", "total_power", false },
        { "character_rank_exp", 1, "thumbnail/character_rank_exp", "character_rank_exp", false },
        { "costume_3d", 1, "thumbnail/costume", "costume_harbour", false },
        { "avatar_costume", 1, "thumbnail/avatar_costume", "avatar_costume_rain", false },
        { "avatar_accessory", 1, "thumbnail/avatar_accessory", "avatar_accessory_glasses", false },
        { "avatar_coordinate", 1, "thumbnail/avatar_coordinate", "avatar_coordinate_captain", false },
        { "avatar_motion", 1, "thumbnail/avatar_motion", "avatar_motion_wave", false },
        { "penlight", 1, "thumbnail/penlight", "penlight_antenna", false },
        { "stamp", 1, "stamp/stamp_hello", "stamp_hello", false },
        { "music", 1, "thumbnail/music_jacket", "jacket_ferry", false },
    };

    [Theory]
    [MemberData(nameof(Kinds))]
    public void Every_kind_has_its_picture(string type, int id, string bundle, string file, bool showsQuantity) =>
        Assert.Equal(new ResourcePicture(bundle, file, showsQuantity), ResourcePicture.Of(new UserResource(id, type, 0, 1)));

    /// <summary>
    /// An unknown kind and a boost item with id 99 keep their quantity, while a material without a
    /// row shows no text. A negative quantity is written as ×0. Each case logs exactly one error.
    /// </summary>
    [Theory]
    [InlineData("umbrella", 1, 5, "×5")]
    [InlineData("material", 99, 5, "")]
    [InlineData("boost_item", 99, 5, "×5")]
    [InlineData("coin", 0, -1, "×0")]
    public void What_is_wrong_shows_something_neutral_and_one_line_in_the_log(string type, int id, int quantity, string text)
    {
        UIPartsItemThumbnail thumbnail = Make<UIPartsItemThumbnail>();

        thumbnail.SetUp(new UserResource(id, type, 0, quantity));
        AwaitPictures();

        Assert.Equal(text, thumbnail.InterText!.Content);
        // The one row with a negative quantity is a plain coin, whose picture exists; the other
        // three have nothing to show. That is why the sign of the quantity can stand for the
        // expected state here.
        Assert.Equal(quantity > 0, thumbnail.SceneObject.FindDeep("notFoundObject")!.ActiveSelf);
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void A_cell_used_again_never_shows_the_picture_of_its_former_entry()
    {
        UIPartsItemThumbnail cell = Make<UIPartsItemThumbnail>();
        cell.SetUp(new UserResource(0, "coin", 0, 5));
        // Follows at once, while the coin picture may still be loading. The image stays off until
        // the jewel arrives, and a late coin must not take its place.
        cell.SetUp(new UserResource(0, "jewel", 0, 5));
        Assert.False(cell.ThumbnailImage.Enabled);

        AwaitPictures();
        Assert.Equal((true, "jewel"), (cell.ThumbnailImage.Enabled, cell.ThumbnailImage.Texture!.Name));

        // This kind shows no quantity, so the text of the former entry has to go at once, together
        // with its picture.
        cell.SetUp(new UserResource(1, "avatar_motion", 0, 5));
        Assert.Equal((false, false), (cell.ThumbnailImage.Enabled, cell.VisibleInnerText));
        // There is no picture for this kind: the image must still be off after loading, even if
        // the picture asked for just before comes in late.
        cell.SetUp(new UserResource(0, "music_difficulty", 0, 5));
        AwaitPictures();
        Assert.False(cell.ThumbnailImage.Enabled);
    }

    /// <summary>
    /// XL scales the depth too, while S and LL leave it at 1. A value outside the enum falls back
    /// to a scale of 1.
    /// </summary>
    [Theory]
    [InlineData(UIPartsThumbnail.Size.S, 0.3f, 1)]
    [InlineData(UIPartsThumbnail.Size.LL, 1.2f, 1)]
    [InlineData(UIPartsThumbnail.Size.XL, 1.5f, 1.5f)]
    [InlineData((UIPartsThumbnail.Size)9, 1, 1)]
    public void Has_sizes(UIPartsThumbnail.Size size, float scale, float depth)
    {
        UIPartsThumbnail thumbnail = Make<UIPartsThumbnail>();
        thumbnail.SetSize(size);
        Assert.Equal(new Vector3(scale, scale, depth), thumbnail.Transform.LocalScale);
    }

    [Fact]
    public void A_number_is_chosen_within_what_there_is()
    {
        UIPartsSelectNumberItemCell cell = Make<UIPartsSelectNumberItemCell>();
        int changes = 0;
        cell.OnChangeSelectedItem = () => changes++;
        // The upper limit is asked for through this callback, which returns the 5 coins of the
        // entry.
        cell.OnGetItemSelectNumMax = it => it.ItemNum;
        var data = new UIPartsSelectNumberItemCell.ViewData(0, 5, "Coins", 1, 4, showUnderLine: false) { UserResource = new UserResource(0, "coin", 0, 5) };
        cell.Setup(data);

        List<int> chosen = [];
        foreach (Action click in (Action[])[cell.OnClickIncrement, cell.OnClickIncrement, cell.OnClickMin, cell.OnClickDecrement, cell.OnClickMax])
        {
            click();
            chosen.Add(data.ItemSelectNum);
        }

        // The number starts at 4, goes to 5 and stays there at the limit, drops to 0, stays at 0
        // and returns to 5. The change callback comes on all five clicks, also on the two that
        // leave the number as it was.
        Assert.Equal([5, 5, 0, 0, 5], chosen);
        Assert.Equal((5, "5"), (changes, Shown(cell, "itemSelectNumText")));
    }

    [Fact]
    public void A_blurred_jacket_is_loaded_once_for_each_song()
    {
        UIPartsBlurMusicJacket jacket = Make<UIPartsBlurMusicJacket>();
        int changes = 0;
        jacket.Change(ThingTables.Ferry, () => changes++);
        // The first change is reported after the picture has loaded. For the same song again, the
        // callback comes within the call, with no waiting.
        Assert.Equal(0, changes);
        AwaitPictures();
        Assert.Equal(1, changes);

        jacket.Change(ThingTables.Ferry, () => changes++);
        Assert.Equal(2, changes);
    }
}
