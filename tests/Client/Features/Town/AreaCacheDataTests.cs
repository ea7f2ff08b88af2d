/*
 * Loads areas through AreaCacheData from bundles that a test server delivers, and checks what is
 * logged when a bundle or the prefab in it is missing. The constructor fills the server, opens the
 * client and fetches the bundles, then sets the table that maps areas to bundle names. The tests
 * make their own caches, load the bundle before the resource and destroy the cache at the end;
 * Finish runs the async variants to their end.
 */
using System.Text;

namespace Velmo.Client.Tests;

public class AreaCacheDataTests : DeliveryTest
{
    public AreaCacheDataTests()
    {
        Server.Add("area/bay", ("bay.xml", Encoding.UTF8.GetBytes("<Part name='bay'/>")));
        // This bundle arrives but has no entry of its own name, so area 2 gets past the bundle and
        // fails at the resource.
        Server.Add("area/empty", ("other.xml", Encoding.UTF8.GetBytes("<Part/>")));
        Server.Add("area/area12", ("x.xml", Encoding.UTF8.GetBytes("<Part/>")));
        Open();
        Fetch(4, null, [.. Server.Catalogue.bundles!.Keys]);
        MasterDataManager.Instance.Data.areas = new()
        {
            [1] = new() { id = 1, assetbundleName = "bay" }, [2] = new() { id = 2, assetbundleName = "empty" }, [3] = new() { id = 3, assetbundleName = "lost" },
        };
    }

    /// <summary>The line in the log, if any; "{0}" is how it is loaded.</summary>
    [Theory]
    [InlineData(1, "")]
    [InlineData(2, "[AreaResourceCahce] LoadResource{0} Error area/empty.empty")]
    [InlineData(3, "[AreaResourceCahce] LoadAssetBundle{0} Error area/lost")]
    public void What_is_missing_is_named_and_tried_again(int area, string error)
    {
        // Each try must log its error anew, also right after one made the other way.
        foreach (bool isAsync in (bool[])[false, true, false])
        {
            var cache = new AreaCacheData();
            cache.Init(area);
            int errors = 0;
            bool isLoaded;
            if (isAsync)
            {
                Finish(cache.LoadBundleAsync(AssetManager.Instance, () => errors++));
                // The resource needs the bundle, so it is skipped after an error, just as && does
                // in the other branch.
                if (errors == 0) Finish(cache.LoadResourceAsync(AssetManager.Instance, () => errors++));
                isLoaded = errors == 0;
            }
            else
            {
                isLoaded = cache.LoadBundle() && cache.LoadResource();
            }

            Assert.Equal(error.Length == 0, isLoaded);
            if (error.Length > 0) Assert.EndsWith(string.Format(null, error, isAsync ? "Async" : ""), TakeErrors()[^1]);
            else Assert.Equal("bay", cache.AreaPrefab!.Create().Name);
            cache.Destroy();
            Assert.Null(cache.AreaPrefab);
        }
    }

    [Fact]
    public void An_area_without_a_row_has_the_bundle_of_its_number()
    {
        var cache = new AreaCacheData();
        cache.Init(12);
        Assert.True(cache.LoadBundle());
        cache.Destroy();
    }

    private void Finish(System.Collections.IEnumerator steps)
    {
        Routine routine = AssetManager.Instance.StartRoutine(steps);
        Until(() => routine.IsDone);
    }
}
