namespace Velmo;

/// <summary>An instrument, or something else that somebody has on a stage.</summary>
public sealed class MusicItemInfo(int id = 0)
{
    public int id = id;

    public int Id => id;
}
