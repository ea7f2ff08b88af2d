using BenchmarkDotNet.Attributes;
using Velmo.Content.Stories;
using Velmo.Engine;

namespace Velmo.Content.Bench;

/// <summary>Every page of every story, from its text to the file of its scene. A build may spend a fiftieth of its time on it.</summary>
public class AllScripts
{
    [Benchmark]
    public int Compile() => StoryBook.Episodes.Sum(static page => Json.Write(new StoryEpisode(page.Kind, page.Scenario, page.Text).Scene.Data).Length);
}
