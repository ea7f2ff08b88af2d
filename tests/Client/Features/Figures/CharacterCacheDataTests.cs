/*
 * Loads figures from bundles through `CharacterCacheData` and checks what is held, what is
 * reported and what is released. The bundle has to be loaded before its resources, and `Destroy`
 * gives both back. Several of these objects can hold the same bundle, which stays open until the
 * last lets go. Most failures are tried both directly and as a routine.
 */
namespace Velmo.Client.Tests;

public class CharacterCacheDataTests : FigureTest
{
    private readonly CharacterCacheData cache = new();

    [Fact]
    public void It_holds_what_its_record_names()
    {
        cache.InitFullName("area_sd/chr_001");
        Assert.Equal("chr_001", cache.BundleNameBase);
        // Resources are loaded twice on purpose; the single picture and single pack below show
        // that the second call adds nothing.
        Assert.True(cache.LoadBundle() && cache.LoadResource() && cache.LoadResource());
        // This figure comes without a skeleton file and relies on the base model for one.
        Assert.Null(cache.SkeletonData);
        Assert.Equal(("chr_001", "motions"), (Assert.Single(cache.TextureAssets!).Name, Assert.Single(cache.AdditionalAnimationAssets!).Name));

        Texture picture = cache.TextureAssets![0].Sprites[0].Texture;
        cache.Destroy();
        // Destruction takes effect in later frames, so the picture is looked at after a few steps.
        Step(3);
        Assert.True(picture.IsDestroyed);
        Assert.Null(cache.BuildData);
        Assert.False(AssetManager.Instance.Exists("area_sd/chr_001"));
    }

    [Fact]
    public void The_last_who_shows_somebody_closes_their_bundle()
    {
        CharacterCacheData first = Load("chr_001"), second = Load("chr_001");
        Texture picture = second.TextureAssets![0].Sprites[0].Texture;
        first.Destroy();
        Step(3);
        Assert.False(picture.IsDestroyed);
        second.Destroy();
        Step(3);
        Assert.True(picture.IsDestroyed);
    }

    /// <summary>
    /// torn names two atlases and has files for the first only, so one stays loaded. empty has no
    /// build data, so loading ends before any atlas.
    /// </summary>
    [Theory]
    [InlineData("torn", "[CharacterCacheData] atlasData is null area_sd/torn.lost", 1)]
    [InlineData("empty", "[CharacterCacheData]BuildData is null:area_sd/empty", 0)]
    public void What_is_missing_is_named_and_what_came_before_it_stays(string name, string line, int atlases)
    {
        foreach (bool isAsync in (bool[])[false, true])
        {
            var loaded = new CharacterCacheData();
            loaded.Init(name);
            Assert.True(loaded.LoadBundle());
            int errors = 0;
            if (!isAsync) Assert.False(loaded.LoadResource());
            else Finish(AssetManager.Instance.StartRoutine(loaded.LoadResourceAsync(AssetManager.Instance, () => errors++)));
            // Compares just the end of the logged line. The error callback belongs to the routine;
            // the direct call reports through its return value.
            Assert.Equal((line, atlases, isAsync ? 1 : 0), (Assert.Single(TakeErrors())[^line.Length..], loaded.TextureAssets?.Count ?? 0, errors));
        }
    }

    [Fact]
    public void A_bundle_that_cannot_be_opened_is_tried_anew()
    {
        cache.InitFullName("area_sd/nobody");
        int errors = 0;
        Assert.False(cache.LoadBundle());
        Finish(AssetManager.Instance.StartRoutine(cache.LoadBundleAsync(AssetManager.Instance, () => errors++)));
        Assert.False(cache.LoadBundle());
        // Three attempts were made, but only the routine has a callback to call.
        Assert.Equal(1, errors);
        Assert.Contains("[CharacterCacheData] LoadAssetBundle Error area_sd/nobody", TakeErrors()[^1]);
        cache.Destroy();
    }

    private void Finish(Routine routine) => Until(() => routine.IsDone);
}
