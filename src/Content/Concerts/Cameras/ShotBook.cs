/*
 * Holds the camera work as two tables that CameraWork reads by key. A passage takes its names from
 * the page, or else from Usual, and each name is looked up in Shots, so a misspelt one throws.
 * Cuts walk along a list and wrap at its end, starting two names later for each Turn of the
 * passage; order therefore matters, and a list needs at least one name. A list of one still shot
 * gives the whole passage a single cut.
 */
namespace Velmo.Content.Concerts;

/// <summary>All shots by name, and which of them a passage takes when its song's page names none.</summary>
internal static class ShotBook
{
    /// <summary>
    /// A pair runs from the shot's start to its end; a single number stays put. Width is in metres
    /// for one person, but a factor on the group's room for all: 1.1 with the least room of 3.6 m
    /// begins at 3.96 m. From behind, Width goes unused and Side is in metres. ShotCheck takes 0.2
    /// m off the height of shots of one person and refuses less than 1.2 m, so those must stay
    /// above 1.4 m with some to spare for the hand's sway. Two equal names would throw in
    /// ToDictionary.
    /// </summary>
    public static IReadOnlyDictionary<string, Shot> Shots { get; } = new Shot[]
    {
        new("far") { IsOfAll = true, Width = (1.5f, 1.35f), Side = (-5, 5), Height = (2.7f, 2.2f), Face = new(0.5f, 0.3f), Lens = 34 },
        new("high") { IsOfAll = true, Width = (1.3f, 1.12f), Side = (12, 4), Height = (3.9f, 2.3f), Face = new(0.5f, 0.3f), Lens = 34 },
        new("wide") { IsOfAll = true, Width = (1.1f, 1), Side = (3, 8), Height = (1.6f, 1.5f), Face = new(0.5f, 0.27f), Lens = 32 },
        new("side") { IsOfAll = true, Width = (1.02f, 0.94f), Side = (36, 28), Height = (1.7f, 1.6f), Face = new(0.48f, 0.28f), Lens = 34, Roll = 2 },
        new("low") { IsOfAll = true, Width = (1, 0.94f), Side = (-16, -9), Height = 1.25f, Face = new(0.5f, 0.26f), Lens = 38, Roll = 3 },
        new("arc") { IsOfAll = true, Width = (1.08f, 1), Side = (-26, 24), Height = (1.5f, 1.7f), Face = new(0.5f, 0.27f), Lens = 34 },
        new("crowd") { IsOfAll = true, IsFromBehind = true, Side = (0.9f, -0.3f), Height = (1.75f, 2), Face = new(0.5f, 0.52f), Lens = 48 },
        new("still") { IsOfAll = true, Width = 1.05f, Height = 1.6f, Face = new(0.5f, 0.27f), Lens = 32, IsStill = true },
        new("group") { Width = (5, 4.6f), Side = (18, 12), Height = (1.5f, 1.45f), Face = new(0.27f, 0.25f), Lens = 26, Roll = 2 },
        new("pair") { Width = (3.9f, 3.6f), Side = (24, 16), Height = (1.5f, 1.45f), Face = new(0.26f, 0.265f), Lens = 24 },
        new("singer") { Width = (3, 2.7f), Side = (16, 9), Height = (1.45f, 1.42f), Face = new(0.26f, 0.27f), Lens = 20, Roll = -1.5f },
        new("close") { Width = (1.85f, 1.7f), Side = (10, 15), Height = (1.47f, 1.5f), Face = new(0.24f, 0.285f), Lens = 15 },
    }.ToDictionary(static shot => shot.Name);

    /// <summary>Verses come near, choruses begin with all of them.</summary>
    public static IReadOnlyDictionary<PassageKind, string[]> Usual { get; } = new Dictionary<PassageKind, string[]>
    {
        [PassageKind.Intro] = ["far", "side", "wide"],
        [PassageKind.Verse] = ["singer", "pair", "wide", "close", "group", "singer", "side"],
        [PassageKind.Build] = ["group", "low", "pair"],
        [PassageKind.Chorus] = ["wide", "singer", "low", "pair", "side", "close", "group"],
        [PassageKind.Break] = ["high", "crowd", "side"],
        [PassageKind.Contrast] = ["close", "pair", "far", "singer"],
        [PassageKind.Hush] = ["close", "singer", "far"],
        [PassageKind.Last] = ["arc", "singer", "low", "crowd", "group", "wide", "pair", "far"],
        [PassageKind.End] = ["high"],
    };
}
