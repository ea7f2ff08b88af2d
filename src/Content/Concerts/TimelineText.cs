using System.Globalization;
using System.Text;
using Velmo.Engine;

namespace Velmo.Content.Concerts;

/// <summary>Writes a timeline, as the game reads it.</summary>
internal sealed class TimelineText
{
    private readonly StringBuilder text = new();
    private double start;

    public TimelineText(double length) => text.Append(CultureInfo.InvariantCulture, $"length {length:0.###}\n");

    /// <param name="kind">The class of the track, without its last word: "animation", "dance".</param>
    public void Track(string kind, string name) => text.Append(kind).Append(' ').Append(name).Append('\n');

    /// <param name="words">What only this kind of track knows.</param>
    public void Clip(double from, double length, string name, string words = "")
    {
        start = from;
        text.Append(CultureInfo.InvariantCulture, $"  {from:0.###} {length:0.###} {name}");
        if (words.Length > 0) text.Append(' ').Append(words);
        text.Append('\n');
    }

    /// <summary>Moves a property while the clip lasts.</summary>
    /// <param name="curves">One for each number of the value; none leaves that number alone.</param>
    public void Move(string property, params ReadOnlySpan<Keys?> curves)
    {
        text.Append("    ").Append(property).Append(' ');
        for (int i = 0; i < curves.Length; i++) text.Append(i > 0 ? " | " : "").Append(curves[i]?.Write(start) ?? "-");
        text.Append('\n');
    }

    public void Move(string property, Color color) => Move(property, Still(color.R), Still(color.G), Still(color.B), Still(color.A));

    private Keys Still(float value) => new Keys().With(start, value);

    public byte[] ToBytes() => Encoding.UTF8.GetBytes(text.ToString());
}
