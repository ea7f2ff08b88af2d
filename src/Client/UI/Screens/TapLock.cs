namespace Velmo;

/// <summary>Keeps a canvas group closed for as long as somebody holds it. Holders are told apart by identity.</summary>
internal sealed class TapLock(CanvasGroup group)
{
    private readonly HashSet<object> holders = new(ReferenceEqualityComparer.Instance);

    public void Hold(object holder)
    {
        group.Interactable = false;
        holders.Add(holder);
    }

    /// <summary>The last holder opens the group, and so does anybody who holds nothing.</summary>
    public void Release(object holder)
    {
        if (holders.Remove(holder) && holders.Count > 0) return;
        group.Interactable = true;
    }

    /// <summary>Does nothing for somebody who holds nothing.</summary>
    public void ReleaseOwn(object holder)
    {
        if (holders.Contains(holder)) Release(holder);
    }

    public void Open()
    {
        holders.Clear();
        group.Interactable = true;
    }
}
