using Velmo.Content.Music;

namespace Velmo.Content.Charts;

/// <summary>What a song's charts are known by: figures that return all through it and grow towards the last chorus.</summary>
/// <param name="Ribbon">The bar of a phrase whose tune becomes one winding hold. The last bar has the turn.</param>
internal sealed record Signature(Climb Climb, Pulse Pulse, Turn Turn, int Ribbon)
{
    /// <summary>Bars of a phrase: two ask, two answer, and the turn leads on to the next.</summary>
    public const int Bars = 4;

    /// <summary>Steps of the turn, the last of its phrase.</summary>
    public const int TurnSteps = 8;

    /// <summary>By the song's style, so that hands learn to know it as ears do.</summary>
    public static Signature Of(Style style) => style.Name switch
    {
        "electronic" => new(Climb.Walk, Pulse.Fan, Turn.Chain, 0),
        "funk" => new(Climb.Hop, Pulse.Trill, Turn.Roll, 2),
        "swing" => new(Climb.Hop, Pulse.Seesaw, Turn.Sweep, 1),
        "folk" => new(Climb.Stair, Pulse.Seesaw, Turn.Wings, 1),
        "ballad" => new(Climb.Walk, Pulse.Fan, Turn.Wings, 2),
        "chamber" => new(Climb.Walk, Pulse.Seesaw, Turn.Sweep, 2),
        "drumbass" => new(Climb.Stair, Pulse.Fan, Turn.Roll, 1),
        _ => new(Climb.Stair, Pulse.Trill, Turn.Wings, 2),
    };

    /// <summary>Whether a place answers the one before. Hands answer each other.</summary>
    public static bool Answers(Section section, int step) => (step - section.Step) / (Bars * Score.StepsPerBar / 2) % 2 == 1;

    /// <summary>To which side the flicks of a turn sweep: 1 to the right, -1 back again.</summary>
    public static int SweepOf(int step) => step / (Bars * Score.StepsPerBar) % 2 == 0 ? 1 : -1;

    /// <summary>How far a figure has grown.</summary>
    public static int GrowthIn(Section section) => section.Kind switch
    {
        SectionKind.Last => 4,
        SectionKind.Chorus or SectionKind.Build => 2,
        _ => 1,
    };
}

/// <summary>How quick notes follow a tune that climbs or falls.</summary>
internal enum Climb
{
    /// <summary>One step after another.</summary>
    Stair,

    /// <summary>Both hands side by side, each a step behind the other.</summary>
    Walk,

    /// <summary>In pairs: two notes, then a larger step.</summary>
    Hop,
}

/// <summary>What quick notes do where only the band plays.</summary>
internal enum Pulse
{
    /// <summary>Hands part and come together again.</summary>
    Fan,

    /// <summary>Each hand between two places of its own.</summary>
    Trill,

    /// <summary>Both hands lean over to one side and back.</summary>
    Seesaw,
}

/// <summary>How a phrase of four bars leads on.</summary>
internal enum Turn
{
    /// <summary>Both hands flick outwards at once.</summary>
    Wings,

    /// <summary>The hands flick outwards in turns.</summary>
    Chain,

    /// <summary>All flicks go the same way, and back at the next turn.</summary>
    Sweep,

    /// <summary>A roll of taps that closes like a funnel, and one flick at its end.</summary>
    Roll,
}
