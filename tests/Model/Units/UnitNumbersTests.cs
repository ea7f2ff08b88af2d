/*
 * Ties each unit's name to its number in several enumerations, whose orders differ: unit 3 is
 * music tag 4, episode category 3 and opening 6.
 */
namespace Velmo.Model.Tests;

public class UnitNumbersTests
{
    /// <summary>Files keep these numbers. A unit renamed in one enumeration alone is found here too.</summary>
    [Theory]
    [InlineData(1, 1, 1, null)]
    [InlineData(2, 2, 5, 8)]
    [InlineData(3, 4, 3, 6)]
    [InlineData(4, 3, 4, 7)]
    [InlineData(5, 6, 2, 5)]
    [InlineData(6, 5, 6, 9)]
    public void A_unit_has_one_name_at_its_number_in_each_enumeration(int unit, int tag, int category, int? opening)
    {
        // Units count from 1, the list from 0.
        string name = UnitNames.All[unit - 1];
        Assert.Equal((UnitType)unit, Enum.Parse<UnitType>(name));
        Assert.Equal((MusicTag)tag, Enum.Parse<MusicTag>(name));
        Assert.Equal((UnitEpisodeCategoryType)category, Enum.Parse<UnitEpisodeCategoryType>(name));
        // A unit without an opening fails to parse and gives null.
        Assert.Equal(opening, Enum.TryParse($"{name}_opening", out TutorialStatus status) ? (int)status : null);
    }
}
