/*
 * Plays whole screens of the game by key presses and checks where the ring of KeyFinger lies. A
 * test opens a screen by name, usually calls Begin to quiet the gallery and wait for the screen,
 * and then presses keys through Press, PressUntil or Lead. Held tells the component under the
 * ring, or null when there is none, and Words the texts on it. As the game needs time to move,
 * scroll and fade, waits stand between a key and its check.
 */
namespace Velmo.Client.Tests;

/// <summary>Somebody plays with keys alone.</summary>
public sealed class KeyFingerTests : ServedTest
{
    private static ScreenManager Screens => ScreenManager.Instance;

    [Fact]
    public void Arrows_lead_a_ring_through_menus_and_Enter_taps_there()
    {
        using PlayedGame game = Open("LiveTop");
        Begin(game);
        // Each call also checks that the ring has come to the words given, so the calls below form
        // one path and each starts where the last ended.
        Press(game, "Free Live", Key.Right);
        Press(game, "Concerts", Key.Down, Key.Down);
        Press(game, "Music Video", Key.Right);
        Press(game, "Concerts", Key.Left);
        game.Press(Key.Enter);
        game.UntilSeen("Plenty of room");
        game.ReadHelp();
        game.Wait(1);

        game.Press(Key.Escape);
        game.Until(static () => !Screens.IsUILayerWorking && Screens.IsActiveScreen(MenuScreenType.LiveTop));
        game.Wait(0.5);
        Assert.Contains("Concerts", Words(game)); // One goes on where one was.

        Press(game, "Into town", Key.Down, Key.Right);
        game.Press(Key.Enter);
        game.UntilSeen("What shall we play?");
        game.Until(static () => !Screens.IsUILayerWorking);
        // Opens the menu as a new screen instead of going back to it, so the place remembered
        // above must not count.
        Screens.PushUIScreen(MenuScreenType.LiveTop);
        game.Press(Key.Down); // Too early.
        game.Until(static () => !Screens.IsUILayerWorking);
        game.Wait(0.5);
        Assert.Contains("Free Live", Words(game)); // Who comes anew begins anew.
    }

    [Fact]
    public void A_page_that_loads_hides_the_ring_but_not_that_of_a_question()
    {
        using PlayedGame game = Open("LiveTop");
        Begin(game);
        // The hold is never released, so the loading page stays up under the dialog shown next.
        Screens.ShowLoadingScreen(this);
        game.Wait(1);
        Assert.False(IsRingSeen());
        // On the overlay layer the question stands before the loading page, so the player must be
        // able to answer it by keys.
        Screens.Show1ButtonDialog<Common1ButtonDialog>("WORD_ERROR", "MSG_ERROR_TO_TITLE", "WORD_OK", null, DialogSize.Small, DisplayLayerType.Layer_Overlay);
        game.Wait(1);
        game.Press(Key.Down);
        game.Wait(0.5);
        Assert.True(IsRingSeen());

        // Looks for the drawn ring, a Box below the finger, because something can be held without
        // a ring being drawn.
        bool IsRingSeen() => game.FindAll<KeyFinger>().Single().GetComponentInChildren<Box>() is not null;
    }

    [Fact]
    public void The_ring_finds_places_of_the_world()
    {
        using PlayedGame game = Open("Worldmap");
        Begin(game);
        game.Until(() =>
        {
            game.Press(Key.Tab);
            // Places of the world are colliders and not buttons, so the type tells that the ring
            // has left the menus.
            return Held(game) is BoxCollider;
        });
        game.Press(Key.Enter);
        game.Until(static () => !Screens.IsActiveScreen(MenuScreenType.Worldmap));
    }

    [Fact]
    public void The_map_follows_the_ring_to_a_name()
    {
        using PlayedGame game = Open("Worldmap");
        Begin(game);
        Lead(game, "plateButton");
        WorldMapCamera map = game.FindAll<WorldMapCamera>().Single();
        // Pushes the map away under the ring. No key follows: the map must move back by itself to
        // what is held.
        map.SetPosition(Vector2.Zero);
        float before = map.Position.Y;
        game.Wait(2);
        Assert.True(map.Position.Y > before + 50, $"From {before} to {map.Position.Y}");
    }

    [Fact]
    public void On_the_map_names_stand_in_no_rows()
    {
        using PlayedGame game = Open("Worldmap");
        Begin(game);
        WorldMapArea known = game.FindAll<WorldMapArea>().Single();
        // Two areas replace the known one, so nothing else can draw the ring. The second is put
        // 430 to the left and 170 down, in no row with the first, and Left must still find it.
        WorldMapArea[] places = [Templates.Create<WorldMapArea>(known.SceneObject.Parent!), Templates.Create<WorldMapArea>(known.SceneObject.Parent!)];
        places[1].Transform.LocalPosition = new Vector3(-430, -170, 0);
        known.SceneObject.SetActive(false);
        PressUntil(game, Key.Tab, () => Held(game)?.GetComponentInParent<WorldMapArea>() == places[0]);
        game.Press(Key.Left);
        Assert.Equal(places[1], Held(game)?.GetComponentInParent<WorldMapArea>());
    }

    [Fact]
    public void Back_from_the_map_the_ring_leaves_its_places()
    {
        using PlayedGame game = Open("Worldmap");
        Begin(game);
        // Changes the map without its animation, so that Tab can look for a KeyPlace straight
        // away.
        game.FindAll<ScreenLayerWorldmap>().Single().ChangeWorld(skipAnimation: true);
        PressUntil(game, Key.Tab, () => Held(game) is KeyPlace);
        Screens.ChangeUIScreen(MenuScreenType.Home);
        game.UntilSeen("Live");
        // The places are gone with the map, so Tab must lead to the buttons of the new screen and
        // not cling to the old ones.
        PressUntil(game, Key.Tab, () => Held(game) is CustomButton);
    }

    [Fact]
    public void Where_arrows_try_things_on_Tab_brings_the_ring_and_Escape_takes_it_away()
    {
        using PlayedGame game = Open("VirtualLiveSetting");
        game.UntilSeen("Porcelain");
        Begin(game);
        // Right tries on the next thing, from "Porcelain" to "Sand", and must not bring up a ring.
        game.Press(Key.Right);
        Assert.Null(Held(game));
        game.UntilSeen("Sand");
        game.Press(Key.Up); // Above the first row lie the tabs.
        game.Wait(0.2);
        Assert.Contains("Skin", Words(game));
        // With a ring on the screen Escape only takes the ring away. The screen is checked a
        // second later, when going back would have shown.
        game.Press(Key.Escape);
        Press(game, "Clothes", Key.Tab, Key.Right);
        game.Press(Key.Escape);
        Assert.Null(Held(game));
        game.Wait(1);
        Assert.True(Screens.IsActiveScreen(MenuScreenType.VirtualLiveSetting));
        Press(game, "Clothes", Key.Tab, Key.Right);
        game.Press(Key.Enter);
        game.UntilSeen("Whole looks");
        game.Wait(0.5);
        // Once the tab is chosen, the arrows are needed for trying on again, so the ring has to be
        // gone.
        Assert.Null(Held(game));
    }

    [Fact]
    public void The_ring_comes_by_itself_to_the_button_that_waits_for_Enter()
    {
        using PlayedGame game = Open("VirtualLiveSelect");
        game.UntilSeen("Plenty of room");
        Begin(game);
        CustomButton forward = game.FindAll<CustomButton>().Single(static it => it.Name == "goButton");
        // While the button is off, Enter has nothing to go on with and the ring must settle on
        // something else.
        forward.Enabled = false;
        game.Press(Key.Enter);
        game.Wait(0.5);
        Assert.NotNull(Held(game));
        Assert.NotEqual(forward, Held(game));
        // No key is pressed from here on: the ring moves of its own accord as soon as the button
        // can be used.
        forward.Enabled = true;
        game.Wait(0.5);
        Assert.Equal(forward, Held(game));
    }

    [Fact]
    public void The_ring_begins_where_a_story_goes_on_and_comes_back_from_the_small_button_on_it()
    {
        using PlayedGame game = Open("StoryTop", player: "new");
        game.UntilSeen("The Nine O'Clock Boat");
        Begin(game);
        game.Until(() =>
        {
            game.Press(Key.Tab);
            return Held(game)?.Name == "menuButton";
        });
        game.Press(Key.Enter);
        game.Wait(1);
        game.Press(Key.Escape);
        game.Wait(1);
        // A tap is the way of the mouse, so the next key has to bring the ring out again, and it
        // must come where the story goes on.
        game.Tap("The Nine O'Clock Boat");
        game.UntilSeen("Cast Off");
        game.Wait(1);
        Press(game, "Cast Off", Key.Down);
        game.Until(() =>
        {
            game.Press(Key.Tab);
            return Held(game)?.Name == "infoButton";
        });
        // The small button lies on the story's own, so Up has to find the larger one around it and
        // not skip past it.
        Press(game, "Cast Off", Key.Up);
    }

    [Fact]
    public void The_ring_waits_behind_a_dialog_that_it_has_opened()
    {
        using PlayedGame game = Open("FreeLiveMusicSelect");
        Begin(game);
        // The button is known by its count out of 24, whatever has been reached so far.
        PressUntil(game, Key.Tab, () => Words(game).Any(static it => it.EndsWith("/24")));
        Component? opener = Held(game);
        game.Press(Key.Enter);
        game.UntilSeen("Achievements");
        game.Wait(0.5);
        game.Press(Key.Escape);
        // Closed by a key, the dialog gives the ring back to the very component that opened it.
        game.Until(() => Held(game) == opener);

        game.Wait(1);
        game.Press(Key.Enter);
        game.UntilSeen("Achievements");
        game.Wait(0.5);
        game.Tap("Close");
        game.Wait(1);
        Assert.Null(Held(game)); // The hand is at the mouse again.
    }

    [Fact]
    public void Down_leads_through_all_rows_of_a_list()
    {
        using PlayedGame game = Open("OptionDialog");
        // Begin is not called here, so the gallery, which also listens to the arrow keys, is
        // switched off by hand.
        game.FindAll<Gallery>().Single().Enabled = false;
        game.UntilSeen("Lane opacity");
        game.Wait(1);
        // The ring lies on a part inside the row, so the row is found through its parents.
        PressUntil(game, Key.Tab, () => Held(game)?.GetComponentInParent<OptionNumber>()?.Name == "laneAlpha");
        game.Press(Key.Down);
        game.Wait(1);
        Assert.Equal("joiningLine", Held(game)?.Name);
    }

    [Fact]
    public void In_a_story_the_ring_begins_at_the_menu_and_stays_there_while_it_opens()
    {
        using PlayedGame game = Open("Scenario");
        Begin(game);
        game.Press(Key.Tab);
        game.Press(Key.Enter);
        game.Wait(0.5);
        // The menu has been opening for half a second. Left reaches "Skip" only if the ring has
        // kept its place on the menu button.
        Press(game, "Skip", Key.Left);
    }

    [Fact]
    public void Where_the_whole_screen_is_one_button_Enter_goes_on_without_a_ring()
    {
        using PlayedGame game = Open("UnitRankUpDialog");
        game.FindAll<Gallery>().Single().Enabled = false;
        game.UntilSeen("Tap to go on");
        game.Wait(2);
        game.Press(Key.Down);
        // The button is held, so Enter works, but no Box is drawn, as a ring round the whole
        // screen would show nothing.
        Assert.NotNull(Held(game));
        Assert.Empty(game.FindAll<KeyFinger>().Single().GetComponentsInChildren<Box>());
        game.Press(Key.Enter);
        game.Until(static () => !Screens.HasDialog());
    }

    [Fact]
    public void What_a_list_shows_in_part_comes_into_it()
    {
        using PlayedGame game = Open("OptionDialog");
        game.UntilSeen("Note speed");
        game.FindAll<Gallery>().Single().Enabled = false;
        game.Wait(0.5);
        // Goes to "OK" first, so that Up enters the list from below, where a row may be cut off by
        // its edge.
        Press(game, "OK", Key.Down);
        game.Press(Key.Up);
        game.Wait(1);
        var list = Held(game)!.GetComponentInParent<ScrollArea>()!;
        // The row's lower edge must lie above that of the viewport, which means that the list has
        // scrolled to show it whole.
        Assert.True(Bottom((RectTransform)Held(game)!.Transform) > Bottom(list.Viewport));

        // The last row comes first, also when others lie more straight above.
        list.NormalizedPosition = Vector2.Zero;
        game.Wait(0.5);
        Lead(game, "positiveButton");
        game.Press(Key.Up);
        Assert.Equal("fever", Held(game)?.Name);

        // Both edges are turned into world coordinates, since the row and the viewport each
        // measure in their own.
        static float Bottom(RectTransform part) => part.TransformPoint(new Vector3(part.Rect.Min, 0)).Y;
    }

    [Fact]
    public void The_opposite_arrow_leads_back()
    {
        using PlayedGame game = Open("ChangeVocalDialog");
        game.UntilSeen("Who sings?");
        game.FindAll<Gallery>().Single().Enabled = false;
        game.Wait(0.5);
        Lead(game, "positiveButton");
        game.Press(Key.Up);
        // It does not matter where Up leads, only that it leaves the button; Down must then undo
        // it.
        Assert.DoesNotContain("OK", Words(game));
        Press(game, "OK", Key.Down);
    }

    [Fact]
    public void Arrows_lead_along_the_whole_street()
    {
        using PlayedGame game = Open("Home");
        game.UntilSeen("Live");
        Begin(game);
        Transform eye = game.FindAll<ScrollCameraBase>().First().Transform;
        FindSomebody(game);
        // Operands are worked out from left to right, so the ring first goes right and then back
        // left from there. The camera must have followed by at least 2.
        Assert.InRange(Go(Key.Right) - Go(Key.Left), 2, 100);

        float Go(Key key)
        {
            for (int i = 0; i < 12; i++)
            {
                game.Press(key);
                game.Wait(1);
            }

            return eye.Position.X;
        }
    }

    [Fact]
    public void From_a_shop_the_ring_comes_back_into_the_street()
    {
        using PlayedGame game = Open("Home");
        game.UntilSeen("Live");
        Begin(game);
        FindSomebody(game);
        // Somebody in the street is a collider too, so a shop is told by the AreaIconShop above
        // it.
        PressUntil(game, Key.Left, () => Held(game)?.GetComponentInParent<AreaIconShop>() is not null);
        game.Press(Key.Enter);
        game.UntilSeen("For the town");
        game.ReadHelp();
        PressUntil(game, Key.Enter, static () => Screens.HasDialog());
        // Escape is pressed as often as needed, first for the dialog and then for the shop, until
        // the words of the street are back.
        PressUntil(game, Key.Escape, () => game.Texts.Contains("Live"));
        game.Until(() => Held(game) is not null);
        Assert.IsType<BoxCollider>(Held(game));
    }

    [Theory]
    [InlineData(0.5f, true)]
    [InlineData(1.2f, false)]
    public void Whoever_steps_before_somebody_takes_nobody_out_of_the_street(float share, bool staysWithThem)
    {
        using PlayedGame game = Open("Home");
        game.UntilSeen("Live");
        Begin(game);
        FindSomebody(game);
        var somebody = (BoxCollider)Held(game)!;
        // Made as a child at first, so that the position counts from the collider's own centre,
        // one unit before it. It is on the same layer, or it might not be taken for somebody.
        var other = new SceneObject("somebody else", somebody.SceneObject) { Layer = somebody.SceneObject.Layer, Transform = { LocalPosition = somebody.Center - Vector3.UnitZ } };
        other.AddComponent<BoxCollider>().Size = somebody.Size * share;
        // Becomes a neighbour, so that it is another person and not a part of the first.
        other.SetParent(somebody.SceneObject.Parent);
        game.Wait(2);
        Assert.IsType<BoxCollider>(Held(game));
        Assert.Equal(staysWithThem, Held(game) == somebody);
    }

    [Fact]
    public void The_ring_stays_in_sight_while_pages_turn_and_the_town_rolls_on()
    {
        using PlayedGame game = Open("Home");
        game.UntilSeen("Live");
        Begin(game);
        Lead(game, nameof(HomeBannerCell));
        game.Wait(6);
        // Compares names and not objects: when the page turns, the ring may lie on another cell,
        // but it must be on a cell.
        Assert.Equal(nameof(HomeBannerCell), Held(game)?.Name);

        // Puts the street back to its start, so that six steps to the left begin from a known
        // place.
        game.FindAll<ScrollCameraBase>().First().SetPosition(Vector2.Zero);
        FindSomebody(game);
        for (int i = 0; i < 6; i++)
        {
            game.Press(Key.Left);
            game.Wait(1);
            // Each step moves the camera as well, and the ring must not get lost at any of them.
            Assert.NotNull(Held(game));
        }

        Lead(game, "gachaButton");
        game.Press(Key.Right); // Behind the last sign the street goes on.
        game.Wait(1);
        Assert.IsType<BoxCollider>(Held(game));

        Screens.Show1ButtonDialog<Common1ButtonDialog>();
        game.Wait(1);
        game.Press(Key.Right);
        game.Wait(0.5);
        Assert.NotNull(game.FindAll<KeyFinger>().Single().GetComponentInChildren<Box>()); // Nobody in the street behind is sought.
    }

    [Fact]
    public void A_toggle_is_as_wide_as_its_words()
    {
        using PlayedGame game = Open("LiveNoteSpeedDialog");
        game.UntilSeen("Don't ask");
        game.Wait(0.5);
        Lead(game, "positiveButton");
        game.Press(Key.Up);
        // The toggle lies above the button only when its words count for its width, so Up would
        // miss it otherwise.
        Assert.Equal("skipCheck", Held(game)?.Name);
    }

    [Fact]
    public void Below_the_end_of_a_list_comes_what_lies_aside()
    {
        using PlayedGame game = Open("HonorSetting");
        game.UntilSeen("Wear it");
        Begin(game);
        Press(game, "Milestones", Key.Down, Key.Up);
        game.Press(Key.Enter);
        game.Wait(0.5);
        // Twelve presses are meant to run past the last row. What is held then must lie outside
        // any list.
        for (int row = 0; row < 12; row++)
        {
            game.Press(Key.Down);
            game.Wait(0.5);
        }

        Assert.Null(Held(game)!.GetComponentInParent<ScrollArea>());
    }

    [Fact]
    public void Beside_a_list_comes_the_button_for_which_one_has_chosen()
    {
        using PlayedGame game = Open("DeckEditCardSelect");
        game.UntilSeen("Choose a card");
        Begin(game);
        game.Press(Key.Tab);
        PressUntil(game, Key.Right, () => Held(game)!.GetComponentInParent<ScrollArea>() is not null);
        game.Press(Key.Enter);
        game.Wait(0.5);
        // Walks right over the cards still left in the row, at most five presses, and stops as
        // soon as the button is reached.
        for (int column = 1; column < 6 && !Words(game).Contains("Choose"); column++) game.Press(Key.Right);
        Assert.Contains("Choose", Words(game));
    }

    [Fact]
    public void The_ring_finds_its_way_out_of_a_list_without_an_end()
    {
        using PlayedGame game = Open("FreeLiveMusicSelect");
        game.UntilSeen("EASY");
        Begin(game);
        game.Press(Key.Tab);
        // The rows of such a list go on without a last one, so Down alone has to lead out of it to
        // "Standard".
        PressUntil(game, Key.Down, () => Words(game).Contains("Standard"));
    }

    private static void Begin(PlayedGame game)
    {
        // Must come before the first key, or the gallery would answer the arrows too.
        game.FindAll<Gallery>().Single().Enabled = false; // It turns its pages by arrow keys.
        game.Until(static () => !Screens.IsUILayerWorking);
        game.Wait(0.5);
        game.ReadHelp();
    }

    /// <summary>
    /// Presses before it asks, so the key goes down at least once even when the condition holds
    /// already.
    /// </summary>
    private static void PressUntil(PlayedGame game, Key key, Func<bool> condition) => game.Until(() =>
    {
        game.Press(key);
        return condition();
    });

    /// <summary>
    /// Tab goes through everything that can be held, so any part can be reached by name without
    /// knowing how the screen is laid out.
    /// </summary>
    private static void Lead(PlayedGame game, string name) => PressUntil(game, Key.Tab, () => Held(game)?.Name == name);

    /// <summary>Left of the upper signs there is always somebody in town.</summary>
    private static void FindSomebody(PlayedGame game)
    {
        // Starts from a fixed sign, so that the way left is the same wherever the ring was before.
        Lead(game, "gachaButton");
        game.Until(() =>
        {
            game.Press(Key.Left);
            // The camera moves with the ring, so what is held is only asked after it has had time
            // to settle.
            game.Wait(0.5);
            return Held(game) is BoxCollider;
        });
    }

    /// <summary>
    /// Fails unless there is exactly one finger in the game. Null means that no ring is out.
    /// </summary>
    private static Component? Held(PlayedGame game) => game.FindAll<KeyFinger>().Single().Held;

    /// <summary>
    /// Something must be held: without a ring this fails instead of giving an empty list.
    /// </summary>
    private static IEnumerable<string> Words(PlayedGame game) => Held(game)!.GetComponentsInChildren<Text>().Select(static it => it.Content);

    /// <summary>Until the ring lies round a word.</summary>
    private static void Press(PlayedGame game, string word, params Key[] keys)
    {
        foreach (Key key in keys) game.Press(key);
        Assert.Contains(word, Words(game));
    }
}
