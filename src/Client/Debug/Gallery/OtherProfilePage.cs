namespace Velmo;

/// <summary>A player as others see them: here, the one who looks.</summary>
public sealed class OtherProfilePage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header) => Open(MenuScreenType.OtherProfile, UserDataManager.Instance.GamedataId);
}
