namespace Velmo.Content.Music;

/// <summary>A section as the page of a song asks for it.</summary>
public readonly record struct PlannedSection(SectionKind Kind, int Bars, double Tempo);
