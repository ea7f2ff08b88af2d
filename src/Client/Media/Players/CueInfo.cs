namespace Kt.CRI;

/// <summary>One playable sound and the sheet that it came with.</summary>
/// <param name="AcbFileName">The file of the sheet; empty for one loaded from memory.</param>
public sealed record CueInfo(string CueSheetName, string AcbFileName, Cue Cue);
