/*
 * Checks four unrelated small widgets: a sprite anchored to a screen edge, an image that finds its
 * sprite by name, a tab list centred by padding and an input field that rejects empty text. The
 * tests that depend on a camera or a ScreenManager create it before the widget is used.
 */
namespace Velmo.Client.Tests;

public class SmallWidgetTests : WidgetTest
{
    /// <summary>
    /// Half the height is 5, so half the width is 5 × 1080 / 1920 = 2.8125. The anchor sets x and y
    /// and must leave the depth of 3 alone.
    /// </summary>
    [Theory]
    [InlineData(SpriteAnchor.VerticalAnchor.Bottom, SpriteAnchor.HoraizontalAnchor.Right, 2.8125f, -5)]
    [InlineData(SpriteAnchor.VerticalAnchor.Top, SpriteAnchor.HoraizontalAnchor.Left, -2.8125f, 5)]
    [InlineData(SpriteAnchor.VerticalAnchor.Middle, SpriteAnchor.HoraizontalAnchor.Center, 0, 0)]
    public void A_sprite_keeps_to_its_edge_of_the_screen(SpriteAnchor.VerticalAnchor vertical, SpriteAnchor.HoraizontalAnchor horizontal, float x, float y)
    {
        Game.Display.SetSize(1080, 1920);
        new SceneObject("camera").AddComponent<Camera>().HalfHeight = 5;
        SpriteAnchor anchor = new SceneObject("sprite").AddComponent<SpriteAnchor>();
        (anchor.Vertical, anchor.Horaizontal) = (vertical, horizontal);
        anchor.Transform.LocalPosition = new Vector3(0, 0, 3);

        Step();

        Assert.Equal(new Vector3(x, y, 3), anchor.Transform.LocalPosition);
    }

    [Fact]
    public void An_image_takes_its_sprite_by_name()
    {
        AtlasImage image = Add<AtlasImage>(default);
        // A name set before the atlas is remembered without an error and resolved once the atlas
        // arrives. A name the atlas lacks gives a null sprite and one error.
        image.SpriteName = "circle_18_gn";
        Assert.Equal(("circle_18_gn", null), (image.SpriteName, image.Sprite));

        image.Atlas = Resources.Load<SpriteAtlas>("UI/Interface");
        Assert.Equal("circle_18_gn", image.Sprite!.Name);

        image.SpriteName = "screen_name_missing";
        Assert.Null(image.Sprite);
        Assert.Single(TakeErrors());
    }

    /// <summary>
    /// Both rows fit (1080 - 112 × count) / 2: five tabs give 260 and ten give -20. The padding may
    /// go below zero, so a list that is too tall still stays centred.
    /// </summary>
    [Theory]
    [InlineData(5, 260)]
    [InlineData(10, -20)]
    public void Tabs_stand_in_the_middle_of_the_screens_height(int count, float padding)
    {
        Templates.Create<ScreenManager>();
        UIPartsTabList tabs = Make<UIPartsTabList>();

        tabs.SetupMiddleAlign(count);

        Assert.Equal(padding, tabs.ListView.Padding.Top);
    }

    [Fact]
    public void A_field_that_was_left_empty_says_so()
    {
        ScreenManager manager = Templates.Create<ScreenManager>();
        CustomInputField field = Make<CustomInputField>();
        int read = 0;
        field.OnEndEditErrorDialogOnClickOK += () => read++;

        field.OnEndEdit("");
        // The dialog is given twenty steps before it is searched for and its OK button is called.
        Step(20);
        manager.GetComponentInChildren<Common1ButtonDialog>()!.OnClickOK();

        Assert.Equal(1, read);
    }
}
