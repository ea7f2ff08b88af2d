/*
 * Names the mouths that a Mood picks and MouthPainter draws.
 */
namespace Velmo.Content.Drawing;

internal enum Mouth
{
    Smile,
    Smirk,
    Small,
    Straight,
    Pout,
    Grin,
    Open,
    Wide,
    Sing,
}
