/*
 * Plays the 2D model viewer with person 4, checks that movement and face can be set apart from
 * each other, then changes to person 13. The first model and its bundle must be gone afterwards,
 * and the new one must be visible.
 */
namespace Velmo.Client.Tests;

public class Model2DViewerTests : ServedTest
{
    [Fact]
    public void A_tap_plays_a_movement_and_another_person_takes_the_first_ones_place()
    {
        StartServerWith(SmallContent.Folder);
        using PlayedGame game = Play(nameof(Model2DViewer), values: new() { ["person"] = "4", ["face"] = "face_joy" });
        game.UntilSeen("w-happy-wave01");
        game.Wait(0.7);
        Assert.Equal(("w-normal-pose01", "face_joy"), (Person(game).CurrentMotionName, Person(game).CurrentFacialName));
        game.Tap("w-happy-wave01");
        // "OFF" clears the face only; the movement tapped just before goes on.
        game.Tap("OFF");
        Assert.Equal(("w-happy-wave01", ""), (Person(game).CurrentMotionName, Person(game).CurrentFacialName));

        Model2D first = Person(game);
        Model2DViewer viewer = game.FindAll<Model2DViewer>().Single();
        viewer.OnChangeFilter("13");
        viewer.OnClickOKModelChangeDialog();
        game.UntilSeen("m-happy-wave01");
        game.Wait(0.7);
        Assert.False(first.IsAlive());
        Assert.True(Person(game).IsRender);
        // An alpha of 1 means that the new person has faded in fully.
        Assert.Equal(1, game.FindAll<ScenarioModelView>().Single().ModelColor.A);
        Assert.False(AssetManager.Instance.Exists("live2d/model/chr_004"));
    }

    private static Model2D Person(PlayedGame game) => game.FindAll<Model2D>().Single();
}
