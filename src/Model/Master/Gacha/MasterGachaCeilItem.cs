namespace Velmo;

/// <summary>An item that every draw of one gacha gives, to be exchanged for a card of choice.</summary>
[MessagePackObject(true)]
public sealed class MasterGachaCeilItem
{
    public int id;
    public int gachaId;
    public string? name;
    public string? assetbundleName;

    /// <summary>From this time on, leftover items turn into something else.</summary>
    public long convertStartAt;
}
