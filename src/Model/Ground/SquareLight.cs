namespace Velmo;

/// <summary>The lights of the square by their numbers: what stands there names the one that reaches it.</summary>
public static class SquareLight
{
    /// <summary>Lit by the hour alone.</summary>
    public const int None = 0;

    /// <summary>The first lamp on its post; the others follow as the page names them.</summary>
    public const int Lamp = 1;

    public const int LampCount = 6;

    /// <summary>Floor and water of the ring, and what shines from there.</summary>
    public const int Floor = 7;

    /// <summary>The first piece of the line of light about the ring.</summary>
    public const int Edge = 8;

    public const int EdgeCount = 12;

    /// <summary>Stand, board and the bulbs between the lamps.</summary>
    public const int Stalls = 20;

    public const int Count = 21;
}
