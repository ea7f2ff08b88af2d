namespace Velmo;

/// <summary>A present waiting in the box.</summary>
[MessagePackObject(true)]
public sealed class UserPresentData : IAfterRead
{
    public string? presentId;
    public long seq;
    public string? resourceType;
    public int resourceId;
    public int resourceLevel;
    public int resourceQuantity;
    public long expiredAt;
    public string? reason;

    [IgnoreMember]
    public UserResource? UserResource { get; set; }

    /// <summary>The time left when the present was read; the smallest span for one that was never read.</summary>
    [IgnoreMember]
    public TimeSpan Limit { get; set; } = TimeSpan.MinValue;

    public void OnAfterDeserialize()
    {
        UserResource = new UserResource(resourceId, resourceType, resourceLevel, resourceQuantity);
        Limit = TimeUtility.TimestampToDateTime(expiredAt) - TimeUtility.GetCurrentTime();
    }
}
