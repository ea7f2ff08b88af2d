using System.Globalization;

namespace Velmo.Engine;

/// <summary>A text that is being written, and what keys do to it. Places count UTF-16 units and never lie within a character.</summary>
public sealed class TextEditor
{
    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>Where the selection began; at the caret when nothing is selected.</summary>
    public int Anchor { get; private set; }

    public int SelectionStart => Math.Min(Caret, Anchor);

    public int SelectionEnd => Math.Max(Caret, Anchor);

    public string Selection => Text[SelectionStart..SelectionEnd];

    /// <summary>How many UTF-16 units can be written; 0 has no limit.</summary>
    public int Limit { get; set; }

    public bool AllowsLines { get; set; }

    /// <summary>Gets the text, the place and the typed character; returns what is written in its stead, '\0' for nothing.</summary>
    public Func<string, int, char, char>? Check { get; set; }

    public void SetText(string text)
    {
        Text = text;
        Select(text.Length, text.Length);
    }

    public void Select(int from, int to) => (Anchor, Caret) = (Settle(from), Settle(to));

    /// <summary>The word around a place, or the gap between two.</summary>
    public void SelectWord(int at)
    {
        int start = at, end = at;
        bool isGap = at < Text.Length && char.IsWhiteSpace(Text[at]);
        while (start > 0 && char.IsWhiteSpace(Text[start - 1]) == isGap) start--;
        while (end < Text.Length && char.IsWhiteSpace(Text[end]) == isGap) end++;
        Select(start, end);
    }

    /// <summary>Writes over the selection.</summary>
    public void Write(ReadOnlySpan<char> typed)
    {
        Remove(SelectionStart, SelectionEnd);
        for (int i = 0; i < typed.Length; i++)
        {
            // The two halves of a character come in together or not at all.
            bool isPair = i + 1 < typed.Length && char.IsSurrogatePair(typed[i], typed[i + 1]);
            int length = isPair ? 2 : 1;
            if (Limit > 0 && Text.Length + length > Limit) return;

            char first = Allow(typed[i], Caret), second = isPair ? Allow(typed[i + 1], Caret + 1) : ' ';
            i += length - 1;
            if (first == '\0' || second == '\0') continue;
            ReadOnlySpan<char> written = [first, second];
            Text = string.Concat(Text.AsSpan(0, Caret), written[..length], Text.AsSpan(Caret));
            Anchor = Caret += length;
        }
    }

    /// <summary>Removes the selection, or else what lies between the caret and the place to which it would move.</summary>
    /// <param name="direction">−1 is backwards, 1 forwards.</param>
    public void Delete(int direction, bool byWord = false)
    {
        if (Caret == Anchor) Anchor = Next(direction, byWord);
        Remove(SelectionStart, SelectionEnd);
    }

    public void Move(int direction, bool byWord, bool selects)
    {
        if (selects) Caret = Next(direction, byWord);
        else Caret = Anchor = Caret == Anchor || byWord ? Next(direction, byWord) : direction < 0 ? SelectionStart : SelectionEnd;
    }

    public void MoveTo(int place, bool selects) => Select(selects ? Anchor : place, place);

    private char Allow(char typed, int at)
    {
        if (char.IsControl(typed) && !(typed == '\n' && AllowsLines)) return '\0';
        return Check is null ? typed : Check(Text, at, typed);
    }

    private void Remove(int start, int end)
    {
        if (start < end) Text = Text.Remove(start, end - start);
        Caret = Anchor = start;
    }

    private int Next(int direction, bool byWord)
    {
        int at = Caret;
        if (!byWord) return direction < 0 ? Before(at) : After(at);
        if (direction < 0)
        {
            while (at > 0 && char.IsWhiteSpace(Text[at - 1])) at--;
            while (at > 0 && !char.IsWhiteSpace(Text[at - 1])) at--;
            return at;
        }

        while (at < Text.Length && !char.IsWhiteSpace(Text[at])) at++;
        while (at < Text.Length && char.IsWhiteSpace(Text[at])) at++;
        return at;
    }

    private int After(int at) => at < Text.Length ? at + StringInfo.GetNextTextElementLength(Text, at) : at;

    private int Before(int at)
    {
        int before = 0;
        for (int next = After(0); next < at; next = After(next)) before = next;
        return before;
    }

    /// <summary>The beginning of the character in which a place lies.</summary>
    private int Settle(int place)
    {
        if (place >= Text.Length) return Text.Length;
        int before = Math.Max(place, 0);
        return before > 0 && After(Before(before)) > before ? Before(before) : before;
    }
}
