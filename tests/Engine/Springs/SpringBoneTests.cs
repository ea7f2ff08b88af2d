/*
 * Swings a single strand of hair below a moving head and checks where its tip goes. The head
 * carries the SpringManager, its child the SpringBone, and a tip 0.3 below that gives the strand
 * its length and rest direction. The constructor steps once so that the tests begin with the parts
 * set up; after that, each test changes the head or the settings, steps frames and reads Behind.
 */
namespace Velmo.Engine.Tests;

public sealed class SpringBoneTests : GameTest
{
    private readonly SceneObject head;
    private readonly SpringBone strand;
    private readonly SpringManager manager;
    private readonly Transform tip;

    public SpringBoneTests()
    {
        head = new SceneObject("Head");
        strand = new SceneObject("Lock", head).AddComponent<SpringBone>();
        tip = new SceneObject("Tip", strand.SceneObject).Transform;
        tip.LocalPosition = new Vector3(0, -0.3f, 0);
        manager = head.AddComponent<SpringManager>();
        Step();
    }

    /// <summary>How far the tip is behind the place where it hangs at rest.</summary>
    private float Behind => head.Transform.Position.X - tip.Position.X;

    [Theory]
    [InlineData(60)]
    [InlineData(20)]
    public void Hair_lags_behind_swings_over_and_comes_to_rest(int rate)
    {
        // Four seconds at either frame rate, with the head moving at one unit a second for the
        // first half second. The same limits hold for 60 and 20 frames, so the motion must not
        // depend much on the step.
        List<float> behind = [];
        for (int i = 0; i < rate * 4; i++)
        {
            if (i < rate / 2) head.Transform.LocalPosition += new Vector3(1f / rate, 0, 0); // Half a second of walking, then a stop.
            Step(1, 1.0 / rate);
            behind.Add(Behind);
            // The strand may turn but not stretch, so this is checked in every frame.
            Assert.Equal(0.3f, Vector3.Distance(tip.Position, head.Transform.Position), 0.001f);
        }

        Assert.True(behind[..(rate / 4)].Max() > 0.03f, $"It lagged by {behind[..(rate / 4)].Max()}");
        Assert.True(behind[(rate / 2)..].Min() < -0.03f, $"It swung over by {behind.Min()}");
        Assert.Equal(0, behind[^1], 0.001f);
    }

    [Fact]
    public void Hair_stays_outside_of_a_neck_and_bends_only_so_far()
    {
        var neck = new SceneObject("CL_Neck", head).AddComponent<CapsuleCollider>();
        (neck.Radius, neck.Height) = (0.1f, 1);
        neck.Transform.LocalPosition = new Vector3(-0.05f, 0, 0.01f);
        strand.Colliders.Add(neck);
        strand.Radius = 0.05f;
        Step(60);
        Vector3 way = tip.Position - neck.Transform.Position;
        // At rest the strand would hang 0.051 from the neck's axis, inside the 0.1 + 0.05 = 0.15
        // that both radii ask for. Height is left out since the neck stands upright.
        Assert.InRange(new Vector2(way.X, way.Z).Length(), 0.145f, 0.16f);

        strand.Colliders.Clear();
        (strand.Gravity, strand.MostAngle) = (new Vector3(1000, 0, 0), 29);
        Step(60);
        // The huge sideways pull presses the strand against its limit of 29 degrees: 0.3 * sin 29
        // is about 0.145, negative because the tip is ahead on X.
        Assert.Equal(-0.3f * MathF.Sin(float.DegreesToRadians(29)), Behind, 0.001f);
    }

    [Fact]
    public void A_pause_holds_it_and_a_reset_lets_it_hang()
    {
        head.Transform.LocalPosition = new Vector3(0.2f, 0, 0);
        Step();
        float bent = Behind;
        manager.IsPaused = true;
        Step(10);
        Assert.Equal(bent, Behind, 0.0001f);
        Assert.True(bent > 0.05f);

        manager.IsPaused = false;
        manager.Reset();
        // Reset acts at once, without a step; the step after it shows that no speed was left over.
        Assert.Equal(0, Behind, 0.0001f);
        Step();
        Assert.Equal(0, Behind, 0.0001f);
    }
}
