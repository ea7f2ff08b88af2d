/*
 * Guards against allocations in the frame loop of a resting menu. It sets up background, header,
 * touch effects and network indicator, lays five fingers on the screen and lets them circle. After
 * a long warm-up it compares the bytes allocated by this thread before and after 300 frames, and
 * the difference must be zero.
 */
namespace Velmo.Client.Tests;

public class ScreenRestTests : ScreenTest
{
    [Fact]
    public void A_menu_at_rest_under_five_fingers_makes_no_garbage()
    {
        PretendPlayer.Enter();
        GameContext.RealTime = () => RealTime;
        Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        Manager.AddScreen(MenuScreenType.Header);
        Manager.AddScreen(MenuScreenType.TouchEffect);
        Manager.ShowNetworkIndicatorScreen(this);
        Step(5);
        Manager.GetLayerComponent<ScreenLayerHeader>(MenuScreenType.Header)!.ShowPlayerInfo(true);
        for (int finger = 0; finger < 5; finger++) Game.Devices.Press(new Vector2(300 * finger, 500), null, PointerDevice.Finger, finger);
        Play(1500); // Until the timer has shown every digit, and lists have grown.

        // The counter covers only the current thread, so work done on other threads would not show
        // here.
        long before = GC.GetAllocatedBytesForCurrentThread();
        Play(300);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// Play runs inside the measured stretch, so it must not allocate either. Each finger circles
    /// with radius 100 around its own centre, 300 apart, and one radian ahead of the finger before
    /// it.
    /// </summary>
    private void Play(int frames)
    {
        for (int frame = 0; frame < frames; frame++)
        {
            for (int finger = 0; finger < 5; finger++)
            {
                (float sin, float cos) = MathF.SinCos(frame * 0.1f + finger);
                Game.Devices.Move(new Vector2(300 + 300 * finger + 100 * cos, 500 + 100 * sin), null, PointerDevice.Finger, finger);
            }

            Step();
        }
    }
}
