namespace Velmo.Content.Drawing;

internal enum Mouth
{
    Smile,
    Small,
    Straight,
    Grin,
    Open,
    Wide,
    Sing,
}
