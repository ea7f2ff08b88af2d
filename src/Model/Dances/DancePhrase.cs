using System.Globalization;

namespace Velmo;

/// <summary>A part of somebody's dance: steps, one after the other, over so many beats.</summary>
/// <param name="Start">Seconds, as <paramref name="Length"/>.</param>
public sealed record DancePhrase(double Start, double Length, IReadOnlyList<DanceStep> Steps)
{
    /// <summary>How many beats the length holds. By itself eight for each step.</summary>
    public float Beats { get; init; } = DanceStep.Beats * Steps.Count;

    /// <summary>How large everything is.</summary>
    public float Verve { get; init; } = 1;

    /// <summary>A place on the stage, x and z in metres. One goes there while the phrase lasts.</summary>
    public Vector2? At { get; init; }

    /// <summary>Degrees to the person's left by which they have turned from the crowd when it ends.</summary>
    public float? Toward { get; init; }

    public bool IsMirrored { get; init; }

    public double Beat => Length / Beats;

    public double End => Start + Length;

    /// <summary>Reads what a timeline says of a phrase.</summary>
    /// <param name="steps">Names with commas between them.</param>
    /// <param name="words">"beats 16", "verve 0.8", "at 1.2,-0.4", "toward 30", "side right".</param>
    /// <exception cref="FormatException">Something of it does not exist.</exception>
    public static DancePhrase Read(double start, double length, string steps, IEnumerable<KeyValuePair<string, string>> words)
    {
        var phrase = new DancePhrase(start, length, StepLibrary.Find(steps));
        foreach ((string word, string value) in words)
        {
            phrase = word switch
            {
                "beats" => phrase with { Beats = Number(value) is > 0 and var beats ? beats : throw new FormatException("a dance needs beats") },
                "verve" => phrase with { Verve = Math.Clamp(Number(value), 0, 1.5f) },
                "at" => phrase with { At = Place(value) },
                "toward" => phrase with { Toward = Number(value) },
                "side" => phrase with { IsMirrored = value == "right" },
                _ => throw new FormatException($"\"{word}\" means nothing to a dancer"),
            };
        }

        return phrase;
    }

    private static Vector2 Place(string text) => text.Split(',') is [var x, var z] ? new Vector2(Number(x), Number(z)) : throw new FormatException($"\"{text}\" is no place");

    private static float Number(string word) => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) && float.IsFinite(number)
        ? number
        : throw new FormatException($"\"{word}\" is no number");
}
