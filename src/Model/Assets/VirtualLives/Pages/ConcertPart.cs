namespace Velmo;

/// <summary>A song or a talk of a concert's page.</summary>
/// <param name="Line">Of the file, from 1.</param>
/// <param name="IsEncore">Everybody has called for it.</param>
public abstract record ConcertPart(int Line, bool IsEncore);

/// <param name="Wishes">What is special tonight, by the passage in which it happens: "confetti", "jump".</param>
public sealed record SongPart(int Line, bool IsEncore, string Song, IReadOnlyList<(int Line, string Passage, string Wish)> Wishes) : ConcertPart(Line, IsEncore);

/// <param name="Place">"ferry dusk"; empty where the next song is sung.</param>
public sealed record TalkPart(int Line, bool IsEncore, string Place, IReadOnlyList<ActStep> Opening, IReadOnlyList<ScriptStep> Steps) : ConcertPart(Line, IsEncore);
