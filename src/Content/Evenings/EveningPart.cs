using Velmo.Content.Music;

namespace Velmo.Content.Evenings;

/// <summary>A part of a concert, ready to be made.</summary>
/// <param name="Name">Of its bundle.</param>
/// <param name="Song">Which is sung, or on whose stage one talks; none for a stage as it usually is.</param>
/// <param name="Stage">Where there is no song.</param>
/// <param name="Talk">None for a song.</param>
/// <param name="Length">Seconds.</param>
internal sealed record EveningPart(string Name, SongPage? Song, int Stage, DirectedTalk? Talk, SongPart? Sung, IReadOnlyList<int> People, double Length);
