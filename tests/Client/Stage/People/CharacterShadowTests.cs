/*
 * Checks the shadow that CharacterShadow.Create puts under a toe bone, after one frame with the
 * foot at a given height.
 */
namespace Velmo.Client.Tests;

public sealed class CharacterShadowTests : ClientTest
{
    [Theory]
    [InlineData(0, 1)]
    [InlineData(0.05f, 0.75f)]
    [InlineData(0.2f, 0)]
    [InlineData(1, 0)]
    [InlineData(-0.1f, 1)]
    public void A_lifted_foot_loses_its_shadow(float height, float expected)
    {
        // The body stands at height 3, yet the expected values follow from the foot's world
        // height: 0.05 of 0.2 leaves 1 - 0.25 = 0.75, and below the floor it stays 1.
        var body = new SceneObject("body");
        body.Transform.LocalPosition = new Vector3(2, 3, 0);
        SceneObject foot = new("Left_Toe", new SceneObject("Left_Foot", body));
        CharacterShadow.Create(body);
        foot.Transform.Position = new Vector3(2.5f, height, 1);
        Step();
        MeshRenderer shadow = Assert.Single(body.GetComponentsInChildren<MeshRenderer>());
        Assert.Equal(expected, shadow.Values!.Float(ShaderPropertyID.ALPHA_ID), 0.0001f);
        Assert.Equal(0, Vector3.Distance(new Vector3(2.5f, 0.01f, 1), shadow.Transform.Position), 0.0001f);
        foot.DestroyImmediate();
        Step();
    }
}
