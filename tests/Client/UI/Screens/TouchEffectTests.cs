/*
 * Follows the lights under a finger: a burst on the press, a trail while it moves and a glow once
 * it has rested. The constructor adds the touch layer and gives it two frames before the first
 * press. Lights then reads the state of one effect by its index, which shows when each particle
 * system starts and stops.
 */
namespace Velmo.Client.Tests;

public class TouchEffectTests : ScreenTest
{
    private readonly ScreenLayerTouchEffect layer;

    public TouchEffectTests()
    {
        Manager.AddScreen(MenuScreenType.TouchEffect);
        Step(2);
        layer = Manager.GetLayerComponent<ScreenLayerTouchEffect>(MenuScreenType.TouchEffect)!;
    }

    [Fact]
    public void A_finger_leaves_a_burst_a_trail_and_a_glow()
    {
        Game.Devices.Press(new Vector2(960, 540));
        Step();
        Assert.Equal((true, false, false), Lights(0));
        for (int i = 0; i < 5; i++)
        {
            Game.Devices.Move(new Vector2(960 + 20 * i, 540));
            Step();
        }

        Assert.True(Lights(0).Trail);
        // The glow depends on the finger resting: 28 frames after the last move the trail is gone
        // but the glow has not begun, and four frames later it has.
        Step(28);
        Assert.Equal((false, false), (Lights(0).Trail, Lights(0).Glow));
        Step(4);
        Assert.True(Lights(0).Glow);
        Game.Devices.Release();
        Step(2);
        Assert.False(Lights(0).Glow);
        Step(90);
        // Stopping only ends the emission; the particles already in the air need these 90 frames
        // to die out.
        Assert.All(layer.GetComponentsInChildren<ParticleSystem>(), system => Assert.Equal(0, system.Count));
    }

    /// <summary>
    /// The sixth finger finds no free effect and goes without a light, and it must not disturb the
    /// other five.
    /// </summary>
    [Fact]
    public void Six_fingers_have_five_lights()
    {
        for (int finger = 0; finger < 6; finger++) Game.Devices.Press(new Vector2(100 * finger, 500), null, PointerDevice.Finger, finger);
        Step();
        Assert.Equal(5, Enumerable.Range(0, 5).Count(it => Lights(it).Burst));
    }

    /// <summary>
    /// Inactive effects are included so that the index does not shift when one is switched off. A
    /// system shines only if it both emits and plays, so one whose last particles are still fading
    /// counts as dark.
    /// </summary>
    private (bool Burst, bool Trail, bool Glow) Lights(int index)
    {
        SceneObject effect = layer.GetComponentsInChildren<TouchEffect>(includeInactive: true)[index].SceneObject;
        bool Shines(string part) => effect.FindDeep(part)!.GetComponent<ParticleSystem>() is { Emits: true, IsPlaying: true };
        return (Shines("tapParticles"), Shines("followParticles"), Shines("longTapParticles"));
    }
}
