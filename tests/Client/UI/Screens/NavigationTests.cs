/*
 * Drives the screen manager through changes, pushes and ways back, and checks it both at rest and
 * in mid-transition. Tests first come to rest on a known screen with GoTo, which also empties the
 * hook record, then call the manager and let frames pass with Step. TakeHooks shows in which order
 * screens left and came, while the current, next and previous types show where the manager
 * believes it is. TakeHooks empties the record as well, so a reading covers only what happened
 * since the one before.
 */
namespace Velmo.Client.Tests;

public class NavigationTests : ScreenTest
{
    /// <summary>
    /// A slides in and out at the left, B at the right, and Plain has no transition, so the sign of
    /// X tells which way a screen moves.
    /// </summary>
    private const MenuScreenType A = MenuScreenType.Home, B = MenuScreenType.LiveTop, Plain = MenuScreenType.Present;

    [Fact]
    public void One_screen_leaves_before_the_next_one_comes()
    {
        GoTo(A);
        Manager.OnChangeUILayer += type => ProbeScreen.Hooks.Add("changed to " + type);
        // With the wait, B may not even boot until A has reported OnExited: the record stays empty
        // for eleven frames, and the whole change follows within the next three.
        Manager.ChangeUIScreen(B, isWaitExitAnimation: true);
        Assert.Equal("A OnWillExit, A OnExitStart", TakeHooks());
        Assert.False(CanTap);
        Step(11);
        Assert.Equal("", TakeHooks());
        Step(3);
        Assert.Equal("A OnExited, B OnBoot, B OnInitComponent, B OnScreenStart, changed to LiveTop", TakeHooks());
        Assert.False(Manager.IsActiveScreen(A));

        RectTransform place = (RectTransform)Screen(B).Transform;
        // B starts 2304 to the right, 1.2 times the canvas width of 1920. Six frames later a
        // sixteenth of that is left, 144, and the layer still counts as working.
        Assert.Equal(2304, place.AnchoredPosition.X);
        Step(6);
        Assert.Equal(144, place.AnchoredPosition.X, 0.1f);
        Assert.True(Manager.IsUILayerWorking);
        Step(7);
        Assert.Equal("B OnFinishStartAnimation", TakeHooks());
        Assert.Equal((0, false, true), (place.AnchoredPosition.X, Manager.IsUILayerWorking, CanTap));
        // At rest the next type equals the current one; they differ only while a navigation is
        // under way.
        Assert.Equal((B, B, A), (Manager.GetCurrentUIScreenType(), Manager.GetNextUIScreenType(), Manager.GetPrevUIScreenType()));
    }

    [Fact]
    public void The_way_back_holds_sixteen_screens()
    {
        GoTo(Plain);
        // Seventeen pushes would leave seventeen screens behind: Plain, then A and B in turn. The
        // way back keeps sixteen, so the oldest, Plain, drops out.
        for (int i = 0; i < 17; i++)
        {
            Manager.PushUIScreen(i % 2 == 0 ? A : B);
            Step(20);
        }

        List<MenuScreenType> way = [];
        while (Manager.GetPeekScreenType() != MenuScreenType.None)
        {
            Manager.BackUIScreen();
            Step(20);
            way.Add(Manager.GetCurrentUIScreenType());
        }

        Assert.Equal(16, way.Count);
        Assert.DoesNotContain(Plain, way);
        // With an empty way back the call starts nothing, so the layer must not count as working.
        Manager.BackUIScreen();
        Assert.False(Manager.IsUILayerWorking);
    }

    /// <summary>
    /// B first came from the right. On the way back the directions are mirrored: B enters from
    /// negative X, and A, which otherwise leaves to the left, goes out at positive X.
    /// </summary>
    [Fact]
    public void A_screen_comes_back_from_the_other_side()
    {
        GoTo(B);
        Manager.PushUIScreen(A);
        Step(20);
        Manager.BackUIScreen();
        Step(2);
        RectTransform back = (RectTransform)Screen(B).Transform, left = (RectTransform)Screen(A).Transform;
        Assert.True(back.AnchoredPosition.X < 0 && left.AnchoredPosition.X > 0);
        Assert.Equal(ScreenLayer.InsertDirection.Back, Screen(B).ScreenInsertDirection);
    }

    [Fact]
    public void A_refused_exit_leaves_everything_as_it_was()
    {
        GoTo(Plain);
        Manager.PushUIScreen(A);
        Step(20);
        TakeHooks();
        // None leaves the question open: the manager keeps waiting for A's answer and meanwhile
        // ignores the change to B, so Plain remains the next screen.
        Screen(A).Answer = ScreenLayer.WillExitBehaviourStatus.None;
        Manager.BackUIScreen();
        Step(5);
        Manager.ChangeUIScreen(B);
        Assert.Equal((Plain, true), (Manager.GetNextUIScreenType(), Manager.IsUILayerWorking));
        Screen(A).AnswerWith(ScreenLayer.WillExitBehaviourStatus.Cancel);
        Step();
        // Cancel puts the next type back to A and keeps Plain on the way back. Only OnWillExit has
        // run, because the exit itself never began.
        Assert.Equal((A, A, Plain, false), (Manager.GetCurrentUIScreenType(), Manager.GetNextUIScreenType(), Manager.GetPeekScreenType(), Manager.IsUILayerWorking));
        Assert.Equal("A OnWillExit", TakeHooks());

        Screen(A).Answer = ScreenLayer.WillExitBehaviourStatus.OK;
        Manager.BackUIScreen();
        Step(20);
        Assert.Equal(Plain, Manager.GetCurrentUIScreenType());
    }

    [Fact]
    public void A_replaced_way_back_is_used_once()
    {
        GoTo(Plain);
        Manager.PushUIScreen(A);
        Step(20);
        List<bool> calls = [];
        // The manager has to drop the override when it uses it. This one installs another from
        // inside its own call, and that one must be gone too: the second BackUIScreen takes the
        // normal way and calls holds one entry.
        Manager.OnBackUIScreenOverride = waits =>
        {
            calls.Add(waits);
            Manager.OnBackUIScreenOverride = _ => calls.Add(false);
        };
        Manager.BackUIScreen(true);
        Assert.Equal(A, Manager.GetCurrentUIScreenType());
        Assert.Equal([true], calls);
        Manager.BackUIScreen();
        Assert.Equal((Plain, 1), (Manager.GetCurrentUIScreenType(), calls.Count));
    }

    /// <summary>
    /// Each hook runs once in this change, the exit hooks on the old screen and the rest on B, so
    /// exactly one error is expected. The probe throws before it answers or reports its boot, so
    /// the manager must go on without that word.
    /// </summary>
    [Theory]
    [InlineData("OnWillExit")]
    [InlineData("OnExitStart")]
    [InlineData("OnExited")]
    [InlineData("OnBoot")]
    [InlineData("OnInitComponent")]
    [InlineData("OnScreenStart")]
    [InlineData("OnFinishStartAnimation")]
    public void An_error_in_a_hook_stops_no_navigation(string hook)
    {
        GoTo(MenuScreenType.Scenario); // Leaves only when it says so.
        ProbeScreen.Failing = hook;
        Manager.ChangeUIScreen(B, isWaitExitAnimation: hook == "OnExitStart");
        // When OnExitStart fails, nobody calls LeaveNow: the error alone has to end the exit, or
        // the waiting change would hang.
        if (hook != "OnExitStart") Screen(MenuScreenType.Scenario).LeaveNow();
        Step(30);
        Assert.Equal((B, false, true), (Manager.GetCurrentUIScreenType(), Manager.IsUILayerWorking, CanTap));
        Assert.False(Manager.IsActiveScreen(MenuScreenType.Scenario));
        Assert.Contains($"fails in {hook}", Assert.Single(TakeErrors()));
    }

    /// <summary>
    /// The target is checked before anybody is asked to leave. Inventory has a template without a
    /// screen component, CrystalShop is not registered, and Home is already current; each gives one
    /// error and no hook.
    /// </summary>
    [Theory]
    [InlineData(MenuScreenType.Inventory, "Not Found ScreenLayer;NoScreen")]
    [InlineData(MenuScreenType.CrystalShop, "Not Register ScreenLayer;CrystalShop")]
    [InlineData(A, "ChangeUIScreen Same Screen not change.Home")]
    public void Nobody_leaves_for_a_screen_that_cannot_come(MenuScreenType target, string message)
    {
        GoTo(A);
        Manager.ChangeUIScreen(target);
        Assert.Equal(("", A, A, false), (TakeHooks(), Manager.GetCurrentUIScreenType(), Manager.GetNextUIScreenType(), Manager.IsUILayerWorking));
        Assert.EndsWith(message, Assert.Single(TakeErrors()));
    }

    [Fact]
    public void A_screen_that_is_still_leaving_can_be_called_back()
    {
        GoTo(MenuScreenType.Scenario);
        Manager.PushUIScreen(A);
        Step(20);
        Assert.True(Manager.IsActiveScreen(MenuScreenType.Scenario)); // It has not said that it is done.
        TakeHooks();
        Manager.BackUIScreen();
        // All of this happens within the call, before a frame passes. The unfinished exit is
        // closed with OnExited first, so that the screen boots again from a clean end.
        Assert.Equal("A OnWillExit, A OnExitStart, Own OnExited, Own OnBoot", TakeHooks());
        Step(20);
        Assert.Equal((MenuScreenType.Scenario, false), (Manager.GetCurrentUIScreenType(), Manager.IsUILayerWorking));
        Assert.True(Manager.IsActiveScreen(MenuScreenType.Scenario));
    }

    [Fact]
    public void An_argument_travels_with_its_call()
    {
        GoTo(A);
        // Preloading makes the instance exist before the change, so that its behaviour can be set
        // before it boots.
        Manager.PreloadUIScreen(B);
        Screen(B).BootsLater = true;
        // Mission is added while B is booting with the argument. It must read null, since the
        // argument belongs to B's call alone.
        Screen(B).Booting = () => Manager.AddScreen(MenuScreenType.Mission);
        Manager.BootArgObject = "ticket";
        Manager.ChangeUIScreen(B);
        Step(20);
        Assert.Equal(("ticket", null), (Screen(B).BootData, Screen(MenuScreenType.Mission).BootData));
        Assert.Equal("ticket", Manager.GetBootData<string>());
        // Reading does not use the argument up, but the type must match: a request for object gets
        // null although the argument is a string.
        Assert.Null(Manager.GetBootData<object>());
        Screen(B).Boot();
        Step(20);
        Assert.Null(Manager.BootArgObject);
    }
}
