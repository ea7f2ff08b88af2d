namespace Velmo.Content.Music;

/// <summary>
/// A bar of rhythm in sixteenths. Drums: "X" loud, "x", "o" a ghost, "O" an open hat. Bass: "R" root, "3", "5", "7", "8" the octave, "a" a
/// step from the next root; each note lasts until the next sign, "!" ends it.
/// </summary>
public sealed record Groove(string Kick, string Snare, string Hats, string Bass)
{
    public static float Strength(char sign) => sign switch { 'X' or 'O' => 1, 'x' => 0.78f, 'o' => 0.32f, _ => 0 };
}
