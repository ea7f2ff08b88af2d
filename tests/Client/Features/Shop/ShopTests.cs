/*
 * Drives the three shops of songs, voices and stamps in a running client and checks purchases,
 * shelves, filters, previews and the ways that lead there. Money and Owned condense the player's
 * possessions, so that a test can compare them before and after a purchase whatever the shop
 * sells. Several tests alter the loaded master data or the player's songs in memory and then open
 * a shop to see what it makes of them. Where shelves are read more than once, a local Shown gives
 * the ids on display.
 */
using Velmo.Server;

namespace Velmo.Client.Tests;

/// <summary>The shops of the town: songs, voices, stamps.</summary>
public sealed class ShopTests : ServedTest
{
    private static UserDataManager User => UserDataManager.Instance;

    private static SoundManager Sounds => SoundManager.Instance;

    /// <summary>Coins and song cards.</summary>
    private static (int Coins, int SongCards) Money =>
        (UserResourceFactory.GetHaveQuantity(0, UserResource.RESOURCE_TYPE_COIN), UserResourceFactory.GetHaveQuantity(MasterMaterial.SONG_CARD, UserResource.RESOURCE_TYPE_MATERIAL));

    /// <summary>
    /// The answer is the button that closes the error, and the last two numbers are the price.
    /// Without a call given, the two requests need only be alike.
    /// </summary>
    [Theory]
    [InlineData("MusicShop", "POST user/{me}/shop/2/item/20011", "OK", 0, 15)]
    [InlineData("AnotherVocalShop", "POST user/{me}/shop/3/item/30022", "OK", 3000, 1)]
    [InlineData("StampShop", null, "Cancel", 300, 0)]
    public void A_failed_purchase_changes_nothing_and_the_next_one_is_paid_once(string shop, string? call, string answer, int coins, int songCards)
    {
        using PlayedGame game = Open(shop);
        game.Until(() => game.FindAll<ShopCell>().Any());
        game.Wait(1);
        (int Coins, int SongCards) before = Money;
        // Both are taken before the purchase: a stamp leaves the shelf once bought, songs and
        // voices do not.
        int owned = Owned(), cells = game.FindAll<ShopCell>().Count();
        TakeLog();
        Faults.Set("POST user/*/shop/*/item/*", new Fault { Status = 500, Times = 1 });
        game.FindAll<ShopCell>().First().OnClickCell();
        game.Wait(0.5);
        game.Tap("Buy");
        // Waits for the error itself, because the shops answer a failure with different buttons.
        game.Until(() => game.TakeErrors().Length > 0);
        game.Wait(0.5);
        game.Tap(answer);
        game.Wait(0.5);
        // Neither money nor possessions may have moved after the refusal.
        Assert.Equal((before, owned), (Money, Owned()));

        // Tapped without choosing the item again, so the purchase window has to be still open
        // after the error.
        game.Tap("Buy");
        game.Until(() => Owned() == owned + 1);
        Assert.Equal((before.Coins - coins, before.SongCards - songCards), Money);
        string[] bought = [.. TakeLog().Where(static line => line.StartsWith("POST", StringComparison.Ordinal))];
        Assert.Equal(2, bought.Length);
        // Both attempts, the refused and the good one, must ask for the same item.
        Assert.All(bought, line => Assert.Equal(call ?? bought[0], line));
        game.Wait(1);
        game.Tap("OK");
        game.Wait(0.5);
        // Records stay and say whose they are.
        Assert.Equal(shop == "StampShop" ? cells - 1 : cells, game.FindAll<ShopCell>().Count());
    }

    [Fact]
    public void A_stamp_that_was_just_bought_is_seen_on_the_next_page()
    {
        using PlayedGame game = Open("StampShop");
        game.Until(() => game.FindAll<ShopCell>().Any());
        game.Wait(1);
        game.FindAll<ShopCell>().First().OnClickCell();
        game.Wait(0.5);
        game.Tap("Buy");
        game.Until(() => game.FindAll<StampShopResultDialog>().Any());
        game.Wait(0.5);
        game.Tap("OK");
        game.Wait(0.5);
        ScreenManager.Instance.ChangeUIScreen(MenuScreenType.StampSetting);
        game.Until(() => game.FindAll<StampSettingCell>().Any());
        game.Wait(2);
        // The pictures must still be loaded after the shop, which showed some of the same stamps,
        // has closed.
        Assert.All(game.FindAll<StampSettingCell>(), static cell => Assert.True(cell.GetComponentInChildren<UIPartsThumbnail>()!.ThumbnailImage.Texture.IsAlive()));
    }

    [Fact]
    public void A_purchase_leaves_the_shelves_where_they_were_and_a_filter_begins_at_their_front()
    {
        using PlayedGame game = Open("AnotherVocalShop");
        game.Until(() => game.FindAll<ShopCell>().Any());
        game.Wait(1);
        ListView shelves = game.FindAll<ScreenLayerAnotherVocalShop>().Single().GetComponentsInChildren<ListView>().Single();
        // Jumps to the end, so that the position differs from the one a fresh list has.
        shelves.SetContentFirstIndex(shelves.DataNum - 1, snapSkip: true);
        game.Wait(0.3);
        ScrollPosition place = shelves.GetContentPosition();
        // Without this the comparison after the purchase would also pass for a list that had gone
        // back to its front.
        Assert.NotEqual(default, place);
        int owned = Owned();
        // The first voice in view may be owned already, so one that is on sale is looked for.
        game.FindAll<ShopCell>().First(static cell => ((AnotherVocalShopCell)cell).Data.IsOnSale).OnClickCell();
        game.Wait(0.5);
        game.Tap("Buy");
        game.UntilSeen("It is yours!");
        game.Wait(0.5);
        game.Tap("OK");
        game.Wait(0.5);
        Assert.Equal((owned + 1, place), (Owned(), shelves.GetContentPosition()));

        // The filter is confirmed unchanged, and even that takes the list back to its front.
        game.FindAll<UIPartsFilterButton>().Single().GetComponent<CustomButton>()!.OnClick.Invoke();
        game.Wait(0.5);
        game.Tap("OK");
        game.Wait(0.5);
        Assert.Equal(default, shelves.GetContentPosition());
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(5)]
    public void What_the_tables_lack_is_missing_on_the_shelf_and_nothing_else(int shop)
    {
        using PlayedGame game = Open("LiveTop");
        game.UntilSeen("Any song, at your own pace");
        game.Wait(1);
        CachedMaserDataAll tables = MasterDataManager.Instance.Data;
        Dictionary<int, MasterResourceBox> boxes = tables.resourceBoxes![MasterResourceBox.PURPOSE_SHOP_ITEM];
        // The first three goods each lose something else: one its shop item, one its box, one the
        // song, voice or stamp inside.
        int[] goods = Shown();
        (int item, int box, int thing) = (goods[0], goods[1], goods[2]);

        tables.shopItems![shop] = [.. tables.shopItems[shop].Where(it => it.id != item)];
        boxes.Remove(BoxOf(box));
        // Read while the box and the shop item of the third are still there, as the id leads
        // through both.
        int wanted = boxes[BoxOf(thing)].details![0].resourceId;
        // The single | lets all three removals run. The two tables that do not belong to the shop
        // are asked for id 0, so the right one has to supply the true.
        Assert.True(tables.musicAlls!.Remove(shop == 2 ? wanted : 0) | tables.musicVocals!.Remove(shop == 3 ? wanted : 0) | tables.stamps!.Remove(shop == 5 ? wanted : 0));
        // The fourth must now stand first. If there were no more than three, both sides are 0.
        Assert.Equal(goods.Skip(3).FirstOrDefault(), Shown().FirstOrDefault());

        int BoxOf(int id) => MasterDataManager.Instance.GetMasterShopItem(shop, id)!.resourceBoxId;

        // Opens the shop from the live menu, reads the ids in the order of the shelf and goes
        // back, so that it can be called again after the tables have changed.
        int[] Shown()
        {
            ScreenLayerAreaShopBase.Open(shop, Vector3.Zero);
            // Cells may be there while the layer is still opening, so both conditions are awaited.
            game.Until(() => game.FindAll<ScreenLayerAreaShopBase>().Any() && !ScreenManager.Instance.IsUILayerWorking);
            game.Wait(1);
            int[] shown =
            [
                .. game.FindAll<ShopCell>().OrderBy(static cell => cell.CurrentIndex).Select(static cell => cell switch
                {
                    MusicShopCell song => song.Data.MasterShopItem.id,
                    AnotherVocalShopCell voice => voice.Data.MasterShopItem.id,
                    _ => ((StampShopCell)cell).Data.MasterShopItem.id,
                }),
            ];
            ScreenManager.Instance.BackUIScreen();
            game.UntilSeen("Any song, at your own pace");
            game.Wait(1);
            return shown;
        }
    }

    [Fact]
    public void A_preview_gives_way_to_the_music_before_however_short_it_was()
    {
        using PlayedGame game = Open("LiveTop");
        game.UntilSeen("Any song, at your own pace");
        game.Wait(1);
        // The name that must be back whenever a preview has ended.
        string music = Sounds.GetCurrentBGMName();
        List<AliveThings> alive = [];
        for (int round = 0; round < 10; round++)
        {
            ScreenLayerAreaShopBase.Open(2, Vector3.Zero);
            game.UntilSeen("Needle and Sea");
            game.Wait(0.5);
            game.Tap("Needle and Sea");
            // A stack of 1 means the preview lies on top of the music of the menu.
            game.Until(static () => Sounds.GetCurrentBGMStack() == 1);
            Assert.EndsWith("_short", Sounds.GetCurrentBGMName(), StringComparison.Ordinal);
            Leave();

            // This time the window closes without waiting for the preview to begin, so a late
            // start must not bring it back.
            game.Tap("Needle and Sea");
            Leave();
            ScreenManager.Instance.BackUIScreen();
            game.UntilSeen("Any song, at your own pace");
            game.Wait(1.5);
            alive.Add(AliveThings.In(game));
        }

        // What the menu itself moves comes and goes.
        Assert.True(alive.Skip(5).Max(static it => it.Components) <= alive.Take(5).Max(static it => it.Components), string.Join(' ', alive));
        // Components were compared above and are set to 0 here, so that the other counts are
        // judged alone. The first round is left out.
        AliveThings.CheckNoGrowth([.. alive.Skip(1).Select(static it => it with { Components = 0 })]);
        Assert.False(AssetManager.Instance.Exists(AssetBundleNames.GetMusicJacketThumbnailName()));

        // Closes the window and gives the music time to change back. Nothing may be left on the
        // stack, and the name must be the one from the start.
        void Leave()
        {
            game.Tap("Cancel");
            game.Wait(0.6);
            Assert.Equal((0, music), (Sounds.GetCurrentBGMStack(), Sounds.GetCurrentBGMName()));
        }
    }

    [Fact]
    public void Stamps_are_found_by_who_is_on_them_and_stay_new_until_they_were_seen()
    {
        using PlayedGame game = Open("StampShop", player: "new");
        game.Until(() => game.FindAll<StampShopCell>().Any());
        game.Wait(0.5);
        CustomIndexToggleGroup tabs = game.FindAll<CustomIndexToggleGroup>().Single();
        int[] all = Shown();
        tabs.SelectedIndex = 6;
        Assert.Equal([17, 18, 19, 20], Shown().Order());

        MasterStamp nobody = MasterDataManager.Instance.GetMasterStamp(all[0])!;
        // Takes everybody off the first stamp. It must then be missing under both tabs tried
        // below, the first tab included, where it was seen before.
        nobody.characterId1 = nobody.characterId2 = nobody.characterId3 = nobody.characterId4 = nobody.characterId5 = 0;
        foreach (int tab in (int[])[7, 0])
        {
            tabs.SelectedIndex = tab;
            Assert.DoesNotContain(all[0], Shown());
        }

        game.FindAll<UIPartsFilterButton>().Single().GetComponent<CustomButton>()!.OnClick.Invoke();
        game.Wait(0.5);
        CharacterFilterDialog filter = game.FindAll<CharacterFilterDialog>().Single();
        // The filter begins with all 26 checked.
        Assert.Equal(26, filter.GetCheckedIds().Length);
        // The first box governs the rest: switched off, it leaves nobody checked, so that 17 alone
        // can be chosen next.
        filter.GetComponentsInChildren<UIPartsCheckBox>().First().OnValueChanged(false);
        Assert.Empty(filter.GetCheckedIds());
        filter.GetComponentsInChildren<UIPartsCharacterIconAndCheckBox>().Single(static it => it.CharacterId == 17).OnClickButton();
        game.Tap("OK");
        game.Wait(0.5);
        int[] seen = Shown();
        Assert.NotEmpty(seen);
        Assert.All(seen, static id => Assert.Contains(17, MasterDataManager.Instance.GetMasterStamp(id)!.CharacterIds));
        ScreenManager.Instance.ChangeUIScreen(MenuScreenType.LiveTop);
        // The history is read after the shop has closed, as leaving is what writes it.
        game.Until(static () => !ScreenManager.Instance.IsActiveScreen(MenuScreenType.StampShop));
        // The shop item of a stamp is 50000 plus its id, so stamp 17 is kept as 50017. The match
        // is exact: the first stamp was on display earlier but is not among them.
        Assert.Equal(seen.Select(static id => 50000 + id).Order(), ReadHistoryData.LoadFromStorage().ShopItemIds!.Order());

        // The short wait gives the list time to rebuild after a change of tab or filter.
        int[] Shown()
        {
            game.Wait(0.1);
            return [.. game.FindAll<StampShopCell>().Select(static cell => cell.Data.MasterStamp.id)];
        }
    }

    [Fact]
    public void A_locked_song_leads_to_its_shop_and_can_be_played_when_one_comes_back()
    {
        using PlayedGame game = Open("FreeLiveMusicSelect");
        game.UntilSeen("Needle and Sea");
        game.Wait(1);
        // The song is not owned yet, so the tap offers the way to the shop instead.
        game.Tap("Needle and Sea");
        game.UntilSeen("Get it at the record shop.");
        game.Wait(0.5);
        game.TapButton("shopButton");
        game.UntilSeen("Vera plays and Lotte sells");
        game.Wait(1);
        game.Tap("Needle and Sea");
        game.Wait(0.5);
        game.Tap("Buy");
        game.UntilSeen("It is yours!");
        game.Wait(0.5);
        game.Tap("OK");
        game.Wait(0.5);
        ScreenManager.Instance.BackUIScreen();
        // The song list has to be back and at rest, or the missing text below might just mean that
        // it is not drawn yet.
        game.Until(() => game.FindAll<ScreenLayerFreeLiveMusicSelect>().Any() && !ScreenManager.Instance.IsUILayerWorking);
        game.Wait(1);
        Assert.False(game.Sees("Get it at the record shop."));
    }

    [Fact]
    public void A_mission_leads_to_the_shop_of_voices()
    {
        using PlayedGame game = Open("LiveTop");
        game.UntilSeen("Any song, at your own pace");
        game.Wait(1);
        Assert.Equal(MenuScreenType.LiveTop, MissionWay.Of(MasterNormalMission.PLAY_LIVE_ANOTHER_VOCAL)!.Screen); // There are some to play with.
        // Leaves each song its first voice, so that the player has no other voice to play with.
        foreach (UserMusic song in User.MusicList!.userMusics!) song.userMusicVocals = song.userMusicVocals![..1];
        // Asked again, because the way depends on what the player owns at that moment.
        MissionWay way = MissionWay.Of(MasterNormalMission.PLAY_LIVE_ANOTHER_VOCAL)!;
        Assert.True(way.IsOpen);
        way.Go();
        game.Until(() => game.FindAll<AnotherVocalShopCell>().Any());
        game.Wait(0.5);
        // Single demands exactly one voice with five singers on display. It is the one that shows
        // a plus sign beside its icons.
        AnotherVocalShopCell five = game.FindAll<AnotherVocalShopCell>().Single(static cell => cell.Data.CharacterIds.Length == 5);
        Assert.Equal(5, five.GetComponentsInChildren<UIPartsCharacterIcon>().Count());
        Assert.Single(five.GetComponentsInChildren<Text>(), static it => it.SceneObject.Name == "plusIcon");
        // Any other number of singers must do without the plus.
        Assert.DoesNotContain(
            game.FindAll<AnotherVocalShopCell>().Where(cell => cell != five).SelectMany(static cell => cell.GetComponentsInChildren<Text>()),
            static it => it.SceneObject.Name == "plusIcon");
    }

    /// <summary>
    /// Counts stamps, songs and voices beyond the first of each song, so that one purchase in any
    /// of the shops adds 1. A song with three voices counts 3, one with a single voice or none
    /// counts 1. OfType drops the songs for which GetMusic gives null.
    /// </summary>
    private static int Owned() => User.GetStamps()!.Length + MasterDataManager.Instance.GetMasterMusicAllMap()!.Keys
        .Select(User.GetMusic).OfType<UserMusic>().Sum(static song => 1 + Math.Max(0, song.userMusicVocals!.Length - 1));
}
