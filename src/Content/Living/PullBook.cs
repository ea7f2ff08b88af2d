using Velmo.Engine;

namespace Velmo.Content.Living;

/// <summary>The parameters and pulls of one person. Whoever asks for the same pull twice gets the same one.</summary>
/// <param name="rests">Where this person's parameters rest, if not where everybody's do.</param>
/// <param name="arms">The names of the sets of arms; the first is the one that this person stands with.</param>
internal sealed class PullBook(IReadOnlyDictionary<Ask, float> rests, IReadOnlyList<string> arms)
{
    private readonly List<PuppetPull> pulls = [];
    private readonly Dictionary<string, int> known = [];

    public IReadOnlyList<PuppetPull> All => pulls;

    public IReadOnlyList<PuppetParameter> Parameters { get; } =
    [
        .. Enum.GetValues<Ask>().Select(ask => ask.Range(rests.TryGetValue(ask, out float rest) ? rest : null)),
        .. arms.Select((name, i) => new PuppetParameter(ArmsId(name), 0, 1.3f, i == 0 ? 1 : 0)),
    ];

    /// <summary>The parameter that shows a set of arms.</summary>
    public static string ArmsId(string name) => $"PARAM_ARMS_{name.ToUpperInvariant()}";

    /// <summary>A parameter as it is, times a factor.</summary>
    public int Of(Ask ask, float factor = 1) => Of(new PuppetDial([new PuppetShare((int)ask, factor)]));

    public int Of(params PuppetDial[] dials)
    {
        string key = string.Join('|', dials.Select(dial => $"{string.Join(',', dial.Shares)}:{string.Join(',', dial.Line)}"));
        if (known.TryGetValue(key, out int pull)) return pull;
        pulls.Add(new PuppetPull(dials));
        return known[key] = pulls.Count - 1;
    }

    /// <summary>A parameter read off a line through points.</summary>
    public static PuppetDial Dial(Ask ask, params ReadOnlySpan<(float At, float Value)> line) =>
        new((int)ask, [.. line.ToArray().Select(point => new Vector2(point.At, point.Value))]);

    /// <summary>How much of these sets of arms is there.</summary>
    public PuppetShare[] Arms(IEnumerable<string> names, float factor = 1) =>
        [.. names.Select(name => new PuppetShare(Enum.GetValues<Ask>().Length + Array.IndexOf([.. arms], name), factor))];
}
