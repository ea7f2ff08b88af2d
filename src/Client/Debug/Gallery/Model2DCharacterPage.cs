namespace Velmo;

/// <summary>The singer beside each of the screens that want one. A tap on a name does as if that screen had come.</summary>
public sealed class Model2DCharacterPage : MenuPage
{
    private static ScreenManager Manager => ScreenManager.Instance;

    public void Show(string screen)
    {
        Manager.AddScreen(MenuScreenType.Model2DCharacter);
        Manager.GetLayerComponent<ScreenLayerModel2DCharacter>(MenuScreenType.Model2DCharacter)!.OnChangeUILayer(Enum.Parse<MenuScreenType>(screen));
    }

    protected override void OnMenuReady(ScreenLayerHeader header) => Show(nameof(MenuScreenType.MemberTop));
}
