/*
 * Checks how a crowd of penlights gets its colours and motions, and how a single light animates
 * itself. For the crowd, AddParameter creates the key objects under the crowd object; tests set
 * those keys directly or through a timeline, and Step packs them into number tables on the shared
 * material. A single Penlight instead works on a material of its own while it is enabled, and
 * gives the shared one back afterwards.
 */
using Velmo.Live;

namespace Velmo.Client.Tests;

public sealed class PenlightTests : ClientTest
{
    private readonly SceneObject crowd;
    private readonly Material material = new(Shader.Find("Velmo/Penlights"));

    public PenlightTests()
    {
        crowd = new SceneObject("crowd");
        crowd.AddComponent<MeshRenderer>().SharedMaterial = material;
    }

    /// <summary>Each number is the first place of the table that a further key owns.</summary>
    [Theory]
    [InlineData("1 1 2", "0:0 1:33 2:65")]
    [InlineData("0 0 0 3", "0:0 3:1")]
    [InlineData("", "0:0 7:1")]
    public void Keys_own_as_much_of_the_crowd_as_they_weigh(string weights, string expected)
    {
        // Creates the Color_ and Anim_ objects that the loop below looks up by name.
        PenlightParameter parameter = AddParameter();
        string[] words = weights.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        for (int i = 0; i < PenlightParameter.COLOR_COUNT; i++)
        {
            var color = crowd.FindDeep($"Color_0{i}")!.GetComponent<PenlightColor>()!;
            // Red carries the number of the key, so the first number of a table entry tells who
            // owns it.
            color.Color = new Color(i, 0, 0);
            // Weights are single digits, and keys without a word get 0. Colour and animation weigh
            // the same, so both change owner at the same places.
            color.Weight = crowd.FindDeep($"Anim_0{i}")!.GetComponent<PenlightAnimationKey>()!.Weight = i < words.Length ? words[i][0] - '0' : 0;
        }

        parameter.ViewThreshold = 0.3f;
        Step();
        ReadOnlySpan<float> table = material.Values.Numbers(ShaderPropertyID.COLOR_ARRAY_ID);
        List<string> begins = [];
        for (int i = 0; i < table.Length; i += 4)
        {
            // With weights 1 1 2 a quarter of the crowd is 32 places, so owners change at 33 and
            // 65. Place 0 stays with key 0 even at weight 0, and without any weight the rest falls
            // to key 7.
            if (i == 0 || table[i] != table[i - 4]) begins.Add($"{table[i]}:{i / 4}");
            // The fourth number names the animation key, as its index divided by 255.
            Assert.Equal(table[i] / 255, table[i + 3], 0.00001f);
        }

        Assert.Equal(expected, string.Join(' ', begins));
        Assert.Equal(0.3f, material.Values.Float(ShaderPropertyID.VIEW_THRESHOLD_ID));
        Assert.Equal(0, GarbageOf(() => Step(10)));
    }

    [Fact]
    public void Keys_take_the_place_of_what_the_template_had()
    {
        SceneObject old = new("lamp", crowd), hidden = new("spare", crowd, active: false);
        AddParameter();
        // Children that were active are destroyed to make way for the keys, while an inactive one
        // survives.
        Assert.Equal((false, true), (old.IsAlive(), hidden.IsAlive()));
        var key = crowd.FindDeep("Anim_03")!.GetComponent<PenlightAnimationKey>()!;
        (key.ArmPitch, key.HandRoll, key.ElbowPosition, key.CenterPosition, key.HandRandomness) = (1, 2, new Vector3(9, 3, 4), new Vector2(5, 6), new Vector2(7, 8));
        // Pitch and roll arrive multiplied by 1.7, so 1 and 2 become 1.7 and 3.4. Of the elbow
        // only Y and Z are passed on; the 9 in X has to vanish.
        Assert.Equal(new Matrix4x4(1.7f, 0, 0, 3.4f, 0, 3, 4, 0, 1, 0.2f, 5, 6, 0, 0, 7, 8), PenlightParameter.AnimKeyToMatrix(key));
    }

    [Fact]
    public void A_timeline_moves_keys_by_their_names()
    {
        AddParameter();
        var director = crowd.AddComponent<TimelineDirector>();
        director.Timeline = TimelineFile.Read(new FolderAssets(AppContext.BaseDirectory), "crowd", """
            length 2
            animation Color_00
              0 2 pink
                PenlightColor.Weight 0:1:hold 1:3
                PenlightColor.Color 0:1 | 0:0.5 | 0:0.25 | 0:1
            animation Anim_02
              0 2 sway
                PenlightAnimationKey.Weight 0:1
                PenlightAnimationKey.ArmRoll 0:0 2:1
            """u8.ToArray());
        director.Play();
        director.Time = 1;
        Step();
        // Skips place 0, which belongs to the first key whatever it weighs. The last number, 2 /
        // 255, points to Anim_02.
        Assert.Equal(new Vector4(1, 0.5f, 0.25f, 2 / 255f), new Vector4(material.Values.Numbers(ShaderPropertyID.COLOR_ARRAY_ID)[4..]));
        // A key takes 16 numbers, so this is the second number of Anim_02. The roll is halfway
        // from 0 to 1 here, and the range leaves room for scaling and easing.
        Assert.InRange(material.Values.Numbers(ShaderPropertyID.ANIMATION_KEY_ID)[2 * 16 + 1], 0.5f, 1.2f);
    }

    [Fact]
    public void A_single_light_moves_with_the_bars_of_its_song()
    {
        var light = crowd.AddComponent<Penlight>();
        light.SwingMotion = PenlightAnimation.Parse("rotateZ 0:-1 1:1, offsetTime 0.2");
        light.WaveMotion = PenlightAnimation.Parse("rotateX 0:0 1:1, speed 2");
        (light.Enabled, light.Enabled) = (false, true);
        // The light was switched off and on just above, after its motions were set. While it is
        // enabled the renderer has to show a different material, so that other users of the shared
        // one are not affected.
        Material own = crowd.GetComponent<MeshRenderer>()!.SharedMaterial!;
        Assert.NotSame(material, own);
        light.SetColor(0.25f);
        Step(60);
        Assert.Equal((0.5f, 0.2f), (MathF.Round(own.Values.Float(ShaderPropertyID.ELAPSED_TIME_ID), 3), own.Values.Float(ShaderPropertyID.SWING_OFFEST_ID)));
        Assert.Equal(new Vector4(1, 1, 0.25f, 0), own.Values.Vector(ShaderPropertyID.MAIN_TEX_ST_ID));

        Texture swing = own.Values.Texture(ShaderPropertyID.ANIM_TEX_ID)!;
        light.Motion = Penlight.MotionType.Wave;
        Step();
        // A change of motion brings a new animation texture and has to destroy the old one, which
        // nothing else would release.
        Assert.Equal((true, false), (swing.IsDestroyed, own.Values.Texture(ShaderPropertyID.ANIM_TEX_ID)!.IsDestroyed));
        // The wave runs at speed 2: the 0.5 from before doubles to 1, and the extra step takes it
        // beyond that.
        Assert.True(own.Values.Float(ShaderPropertyID.ELAPSED_TIME_ID) > 1);

        light.Enabled = false;
        Assert.Same(material, crowd.GetComponent<MeshRenderer>()!.SharedMaterial);
        Assert.True(own.IsDestroyed);
        Assert.Throws<FormatException>(static () => PenlightAnimation.Parse("rotateY 0:1"));
    }

    private PenlightParameter AddParameter()
    {
        var parameter = crowd.AddComponent<PenlightParameter>();
        // Has to run before a test looks for keys, because it is what replaces the crowd's
        // children with them.
        parameter.Initialize();
        return parameter;
    }
}
