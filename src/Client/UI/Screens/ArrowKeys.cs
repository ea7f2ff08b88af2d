namespace Velmo;

/// <summary>Lets arrow keys walk through things that stand in rows.</summary>
public static class ArrowKeys
{
    /// <summary>How many things further the player wants to be; 0 without a key.</summary>
    public static int GetStep(int columns) =>
        Input.WentDown(Key.Right) ? 1
        : Input.WentDown(Key.Left) ? -1
        : Input.WentDown(Key.Down) ? columns
        : Input.WentDown(Key.Up) ? -columns
        : 0;
}
