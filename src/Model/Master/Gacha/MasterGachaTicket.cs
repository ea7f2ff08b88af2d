namespace Velmo;

/// <summary>A ticket that pays for a draw.</summary>
[MessagePackObject(true)]
public sealed class MasterGachaTicket
{
    public int id;
    public string? name;
    public string? assetbundleName;
}
