/*
 * Drives one puppet, built from the PaperFriend model, and checks parameter values, vertex places,
 * pixels and draw calls. xunit makes a new instance of the class for each test, so the constructor
 * gives each its own puppet. Tests of whole frames call Step and let components write parameters
 * in their own phase; the spring test works the pose by hand, in the order Rest, write HeadX,
 * Bend. The tests of single bends leave the puppet aside: Bent puts them on a box of four corners
 * and returns where the corners end up.
 */
namespace Velmo.Engine.Tests.Puppets;

public class PuppetTests : DrawingTest
{
    private readonly Puppet friend;

    public PuppetTests()
    {
        friend = new SceneObject("friend").AddComponent<Puppet>();
        // The red byte of each picture is its index, so a pixel tells which picture was drawn
        // there: "#0400ffff" is picture 4.
        friend.Pictures = [.. Enumerable.Range(0, 6).Select(static i => Plain((byte)i))];
        friend.Model = PaperFriend.Create();
        friend.Transform.LocalScale = new Vector3(50, 50, 1); // Two units of the painting are a pixel.
        DrawsInSoftware = false;
    }

    [Fact]
    public void Each_frame_begins_at_rest_then_clips_write_then_late_updates()
    {
        var clip = new Clip("turn", 1);
        clip.Tracks.Add(new ClipTrack("", "Puppet", "HeadX", [Curve.Parse("0:0 1:30")]));
        friend.SceneObject.AddComponent<Animator>().Controller = new StateMachine("friend", new AnimationState("turn", clip));
        var blink = friend.SceneObject.AddComponent<HalfShut>();
        Step(90);
        // 0.5 shows that EyeOpen goes back to 1 before each frame. HalfShut multiplies what it
        // finds, so without that the value would be halved ninety times over. 30 is the last key
        // of the curve.
        Assert.Equal((30, 0.5f), (friend.Find("HeadX")!.Value, friend.Find("EyeOpen")!.Value));
        blink.Enabled = false;
        friend.SceneObject.GetComponent<Animator>()!.Enabled = false;
        Step();
        Assert.Equal((0, 1), (friend.Find("HeadX")!.Value, friend.Find("EyeOpen")!.Value));
    }

    /// <summary>What all vertices share goes another way through the program than what each has of its own.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void One_item_for_all_vertices_bends_like_one_for_each(int which)
    {
        // The leading numbers of a bend pick its entries in pulls: the joint takes entry 1, which
        // is 70, and a turn takes entries 3 and 4.
        PuppetBend[] alike =
        [
            new PuppetShift(0, new Vector2(3, -2)), new PuppetJoint(1, new Vector2(5, 4), 0.8f), new PuppetHang(2, 12),
            new PuppetTurn(3, 4, new Vector2(1, 6), [14], [0.7f]), new PuppetTurn(3, 4, new Vector2(1, 6), [-14], [0.7f]),
        ];
        PuppetBend[] each =
        [
            new PuppetShift(0, [.. Enumerable.Repeat(new Vector2(3, -2), 4)]), new PuppetJoint(1, new Vector2(5, 4), 0.8f, 0.8f, 0.8f, 0.8f),
            new PuppetHang(2, 12, 12, 12, 12), new PuppetTurn(3, 4, new Vector2(1, 6), [14, 14, 14, 14], [0.7f]),
            new PuppetTurn(3, 4, new Vector2(1, 6), [-14, -14, -14, -14], [0.7f]),
        ];
        float[] pulls = [2, 70, 0.4f, 25, -20];
        // Once alone, once among others.
        Vector2[] expected = Bent([alike[which]], pulls), other = Bent([each[which]], pulls);
        for (int i = 0; i < 4; i++) Assert.Equal(0, Vector2.Distance(expected[i], other[i]), 3);
        (expected, other) = (Bent([alike[0], alike[which], each[1]], pulls), Bent([each[0], each[which], alike[1]], pulls));
        for (int i = 0; i < 4; i++) Assert.Equal(0, Vector2.Distance(expected[i], other[i]), 3);
    }

    [Fact]
    public void A_joint_turns_clockwise_and_only_as_far_as_each_vertex_takes_part()
    {
        // The joint sits on corner 0 and the pull is 90 degrees. Corner 1 takes part fully: it
        // lies 20 to the right and ends 20 further along y, which is clockwise when y points down.
        // Corner 3 takes half, 45 degrees, so its diagonal of √800 ends up straight along y.
        Vector2[] places = Bent([new PuppetJoint(0, new Vector2(-10, -10), 0, 1, 0, 0.5f)], [90]);
        Assert.Equal(new Vector2(-10, -10), places[0]);
        Assert.Equal(0, Vector2.Distance(new Vector2(-10, 10), places[1]), 1);
        Assert.Equal(0, Vector2.Distance(new Vector2(-10, -10 + MathF.Sqrt(800)), places[3]), 1);
    }

    [Fact]
    public void Springs_swing_alike_at_every_frame_rate_and_stay_in_range_after_a_hitch()
    {
        float[] rates = [30, 60, 144];
        float[][] seen = [.. rates.Select(rate =>
        {
            friend.Pose!.SetSprings(Tail);
            var places = new List<float>();
            for (int frame = 0; frame <= rate * 1.5f; frame++)
            {
                // Turns its head within a fifth of a second.
                float time = frame / rate;
                friend.Pose!.Rest();
                // Must follow Rest, which would put HeadX back, and precede Bend, which reads it
                // for the spring.
                friend.Find("HeadX")!.Value = MathF.Min(1, time / 0.2f) * 30;
                friend.Pose!.Bend(frame == 0 ? 0 : 1 / rate);
                // Takes six samples a second: each 5th, 10th or 24th frame. Every rate therefore
                // gives ten samples at the same moments, and the arrays can be compared index by
                // index.
                if (frame % (int)(rate / 6) == 0) places.Add(friend.Find("Tail")!.Value);
            }

            return places.ToArray();
        })];
        Assert.True(seen[0].Min() < -5 && seen[0].Max() > 3, "it lags, then swings past");
        for (int i = 0; i < seen[0].Length; i++) Assert.Equal(seen[0][i], seen[2][i], 0.35);
        for (int i = 0; i < seen[0].Length; i++) Assert.Equal(seen[1][i], seen[2][i], 0.1);

        // The head jumps from one side to the other in steps of 0.3 seconds, nine times the
        // longest step above.
        for (int frame = 0; frame < 200; frame++)
        {
            friend.Pose!.Rest();
            friend.Find("HeadX")!.Value = frame % 2 == 0 ? 30 : -30;
            friend.Pose!.Bend(0.3f);
            Assert.InRange(friend.Find("Tail")!.Value, -90, 90);
        }
    }

    [Fact]
    public void A_spring_that_asks_for_what_the_figure_lacks_is_named_and_left_out()
    {
        // The first spring names a target that the model lacks; the second has a known target but
        // no stiffness or damping set.
        friend.Pose!.SetSprings(new PuppetSprings { springs = [new PuppetSpring { target = "Ear", stiffness = 9 }, new PuppetSpring { target = "Tail" }] });
        Assert.Equal(
            ["The spring Ear of friend needs a parameter \"Ear\"", "The spring Tail of friend has numbers that no spring can have"], TakeErrors());
        Step(3);
    }

    [Fact]
    public void An_eye_is_seen_on_its_white_and_arms_change_over_whole()
    {
        Step();
        Assert.Equal(("#0400ffff", "#0200ffff"), (At(0, 5), At(0, 8)));
        Assert.StartsWith("4 draw calls (Camera 1, Mask 3)", Statistics.ToString());

        var changing = friend.SceneObject.AddComponent<ArmsChange>();
        // Up to the middle the raised arm comes in while the lowered one stays whole; only then
        // does the lowered one fade, to 80 at 0.75. Cutting seven characters off "#rrggbbaa"
        // leaves the alpha.
        foreach ((float arm, string down, string up) in new[] { (0f, "ff", "00"), (0.5f, "ff", "ff"), (0.75f, "80", "ff"), (1f, "00", "ff") })
        {
            changing.Arm = arm;
            Step();
            Assert.Equal((down, up), (At(-17, -20)[7..], At(-17, -4)[7..]));
        }
    }

    private static PuppetSprings Tail => new()
    {
        springs = [new PuppetSpring { target = "Tail", follows = new() { ["HeadX"] = 1 }, stiffness = 95, damping = 9 }],
    };

    private static Texture Plain(byte red)
    {
        var picture = new Texture(1, 1);
        picture.Write([red, 0, 255, 255]);
        return picture;
    }

    private static Vector2[] Bent(PuppetBend[] bends, float[] pulls)
    {
        var layer = new BentLayer(new PuppetLayer("box")
        {
            Places = [new(-10, -10), new(10, -10), new(-10, 10), new(10, 10)], Texture = new Vector2[4], Triangles = [], Bends = bends,
        });
        layer.Bend(pulls);
        // X and Y alone are not the final place: what all vertices share is kept in the matrix
        // Whole, so both have to be joined before two layers can be compared.
        return [.. Enumerable.Range(0, 4).Select(i => Vector2.Transform(new Vector2(layer.X[i], layer.Y[i]), layer.Whole))];
    }

    private sealed class HalfShut : Component
    {
        protected override void OnLateUpdate() => SceneObject.GetComponent<Puppet>()!.Find("EyeOpen")!.Value *= 0.5f;
    }

    private sealed class ArmsChange : Component
    {
        public float Arm { get; set; }

        protected override void OnLateUpdate() => SceneObject.GetComponent<Puppet>()!.Find("Arm")!.Value = Arm;
    }
}
