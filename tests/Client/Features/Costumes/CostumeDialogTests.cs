/*
 * Checks the costume dialogs and the tailor's shop in a running game: sizes that follow the text,
 * buttons that depend on the costume's status, and the choice handed from one screen to the next.
 * The tests find parts by the names of their scene objects, change master or user data in memory,
 * and call Setup again so that the open view takes the change in.
 */
namespace Velmo.Client.Tests;

public class CostumeDialogTests : ServedTest
{
    [Fact]
    public void A_balloon_is_as_wide_as_its_words_within_limits()
    {
        using PlayedGame game = Open("ChangeLiveCostumeColorDialog");
        game.UntilSeen("Sun");
        ChangeLiveCostumeColorCell cell = game.FindAll<ChangeLiveCostumeColorCell>().First(static it => it.Data.IsLocked);
        RectTransform balloon = cell.SceneObject.FindDeep("balloonBack")!.GetComponent<Box>()!.RectTransform;
        CustomText words = cell.SceneObject.FindDeep("balloonText")!.GetComponent<CustomText>()!;
        // The width is that of the text plus 40, held between 510 and 950. A text 600 wide gives
        // 640, one of 100 gives 510 and one of 2000 gives 950.
        foreach (int letters in (int[])[3, 40, 400])
        {
            // Changes the costume that the cell already shows. The balloon takes its new size in
            // the Setup that follows.
            cell.Data.MasterData.howToObtain = new string('a', letters);
            cell.Setup(cell.Data);
            Assert.Equal(Math.Clamp(words.PreferredWidth + 40, 510, 950), balloon.Size.X, 0.01f);
        }

        game.Tap("Sun");
        Assert.Equal("Sun", game.FindAll<ChangeLiveCostumeColorDialog>().Single().SelectedColorCostume!.colorName);
    }

    [Fact]
    public void A_window_grows_with_the_condition_and_offers_the_tailor_only_for_what_he_sells()
    {
        using PlayedGame game = Open("CostumeSelectReleaseConditionsDialog");
        game.UntilSeen("How to unlock it");
        var dialog = game.FindAll<CostumeSelectReleaseConditionsDialog>().Single();
        Assert.False(game.Sees("To the tailor's"));
        CustomText words = dialog.SceneObject.FindDeep("conditions")!.GetComponent<CustomText>()!;
        RectTransform window = (RectTransform)dialog.SceneObject.FindDeep("windowObject")!.Transform;
        // The window has a fixed part of 621 and grows by the height of the text, so a condition
        // of several lines still fits.
        Assert.Equal(621 + words.PreferredHeight, window.Size.Y, 0.01f);

        MasterCostume3D coat = MasterDataManager.Instance.GetMasterCostume3DMap()!.Values.First(static it => it.partType == MasterCostume3D.PART_TYPE_BODY);
        // The button to the tailor depends on this status, so it has to be set before the dialog
        // is set up anew.
        UserDataManager.Instance.GetCostume3DStatus(coat.id)!.status = nameof(CostumeStatus.sale);
        var onSale = new CostumeSelectCell.ViewData();
        onSale.AddLiveCostume(coat);
        dialog.Setup(new UserResource(coat.id, UserResource.RESOURCE_TYPE_COSTUME, 1, 1), onSale);
        game.Step();
        // Other texts may be on the screen as well; these two must be among them.
        Assert.Superset(new HashSet<string> { "To the tailor's", "Not now" }, game.Texts.ToHashSet());
    }

    [Fact]
    public void The_tailor_knows_whom_and_what_somebody_has_come_for()
    {
        using PlayedGame game = Open("CostumeShopCharacterSelect");
        game.UntilSeen("Whom shall Greta measure?");
        game.Wait(1);
        // The last offer is taken, because a shop that simply selects its first one would
        // otherwise pass whenever there are several.
        CostumeShopCell.ViewData last = TailorOffers.For(MasterDataManager.Instance.GetMasterGameCharacter(4)!)[^1];
        // The argument must lie ready before the screen changes, since the shop reads from it whom
        // and what to select.
        ScreenManager.Instance.BootArgObject = MissionWay.ToTailorFor(last.Costume3DMain)!.Argument;
        ScreenManager.Instance.ChangeUIScreen(MenuScreenType.CostumeShop);
        game.Until(() => game.FindAll<CostumeShopCell>().Any(static it => it.IsSelected));
        CostumeShopCell.ViewData chosen = game.FindAll<CostumeShopCell>().Single(static it => it.IsSelected).Data;
        Assert.Equal((4, last.CostumeShopItem.id), (chosen.Character.id, chosen.CostumeShopItem.id));
    }

    [Fact]
    public void A_costume_without_a_designer_has_a_lower_window()
    {
        using PlayedGame game = Open("LiveCostumeInfoDialog");
        game.Until(() => game.FindAll<LiveCostumeInfoDialog>().Any());
        MasterCostume3D sewn = MasterDataManager.Instance.GetMasterCostume3DMap()!.Values.First();
        sewn.designer = "Greta";
        // Opens a second dialog over the first, this one with a designer. The comparison below
        // relies on both being found in the order in which they were opened: the first is 562
        // high, the second is not.
        ScreenManager.Instance.Show1ButtonDialog<LiveCostumeInfoDialog>()!.Setup(sewn);
        Assert.Equal([true, false], game.FindAll<LiveCostumeInfoDialog>().Select(static it => ((RectTransform)it.SceneObject.FindDeep("windowObject")!.Transform).Size.Y == 562));
    }
}
