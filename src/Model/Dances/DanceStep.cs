namespace Velmo;

/// <summary>Eight beats of a dance: a few moments by the places that hips, hands and feet have then.</summary>
public sealed class DanceStep
{
    public const int Beats = 8;

    internal DanceStep(string name, IReadOnlyList<StepMoment> moments) => (Name, Moments) = (name, moments);

    public string Name { get; }

    /// <summary>For bodies that are made to sit.</summary>
    public bool IsSeated => Moments.Any(static moment => moment.Seat > 0);

    internal Manner Manner { get; init; }

    /// <summary>How far knees give on each beat, in parts of a body.</summary>
    internal float Bounce { get; init; }

    /// <summary>What is written to the left happens towards the middle of the stage.</summary>
    internal bool LooksInwards { get; init; }

    /// <summary>It has a left and a right hand that cannot be changed.</summary>
    internal bool IsHanded { get; init; }

    /// <summary>It is danced once, and its end stays.</summary>
    internal bool Holds { get; init; }

    internal IReadOnlyList<StepMoment> Moments { get; }
}
