namespace Velmo.Content.Music;

/// <summary>What one instrument of the band plays through a song.</summary>
public sealed record BandPart(Layer Layer, IReadOnlyList<Note> Notes);
