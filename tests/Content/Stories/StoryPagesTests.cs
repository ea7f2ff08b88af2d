/*
 * Gathers the faults of the scenes in StoryBook.Episodes and, if there are some, fails with the
 * whole list as "file:line: text".
 */
using Velmo.Content.Stories;

namespace Velmo.Content.Tests;

public sealed class StoryPagesTests
{
    [Fact]
    public void Nothing_is_wrong_on_any_page()
    {
        string[] faults = [.. StoryBook.Episodes.SelectMany(static episode => episode.Scene.Faults.Select(fault => $"{episode.File}:{fault.Line}: {fault.Text}"))];
        Assert.True(faults.Length == 0, string.Join('\n', faults));
    }
}
