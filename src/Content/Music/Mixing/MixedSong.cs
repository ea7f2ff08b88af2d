namespace Velmo.Content.Music;

/// <summary>A finished song, and on request its four parts before the last polish.</summary>
internal sealed record MixedSong(StereoSound Sound, IReadOnlyDictionary<StemKind, StereoSound> Stems, float[] LeadVoice)
{
    /// <summary>What the lead voice sings, in its singers' octaves.</summary>
    public IReadOnlyList<SungNote> Lead { get; init; } = [];

    /// <summary>For each instrument the share of its moments in which an ear can tell it from all others.</summary>
    public IReadOnlyDictionary<string, double> Heard { get; init; } = new Dictionary<string, double>();
}
