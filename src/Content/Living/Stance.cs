using System.Globalization;
using Velmo.Content.Drawing;

namespace Velmo.Content.Living;

/// <summary>How a person stands and idles when nothing happens: a row of stances.txt.</summary>
internal sealed class Stance
{
    private static readonly Lazy<Dictionary<int, Stance>> All = new(() =>
        TableReader.ReadHelper<Stance>("stances", EmbeddedText.Read("living/stances.txt")).ToDictionary(stance => stance.id));

    public int id;

    /// <summary>For whoever reads the page.</summary>
    public string who = "";

    /// <summary>The set of arms that is theirs.</summary>
    public string arms = "";
    public string trunk = "";
    public string rest = "";

    /// <summary>One of the ways to idle.</summary>
    public string idle = "";

    /// <summary>How quick this person's movements are.</summary>
    public float pace;

    /// <summary>How large they are.</summary>
    public float reach;

    /// <summary>As the trunk is painted. All arms belong to it.</summary>
    public Pose Trunk => Pose.Read(
        [new PageLine($"body {trunk}", default), new PageLine("head turn 0", default), new PageLine("legs 9 2 7 2", default)]);

    /// <summary>Where this person's parameters rest, if not where everybody's do.</summary>
    public IReadOnlyDictionary<Ask, float> Rests => rest.Split(' ', StringSplitOptions.RemoveEmptyEntries).Chunk(2)
        .ToDictionary(pair => Enum.Parse<Ask>(pair[0]), pair => float.Parse(pair[1], CultureInfo.InvariantCulture));

    /// <summary>All that changes how somebody stands and moves.</summary>
    public string[] Words => [arms, trunk, rest, idle, FormattableString.Invariant($"{pace} {reach}")];

    /// <summary>Singers do, and people of the town who act in stories.</summary>
    public static bool HasOne(int person) => All.Value.ContainsKey(person);

    public static Stance Of(int person) => All.Value.TryGetValue(person, out Stance? stance)
        ? stance
        : throw new InvalidDataException($"living/stances.txt: nobody says how {person} stands.");
}
