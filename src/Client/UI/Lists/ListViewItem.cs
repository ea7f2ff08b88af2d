namespace Velmo.UI;

/// <summary>A cell of a <see cref="ListView"/>. It is used again for other data: whatever one entry switches on, the next must switch off.</summary>
public class ListViewItem : Component
{
    private ScrollArea? area;
    private ScrollPosition place;

    public RectTransform RectTransform => (RectTransform)Transform;

    public float SizeX => RectTransform.Size.X;

    public float SizeY => RectTransform.Size.Y;

    /// <summary>The entry that it shows.</summary>
    public int CurrentIndex { get; private set; }

    /// <summary>Where the list holds it. A cell that moves by itself comes back to here.</summary>
    public Vector3 SettingAnchoredPosition
    {
        get
        {
            if (area is null) return RectTransform.AnchoredPosition3D;
            Vector2 corner = area.ChildPosition(place.X, place.Y), size = RectTransform.Size, pivot = RectTransform.Pivot;
            return new Vector3(
                RectTransform.AnchorMin.X < RectTransform.AnchorMax.X ? RectTransform.AnchoredPosition.X : corner.X + size.X * pivot.X,
                RectTransform.AnchorMin.Y < RectTransform.AnchorMax.Y ? RectTransform.AnchoredPosition.Y : corner.Y - size.Y * (1 - pivot.Y),
                RectTransform.LocalPosition.Z);
        }
    }

    /// <summary>Call the base when you override it.</summary>
    public virtual void SetData(int index) => CurrentIndex = index;

    /// <summary>Places its upper left corner, counted from that of the content. Where it stretches with the content, it stays as it is.</summary>
    internal void Place(ScrollArea within, double x, double y)
    {
        (area, place) = (within, new ScrollPosition(x, y));
        RectTransform.AnchoredPosition3D = SettingAnchoredPosition;
    }

    /// <summary>A template may stand anywhere; in a list it hangs on the upper left corner.</summary>
    internal void HangOnCorner()
    {
        Vector2 min = RectTransform.AnchorMin, max = RectTransform.AnchorMax;
        if (min.X == max.X) min.X = max.X = 0;
        if (min.Y == max.Y) min.Y = max.Y = 1;
        (RectTransform.AnchorMin, RectTransform.AnchorMax) = (min, max);
    }
}
