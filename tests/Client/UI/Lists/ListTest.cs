namespace Velmo.Client.Tests;

/// <summary>Lists of cells of 560 × 88, 12 apart, in the middle of the screen. They show their number.</summary>
public abstract class ListTest : UITest
{
    /// <summary>How often a cell was bound.</summary>
    protected int Bound { get; set; }

    protected T Make<T>(Vector2 size, Action<T>? prepare = null) where T : ListView
    {
        T list = Templates.Create<T>(Root);
        var rect = (RectTransform)list.Transform;
        (rect.AnchorMin, rect.AnchorMax, rect.Size) = (new Vector2(0.5f), new Vector2(0.5f), size);
        list.ListViewItemPrefab = Templates.Library.Get(nameof(TextListViewItem));
        list.VerticalSpacing = list.HorizontalSpacing = 12;
        list.OnCreateCell = (_, _) => Bound++;
        prepare?.Invoke(list);
        return list;
    }

    protected static T Sideways<T>(T list) where T : ListView
    {
        (list.ScrollRect.Horizontal, list.ScrollRect.Vertical) = (true, false);
        return list;
    }

    protected static List<ListViewItem> CellsOf(ListView list) =>
        [.. list.ScrollRect.Content!.SceneObject.Children.Where(it => it.ActiveSelf).Select(it => it.GetComponent<ListViewItem>()!)];

    /// <summary>Every line that is seen has its cell, which shows its own number.</summary>
    protected static void AssertFilled(ListView list)
    {
        RectTransform view = list.ScrollRect.Viewport;
        List<ListViewItem> seen = CellsOf(list);
        Assert.All(seen, it => Assert.Equal(it.CurrentIndex.ToString(), it.GetComponentInChildren<CustomText>()!.Content));
        seen.RemoveAll(it => Top(view, it) <= 0 || Top(view, it) - 88 >= view.Size.Y);
        Assert.Equal(seen.Count, seen.Select(it => it.CurrentIndex).Distinct().Count());
        for (int i = 1; i < seen.Count; i++)
        {
            List<ListViewItem> order = [.. seen.OrderBy(it => it.CurrentIndex)];
            Assert.Equal(100, Top(view, order[i - 1]) - Top(view, order[i]), 0.05f);
        }

        int least = (int)MathF.Min(view.Size.Y / 100, list.DataNum);
        Assert.InRange(seen.Count, least, least + 2);
    }

    /// <summary>The upper edge of a cell, counted from the lower edge of the view.</summary>
    protected static float Top(RectTransform view, ListViewItem cell)
    {
        Vector3 corner = Vector3.Transform(new Vector3(0, cell.RectTransform.Rect.Max.Y, 0), cell.Transform.LocalToWorld);
        return Vector3.Transform(corner, view.WorldToLocal).Y - view.Rect.Min.Y;
    }
}
