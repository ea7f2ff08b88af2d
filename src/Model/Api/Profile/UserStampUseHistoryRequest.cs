namespace Velmo;

/// <summary>Reports how often the player has used each stamp.</summary>
[MessagePackObject(true)]
public sealed class UserStampUseHistoryRequest
{
    public List<UserStampUseHistory>? userStampUseHistories;
}
