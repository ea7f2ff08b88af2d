namespace Velmo;

/// <summary>What the exchange has brought.</summary>
[MessagePackObject(true)]
public sealed class UserGachaCeilExchangeResponse
{
    public UserResource[]? obtainUserResources;
    public UserDataAll? updatedResources;
}
