/*
 * Drives a ScenarioModelView through display states, fades, moves and effects, and reads the
 * outcome from its raw image and its transform. The constructor builds a view for character 4 that
 * already appears, so each test starts with a painted picture. Time passes through Step, and 60
 * steps make one second: a move of one second is halfway after 30.
 */
namespace Velmo.Client.Tests;

public class ViewTests : Model2DTest
{
    private readonly ScenarioModelView view;

    public ViewTests()
    {
        SilentSounds.Load();
        ScreenManager manager = Templates.Create<ScreenManager>();
        Step();
        view = Templates.Create<ScenarioModelView>(manager.GetLayerObject(DisplayLayerType.Layer_UI));
        view.SetUp(4, "chr_004", Make<ScenarioModel>());
        view.CurrentDisplayStatus = ScenarioModelView.DisplayStatus.Appear;
    }

    private RawImage Image => view.SceneObject.FindDeep("rawImage")!.GetComponent<RawImage>()!;

    [Fact]
    public void A_person_is_as_high_as_the_screen_or_lies_along_it()
    {
        Assert.Equal((4, new Vector2(1536, 1024)), (view.Model!.Character2dId, Image.RectTransform.Size));
        // 1080 / 1024 = 1.0547, so the picture's 1024 units are stretched to a height of 1080.
        Assert.Equal(1.0547f, Image.Transform.LocalScale.X, 4);
        view.ChangeRenderOrientation(RenderOrientation.Portrait);
        Assert.Equal((1.6875f, 90f), (Image.Transform.LocalScale.X, MathF.Round(Image.Transform.LocalEulerAngles.Z)));
    }

    [Fact]
    public void Only_somebody_who_appears_is_painted()
    {
        Assert.Same(view.Model!.RenderTexture, Image.Texture);
        view.CurrentDisplayStatus = ScenarioModelView.DisplayStatus.NoneAppear;
        // NoneAppear keeps the model rendering; it takes Hide to stop it and to remove the texture
        // from the image.
        Assert.True(view.Model.IsRender && Image.Enabled);
        view.CurrentDisplayStatus = ScenarioModelView.DisplayStatus.Hide;
        Assert.False(view.Model.IsRender || Image.Enabled);
        Assert.Null(Image.Texture);
    }

    [Fact]
    public void Of_two_fades_the_later_one_counts_and_begins_after_its_delay()
    {
        List<string> ended = [];
        view.FadeOpacity(0, 0.5f, () => ended.Add("first"));
        Step(12);
        float before = Image.Color.A;
        view.FadeOpacity(1, 1, 0.5f, () => ended.Add("second"));
        // 12 steps were 0.2 s of the first fade, enough to fall below 0.8. These 28 are 0.47 s,
        // still inside the second fade's delay of 0.5 s, so the opacity must stand still. The next
        // 70 reach 1.63 s, past the end at 1.5 s.
        Step(28);
        Assert.Equal((before, true), (Image.Color.A, before < 0.8f));
        Step(70);
        Assert.Equal((1, "second"), (Image.Color.A, Assert.Single(ended)));

        view.SetAmbientColor(ScenarioModelView.AmbientColorType.Night);
        view.SetOpacity(0.5f);
        Assert.Equal(new Color(0.83f, 0.86f, 0.91f, 0.5f), view.ModelColor);
        // With no duration the colour is set and the callback has run before the call returns. The
        // opacity of 0.5 survives, as this fade changes red, green and blue alone.
        view.FadeColor(1, 1, 1, 0, () => ended.Add("at once"));
        Assert.Equal((Color.White with { A = 0.5f }, "at once"), (view.ModelColor, ended[^1]));
        view.FadeColor(0, 0, 0, 1, () => ended.Add("after the view"));
        view.Destroy(isUnloadAB: true, immediate: true);
        Step(90);
        Assert.Equal("at once", ended[^1]);
    }

    [Fact]
    public void Somebody_moves_from_where_they_are_and_returns_to_where_they_stood()
    {
        var place = (RectTransform)view.Transform;
        view.SetPositionX(100);
        view.BackupPosition();
        view.MoveToSideHorizontal(200, 1, () => Assert.Fail("It was overtaken"));
        view.MoveToSideVertical(60, 1);
        Step(30);
        Assert.Equal(150, view.CurrentPosition.X, 2f);
        // Takes over the horizontal move alone: the vertical one runs on to 60, and the overtaken
        // callback must not run.
        view.MoveToSideHorizontal(0, 0.5f);
        Step(60);
        Assert.Equal(new Vector3(0, 60, 0), view.CurrentPosition);
        view.ShakePosition = new Vector3(5, 0, 0);
        view.RestorePosition();
        // The stored place is (100, 0), and the shake is added on top: 100 + 5.
        Assert.Equal(new Vector2(105, 0), place.AnchoredPosition);
        bool ended = false;
        view.MoveToSideHorizontal(7, 0, () => ended = true);
        Assert.True(ended);
    }

    [Fact]
    public void An_effect_takes_the_place_of_the_one_before_and_leaves_nothing_behind()
    {
        foreach (ScenarioModelView.ModelEffectType type in Enum.GetValues<ScenarioModelView.ModelEffectType>())
        {
            Material? before = Image.Material;
            Model2DEffectBase? effect = view.AttachEffect<Model2DEffectBase>(type);
            Assert.Equal(type, view.CurrentEffectType);
            Assert.Equal(type == ScenarioModelView.ModelEffectType.None, Image.Material is null && effect is null);
            if (effect is not null) Assert.NotSame(before, Image.Material);
            Step(240);
            Assert.Equal(effect is null ? 0 : 1, Image.SceneObject.Components.OfType<Model2DEffectBase>().Count());
        }

        // The effect for Hologram is no Model2DCloudController, so the caller gets null instead of
        // a failed cast.
        Assert.Null(view.AttachEffect<Model2DCloudController>(ScenarioModelView.ModelEffectType.Hologram));
        view.DetachEffect();
        Step();
        Assert.Null(Image.Material);
    }
}
