namespace Velmo;

/// <summary>The keys that play the lanes, by their place on the keyboard: the row from Q to ].</summary>
public static class LaneKeyboard
{
    /// <summary>The first one plays lane 0.</summary>
    public static IReadOnlyList<Key> Keys { get; } =
        [Key.Q, Key.W, Key.E, Key.R, Key.T, Key.Y, Key.U, Key.I, Key.O, Key.P, Key.LeftBracket, Key.RightBracket];
}
