namespace Velmo;

/// <summary>Items held that many draws add up to.</summary>
[MessagePackObject(true)]
public sealed class UserGachaCeilItem
{
    public long userId;
    public int gachaCeilItemId;
    public int quantity;
}
