/*
 * Serves as the entrance to the exchange screens: two buttons push the material and gacha
 * exchanges, while the event button is disabled on creation. Initialization sets the background
 * and the count of heart pieces. The content slides in at the start and out on exit.
 */
namespace Velmo;

/// <summary>Where the player gives one thing for another: the ways to the exchanges.</summary>
public sealed class ScreenLayerExchangeShopTop : ScreenLayer
{
    [Part] private readonly RectTransform rightContentRoot = null!;
    [Part] private readonly SwingingSign[] signs = null!;
    [Part] private readonly CustomButton eventButton = null!;
    [Part] private readonly CustomText pieces = null!;

    private static ScreenManager Manager => ScreenManager.Instance;

    public void OnClickMaterial() => Manager.PushUIScreen(MenuScreenType.MasterLessonMaterialExchange);

    public void OnClickGacha() => Manager.PushUIScreen(MenuScreenType.GachaItemExchange);

    /// <summary>Its door is closed.</summary>
    public void OnClickEvent()
    {
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        eventButton.Enabled = false;
    }

    protected override void OnInitComponent()
    {
        Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        // The count is read when the components are initialized and is not updated by anything
        // else in this class.
        pieces.Content = $"{UserResourceFactory.GetHaveQuantity(MasterMaterial.HEART_PIECE, UserResource.RESOURCE_TYPE_MATERIAL):N0}";
    }

    protected override void OnScreenStart()
    {
        SoundManager.Instance.PlaySEOneShot("SE_UI_DIALOG_OPEN_SIDE");
        // Swing is handed over as a callback, so the signs start to move when SlideIn calls it and
        // not on this line.
        SlideIn(rightContentRoot, Swing);
    }

    protected override void OnExitStart() => SlideOut(rightContentRoot);

    private void Swing()
    {
        foreach (SwingingSign sign in signs) sign.Swing();
    }
}
