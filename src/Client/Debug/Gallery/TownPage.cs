namespace Velmo;

/// <summary>A page of a menu behind which the town lives.</summary>
public abstract class TownPage : MenuPage
{
    private bool isOpened;

    /// <summary>At which the town stands still, 0 to 24. Below 0 time goes by.</summary>
    public static float Hour { get; set; } = -1;

    public override bool IsReady => isOpened;

    protected abstract MenuScreenType Screen { get; }

    /// <summary>Where in town it is; 0 where home opens.</summary>
    protected virtual int Area => 0;

    /// <summary>Nothing else lies behind the menu.</summary>
    protected override void OnFirstFrame() => ScreenManager.Instance.AddScreen(MenuScreenType.Header);

    protected override void OnMenuReady(ScreenLayerHeader header) => OpenInTown().Forget();

    protected virtual void OpenScreen() => Open(Screen);

    private async Task OpenInTown()
    {
        ScreenManager.Instance.GetLayerObject(DisplayLayerType.Layer_BG)?.FindByPath("GalleryGround")?.Destroy(); // The town draws behind it.
        ScreenManager.Instance.HideBackground(isPlayArea: false); // Once it stands, it would stop the town.
        ScreenManager.Instance.AddScreen(MenuScreenType.Area);
        var town = ScreenManager.Instance.GetLayerComponent<ScreenLayerArea>(MenuScreenType.Area)!;
        await Frames.Until(() => town.ScreenLayerState == ScreenLayer.State.Playing);
        if (Area > 0 && town.AreaController.CurrentAreaId != Area)
        {
            bool isThere = false;
            town.AreaController.ChangeArea(AreaTransitioner.TransitionType.TextureWipe, Area, Vector2.Zero, changeBGM: false, () => isThere = true);
            await Frames.Until(() => isThere);
        }

        OpenScreen();
        await Frames.Until(static () => !ScreenManager.Instance.IsUILayerWorking);
        isOpened = true;
        if (Hour < 0) return;
        town.AreaController.AreaClock.SetTime(Hour * 3600);
        town.AreaController.AreaClock.TimeSpeed = 0;
    }
}
