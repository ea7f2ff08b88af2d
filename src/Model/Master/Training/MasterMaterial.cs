namespace Velmo;

/// <summary>A material for training.</summary>
[MessagePackObject(true)]
public sealed class MasterMaterial
{
    /// <summary>Pays for a song.</summary>
    public const int SONG_CARD = 13;

    /// <summary>What copies of cards bring, and what exchanges take.</summary>
    public const int HEART_PIECE = 15;

    /// <summary>Pays for a master lesson on its own.</summary>
    public const int SINGING_HEART = 16;

    public int id;
    public int seq;
    public string? name;
    public string? flavorText;
    public string? materialType;
}
