namespace Velmo;

/// <summary>How a thing moves while somebody uses it.</summary>
public sealed class ActionSetAreaItem
{
    /// <summary>Of the thing, where it stands in the area.</summary>
    public int CategoryId;

    public string AnimatonName = "";
    public bool IsLoop;
}
