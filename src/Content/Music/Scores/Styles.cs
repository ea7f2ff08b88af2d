namespace Velmo.Content.Music;

/// <summary>The styles that a song's page can name.</summary>
public static class Styles
{
    private static readonly Dictionary<string, Style> ByName = new Style[]
    {
        new("guitar")
        {
            Full = new("X.....x.X.x.....", "....X.......X...", "O.x.O.x.O.x.O.x.", "R.R.R.R.R.R.R.a."),
            Light = new("X.......X.x.....", "....x.......x...", "x.o.x.o.x.o.x.o.", "R.....R.5...R..."),
            Stops = true, Pushes = true, Ending = "X..X..X",
            Lead = Timbre.LeadGuitar, Telling = Tellings.Guitar,
            BreakLead = Timbre.Bell,
            Bass = Timbre.SynthBass,
            Layers =
            [
                new(Timbre.PowerGuitar, Playing.Power, -5)
                {
                    Intro = "X-------x-----x-", Build = "x-x-x-x-x-x-x-x-", Chorus = "X-----x-X-x---x-", Contrast = "",
                },
                new(Timbre.CleanGuitar, Playing.Broken, -8)
                {
                    Intro = "x.x.x.x.x.x.x.x.", Verse = "x..x..x.x..x..x.", Build = "x.x.x.x.x.x.x.x.", Chorus = "x.x.x.x.x.x.x.x.",
                    Contrast = "x...x.x...x.x...", Place = 0.3,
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
            Light = new("X.......X.......", "....x.......x...", "..x...x...x...x.", "R.....R...R....."),
            Snare = Drum.Clap,
            Looseness = 1.5,
            Pumping = 0.65,
            Pushes = true,
            Lead = Timbre.SynthLead, Telling = Tellings.Electronic,
            BreakLead = Timbre.Bell,
            Bass = Timbre.SynthBass,
            Layers =
            [
                new(Timbre.WideSaws, Playing.Together, -6)
                {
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
        new("swing")
        {
            Swing = new(2, 0.64),
            Full = new("x...o...x...o...", "....X.....o.X...", "x...x.x.x...x.x.", "R...3...5...a..."),
            Light = new("o.......o.......", "....x.......x...", "x...x.x.x...x.x.", "R.......5...a..."),
            Hats = Drum.Ride,
            Stops = true, Pushes = true, Ending = "X.....X",
            Lead = Timbre.Brass, Telling = Tellings.Swing,
            BreakLead = Timbre.Clarinet,
            Bass = Timbre.Upright,
            Layers =
            [
                new(Timbre.Piano, Playing.Together, -7)
                {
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
            Full = new("X.......X..x....", "....x.......x..o", "xoxoxoxoxoxoxoxo", "R.......5.....a."),
            Light = new("x.......x.......", "........x.......", "x.o.x.o.x.o.x.o.", "R.......5......."),
            Snare = Drum.Brush,
            Hats = Drum.Shaker,
            Looseness = 6,
            Lead = Timbre.Flute, Telling = Tellings.Folk,
            BreakLead = Timbre.CleanGuitar,
            Bass = Timbre.Upright,
            Layers =
            [
                new(Timbre.SteelGuitar, Playing.Strum, -6)
                {
                    Intro = "X---x---x-x-x---", Verse = "X---x-----x-x---", Build = "X-x-x-x-x-x-x-x-", Chorus = "X---x-xox-x-x-xo",
                    Contrast = "X-------x-------",
                },
                new(Timbre.CleanGuitar, Playing.Broken, -10)
                {
                    Verse = "..x.x...x.x.x...", Chorus = "x.xxx.xxx.xxx.xx", Contrast = "x.x.x.x.x.x.x.x.", Shift = 12, Place = 0.4,
                },
                new(Timbre.Strings, Playing.Together, -9)
                {
                    Build = "x---------------", Chorus = "x---------------", Contrast = "x---------------",
                },
            ],
        },
        new("drumbass")
        {
            Full = new("X.........X.....", "....X..o.o..X..o", "x.x.x.x.x.x.x.x.", "R.....8...R....."),
            Light = new("X.........x.....", "....x.......x..o", "x...x...x...x...", "R.........R....."),
            Looseness = 1.5,
            Pumping = 0.35,
            Pushes = true, Ending = "X..X",
            Lead = Timbre.Bell, Telling = Tellings.DrumAndBass,
            BreakLead = Timbre.SynthLead,
            Bass = Timbre.WanderingBass,
            Layers =
            [
                new(Timbre.ElectricPiano, Playing.Together, -7)
                {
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
        new("chamber")
        {
            Swing = new(2, 0.56),
            Full = new("x.......x.....o.", "..o.x..o..o.x..o", "x...x.x.x...x.x.", "R.....5.5.....a."),
            Light = new("o.......o.......", "....x.......x...", "x...x...x...x...", "R.......5......."),
            Snare = Drum.Brush,
            Hats = Drum.Ride,
            Looseness = 5,
            Ending = "X...X",
            Lead = Timbre.Clarinet, Telling = Tellings.Chamber,
            BreakLead = Timbre.Bell,
            Bass = Timbre.Upright,
            Layers =
            [
                new(Timbre.Piano, Playing.Together, -6)
                {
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
        new("funk")
        {
            Swing = new(1, 0.55),
            Full = new("X..x......x..x..", "....X..o.o..X..o", "x.xxx.x.x.xxx.O.", "R..R..85..R..78."),
            Light = new("X.........x.....", "....X..o....X...", "x.x.x.x.x.x.x.x.", "R..R......5..78!"),
            Stops = true, Pushes = true, Ending = "X..XX", Pumping = 0.35,
            Lead = Timbre.Brass, Telling = Tellings.Funk,
            BreakLead = Timbre.SynthLead,
            Bass = Timbre.SynthBass,
            Layers =
            [
                new(Timbre.ElectricPiano, Playing.Together, -6)
                {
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
        new("ballad")
        {
            Full = new("X.....x.X.......", "....X.......X...", "x.O.x.O.x.O.x.O.", "R.R.R.8.R.R.R.a."),
            Light = new("x.........x.....", "........x.......", "x...x...x...x...", "R.........5.R..."),
            Pushes = true,
            Lead = Timbre.Bell, Telling = Tellings.Ballad,
            BreakLead = Timbre.LeadGuitar,
            Bass = Timbre.SynthBass,
            Layers =
            [
                new(Timbre.Piano, Playing.Broken, -7)
                {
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
    }.ToDictionary(style => style.Name, StringComparer.Ordinal);

    public static Style Find(string name) =>
        ByName.TryGetValue(name, out Style? style) ? style
            : throw new FormatException($"\"{name}\" is no style; there are {string.Join(", ", ByName.Keys)}");
}
