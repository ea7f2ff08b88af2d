namespace Velmo.Content.Drawing;

internal enum HandShape
{
    Relaxed,
    Open,
    Flat,
    Fist,
    Point,
    Two,
}
