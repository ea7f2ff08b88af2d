namespace Velmo.Content.Drawing;

/// <summary>Where a brushed line runs out.</summary>
internal enum Taper
{
    None,
    Start,
    End,
    Both,
}
