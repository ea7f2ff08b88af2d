using System.Diagnostics.CodeAnalysis;

namespace Velmo;

/// <summary>What the player used lately: stamps and virtual-live items, in order of use.</summary>
[MessagePackObject(true)]
public sealed class UsageHistoryData
{
    private static readonly HeldRecord<UsageHistoryData> cache = new();

    public List<UserStamp>? StampHistories { get; set; }
    public List<VirtualLiveHistory>? VirtualLiveHistories { get; set; }

    /// <summary>The histories that everyone shares until the next save; none of the lists is missing.</summary>
    public static UsageHistoryData LoadFromStorage()
    {
        UsageHistoryData data = cache.Load();
        data.Initialize();
        return data;
    }

    public static void SaveToStorage(UsageHistoryData data) => cache.Save(data);

    [MemberNotNull(nameof(StampHistories), nameof(VirtualLiveHistories))]
    public void Initialize()
    {
        StampHistories ??= [];
        VirtualLiveHistories ??= [];
    }
}
