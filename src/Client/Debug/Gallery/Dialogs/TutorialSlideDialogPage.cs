namespace Velmo;

/// <summary>What the town has for everybody.</summary>
public sealed class TutorialSlideDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => TutorialUtility.ShowTutorialSlide(AssetBundleNames.GetTutorialSlideName("summary"), null);
}
