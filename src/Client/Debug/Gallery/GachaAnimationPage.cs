namespace Velmo;

/// <summary>The show of a draw, as it comes out of the white.</summary>
public sealed class GachaAnimationPage : SignedInPage
{
    protected override void OnFirstFrame()
    {
        MasterGacha draw = MasterDataManager.Instance.GetMasterGachaMap()!.Values.First();
        ScreenManager manager = ScreenManager.Instance;
        manager.SetScreenCoverDirect(Color.White);
        manager.ChangeUIScreen(MenuScreenType.GachaAnimation);
        manager.GetLayerComponent<IGachaScreen>(MenuScreenType.GachaAnimation)!.SetData(GachaResultPage.ResponseOf(draw), draw.gachaBehaviors![0]);
    }
}
