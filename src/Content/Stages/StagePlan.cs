using System.Xml.Linq;
using Velmo.Content.Drawing;

namespace Velmo.Content.Stages;

/// <summary>A stage: its place, what is built there, and what moves on it. All of them have the same floor, lamps and screens.</summary>
/// <param name="Word">What songs call it.</param>
/// <param name="Hour">When a song says nothing else.</param>
/// <param name="Place">Draws what lies behind it. The horizon is at 640, and below 760 hardly anything can be seen.</param>
/// <param name="Floor">Draws the floor from above, on 1800 × 540 centimetres; the crowd is below.</param>
/// <param name="Build">Builds what stands there.</param>
/// <param name="Screen">Draws a moment, from 0 to 1, of the picture that its screens show, on 128 × 72.</param>
/// <param name="Things">Further parts of its template, among them one named "Wonder".</param>
internal sealed record StagePlan(
    string Word, int Id, string Hour, Action<Scenery> Place, Action<Pencil, Hour> Floor, Action<Carpenter> Build, Action<Pencil, float> Screen, Func<IEnumerable<XElement>> Things)
{
    /// <summary>Where its eight lamps hang. The crowd sees the first one on its left.</summary>
    public Func<int, Vector3> Lamp { get; init; } = static i => new Vector3(3.5f - i, 4.22f, -1.5f);

    /// <summary>What turns in the time of the song.</summary>
    public IReadOnlyList<StageWheel> Wheels { get; init; } = [];

    public Tint Steps { get; init; } = Tint.Of("#8f80c8");
}

/// <summary>Something that turns about its middle like the hands of a clock, once in so many seconds.</summary>
internal sealed record StageWheel(string Name, Vector3 Place, float Seconds, Action<Carpenter> Build);
