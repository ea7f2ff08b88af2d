namespace Velmo;

/// <summary>The player's cards in a grid that can be filtered and sorted.</summary>
public sealed partial class CardList : Component
{
    [Part] private readonly ListView listView = null!;
    [Part] private readonly UIPartsFilterButton filterButton = null!;
    [Part] private readonly UIPartsSortFilterButton sortButton = null!;
    [Part] private readonly UIPartsSortOder sortOrderButton = null!;
    [Part] private readonly CustomText nothing = null!;
    private CellData[] cellDatas = [];
    private CardThumbnailViewDataBase[] cellDataList = [];
    private SortFilterSettingData settings = new();

    /// <summary>The player has filtered or sorted anew.</summary>
    public Action<SortFilterSettingData>? OnChangeSettings { get; set; }

    public Action<CardThumbnailViewDataBase>? OnClickCell { get; set; }

    public Action<CardThumbnailViewDataBase>? OnLongPressCell { get; set; }

    /// <summary>Cards that stand before all others, however the list is sorted.</summary>
    public Predicate<CardThumbnailViewDataBase> ComesFirst { get; set; } = static _ => false;

    /// <summary>On: among equal cards the rare ones always stand first, then those that have been there longest.</summary>
    public bool RareFirst { get; set; }

    /// <summary>What is said when there is no card to show.</summary>
    public string NothingKey { get; set; } = "MSG_MEMBER_NOTHING";

    /// <summary>What opens when the player wants to filter.</summary>
    public DialogType FilterDialog { get; set; } = DialogType.NewCardListFilterDialog;

    /// <summary>A challenge live knows one character alone, so nobody asks for a unit.</summary>
    public bool IsChallengeLive { get; set; }

    /// <summary>What is shown, in this order.</summary>
    public IReadOnlyList<CardThumbnailViewDataBase> CellDataList => cellDataList;

    /// <summary>Cards that the game does not know are left out.</summary>
    public void Initialize(IEnumerable<CellData> datas, SortFilterSettingData settings)
    {
        cellDatas = [.. datas.Where(static cell => cell.MasterCharacter is not null)];
        this.settings = settings;
        filterButton.Setup(false, () => Open(FilterDialog));
        sortButton.Setup(() => Open(DialogType.CardListSortDialog));
        sortOrderButton.Setup(settings.SortOrderByAsc ? SortOrderBy.Asc : SortOrderBy.Desc, order =>
        {
            this.settings.SortOrderByAsc = order == SortOrderBy.Asc;
            ChangeSettings();
        });
        UpdateCellDataList();
    }

    /// <summary>Shows every cell again, after something of the cards has changed.</summary>
    public void UpdateCells() => listView.OnExcuteAllCell((cell, _) =>
        ((CardListCell)cell).Setup(cellDataList[cell.CurrentIndex], OnClickCell, OnLongPressCell));

    private void Open(DialogType type)
    {
        CardListFilterSortBase? dialog = null;
        dialog = ScreenManager.Instance.Show2ButtonDialog<CardListFilterSortBase>(type, () =>
        {
            settings = dialog!.SettingResult;
            ChangeSettings();
        }, null);
        dialog?.Setup(settings, IsChallengeLive);
    }

    private void ChangeSettings()
    {
        UpdateCellDataList();
        OnChangeSettings?.Invoke(settings);
    }

    private void UpdateCellDataList()
    {
        cellDataList = [.. Sort(cellDatas.Where(Passes)).Select(static cell => cell.ViewData)];
        foreach (CardThumbnailViewDataBase card in cellDataList) card.ParamType = settings.SortKey switch
        {
            SortKey.TotalPower => CardThumbnailViewDataBase.DispParamType.TotalPower,
            SortKey.SkillLevel => CardThumbnailViewDataBase.DispParamType.SkillLevel,
            _ => CardThumbnailViewDataBase.DispParamType.Level,
        };

        listView.Fill(cellDataList, (CardListCell cell, CardThumbnailViewDataBase card) => cell.Setup(card, OnClickCell, OnLongPressCell));
        listView.SetContentFirstIndex(0);
        filterButton.Filter = (settings.FilterUnit != FilterUnit.All && !IsChallengeLive)
            || settings.FilterAttribute != FilterAttribute.All || settings.FilterEpisode != FilterEpisode.All;
        sortButton.TextKey = WordOf(settings.SortKey);
        nothing.SetWordingText(NothingKey);
        nothing.SceneObject.SetActive(cellDataList.Length == 0);
    }

    private bool Passes(CellData cell) =>
        (settings.FilterUnit == FilterUnit.All || IsChallengeLive || (byte)settings.FilterUnit == cell.Unit || (byte)settings.FilterUnit == cell.SubUnit)
        && (settings.FilterAttribute == FilterAttribute.All || (byte)settings.FilterAttribute == cell.ViewData.Attribute)
        && settings.FilterEpisode switch
        {
            FilterEpisode.Unread => cell.EpisodesRead is (false, false),
            FilterEpisode.FirstUnread => cell.EpisodesRead is (false, _),
            FilterEpisode.LastUnread => cell.EpisodesRead is (_, false),
            FilterEpisode.AlreadyRead => cell.EpisodesRead is (true, true),
            _ => true,
        };

    /// <summary>Equal cards stand by rarity in the same direction, then by their ids, which always rise.</summary>
    private IOrderedEnumerable<CellData> Sort(IEnumerable<CellData> cells)
    {
        int direction = settings.SortOrderByAsc ? 1 : -1;
        return cells.OrderBy(cell => ComesFirst(cell.ViewData) ? 0 : 1)
            .ThenBy(cell => direction * ValueOf(cell))
            .ThenBy(cell => (RareFirst ? -1 : direction) * cell.ViewData.MasterCard!.rarity)
            .ThenBy(cell => RareFirst ? cell.ViewData.MasterCard!.releaseAt : 0)
            .ThenBy(static cell => cell.ViewData.CardId);
    }

    private long ValueOf(CellData cell) => settings.SortKey switch
    {
        SortKey.TotalPower => cell.ViewData.TotalPower,
        SortKey.Rarity => cell.ViewData.MasterCard!.rarity,
        SortKey.Level => cell.ViewData.Lv,
        SortKey.SkillLevel => cell.ViewData.SkillLv,
        SortKey.MasterRank => cell.ViewData.MasterLv,
        _ => cell.CreatedAtDate,
    };

    private static string WordOf(SortKey key) => key switch
    {
        SortKey.TotalPower => "WORD_TOTAL_POWER",
        SortKey.Rarity => "WORD_RARITY",
        SortKey.Level => "WORD_LEVEL",
        SortKey.SkillLevel => "WORD_SKILL_LEVEL",
        SortKey.MasterRank => "WORD_MASTER_RANK",
        _ => "WORD_GET_ORDER",
    };
}
