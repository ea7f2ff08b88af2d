namespace Velmo;

/// <summary>The reward of one day of an event's login bonus.</summary>
[MessagePackObject(true)]
public sealed class LimitedLoginBonusDetail
{
    public int id;
    public int day;
    public int resourceBoxId;
}
