/*
 * Weighs TuneWriter's search for the cheapest path through a verse: a lower cost makes its move
 * likelier. The first phrase, number 0, is found freely; phrase n takes turn (n - 1) % count, and
 * the surprise bar counts from 0 within eight.
 */
using static Velmo.Content.Music.PhraseTurn;

namespace Velmo.Content.Music;

/// <summary>How each style tells its verses.</summary>
internal static class Tellings
{
    /// <summary>
    /// Seven turns and the free first phrase fill 16 bars before the list starts over.
    /// </summary>
    public static readonly Telling Guitar = new(5, Again, CutShort, UpsideDown, Widened, Again, CutShort, Backwards)
    {
        Asks = true, LeapCost = 0.8, WaverCost = 1.2, Reply = "x--x--x-",
    };

    public static readonly Telling Electronic = new(3, CutShort, Again, UpsideDown, Again, Widened, CutShort, Again)
    {
        Asks = true, WaverCost = 1, RepeatCost = 0.9, Reply = "x-x---x-",
    };

    public static readonly Telling Swing = new(6, UpsideDown, Again, Widened)
    {
        Asks = true, LeapCost = 0.6, WaverCost = 1.5, Reply = "x-x-x---",
    };

    public static readonly Telling Folk = new(5, Backwards, Again, CutShort)
    {
        Asks = true, LeapCost = 0.9, WaverCost = 1, Reply = "x--x----",
    };

    public static readonly Telling DrumAndBass = new(6, Again, Widened, UpsideDown, Again, CutShort, UpsideDown, Again)
    {
        Asks = true, LeapCost = 0.5, WaverCost = 0.8, Reply = "x--x--x-",
    };

    /// <summary>
    /// A move of four scale steps costs 2.4 * 0.45 = 1.08, less than the 1.3 for a repeated note.
    /// </summary>
    public static readonly Telling Chamber = new(2, UpsideDown, Widened, Again)
    {
        Asks = true, LeapCost = 0.45, WaverCost = 1.2, Reply = "x-x-x-x-",
    };

    /// <summary>
    /// A repeated note costs 0.5, close to a third at 0.5 * 0.8 = 0.4.
    /// </summary>
    public static readonly Telling Funk = new(5, CutShort, UpsideDown, Again)
    {
        Asks = true, LeapCost = 0.8, WaverCost = 0.8, RepeatCost = 0.5, Reply = "xx-xx---",
    };

    public static readonly Telling Ballad = new(5, Widened, Again, Backwards)
    {
        Asks = true, LeapCost = 0.7, WaverCost = 1.4, Reply = "x-xx----",
    };
}
