namespace Velmo;

/// <summary>A vocal version that is open to the player.</summary>
[MessagePackObject(true)]
public sealed class UserMusicVocal
{
    public long userId;
    public int musicId;
    public int vocalId;
    public long createAt;
    public long updatedAt;
}
