namespace Velmo.Content.Music;

/// <summary>How a tune goes on after its first phrase of two bars.</summary>
/// <param name="Surprise">The bar of each eight that begins with a leap which nobody expects; -1 for none.</param>
/// <param name="Turns">For the second phrase, the third and so on.</param>
public sealed record Telling(int Surprise, params IReadOnlyList<PhraseTurn> Turns)
{
    public static readonly Telling Plain = new(5, PhraseTurn.Again) { WaverCost = 0.8 };

    /// <summary>For long lines that climb to a height of their own and come home.</summary>
    public static readonly Telling Calm = new(4, PhraseTurn.Widened, PhraseTurn.Again, PhraseTurn.CutShort)
    {
        WaverCost = 2, Asks = true,
    };

    /// <summary>What it costs to sing a note twice: little where voices knock and hammer.</summary>
    public double RepeatCost { get; init; } = 1.3;

    /// <summary>Under 1, thirds and leaps come more often.</summary>
    public double LeapCost { get; init; } = 1;

    /// <summary>What it costs to swing back to the note before the last.</summary>
    public double WaverCost { get; init; }

    /// <summary>Phrases ask and answer: the first ends open, the second comes home.</summary>
    public bool Asks { get; init; }

    /// <summary>The rhythm in which the lead fills the gaps between phrases; "x" begins a note.</summary>
    public string Reply { get; init; } = "x-x-x-x-";
}
