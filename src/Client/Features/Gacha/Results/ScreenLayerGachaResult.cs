namespace Velmo;

/// <summary>All cards of a draw side by side, and the way to draw again. It leads back to the draws, with home beneath them.</summary>
public sealed partial class ScreenLayerGachaResult : ScreenLayer, IGachaScreen
{
    public const string Place = "deck_night";

    private const float WhiteTime = 0.125f;

    [Part] private readonly DealtCards cardRoot = null!;
    private UserGachaResponse response = null!;
    private MasterGachaBehavior behaviour = null!;
    private bool isDisplayedCostumeDialog;

    private static ScreenManager Manager => ScreenManager.Instance;

    private static MasterDataManager Master => MasterDataManager.Instance;

    public void SetData(UserGachaResponse response, MasterGachaBehavior behaviour)
    {
        (this.response, this.behaviour) = (response, behaviour);
        isDisplayedCostumeDialog = false;
    }

    public void OnClickOK() => Manager.BackUIScreen();

    public void OnClickCards() => cardRoot.Hurry();

    /// <summary>Whoever taps while cards still fly wants to see them all.</summary>
    private void OnClickCard(CardViewDataBase card)
    {
        if (cardRoot.IsDealing) cardRoot.Hurry();
        else ScreenLayerCardDetail.Open(card);
    }

    public void OnReSpin()
    {
        if (cardRoot.IsDealing) cardRoot.Hurry();
        else if (Master.GetMasterGacha(behaviour.gachaId) is { } gacha) GachaUtility.Spin(gacha, behaviour);
        else LogUtility.LogError("MasterGachaがない. gachaId.{0} gachaBehaviorId.{1}", behaviour.gachaId, behaviour.id);
    }

    protected override void OnBoot()
    {
        Manager.ShowBackground(AssetBundleNames.GetScenarioBackgroundName(Place), Place);
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        OutGameController.PlayBgm(OutGameBgmType.Gacha);
        Manager.OnBackUIScreenOverride = GoBack;
        InitializeDisplay();
        GachaHeader.Show<GachaHeaderExtension>(HeaderExtensionNames.GACHA_PREFAB_NAME, it => it.Setup(behaviour.gachaId));
        Manager.WhiteIn(0, WhiteTime);
        cardRoot.Deal([.. cardThumbnails.Select(static it => it.SceneObject).Where(static it => it.ActiveSelf)], TellNews);
        // Who comes back from a card has seen it.
        if (isDisplayedCostumeDialog) cardRoot.Hurry();
    }

    protected override void OnExitStart() => GachaHeader.Leave();

    protected override void OnExited()
    {
        Manager.OnBackUIScreenOverride = null;
        cardThumbnails.ForEach(static it => it.Unload());
    }

    /// <summary>The key that was meant for the last card does not pass over all of them.</summary>
    private async void GoBack(bool isWaitExitAnimation)
    {
        if (cardRoot.IsDealing)
        {
            cardRoot.Hurry();
            await Frames.Next(); // What takes the place of the way back does so once.
            if (IsActiveAndEnabled) Manager.OnBackUIScreenOverride = GoBack;
            return;
        }

        Manager.ClearScreenStack();
        Manager.PushScreenStack(MenuScreenType.Home);
        Manager.ChangeUIScreen(MenuScreenType.GachaSelect, isWaitExitAnimation, isForward: false, nextScreenAnimationIsForward: false);
    }

    private void TellNews()
    {
        if (isDisplayedCostumeDialog)
        {
            ScreenLayerInsertNoti.Tell();
            return;
        }

        isDisplayedCostumeDialog = true;
        ChainDialogPlayer chain = Manager.CreateChainDialogPlayer();
        foreach (UserGachaSpinObtainPrize prize in response.obtainPrizes ?? [])
        {
            if (prize.costume3d is { Length: > 0 } costumes)
                chain.Chain(new Notice(DialogType.GetCostumeDialog, costumes) { TitleKey = "WORD_LIVE_COSTUME_GET" });
        }

        chain.Play(null, ScreenLayerInsertNoti.Tell);
    }
}
