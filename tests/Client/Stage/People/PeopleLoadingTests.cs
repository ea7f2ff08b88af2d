/*
 * Runs the whole way from published bundles to CharacterModel objects, and watches what stays in
 * memory afterwards. Publish serves and fetches a face, a body and one colour variation; Make then
 * starts an asynchronous creation whose outcome lands in the made list, with null for a failure.
 * Until waits for those outcomes before anything is compared. Several tests also call the
 * synchronous CreateCharacterModel, since both ways must share, fail and clean up alike.
 */
using static Velmo.Client.Tests.TinyPerson;

namespace Velmo.Client.Tests;

/// <summary>From bundles to people, with a head and a body of one triangle each.</summary>
public sealed class PeopleLoadingTests : DeliveryTest
{
    private const string Face = "live_pv/model/character/face/21/0001", Body = "live_pv/model/character/body/21/0001/girls_m";
    private const string Colour = "live_pv/model/character/color_variation/body/21/0001/girls_m/0002";

    private static readonly LiveCharacterModelData Somebody = Wearing("");

    /// <summary>
    /// One entry for each finished call of Make, in the order of finishing; null stands for a
    /// person who could not be made.
    /// </summary>
    private readonly List<CharacterModel?> made = [];

    [Fact]
    public void People_who_wear_the_same_share_it_until_the_last_has_gone()
    {
        Publish(FilesOf("body"));
        Make(Somebody);
        Make(Somebody);
        // This one is made at once while the two before it may still be loading, and must end up
        // with the same mesh.
        made.Add(ModelUtility.CreateCharacterModel(Somebody, new CharacterInfo(), null));
        Until(() => made.Count == 3);
        Mesh shared = Assert.Single(made.Select(static it => MeshOf(it!)).Distinct());
        Texture picture = PictureOf(made[0]!);
        Assert.False(AssetManager.Instance.Exists(Face), "What was merged is not needed any more");

        made[0]!.SceneObject.DestroyImmediate();
        made[1]!.SceneObject.DestroyImmediate();
        // One wearer is left, so the shared mesh and picture must survive until that one goes too.
        Assert.False(shared.IsDestroyed || picture.IsDestroyed, "Somebody still wears it");
        made[2]!.SceneObject.DestroyImmediate();
        Assert.True(shared.IsDestroyed && picture.IsDestroyed);
    }

    [Fact]
    public void Whoever_was_prepared_is_only_placed_when_the_show_begins()
    {
        Publish(FilesOf("body"));
        IDisposable ahead = Prepare([Somebody, Somebody]);
        CharacterModel first = ModelUtility.CreateCharacterModel(Somebody, new CharacterInfo(), new Vector3(1, 0, 0), null)!;
        // The preparation is given up after the person was made. From here on the person alone
        // keeps the merged mesh alive, while the body's bundle is closed.
        ahead.Dispose();
        Assert.Equal(1, first.Transform.Position.X);
        Assert.False(MeshOf(first).IsDestroyed);
        Assert.False(AssetManager.Instance.Exists(Body));
    }

    /// <summary>Some are still on their way when the stage ends.</summary>
    [Fact]
    public void Ten_stages_full_of_people_leave_as_much_behind_as_two()
    {
        Publish(FilesOf("body"));
        var alive = new AliveThings[10];
        for (int i = 0; i < alive.Length; i++)
        {
            var stage = new SceneObject("stage");
            made.Clear();
            // Places 0, 2 and 4 wear the plain clothes and places 1 and 3 the colour 0002, so two
            // different merged looks come and go with each stage.
            for (int place = 0; place < 5; place++) Make(Wearing(place % 2 == 0 ? "" : "0002"), stage);
            ModelUtility.CreateCharacterModel(Somebody, new CharacterInfo(), stage);
            // Even rounds end with everybody in place. Odd rounds destroy the stage without
            // waiting, so creations can be caught halfway.
            if (i % 2 == 0) Until(() => made.Count == 5);
            stage.DestroyImmediate();
            // Every call must have answered, with a person or with null, before the living things
            // are counted. Otherwise work under way would look like a leak.
            Until(() => made.Count == 5);
            alive[i] = AliveThings.Now();
        }

        // The first round is left out, because whatever is loaded once and then kept would count
        // as growth.
        AliveThings.CheckNoGrowth(alive[1..]);
    }

    [Theory]
    [InlineData("body.glb", "body.glb")]
    [InlineData("body.material", "body.material")]
    [InlineData("body.xml", "body")]
    [InlineData("", "body")]
    [InlineData("normals", Body)]
    public void Somebody_whose_body_is_damaged_is_nobody_and_one_line_tells_why(string damaged, string named)
    {
        // A file that matches is cut to half its length. An empty name publishes a body bundle
        // without files, and normals matches no file but has the mesh written without them.
        Publish([.. FilesOf("body", hasNormals: damaged != "normals").Where(it => damaged.Length > 0)
            .Select(it => it.File == damaged ? (it.File, it.Data[..(it.Data.Length / 2)]) : it)]);
        Make(Somebody);
        Until(() => made.Count == 1);
        Assert.Null(made[0]);
        Assert.Contains(named, Assert.Single(TakeErrors()));
        // The synchronous way must fail just the same and report its own single line, which also
        // shows that the first failure was not kept silently.
        Assert.Null(ModelUtility.CreateCharacterModel(Somebody, new CharacterInfo(), null));
        Assert.Contains(named, Assert.Single(TakeErrors()));
        Assert.False(AssetManager.Instance.Exists(Face) || AssetManager.Instance.Exists(Body), "A bundle is still open");
    }

    [Fact]
    public void A_stage_that_has_gone_meanwhile_gets_nobody()
    {
        Publish(FilesOf("body"));
        var stage = new SceneObject("stage");
        Make(Somebody, stage);
        // The stage goes before the creation has finished, so the answer must be null and both
        // bundles must be closed.
        stage.DestroyImmediate();
        Until(() => made.Count == 1);
        Assert.Null(made[0]);
        Assert.False(AssetManager.Instance.Exists(Face) || AssetManager.Instance.Exists(Body));
    }

    [Fact]
    public void Places_and_colours_ask_for_clothes_of_their_own()
    {
        // The sitting variant has a bone called lap where the usual one has leg, and a second
        // renderer called strap. Guitar has no file of its own here, so that person gets the usual
        // body.
        Publish([.. FilesOf("body"), ("sit_body.xml", TemplateOf("body", "lap", """<SkinnedMeshRenderer name="strap" mesh="body" sharedMaterial="body" bones="Neck"/>"""))]);
        CharacterModel standing = ModelUtility.CreateCharacterModel(Somebody, new CharacterInfo { prefabType = ModelPrefabType.Guitar }, null)!;
        CharacterModel sitting = ModelUtility.CreateCharacterModel(Wearing("0002"), new CharacterInfo { prefabType = ModelPrefabType.Sit }, null)!;
        Assert.Null(standing.SceneObject.FindDeep("lap"));
        Assert.NotNull(sitting.SceneObject.FindDeep("lap"));
        // The strap is still a renderer of its own after the merge, so its mesh and its bone must
        // outlive the loading.
        SkinnedMeshRenderer strap = sitting.SceneObject.FindDeep("strap")!.GetComponent<SkinnedMeshRenderer>()!;
        Assert.False(strap.Mesh!.IsDestroyed || strap.Bones[0].SceneObject.IsDestroyed, "It is still worn");
        // The merged picture stacks the face's one row on the body's: 1 + 1 = 2 rows for the plain
        // clothes and 1 + 3 = 4 for the colour. Taking away the face leaves 1 and 3.
        Assert.Equal((1, 3), (PictureOf(standing).Height - 1, PictureOf(sitting).Height - 1)); // The face has one row.
        Assert.NotNull(ModelUtility.CreateCharacterModel(Wearing("0009"), new CharacterInfo(), null)); // Nobody has made that colour.
    }

    private void Make(LiveCharacterModelData person, SceneObject? parent = null) =>
        ModelUtility.CreateCharacterModelAsync(person, default, 1.6f, parent, made.Add, () => made.Add(null));

    private IDisposable Prepare(LiveCharacterModelData[] people)
    {
        Task<IDisposable> ready = ModelUtility.Prepare(new LiveModelData(people), [.. people.Select(static _ => new CharacterInfo())]);
        Until(() => ready.IsCompleted);
        return ready.Result;
    }

    private static LiveCharacterModelData Wearing(string colour) =>
        new(new MasterGameCharacter { id = 21, figure = "girls", breastSize = "m", height = 160 }, "21/0001", "21/0001", colour);

    private static SkinnedMeshRenderer ShownOf(CharacterModel person) => person.SceneObject.FindDeep("Face")!.GetComponent<SkinnedMeshRenderer>()!;

    private static Mesh MeshOf(CharacterModel person) => ShownOf(person).Mesh!;

    private static Texture PictureOf(CharacterModel person) => ShownOf(person).SharedMaterial!.Values.Texture(ShaderPropertyID.MAIN_TEX_ID)!;

    private void Publish((string File, byte[] Data)[] body)
    {
        Server.Add(Face, FilesOf("face"));
        Server.Add(Body, body);
        // Three rows instead of one make the colour variation recognisable by the height of the
        // merged picture.
        Server.Add(Colour, ("tex_body_C.png", Picture(3)), ("tex_body_S.png", Picture(3)));
        Open();
        Fetch(1, null, Face, Body, Colour);
    }
}
