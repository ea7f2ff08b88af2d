/*
 * Joins the tabs, the drawers and the 3D viewer of a dressing screen. A tab press goes to
 * ShowPage, which opens one page and hides the others; the page reports a choice through
 * OnChanged, and ShowChoice then updates button, name and badges and tries the thing on. They
 * share currentPage: it is null until OnInitComponent has run, and the button, ShownList and
 * OnWillExit rely on it being set.
 */
namespace Velmo;

/// <summary>The player's avatar before a mirror: whatever is chosen in one of the drawers beside it is tried on at once.</summary>
public abstract class ScreenLayerAvatarBase : ScreenLayerTryOnBase
{
    [Part] private readonly UIParts3DAvatarViewer avatarViewer = null!;
    [Part] private readonly UIPartsTabList tabList = null!;
    [Part] private readonly AvatarPageBase[] pages = null!;
    private AvatarTabCell.IconViewData[] tabs = [];
    private AvatarPageBase? currentPage;

    protected override UIParts3DViewerBase Viewer => avatarViewer;

    protected override ListView ShownList => currentPage!.ListView;

    protected override void OnCreated()
    {
        base.OnCreated();
        tabs = [.. pages.Select(static (page, i) => new AvatarTabCell.IconViewData(i, WordingManager.Get(page.Title), page.Icon))];
        tabList.OnSelectCell = tab => ShowPage(pages[tab.Id]);
        decideButton.OnClick.Add(() => currentPage!.Decide());
        foreach (AvatarPageBase page in pages) (page.NewIconMaster, page.OnChanged) = (newIconMasterTween, ShowChoice);
    }

    protected override void OnBoot()
    {
        base.OnBoot();
        ScreenBootDone();
    }

    /// <summary>Whoever comes back finds the same drawer open.</summary>
    protected override void OnInitComponent()
    {
        // Pages that have not been opened need their data too, or their tabs could show no badge.
        foreach (AvatarPageBase page in pages) page.InitializeData();
        AvatarPageBase first = currentPage ?? pages[0];
        // Otherwise ShowPage would take the page for one being left and mark its open list as
        // seen.
        currentPage = null;
        tabList.Initialize(tabs, tabs[Array.IndexOf(pages, first)]);
        ShowPage(first);
    }

    protected override void OnFinishStartAnimation() => SetupAvatar();

    protected override void OnWillExit()
    {
        currentPage!.SaveReadHistory();
        base.OnWillExit();
    }

    /// <summary>What was only tried on is dropped.</summary>
    private void ShowPage(AvatarPageBase page)
    {
        currentPage?.SaveReadHistory();
        currentPage = page;
        // Before the screen is playing, OnFinishStartAnimation does this. It comes ahead of
        // page.Show, which tries on the page's own choice and would be undone by a later reset.
        if (state == State.Playing) SetupAvatar();
        foreach (AvatarPageBase other in pages)
            if (other != page) other.Hide();
        page.Show();
    }

    private void ShowChoice()
    {
        AvatarThing? chosen = currentPage!.CurrentData;
        decideButton.Enabled = currentPage.CanDecide;
        nameText.Content = chosen?.Name ?? WordingManager.Get("WORD_NO_SELECTING");
        tabList.OnExcuteAllCell((cell, _) => cell.IsShowBadge = pages[cell.Data!.Id].ExistsUnreadHistory);
        if (chosen is not null) chosen.TryOn(avatarViewer);
        else avatarViewer.PlayIdle();
    }

    /// <summary>As others see it.</summary>
    private void SetupAvatar()
    {
        UserDataManager user = UserDataManager.Instance;
        // The favourite penlight, else the first owned, else 0.
        avatarViewer.SetupCurrentAvatar(user.Avatar ?? new UserAvatar(), AvatarKind.Penlight.Worn() ?? user.Penlights?.FirstOrDefault()?.penlightId ?? 0);
        avatarViewer.PlayIdle();
    }
}
