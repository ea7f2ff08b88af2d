namespace Velmo.Content.Areas;

/// <summary>What one finds behind the door of a house, or sees in its window.</summary>
internal enum GroundFloor
{
    Cafe,
    Records,
    Flowers,
    Nets,
    Lamps,
    Home,

    /// <summary>A narrow house with nothing but a door.</summary>
    Door,

    /// <summary>Steps lead through it, up into the old town.</summary>
    Arch,
}
