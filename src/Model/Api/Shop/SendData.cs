namespace Velmo;

/// <summary>An item and how many of it the player has chosen to use.</summary>
public sealed class SendData
{
    public int resourceId;
    public int quantity;
}
