using Kt;

namespace Velmo;

/// <summary>Whether the player can buy or wear a costume.</summary>
[MessagePackObject(true)]
public sealed class UserCostume3DStatus
{
    public int costume3dId;
    public long obtainedAt;
    public string? status;

    [IgnoreMember]
    public CostumeStatus Status => TextUtility.StringToEnum<CostumeStatus>(status);
}
