namespace Velmo.Client.Tests;

public sealed class ModelUtilityTests : ClientTest
{
    private readonly SceneObject model;

    public ModelUtilityTests() => model = new SceneObject("body");

    [Fact]
    public void A_spring_feels_the_parts_of_the_body_that_it_asks_for()
    {
        var hip = new SceneObject("CL_Hip_01", model).AddComponent<CapsuleCollider>();
        var arm = new SceneObject("CL_Left_Arm", model).AddComponent<SphereCollider>();
        new SceneObject("CL_Chest", model).AddComponent<SphereCollider>();
        new SceneObject("CL_Left_Elbow", model).AddComponent<SphereCollider>();
        var skirt = new SceneObject("skirt", model).AddComponent<VelmoSpringBone>();
        skirt.ColliderFlags = (VelmoSpringBone.ColliderFlag)5;
        ModelUtility.SpringBoneSetup(model);
        Assert.Equal([hip, arm], skirt.Colliders);
    }

    [Fact]
    public void A_held_thing_follows_the_bone_of_the_whole_model()
    {
        SceneObject old = new("Right_Hand"), hand = new("Right_Hand", model), lost = new("Tail");
        var held = new SceneObject("microphone", model).AddComponent<ParentConstraint>();
        held.Sources.Add(new ConstraintSource { Transform = old.Transform, TranslationOffset = new Vector3(0, 0.1f, 0) });
        held.Sources.Add(new ConstraintSource { Transform = lost.Transform });
        ModelUtility.ConstraintSetup(model, 1.5f);
        Assert.Same(hand.Transform, held.Sources[0].Transform);
        Assert.Equal(0.15f, held.Sources[0].TranslationOffset.Y, 0.0001f);
        Assert.Null(held.Sources[1].Transform);
    }
}
