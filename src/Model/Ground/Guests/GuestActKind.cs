namespace Velmo;

/// <summary>What townspeople can do on the square: nothing that players cannot.</summary>
public enum GuestActKind
{
    Move,
    Say,
    Walk,
    Stand,
    Look,
    Stamp,
    GoIn,
}
