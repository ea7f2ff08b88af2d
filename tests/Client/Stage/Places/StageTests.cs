/*
 * Builds stages, props and lens frames with the content builder, writes them as bundles and loads
 * them back. Open writes the test's temporary file on its first call and then opens it again for
 * each later one. The tests check that the objects songs refer to exist, that drawing stays within
 * bounds of size and garbage, that a closed stage frees its memory, and that lamps aim where they
 * should. The lamp test builds its own small scene and needs no bundle.
 */
using Velmo.Content.Stages;

namespace Velmo.Client.Tests;

/// <summary>Stages as the content builder makes them and the game loads them.</summary>
public sealed class StageTests : ClientTest
{
    /// <summary>
    /// GetTempFileName creates the file with a length of zero, and Open takes that length as the
    /// sign that nothing was written yet.
    /// </summary>
    private readonly string file = Path.GetTempFileName();

    public static TheoryData<string> Words => [.. StageBook.Words];

    /// <summary>A song's light and stage timelines move these, whatever the stage.</summary>
    [Theory]
    [MemberData(nameof(Words))]
    public void Songs_find_all_that_they_move(string word)
    {
        SceneObject stage = Open(word).Load<Template>("stage")!.Create();
        (string Path, Type Class)[] named =
        [
            ("Lamps", typeof(StageLamps)), ("Lamps/Lamp_7", typeof(StageLamp)), ("Beams", typeof(StageLamps)), ("Beams/Beam_5", typeof(StageLamp)), ("Spots", typeof(StageLamps)),
            ("Spots/Spot_4", typeof(StageLamp)), ("Strips", typeof(StageGlow)), ("Screens/Screen_0", typeof(LiveMonitor)), ("Screens/Screen_1", typeof(LiveMonitor)),
            ("Flares/Flare_3", typeof(LiveLightFlare)), ("Wonder", typeof(StageWonder)), ("Paper", typeof(StageWonder)),
        ];
        // The class must match exactly; a derived component would not do.
        Assert.All(named, it => Assert.Contains(stage.FindByPath(it.Path)!.Components, component => component.GetType() == it.Class));
        Assert.All(stage.GetComponentsInChildren<MeshRenderer>(), static it => Assert.NotSame(Shader.Error, it.SharedMaterial!.Shader));

        // The first frames may allocate while things are set up, so the garbage is measured after
        // them. From then on ten frames must allocate nothing.
        Step(3);
        Assert.Equal(0, GarbageOf(() => Step(10)));
        // Three indices make one triangle.
        int triangles = stage.GetComponentsInChildren<MeshRenderer>().Sum(static it => it.Mesh!.Triangles.Length / 3);
        Assert.InRange(triangles, 1000, 40_000);
        Assert.InRange(new FileInfo(file).Length, 100_000, 3_000_000);
    }

    /// <summary>Whatever pages of songs may put on a stage or before the lens.</summary>
    [Fact]
    public void Props_and_frames_can_be_loaded()
    {
        foreach (IEnumerable<(string, byte[])> files in (IEnumerable<IEnumerable<(string, byte[])>>)[.. SongProp.All.Select(static prop => prop.Files()), .. LensFrame.Words.Select(LensFrame.Files)])
        {
            // Each round overwrites the same temporary file with the next prop or frame.
            Shared.SafeFile.Write(file, BundleWriter.Write(files));
            MeshRenderer drawn = Bundle.Open(file)!.Load<Template>("decoration")!.Create().GetComponentInChildren<MeshRenderer>()!;
            Assert.NotNull(drawn.Mesh);
            Assert.NotSame(Shader.Error, drawn.SharedMaterial!.Shader);
        }
    }

    [Fact]
    public void A_stage_leaves_nothing_behind()
    {
        Play();
        Play();
        // Two rounds go first, so that what is loaded once and kept is already there when the
        // first count is taken. Eight more rounds must then add nothing.
        AliveThings second = AliveThings.Now();
        for (int i = 0; i < 8; i++) Play();
        AliveThings.CheckNoGrowth(second, AliveThings.Now());

        void Play()
        {
            Bundle bundle = Open("festival");
            SceneObject stage = bundle.Load<Template>("stage")!.Create(), crowd = bundle.Load<Template>("penlight")!.Create();
            crowd.GetComponent<PenlightParameter>()!.Initialize();
            Step(3);
            // The objects go first and a frame passes before the bundle closes together with its
            // assets, so nothing on the stage still uses them at that moment.
            stage.Destroy();
            crowd.Destroy();
            Step();
            bundle.Close(withAssets: true);
            Step();
        }
    }

    [Fact]
    public void Lamps_shine_on_the_floor_and_on_people()
    {
        var person = new SceneObject("person").AddComponent<CharacterModel>();
        person.SetupFormation(1);
        SceneObject show = new("show"), row = new("lamps", show);
        person.SceneObject.SetParent(show);
        row.AddComponent<MeshRenderer>();
        StageLamps lamps = row.AddComponent<StageLamps>();
        // The lamps hang at x = 1, 0 and -1, each 4 high. A fan of 90 degrees turns the outer two
        // 45 degrees outwards, which adds 4 on either side: 1 + 4 = 5 and -1 - 4 = -5.
        for (int i = 0; i < 3; i++) new SceneObject($"lamp{i}", row) { Transform = { LocalPosition = new Vector3(1 - i, 4, 0) } }.AddComponent<StageLamp>();
        (lamps.Fan, lamps.Tilt, lamps.Reach) = (90, 45, 20);
        Step(2);
        // The crowd sees −X on its right. Each pool lies as far ahead as its lamp hangs high.
        Assert.Equal([5, 0, -5], Ends().Select(static end => MathF.Round(end.X)));
        Assert.All(Ends(), static end => Assert.Equal((4, 1), (MathF.Round(end.Z), end.W)));

        lamps.FollowsPeople = true;
        // People are looked up by this call, so it has to come after the person has joined the
        // show and before the frame that aims the lamps.
        lamps.FindPeople();
        person.Transform.LocalPosition = new Vector3(2, 0, 3);
        Step();
        Assert.Equal(new Vector4(2, 0, 3, 1), Ends()[1]);
        // The person has formation place 1, so lamp 1 finds them and stays lit. Lamps 0 and 2 have
        // nobody to follow, and the fourth number of their colours drops to 0.
        Assert.Equal([0, 1, 0], Enumerable.Range(0, 3).Select(i => row.GetComponent<Renderer>()!.Values!.Numbers("_LampColors")[i * 4 + 3]));

        // The shader values are one flat list with four numbers for each lamp, so lamp i starts at
        // i * 4. It is read afresh on each call, after the frame that changed it.
        Vector4[] Ends() => [.. Enumerable.Range(0, 3).Select(i => new Vector4(row.GetComponent<Renderer>()!.Values!.Numbers("_LampEnds")[(i * 4)..]))];
    }

    public override void Dispose()
    {
        base.Dispose();
        File.Delete(file);
    }

    private Bundle Open(string word)
    {
        // Once the file is filled the word no longer matters, so a test must stay with one word.
        if (new FileInfo(file).Length == 0) Shared.SafeFile.Write(file, BundleWriter.Write([.. StageFiles.Of(StageBook.Find(word)), .. StageRecipes.CrowdFiles()]));
        return Bundle.Open(file)!;
    }
}
