/*
 * Holds a pass with its two timestamps, which OnAfterDeserialize turns into DateTime properties
 * that are not serialised. Until it runs, both hold DateTime's default.
 */
namespace Velmo;

/// <summary>The player's pass.</summary>
[MessagePackObject(true)]
public sealed class UserLumaricPath : IAfterRead
{
    public int lumaricPassId;
    public int receiveDays;
    public ulong receivedAt;
    public ulong expiredAt;

    [IgnoreMember]
    public DateTime ReceiveDateTime { get; set; }

    [IgnoreMember]
    public DateTime ExpireDateTime { get; set; }

    public void OnAfterDeserialize()
    {
        ReceiveDateTime = TimeUtility.TimestampToDateTime(receivedAt);
        ExpireDateTime = TimeUtility.TimestampToDateTime(expiredAt);
    }
}
