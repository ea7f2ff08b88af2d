namespace Velmo;

/// <summary>
/// A drawer of things for avatars: all of one kind, or several kinds behind tabs of their own. A page says what there is and what comes of a
/// choice. Its list, its marks and what the player has seen are here.
/// </summary>
public abstract class AvatarPageBase : Component
{
    [Part] private readonly ListView listView = null!;
    [Part] private readonly CustomIndexToggleGroup? tabGroup = null;
    [Part] private readonly SceneObject[]? newTabs = null;
    [Part] private readonly SceneObject emptyMessage = null!;
    private readonly Dictionary<AvatarKind, AvatarThing[]> things = [];
    private AvatarKind? shownKind;

    /// <summary>Of its tab.</summary>
    public string Title { get; set; } = "";

    public Icon Icon { get; set; }

    /// <summary>All marks of a screen swing with it.</summary>
    public TweenRotation NewIconMaster { get; set; } = null!;

    /// <summary>Something else is chosen now, or what there is has changed.</summary>
    public Action? OnChanged { get; set; }

    public ListView ListView => listView;

    public AvatarThing? CurrentData { get; private set; }

    /// <summary>There is something that the player has not looked at yet.</summary>
    public bool ExistsUnreadHistory => Kinds.Any(HasNew);

    /// <summary>Something would come of a press on the button.</summary>
    public abstract bool CanDecide { get; }

    /// <summary>In the order of their tabs.</summary>
    protected abstract IReadOnlyList<AvatarKind> Kinds { get; }

    /// <summary>What the open list holds.</summary>
    protected AvatarThing[] Datas => shownKind is { } kind ? things[kind] : [];

    /// <summary>The player wants what is chosen.</summary>
    public abstract void Decide();

    /// <summary>Reads anew what there is.</summary>
    public virtual void InitializeData()
    {
        ReadHistoryData history = ReadHistoryData.LoadFromStorage();
        foreach (AvatarKind kind in Kinds)
        {
            things[kind] = [.. Gather(kind)];
            MarkNew(kind, history);
        }
    }

    public virtual void Show()
    {
        SceneObject.SetActive(true);
        shownKind = null;
        InitializeData();
        if (tabGroup is null) ShowKind(0);
        else tabGroup.InitializeSelectIndex(Math.Max(0, Kinds.ToList().FindIndex(kind => things[kind].Length > 0))); // Newcomers own no whole look.
    }

    public void Hide() => SceneObject.SetActive(false);

    /// <summary>Whatever lies in the open list is new no more.</summary>
    public void SaveReadHistory()
    {
        ReadHistoryData history = ReadHistoryData.LoadFromStorage();
        if (shownKind is null || SeenOf(shownKind, history) is not { } seen) return;
        seen.UnionWith(Datas.Select(static it => it.SeenId));
        ReadHistoryData.SaveToStorage(history);
        MarkNew(shownKind, history);
    }

    /// <summary>In the order in which they are listed.</summary>
    protected abstract IEnumerable<AvatarThing> Gather(AvatarKind kind);

    protected virtual HashSet<int>? SeenOf(AvatarKind kind, ReadHistoryData history) => kind.Seen(history);

    /// <summary>What is chosen as soon as a list is there.</summary>
    protected virtual AvatarThing? FindCurrent() => Datas.FirstOrDefault(static it => it.IsSelected);

    protected virtual void Choose(AvatarThing thing)
    {
        if (thing == CurrentData) return;
        foreach (AvatarThing each in Datas) each.IsSelected = each == thing;
        ShowCurrent(thing);
    }

    /// <summary>Shows the same list again after the player's data have changed.</summary>
    protected void RefreshList()
    {
        InitializeData();
        Fill();
    }

    protected AvatarThing? SelectedOf(AvatarKind kind) => things[kind].FirstOrDefault(static it => it.IsSelected);

    protected virtual void ShowCurrent(AvatarThing? thing)
    {
        CurrentData = thing;
        listView.OnExcuteAllCell(static (cell, _) => ((AvatarCell)cell).ShowMarks());
        OnChanged?.Invoke();
    }

    protected override void OnCreated()
    {
        listView.OnInstantiate = cell => ((AvatarCell)cell).OnClick = Choose;
        if (tabGroup is not null) tabGroup.OnSelectedIndexChanged += ShowKind;
    }

    private void ShowKind(int index)
    {
        if (shownKind is not null && shownKind != Kinds[index]) SaveReadHistory();
        shownKind = Kinds[index];
        Fill();
    }

    private void Fill()
    {
        for (int i = 0; i < newTabs?.Length; i++) newTabs[i].SetActive(HasNew(Kinds[i]));
        listView.Fill(Datas, (AvatarCell cell, AvatarThing thing) => cell.Setup(thing, NewIconMaster), isSnap: false);
        emptyMessage.SetActive(Datas.Length == 0);
        ShowCurrent(FindCurrent());
    }

    private bool HasNew(AvatarKind kind) => things.TryGetValue(kind, out AvatarThing[]? all) && all.Any(static it => it.IsNew);

    private void MarkNew(AvatarKind kind, ReadHistoryData history)
    {
        HashSet<int>? seen = SeenOf(kind, history);
        foreach (AvatarThing thing in things[kind]) thing.IsNew = seen is not null && !seen.Contains(thing.SeenId);
    }
}
