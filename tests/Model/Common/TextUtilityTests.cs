/*
 * Checks the text helpers: reading numbers and enumerations, splitting CSV, hex conversion and
 * small string operations. Bad input mostly has to give a default value instead of an exception,
 * so the rows pair each odd text with its fallback. The number tests also compare the log, as a
 * returned 0 alone does not tell a failure from a real zero.
 */
using Kt;
using Velmo.Extensions;

namespace Velmo.Model.Tests.Common;

public class TextUtilityTests
{
    /// <summary>
    /// The values are single bits, so 3 can arise from Apple and Pear together without being a
    /// member itself.
    /// </summary>
    public enum Fruit
    {
        None = 0,
        Apple = 1,
        Pear = 2,
        Plum = 4,
    }

    /// <summary>
    /// A null expectation means the text is refused, logged and read as 0. Spaces around a number
    /// and a leading sign are accepted; a comma is refused and not skipped as a thousands
    /// separator.
    /// </summary>
    [Theory]
    [InlineData("12", 12, 12f)]
    [InlineData(" -7 ", -7, -7f)]
    [InlineData("1.5", null, 1.5f)]
    [InlineData("-2e3", null, -2000f)]
    [InlineData("1,5", null, null)]
    [InlineData("12a", null, null)]
    [InlineData("", null, null)]
    [InlineData(null, null, null)]
    public void Numbers_are_read_or_logged(string? text, int? whole, float? broken)
    {
        using var log = new LogCapture();
        Assert.Equal(whole ?? 0, TextUtility.StringToInt(text!));
        Assert.Equal(broken ?? 0, TextUtility.StringToFloat(text!));

        List<string> expected = [];
        if (whole == null) expected.Add("StringToInt:Error" + text);
        if (broken == null) expected.Add("StringToFloat:Error" + text);
        // Cuts off the coloured prefix and compares the message alone. StringToInt is called
        // first, so its entry comes first.
        Assert.Equal(expected, log.Lines.Select(line => line.Text.Split("</color>")[1]));
    }

    /// <summary>
    /// The exact reader takes names only, in their exact case. The generous one also trims, accepts
    /// any number, even 9, and joins names at a comma: 1 | 2 = 3.
    /// </summary>
    [Theory]
    [InlineData("Pear", Fruit.Pear, Fruit.Pear)]
    [InlineData("pear", Fruit.None, Fruit.None)]
    [InlineData("2", Fruit.None, Fruit.Pear)]
    [InlineData("9", Fruit.None, (Fruit)9)]
    [InlineData(" Plum ", Fruit.None, Fruit.Plum)]
    [InlineData("Apple,Pear", Fruit.None, (Fruit)3)]
    [InlineData("", Fruit.None, Fruit.None)]
    [InlineData(null, Fruit.None, Fruit.None)]
    public void Enumerations_are_read_by_exact_name_or_generously(string? text, Fruit exact, Fruit generous)
    {
        Assert.Equal(exact, TextUtility.StringToEnum<Fruit>(text));
        Assert.Equal(generous, text.TryGetEnum<Fruit>());
        // A failed reading gives the passed fallback, here Plum. The check treats 0 as failure, so
        // a row with the text "None" would not fit it.
        Assert.Equal(generous == 0 ? Fruit.Plum : generous, text.TryGetEnum(Fruit.Plum));
    }

    [Theory]
    [InlineData(4, Fruit.Plum)]
    [InlineData(3, Fruit.None)]
    [InlineData(-1, Fruit.None)]
    public void A_number_is_a_member_only_when_one_has_it(int number, Fruit expected)
    {
        // Unlike the text version, which lets 9 through, this one refuses numbers without a
        // member.
        Assert.Equal(expected, number.TryGetEnum<Fruit>());
    }

    [Fact]
    public void Reading_enumerations_allocates_nothing()
    {
        string[] texts = ["Pear", "unknown", "2"];
        // The first pass lets one-time work, such as filling caches, happen before the
        // measurement.
        Read(texts);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Read(texts);
        // The counter covers this thread only, so tests on other threads do not disturb it.
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        static void Read(string[] texts)
        {
            foreach (string text in texts)
            {
                TextUtility.StringToEnum<Fruit>(text);
                text.TryGetEnum<Fruit>();
                // The lengths are 4, 7 and 1, so both members and a number without one are tried.
                text.Length.TryGetEnum<Fruit>();
            }
        }
    }

    /// <summary>
    /// Quotes have no special meaning: the last row has three fields, the third empty. An empty
    /// line in the middle stays as a row, but a final line break adds none.
    /// </summary>
    [Theory]
    [InlineData("", new string[0])]
    [InlineData("a,b\nc", new[] { "a|b", "c" })]
    [InlineData("a\r\n\r\nb\rc\n", new[] { "a", "", "b", "c" })]
    [InlineData("\"a,b\",", new[] { "\"a|b\"|" })]
    public void Lines_split_at_every_comma(string csv, string[] expected)
    {
        using var log = new LogCapture();
        Assert.Equal(expected, TextUtility.ParseCSV(csv).Select(fields => string.Join('|', fields)));
        Assert.All(log.Lines, line => Assert.Equal(LogChannel.Information, line.Channel));
    }

    /// <summary>
    /// The offset counts bytes, not digits, so 1 skips "0a". An offset at the end gives an empty
    /// text, and an odd number of digits gives null.
    /// </summary>
    [Theory]
    [InlineData("0aFF", 0, "0aff")]
    [InlineData("0aFF", 1, "ff")]
    [InlineData("0aFF", 2, "")]
    [InlineData("0aF", 0, null)]
    public void Hex_texts_become_bytes_and_back(string hex, int offset, string? expected)
    {
        byte[]? bytes = TextUtility.HexStringToByteArray(hex);
        Assert.Equal(expected, bytes == null ? null : TextUtility.ByteArrayToHexString(bytes, offset));
    }

    /// <summary>
    /// é and the Arabic digit fail although char.IsLetterOrDigit accepts them. The empty text
    /// passes, so callers that need a name must check its length themselves.
    /// </summary>
    [Theory]
    [InlineData("A_b9", true)]
    [InlineData("", true)]
    [InlineData("a-b", false)]
    [InlineData("é", false)]
    [InlineData("١", false)]
    public void Names_pass_with_the_signs_between_the_letters(string text, bool expected)
    {
        Assert.Equal(expected, TextUtility.IsAlphaNumeric(text));
    }

    [Fact]
    public void Texts_are_cut_and_cleaned()
    {
        Assert.Equal(["ab", "cd", "e"], TextUtility.SubstringAtCount("abcde", 2));
        Assert.Empty(TextUtility.SubstringAtCount("", 2));
        Assert.Equal("first", TextUtility.GetFirstLine("first\nsecond"));
        Assert.Equal("only", TextUtility.GetFirstLine("only"));
        // The note is stored as two surrogate chars and both must go; 星 is a single char and
        // stays.
        Assert.Equal("星a", TextUtility.RemoveSurrogateString("星🎵a"));
        Assert.Null(TextUtility.RemoveSurrogateString(null));
    }

    /// <summary>
    /// Null equals null but not an empty array.
    /// </summary>
    [Theory]
    [InlineData(new byte[] { 1, 2 }, new byte[] { 1, 2 }, true)]
    [InlineData(new byte[] { 1, 2 }, new byte[] { 1 }, false)]
    [InlineData(new byte[0], null, false)]
    [InlineData(null, null, true)]
    public void Bytes_are_equal_by_content(byte[]? first, byte[]? second, bool expected)
    {
        Assert.Equal(expected, TextUtility.ByteArraysEqual(first, second));
    }
}
