/*
 * Runs screen transitions side by side, each in and out without end. Run plays one
 * ScreenInOutAnimBase and passes itself, with the direction turned, as the callback of Play; Slide
 * wraps it for the four sides. Wipe gets the same effect from two local functions that name each
 * other as callback, as TextureWipeController has separate calls for out and in.
 */
namespace Velmo;

/// <summary>Every way in which a screen comes and goes.</summary>
public sealed class TransitionsPage : GalleryPage
{
    private static readonly Vector2 Stage = new(416, 312);

    protected override void OnFirstFrame()
    {
        Time.TimeScale = 0.1f;
        Slide("left", new Vector3(-Stage.X, 0, 0));
        Slide("right", new Vector3(Stage.X, 0, 0));
        Slide("top", new Vector3(0, Stage.Y, 0));
        Slide("bottom", new Vector3(0, -Stage.Y, 0));
        Run<ScreenAlphaInOut>("alpha", (it, from, to) => it.SetValue(from, to));
        Run<ScreenScaleInOut>("scale", (it, from, to) => it.SetVector(new Vector3(from), new Vector3(to)));
        Run<ScreenMaskInOut>("mask", (it, from, to) =>
        {
            it.Setup(it.SceneObject, NoteMask.Rings, new Rect(0, 0, 1, 1));
            it.SetValue(from, to);
        });
        Wipe();
    }

    /// <summary>
    /// TimeScale is global, so without this the game would stay at a tenth of its speed after the
    /// page.
    /// </summary>
    protected override void OnDestroyed() => Time.TimeScale = 1;

    /// <summary>
    /// At 0 the screen lies at outside, at 1 in its place: for "left", x goes from -416 to 0.
    /// </summary>
    private void Slide(string stage, Vector3 outside) =>
        Run<ScreenSlideInOut>(stage, (it, from, to) => it.SetVector(outside * (1 - from), outside * (1 - to)));

    /// <summary>In and out for ever. The values go from 0, not there, to 1, in full view.</summary>
    private void Run<T>(string stage, Action<T, float, float> set, bool isIn = true) where T : ScreenInOutAnimBase, new()
    {
        SceneObject screen = SceneObject.FindDeep(stage)!.FindDeep("screen")!;
        // Later rounds find the component here instead of adding another.
        T transition = screen.GetComponent<T>() ?? screen.AddComponent<T>();
        transition.Setup(screen);
        set(transition, isIn ? 0 : 1, isIn ? 1 : 0);
        transition.Play(() => Run(stage, set, !isIn));
    }

    private void Wipe()
    {
        SceneObject light = new("light", SceneObject.FindDeep("wipe")!.FindDeep("screen"), isRect: true);
        light.AddComponent<UI.CustomRawImage>().IsHitTarget = false;
        TextureWipeController wipe = light.AddComponent<TextureWipeController>();
        wipe.SetColor(new Color(1, 0.33f, 0.6f));
        // 416 / 1920 is about 0.217, which shrinks a width of 1920 to that of the stage.
        wipe.Transform.LocalScale = new Vector3(Stage.X / 1920);
        Out();

        void Out() => wipe.FadeOut(0.3f, new Vector2(300, 100), In);
        void In() => wipe.FadeIn(0.3f, new Vector2(300, 100), Out);
    }
}
