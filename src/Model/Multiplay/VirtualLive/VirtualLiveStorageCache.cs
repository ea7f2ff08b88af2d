namespace Velmo.Multiplay;

/// <summary>The room that one was in last, for the way back into it.</summary>
[MessagePackObject(true)]
public sealed class VirtualLiveStorageCache
{
    private static VirtualLiveStorageCache? kept;

    public string? RoomName;
    public int PositionIndex;

    /// <summary>Milliseconds since 1970.</summary>
    public long AcccessTime;

    public int VirtualLiveId;
    public int VirtualLiveScheduleId;
    public VirtualLivePlayerProperty.JoinRoute JoinRoute;

    public VirtualLiveStorageCache() => (RoomName, PositionIndex) = ("", -1);

    /// <summary>For the reader: a key that is missing leaves nothing behind.</summary>
    [SerializationConstructor]
    public VirtualLiveStorageCache(string? roomName) => RoomName = roomName;

    public static bool Exists() => TemporaryCacheDataUtility.Exists<VirtualLiveStorageCache>();

    public static VirtualLiveStorageCache LoadFromStorage() => kept ??= TemporaryCacheDataUtility.Load<VirtualLiveStorageCache>() ?? new VirtualLiveStorageCache();

    public static void SaveToStorage(VirtualLiveStorageCache data)
    {
        TemporaryCacheDataUtility.Save(data);
        kept = null;
    }

    public static void Delete()
    {
        TemporaryCacheDataUtility.Delete<VirtualLiveStorageCache>();
        kept = null;
    }
}
