namespace Velmo;

/// <summary>A screen on which a party stands before its live.</summary>
public abstract class ScreenLayerMultiLiveBase : ScreenLayer
{
    protected static ScreenManager Manager => ScreenManager.Instance;

    protected static ScreenLayerHeader? Header => Manager.GetLayerComponent<ScreenLayerHeader>(MenuScreenType.Header);
}
