/*
 * Plain row that MessagePack maps by member name; it nests its rewards by day and holds its times
 * as raw numbers.
 */
namespace Velmo;

/// <summary>A login bonus of an event.</summary>
[MessagePackObject(true)]
public sealed class MasterLimitedLoginBonus
{
    public int id;
    public int seq;
    public string? name;
    public long startAt;
    public long endAt;
    public long closeAt;
    public string? assetbundleName;
    public LimitedLoginBonusDetail[]? limitedLoginBonusDetails;
}
