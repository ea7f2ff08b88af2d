namespace Velmo;

/// <summary>Something that a show puts on its stage.</summary>
public sealed class StageDecorationInfo
{
    public int id;

    public int Id => id;
}
