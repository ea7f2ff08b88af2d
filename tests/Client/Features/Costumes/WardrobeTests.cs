/*
 * Plays the wardrobe in a running game: choosing designs and colours, wearing them, and fixing a
 * guest to a unit. Choose selects a design by its name, and the tests then tap through pages and
 * compare the stored costume, the logged server calls or the read history. Waits between taps let
 * the screen settle. The singer is 21 throughout, and the jacket has the ids 12101 for its first
 * colour and 12102 for Rose.
 */
using Velmo.Server;

namespace Velmo.Client.Tests;

/// <summary>Somebody in front of all that they have: stage clothes, and a jacket in four colours.</summary>
public class WardrobeTests : ServedTest
{
    [Fact]
    public void Another_colour_is_worn_after_one_call_and_the_worn_one_needs_none()
    {
        using PlayedGame game = Open("LiveCostumeSelect");
        game.UntilSeen("Ada's stage clothes");
        game.Until(() => game.FindAll<UIParts3DCharacterViewer>().Single().CurrentStatus == ViewerStatus.Show);
        // Empties the log, so that the check for a PUT covers just the taps that follow.
        TakeLog();
        game.Tap("Choose");
        game.Wait(0.5);
        game.Tap("Wear it");
        game.UntilSeen("Choose");
        Assert.DoesNotContain(TakeLog(), static call => call.StartsWith("PUT", StringComparison.Ordinal));

        Choose(game, "Rehearsal Jacket");
        game.Tap("Colours");
        game.UntilSeen("Rose");
        game.Wait(0.5);
        game.Tap("Rose");
        // The first attempt to wear Rose fails once. After Cancel the choice must still stand, so
        // that a second tap on the same button is enough.
        Faults.Set("PUT user/*/character-costume-3d/*", new Fault { Status = 500, Times = 1 });
        game.Tap("Wear it");
        game.Until(() => game.TakeErrors().Length > 0);
        game.Wait(0.5);
        game.Tap("Cancel");
        game.Wait(0.5);
        // Drops the failed PUT. Otherwise Single would find two.
        TakeLog();
        game.Tap("Wear it");
        game.UntilSeen("It fits!");
        Assert.Single(TakeLog(), static call => call.StartsWith("PUT", StringComparison.Ordinal));
        Assert.Equal(12102, UserDataManager.Instance.GetCharacterCostume3D(21, UnitNames.Vokari)!.bodyCostume3dId);

        // The way back out of the colours leads to the designs, and leaves nothing when the screen goes.
        game.Tap("OK");
        game.Wait(0.5);
        game.Tap("Colours");
        game.Wait(0.5);
        ScreenManager.Instance.BackUIScreen();
        game.UntilSeen("Colours");
        ScreenManager.Instance.ChangeUIScreen(MenuScreenType.LiveCostumeCharacterSelect);
        game.Until(() => !game.FindAll<ScreenLayerLiveCostumeSelect>().Any());
        game.Wait(0.5);
        // Inactive objects are searched too, since a studio that was merely switched off would
        // still be left behind.
        Assert.Empty(game.FindAll<ModelRenderStudioBase>(includeInactive: true));
        // The jacket's first colour counts as seen, although Rose was the one worn in the end.
        Assert.Contains(12101, ReadHistoryData.LoadFromStorage().Costume3dIds!);
    }

    [Fact]
    public void What_was_put_on_before_on_the_other_page_is_worn_as_well()
    {
        using PlayedGame game = Open("LiveCostumeSelect");
        game.UntilSeen("Ada's stage clothes");
        Choose(game, "Rehearsal Jacket");
        // The jacket is chosen but not yet worn when the page changes. The single "Wear it" on the
        // page of hats must save the body as well, which the last line checks.
        game.Tap("Hats");
        game.Wait(0.5);
        game.Tap("Choose");
        game.Wait(0.5);
        game.Tap("Wear it");
        game.UntilSeen("It fits!");
        Assert.Equal(12101, UserDataManager.Instance.GetCharacterCostume3D(21, UnitNames.Vokari)!.bodyCostume3dId);
    }

    [Fact]
    public void A_colour_that_was_looked_at_gives_way_to_the_next_design()
    {
        using PlayedGame game = Open("LiveCostumeSelect");
        game.UntilSeen("Ada's stage clothes");
        Choose(game, "Rehearsal Jacket");
        game.Tap("Colours");
        game.Wait(0.5);
        // Goes to the other page and back while the colours are open, so the choice that follows
        // starts from a page that was rebuilt.
        foreach (int tab in (int[])[1, 0])
        {
            game.FindAll<CustomIndexToggleGroup>().Single().SelectedIndex = tab;
            game.Wait(0.5);
        }

        // The check lies in Choose, which waits until the name of the new design is seen.
        Choose(game, "Ada's stage clothes");
    }

    [Fact]
    public void A_colour_that_was_worn_once_is_worn_again()
    {
        const int rose = 12102;
        using PlayedGame game = Open("LiveCostumeSelect");
        game.UntilSeen("Ada's stage clothes");
        // Rose is tapped in the first round alone. The second puts on something else, and the
        // third opens the colours of the jacket and wears it without a tap on a colour; Rose must
        // have been remembered.
        foreach ((string design, string next, string? colour) in new[] { ("Rehearsal Jacket", "Colours", "Rose"), ("Ada's stage clothes", "Choose", null), ("Rehearsal Jacket", "Colours", null) })
        {
            Choose(game, design);
            game.Tap(next);
            game.Wait(0.5);
            if (colour is not null) game.Tap(colour);
            game.Tap("Wear it");
            game.UntilSeen("It fits!");
            game.Tap("OK");
            game.Wait(0.5);
        }

        Assert.Equal(rose, UserDataManager.Instance.GetCharacterCostume3D(21, UnitNames.Vokari)!.bodyCostume3dId);
    }

    [Fact]
    public void What_is_worn_makes_nobody_new()
    {
        const int other = 22;
        using PlayedGame game = Open("Inventory");
        game.Wait(1);
        (int head, int body) = CostumeUtility.GetWornParts(21, UnitNames.Vokari);
        ReadHistoryData history = ReadHistoryData.LoadFromStorage();
        // Marks everything as seen except the costumes of 22 and the two parts that 21 wears.
        // Those two are unread but worn, so they must not make 21 look new, and 22 is left alone
        // with the mark.
        history.Costume3dIds!.UnionWith(MasterDataManager.Instance.GetMasterCostume3DMap()!.Values
            .Where(it => it.characterId != other && it.id != head && it.id != body).Select(static it => it.id));
        // Saved before the character screen opens, because the marks are worked out from the
        // stored history.
        ReadHistoryData.SaveToStorage(history);
        ScreenManager.Instance.ChangeUIScreen(MenuScreenType.LiveCostumeCharacterSelect);
        game.Until(() => game.FindAll<CharacterSelectCellBase>().Any(static it => it.IsNew));
        Assert.Equal([other], game.FindAll<CharacterSelectCellBase>().Where(static it => it.IsNew).Select(static it => it.MasterCharacter.id));
    }

    [Fact]
    public void A_guest_is_fixed_to_a_unit_only_when_the_box_has_changed()
    {
        using PlayedGame game = Open("LiveCostumeCharacterSelect");
        game.UntilSeen("Whose wardrobe?");
        // The rounds build on each other and cannot be reordered. Two taps cancel out and send
        // nothing, one fixes the unit, none leaves it fixed, and one more releases it.
        foreach ((int taps, string[] calls) in ((int, string[])[])
            [(2, []), (1, ["PUT user/{me}/fix-costume/21"]), (0, []), (1, ["DELETE user/{me}/fix-costume/21"])])
        {
            TickBox(taps);
            game.UntilSeen("Whose wardrobe?");
            // The call may still be under way when the screen is already seen, and the log and the
            // user's data would be read too early.
            game.Until(static () => !APIManager.Instance.IsExecutingSerialAPI());
            Assert.Equal(calls, TakeLog().Where(static call => call.Contains("fix-costume", StringComparison.Ordinal)));
            // The pattern matches a list of one call beginning with P, that is the PUT. The round
            // with no taps comes right after it, so the unit is still fixed there as well.
            Assert.Equal(calls is [['P', ..]] || taps == 0, UserDataManager.Instance.IsFixCostume(21, UnitNames.Cableseven));
        }

        // The last round has released the unit, so one tap fixes it again and the body of that PUT
        // can be read.
        Assert.Equal("""{"unit":"cableseven"}""", ReadNextCall(game, "PUT", () => TickBox(1)));

        // Opens the wardrobe, taps the box and leaves. Two taps send nothing, so the call depends
        // on how the box stands at the end and not on each tap. The log is emptied after the
        // screen has loaded and before the first tap.
        void TickBox(int taps)
        {
            game.Wait(1);
            ScreenManager.Instance.BootArgObject = new ScreenLayerLiveCostumeSelect.BootData(21, UnitType.cableseven);
            ScreenManager.Instance.ChangeUIScreen(MenuScreenType.LiveCostumeSelect);
            game.UntilSeen("for every song");
            game.Wait(1);
            TakeLog();
            for (int i = 0; i < taps; i++)
            {
                game.Tap("for every song");
                game.Wait(0.5);
            }

            ScreenManager.Instance.ChangeUIScreen(MenuScreenType.LiveCostumeCharacterSelect);
        }
    }

    /// <summary>
    /// Clicks the cell directly instead of tapping its text, as a design is known by the name of
    /// its default costume. First throws if no cell has that name.
    /// </summary>
    private static void Choose(PlayedGame game, string design)
    {
        game.FindAll<CostumeSelectCell>().First(it => it.Data.DefautCostume.name == design).OnClickCell();
        game.UntilSeen(design);
    }
}
