using Kt;

namespace Velmo;

/// <summary>What a unit's rank has gained.</summary>
[MessagePackObject(true)]
public sealed class UnitUpdateExpResult
{
    public string? unit;
    public UpdateExpResult? expResult;

    [IgnoreMember]
    public UnitType UnitType => TextUtility.StringToEnum<UnitType>(unit);
}
