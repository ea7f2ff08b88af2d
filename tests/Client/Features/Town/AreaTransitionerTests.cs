/*
 * Checks the covers drawn over the town while one area gives way to another: their duration, which
 * parts stay switched on and where the zoom is centred. Each test starts FadeOut or FadeIn on one
 * transitioner and counts frames. Callbacks raise a shared counter, and Active names the children
 * that are switched on, which is how the tests see what covers the town.
 */
namespace Velmo.Client.Tests;

public class AreaTransitionerTests : ScreenTest
{
    private readonly AreaTransitioner transitioner;
    /// <summary>
    /// Counts the callbacks of both directions together, so after a full change of place it stands
    /// at 2.
    /// </summary>
    private int finished;

    public AreaTransitionerTests() =>
        transitioner = Templates.Create<AreaTransitioner>(Manager.GetLayerObject(DisplayLayerType.Layer_BG));

    /// <summary>Seconds until the town is covered and until it is to be seen again, and what is switched on in between and afterwards.</summary>
    [Theory]
    [InlineData(AreaTransitioner.TransitionType.TextureWipe, 0.5, "cover textureWipeController", 0.5, "")]
    [InlineData(AreaTransitioner.TransitionType.TextureZoom, 0.5, "textureZoomFader", 9.43, "textureZoomFader")]
    [InlineData(AreaTransitioner.TransitionType.Velmo, 1.05, "cover velmoTransitionController", 1.5, "velmoTransitionController")]
    [InlineData(AreaTransitioner.TransitionType.VelmoSimple, 1.25, "cover velmoTransitionController", 1, "velmoTransitionController")]
    public void Five_ways_lead_to_another_place(AreaTransitioner.TransitionType type, double outSeconds, string covered, double inSeconds, string after)
    {
        transitioner.FadeOut(type, Vector2.Zero, () => finished++);
        StepUntilFinished(outSeconds, 1);
        Assert.Equal((covered, type), (Active(), transitioner.CurrentTransitionType));

        transitioner.FadeIn(type, Vector2.Zero, () => finished++);
        StepUntilFinished(inSeconds, 2);
        Assert.Equal(after, Active());
    }

    [Fact]
    public void At_once_nothing_fades()
    {
        transitioner.FadeOut(AreaTransitioner.TransitionType.Immediately, Vector2.Zero, () => finished++);
        transitioner.FadeIn(AreaTransitioner.TransitionType.Immediately, Vector2.Zero, () => finished++);
        Step(10);
        // Both calls hand over a callback, yet the counter ends at 1 even after ten more frames.
        Assert.Equal((1, "velmoTransitionController"), (finished, Active()));
    }

    [Theory]
    [InlineData(AreaTransitioner.TransitionType.TextureWipe, "cover textureWipeController")]
    [InlineData(AreaTransitioner.TransitionType.TextureZoom, "textureZoomFader")]
    public void Whoever_goes_on_at_once_sees_the_next_cover_whole(AreaTransitioner.TransitionType type, string covered)
    {
        transitioner.FadeOut(type, Vector2.Zero, null);
        Step(40);
        // Cut off after 20 frames. The wipe would need 30, so its end would fall ten frames into
        // the next FadeOut and must not switch the cover off there.
        transitioner.FadeIn(type, Vector2.Zero, null);
        Step(20);
        transitioner.FadeOut(type, Vector2.Zero, null);
        Step(20);
        Assert.NotEqual("", Active());
        Step(20);
        // Forty frames after the second FadeOut the cover is complete and opaque, as if nothing
        // had been interrupted.
        Assert.Equal((covered, 1), (Active(), transitioner.GetComponentInChildren<CustomRawImage>()!.Color.A));
    }

    /// <summary>Where the picture is tapped it stays, however large it grows.</summary>
    [Theory]
    [InlineData(0, 0, 0.5f, 0.5f)]
    [InlineData(480, -270, 0.75f, 0.25f)]
    [InlineData(2000, 900, 1, 1)]
    public void One_walks_towards_the_place(float x, float y, float pivotX, float pivotY)
    {
        // The pivot is the place as a share of 1920 by 1080, counted from the corner: 480 / 1920 +
        // 0.5 = 0.75 and -270 / 1080 + 0.5 = 0.25. Places outside the screen are held at 1.
        transitioner.FadeOut(AreaTransitioner.TransitionType.TextureZoom, new Vector2(x, y), null);
        Step(30);
        var place = (RectTransform)transitioner.SceneObject.FindByPath("textureZoomFader")!.Transform;
        Assert.Equal(new Vector2(pivotX, pivotY), place.Pivot);
        // Moving a pivot alone would shift the picture; the position makes up for it by the same
        // share of the size.
        Assert.Equal(new Vector2(pivotX - 0.5f, pivotY - 0.5f) * new Vector2(1920, 1080), place.AnchoredPosition);
        Assert.Equal(1.1f, place.LocalScale.X, 0.01f);
    }

    /// <summary>
    /// Allows from two frames early to five late. For 0.5 s nothing may be finished after 28
    /// frames, and it must be after 35.
    /// </summary>
    private void StepUntilFinished(double seconds, int count)
    {
        Step((int)(seconds * 60) - 2);
        Assert.Equal(count - 1, finished);
        Step(7);
        Assert.Equal(count, finished);
    }

    /// <summary>
    /// Looks at direct children only and sorts their names, so the expected text does not depend on
    /// their order in the template.
    /// </summary>
    private string Active() => string.Join(' ', transitioner.SceneObject.Children.Where(static it => it.ActiveSelf).Select(static it => it.Name).Order());
}
