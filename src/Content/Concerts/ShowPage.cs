using Velmo.Content.Stages;
using Velmo.Engine;

namespace Velmo.Content.Concerts;

/// <summary>What a song's page wishes for its show. Whatever it leaves out is found by rule.</summary>
internal sealed class ShowPage
{
    public const int MostDancers = 5;

    public required Venue Venue { get; init; }

    public int Dancers { get; init; } = MostDancers;

    /// <summary>Steps by passage, in the order in which they are danced.</summary>
    public required IReadOnlyDictionary<PassageKind, string[]> Dances { get; init; }

    /// <summary>What people play, by place. None for a song that is danced.</summary>
    public required IReadOnlyList<Instrument> Band { get; init; }

    /// <summary>What men dance instead, where a page says so: "dance end men: bow".</summary>
    public required IReadOnlyDictionary<PassageKind, string[]> DancesOfMen { get; init; }

    /// <summary>Shots by passage, in the order in which they come.</summary>
    public required IReadOnlyDictionary<PassageKind, string[]> Cameras { get; init; }

    public required IReadOnlyDictionary<PassageKind, LightWish> Lights { get; init; }

    /// <summary>Things on the stage.</summary>
    public required IReadOnlyList<SongProp> Props { get; init; }

    /// <summary>What hangs right before the lens: a word of <see cref="LensFrame"/>, or none.</summary>
    public string? Frame { get; init; }

    /// <summary>What the crowd holds up. None for the colours of those who sing.</summary>
    public required IReadOnlyList<Color> Penlights { get; init; }

    /// <summary>Drawn movies, which players can choose in place of the stage.</summary>
    public IReadOnlyList<SongMovie> Movies { get; init; } = [];
}
