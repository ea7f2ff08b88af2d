namespace Velmo;

/// <summary>What the player has chosen for one song.</summary>
[MessagePackObject(true)]
public sealed class MusicSettingData
{
    /// <summary>Nothing was chosen: the song's default version is sung.</summary>
    public const int EMPTY_VOCAL_ID = 0;

    public int VocalId { get; set; }

    public bool Favorite { get; set; }
}
