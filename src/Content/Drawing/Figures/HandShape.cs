namespace Velmo.Content.Drawing;

internal enum HandShape
{
    Relaxed,
    Open,
    Flat,
    Fist,

    /// <summary>Bent fingers press keys or valves.</summary>
    Press,
    Point,
    Two,
}
