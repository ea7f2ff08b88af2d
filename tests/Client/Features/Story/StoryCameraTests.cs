namespace Velmo.Client.Tests;

/// <summary>How a whole story looks at once.</summary>
public class StoryCameraTests : ClientTest
{
    public StoryCameraTests() => Camera = Templates.Create<ScenarioStudio>().StudioCamera;

    private ScenarioStudioCamera Camera { get; }

    private ScenarioPostEffector Effector => Camera.GetComponent<ScenarioPostEffector>()!;

    [Fact]
    public void A_blur_works_on_half_the_size_and_grows_with_each_iteration()
    {
        RenderTexturePool pool = GameLoop.Current.Graphics.Temporaries;
        RenderTexture[] halves = [pool.Rent(960, 540), pool.Rent(960, 540)];
        foreach (RenderTexture half in halves) pool.Return(half);
        Step(50);
        foreach ((int iterations, float size) in ((int, float)[])[(1, 1), (2, 1.6f), (3, 2.2f)])
        {
            Camera.AttachBlur(iterations, 0.6f, 2);
            Camera.Camera.ImageEffect!(new RenderTexture(1920, 1080), null);
            Assert.Equal(size, Effector.BlurMaterial.Values.Float("_BlurSize"), 0.001f);
        }

        Step(30); // What nobody had used again would be gone now.
        Assert.All(halves, static half => Assert.False(half.IsDestroyed));
    }

    [Theory]
    [InlineData(0.5, 2.25, 0)]
    [InlineData(2, 1.225, 1.225)]
    public void A_blur_comes_and_goes_with_time_and_its_end_is_told(float seconds, float blurred, float atLast)
    {
        int ends = 0;
        Camera.BlurFadeOut(seconds, () => ends++);
        Step((int)(seconds * 60) + 2);
        Assert.Equal((1, true), (ends, Effector.Enabled));
        Assert.Equal(blurred, Effector.BlurSpread, 0.01f);
        Camera.BlurFadeIn(seconds, () => ends++);
        Assert.Equal(3, Effector.BlurSpread);
        Step((int)(seconds * 60) + 2);
        Assert.Equal((2, false), (ends, Effector.Enabled));
        Assert.Equal(Math.Max(0.2f, atLast), Effector.BlurSpread, 0.01f);
    }

    [Fact]
    public void Without_an_effect_the_town_shows_through_as_before()
    {
        (ClearMode, bool) Now() => (Camera.Camera.ClearMode, Camera.Camera.ImageEffect is null);
        Assert.Equal((ClearMode.DepthOnly, true), Now());
        Camera.AttachBlur(3, 0.6f, 2);
        Camera.AttachEffect(ScenarioStudioCamera.EffectType.Flashback);
        Assert.Equal(ScenarioPostEffector.EffectType.Color, Effector.Type);
        Assert.Equal((ClearMode.Color, false), Now());
        Camera.DetachEffect();
        Assert.Equal((ClearMode.DepthOnly, true), Now());
    }
}
