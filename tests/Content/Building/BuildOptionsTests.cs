/*
 * Feeds command lines, split at their spaces, to BuildOptions.Parse and expects a FormatException
 * whose whole message names the unknown word, the missing value or the missing command.
 */
namespace Velmo.Content.Tests;

public class BuildOptionsTests
{
    [Theory]
    [InlineData("bild", "bild is unknown")]
    [InlineData("build jacket", "jacket is unknown")]
    [InlineData("look jacket --size 3", "--size is unknown")]
    [InlineData("check --cores", "--cores needs a value")]
    [InlineData("--cores 3", "What shall be done with the content?")]
    public void A_word_that_makes_no_sense_is_named(string line, string fault) =>
        Assert.Equal(fault, Assert.Throws<FormatException>(() => BuildOptions.Parse(line.Split(' '))).Message);
}
