using Kt;

namespace Velmo;

/// <summary>A character who wears one unit's costume in every music video.</summary>
[MessagePackObject(true)]
public sealed class UserFixCostume : IAfterRead
{
    public int characterId;
    public string? unit;

    [IgnoreMember]
    public UnitType UnitType { get; set; }

    public void OnAfterDeserialize() => UnitType = TextUtility.StringToEnum<UnitType>(unit);
}
