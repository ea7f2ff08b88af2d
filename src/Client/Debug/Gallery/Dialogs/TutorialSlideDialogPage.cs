namespace Velmo;

/// <summary>The help of the live top.</summary>
public sealed class TutorialSlideDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => TutorialUtility.ShowTutorialSlide(AssetBundleNames.GetTutorialSlideName("trial_top"), null);
}
