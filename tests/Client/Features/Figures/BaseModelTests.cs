/*
 * Checks that going to the title scene removes the cached base model of the small figures and
 * closes the stream its skeleton was read from.
 */
namespace Velmo.Client.Tests;

public class BaseModelTests : ServedTest
{
    [Fact]
    public void The_title_frees_the_model_that_all_small_people_share()
    {
        using PlayedGame game = Open("SmallPeople");
        game.Until(() => game.FindAll<UIPartsSkeletonCharacterViewer>().All(static it => it.CurrentStatus == ViewerStatus.Show));
        var model = AssetManager.Instance.GetCacheSceneNode(SkeletonModelCharacter.BaseModelName)!.GetComponent<SkeletonModelCharacter>()!;
        // The stream is fetched beforehand, since the model is gone after the change of scene. A
        // closed MemoryStream answers false to CanRead.
        MemoryStream file = model.SkeletonDataAsset!.BinaryMemoryStream!;

        SceneManager.Instance.RequestScene(SceneManager.Scene.Title);
        game.Until(() => game.Scene == "Title" && !model.IsAlive());
        Assert.False(file.CanRead);
        Assert.Null(AssetManager.Instance.GetCacheSceneNode(SkeletonModelCharacter.BaseModelName));
    }
}
