/*
 * Covers two things a show needs before it can begin: a stage with the song's own textures, and
 * the list of bundles to fetch. The first test overrides textures by name on one of two stages
 * that share a material, then puts them back with the dictionary the first call filled. The second
 * replaces the check for existing bundles and compares the whole list of names for a given
 * MusicVideoData.
 */
namespace Velmo.Client.Tests;

public sealed class StageFactoryTests : ClientTest
{
    /// <summary>
    /// The two walls have the same name, by which an override finds the texture it replaces.
    /// </summary>
    private readonly Texture wall = new(1, 1) { Name = "wall" }, sky = new(1, 1) { Name = "sky" }, ownWall = new(1, 1) { Name = "wall" };
    private readonly Material painted = new(Shader.Default);

    /// <summary>Two things share a material, and another stage has it, too.</summary>
    [Fact]
    public void A_song_has_its_own_pictures_on_its_own_stage_alone()
    {
        painted.Values.Set(ShaderPropertyID.MAIN_TEX_ID, wall);
        painted.Values.Set(ShaderPropertyID.SUB_TEX_ID, sky);
        SceneObject stage = CreateStage(), other = CreateStage();
        Dictionary<string, Texture> defaults = [];
        // No texture is called "moon", so that entry changes nothing and does not get into
        // defaults either.
        StageFactory.OverrideStageTexture(stage, new() { ["wall"] = ownWall, ["moon"] = sky }, defaults);
        Assert.Equal([ownWall, ownWall], PicturesOf(stage, ShaderPropertyID.MAIN_TEX_ID));
        Assert.Equal([sky, sky], PicturesOf(stage, ShaderPropertyID.SUB_TEX_ID));
        // The other stage still has the old wall, so the shared material itself may not be
        // changed.
        Assert.Equal([wall, wall], PicturesOf(other, ShaderPropertyID.MAIN_TEX_ID));
        // Two things had the wall, yet it is noted once, with the texture from before the
        // override.
        Assert.Equal([new("wall", wall)], defaults);

        // The noted textures now serve as overrides, which undoes the first call. With null
        // nothing is noted this time.
        StageFactory.OverrideStageTexture(stage, defaults, null);
        Assert.Equal([wall, wall], PicturesOf(stage, ShaderPropertyID.MAIN_TEX_ID));
    }

    [Fact]
    public void All_that_a_show_needs_is_known_before()
    {
        // The check is static and would stay replaced for other tests, so it is kept here and put
        // back in finally.
        Func<string, bool> exists = AssetBundleNames.ExistsBundleFile;
        // Of the timelines just the light exists for song 7, so the others are expected from 0001.
        // Of the music items 4 and 6 the second does not exist and is left out, while stage,
        // penlight and decorations are listed without existing here.
        AssetBundleNames.ExistsBundleFile = static name => name is "live_pv/timeline/0007/light" or "live_pv/model/music_item/0004";
        try
        {
            var data = new MusicVideoData
            {
                id = 7, stageInfo = new StageInfo(3) { overrideTexture = true, penlightInfo = new() { id = 2 }, stageDecorationInfos = [new() { id = 5 }] },
                characterInfos = [new(0) { musicItemInfos = [new(4), new(6)] }], cameraInfo = new() { hasCameraDecoration = true },
            };
            const string expected =
                "timeline/0001/camera timeline/0001/character timeline/0001/effect timeline/0007/light timeline/0001/stage timeline/0001/penlight model/stage/0001 "
                + "model/stage_override_texture/0007 model/penlight/0002 model/stage_decoration/0005 model/music_item/0004 model/camera_decoration/0007";
            // Going through JSON and back shows that no field the list depends on is lost on the
            // way.
            MusicVideoData travelled = Json.Read<MusicVideoData>(Json.Write(data))!;
            Assert.Equal(expected, string.Join(' ', MusicVideoBundles.NamesOf(7, travelled).Select(static name => name["live_pv/".Length..])));
            Assert.Equal("live_pv/mv_data/0001", MusicVideoBundles.DataOf(7));
        }
        finally
        {
            AssetBundleNames.ExistsBundleFile = exists;
        }
    }

    private SceneObject CreateStage()
    {
        var stage = new SceneObject("stage");
        for (int i = 0; i < 2; i++) new SceneObject("thing", stage).AddComponent<MeshRenderer>().SharedMaterial = painted;
        return stage;
    }

    private static IEnumerable<Texture?> PicturesOf(SceneObject stage, ValueName key) =>
        stage.GetComponentsInChildren<MeshRenderer>().Select(it => it.SharedMaterial!.Values.Texture(key));
}
