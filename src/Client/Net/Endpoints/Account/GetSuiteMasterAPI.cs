namespace Velmo;

/// <summary>Loads all master data.</summary>
public sealed class GetSuiteMasterAPI() : APICaller<EmptyRequest, MaserDataAll>(Endpoints.GetSuiteMasterAPI)
{
    protected override bool IsUsable(MaserDataAll? response) => response != null;
}
