namespace Velmo;

/// <summary>The day that the player has reached in a login bonus.</summary>
[MessagePackObject(true)]
public sealed class UserLoginBonus
{
    public const string LOGINBONUS_TYPE_NORMAL = "normal";
    public const string LOGINBONUS_TYPE_BEGINNER = "beginner";
    public const string LOGINBONUS_TYPE_LIMITED = "limited";

    public long userId;
    public int loginBonusId;
    public string? loginBonusType;

    /// <summary>Counted from 1.</summary>
    public int progress;

    public long receivedAt;
}
