/*
 * Paints one person, bends the model in a puppet pose and reads the height and opacity of single
 * layers. One test goes through eyes, arms and file size on the same pose, so each check sees the
 * parameters left by those before it. Ask writes a parameter and bends at once; Shown and HeightOf
 * then look the layer up by name through Find.
 */
using Velmo.Content.Drawing;
using Velmo.Content.Living;
using Velmo.Engine;

namespace Velmo.Content.Tests;

public sealed class LivingPersonTests
{
    /// <summary>With long hair and a hat she needs more room than most.</summary>
    private const int Odile = 14;

    [Fact]
    public void Shut_eyes_hide_what_lies_on_them_arms_change_through_a_moment_in_which_all_are_whole_and_it_all_is_small()
    {
        var script = new Script(Odile);
        LivingPerson odile = LivingPerson.Paint(TraitsReader.All[Odile], Stance.Of(Odile), script.Arms);
        var pose = new PuppetPose(odile.Model);

        Assert.True(HeightOf("white -1") > 10);
        Ask("PARAM_EYE_L_OPEN", 0);
        Assert.InRange(HeightOf("white -1"), 0, 0.1f);
        Assert.True(HeightOf("white 1") > 10);

        string own = PullBook.ArmsId(script.Arms[0]), wave = PullBook.ArmsId("wave");
        Assert.Equal((1, 0), (Shown("arm 1 " + script.Arms[0]), Shown("arm 1 wave")));
        // Halfway through a change both pairs of arms must be fully opaque: two layers at half
        // opacity would let a quarter of the background through.
        Ask(own, 0.5f);
        Ask(wave, 0.5f);
        Assert.Equal((1, 1), (Shown("arm 1 " + script.Arms[0]), Shown("arm 1 wave")));

        Assert.True(odile.Files("odile", script.Idle).Sum(file => file.Data.Length) < 1_500_000);

        void Ask(string parameter, float value)
        {
            pose.Find(parameter)!.Value = value;
            pose.Bend(0);
        }

        float Shown(string layer) => Find(layer).Opacity;

        // Its vertices lie in pairs, above and below.
        float HeightOf(string layer) => Find(layer).Y[..Find(layer).Texture.Length].ToArray().Chunk(2).Max(pair => pair[1] - pair[0]);

        BentLayer Find(string name)
        {
            foreach (BentLayer layer in pose.Layers)
                if (layer.Layer.Name == name) return layer;
            // A renamed layer stops the test here with its name.
            throw new InvalidOperationException($"there is no layer \"{name}\"");
        }
    }
}
