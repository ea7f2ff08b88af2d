/*
 * Holds colour stops and blends between neighbouring ones. Parse turns each word into a stop
 * through ReadStop, and At walks the stops in their given order, so they have to come in ascending
 * time.
 */
using System.Globalization;

namespace Velmo.Engine;

/// <summary>Colours along a time from 0 to 1. Written "0:#ffffff 0.7:#ffffff 1:#ffffff00".</summary>
public sealed class ColorRamp(params (float Time, Color Color)[] stops)
{
    private readonly (float Time, Color Color)[] stops = stops.Length > 0 ? stops : throw new ArgumentException("A ramp needs a colour");

    public static ColorRamp Parse(string text) => new([.. text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(ReadStop)]);

    public Color At(float time)
    {
        // At or before the first stop its colour holds; past the last one, the last colour does.
        if (time <= stops[0].Time) return stops[0].Color;
        for (int i = 1; i < stops.Length; i++)
        {
            // Passing over stops already reached leaves a positive span to divide by, even where
            // two stops share a time. With stops at 0, 0.7 and 1, time 0.85 lies halfway between
            // the last two.
            if (time >= stops[i].Time) continue;
            (float before, Color from) = stops[i - 1];
            return Color.Lerp(from, stops[i].Color, (time - before) / (stops[i].Time - before));
        }

        return stops[^1].Color;
    }

    private static (float, Color) ReadStop(string word)
    {
        int colon = word.IndexOf(':');
        if (colon > 0 && Color.TryParse(word.AsSpan(colon + 1), out Color color)
            && float.TryParse(word.AsSpan(0, colon), NumberStyles.Float, CultureInfo.InvariantCulture, out float time)) return (time, color);
        throw new FormatException($"\"{word}\" is no stop: write time:#rrggbb");
    }
}
