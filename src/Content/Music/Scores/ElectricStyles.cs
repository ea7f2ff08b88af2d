/*
 * Defines four band styles, guitar, electronic, drumbass and funk, as plain data in one shared
 * array. Each gives a full and a light groove, sounds for lead, break and bass, and a set of chord
 * layers, with its drum fills taken from Fills. The rhythms are strings with one sign for a
 * sixteenth, so a sign's position is its time in the bar. Score reads Stops to silence the end of
 * a verse, Pushes reads the flag of its own name, and LeadWriter picks its octave from Lead and
 * BreakLead and its reply rhythm from Telling.
 */
namespace Velmo.Content.Music;

/// <summary>Styles that live on loudspeakers.</summary>
internal static class ElectricStyles
{
    /// <summary>
    /// Positions 0, 4, 8 and 12 are the beats. Adding or dropping one sign moves everything after
    /// it by a sixteenth, so replace signs rather than insert them.
    /// </summary>
    public static readonly Style[] All =
    [
        new("guitar")
        {
            // The four strings go to kick, snare, hats and bass, in that order. The kick falls on
            // 0, 6, 8 and 10, where Groove.Strength turns "X" into 1 and "x" into 0.78. The bass
            // repeats the root in eighths up to 12, and its "a" at 14 leads to the next root.
            Full = new("X.....x.X.x.....", "....X.......X...", "O.x.O.x.O.x.O.x.", "R.R.R.R.R.R.R.a."),
            Light = new("X.......X.x.....", "....x.......x...", "x.o.x.o.x.o.x.o.", "R.......R.5.R..."),
            Stops = true, Pushes = true, Ending = "X..X..X",
            Lead = Timbre.LeadGuitar, Telling = Tellings.Guitar, Fills = Fills.Guitar,
            BreakLead = Timbre.Bell,
            Bass = Timbre.SynthBass,
            Layers =
            [
                new(Timbre.CleanGuitar, Playing.Broken, -8)
                {
                    // The verse strikes at 0, 3, 6, 8, 11 and 14, which groups each half bar as
                    // 3+3+2 against the even eighths of the other parts. Layer.RhythmIn also uses
                    // Chorus for Break, Last and End, so a change there is heard in those sections
                    // too.
                    Intro = "x.x.x.x.x.x.x.x.", Verse = "x..x..x.x..x..x.", Build = "x.x.x.x.x.x.x.x.", Chorus = "x.x.x.x.x.x.x.x.",
                    Contrast = "x...x.x...x.x...", Place = 0.3,
                },
                new(Timbre.PowerGuitar, Playing.Power, -5)
                {
                    Intro = "X-------x-----x-", Verse = "o-o-o-o-o-o-x-o-", Build = "o-o-o-x-o-o-x-x-", Chorus = "X-----x-X-x---x-",
                },
                new(Timbre.WideSaws, Playing.Together, -10)
                {
                    Build = "x---------------", Chorus = "x---------------", Contrast = "x---------------",
                },
            ],
        },
        new("electronic")
        {
            Full = new("X...X...X...X...", "....X.......X...", "..O...O...O...O.", "R.8.R.8.R.8.R.a."),
            Light = new("X.......X.......", "....x.......x...", "..x...x...x...x.", "R.......R...8..."),
            Snare = Drum.Clap,
            Looseness = 1.5,
            Pumping = 0.65,
            Pushes = true,
            Lead = Timbre.SynthLead, Telling = Tellings.Electronic, Fills = Fills.Electronic,
            BreakLead = Timbre.Bell,
            Bass = Timbre.SynthBass, Deepest = 28,
            Layers =
            [
                new(Timbre.WideSaws, Playing.Together, -6)
                {
                    // Verse is left out and stays empty, so the saws rest there while the pluck
                    // and the electric piano carry the chords. The chorus chords last 3, 3, 2, 3,
                    // 3 and 2 sixteenths, since each "-" lengthens the note before it.
                    Intro = "x-----x-----x---", Build = "x---------------", Chorus = "X--X--X-X--X--X-", Contrast = "x---------------",
                },
                new(Timbre.SynthPluck, Playing.Broken, -9)
                {
                    Intro = "x.xx.xx.x.xx.xx.", Verse = "x.x..x.xx.x..x.x", Build = "xxxxxxxxxxxxxxxx", Chorus = "x.xxx.xxx.xxx.xx",
                    Contrast = "x...x...x...x...", Shift = 12, Place = -0.3,
                },
                new(Timbre.ElectricPiano, Playing.Together, -9) { Verse = "x-----x---------", Contrast = "x-------x-------" },
            ],
        },
        new("drumbass")
        {
            Full = new("X.........X.....", "....X..o.o..X..o", "x.x.x.x.x.x.x.x.", "R.....8...R....."),
            Light = new("X.........x.....", "....x.......x..o", "x...x...x...x...", "R.........R....."),
            Looseness = 1.5,
            Pumping = 0.35,
            Pushes = true, Ending = "X..X",
            Lead = Timbre.Bell, Telling = Tellings.DrumAndBass, Fills = Fills.DrumAndBass,
            BreakLead = Timbre.SynthLead,
            Bass = Timbre.WanderingBass,
            Layers =
            [
                new(Timbre.ElectricPiano, Playing.Together, -7)
                {
                    // Counting the "-" signs, intro and verse hold their two chords for 6 and 10
                    // sixteenths. The chorus has five chords of 3, 3, 4, 3 and 3, which fill the
                    // bar without a gap.
                    Intro = "x-----x---------", Verse = "x-----x---------", Build = "x-----x-----x---", Chorus = "x--x--x---x--x--",
                    Contrast = "x---------------",
                },
                new(Timbre.WideSaws, Playing.Together, -8)
                {
                    Build = "x---------------", Chorus = "X---------------", Contrast = "x---------------",
                },
                new(Timbre.SynthPluck, Playing.Broken, -9)
                {
                    Chorus = "x..x..x..x..x.x.", Verse = "......x.....x...", Contrast = "x.....x.....x...", Shift = 12, Place = 0.35,
                },
            ],
        },
        new("funk")
        {
            Swing = new(1, 0.55),
            Full = new("X..x......x..x..", "....X..o.o..X..o", "x.xxx.x.x.xxx.O.", "R..R..85..R..78."),
            Light = new("X.........x.....", "....X..o....X...", "x.x.x.x.x.x.x.x.", "R..R......5..78!"),
            Stops = true, Pushes = true, Ending = "X..XX", Pumping = 0.35,
            Lead = Timbre.Brass, Telling = Tellings.Funk, Fills = Fills.Funk,
            BreakLead = Timbre.SynthLead,
            Bass = Timbre.SynthBass,
            Layers =
            [
                new(Timbre.ElectricPiano, Playing.Together, -6)
                {
                    // Here "." matters as much as the strokes, because it ends a chord where "-"
                    // would hold it. The intro sounds for 3 sixteenths from 0, is silent until 10,
                    // sounds for 2, and then gives one short stroke at 13.
                    Intro = "x--.......x-.x..", Verse = "x--.......x-....", Build = "x--x--x--x--x-x-", Chorus = "X--..x-...x-.x--",
                    Contrast = "x---------------",
                },
                new(Timbre.MutedGuitar, Playing.Strum, -8)
                {
                    Intro = "..xox.xo..xox.xo", Verse = "....x.xo....x.xo", Chorus = "x.xox.xox.xox.xo", Build = "x.x.x.x.x.x.x.x.",
                    Shift = 12, Place = 0.5,
                },
                new(Timbre.Brass, Playing.Together, -7)
                {
                    Chorus = "X..X-.................X-....X-X-", Build = "x---------------", Place = -0.3,
                },
            ],
        },
    ];
}
