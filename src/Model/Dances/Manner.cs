namespace Velmo;

/// <summary>How a step gets from one moment to the next.</summary>
internal enum Manner
{
    /// <summary>Rests, takes a small run-up and arrives on the beat.</summary>
    Lively,

    /// <summary>Rests long and arrives sharply.</summary>
    Sharp,

    /// <summary>Never quite rests.</summary>
    Flowing,
}
