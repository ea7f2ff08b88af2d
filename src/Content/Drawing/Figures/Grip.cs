namespace Velmo.Content.Drawing;

internal enum Grip
{
    /// <summary>Around a rod: four fingers side by side, bent behind it.</summary>
    Rod,

    /// <summary>Around something wide: long fingers whose tips show.</summary>
    Cup,

    /// <summary>On the edge of a sheet, a book or a board: the tips lie on it.</summary>
    Edge,
}
