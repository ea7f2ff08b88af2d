using System.Runtime.InteropServices;

namespace Velmo.UI;

public partial class ListView
{
    /// <summary>A ring: the cell that leaves at one end comes in again at the other.</summary>
    private readonly List<ListViewItem> listViewItems = [];
    private int firstIndexNow;
    private int needViewItemNum;
    private Vector2 areaSize;
    private int sourcesVersion;

    /// <summary>How many cells of the ring are in use.</summary>
    protected int CellCount => needViewItemNum;

    /// <summary>Those that are in use, in the order of the ring.</summary>
    protected ReadOnlySpan<ListViewItem> Cells => CollectionsMarshal.AsSpan(listViewItems)[..needViewItemNum];

    /// <summary>Shows these entries; each fills a cell when it comes into view.</summary>
    public void Fill<TCell, TEntry>(IReadOnlyList<TEntry> entries, Action<TCell, TEntry> fill, bool isSnap = true)
        where TCell : ListViewItem
    {
        OnCreateCell = (cell, index) => fill((TCell)cell, entries[index]);
        CreateViewItem(entries.Count, isSnap);
    }

    /// <summary>Makes the list for so many entries, or makes it anew.</summary>
    public void CreateViewItem(int dataNum, bool isSnap = true)
    {
        DataNum = Math.Max(dataNum, 0);
        Measure();
        RowCount = Math.Max(RowCount, 1);
        ColumnCount = Math.Max(ColumnCount, 1);
        Initialize();
        Build();
        if (isSnap) StartSnap();
    }

    public void AddViewItem(int addDataNum)
    {
        DataNum += addDataNum;
        Build();
        StartSnap();
    }

    /// <summary>Calls for every cell in the order of the data, with its place in the ring.</summary>
    public void OnExcuteAllCell(Action<ListViewItem, int> callback)
    {
        SetLoopListView();
        for (int i = 0; i < needViewItemNum; i++)
        {
            int slot = GetListViewIndex(firstIndexNow + i);
            callback(listViewItems[slot], slot);
        }
    }

    /// <summary>Lets all cells go.</summary>
    public void Clear()
    {
        foreach (ListViewItem cell in listViewItems) cell.SceneObject.Destroy();
        listViewItems.Clear();
        needViewItemNum = 0;
    }

    public virtual void OnValueChangedListView(Vector2 d) => SetLoopListView();

    /// <summary>Before a list is measured.</summary>
    protected virtual void Initialize()
    {
    }

    /// <summary>When the number of entries is new.</summary>
    protected virtual void CheckData()
    {
    }

    protected virtual void OnInstantiateCallback(ListViewItem cell) => OnInstantiate?.Invoke(cell);

    protected virtual void OnCreateCellCallback(ListViewItem cell, int dataIndex) => OnCreateCell?.Invoke(cell, dataIndex);

    protected virtual void SetListViewItemHorizontal(ListViewItem cell, int dataIndex) =>
        SetListViewItem(cell, dataIndex, dataIndex / RowCount, dataIndex % RowCount);

    protected virtual void SetListViewItemVertical(ListViewItem cell, int dataIndex) =>
        SetListViewItem(cell, dataIndex, dataIndex % ColumnCount, dataIndex / ColumnCount);

    protected virtual int GetListViewIndex(int dataIndex) => dataIndex % needViewItemNum;

    protected virtual int GetNeedViewItemNumHorizontal() => Math.Min(DataNum, GetMaxViewItemNumHorizontal());

    protected virtual int GetNeedViewItemNumVertical() => Math.Min(DataNum, GetMaxViewItemNumVertical());

    protected int GetMaxViewItemNumHorizontal() => RowCount * (int)(ScrollRect.RectTransform.Size.X / pitch.X + 2);

    protected int GetMaxViewItemNumVertical() => ColumnCount * (int)(ScrollRect.RectTransform.Size.Y / pitch.Y + 2);

    protected void RefreshListViewItemAll()
    {
        firstIndexNow = GetFirstIndex();
        for (int i = 0; i < needViewItemNum; i++) Bind(firstIndexNow + i);
    }

    private protected void Show(ListViewItem cell, int dataIndex, double x, double y)
    {
        cell.Place(ScrollRect, x, y);
        cell.SetData(dataIndex);
        OnCreateCellCallback(cell, dataIndex);
    }

    private void SetListViewItem(ListViewItem cell, int dataIndex, int column, int row) =>
        Show(cell, dataIndex, (double)pitch.X * column + Padding.Left, -(double)pitch.Y * row - Padding.Top);

    private void Measure()
    {
        pitch = ListViewItemPrefab.Size + new Vector2(HorizontalSpacing, VerticalSpacing);
        sourcesVersion = Sources.Version;
        if (FillsWidth) SpreadColumns();
    }

    private void SpreadColumns()
    {
        float width = ScrollRect.RectTransform.Size.X - Padding.Left - Padding.Right;
        ColumnCount = Math.Max(1, (int)((width + HorizontalSpacing) / pitch.X));
        if (ColumnCount > 1) pitch.X = (width - ListViewItemPrefab.Size.X) / (ColumnCount - 1);
    }

    private void Build()
    {
        areaSize = ScrollRect.RectTransform.Size;
        SetContentSize();
        needViewItemNum = IsHorizontal() ? GetNeedViewItemNumHorizontal() : IsVertical() ? GetNeedViewItemNumVertical() : 0;
        CheckData();
        if (Snap) ScrollRect.WheelStep = 0; // The list turns by whole lines itself.
        for (int i = 0; i < needViewItemNum; i++)
        {
            if (i == listViewItems.Count) Instantiate();
            else listViewItems[i].SceneObject.SetActive(true);
        }

        for (int i = needViewItemNum; i < listViewItems.Count; i++) listViewItems[i].SceneObject.SetActive(false);

        RefreshListViewItemAll();
    }

    private void Instantiate()
    {
        ListViewItem cell = GameObjectUtility.Instantiate<ListViewItem>(ListViewItemPrefab, ScrollRect.Content)!;
        cell.HangOnCorner();
        listViewItems.Add(cell);
        OnInstantiateCallback(cell);
    }

    private void Bind(int index)
    {
        ListViewItem cell = listViewItems[GetListViewIndex(index)];
        if (IsHorizontal()) SetListViewItemHorizontal(cell, index);
        else SetListViewItemVertical(cell, index);
    }

    /// <summary>Shows other entries in the cells that have left the view; after a jump in all of them.</summary>
    private void SetLoopListView()
    {
        if (needViewItemNum == 0) return;
        int first = GetFirstIndex(), before = firstIndexNow;
        firstIndexNow = first;
        if (Math.Abs(first - before) >= needViewItemNum)
        {
            if (first != before) RefreshListViewItemAll();
            return;
        }

        for (int i = before; i < first; i++) Bind(i + needViewItemNum);
        for (int i = before - 1; i >= first; i--) Bind(i);
    }

    /// <summary>In a window of another size, and with templates of other sizes, the list fills its area and keeps its place.</summary>
    private void FollowSize()
    {
        if (pitch == default || (areaSize == ScrollRect.RectTransform.Size && sourcesVersion == Sources.Version)) return;
        (Vector2 old, ScrollPosition now) = (pitch, ScrollRect.Position);
        Measure();
        if (pitch != old) ScrollRect.Position = new ScrollPosition(now.X * pitch.X / old.X, now.Y * pitch.Y / old.Y);
        Resize();
        Build();
    }
}
