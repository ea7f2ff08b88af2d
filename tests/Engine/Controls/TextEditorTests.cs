/*
 * Tests a text editor without any window, through strings in which marks stand for the caret and
 * the selection. Parse turns such a string into an editor, one or more edits follow, and Show
 * turns the result back, so that text, caret and selection are compared at once.
 */
namespace Velmo.Engine.Tests.Controls;

/// <summary>"|" is the caret, "[" the other end of a selection.</summary>
public class TextEditorTests
{
    /// <summary>
    /// With a selection, deleting takes just the selected text, and a plain move goes to its end on
    /// that side without a further step.
    /// </summary>
    [Theory]
    [InlineData("ab|cd", "write X", "abX|cd")]
    [InlineData("a[bc|d", "write X", "aX|d")]
    [InlineData("a|bc[d", "write ", "a|d")]
    [InlineData("ab|cd", "back", "a|cd")]
    [InlineData("ab|cd", "delete", "ab|d")]
    [InlineData("|ab", "back", "|ab")]
    [InlineData("a[bc|d", "back", "a|d")]
    [InlineData("one two|", "back word", "one |")]
    [InlineData("ab|cd", "left", "a|bcd")]
    [InlineData("ab|cd", "select left", "a|b[cd")]
    [InlineData("a[bc|d", "left", "a|bcd")]
    [InlineData("a[bc|d", "right", "abc|d")]
    [InlineData("one| two three", "right word", "one |two three")]
    [InlineData("one two three|", "left word", "one two |three")]
    // Two halves of one character, and a letter with a mark of its own, are one step.
    [InlineData("a🎵|b", "back", "a|b")]
    [InlineData("か\u3099|き", "left", "|か\u3099き")]
    [InlineData("|🎵", "right", "🎵|")]
    public void Keys_change_the_text(string before, string key, string after)
    {
        TextEditor editor = Parse(before);
        bool byWord = key.EndsWith("word", StringComparison.Ordinal);
        // "write " splits into "write" and an empty piece, so that case writes nothing over a
        // selection and thereby removes it.
        switch (key.Split(' '))
        {
            case ["write", var typed]: editor.Write(typed); break;
            case ["back", ..]: editor.Delete(-1, byWord); break;
            case ["delete", ..]: editor.Delete(1, byWord); break;
            case ["select", "left"]: editor.Move(-1, byWord, selects: true); break;
            // Takes whatever is left, so it must stay last: before the others it would swallow
            // "select left" as a move to the right.
            case [var side, ..]: editor.Move(side == "left" ? -1 : 1, byWord, selects: false); break;
        }

        Assert.Equal(after, Show(editor));
    }

    /// <summary>
    /// The limit counts UTF-16 units, and 0 means none. Writing ends at the first character that
    /// does not fit: after "ab" the note needs two units, and the "c" behind it stays out too,
    /// although it would fit.
    /// </summary>
    [Theory]
    [InlineData(3, "ab|", "xyz", "abx|")]
    // A character of two units does not fit into the last one.
    [InlineData(3, "ab|", "🎵c", "ab|")]
    [InlineData(3, "a[b|", "🎵c", "a🎵|")]
    [InlineData(0, "ab|", "1\r\n2\t3\0", "ab123|")]
    public void What_does_not_belong_stays_out(int limit, string before, string typed, string after)
    {
        TextEditor editor = Parse(before);
        editor.Limit = limit;
        editor.Write(typed);
        Assert.Equal(after, Show(editor));
    }

    [Fact]
    public void Each_character_can_be_checked()
    {
        var editor = new TextEditor { AllowsLines = true };
        // The check sees single units, so it refuses the note in two halves; '\0' means leave out.
        // The "b" then lands at 1 and stays small.
        editor.Check = (_, at, added) => char.IsSurrogate(added) ? '\0' : at == 0 ? char.ToUpperInvariant(added) : added;
        editor.Write("a🎵b\nc");
        Assert.Equal("Ab\nc|", Show(editor));
        editor.SelectWord(1);
        Assert.Equal("[Ab|\nc", Show(editor));
    }

    private static TextEditor Parse(string marked)
    {
        var editor = new TextEditor();
        editor.SetText(marked.Replace("|", "", StringComparison.Ordinal).Replace("[", "", StringComparison.Ordinal));
        // The later mark's index also counts the earlier mark, so one is taken off it: "a[bc|d"
        // has them at 1 and 4, which is anchor 1 and caret 3.
        int caret = marked.IndexOf('|'), anchor = marked.IndexOf('[');
        if (anchor < 0) editor.Select(caret, caret);
        else editor.Select(anchor > caret ? anchor - 1 : anchor, caret > anchor ? caret - 1 : caret);
        return editor;
    }

    private static string Show(TextEditor editor)
    {
        string text = editor.Text.Insert(editor.Caret, "|");
        // The caret's mark is already in the text and moves an anchor behind it by one.
        return editor.Anchor == editor.Caret ? text : text.Insert(editor.Anchor > editor.Caret ? editor.Anchor + 1 : editor.Anchor, "[");
    }
}
