using System.Globalization;
using System.Text;

namespace Velmo.Content.Concerts;

/// <summary>Points of a curve, in seconds of the song. Between them the value goes smoothly.</summary>
internal sealed class Keys
{
    private readonly List<(double Time, float Value, bool IsHeld)> keys = [];

    public IEnumerable<(double Time, float Value)> All => keys.Select(static key => (key.Time, key.Value));

    public Keys With(double time, float value)
    {
        keys.Add((time, value, false));
        return this;
    }

    /// <summary>Stays until the next key, and leaps there.</summary>
    public Keys Hold(double time, float value)
    {
        keys.Add((time, value, true));
        return this;
    }

    /// <param name="start">Where the clip begins: its curves count from there.</param>
    public string Write(double start)
    {
        var text = new StringBuilder();
        foreach ((double time, float value, bool isHeld) in keys)
            text.Append(CultureInfo.InvariantCulture, $"{(text.Length > 0 ? " " : "")}{Math.Max(time - start, 0):0.###}:{value:0.####}{(isHeld ? ":hold" : "")}");
        return text.ToString();
    }
}
