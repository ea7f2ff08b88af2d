using System.Globalization;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Living;

/// <summary>Values over time, added to how somebody stands.</summary>
internal sealed record Movement(Ask Ask, (float Time, float Value)[] Keys)
{
    public Curve Curve { get; } = Curve.Through(Keys);
}

/// <summary>A gesture, or a way to idle, as the page tells it.</summary>
/// <param name="Arms">The set of arms that it needs; null keeps those that a person stands with.</param>
/// <param name="Span">When the arms change and change back; null holds them from beginning to end.</param>
/// <param name="Faces">Which faces go with it, and from when on.</param>
internal sealed record Act(
    string Name, float Length, bool Loops, string? Arms, (float From, float Until)? Span, IReadOnlyList<(string Name, float At)> Faces)
{
    private static readonly (List<Act> Acts, List<Act> Idles, Dictionary<string, Dictionary<Ask, float>> Faces) Page = Read("living/acts.txt");

    public static IReadOnlyList<Act> All => Page.Acts;

    public static IReadOnlyList<Act> Idles => Page.Idles;

    /// <summary>Whole values, not added to anything.</summary>
    public static IReadOnlyDictionary<string, Dictionary<Ask, float>> AllFaces => Page.Faces;

    public List<Movement> Movements { get; } = [];

    public List<float> Blinks { get; } = [];

    /// <summary>When they turn around once, as only people with three dimensions can.</summary>
    public (float From, float Until)? Turnaround { get; private set; }

    /// <summary>Whether its arms stay when it is over. Links carry them to the next.</summary>
    public bool HoldsArms => Arms is not null && Span is null;

    /// <summary>Another page of movements and ways to idle. Their faces are those of everybody.</summary>
    public static (List<Act> Acts, List<Act> Idles, Dictionary<string, Dictionary<Ask, float>> Faces) Read(string page)
    {
        List<Act> acts = [], idles = [];
        var faces = new Dictionary<string, Dictionary<Ask, float>>();
        Act? now = null;
        foreach (string line in TraitsReader.Lines(EmbeddedText.Read(page)).Where(line => line[0] != '#'))
        {
            string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            switch (words[0])
            {
                case "face":
                    faces.Add(words[1], Enumerable.Range(1, words.Length / 2 - 1).ToDictionary(i => AskOf(words[2 * i]), i => Number(words[2 * i + 1])));
                    break;
                case "idle":
                    idles.Add(now = new Act(words[1], Number(words[2]), true, null, null, []));
                    break;
                case "act":
                    acts.Add(now = ReadAct(words));
                    break;
                case "blink":
                    now!.Blinks.Add(Number(words[1]));
                    break;
                case "turnaround":
                    now!.Turnaround = (Number(words[1]), Number(words[2]));
                    break;
                default:
                    now!.Movements.Add(new Movement(
                        AskOf(words[0]), [.. Enumerable.Range(0, words.Length / 2).Select(i => (Number(words[2 * i + 1]), Number(words[2 * i + 2])))]));
                    break;
            }
        }

        return (acts, idles, faces);
    }

    private static Act ReadAct(string[] words)
    {
        int arms = Array.IndexOf(words, "arms"), face = Array.IndexOf(words, "face");
        bool hasSpan = arms > 0 && arms + 3 < words.Length && float.TryParse(words[arms + 2], CultureInfo.InvariantCulture, out _);
        var faces = new List<(string, float)>();
        for (int i = face + 1; face > 0 && i < words.Length; i += 2) faces.Add((words[i], i + 1 < words.Length ? Number(words[i + 1]) : 0));
        return new Act(
            words[1], Number(words[2]), words.Contains("loops"), arms > 0 ? words[arms + 1] : null,
            hasSpan ? (Number(words[arms + 2]), Number(words[arms + 3])) : null, faces);
    }

    private static Ask AskOf(string word) =>
        Enum.TryParse(word, out Ask ask) ? ask : throw new InvalidDataException($"Movements: nobody can be asked for \"{word}\".");

    private static float Number(string word) => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out float number)
        ? number
        : throw new InvalidDataException($"Movements: \"{word}\" is no number.");
}
