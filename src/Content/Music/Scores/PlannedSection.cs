namespace Velmo.Content.Music;

/// <summary>A section as the page of a song asks for it. Raised by some semitones, a last chorus lifts everyone up.</summary>
public readonly record struct PlannedSection(SectionKind Kind, int Bars, double Tempo, int Raise);
