/*
 * Runs StoryCheck over empty tables and a Shelf to which nothing was added, and looks among the
 * collected fault lines for one example of each of three kinds of fault.
 */
using Velmo.Content.Stories;

namespace Velmo.Content.Tests;

public sealed class StoryCheckTests
{
    /// <summary>With neither tables nor files nothing of it can be played, and each line says why.</summary>
    [Fact]
    public void It_names_closed_doors_missing_clothes_and_missing_files()
    {
        var faults = new Faults();
        new StoryCheck(new MaserDataAll { unitStories = [], specialStories = [], cardEpisodes = [], characterProfiles = [], costume2ds = [] }, new Shelf(), faults).Run();

        Assert.Contains("Stories/Cards/card_001_01.txt: nothing opens this episode: no table has its name", faults.Lines);
        Assert.Contains("Areas/Scenes/area01.txt, \"The late ferry\": Teo talks, but has no row in costume2ds", faults.Lines);
        // Only the end is compared, so it does not matter which user of the bundle the line names.
        Assert.Contains(faults.Lines, static line => line.EndsWith("there is no bundle \"live2d/model/chr_001\"", StringComparison.Ordinal));
    }
}
