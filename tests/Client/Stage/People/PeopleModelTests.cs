/*
 * Builds real heads and bodies with the content builder, loads them back through bundle files and
 * merges them as the game does. Each person's head goes on the next person's body, so the two
 * skeletons come from different people. ModelFiles keeps the temporary files until Dispose.
 */
using Velmo.Content.Drawing;
using Velmo.Content.Solid;

namespace Velmo.Client.Tests;

/// <summary>The models that the content builder makes, as the game puts them together.</summary>
public sealed class PeopleModelTests : ClientTest
{
    private readonly ModelFiles files = new();

    public static TheoryData<int> People => [.. TraitsReader.All.Keys.Order()];

    [Theory]
    [MemberData(nameof(People))]
    public void A_head_fits_on_somebody_elses_body(int id)
    {
        using var person = SolidPerson.Build(TraitsReader.All[id]);
        // The next id, with the last wrapping round to 1. This relies on ids that run from 1 to
        // the number of people.
        using var other = SolidPerson.Build(TraitsReader.All[id % TraitsReader.All.Count + 1]);
        var group = new CharacterModelPartsGroup();
        (group.Face.Prefab, group.Body.Prefab) = (files.Load(person.HatHead, person.Traits, "tex_face"), files.Load(other.Clothes, other.Traits, "tex_body"));
        // The body is also created alone and unscaled, to learn where its head bone lies before
        // the merge; the merged model must have it 1.5 times as high.
        SceneObject lone = group.Body.Prefab.Create();
        Vector3 chin = lone.FindDeep("Head")!.Transform.Position;

        var data = new LiveCharacterModelData(new MasterGameCharacter(), "", "", "");
        SceneObject model = ModelUtility.CombineChatacterModel(group, data, 1.5f, null)!.SceneObject;
        SkinnedMeshRenderer whole = model.GetComponentsInChildren<SkinnedMeshRenderer>().Single();
        Assert.Equal(chin.Y * 1.5f, model.FindDeep("Head")!.Transform.Position.Y, 0.0001f);
        // Skinning pairs bind poses and bones by index, so the merge must keep both lists equally
        // long.
        Assert.Equal(whole.Mesh!.BindPoses.Count, whole.Bones.Length);
        Assert.All(whole.Bones, static bone => Assert.NotNull(bone.SceneObject.GetComponentInParent<SpringManager>()));
        Assert.All(model.GetComponentsInChildren<VelmoSpringBone>(), static bone => Assert.NotEmpty(bone.Colliders));
        Assert.All(Look.All, look => Assert.True(whole.FindMorph(look.Name) >= 0, look.Name));
        // One shadow for each foot.
        Assert.Equal(2, model.GetComponentsInChildren<CharacterShadow>().Count);
    }

    public override void Dispose()
    {
        base.Dispose();
        files.Dispose();
    }
}
