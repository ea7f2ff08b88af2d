/*
 * Drives the viewer that shows one small figure, through loading, failure, hiding and removal.
 * `Setup` states a wish, loading goes on over later frames, and CurrentStatus tells when it ended
 * in Show or Error. The figure itself stands in a studio outside the viewer's own object, which is
 * why the tests search the scene roots for it. The studio has to be switched off and removed along
 * with the viewer.
 */
namespace Velmo.Client.Tests;

public class SkeletonViewerTests : FigureTest
{
    private readonly UIPartsSkeletonCharacterViewer viewer;

    public SkeletonViewerTests()
    {
        SceneObject canvas = Templates.Create(nameof(ScreenManager));
        viewer = Templates.Create<UIPartsSkeletonCharacterViewer>(canvas);
        viewer.Initialize();
        // A new hash makes the cached copies outdated, so these three must be requested again,
        // while the base model and empty still come from the cache.
        foreach (string name in (string[])["chr_001", "chr_002", "torn"]) Server.Catalogue.bundles!["area_sd/" + name].hash = "2";
        Open();
    }

    /// <summary>
    /// Single also checks that there is exactly one studio.
    /// </summary>
    private SkeletonModelCharacter? Model => All<SkeletonRenderStudio>().Single().Model;

    [Fact]
    public void Of_several_wishes_the_last_is_shown()
    {
        viewer.ModelFlip = true;
        viewer.Setup(1, "area_sd/chr_001");
        // The first wish is already loading when these arrive. Each replaces the one before it, so
        // only the last is taken up afterwards.
        foreach (string other in (string[])["area_sd/torn", "area_sd/empty", "area_sd/chr_002"]) viewer.Setup(2, other);
        // A new wish turns the figure back to its normal side.
        Assert.False(viewer.ModelFlip);
        Until(() => viewer.CurrentStatus == ViewerStatus.Show);

        // torn is outdated in the cache and would appear here if it had been loaded; it was
        // skipped.
        Assert.Equal(["area_sd/chr_001", "area_sd/chr_002"], Server.Asked);
        Assert.Equal((6, "n_general_wait_01_f"), (PictureWidth(Model!), Model!.GetCurrentAnimation(0)!.Name));
        viewer.ChangeMotion("m_normal_walk01_f", true, null);
        viewer.ModelFlip = true;
        Assert.Equal(("m_normal_walk01_f", true), (Model.GetCurrentAnimation(0)!.Name, Model.FlipX));
    }

    [Fact]
    public void After_a_failure_the_next_wish_starts_anew()
    {
        viewer.Setup(1, "area_sd/torn");
        Until(() => viewer.CurrentStatus == ViewerStatus.Error);
        viewer.Setup(1, "area_sd/torn");
        Until(() => viewer.CurrentStatus == ViewerStatus.Error);
        // Each attempt logs two errors, so four show that the second wish was really tried again
        // and not answered from the first failure.
        Assert.Equal(4, TakeErrors().Length);
        viewer.Setup(1, "");
        Assert.Equal(ViewerStatus.Error, viewer.CurrentStatus);
        viewer.Setup(1, "area_sd/chr_001");
        Until(() => viewer.CurrentStatus == ViewerStatus.Show);
    }

    [Fact]
    public void A_hidden_viewer_paints_nobody_but_loads_on()
    {
        viewer.SceneObject.SetActive(false);
        SceneObject studio = All<SkeletonRenderStudio>().Single().SceneObject;
        foreach (string name in (string[])["area_sd/chr_001", "area_sd/chr_002"])
        {
            viewer.Setup(1, name);
            // The studio is needed while loading, even though nobody sees it, and is switched off
            // as soon as the figure is ready.
            Assert.True(studio.ActiveSelf);
            Until(() => viewer.CurrentStatus == ViewerStatus.Show);
            Assert.False(studio.ActiveSelf);
        }

        viewer.SceneObject.SetActive(true);
        Step(20);
        Assert.Equal((true, 1f), (studio.ActiveSelf, viewer.GetComponentInChildren<CanvasGroup>()!.Alpha));
    }

    /// <summary>
    /// The numbers of frames stop the loading at different stages, from before the first step to
    /// long after the start.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(5)]
    [InlineData(100)]
    public void Whoever_leaves_in_the_middle_leaves_nothing_behind(int frames)
    {
        viewer.Setup(1, "area_sd/chr_001");
        Step(frames);
        viewer.SceneObject.Destroy();
        // Loading that is still under way has to run out first, since it could create something
        // after the viewer is gone.
        Until(() => !AssetManager.Instance.IsActive);
        Step(5);
        Assert.Empty(All<SkeletonRenderStudio>());
        // The shared base model may stay in the cache; copies made for the viewer may not.
        Assert.DoesNotContain(All<SkeletonModelCharacter>(), static model => model.SceneObject.Name != SkeletonModelCharacter.BaseModelName);
        foreach (string bundle in Server.Catalogue.bundles!.Keys) Assert.False(AssetManager.Instance.Exists(bundle), bundle);
    }

    /// <summary>
    /// Goes through all roots and includes inactive objects, so a studio that is merely switched
    /// off is found too.
    /// </summary>
    private List<T> All<T>() where T : Component => [.. Game.Scenes.Roots.SelectMany(static root => root.GetComponentsInChildren<T>(includeInactive: true))];
}
