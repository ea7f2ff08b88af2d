namespace Velmo;

/// <summary>A drawer of things to choose from, on the square and in the hall. It tells what was chosen and closes; it sends nothing itself.</summary>
public abstract class VirtualLiveSelectorBase : Component
{
    private const float SlideTime = 0.25f;

    [Part] protected readonly ListView listView = null!;
    [Part] private readonly RectTransform listViewRoot = null!, closePosition = null!, openPosition = null!;
    [Part] private readonly CustomButton bgCoverButton = null!;
    private Motion? tween;

    public Action? OnClose { get; set; }

    public bool IsOpen { get; private set; }

    /// <summary>Call the base when you override it.</summary>
    public virtual void Setup()
    {
        tween?.Kill();
        (tween, IsOpen) = (null, false);
        listViewRoot.AnchoredPosition = closePosition.AnchoredPosition;
        listViewRoot.SceneObject.SetActive(false);
        bgCoverButton.SceneObject.SetActive(false);
        bgCoverButton.OnClick.Replace(OnClickCover);
        listView.OnInstantiate = OnInstantiateCell;
        listView.OnCreateCell = OnSetupCell;
        RefreshList();
    }

    public virtual void Open()
    {
        IsOpen = true;
        listViewRoot.SceneObject.SetActive(true);
        bgCoverButton.SceneObject.SetActive(true);
        Slide(openPosition, static () => { });
    }

    public virtual void Close()
    {
        if (!IsOpen) return;
        IsOpen = false;
        bgCoverButton.SceneObject.SetActive(false);
        Slide(closePosition, () => listViewRoot.SceneObject.SetActive(false));
        OnClose?.Invoke();
    }

    /// <summary>False when there was nothing to see of it any more.</summary>
    public bool PutAway()
    {
        OnClickCover();
        return listViewRoot.SceneObject.ActiveSelf;
    }

    protected abstract void CreateCellList();

    protected abstract int GetCellNum();

    protected abstract void OnSetupCell(ListViewItem item, int index);

    protected abstract void OnInstantiateCell(ListViewItem item);

    protected void RefreshList()
    {
        if (!Safely.Run(CreateCellList)) LogUtility.LogError("{0} shows what it has found", GetType().Name);
        listView.CreateViewItem(GetCellNum());
        listView.SetContentFirstIndex(0);
    }

    /// <summary>Escape closes it first.</summary>
    protected override void OnUpdate()
    {
        if (IsOpen && Input.WentDown(Key.Escape)) OnClickCover();
    }

    /// <summary>Not while it still moves.</summary>
    private void OnClickCover()
    {
        if (tween is null) Close();
    }

    private void Slide(RectTransform place, Action onFinish)
    {
        tween?.Kill();
        tween = listViewRoot.MoveAnchoredTo(place.AnchoredPosition, SlideTime).With(Ease.OutBack).OnFinish(() =>
        {
            tween = null;
            onFinish();
        });
    }
}
