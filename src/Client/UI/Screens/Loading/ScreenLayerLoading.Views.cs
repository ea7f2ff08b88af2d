/*
 * Fills the loading screen with a comic or a tip drawn at random from the master data. ShowView
 * settles the kind, hides everything and shows one view; OnClickScreen moves on to another tip
 * through ShowTip. currentViewType and currentTip carry the choice from one call to the next.
 */
namespace Velmo;

/// <summary>What fills the time.</summary>
public sealed partial class ScreenLayerLoading
{
    [Part] private readonly CharacterIntroduction characterIntroductionRoot = null!;
    [Part] private readonly LoadingView ComicRoot = null!;
    [Part] private readonly LoadingView TextTipsRoot = null!;
    [Part] private readonly LoadingView ImageTipsRoot = null!;
    private LoadingViewType currentViewType;
    private MasterTip? currentTip;

    public enum LoadingViewType
    {
        /// <summary>By chance.</summary>
        None = -1,
        Comic = 0,
        Tips = 1,
    }

    /// <summary>What is shown next. Preparing a download takes it back, so set it afterwards.</summary>
    public LoadingViewType InitViewType { get; set; }

    /// <summary>The next tip.</summary>
    public void OnClickScreen()
    {
        if (currentViewType != LoadingViewType.Tips) return;
        ShowTip();
        SoundManager.Instance.PlaySEOneShot("SE_DECIDE1");
    }

    private void ShowView()
    {
        // Range leaves out its upper bound, as Draw relies on too, so the roll gives 0 or 1, Comic
        // or Tips. A further kind would need a higher bound.
        currentViewType = InitViewType == LoadingViewType.None ? (LoadingViewType)RandomNumbers.General.Range(0, 2) : InitViewType;
        HideViews();
        if (currentViewType == LoadingViewType.Tips) ShowTip();
        else if (Draw(MasterDataManager.Instance.GetMaterTips(MasterTip.ViewType.TYPE_COMIC)) is { } comic) Show(ComicRoot, comic);
    }

    private void HideViews()
    {
        foreach (Component view in (ReadOnlySpan<Component>)[characterIntroductionRoot, ComicRoot, TextTipsRoot, ImageTipsRoot])
            view.SceneObject.SetActive(false);
        indicatorContent.SetActive(false);
    }

    /// <summary>Never the same one twice in a row, as long as there is another.</summary>
    private void ShowTip()
    {
        MasterTip[] tips = Array.FindAll(
            MasterDataManager.Instance.GetMaterTips() ?? [], static tip => tip.GetViewType() != MasterTip.ViewType.TYPE_COMIC);
        if (Draw(tips) is not { } drawn) return;
        // A repeat gives way to its neighbour: of three tips, index 2 drawn again leads to (2 + 1)
        // % 3 = 0. A single tip leads back to itself.
        if (drawn.id == currentTip?.id) drawn = tips[(Array.IndexOf(tips, drawn) + 1) % tips.Length];

        currentTip = drawn;
        // A tap gets here without HideViews, so the view of the other kind must be hidden in case
        // the last tip used it.
        bool isText = drawn.GetViewType() == MasterTip.ViewType.TYPE_TEXT_TIPS;
        (isText ? ImageTipsRoot : TextTipsRoot).SceneObject.SetActive(false);
        Show(isText ? TextTipsRoot : ImageTipsRoot, drawn);
    }

    private static MasterTip? Draw(MasterTip[]? tips) => tips is { Length: > 0 } ? tips[RandomNumbers.General.Range(0, tips.Length)] : null;

    private static void Show(LoadingView view, MasterTip tip)
    {
        view.SceneObject.SetActive(true);
        view.Setup(tip);
    }
}
