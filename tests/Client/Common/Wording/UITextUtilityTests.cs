/*
 * Checks that UITextUtility shortens a text to the width of an area, ending it with three dots and
 * never cutting a character in two. Fit sets the area's width and runs the utility, while WidthOf
 * measures through the same Text object and so overwrites its content. Tests therefore read the
 * fitted result before measuring again.
 */
using System.Globalization;

namespace Velmo.Client.Tests;

public class UITextUtilityTests : ClientTest
{
    private readonly Text text;
    private readonly RectTransform area;

    public UITextUtilityTests()
    {
        text = new SceneObject("text", isRect: true).AddComponent<Text>();
        (text.IsWrapped, text.HasMarkup) = (false, false);
        area = (RectTransform)new SceneObject("area", isRect: true).Transform;
    }

    /// <summary>
    /// The last name mixes surrogate pairs with letters followed by a combining mark, so each
    /// visible character takes two chars and a cut at an odd index would split one.
    /// </summary>
    [Theory]
    [InlineData("Marigold of the Last Ferry")]
    [InlineData("AVAVAVAVAVAVAVATo.To.To.")]
    [InlineData("夜明けのフェリーを待つ人")]
    [InlineData("𠮷e\u0308𠮷e\u0308𠮷e\u0308𠮷e\u0308𠮷e\u0308")]
    public void A_text_keeps_as_many_whole_characters_as_fit(string name)
    {
        float whole = WidthOf(name), ellipsis = WidthOf("...");
        // Holds the index at which each whole character starts, plus the full length, so that
        // every allowed cut is in the list.
        int[] characters = [.. StringInfo.ParseCombiningCharacters(name), name.Length];
        for (float width = ellipsis; width < whole; width += 7)
        {
            Fit(name, width);
            Assert.EndsWith("...", text.Content);
            Assert.True(text.PreferredWidth < width + 0.01f, $"{text.Content} is wider than {width}");

            // The three dots are taken off the length. IndexOf gives -1 when the cut is not at a
            // character boundary.
            int kept = Array.IndexOf(characters, text.Content.Length - 3);
            Assert.True(kept >= 0, $"{text.Content} ends within a character");
            Assert.Equal(name[..characters[kept]], text.Content[..^3]);
            // Proves that the cut is not too early: one more character with the dots would no
            // longer fit. It comes last because WidthOf replaces the fitted content.
            Assert.True(WidthOf(name[..characters[kept + 1]]) + ellipsis > width - 0.01f, $"One more character fits {width}");
        }

        Fit(name, whole);
        Assert.Equal(name, text.Content);
        // The dots remain even when they are wider than the area.
        Fit(name, 1);
        Assert.Equal("...", text.Content);
    }

    [Fact]
    public void What_cannot_be_fitted_is_logged()
    {
        // An empty text has width 0, which still exceeds an area of -1, and this gives the first
        // message.
        Fit("", -1);
        UITextUtility.UpdateFittingShowAreaText("a", null, area);
        UITextUtility.UpdateFittingShowAreaText("a", text, null);
        Assert.Equal(
            [
                "文字列が空なのに表示領域を超えている. showArea.rect.widt.-1 text.preferredWidth.0",
                "textかshowAreaがnull. text is null.True showArea is null.False",
                "textかshowAreaがnull. text is null.False showArea is null.True",
            ],
            TakeErrors().Select(line => line.Split("</color>")[1]));
    }

    private void Fit(string name, float width)
    {
        area.Size = new Vector2(width, 40);
        UITextUtility.UpdateFittingShowAreaText(name, text, area);
    }

    private float WidthOf(string name)
    {
        text.Content = name;
        return text.PreferredWidth;
    }
}
