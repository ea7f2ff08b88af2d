/*
 * One area's row, filled by MessagePack with the field names as keys, so renaming a field breaks
 * the match with the data.
 */
using Kt;

namespace Velmo;

/// <summary>A place to walk in.</summary>
[MessagePackObject(true)]
public sealed class MasterArea
{
    public const string AREA_TYPE_REAL = "reality_world";
    public const string AREA_TYPE_SPIRIT = "spirit_world";

    public int id;
    public string? assetbundleName;
    public string? areaType;
    public string? viewType;
    public string? name;
    public int releaseConditionId;

    /// <summary>
    /// Left out of the data and parsed from viewType at each read, so it follows a change to that
    /// text.
    /// </summary>
    [IgnoreMember]
    public AreaViewType ViewType => TextUtility.StringToEnum<AreaViewType>(viewType);
}
