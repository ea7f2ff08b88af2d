/*
 * Checks how the screen manager shows, fades and hides its background, and how a background
 * picture is scaled to the window. Each fade test hands in callbacks from Tell, moves the game on
 * with Step and then compares the list told, which keeps the outcomes in order.
 */
namespace Velmo.Client.Tests;

public class BackgroundTests : ScreenTest
{
    private readonly List<string> told = [];

    [Fact]
    public void The_background_tells_when_it_is_there_and_when_it_has_gone()
    {
        Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common, Tell("show"));
        Assert.Equal(ScreenLayerBackground.BackgroundType.Common, Manager.GetCurrentBackgroundType());
        Step(40);
        Assert.Equal(["show Completed"], told);

        Manager.HideBackground(Tell("hide"));
        Step(40);
        // The count is still 2 in all, one entry for each call, so the hiding reported once and
        // the screen has left the active ones.
        Assert.Equal((2, false), (told.Count, Manager.IsActiveScreen(MenuScreenType.Background)));
        // Hiding when nothing is shown must not call back, so "nothing" never turns up in the list
        // below.
        Manager.HideBackground(Tell("nothing"));
        Step(40);
        Assert.Equal(["show Completed", "hide Completed"], told);
    }

    [Fact]
    public void Shown_again_while_it_fades_it_stays()
    {
        Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        Step(40);
        Manager.HideBackground(Tell("hide"));
        // Ten steps end within the fade, as the "Interrupted" below proves; after 40 it would be
        // over.
        Step(10);
        Manager.ShowBackground(Tell("show"));
        Step(60);
        Assert.Equal(["hide Interrupted", "show Completed"], told);
        Assert.True(Manager.IsActiveScreen(MenuScreenType.Background));
    }

    [Fact]
    public void A_picture_that_cannot_be_had_leaves_everything_as_it_was()
    {
        Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        Step(40);
        Manager.ShowBackground(ScreenLayerBackground.BackgroundType.LiveResult, Tell("show"));
        Step(60);
        Assert.Empty(told);
        Assert.Equal(1, Manager.SceneObject.GetComponentInChildren<CommonBackground>()!.SceneObject.GetComponentInChildren<CanvasGroup>()!.Alpha);
        Assert.NotEmpty(TakeErrors());
    }

    [Theory]
    [InlineData(1920, 1080, 1)]
    [InlineData(2560, 1080, 2560 / 2338f)]
    public void Pictures_grow_with_a_wide_window(int width, int height, float scale)
    {
        Game.Display.SetSize(width, height);
        Step();
        var picture = new SceneObject("picture", Manager.SceneObject, isRect: true);
        picture.AddComponent<UIBackgroundImageAdjustor>();
        Assert.Equal((new Vector2(2338, 1440), scale), (((RectTransform)picture.Transform).Size, picture.Transform.LocalScale.X));
    }

    private Action<CrossFader.FinishedStatus> Tell(string what) => status => told.Add($"{what} {status}");
}
