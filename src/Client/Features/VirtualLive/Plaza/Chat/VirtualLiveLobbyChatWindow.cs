/*
 * Keeps the newest chat lines in dataList and shows them in one of two lists. AddLog and the
 * status changes only mark the view as stale; OnLateUpdate then rebuilds the list that is showing,
 * once a frame at most. The short list is made anew each time, while the full one keeps its cells
 * and adds the last unlisted lines. The cells must stay in the order of dataList, oldest first,
 * because ShowAll removes what is too much from the front.
 */
namespace Velmo;

/// <summary>What was said on the square: the three newest lines over the picture, or all of them to scroll through.</summary>
public sealed class VirtualLiveLobbyChatWindow : Component
{
    public const int MostLines = 200;

    private const int Latest = 3;
    private const float ClosedHeight = 212, OpenHeight = 572;

    [Part] private readonly CanvasGroup chatWrapCanvas = null!;
    [Part] private readonly CustomScrollRect customScrollRect = null!;
    [Part] private readonly RectTransform content = null!, lastTwoListWrap = null!, bg = null!, arrow = null!;
    [Part] private readonly CustomButton openButton = null!;
    private readonly List<VirtualLiveLobbyChatLogCell.ViewData> dataList = [];
    private readonly List<VirtualLiveLobbyChatLogCell> cells = [];
    private bool isStale;

    /// <summary>Lines that the list of all does not hold yet.</summary>
    private int unlisted;

    public enum WindowStatus
    {
        Close = 0,
        Open = 1,
        Hide = 2,
    }

    public WindowStatus Status { get; private set; } = WindowStatus.Hide;

    public int LineCount => dataList.Count;

    public void Initialize()
    {
        // The old cells may stay: with 5 of them and 2 new lines, ShowAll comes to 7 and removes
        // the first 5.
        dataList.Clear();
        unlisted = 0;
        Status = WindowStatus.Hide;
        openButton.OnClick.Replace(OnClickOpen);
        UpdateWindowStatusView();
    }

    /// <summary>Shown with the next frame, however many come in one.</summary>
    public void AddLog(string userId, string userName, string message)
    {
        if (dataList.Count == MostLines) dataList.RemoveAt(0);
        dataList.Add(new(userId, userName, message));
        // Without the limit, 250 lines that arrive while the full list is closed would make
        // ShowAll start at index -50.
        unlisted = Math.Min(unlisted + 1, MostLines);
        isStale = true;
        // The first line brings a hidden window out; an open or closed one stays as it is.
        if (Status != WindowStatus.Hide) return;
        Status = WindowStatus.Close;
        UpdateWindowStatusView();
    }

    public void OnClickOpen()
    {
        Status = Status == WindowStatus.Open ? WindowStatus.Close : WindowStatus.Open;
        UpdateWindowStatusView();
    }

    public void UpdateWindowStatusView()
    {
        bool isOpen = Status == WindowStatus.Open;
        chatWrapCanvas.Alpha = Status == WindowStatus.Hide ? 0 : 1;
        chatWrapCanvas.BlocksHits = Status != WindowStatus.Hide;
        customScrollRect.SceneObject.SetActive(isOpen);
        lastTwoListWrap.SceneObject.SetActive(Status == WindowStatus.Close);
        bg.Size = bg.Size with { Y = isOpen ? OpenHeight : ClosedHeight };
        arrow.LocalScale = new Vector3(1, isOpen ? -1 : 1, 1);
        // The list that has just become visible may be out of date, so it is built again.
        isStale = true;
    }

    protected override void OnLateUpdate()
    {
        if (!isStale) return;
        isStale = false;
        if (Status == WindowStatus.Close) SetLatestChat();
        else if (Status == WindowStatus.Open) ShowAll();
    }

    /// <summary>The newest is the lowest; one or two hang from above.</summary>
    private void SetLatestChat()
    {
        Clear(lastTwoListWrap.SceneObject);
        var latest = new List<VirtualLiveLobbyChatLogCell>();
        for (int i = Math.Max(0, dataList.Count - Latest); i < dataList.Count; i++) latest.Add(Add(lastTwoListWrap, dataList[i]));
        float height = latest.Sum(static it => it.GetCellHeight);
        // The oldest row goes when more than half of it would stick out. Rows of 70, 100 and 100
        // are 58 too high, more than 35, so the first is dropped; 70, 70 and 100 are only 28 too
        // high and stay. The last row is never dropped.
        while (latest.Count > 1 && height - ClosedHeight > latest[0].GetCellHeight / 2) // Nobody can read half of a line.
        {
            height -= latest[0].GetCellHeight;
            latest[0].SceneObject.Destroy();
            latest.RemoveAt(0);
        }

        // Rows run downwards from y. With three lines or more they end at the lower edge: 210 high
        // gives y = -2. With fewer, y is never below 0, so they begin at the top.
        float y = dataList.Count < Latest ? MathF.Max(0, height - ClosedHeight) : height - ClosedHeight;
        foreach (VirtualLiveLobbyChatLogCell cell in latest)
        {
            Place(cell, y);
            y -= cell.GetCellHeight;
        }
    }

    /// <summary>Only what is new is made.</summary>
    private void ShowAll()
    {
        for (int i = dataList.Count - unlisted; i < dataList.Count; i++) cells.Add(Add(content, dataList[i]));
        unlisted = 0;
        // When the log is full, 200 cells and 3 new ones make 203, and the first 3 belong to lines
        // that dataList has dropped.
        while (cells.Count > dataList.Count)
        {
            cells[0].SceneObject.Destroy();
            cells.RemoveAt(0);
        }

        float y = 0;
        foreach (VirtualLiveLobbyChatLogCell cell in cells)
        {
            Place(cell, y);
            y -= cell.GetCellHeight;
        }

        content.Size = content.Size with { Y = -y };
        // Scrolls to the newest line: 700 of content in a view of 500 moves up by 200, and content
        // that fits stays at 0.
        content.AnchoredPosition = content.AnchoredPosition with { Y = MathF.Max(-y - customScrollRect.Viewport.Size.Y, 0) };
    }

    private static VirtualLiveLobbyChatLogCell Add(RectTransform root, VirtualLiveLobbyChatLogCell.ViewData data)
    {
        VirtualLiveLobbyChatLogCell cell = Templates.Create<VirtualLiveLobbyChatLogCell>(root.SceneObject);
        // Filled at once, so that the callers can already read its height.
        cell.Setup(data);
        return cell;
    }

    private static void Place(VirtualLiveLobbyChatLogCell cell, float y) => ((RectTransform)cell.Transform).AnchoredPosition = new Vector2(0, y);

    private static void Clear(SceneObject root)
    {
        // Backwards, so that a removed child does not shift those still to come.
        for (int i = root.Children.Count - 1; i >= 0; i--) root.Children[i].DestroyImmediate();
    }
}
