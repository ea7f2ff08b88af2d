namespace Velmo;

/// <summary>Where the player gives one thing for another: the ways to the exchanges.</summary>
public sealed class ScreenLayerExchangeShopTop : ScreenLayer
{
    /// <summary>Where the signs wait, in widths of the screen.</summary>
    private const float Outside = 1.2f;

    [Part] private readonly RectTransform rightContentRoot = null!;
    [Part] private readonly SwingingSign[] signs = null!;
    [Part] private readonly CustomButton eventButton = null!;
    [Part] private readonly CustomText pieces = null!;

    private static ScreenManager Manager => ScreenManager.Instance;

    private static Vector3 SignsOutside => new(Outside * Manager.ContentSize.X, 0, 0);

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
        pieces.Content = $"{UserResourceFactory.GetHaveQuantity(MasterMaterial.HEART_PIECE, UserResource.RESOURCE_TYPE_MATERIAL):N0}";
    }

    protected override void OnScreenStart()
    {
        SoundManager.Instance.PlaySEOneShot("SE_UI_DIALOG_OPEN_SIDE");
        CreateSlideAnimation(rightContentRoot.SceneObject, SignsOutside, Vector3.Zero).Play(Swing);
    }

    protected override void OnExitStart() => CreateSlideAnimation(rightContentRoot.SceneObject, Vector3.Zero, SignsOutside).Play(null);

    private void Swing()
    {
        foreach (SwingingSign sign in signs) sign.Swing();
    }
}
