namespace Velmo;

/// <summary>The story that is a list of visits.</summary>
public sealed class StorySelectVisitsPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header) => StorySelectPage.Open(nameof(UnitType.vokari));
}
