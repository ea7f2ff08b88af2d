using System.Collections;

namespace Velmo;

/// <summary>Chooses who comes along to try clothes on. Those for whom there is something that was not seen yet have a mark.</summary>
public abstract class ScreenLayerClothesSelectBase : ScreenLayerCharacterSelectBase
{
    /// <inheritdoc cref="ScreenLayerTryOnBase.Backdrop"/>
    public string Backdrop { get; set; } = "";

    protected static ScreenManager Manager => ScreenManager.Instance;

    protected static MasterDataManager Master => MasterDataManager.Instance;

    /// <summary>For whoever is here for the first time.</summary>
    protected abstract string HelpType { get; }

    protected override void OnBoot()
    {
        Manager.ShowBackground(AssetBundleNames.GetScenarioBackgroundName(Backdrop), Backdrop);
        StartRoutine(BootAfterCalls());
    }

    protected override void OnInitComponent()
    {
        base.OnInitComponent();
        MarkNews(static _ => false);
        StartRoutine(MarkNews());
    }

    protected override void OnSelectedTab(UIPartsTabListCellBase.ViewData tab)
    {
        base.OnSelectedTab(tab);
        CreateScreen(tab, OnClickCharacterCell);
    }

    protected abstract void OnClickCharacterCell(CharacterSelectCellBase cell);

    /// <summary>Looks through all that there is, some of it in each frame.</summary>
    /// <param name="people">Gets those who have something new.</param>
    protected abstract IEnumerator FindNews(HashSet<int> people);

    /// <summary>Clothes that were just put on may still be on their way to the server, and its answer is shown here.</summary>
    private IEnumerator BootAfterCalls()
    {
        while (APIManager.Instance.IsExecutingSerialAPI()) yield return null;
        ScreenBootDone();
        TutorialUtility.ShowTutorialSlideByType(HelpType, null);
    }

    private IEnumerator MarkNews()
    {
        HashSet<int> people = [];
        yield return FindNews(people);
        MarkNews(people.Contains);
    }
}
