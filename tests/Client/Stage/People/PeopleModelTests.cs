using Velmo.Content.Drawing;
using Velmo.Content.Solid;

namespace Velmo.Client.Tests;

/// <summary>The models that the content builder makes, as the game puts them together.</summary>
public sealed class PeopleModelTests : ClientTest
{
    private readonly List<string> files = [];

    public static TheoryData<int> People => [.. TraitsReader.All.Keys.Order()];

    [Theory]
    [MemberData(nameof(People))]
    public void A_head_fits_on_somebody_elses_body(int id)
    {
        using var person = SolidPerson.Build(TraitsReader.All[id]);
        using var other = SolidPerson.Build(TraitsReader.All[id % TraitsReader.All.Count + 1]);
        SceneObject head = Load(person.HatHead, person.Traits, "tex_face"), body = Load(other.Clothes, other.Traits, "tex_body");
        SkinnedMeshRenderer face = head.GetComponentInChildren<SkinnedMeshRenderer>()!, clothes = body.GetComponentInChildren<SkinnedMeshRenderer>()!;
        Vector3 neck = body.FindDeep("Neck")!.Transform.Position, chin = body.FindDeep("Head")!.Transform.Position;

        ModelUtility.ModelCombineSetup(face, clothes);
        ModelUtility.SpringBoneSetup(body);
        Assert.Equal((neck, chin), (face.Bones[0].Position, face.Bones[1].Position));
        Assert.Contains(face.Bones[0], clothes.Bones);
        Assert.All(face.Bones.Concat(clothes.Bones), bone => Assert.NotNull(bone.SceneObject.GetComponentInParent<SpringManager>()));
        Assert.All(body.GetComponentsInChildren<VelmoSpringBone>(), static bone => Assert.Single(bone.Colliders));
        Assert.All(Look.All, look => Assert.True(face.FindMorph(look.Name) >= 0, look.Name));
        Assert.NotNull(body.FindDeep("Left_Toe"));
    }

    public override void Dispose()
    {
        base.Dispose();
        files.ForEach(File.Delete);
    }

    private SceneObject Load(Figure figure, Traits person, string pictures)
    {
        string file = Path.GetTempFileName();
        files.Add(file);
        Shared.SafeFile.Write(file, BundleWriter.Write(new SolidFiles(figure, person).All(pictures)));
        return Bundle.Open(file)!.Load<Template>(figure.Name)!.Create();
    }
}
