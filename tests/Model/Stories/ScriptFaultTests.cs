/*
 * Checks that a mistake in a script is reported with its line and costs no more than that line.
 * Each case puts one faulty line between two good ones and plays the script through
 * Scripts.Direct; what counts as known comes from Scripts.Words.
 */
namespace Velmo.Model.Tests;

public sealed class ScriptFaultTests
{
    /// <summary>
    /// Words of a place are joined by an underscore before the search, hence attic_night. Spaces
    /// count as letters: 10 + 8 × 10 + 2 = 92. Cy takes the last of three places, so Dot finds
    /// none.
    /// </summary>
    [Theory]
    [InlineData("Eve   Hello.", "nobody is called \"Eve\"")]
    [InlineData("Ann   (grin) Hello.", "nobody knows the face or gesture \"grin\"")]
    [InlineData("        place attic night", "there is no place \"attic_night\"")]
    [InlineData("        crash", "nobody knows \"crash\"; sounds are knock")]
    [InlineData("        music \"polka\"", "there is no music \"polka\"")]
    [InlineData("        Ann dances", "nobody can do \"dances\"")]
    [InlineData("        Ann wears crown", "Ann has no clothes \"crown\"")]
    [InlineData("        question \"Yes\"", "a question has two answers or more")]
    [InlineData("Cy   Hello.", "Cy speaks, but is not there")]
    [InlineData("        Cy leaves", "Cy leaves, but is not there")]
    [InlineData("        Ann enters", "Ann enters, but is there already")]
    [InlineData("        Cy enters left", "Ann and Cy stand in one place")]
    [InlineData("        Cy enters, Dot enters", "there is no room for Dot")]
    [InlineData("Ann   0123456789 123456789 123456789 123456789 123456789 123456789 123456789 123456789 123456789 1", "92 letters are too many")]
    [InlineData("Hello.", "begins with nobody who says it")]
    public void A_fault_is_named_with_its_line_and_the_rest_is_played(string line, string fault)
    {
        DirectedScene scene = Scripts.Direct("Ann left, Ben right", "", "# Nobody reads this.", "Ben   Good day.", line, "Ben   Good night.");

        Assert.Contains(scene.Faults, it => it.Line == 6 && it.Text.Contains(fault, StringComparison.Ordinal));
        Assert.Equal("Good night.", scene.Data.TalkData[^1].Body);
    }

    /// <summary>
    /// Places are compared after the whole line. Checked step by step, Ann would meet Ben on the
    /// right before he has left.
    /// </summary>
    [Fact]
    public void People_may_change_places_in_one_line() => Assert.Empty(Scripts.Direct("Ann left, Ben right", "Ann   Swap!", "        Ann moves right, Ben moves left", "Ben   There.").Faults);
}
