/*
 * Tries a group of toggles, a slider and an input field, through fingers and typed text as well as
 * by code. Each test builds its control, collects what its events or sounds tell, and compares the
 * whole list, so that an event too many fails as surely as a missing one.
 */
namespace Velmo.Client.Tests;

public class CustomControlsTests : WidgetTest
{
    [Fact]
    public void Of_a_row_of_toggles_one_is_chosen()
    {
        CustomToggle[] toggles = [.. Enumerable.Range(0, 3).Select(i => Add<CustomToggle>(new Rect(i * 200 - 50, -50, 100, 100), prepare: it => it.SE = SeType.Decide))];
        CustomIndexToggleGroup group = Add<CustomIndexToggleGroup>(default, prepare: it => it.IndexToggles = toggles);
        List<int> chosen = [];
        group.OnSelectedIndexChanged += chosen.Add;

        group.InitializeSelectIndex(1);
        // Three toggles have the indexes 0 to 2, so 7 is ignored: no event, and 1 stays chosen.
        group.SelectedIndex = 7;
        Assert.Equal([1], chosen);

        // The toggles stand around x = 0, 200 and 400. The first tap hits the one already chosen
        // and tells nothing; the second moves the choice to 2. Both taps and the changes by code
        // make one sound together.
        Do("press 200 0, release, press 400 0, release");
        Assert.Equal([1, 2], chosen);
        Assert.Equal(toggles[2], Assert.Single(toggles, it => it.IsOn));
        Assert.Equal(toggles[2], group.SelectedToggle);
        Assert.Single(Sounds);
    }

    [Fact]
    public void A_slider_sounds_up_and_down()
    {
        // The starting value of 0.5 is given in prepare and must make no sound; the sounds come
        // from the steps to 0.7 and 0.2.
        CustomSlider slider = Add<CustomSlider>(default, prepare: it => (it.IsUseExtension, it.Value) = (true, 0.5f));
        slider.Value = 0.7f;
        slider.Value = 0.2f;
        Assert.Equal(["SE_UI_GAUGE_SLIDER_UP", "SE_UI_GAUGE_SLIDER_DOWN"], Sounds);
    }

    [Fact]
    public void A_field_takes_no_emoji_and_shows_tags_as_they_were_typed()
    {
        CustomInputField field = Make<CustomInputField>();
        List<string> written = [];
        field.OnEndEditSuccess += written.Add;
        // The end of an edit passes through OnEndEdit, which decides whether OnEndEditSuccess is
        // raised.
        field.OnEditEnded.Add(field.OnEndEdit);
        Do("press 0 0, release");
        Assert.True(field.IsEditing);

        Game.Devices.Type("<size=300>🎵港");
        Step();
        Assert.Equal("<size=300>港", field.Content);
        Assert.Equal(("<size=300>港", false), (field.Label!.Content, field.Label.HasMarkup));

        field.EndEdit();
        field.CharacterLimit = 3;
        // Four characters exceed the limit of 3, so this text is refused and the list keeps its
        // one entry.
        field.OnEndEdit("four");
        Assert.Equal(["<size=300>港"], written);
    }
}
