/*
 * Builds a LiveSpriteButton from a small template and works it with a pointer through the engine's
 * input. Each case is played twice: before CalculateBounds no press may click, and afterwards only
 * one that starts and ends on the button.
 */
namespace Velmo.Client.Tests;

/// <summary>A button of 2 × 1 units in the middle of a field that is 10 units high.</summary>
public sealed class LiveSpriteButtonTests : ClientTest
{
    /// <summary>
    /// The button reaches 1 unit to the sides and 0.5 up and down, so 1.1 across or 0.6 up is just
    /// outside. The third case starts inside and lets go outside, which must not click.
    /// </summary>
    [Theory]
    [InlineData(0.9f, 0.4f, -0.9f, 1)]
    [InlineData(1.1f, 0.4f, 0f, 0)]
    [InlineData(0.9f, 0.4f, 1.1f, 0)]
    [InlineData(0f, 0.6f, 0f, 0)]
    public void A_press_begins_and_ends_on_the_button(float pressX, float pressY, float releaseX, int clicks)
    {
        var library = new TemplateLibrary();
        library.AddAll(typeof(LiveSpriteButton).Assembly);
        library.Add("SpriteButton.xml", "<Part class='LiveSpriteButton'><SpriteRenderer name='spriteRenderer'/></Part>");
        SceneObject made = library.Create("SpriteButton");
        made.GetComponentInChildren<SpriteRenderer>()!.Sprite = new Sprite(new Texture(200, 100));
        var camera = new SceneObject("camera").AddComponent<Camera>();
        int clicked = 0;
        LiveSpriteButton button = made.GetComponent<LiveSpriteButton>()!;
        button.Setup(() => clicked++);

        Press(camera, new Vector2(pressX, pressY), new Vector2(releaseX, pressY));
        Assert.Equal(0, clicked);
        button.CalculateBounds(camera);
        // The display gets its size after the bounds were calculated, and Press asks the camera
        // for its pixels anew, so the bounds have to hold for this size too.
        Game.Display.SetSize(1440, 1080);
        Step();
        Press(camera, new Vector2(pressX, pressY), new Vector2(releaseX, pressY));
        Assert.Equal(clicks, clicked);
    }

    /// <summary>
    /// A step after each action gives the press, the move and the release a frame of their own.
    /// </summary>
    private void Press(Camera camera, Vector2 from, Vector2 to)
    {
        Game.Devices.Press(Pixel(from));
        Step();
        Game.Devices.Move(Pixel(to));
        Step();
        Game.Devices.Release();
        Step();

        Vector2 Pixel(Vector2 place) => camera.WorldToScreen(new Vector3(place, 0)).AsVector2();
    }
}
