namespace Velmo;

/// <summary>The building of a deck whose leader may stay.</summary>
public sealed class RecommendedDeckOrganizationDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<RecommendedDeckOrganizationDialog>()!.Setup(1, static _ => { });
}
