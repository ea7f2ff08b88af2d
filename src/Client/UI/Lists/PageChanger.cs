namespace Velmo.UI;

/// <summary>
/// Shows one page at a time and turns to the next by itself, by a tap, a swipe or a flick. After the last page comes the first. It needs
/// two cells for any number of pages.
/// </summary>
public sealed partial class PageChanger : Component
{
    [Part] private readonly SceneObject pageRoot = null!;
    [Part] private readonly PageCarousel? pageCarousel = null;
    private PageChangerCell currectPageCell = null!;
    private PageChangerCell onlyWhenScrollingPageCell = null!;
    private float autoIntervalCnt;
    private bool isPause;

    [Flags]
    public enum ChangeMode
    {
        AutoInterval = 1,
        Tap = 2,
        Swipe = 4,
        Flick = 8,
    }

    /// <summary>Told once of each cell that is made.</summary>
    public Action<PageChangerCell>? OnInstantiateCell { get; set; }

    /// <summary>Fills a cell for a page.</summary>
    public Action<PageChangerCell, int>? OnCreateCell { get; set; }

    /// <summary>A page has come to rest.</summary>
    public Action<PageChangerCell, int>? OnChangPageCell { get; set; }

    public Template? PageCellPrefab { get; set; }

    /// <summary>Written "AutoInterval, Swipe" in a template.</summary>
    public ChangeMode Mode { get; set; } = ChangeMode.AutoInterval | ChangeMode.Swipe;

    /// <summary>Seconds that a turn takes.</summary>
    public float ScrollSec { get; set; } = 0.25f;

    /// <summary>Seconds that a page rests before the next one comes by itself.</summary>
    public float AutoIntervalSec { get; set; } = 3;

    /// <summary>The part of its width by which a page has to be swiped to turn.</summary>
    public float ScrollableSwipeDistanceRate { get; set; } = 0.5f;

    /// <summary>Pixels that the finger moves at least in the last frame of a flick.</summary>
    public float ScrollableFlickDistance { get; set; } = 2;

    public int PageIndex { get; private set; }

    public int PageNum { get; private set; }

    public void Setup(Action<PageChangerCell>? onInstantiateCell, Action<PageChangerCell, int>? onCreateCell, int pageNum, int initPageIndex = 0)
    {
        (OnInstantiateCell, OnCreateCell) = (onInstantiateCell, onCreateCell);
        Setup(pageNum, initPageIndex);
    }

    /// <summary>Without pages, it is hidden.</summary>
    public void Setup(int pageNum, int initPageIndex = 0)
    {
        turn = null;
        DestroyPage();
        PageNum = pageNum;
        if (PageCellPrefab is null)
        {
            LogUtility.LogError("pageCellPrefabが設定されていません. gameObject.name.{0}", SceneObject.Name);
            PageNum = 0;
        }
        else
        {
            currectPageCell = Instantiate(PageCellPrefab);
            onlyWhenScrollingPageCell = Instantiate(PageCellPrefab);
        }

        SceneObject.SetActive(PageNum > 0);
        pageCarousel?.SceneObject.SetActive(PageNum > 0);
        if (PageNum == 0) return;
        pageCarousel?.Setup(this);
        SetPage(initPageIndex);
    }

    public void SetPage(int pageIndex)
    {
        PageIndex = pageIndex;
        Place(currectPageCell, 0);
        onlyWhenScrollingPageCell.SceneObject.SetActive(false);
        if (Has(ChangeMode.AutoInterval)) (autoIntervalCnt, isPause) = (0, false);
        OnCreateCell?.Invoke(currectPageCell, pageIndex);
        OnChangPageCell?.Invoke(currectPageCell, pageIndex);
        pageCarousel?.ChangeCell(pageIndex);
    }

    public void Next() => Scroll(PageIndex + 1);

    public void Prev() => Scroll(PageIndex - 1);

    /// <summary>No page comes by itself until <see cref="Resume"/>, or until another way to turn is used.</summary>
    public void Pause() => isPause = true;

    public void Resume() => isPause = false;

    public void DestroyPage()
    {
        currectPageCell.OrNone()?.SceneObject.DestroyImmediate();
        onlyWhenScrollingPageCell.OrNone()?.SceneObject.DestroyImmediate();
        PageNum = 0;
    }

    private bool Has(ChangeMode mode) => (Mode & mode) != 0;

    private PageChangerCell Instantiate(Template template)
    {
        PageChangerCell cell = GameObjectUtility.Instantiate<PageChangerCell>(template, pageRoot.Transform)!;
        OnInstantiateCell?.Invoke(cell);
        return cell;
    }

    private static void Place(PageChangerCell cell, float x) => cell.RectTransform.AnchoredPosition = new Vector2(x, cell.PosY);
}
