/*
 * Holds four band styles as plain data: swing, folk, chamber and ballad. Each names its grooves,
 * its lead instruments, its bass and a list of layers with a pattern for each section of a song.
 * SongMixer plays Bass, Lead and BreakLead with the timbres given here, and takes each layer's
 * timbre, manner of playing and level for its channel. Nothing is computed here, so a change to a
 * string or number changes how songs in that style sound.
 */
namespace Velmo.Content.Music;

/// <summary>Styles that live on wood, strings and breath.</summary>
internal static class AcousticStyles
{
    /// <summary>
    /// Groove and layer patterns are sixteen characters long, except where one is empty; keep that
    /// length when editing, so that the places still line up between instruments. Endings are
    /// shorter. BreakLead plays the lead in breaks and also the counter melody, so its timbre has
    /// to suit both. Drums chosen for Hats or Snare must be among those that SongMixer's drum
    /// channels name, or they are not heard.
    /// </summary>
    public static readonly Style[] All =
    [
        new("swing")
        {
            // Swing, folk and chamber each set their own values here, while the ballad leaves
            // Swing out and keeps the default of its type.
            Swing = new(2, 0.64),
            Full = new("x...o...x...o...", "....X.....o.X...", "x...x.x.x...x.x.", "R...3...5...a..."),
            Light = new("o.......o.......", "....x.......x...", "x...x.x.x...x.x.", "R.......5...a..."),
            Hats = Drum.Ride,
            Stops = true, Pushes = true, Ending = "X.....X",
            Lead = Timbre.Brass, Telling = Tellings.Swing, Fills = Fills.Swing,
            BreakLead = Timbre.Clarinet,
            Bass = Timbre.Upright,
            Layers =
            [
                new(Timbre.Piano, Playing.Together, -7)
                {
                    // Counted from 0, the Chorus strikes at places 0, 6 and 12. The brass has its
                    // capitals at 0 and 6 in the Chorus, and so has the Ending, so moving one of
                    // them pulls the band apart.
                    Intro = "..x.......x.....", Verse = "......x.....x...", Build = "x...x...x...x...", Chorus = "x.....x.....x...",
                    Contrast = "x-------........",
                },
                new(Timbre.Brass, Playing.Together, -7)
                {
                    Intro = "", Build = "x---------------", Chorus = "X.....X-------..", Place = -0.25,
                },
                new(Timbre.Strings, Playing.Together, -11) { Contrast = "x---------------", Build = "x---------------", Shift = 12 },
            ],
        },
        new("folk")
        {
            Swing = new(1, 0.54),
            Full = new("X.......X..x....", "....x.......x..o", "xoxoxoxoxoxoxoxo", "R.......5..5..a."),
            Light = new("x...............", "........o.......", "x...x...x...x...", "R.......5......."),
            Snare = Drum.Brush,
            Hats = Drum.Shaker,
            Looseness = 6,
            Lead = Timbre.Flute, Telling = Tellings.Folk, Fills = Fills.Folk,
            BreakLead = Timbre.CleanGuitar,
            Bass = Timbre.Upright,
            Layers =
            [
                new(Timbre.SteelGuitar, Playing.Broken, -7) { Verse = "x.x.x.x.x.x.x.x.", Contrast = "x.xxx.xxx.xxx.xx" },
                new(Timbre.SteelGuitar, Playing.Strum, -6)
                {
                    Intro = "X---x---x-x-x---", Build = "X-x-x-x-x-x-x-x-", Chorus = "X---x-xox-x-x-xo",
                },
                new(Timbre.CleanGuitar, Playing.Broken, -10)
                {
                    Verse = "....x.......x...", Chorus = "x.xxx.xxx.xxx.xx", Shift = 12, Place = 0.4,
                },
                new(Timbre.Strings, Playing.Together, -9)
                {
                    Build = "x---------------", Chorus = "x---------------", Contrast = "x---------------",
                },
            ],
        },
        new("chamber")
        {
            Swing = new(2, 0.56),
            Full = new("x.......x.....o.", "..o.x..o..o.x..o", "x...x.x.x...x.x.", "R.....5.5.....a."),
            Light = new("o.......o.......", "....x.......x...", "x...x...x...x...", "R.......5......."),
            Snare = Drum.Brush,
            Hats = Drum.Ride,
            Looseness = 5,
            Ending = "X...X",
            Lead = Timbre.Clarinet, Telling = Tellings.Chamber, Fills = Fills.Chamber,
            BreakLead = Timbre.Bell,
            Bass = Timbre.Upright,
            Layers =
            [
                new(Timbre.Piano, Playing.Together, -6)
                {
                    // The Chorus strikes at 0, 6, 8 and 14, just where the last string of Full has
                    // its signs, "R.....5.5.....a.". Change both together to keep them in step.
                    // The Intro goes 0, 6, 12 instead.
                    Intro = "x---..x---..x---", Verse = "....x.......x...", Build = "x...x...x...x...", Chorus = "x---..x-x---..x-",
                    Contrast = "x-------x-------",
                },
                new(Timbre.CleanGuitar, Playing.Broken, -9)
                {
                    Verse = "x...x.x.x...x.x.", Chorus = "x.x.x.x.x.x.x.x.", Intro = "x...x.x.x...x.x.", Shift = 12, Place = -0.35,
                },
                new(Timbre.Strings, Playing.Together, -7)
                {
                    Build = "x---------------", Chorus = "x-------x-------", Contrast = "x---------------",
                },
            ],
        },
        new("ballad")
        {
            Full = new("X.....x.X.......", "....X.......X...", "x.O.x.O.x.O.x.O.", "R.R.R.8.R.R.R.a."),
            Light = new("x.........x.....", "........x.......", "x...x...x...x...", "R.........5.R..."),
            Pushes = true,
            Lead = Timbre.Bell, Telling = Tellings.Ballad, Fills = Fills.Ballad,
            BreakLead = Timbre.LeadGuitar,
            Bass = Timbre.SynthBass,
            Layers =
            [
                new(Timbre.Piano, Playing.Broken, -7)
                {
                    // The same pattern, a strike at each even place, runs through four sections.
                    // The Chorus is missing because a layer has only one manner of playing: the
                    // next layer is the same piano at the same level, played together, and sets
                    // only the Chorus.
                    Intro = "x.x.x.x.x.x.x.x.", Verse = "x.x.x.x.x.x.x.x.", Build = "x.x.x.x.x.x.x.x.", Contrast = "x.x.x.x.x.x.x.x.",
                },
                new(Timbre.Piano, Playing.Together, -7) { Chorus = "X---x---x-x---x-" },
                new(Timbre.PowerGuitar, Playing.Power, -7) { Chorus = "X-----x-X-------" },
                new(Timbre.Strings, Playing.Together, -8)
                {
                    Verse = "x---------------", Build = "x---------------", Chorus = "x---------------", Contrast = "x---------------",
                },
            ],
        },
    ];
}
