using Kt;

namespace Velmo;

/// <summary>A title that a player can wear. Some have levels with a power bonus.</summary>
[MessagePackObject(true)]
public sealed class MasterHonor
{
    public int id;
    public int groupId;
    public string? honorRarity;
    public string? name;
    public string? assetbundleName;
    public string? description;
    public MasterHonorLevel[]? levels;

    [IgnoreMember]
    public HonorRarity Rarity => TextUtility.StringToEnum<HonorRarity>(honorRarity);

    [IgnoreMember]
    public bool ExistsBonus => levels is not null && Array.Exists(levels, entry => entry.bonus > 0);

    /// <summary>Whether there is more than one level; a single one does not show.</summary>
    [IgnoreMember]
    public bool ExistsLevels => levels is { Length: > 1 };

    public int GetBonus(int level) => ExistsBonus ? FindLevel(level)?.bonus ?? 0 : 0;

    public string GetLevelDescription(int level) => FindLevel(level)?.description ?? "";

    private MasterHonorLevel? FindLevel(int level)
    {
        foreach (MasterHonorLevel entry in levels ?? [])
        {
            if (entry.level == level) return entry;
        }

        return null;
    }
}
