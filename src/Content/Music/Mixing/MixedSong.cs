namespace Velmo.Content.Music;

/// <summary>A finished song, and on request its four parts before the last polish.</summary>
internal sealed record MixedSong(StereoSound Sound, IReadOnlyDictionary<StemKind, StereoSound> Stems, float[] LeadVoice);
