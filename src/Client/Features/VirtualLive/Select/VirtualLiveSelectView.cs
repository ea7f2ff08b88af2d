namespace Velmo;

/// <summary>A wall with posters: the chosen evening is one, the others are tickets beside it.</summary>
public sealed class VirtualLiveSelectView : Component
{
    [Part] private readonly PageChanger pageChanger = null!;
    [Part] private readonly ListView tickets = null!;
    [Part] private readonly SceneObject contentRoot = null!;
    [Part] private readonly SceneObject emptyMessage = null!;
    private Action<VirtualLiveSelectData.Setting>? onClick, onInfoClick;
    private long shownMinute;

    public VirtualLiveSelectData.Setting[] Lives { get; private set; } = [];

    /// <summary>The one whose poster is seen, if there is any.</summary>
    public VirtualLiveSelectData.Setting? Chosen => Lives.Length > 0 ? Lives[pageChanger.PageIndex] : null;

    public void Initialize(Action<VirtualLiveSelectData.Setting> clickAction, Action<VirtualLiveSelectData.Setting> infoAction)
    {
        int? chosen = Chosen?.Schedule.id;
        (onClick, onInfoClick) = (clickAction, infoAction);
        Lives = VirtualLiveSelectData.Create();
        shownMinute = Minute();
        contentRoot.SetActive(Lives.Length > 0);
        emptyMessage.SetActive(Lives.Length == 0);
        if (Lives.Length == 0) return;
        // Whoever has just read that a concert is on, or begins soon, finds its poster. Later it is the evening that was chosen, until that is over.
        int page = Array.FindIndex(Lives, it => it.Schedule.id == chosen);
        tickets.OnInstantiate = cell => ((VirtualLiveTicketCell)cell).OnClick = Turn;
        pageChanger.Setup(null, (cell, index) => ((VirtualLiveSelectCell)cell).Setup(Lives[index], it => onClick(it), it => onInfoClick(it)), Lives.Length, Math.Max(page, 0));
        pageChanger.OnChangPageCell = (_, _) => ShowTickets();
        ShowTickets();
    }

    /// <summary>Time goes on, and with it what is offered.</summary>
    protected override void OnUpdate()
    {
        if (onClick is null || (shownMinute == Minute() && !Array.Exists(Lives, static it => VirtualLiveUtility.IsOver(it.Schedule)))) return;
        Initialize(onClick, onInfoClick!);
    }

    private static long Minute() => TimeUtility.TimestampToMinute(TimeUtility.GetCurrentTimestamp());

    private void Turn(int page)
    {
        if (page != pageChanger.PageIndex) pageChanger.SetPage(page);
    }

    private void ShowTickets()
    {
        int chosen = pageChanger.PageIndex;
        tickets.Fill(Lives, (VirtualLiveTicketCell cell, VirtualLiveSelectData.Setting live) => cell.Setup(live, live == Lives[chosen]), isSnap: false);
    }
}
