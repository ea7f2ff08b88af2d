/*
 * Lets the player choose a title for one slot and sends the choice to the server. OnBoot takes the
 * slot from BootArgObject, and OnInitComponent builds all rows once and resets choice, filter and
 * sort. Tabs, sort and filter each lead to CreateListViewItems, which lists anew from
 * honorListAll. A tap on a cell sets selectData, ShowNext shows it beside the present title, and
 * OnClickDecide turns it into a request.
 */
namespace Velmo;

/// <summary>Chooses the title for one place of the profile: the present one and the next stand side by side above all others.</summary>
public sealed class ScreenLayerHonorSetting : ScreenLayer
{
    /// <summary>
    /// The index of a tab is used as the index in here, so both have to keep the same order.
    /// </summary>
    private static readonly string[] Groups = [MasterHonorGroup.TYPE_CHARACTER, MasterHonorGroup.TYPE_ACHIEVEMENT, MasterHonorGroup.TYPE_EVENT];

    [Part] private readonly ListView honors = null!;
    [Part] private readonly CustomIndexToggleGroup tabs = null!;
    [Part] private readonly CustomText totalBonusText = null!;
    [Part] private readonly SceneObject currentHonorRoot = null!;
    [Part] private readonly SceneObject nextHonorRoot = null!;
    [Part] private readonly UIPartsSortOder sortOrder = null!;
    [Part] private readonly UIPartsSortFilterButton sortButton = null!;
    [Part] private readonly UIPartsFilterButton filterButton = null!;
    [Part] private readonly CustomButton decideButton = null!;

    private HonorSettingCell.ViewData[] honorListAll = [];
    private HonorSettingCell.ViewData? selectData;
    private HonorSlot honorSlot = HonorSlot.main;
    private HonorFilterDialog.FilterData filterData;
    private HonorSortKey sortKey;
    private SortOrderBy sortOrderBy;

    private static ScreenManager Manager => ScreenManager.Instance;

    private static UserDataManager User => UserDataManager.Instance;

    public void OnClickDecide()
    {
        if (selectData is null) return;
        // The row Nothing has no MasterData and so hands null to Put, which empties the place. If
        // Put finds no change it returns null, and nothing is sent.
        if (User.Profile is not { } profile) LogUtility.LogError("UserProfile is null");
        else if (HonorChoice.Put(profile, honorSlot, selectData.MasterData?.id) is { } request) Save(request);
    }

    protected override void OnBoot()
    {
        // Any other value leaves the slot as it was, which is main at first.
        if (Manager.BootArgObject is HonorSlot slot) honorSlot = slot;
        Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        // Whoever has come from the profile goes on there from where they were.
        if (Manager.GetPeekScreenType() != MenuScreenType.PlayerProfile) Manager.OnBackUIScreenOverride = static _ => GoToProfile();
        ScreenBootDone();
    }

    protected override void OnWillExit()
    {
        // The override lives in the shared ScreenManager. Left there, it would send the way back
        // from later screens to the profile too.
        Manager.OnBackUIScreenOverride = null;
        base.OnWillExit();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // The handler is added when a cell is made, not when it is filled: filling happens with
        // each new list and would add it again.
        honors.OnInstantiate = cell => ((HonorSettingCell)cell).OnClick += OnSelectHonor;
        tabs.OnSelectedIndexChanged += _ => CreateListViewItems();
    }

    protected override void OnInitComponent()
    {
        (selectData, filterData, sortKey, sortOrderBy) = (null, new(true, true), HonorSortKey.Default, SortOrderBy.Asc);
        // A snapshot of what is owned and worn now. CurrentHonor reads the worn title from these
        // rows, not from the profile. The row Nothing is missing here, as HonorList.Of adds it to
        // each list.
        honorListAll = [.. MasterDataManager.Instance.GetMasterHonorMap()!.Values.Select(static honor => HonorSettingCell.ViewData.Of(honor, User.GetHonor(honor.id), User.Profile))];
        totalBonusText.Content = $"＋{HonorUtility.GetTotalPowerBuff()}";
        sortOrder.Setup(sortOrderBy, order =>
        {
            sortOrderBy = order;
            CreateListViewItems();
        });
        sortButton.TextKey = HonorSortFilterDialog.SortWordOf(sortKey);
        sortButton.Setup(OpenSort);
        filterButton.Setup(filterData.IsFiltering, OpenFilter);
        // Has to come after rows, filter and sort are set. FirstWithOwn reads them, and so does
        // CreateListViewItems, which hangs on the index change of the tabs.
        tabs.InitializeSelectIndex(FirstWithOwn());
        ShowHonor(currentHonorRoot, CurrentHonor());
        ShowNext();
    }

    private static void GoToProfile() =>
        Manager.ChangeUIScreen(MenuScreenType.PlayerProfile, isWaitExitAnimation: true, isForward: false, nextScreenAnimationIsForward: false);

    private static void ShowHonor(SceneObject root, MasterHonor? honor)
    {
        GameObjectUtility.DestroyInTransform(root.Transform);
        if (honor is null) HonorUtility.CreateHonorNothing(root, HonorSlot.main, isText: true, UIPartsHonorImage.Size.L);
        else HonorUtility.CreateHonorImage(honor, User.GetHonor(honor.id)?.level ?? 0, HonorSlot.main, root, UIPartsHonorImage.Size.L, emitEffect: true);
    }

    /// <summary>The first group in which there is something to wear.</summary>
    private int FirstWithOwn() =>
        Math.Max(0, Array.FindIndex(Groups, group => HonorList.Of(honorListAll, group, filterData, sortKey, sortOrderBy).Any(static row => row.UserData is not null)));

    /// <summary>
    /// Null when no row is worn in this slot. ShowHonor then shows the image for no title.
    /// </summary>
    private MasterHonor? CurrentHonor() => Array.Find(honorListAll, row => row.EquipSlot == honorSlot)?.MasterData;

    private void CreateListViewItems()
    {
        HonorSettingCell.ViewData[] shown = HonorList.Of(honorListAll, Groups[tabs.SelectedIndex], filterData, sortKey, sortOrderBy);
        honors.Fill(shown, (HonorSettingCell cell, HonorSettingCell.ViewData row) =>
        {
            cell.Setup(row);
            // The choice is kept in selectData and not in the cells. It outlasts a new tab, sort
            // or filter, even while its row is not listed, and is marked again when the row comes
            // back.
            cell.IsSelected = row == selectData;
        });
        honors.SetContentFirstIndex(0);
    }

    /// <summary>
    /// Only open rows arrive here, since a cell answers a tap on a locked title itself with the
    /// info dialog.
    /// </summary>
    private void OnSelectHonor(HonorSettingCell chosen)
    {
        // By keys, the button lies far behind the list: a second Enter wears the title.
        if (chosen.Data == selectData && decideButton.Enabled && Input.AreAtKeys)
        {
            OnClickDecide();
            return;
        }

        selectData = chosen.Data;
        honors.OnExcuteAllCell((cell, _) => ((HonorSettingCell)cell).IsSelected = cell == chosen);
        ShowNext();
    }

    private void ShowNext()
    {
        // Off until something is chosen, and off for the title already worn. In an empty place the
        // row Nothing gives null on both sides, so it cannot be decided either.
        decideButton.Enabled = selectData is not null && selectData.MasterData != CurrentHonor();
        if (selectData is not null) ShowHonor(nextHonorRoot, selectData.MasterData);
        else GameObjectUtility.DestroyInTransform(nextHonorRoot.Transform);
    }

    private void OpenSort()
    {
        HonorSortFilterDialog? dialog = null;
        dialog = Manager.Show2ButtonDialog<HonorSortFilterDialog>(() =>
        {
            // The same answer leaves the list alone; otherwise CreateListViewItems would throw it
            // back to its first row.
            if (dialog!.Sort == sortKey) return;
            sortKey = dialog.Sort;
            sortButton.TextKey = HonorSortFilterDialog.SortWordOf(sortKey);
            CreateListViewItems();
        });
        dialog?.Setup(sortKey);
    }

    private void OpenFilter()
    {
        HonorFilterDialog? dialog = null;
        // The callback needs the dialog that this call returns, so the variable is declared before
        // it and read only once the button is pressed.
        dialog = Manager.Show2ButtonDialog<HonorFilterDialog>(() =>
        {
            if (dialog!.Data == filterData) return;
            // With both boxes off no title passes, and only the row Nothing is listed.
            filterData = dialog.Data;
            filterButton.Filter = filterData.IsFiltering;
            CreateListViewItems();
        });
        dialog?.Setup(filterData);
    }

    /// <summary>The way back begins when the server has it. Refused, the choice stays as it is.</summary>
    private static void Save(UserHonorRequest request) => APIExecutor.Instance.Execute(new PutUserHonorAPI(request), static call =>
    {
        if (call.CurrentState == APIState.SuccessComplete) Manager.BackUIScreen();
    });
}
