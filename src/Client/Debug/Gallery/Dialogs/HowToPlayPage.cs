namespace Velmo;

/// <summary>What newcomers see on their first live menu: how notes are played.</summary>
public sealed class HowToPlayPage : DialogPage
{
    protected override void Open(ScreenManager manager) => TutorialUtility.ShowTutorialSlide(AssetBundleNames.GetTutorialSlideName("trial_top"), null);
}
