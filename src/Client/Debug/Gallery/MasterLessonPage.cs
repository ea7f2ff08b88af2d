namespace Velmo;

/// <summary>A card that has had two lessons.</summary>
public sealed class MasterLessonPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header) => Open(MenuScreenType.MasterLesson, 4);
}
