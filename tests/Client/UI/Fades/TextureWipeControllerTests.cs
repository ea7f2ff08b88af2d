/*
 * Checks that a wipe fits its square to the present window when it fades out, and reports its end
 * once.
 */
namespace Velmo.Client.Tests;

public class TextureWipeControllerTests : ScreenTest
{
    [Fact]
    public void It_covers_the_canvas_as_the_window_is_now()
    {
        SceneObject light = new("light", Manager.SceneObject, isRect: true);
        light.AddComponent<CustomRawImage>();
        TextureWipeController wipe = light.AddComponent<TextureWipeController>();
        RectTransform place = (RectTransform)light.Transform;
        Assert.Equal(new Vector2(1984), place.Size);

        int finished = 0;
        Game.Display.SetSize(2400, 1080);
        Step();
        wipe.FadeOut(0.3f, new Vector2(992, 0), () => finished++);
        // 64 more than the new window width of 2400.
        Assert.Equal(new Vector2(2464), place.Size);
        // 0.3 s are 18 steps, so 17 are too few and 20 enough.
        Step(17);
        Assert.Equal(0, finished);
        Step(3);
        Assert.Equal(1, finished);
    }
}
