/*
 * Builds skeleton models from the paper figures and checks colour, sorting, pausing, callbacks and
 * copying. A model is built from loaded cache data, can be duplicated, and a copy can then take
 * the pictures and animations of another person. Animations run on numbered tracks and move on
 * with the game's steps, so the tests step far enough to pass their half second.
 */
namespace Velmo.Client.Tests;

public class SkeletonModelTests : FigureTest
{
    [Fact]
    public void Colours_and_order_are_those_of_the_town()
    {
        var model = new SceneObject("figure").AddComponent<SkeletonModelCharacter>();
        (model.BaseColor, model.MultiplicationColor) = (new Color(1, 0.5f, 1), new Color(0.5f, 0.5f, 0.5f));
        (model.SortingOrder, model.OrderInLayerOffset, model.SortingLayerName) = (3, 10, "AreaObject");
        // Colours and sorting were set before building, so the build has to apply them to the new
        // skeleton and renderer.
        model.BuildFromCharacterCacheData(Load("base_model"), isCacheJson: false);

        // The two colours are multiplied channel by channel: 1 x 0.5, 0.5 x 0.5, 1 x 0.5. The
        // sorting order below is a sum, 3 + 10 = 13.
        Assert.Equal(new Color(0.5f, 0.25f, 0.5f), model.Skeleton!.Color);
        Renderer renderer = model.GetComponent<SkeletonRenderer>()!;
        Assert.Equal((13, SortingLayers.Find("AreaObject")), (renderer.SortingOrder, renderer.SortingLayer));
        Assert.Equal(new Vector3(0.475f, 0.475f, 1), model.Transform.LocalScale);

        var fader = model.SceneObject.AddComponent<ColorFader>();
        fader.Blend = ColorFader.BlendType.Mul;
        fader.Rebuild();
        // In multiplying mode the fader writes to MultiplicationColor, and an alpha of 0 there
        // makes the skeleton transparent.
        fader.Set(Color.Clear);
        Assert.Equal((Color.Clear, 0), (model.MultiplicationColor, model.Skeleton.Color.A));
    }

    [Fact]
    public void One_resume_ends_any_number_of_pauses()
    {
        SkeletonModelCharacter model = Build();
        model.AnimationTimeScale = 0.7f;
        model.PauseAnimation();
        // Pauses are not counted. The second must not store the 0 set by the first as the speed to
        // return to, or 0.7 would be lost.
        model.PauseAnimation();
        Assert.Equal(0, model.AnimationTimeScale);
        // A change during the pause still takes the new pose, although time stands still.
        model.ChangeAnimation("m_normal_walk01_f", true, null, 0);
        Step();
        model.Pose();
        Assert.Equal(0.5f, model.Skeleton!.Bones[1].M12, 0.001f); // the sine of 30 degrees

        model.ResumeAnimation();
        Assert.Equal((0.7f, false), (model.AnimationTimeScale, model.IsPause));
    }

    [Fact]
    public void The_newest_change_hears_the_ends_of_all_tracks()
    {
        List<string> heard = [];
        SkeletonModelCharacter model = Build();
        model.ChangeAnimation("m_normal_walk01_f", false, _ => heard.Add("first"), 0);
        // This callback replaces the first for both tracks, so "first" is not heard and the end of
        // walking on track 0 arrives here.
        model.ChangeAnimation(1, "n_general_wait_01_f", false, entry => heard.Add(entry.Animation.Name), 0);
        // An unknown animation gives null and leaves the callback as it is.
        Assert.Null(model.ChangeAnimation("fly", true, null, 0));
        Step(40);
        Assert.Equal(["m_normal_walk01_f", "n_general_wait_01_f"], heard);
    }

    [Fact]
    public void A_copy_becomes_somebody_else_and_leaves_all_others_as_they_were()
    {
        SkeletonModelCharacter first = Build(), second = first.Duplicate("second", null), third = first.Duplicate("third", null);
        int ends = 0;
        second.BuildTextureFromCharacterCacheData(Load("chr_001"), new Vector2(9));
        third.BuildTextureFromCharacterCacheData(Load("chr_002"), new Vector2(9));

        Assert.Equal((8, 4, 6), (PictureWidth(first), PictureWidth(second), PictureWidth(third)));
        Assert.Equal(new Vector3(0.475f, 0.475f, 1), second.Transform.LocalScale);
        // The second figure received its own waiting animation from its pack. Walking is not in
        // the pack and remains the same object that the first one uses.
        Assert.NotSame(first.FindAnimation("n_general_wait_01_f"), second.FindAnimation("n_general_wait_01_f"));
        Assert.Same(first.FindAnimation("m_normal_walk01_f"), second.FindAnimation("m_normal_walk01_f"));

        second.ChangeAnimation("n_general_wait_01_f", false, _ => ends++, 0);
        Step(40);
        // The animation taken from the pack must report its end to the copy just once.
        Assert.Equal(1, ends);
    }

    [Fact]
    public void A_damaged_pack_is_named_and_the_figure_stays()
    {
        SkeletonModelCharacter model = Build();
        // These two bytes are not a readable pack. The error names the asset, and the animations
        // already there must survive.
        model.AddAnimationData(new TextAsset("dances", [3, 200]));
        Assert.StartsWith("dances: ", Assert.Single(TakeErrors()));
        Assert.NotNull(model.FindAnimation("m_normal_walk01_f"));
    }
}
