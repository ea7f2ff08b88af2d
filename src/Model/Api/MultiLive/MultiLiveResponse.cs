namespace Velmo;

/// <summary>The id of the started multi live, which the master passes on to the room.</summary>
[MessagePackObject(true)]
public sealed class MultiLiveResponse
{
    public UserDataAll? updatedResources;
    public string? liveId;
}
