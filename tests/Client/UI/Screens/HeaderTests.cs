/*
 * Checks the header bar: the player's rank, jewels and boosts, the panels that screens put into
 * it, the back button and the bar's own coming and going. The constructor enters a pretended
 * player, sets the server clock and adds the header, so every test starts from the same countdown.
 * Tests then change the player's data or the clock through SetTime, move on with Step and read the
 * parts by name with Text and Find.
 */
using System.Reflection;

namespace Velmo.Client.Tests;

public class HeaderTests : ScreenTest
{
    /// <summary>
    /// Server time in milliseconds, from which SetTime and the recovery times below are counted.
    /// </summary>
    private const long Now = 1_800_000_000_000;
    private readonly ScreenLayerHeader header;

    public HeaderTests()
    {
        PretendPlayer.Enter();
        SetTime(0);
        // One boost takes 1,800,000 ms. With 99,500 of them gone, 1,700,500 are left, which the
        // header shows as 28:20.
        Player.boost!.recoveryAt = (ulong)(Now - 99_500);
        Manager.AddScreen(MenuScreenType.Header);
        header = Manager.GetLayerComponent<ScreenLayerHeader>(MenuScreenType.Header)!;
        Step(2);
        header.ShowPlayerInfo(false);
        Step();
    }

    /// <summary>
    /// Looks the data up anew each time, because UpdateAll may put another object in its place.
    /// </summary>
    private static UserGamedata Player => UserDataManager.Instance.information!.userGamedata!;

    [Fact]
    public void Rank_and_jewels_follow_the_server()
    {
        Assert.Equal(("27", "4,250"), (Text("rankText"), Text("currencyText")));
        // Free and paid jewels are shown as one sum: 4000 + 20 gives "4,020". The old boost is
        // passed on, as this new object would otherwise have none.
        UserGamedata now = new() { rank = 28, chargedCurrency = new UserGamedata.ChargedCurrency { free = 4000, paid = 20 }, boost = Player.boost };
        UserDataManager.Instance.UpdateAll(new UserDataAll { user = new UserInformation { userGamedata = now } });
        Step();
        Assert.Equal(("28", "4,020"), (Text("rankText"), Text("currencyText")));
    }

    [Fact]
    public void Panels_that_have_gone_hear_nothing_more_of_the_player()
    {
        // The first panel comes twice with another between, so that panels are replaced and the
        // last one is a gacha panel again.
        foreach (string panel in (string[])[HeaderExtensionNames.GACHA_PREFAB_NAME, HeaderExtensionNames.GACHA_ITEM_EXCHANGE_PREFAB_NAME, HeaderExtensionNames.GACHA_PREFAB_NAME])
        {
            header.CreateExtension(panel, null);
            header.ShowExtention(true);
            Step(60);
        }

        // Reads the private delegate fields of the manager by reflection and gathers the objects
        // their handlers belong to. Static handlers have no target and lambdas that capture
        // something belong to a closure, so OfType leaves both out: only methods of components are
        // checked.
        Component[] listeners =
        [
            .. typeof(UserDataManager).GetFields(BindingFlags.Instance | BindingFlags.NonPublic).Select(static it => it.GetValue(UserDataManager.Instance)).OfType<Delegate>()
                .SelectMany(static it => it.GetInvocationList()).Select(static it => it.Target).OfType<Component>(),
        ];
        // Without this the next check could pass on an empty list and prove nothing.
        Assert.Contains(listeners, static it => it is GachaHeaderExtension);
        Assert.All(listeners, static it => Assert.True(it.IsAlive(), $"{it} still listens"));
    }

    [Fact]
    public void Escape_goes_back_where_the_back_button_can_be_touched()
    {
        int times = 0;
        GoTo(MenuScreenType.LiveTop);
        Manager.OnBackUIScreenOverride = _ => times++;
        // No back button has been shown yet, so this press must not count.
        Press();
        header.ShowBackUIScreen(false);
        Step(30);
        // The button is there now but lies behind a dialog, so Escape must not reach it either.
        DialogBase dialog = Manager.Show1ButtonDialog<Common1ButtonDialog>()!;
        Press();
        Assert.Equal(0, times);
        dialog.Close();
        Step(60);
        Press();
        Assert.Equal(1, times);

        void Press()
        {
            Game.Devices.KeyDown(Key.Escape);
            Step(2);
            Game.Devices.KeyUp(Key.Escape);
            Step(40);
        }
    }

    [Fact]
    public void The_timer_counts_to_the_next_boost()
    {
        Assert.Equal(("28:20", "<size=32>7</size>/10"), (Text("liveBoostRecoverCountText"), Text("liveBoostText")));
        // 99,500 + 1,699,501 makes 1,799,001 ms, 999 short of a boost. Less than a whole second is
        // left, so the boost comes already and the countdown starts over at 30:00.
        SetTime(1_699_501);
        Step();
        Assert.Equal(("30:00", "<size=32>8</size>/10"), (Text("liveBoostRecoverCountText"), Text("liveBoostText")));
        Assert.Equal((ulong)(Now - 99_500 + 1_800_000), Player.boost!.recoveryAt); // Another header would begin there.
    }

    [Fact]
    public void Boosts_that_came_while_the_game_was_closed_are_there_from_the_first_frame_on()
    {
        (Player.boost!.current, Player.boost.recoveryAt) = (7, (ulong)(Now - 70 * 60_000));
        UserDataManager.Instance.UpdateAll(new UserDataAll { user = new UserInformation { userGamedata = Player } });
        Assert.Equal(("20:00", "<size=32>9</size>/10"), (Text("liveBoostRecoverCountText"), Text("liveBoostText")));
    }

    [Fact]
    public void Boosts_that_came_during_a_pause_are_there_in_the_next_frame()
    {
        UserDataManager.Instance.CurrentBoost = 5;
        // Three whole half hours bring 5 to 8 and leave the rest of the countdown untouched at
        // 28:20.
        SetTime(3 * 1_800_000);
        Step();
        Assert.Equal((8, "28:20"), (UserDataManager.Instance.CurrentBoost, Text("liveBoostRecoverCountText")));
        // Far more time than is needed: boosts stop at 10, and a full store hides the countdown.
        SetTime(20 * 1_800_000);
        Step();
        Assert.Equal((10, false), (UserDataManager.Instance.CurrentBoost, Find("liveBoostRecoverCountObj").ActiveSelf));
    }

    [Fact]
    public void Without_a_time_to_recover_no_boost_comes()
    {
        Manager.RemoveScreen(MenuScreenType.Header);
        Step(2);
        // The entry goes while the header is away, so the header added next finds no recovery
        // time. Twenty half hours must then leave the 7 boosts alone and show no countdown.
        MasterDataManager.Instance.Data.configs!.Remove(MasterConfig.BOOST_RECOVERY_SECOND);
        Manager.AddScreen(MenuScreenType.Header);
        SetTime(20 * 1_800_000);
        Step(3);
        Assert.Equal((7, false), (UserDataManager.Instance.CurrentBoost, Find("liveBoostRecoverCountObj").ActiveSelf));
    }

    [Fact]
    public void More_boosts_than_come_by_themselves_are_pink()
    {
        // 12 is above the 10 that recover by themselves. Only the number turns pink, not the
        // "/10", and it does so without a Step.
        UserDataManager.Instance.CurrentBoost = 12;
        Assert.Equal($"<size=32><color={ColorUtility.FONT_COLOR_CODE_PINK}>12</color></size>/10", Text("liveBoostText"));
    }

    [Fact]
    public void The_bar_leaves_and_comes_without_keeping_the_canvas_locked()
    {
        // Taps are locked from the call until the bar is out of sight, and must be free again
        // after that.
        header.HideScreen(true);
        Assert.False(CanTap);
        Step(14);
        Assert.Equal((324, true), (((RectTransform)header.Transform).AnchoredPosition.Y, CanTap));
        // A narrower window moves the hidden bar further off: 432 is 324 times 4/3, just as 1920
        // is 4/3 of 1440.
        Game.Display.SetSize(1440, 1080);
        Step();
        Assert.Equal(432, ((RectTransform)header.Transform).AnchoredPosition.Y, 0.01f);

        // Whoever holds the canvas meanwhile is not disturbed.
        Manager.DisableTapScreen(this);
        // With false the bar is back at 0 at once. The lock taken by this test must outlast the
        // one of the bar, so taps stay off.
        header.ShowScreen(false);
        Assert.Equal((0, false), (((RectTransform)header.Transform).AnchoredPosition.Y, CanTap));
    }

    /// <summary>After a live, the first screen with a header may be one that hides a part of it.</summary>
    [Fact]
    public void What_was_never_seen_can_be_hidden()
    {
        header.SceneObject.DestroyImmediate();
        Manager.AddScreen(MenuScreenType.Header);
        Step(2);
        // The field still points to the destroyed header, so the new one is fetched here. The test
        // holds if the call does not throw.
        Manager.GetLayerComponent<ScreenLayerHeader>(MenuScreenType.Header)!.HideCurrentHeaderType(true);
    }

    [Fact]
    public void The_back_button_fades_from_where_it_stands()
    {
        CanvasGroup group = Find("backUIScreenCanvasGroup").GetComponent<CanvasGroup>()!;
        // Here false means that the button fades, unlike ShowScreen(false), which jumps. Six steps
        // bring it halfway, and it cannot be pressed before it is fully there.
        header.ShowBackUIScreen(false);
        Step(6);
        Assert.Equal((0.5f, false), (MathF.Round(group.Alpha, 1), group.Interactable));
        header.HideBackUIScreen(false);
        // Hiding starts at the 0.5 reached, not at 1, and takes its full time from there: six
        // steps halve it to 0.25, seven more end it and switch the object off.
        Step(6);
        Assert.Equal(0.25f, group.Alpha, 0.05f);
        Step(7);
        Assert.False(group.SceneObject.ActiveSelf);
    }

    [Fact]
    public void Panels_of_screens_take_the_place_of_the_players()
    {
        List<string> made = [];
        header.CreateExtension("Gallery/FirstHeaderExtension", it => made.Add(it.PrefabPath));
        header.SetHeaderType(ScreenLayerHeader.HeaderType.Extension, true);
        // Asking for the panel that is already there must not put a second one beside it; Panels
        // would list both.
        header.CreateExtension("Gallery/FirstHeaderExtension", null);
        Step(14);
        Assert.False(Find("playerInfoTween").ActiveSelf);
        Assert.Equal("FirstHeaderExtension", Panels());

        header.CreateExtension("Gallery/SecondHeaderExtension", it => made.Add(it.PrefabPath));
        header.ShowExtention(true);
        // The former panel stays until it has faded, and only then does the next one take its
        // place.
        Assert.Equal("FirstHeaderExtension", Panels());
        Step(30);
        Assert.Equal("SecondHeaderExtension", Panels());
        Assert.Equal(["Gallery/FirstHeaderExtension", "Gallery/SecondHeaderExtension"], made);

        // A panel that cannot be loaded costs one error, and the header can still change back to
        // the player's part.
        header.CreateExtension("Gallery/NoSuchExtension", null);
        Assert.Single(TakeErrors());
        header.SetHeaderType(ScreenLayerHeader.HeaderType.PlayerInfo, true);
        Step(14);
        Assert.True(Find("playerInfoTween").ActiveSelf);
    }

    private static void SetTime(long passed) =>
        GameContext.ServerClock = new ServerClock { LastGotServerDate = Now + passed, ApplicationTimeAtLastGotServerDate = GameContext.RealTime() };

    private string Text(string part) => Find(part).GetComponent<Text>()!.Content;

    /// <summary>
    /// Finds switched-off parts too, which the checks of ActiveSelf rely on. A wrong name gives
    /// null and fails at the caller.
    /// </summary>
    private SceneObject Find(string part) => header.SceneObject.FindDeep(part)!;

    /// <summary>
    /// Takes only the direct children that are switched on, so a panel kept but hidden does not
    /// count.
    /// </summary>
    private string Panels() => string.Join(", ", Find("extensionRoot").Children.Where(it => it.ActiveSelf).Select(it => it.Name));
}
