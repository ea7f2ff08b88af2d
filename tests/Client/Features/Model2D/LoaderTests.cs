/*
 * Checks how models and motions are loaded from bundles on disk and let go again. The tests
 * remove, damage or replace files of the paper person before a loader reads them, then look at the
 * loader's status, the errors and whether a person can be made. Others check who keeps a bundle
 * open: loaders of the same bundle share it, and it closes with the last of them, also when a load
 * is broken off.
 */
using System.Collections;

namespace Velmo.Client.Tests;

public class LoaderTests : Model2DTest
{
    [Theory]
    [InlineData("paper.png", Model2DLoaderStatus.Success, "LoadTexture Error:paper.png")]
    [InlineData("paper.json", Model2DLoaderStatus.Success, "LoadPhysics Error:paper.json")]
    [InlineData("paper.puppet", Model2DLoaderStatus.Error, "LoadModel Error:paper.puppet")]
    [InlineData("BuildModelData.asset", Model2DLoaderStatus.Error, "Load Model2D BuildData Error:live2d/model/paper")]
    public void A_missing_file_is_named_and_only_what_is_needed_ends_the_load(string file, Model2DLoaderStatus status, string line)
    {
        PaperPerson.Remove(PaperPerson.Model, file);
        foreach (bool isAsync in (bool[])[false, true])
        {
            // The key differs in each round ("False", "True"), so the second one does not get the
            // loader that has already been used.
            Model2DModelLoader loader = Manager.GetModelLoader($"{isAsync}");
            if (isAsync) Run(loader.LoadAssetBundleAsync(PaperPerson.Model));
            else loader.LoadAssetBundle(PaperPerson.Model);
            Assert.Equal(status, loader.Status);
            // Taking the errors here, before a person is made, ties the single message to the load
            // itself.
            Assert.Contains(line, Assert.Single(TakeErrors()));
            ScenarioModel? person = Manager.InstantiateModel<ScenarioModel>(loader);
            Assert.Equal(status == Model2DLoaderStatus.Success, person is not null);
            // Drops what making the person has reported, so the next round counts only its own
            // errors.
            TakeErrors();
            person?.Destroy(immediate: true);
        }
    }

    [Theory]
    [InlineData("paper.puppet", Model2DLoaderStatus.Error)]
    [InlineData("paper.json", Model2DLoaderStatus.Success)]
    [InlineData("BuildModelData.asset", Model2DLoaderStatus.Error)]
    public void A_damaged_file_is_named_and_the_scene_goes_on(string file, Model2DLoaderStatus status)
    {
        // JSON that breaks off after a colon, and no valid puppet either, so one text damages all
        // three kinds of file.
        PaperPerson.Write(PaperPerson.Model, file, "{ \"TextureNames\": ");
        Model2DModelLoader loader = Manager.GetModelLoader("paper");
        loader.LoadAssetBundle(PaperPerson.Model);
        // A person is made before the errors are read, so damage that shows only then is counted
        // too. With status Error there may be none, hence the question mark.
        Manager.InstantiateModel<ScenarioModel>(loader)?.Destroy(immediate: true);
        Assert.Equal(status, loader.Status);
        Assert.Contains(TakeErrors(), line => line.Contains(Path.GetFileNameWithoutExtension(file)) && line.Contains("damaged"));
    }

    [Fact]
    public void Layers_carry_the_words_that_belong_to_them()
    {
        PaperPerson.Record(new Model2DBuildModelData { ModelFileName = "paper.puppet", UserDataFileName = "words.json" });
        // The first entry names a layer that does not exist; it must be passed over without
        // keeping "soft" from its layer.
        PaperPerson.Write(PaperPerson.Model, "words.json", """{"bodies":[{"id":"nobody","value":"lost"},{"id":"body","value":"soft"}]}""");
        Assert.Equal("soft", Make<ScenarioModel>().Model.Pose!.Layers[0].UserData);
    }

    [Fact]
    public void The_last_loader_of_a_bundle_closes_it()
    {
        Model2DModelLoader one = Manager.GetModelLoader("one"), other = Manager.GetModelLoader("other");
        one.LoadAssetBundle(PaperPerson.Model);
        other.LoadAssetBundle(PaperPerson.Model);
        Manager.DestroyModelLoader("one");
        Assert.Null(one.BuildData);
        // The other loader still uses the bundle, so its texture must outlive the first loader.
        Assert.True(other.Textures![0].IsAlive() && AssetManager.Instance.Exists(PaperPerson.Model));
        Manager.DestroyLoader(other);
        Assert.False(AssetManager.Instance.Exists(PaperPerson.Model));
        // The key must be free again: a destroyed loader may not be handed out a second time.
        Assert.NotSame(other, Manager.GetModelLoader("other"));
    }

    /// <summary>After any number of frames of its way.</summary>
    [Fact]
    public void Whoever_leaves_during_a_load_leaves_nothing_behind()
    {
        // Each round breaks off one frame later, from before the first frame to the eleventh, so
        // that every stage of the load is hit.
        for (int frames = 0; frames < 12; frames++)
        {
            Model2DModelLoader loader = Manager.GetModelLoader("paper");
            Manager.StartRoutine(loader.LoadAssetBundleAsync(PaperPerson.Model));
            Step(frames);
            Manager.DestroyLoaderAll();
            // Gives a routine that had not been stopped enough frames to open the bundle after
            // all, which the checks below would notice.
            Step(12);
            Assert.Null(loader.ModelAsset);
            Assert.False(AssetManager.Instance.Exists(PaperPerson.Model));
        }
    }

    [Fact]
    public void Motions_come_with_the_record_or_alone()
    {
        Model2DMotionLoader loader = Manager.GetMotionLoader("paper");
        Run(loader.LoadAssetBundleAsync(PaperPerson.Motion));
        // The record lists six motions; f_joy is kept as a facial and "late" is not recorded, so
        // neither counts.
        Assert.Equal(6, loader.Motions!.Count);
        Assert.All(loader.Motions, motion => Assert.Equal(motion.ClipAssetName, loader.ClipOf(motion)!.Name));
        // The same loader is used again, so the failure must also replace its earlier status.
        loader.LoadAssetBundleSimple("live2d/motion/nobody");
        Assert.Equal(Model2DLoaderStatus.Error, loader.Status);
        Assert.Contains("LoadAssetBundle Error:live2d/motion/nobody", TakeErrors()[^1]);
    }

    /// <summary>
    /// Steps the scene until the routine is done, so the callers can check the result at once.
    /// </summary>
    private void Run(IEnumerator load)
    {
        Routine routine = Manager.StartRoutine(load);
        Until(() => routine.IsDone);
    }
}
