namespace Velmo;

/// <summary>Reports the items that the player has used in a show.</summary>
[MessagePackObject(true)]
public sealed class UserVirtualLiveUpdateRequest
{
    /// <summary>New for each report, so that one sent twice counts once.</summary>
    public string? requestId;

    public int[]? useVirtualItemIds;
}
