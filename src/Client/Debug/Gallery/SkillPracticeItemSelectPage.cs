namespace Velmo;

/// <summary>A card whose skill is still weak.</summary>
public sealed class SkillPracticeItemSelectPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header) => Open(MenuScreenType.SkillPracticeItemSelect, 2);
}
