namespace Velmo;

/// <summary>An item placed in an area.</summary>
[MessagePackObject(true)]
public sealed class UserAreaItem
{
    public int areaItemId;
    public int level;
}
