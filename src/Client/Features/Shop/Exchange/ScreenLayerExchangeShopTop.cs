namespace Velmo;

/// <summary>Where the player gives one thing for another: the ways to the exchanges.</summary>
public sealed class ScreenLayerExchangeShopTop : ScreenLayer
{
    [Part] private readonly CustomButton materialButton = null!;
    [Part] private readonly CustomButton gachaButton = null!;
    [Part] private readonly CustomButton eventButton = null!;
    [Part] private readonly CustomText pieces = null!;

    private static ScreenManager Manager => ScreenManager.Instance;

    public void OnClickMaterial() => Manager.PushUIScreen(MenuScreenType.MasterLessonMaterialExchange);

    public void OnClickGacha() => Manager.PushUIScreen(MenuScreenType.GachaItemExchange);

    protected override void OnCreated()
    {
        base.OnCreated();
        materialButton.Enabled = Manager.ExistsScreen(MenuScreenType.MasterLessonMaterialExchange);
        gachaButton.Enabled = Manager.ExistsScreen(MenuScreenType.GachaItemExchange);
        eventButton.Enabled = false;
    }

    protected override void OnInitComponent()
    {
        Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        pieces.Content = $"{UserResourceFactory.GetHaveQuantity(MasterMaterial.HEART_PIECE, UserResource.RESOURCE_TYPE_MATERIAL):N0}";
    }
}
