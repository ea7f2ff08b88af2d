/*
 * Checks the steps that turn loaded parts into one working person: colliders for spring bones,
 * constraint sources, merged pictures with their coordinates, and the values of skin and place.
 * Tests that need a hierarchy hang named bones under the shared model object, because ModelUtility
 * finds its partners by the names of scene objects. The picture test needs no hierarchy and works
 * on bare pieces.
 */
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
        // 5 sets two bits, 1 and 4. Of the four colliders the hip and the left arm must match, in
        // that order, while the chest and the elbow stay out.
        skirt.ColliderFlags = (VelmoSpringBone.ColliderFlag)5;
        ModelUtility.SpringBoneSetup(model);
        Assert.Equal([hip, arm], skirt.Colliders);
    }

    [Fact]
    public void A_held_thing_follows_the_bone_of_the_whole_model()
    {
        // The old hand has the right name but stands outside the model, so the constraint must
        // move to the hand inside it. The model has no Tail, so that source ends with null instead
        // of keeping a bone from elsewhere.
        SceneObject old = new("Right_Hand"), hand = new("Right_Hand", model), lost = new("Tail");
        var held = new SceneObject("microphone", model).AddComponent<ParentConstraint>();
        held.Sources.Add(new ConstraintSource { Transform = old.Transform, TranslationOffset = new Vector3(0, 0.1f, 0) });
        held.Sources.Add(new ConstraintSource { Transform = lost.Transform });
        ModelUtility.ConstraintSetup(model, 1.5f);
        Assert.Same(hand.Transform, held.Sources[0].Transform);
        // The offset grows with the person: 0.1 * 1.5 = 0.15.
        Assert.Equal(0.15f, held.Sources[0].TranslationOffset.Y, 0.0001f);
        Assert.Null(held.Sources[1].Transform);
    }

    [Fact]
    public void Pictures_of_a_head_and_a_body_lie_above_each_other()
    {
        ModelPiece[] pieces = [Wearing(512), Wearing(1024)];
        CombinedTextureInfo info = ModelUtility.CombineTexture(pieces, ShaderPropertyID.MAIN_TEX_ID);
        // The width is that of the wider picture and the heights add up: 512 + 1024 = 1536.
        Assert.Equal((1024, 1536), (info.Texture.Width, info.Texture.Height));
        // The corner (1, 1) of the first picture lands at 512/1024 = 0.5 and 512/1536 = 1/3. The
        // second one starts at row 512 and fills the rest, so its corner stays at (1, 1).
        Assert.Equal([new Vector2(0.5f, 1 / 3f), Vector2.One], ModelUtility.CalculateCombinedUV(pieces, [info]));

        static ModelPiece Wearing(int size)
        {
            var piece = new ModelPiece(new Mesh(), new Material(Shader.Default));
            piece.Mesh.SetUv(0, [Vector2.One]);
            piece.Material.Values.Set(ShaderPropertyID.MAIN_TEX_ID, new Texture(size, size));
            return piece;
        }
    }

    [Fact]
    public void Somebodys_skin_stays_when_they_take_their_place()
    {
        var renderer = new SceneObject("skin", model).AddComponent<SkinnedMeshRenderer>();
        CharacterModel person = model.AddComponent<CharacterModel>();
        person.Setup(1.5f);
        Assert.Equal(new Vector3(1.5f), model.Transform.LocalScale); // Without a bone for it, the model itself grows.
        person.SetupSkin(Color.White, Color.Black, Color.Black);
        // Both calls write to the values of the same renderer, so the place must be added without
        // wiping the skin colour set before.
        person.SetupFormation(3);
        Assert.Equal((Color.White, 3), (renderer.Values!.Color(ShaderPropertyID.DEFAULT_SKIN_COLOR_ID), renderer.Values.Float(ShaderPropertyID.CHARACTER_ID)));
    }
}
