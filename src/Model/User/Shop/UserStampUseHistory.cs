namespace Velmo;

/// <summary>How often the player has used a stamp since the last report.</summary>
[MessagePackObject(true)]
public sealed class UserStampUseHistory
{
    public int stampId;
    public int useCount;
}
