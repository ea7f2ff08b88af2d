using System.Globalization;
using Velmo.Content.Drawing;

namespace Velmo.Content.Living;

/// <summary>How a person stands and idles when nothing happens.</summary>
internal sealed record Stance
{
    private static readonly Book<int, Stance> All = new(static () => PersonPage.Everybody.Where(static page => page.Find("arms") is not null)
        .Select(static page => KeyValuePair.Create(page.Id, Read(page))));

    /// <summary>The set of arms that is theirs.</summary>
    public required string Arms { get; init; }

    /// <summary>As in a pose.</summary>
    public required string Trunk { private get; init; }

    /// <summary>What else is not as usual: "HeadX 6 Sway 0.5".</summary>
    public string Rest { private get; init; } = "";

    /// <summary>One of the ways to idle.</summary>
    public required string Idle { get; init; }

    /// <summary>How quick this person's movements are.</summary>
    public float Pace { get; init; } = 1;

    /// <summary>How large they are.</summary>
    public float Reach { get; init; } = 1;

    /// <summary>As the trunk is painted. All arms belong to it.</summary>
    public Pose Pose => Pose.Read([new PageLine($"body {Trunk}", default), new PageLine("head turn 0", default), new PageLine("legs 9 2 7 2", default)]);

    /// <summary>Where this person's parameters rest, if not where everybody's do.</summary>
    public IReadOnlyDictionary<Ask, float> Rests => Rest.Split(' ', StringSplitOptions.RemoveEmptyEntries).Chunk(2)
        .ToDictionary(static pair => Enum.Parse<Ask>(pair[0]), static pair => float.Parse(pair[1], CultureInfo.InvariantCulture));

    /// <summary>Singers do, and people of the town who act in stories.</summary>
    public static bool HasOne(int person) => All.ContainsKey(person);

    public static Stance Of(int person) => All.GetValueOrDefault(person) ?? throw new InvalidDataException($"The page of {person} doesn't say how they stand: \"arms\", \"trunk\" and \"idle\".");

    public static Stance Read(PersonPage page)
    {
        PageLine idle = page.Line("idle");
        return new Stance
        {
            Arms = page.Line("arms").Text, Trunk = page.Line("trunk").Text, Rest = page.Find("rest")?.Text ?? "",
            Idle = idle.First, Pace = idle.Number("pace", 1), Reach = idle.Number("reach", 1),
        };
    }
}
