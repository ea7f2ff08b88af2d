using Kt;

namespace Velmo;

/// <summary>Whether the player can buy a costume.</summary>
[MessagePackObject(true)]
public sealed class UserCostume3DShopItem
{
    public int costume3dShopItemId;
    public string? status;

    [IgnoreMember]
    public SaleStatus Status => TextUtility.StringToEnum<SaleStatus>(status);
}
