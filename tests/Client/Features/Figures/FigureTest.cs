/*
 * Prepares a server with small paper figures for the tests that derive from it, and offers helpers
 * to load and build them. The constructor publishes the bundles, opens the game, fetches
 * everything into the cache and then clears the list of requests, so a test sees only what it
 * causes itself.
 */
namespace Velmo.Client.Tests;

/// <summary>A server with paper figures, all of them in the cache.</summary>
public abstract class FigureTest : DeliveryTest
{
    protected FigureTest()
    {
        Server.Add("area_sd/base_model", PaperFigure.Base);
        Server.Add("area_sd/chr_001", PaperFigure.Person("chr_001"));
        // The width differs from the default 4 so that pictures can tell the two persons apart.
        Server.Add("area_sd/chr_002", PaperFigure.Person("chr_002", width: 6));
        // The build data names chr_003 and lost, but only the atlas of chr_003 is packed.
        Server.Add("area_sd/torn", ("BuildData.json", PaperFigure.BuildData("", ["chr_003", "lost"], [])), PaperFigure.Atlas("chr_003", 4)[0], PaperFigure.Atlas("chr_003", 4)[1]);
        Server.Add("area_sd/empty", ("words.txt", "?"u8.ToArray()));
        Open();
        Fetch(4, null, [.. Server.Catalogue.bundles!.Keys]);
        Server.Asked.Clear();
    }

    protected static CharacterCacheData Load(string name)
    {
        var cache = new CharacterCacheData();
        cache.Init(name);
        Assert.True(cache.LoadBundle() && cache.LoadResource());
        return cache;
    }

    /// <summary>
    /// Needs a bundle with a skeleton, which the base model has and the persons lack.
    /// </summary>
    protected static SkeletonModelCharacter Build(string name = "base_model")
    {
        var model = new SceneObject(name).AddComponent<SkeletonModelCharacter>();
        model.BuildFromCharacterCacheData(Load(name), isCacheJson: true);
        return model;
    }

    /// <summary>
    /// The width of the picture in the first slot tells who is shown: 8 for the base, 4 for
    /// chr_001, 6 for chr_002.
    /// </summary>
    protected static int PictureWidth(SkeletonModel model) => ((PictureAttachment)model.Skeleton!.Slots[0].Attachment!).Texture!.Width;
}
