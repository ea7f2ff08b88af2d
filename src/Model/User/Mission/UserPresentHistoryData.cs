/*
 * Holds a received present as serialised, and derives two members after reading: the four resource
 * fields become one UserResource, and receivedAt becomes a DateTime. Before OnAfterDeserialize
 * runs, UserResource is null and ReceiveDate is DateTime's default.
 */
namespace Velmo;

/// <summary>A present that the player has received.</summary>
[MessagePackObject(true)]
public sealed class UserPresentHistoryData : IAfterRead
{
    public string? presentId;
    public long seq;
    public string? resourceType;
    public int resourceId;
    public int resourceLevel;
    public int resourceQuantity;
    public long receivedAt;
    public string? reason;

    [IgnoreMember]
    public UserResource? UserResource { get; set; }

    [IgnoreMember]
    public DateTime ReceiveDate { get; set; }

    public void OnAfterDeserialize()
    {
        UserResource = new UserResource(resourceId, resourceType, resourceLevel, resourceQuantity);
        ReceiveDate = TimeUtility.TimestampToDateTime(receivedAt);
    }
}
