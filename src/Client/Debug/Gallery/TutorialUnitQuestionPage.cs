namespace Velmo;

/// <summary>The questions bring a place of their own, which lies behind all screens.</summary>
public sealed class TutorialUnitQuestionPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        ScreenManager.Instance.GetLayerObject(DisplayLayerType.Layer_BG)?.FindByPath("GalleryGround")?.Destroy();
        Open(MenuScreenType.TutorialUnitQuestion);
    }
}
