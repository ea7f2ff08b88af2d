/*
 * Checks the two text rules of InheritRules with strings on either side of each limit.
 */
namespace Velmo.Client.Tests;

public sealed class InheritRulesTests
{
    /// <summary>
    /// The last two texts have 8 characters, so only the umlaut and the space can fail them.
    /// </summary>
    [Theory]
    [InlineData("Lamp123", false)]
    [InlineData("Lamp1234", true)]
    [InlineData("lamplamplamplamp", true)]
    [InlineData("Lamp1234Lamp12345", false)]
    [InlineData("Lämp1234", false)]
    [InlineData("Lamp 123", false)]
    public void A_password_has_8_to_16_plain_letters_or_digits(string text, bool isRight) => Assert.Equal(isRight, InheritRules.IsPassword(text));

    /// <summary>
    /// The third text has 16 characters as well; the ß alone rules it out.
    /// </summary>
    [Theory]
    [InlineData("8f31bd0274c6ea95", true)]
    [InlineData("8f31bd0274c6ea9", false)]
    [InlineData("8f31bd0274c6ea9ß", false)]
    public void An_id_has_16(string text, bool isRight) => Assert.Equal(isRight, InheritRules.IsId(text));
}
