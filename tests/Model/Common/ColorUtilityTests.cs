/*
 * Pins how colour codes are parsed and written, and which colours the game's lookups give. Results
 * are turned back into eight-digit codes, so expectations read as hex and not as four floats.
 */
namespace Velmo.Model.Tests.Common;

public class ColorUtilityTests
{
    /// <summary>
    /// Short codes double each digit, so #f08c becomes FF, 00, 88, CC. Without an alpha part the
    /// colour is opaque.
    /// </summary>
    [Theory]
    [InlineData("#ff0071", "#FF0071FF")]
    [InlineData("#FF007180", "#FF007180")]
    [InlineData("#f08", "#FF0088FF")]
    [InlineData("#f08c", "#FF0088CC")]
    public void Codes_become_colours_and_back(string code, string expected)
    {
        Assert.Equal(expected, ColorUtility.ToColorCode(ColorUtility.Create(code)));
    }

    [Theory]
    [InlineData("#12345")]
    [InlineData("#12345g")]
    [InlineData("123456")]
    [InlineData("")]
    [InlineData(null)]
    public void An_unknown_code_is_logged_and_gives_nothing(string? code)
    {
        using var log = new LogCapture();
        Assert.Equal(Vector4.Zero, ColorUtility.Create(code));
        // The zero vector could also be a real, fully transparent colour, so the log entry is what
        // marks a failure. A null code adds nothing after the dots.
        Assert.EndsWith("Unknown color code... " + code, Assert.Single(log.Lines).Text);
    }

    [Fact]
    public void Things_have_their_colours()
    {
        (Vector4 Color, string Code)[] cases =
        [
            (ColorUtility.GetDifficultyColor("Master"), "#BB33EEFF"),
            (ColorUtility.GetDifficultyColor("append"), "#FFFFFFFF"),
            (ColorUtility.GetMultiLivePlayerColor(4), "#7766DDFF"),
            (ColorUtility.GetMultiLivePlayerColor(5, thumnailFlag: false), "#555577FF"),
            (ColorUtility.GetMultiLivePlayerColor(-1), "#91A2AFFF"),
            (ColorUtility.GetMultiLivePlayerSkillColor(1), "#FF8800FF"),
            (ColorUtility.GetMultiLivePlayerSkillColor(7), "#000000FF"),
            (ColorUtility.GetMultiLiveFeverGaugeColor(FeverMode.SuperFever), "#FF4400FF"),
            (ColorUtility.GetCharacterColor(26), "#3366CCFF"),
            (ColorUtility.GetCharacterColor(27), "#FFFFFF00"),
            (ColorUtility.FONT_COLORS["#3FD5C8"], "#3FD5C8FF"),
            (new Vector4(2, -1, 0.5f, 1), "#FF0080FF"),
        ];
        // The last case leaves the range 0 to 1: 2 is held at FF and -1 at 00. Its 0.5 gives 80,
        // where cutting 127.5 would give 7F.
        Assert.Equal(cases.Select(c => c.Code), cases.Select(c => ColorUtility.ToColorCode(c.Color)));
    }
}
