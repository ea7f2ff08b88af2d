using Kt;

namespace Velmo;

/// <summary>The model of a costume in a unit's version.</summary>
[MessagePackObject(true)]
public sealed class MasterCostume3DModel
{
    public int id;
    public int costume3dId;
    public string? unit;
    public string? assetbundleName;

    /// <summary>Empty when the model has its own colours.</summary>
    public string? colorAssetbundleName;

    [IgnoreMember]
    public UnitType Unit => TextUtility.StringToEnum<UnitType>(unit);
}
