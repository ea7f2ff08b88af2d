namespace Velmo.Content.Music;

/// <summary>
/// What drummers play to lead from one part to the next, half a bar each in sixteenths: "S" and "s" are the snare, loud and soft, "H" and
/// "L" the toms.
/// </summary>
internal static class Fills
{
    public static readonly string[] Guitar = ["S.ssS.HL", "ssS.HHLL", "S.S.HHLL", "sSsSHHLL", "S..S..LL"];

    /// <summary>A machine has no arms to swing: it repeats faster.</summary>
    public static readonly string[] Electronic = ["S..S..S.", "S.S.SSSS", "..S.S.SS", "S..S.sSS"];

    /// <summary>Only eighths, since those are what swings.</summary>
    public static readonly string[] Swing = ["S.H.L.S.", "..S.H.L.", "S.S.H.L.", "s.S.L.L."];

    public static readonly string[] Folk = ["....S.ss", "S..s..L.", "..H.H.L.", "s.s.H.L."];

    public static readonly string[] DrumAndBass = ["S..S..ss", "..S..SsS", "sS.sS.SS", "S.sS..S."];

    public static readonly string[] Chamber = ["..s.s.S.", "S...s.s.", "s.s.S...", "..S.s.L."];

    public static readonly string[] Funk = ["S..s..SS", "..ssS.HL", "sSs.SsSs", "S..S..LL"];

    public static readonly string[] Ballad = ["S...H.L.", "..H.H.LL", "S.S.HHLL", "H.H.L.L."];
}
