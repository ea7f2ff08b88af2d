namespace Velmo.Content.Music;

/// <summary>Sounds by cue name, each made when someone asks for it.</summary>
internal sealed class SoundTable() : Dictionary<string, Func<GameSound>>(StringComparer.Ordinal);
