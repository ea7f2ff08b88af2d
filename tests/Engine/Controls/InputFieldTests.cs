/*
 * Checks a text field from the first click to the last event. Input goes in through Game.Devices,
 * as keys, text and presses in the order they happened, and is worked off by the next Step;
 * several inputs before one step stand for a slow frame. The field writes to its label and reports
 * to "told", whose entries begin with "=" for a change, "submit" or "end". The helpers at the end
 * each queue one kind of input and step once.
 */
namespace Velmo.Engine.Tests.Controls;

public class InputFieldTests : ControlTest
{
    private readonly InputField field;
    private readonly List<string> told = [];

    /// <summary>A field of 400 × 60 in the middle, with room for 400 units of text.</summary>
    public InputFieldTests()
    {
        SceneObject box = Add(Root, "field", new Rect(-200, -30, 400, 60));
        field = box.AddComponent<InputField>();
        SceneObject label = new("label", box, isRect: true);
        ((RectTransform)label.Transform).Stretch();
        field.Label = label.AddComponent<Text>();
        // On one line a text can grow wider than the field, which the test of the long text relies
        // on.
        field.Label.IsWrapped = false;
        field.Placeholder = new SceneObject("hint", box, isRect: true);
        field.OnValueChanged.Add(text => told.Add($"= {text}"));
        field.OnSubmitted.Add(text => told.Add($"submit {text}"));
        field.OnEditEnded.Add(text => told.Add($"end {text}"));
    }

    [Fact]
    public void A_click_opens_it_and_enter_submits()
    {
        // A closed field takes no text.
        Type("x");
        Assert.Equal("", field.Content);
        Do("press 0 0, release");
        Assert.Equal((true, true, true), (field.IsEditing, Input.TextEntry.IsOn, field.Placeholder!.ActiveSelf));
        // These inputs share a frame with the "bble" that follows and must still be taken one
        // after the other: "Pe", then "P", then "Pbble".
        Game.Devices.Type("Pe");
        Game.Devices.KeyDown(Key.Backspace);
        Type("bble");
        Assert.Equal((false, "Pbble"), (field.Placeholder.ActiveSelf, field.Label!.Content));
        Press(Key.Enter);
        Assert.Equal(["= Pe", "= P", "= Pbble", "submit Pbble", "end Pbble"], told);
        Assert.Equal((false, false), (field.IsEditing, Input.TextEntry.IsOn));
    }

    /// <summary>
    /// The click lands 2 units from the left edge, before the "a". When the input is at the keys
    /// the caret goes to the end instead, wherever the click was.
    /// </summary>
    [Theory]
    [InlineData(false, "!ab")]
    [InlineData(true, "ab!")]
    public void A_hand_begins_where_it_clicks_and_a_key_at_the_end(bool isKey, string expected)
    {
        field.Content = "ab";
        Input.AreAtKeys = isKey;
        Do("press -198 0, release");
        Type("!");
        Assert.Equal(expected, field.Content);
    }

    /// <summary>On a slow machine a whole word comes with the key that opens the field.</summary>
    [Fact]
    public void Whatever_was_typed_behind_the_key_that_opens_it_is_written()
    {
        Game.Devices.KeyDown(Key.H, letter: 'h', written: 'h');
        Game.Devices.KeyDown(Key.Enter);
        Game.Devices.KeyDown(Key.H, letter: 'h', written: 'H');
        Game.Devices.KeyDown(Key.O, letter: 'o', written: 'o');
        Game.Devices.KeyDown(Key.Backspace);
        Game.Devices.KeyDown(Key.I, letter: 'i', written: 'i');
        Step();
        // The field opens a step late and is told which key opened it, so that it can take up what
        // came behind that key. The "h" before Enter is left out; "H", "o", Backspace and "i" make
        // "Hi".
        field.BeginEdit(Key.Enter);
        Type("!");
        Assert.Equal((true, "Hi!"), (field.IsEditing, field.Content));
    }

    /// <summary>On a slow machine a whole word comes with the end of the click that opens the field, or with all of it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whatever_was_typed_behind_the_click_that_opens_it_is_written(bool isOneFrame)
    {
        // The "x" comes before the press and must not be written.
        Game.Devices.KeyDown(Key.X, 0.1, letter: 'x', written: 'x');
        Game.Devices.Press(new Vector2(960, 540), 0.2);
        // With this step the press has a frame of its own; without it, press, release, letters and
        // Enter all come in one. The result must be the same.
        if (!isOneFrame) Step();
        Game.Devices.Release(0.3);
        Game.Devices.KeyDown(Key.H, 0.4, letter: 'h', written: 'h');
        Game.Devices.KeyDown(Key.I, 0.5, letter: 'i', written: 'i');
        Game.Devices.KeyDown(Key.Enter, 0.6);
        Step();
        Step();
        Assert.Equal(["= h", "= hi", "submit hi", "end hi"], told);
    }

    [Theory]
    [InlineData("elsewhere", "ab", "end ab")]
    [InlineData("escape", "a", "= a, end a")]
    [InlineData("another", "ab", "end ab")]
    [InlineData("off", "ab", "end ab")]
    public void It_closes_when_something_else_begins(string how, string content, string expected)
    {
        field.Content = "a";
        field.BeginEdit();
        Type("b");
        // Forgets the changes up to here, so that only what closing tells is compared.
        told.Clear();
        switch (how)
        {
            // The field ends 30 above the middle, so a press at 100 is outside it.
            case "elsewhere": Do("press 0 100"); break;
            case "escape":
                // Escape brings back the "a" from before the edit, which is told as a change
                // before the end. The other ways out keep "ab".
                Game.Devices.KeyDown(Key.Escape);
                Step();
                Assert.False(Input.WentDown(Key.Escape)); // It was the field's, and is not also the way back.
                break;
            case "another":
                // Beginning to edit one field ends the edit of the other.
                InputField other = Add(Root, "other", new Rect(0, 200, 100, 50)).AddComponent<InputField>();
                other.Label = other.SceneObject.AddComponent<Text>();
                other.BeginEdit();
                Assert.True(other.IsEditing);
                break;
            default: field.Enabled = false; break;
        }

        Assert.Equal((false, content, expected), (field.IsEditing, field.Content, string.Join(", ", told)));
    }

    [Fact]
    public void What_was_typed_before_a_press_elsewhere_is_written()
    {
        field.BeginEdit();
        Step();
        // All three come in one frame, and their order decides: "ab" precedes the press that
        // closes the field and is kept, "c" follows it and is lost.
        Game.Devices.Type("ab", time: 10);
        Game.Devices.Press(new Vector2(960, 640), time: 11);
        Game.Devices.Type("c", time: 12);
        Step();
        Assert.Equal((false, "ab"), (field.IsEditing, field.Content));
    }

    [Fact]
    public void Japanese_is_composed_at_the_caret()
    {
        field.Content = "歌う";
        // The click is 35 units from the left edge at −200, nearest to the gap behind the first
        // character at 32.
        Do("press -165 0, release");
        Compose("とり", 1);
        // While it is composed, text is shown in the label only and is not yet part of the
        // content.
        Assert.Equal(("歌とりう", "歌う"), (field.Label!.Content, field.Content));

        // The suggestions appear beside the caret: two characters of 32 from the left edge.
        Rect area = Input.TextEntry.Area;
        // The left edge of the field is at 960 − 200 = 760 on the screen. The caret stands behind
        // the first character and one of the composition.
        Assert.Equal(760 + 64, area.Min.X, 1f);
        Assert.InRange(area.Center.Y, 530, 550);

        // Enter ends the composition and not the field.
        Game.Devices.KeyDown(Key.Enter);
        // The composition ends in the same frame as the Enter, which must still count as its own.
        Input.TextEntry.Composition = "";
        Type("鳥");
        Assert.Equal((true, "歌鳥う"), (field.IsEditing, field.Content));
        Assert.Equal(760 + 64, Input.TextEntry.Area.Min.X, 1f);

        Compose("が", 1);
        // A press elsewhere closes the field and keeps the unfinished composition as content.
        Do("press 0 100");
        Assert.Equal(("歌鳥がう", "歌鳥がう"), (field.Content, field.Label.Content));
    }

    [Fact]
    public void Mouse_and_keys_select()
    {
        field.Content = "one two";
        field.BeginEdit();
        // Editing begins with the caret at the end, so Home with Shift held selects everything,
        // and the next letter replaces it.
        Game.Devices.KeyDown(Key.LeftShift);
        Press(Key.Home);
        Game.Devices.KeyUp(Key.LeftShift);
        Type("x");
        Assert.Equal("x", field.Content);

        field.Content = "one two";
        // Drags from the left edge to beyond the end of the text, which selects all of it.
        Do("press -199 0, move 100 0, release");
        Type("y");
        Assert.Equal("y", field.Content);

        field.Content = "one two";
        // Two quick clicks select the word under them without the space behind it.
        Do("press -190 0, release, press -190 0, release");
        Type("1");
        Assert.Equal("1 two", field.Content);
    }

    [Fact]
    public void The_clipboard_takes_and_gives()
    {
        using var window = new Window("clipboard", 320, 180, offscreen: true);
        field.Content = "key 4711";
        field.BeginEdit();
        // Selects all and cuts it, which empties the field and fills the clipboard. Pasting twice
        // then doubles the text, each time at the caret.
        Command('a');
        Command('x');
        Assert.Equal(("", "key 4711"), (field.Content, Device.Clipboard));
        Command('v');
        Command('v');
        Assert.Equal("key 4711key 4711", field.Content);

        // A password is not for others to read.
        field.IsHidden = true;
        // One dot for each of the 2 × 8 characters.
        Assert.Equal(new string('●', 16), field.Label!.Content);
        Command('a');
        Command('c');
        Command('x');
        // Copy and cut do nothing in a hidden field: the content stays, and the clipboard keeps
        // the 8 characters of the earlier cut.
        Assert.Equal(("key 4711key 4711", "key 4711"), (field.Content, Device.Clipboard));
    }

    [Fact]
    public void A_long_text_moves_to_show_the_caret()
    {
        field.Content = new string('W', 60);
        field.BeginEdit();
        RectTransform rect = field.Label!.RectTransform;
        // The caret is at the end, so the label moves left by as much as the text is wider than
        // the field's 400.
        Assert.Equal(400 - field.Label.PreferredWidth, rect.AnchoredPosition.X, 0.5f);
        Press(Key.Home);
        Assert.Equal(0, rect.AnchoredPosition.X);
        Press(Key.End);
        // Enter ends the edit, and the text shows its beginning again although the caret was at
        // its end.
        Press(Key.Enter);
        Assert.Equal(0, rect.AnchoredPosition.X);
    }

    private void Type(string text)
    {
        Game.Devices.Type(text);
        Step();
    }

    /// <summary>
    /// Down and up come in the same frame, so the field has to go by the events and not by which
    /// keys are held at its end.
    /// </summary>
    private void Press(Key key)
    {
        Game.Devices.KeyDown(key);
        Game.Devices.KeyUp(key);
        Step();
    }

    /// <summary>By a hand that is quicker than a frame.</summary>
    private void Command(char letter)
    {
        // Control is up again before the step, so it must be matched with the letter by the order
        // of events.
        Game.Devices.KeyDown(Key.LeftControl);
        Game.Devices.KeyDown(Key.None, letter: letter);
        Game.Devices.KeyUp(Key.LeftControl);
        Step();
    }

    /// <summary>
    /// Sets the unfinished text and the caret within it, counted in characters from its start, then
    /// steps for the field to show them.
    /// </summary>
    private void Compose(string text, int caret)
    {
        (Input.TextEntry.Composition, Input.TextEntry.CompositionCaret) = (text, caret);
        Step();
    }
}
