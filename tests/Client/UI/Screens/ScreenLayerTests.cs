/*
 * Adds and removes single screens without navigation and checks that no transition leaves a trace.
 * Screens that went out by sliding, fading, scaling or masking must come back fully visible,
 * whichever way they enter. Exits and boots that are cut short must not leave the canvas locked.
 */
namespace Velmo.Client.Tests;

public class ScreenLayerTests : ScreenTest
{
    [Fact]
    public void Without_a_transition_a_screen_stands_at_once()
    {
        Manager.AddScreen(MenuScreenType.Present);
        Assert.Equal("Plain OnBoot", TakeHooks());
        // The content stays hidden until the next frame, when the screen is initialised and stands
        // in place.
        Assert.False(Screen(MenuScreenType.Present).SceneObject.Children[0].ActiveSelf);
        Step();
        // Without a transition OnFinishStartAnimation comes before OnScreenStart; a screen that
        // slides in gets them the other way round.
        Assert.Equal("Plain OnInitComponent, Plain OnFinishStartAnimation, Plain OnScreenStart", TakeHooks());
        Assert.True(Screen(MenuScreenType.Present).SceneObject.Children[0].ActiveSelf && CanTap);
        // Adding a screen that already stands does not boot it again.
        Manager.AddScreen(MenuScreenType.Present);
        Assert.Equal("", TakeHooks());
    }

    /// <summary>
    /// Pairs four screens, each with its own kind of exit, with five ways to enter, which makes
    /// twenty cases.
    /// </summary>
    public static TheoryData<MenuScreenType, ScreenInAnimType> Ways
    {
        get
        {
            var ways = new TheoryData<MenuScreenType, ScreenInAnimType>();
            foreach (MenuScreenType left in new[] { MenuScreenType.Home, MenuScreenType.Mission, MenuScreenType.Stamp, MenuScreenType.Slide })
                foreach (ScreenInAnimType way in new[] { ScreenInAnimType.None, ScreenInAnimType.SlideIn_Top, ScreenInAnimType.AlphaIn, ScreenInAnimType.ScaleIn, ScreenInAnimType.MaskIn })
                    ways.Add(left, way);
            return ways;
        }
    }

    [Theory]
    [MemberData(nameof(Ways))]
    public void Whatever_way_a_screen_left_it_comes_back_in_full_view(MenuScreenType type, ScreenInAnimType way)
    {
        Manager.AddScreen(type);
        Step(20);
        Manager.RemoveScreen(type);
        Step(20);
        Assert.False(Manager.IsActiveScreen(type));
        // The way in is changed during the boot, before the probe reports it done, so it differs
        // from the one in the screen's description.
        Screen(type).Booting = () => Screen(type).ChangeStartAnimationType(way);
        Manager.AddScreen(type);
        Step(20);
        AssertInFullView(Screen(type));
    }

    [Fact]
    public void Cut_short_a_screen_keeps_nothing_locked()
    {
        // It says that it is done before its slide has ended.
        GoTo(MenuScreenType.Home);
        Manager.RemoveScreen(MenuScreenType.Home);
        Step(3);
        Screen(MenuScreenType.Home).LeaveNow();
        Step(2);
        Assert.Equal((false, true), (Manager.IsActiveScreen(MenuScreenType.Home), CanTap));

        // It is removed while it boots, and is done with that too late.
        Screen(MenuScreenType.Home).BootsLater = true;
        Manager.AddScreen(MenuScreenType.Home);
        Step(3);
        Manager.RemoveScreen(MenuScreenType.Home);
        Step(20);
        // This late report must neither bring the removed screen back nor lock taps again.
        Screen(MenuScreenType.Home).Boot();
        Step(20);
        Assert.Equal((false, true), (Manager.IsActiveScreen(MenuScreenType.Home), CanTap));
    }

    /// <summary>
    /// A missing CanvasGroup counts as full alpha, and a missing Mask as switched off, because not
    /// every transition needs them. No animation component may remain, since it could go on moving
    /// the screen.
    /// </summary>
    private static void AssertInFullView(ProbeScreen screen)
    {
        RectTransform place = (RectTransform)screen.Transform;
        Assert.Equal((ScreenLayer.State.Playing, Vector2.Zero, Vector3.One), (screen.ScreenLayerState, place.AnchoredPosition, place.LocalScale));
        Assert.Equal(1, screen.SceneObject.GetComponent<CanvasGroup>()?.Alpha ?? 1);
        Assert.NotEqual(true, screen.SceneObject.GetComponent<Mask>()?.Enabled);
        Assert.Null(screen.SceneObject.GetComponent<ScreenInOutAnimBase>());
    }
}
