using System.Runtime.InteropServices;

namespace Velmo.Engine;

/// <summary>The active components of one kind, in the order of their creation, walked every frame without garbage.</summary>
internal sealed class ActiveList<T> where T : Component
{
    private static readonly Comparison<T> ByAge = static (a, b) => a.Serial.CompareTo(b.Serial);

    private readonly List<T> items = [];
    private bool hasGaps;
    private bool isUnsorted;

    public ReadOnlySpan<T> Items
    {
        get
        {
            Tidy();
            return CollectionsMarshal.AsSpan(items);
        }
    }

    /// <summary>Those that went leave together, later: a scene that ends takes no longer for having thousands.</summary>
    public void SetActive(T item, bool isActive)
    {
        if (!isActive)
        {
            hasGaps = true;
            return;
        }

        isUnsorted |= items.Count > 0 && items[^1].Serial >= item.Serial;
        items.Add(item);
    }

    /// <summary>Lets go of those that went. A list that nobody may walk in a frame needs it.</summary>
    public void Tidy()
    {
        if (hasGaps) items.RemoveAll(static item => !item.IsActiveAndEnabled);
        if (isUnsorted) Sort();
        hasGaps = isUnsorted = false;
    }

    private void Sort()
    {
        items.Sort(ByAge);
        int kept = 0;
        for (int i = 0; i < items.Count; i++)
            if (i == 0 || items[i] != items[i - 1]) items[kept++] = items[i]; // Off and on again within a frame: in the list twice.
        items.RemoveRange(kept, items.Count - kept);
    }
}
