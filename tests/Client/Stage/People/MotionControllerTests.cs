/*
 * Plays small text clips through a MotionController and reads the result from the transforms they
 * move. The constructor publishes two bundles, opens and fetches them, and then sets up the
 * controller on a person with one hand. Each clip drives a number of its own, so a transform tells
 * which clip is playing: 1 on the hand is the wave, 5 its loop, and 2 on the person's scale is the
 * breathing.
 */
using System.Text;
using Velmo.Core.Model;

namespace Velmo.Client.Tests;

public sealed class MotionControllerTests : DeliveryTest
{
    private const string Motions = "model3d/motion/result/21";
    private const int Body = (int)MotionController.PLAYABLE_LAYER.MOTION;

    private readonly SceneObject person, hand;
    private readonly MotionController motions;

    public MotionControllerTests()
    {
        person = new SceneObject("person");
        hand = new SceneObject("hand", person);
        Server.Add("model3d/motion/common/default", Clip("breath_loop", "length 1 loops\nTransform.LocalScale 0:2"), Clip("lipsync_n_01", "length 1 loops"));
        Server.Add(Motions, Clip("wave", "length 0.5\nhand/Transform.LocalPosition 0:1"), Clip("wave_loop", "length 1 loops\nhand/Transform.LocalPosition 0:5"));
        Open();
        Fetch(1, null, "model3d/motion/common/default", Motions);
        motions = person.AddComponent<MotionController>();
        motions.Setup();
    }

    /// <summary>The motion is seen in the frame in which it begins, also when that frame's updates are over.</summary>
    [Fact]
    public void After_a_motion_comes_the_loop_that_was_named_with_it()
    {
        Motion.Call(0, () => motions.ChangeMotion(Body, Motions, "wave", "wave_loop", 0, 0));
        Step();
        Assert.Equal((1, 2), (hand.Transform.LocalPosition.X, person.Transform.LocalScale.X)); // It breathes all the while.
        // Sixty frames outlast the wave of half a second, so the loop has taken over by then.
        for (int i = 0; i < 60; i++) Step();
        Assert.Equal(5, hand.Transform.LocalPosition.X);
    }

    [Fact]
    public void Without_the_motion_its_loop_plays_at_once()
    {
        // The bundle has no clip named bow, so the loop must start without waiting for it. Asking
        // for bow as a loop is refused with false.
        motions.ChangeMotion(Body, Motions, "bow", "wave_loop", 0, 0);
        Step();
        Assert.Equal(5, hand.Transform.LocalPosition.X);
        Assert.False(motions.SetLoopMotion(Body, Motions, "bow", 0));
        person.DestroyImmediate();
        // The controller holds the motion bundle for as long as its object lives, so destroying
        // the person must let it go.
        Assert.False(AssetManager.Instance.Exists(Motions));
    }

    [Fact]
    public void A_louder_voice_opens_the_mouth_wider()
    {
        // The levels sit close to the borders between the mouth shapes: 0.3 is already an O, while
        // 0.31 is still an A.
        float[] levels = [0.31f, 0.3f, 0.24f, 0.17f, 0.1f];
        Assert.Equal("A O U E N", string.Join(' ', levels.Select(MotionController.MouthOf)));
    }

    private static (string File, byte[] Data) Clip(string name, string text) => ($"{name}.anim", Encoding.UTF8.GetBytes(text));
}
