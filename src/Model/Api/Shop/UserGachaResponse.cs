namespace Velmo;

/// <summary>What a draw has cost and brought.</summary>
[MessagePackObject(true)]
public sealed class UserGachaResponse
{
    public UserResource[]? consumedCosts;
    public UserGachaSpinObtainPrize[]? obtainPrizes;
    public UserResource[]? obtainGachaCeilItems;
    public UserGacha? userGacha;
    public UserDataAll? updatedResources;
}
