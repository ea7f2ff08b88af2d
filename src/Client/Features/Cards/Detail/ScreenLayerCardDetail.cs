namespace Velmo;

/// <summary>One card: its picture, and on a panel what it can do and how it grows.</summary>
public sealed partial class ScreenLayerCardDetail : ScreenLayer
{
    private DataShip dataShip = null!;
    private CardDetailViewDataBase viewData = null!;

    private static ScreenManager Manager => ScreenManager.Instance;

    private static ScreenLayerHeader? Header => Manager.GetLayerComponent<ScreenLayerHeader>(MenuScreenType.Header);

    /// <summary>Does nothing while a dialog is open: nobody would see the screen below it.</summary>
    public static void Open(CardViewDataBase card)
    {
        if (Manager.HasDialog()) return;
        Manager.BootArgObject = new DataShip(card);
        Manager.PushUIScreen(MenuScreenType.CardDetail);
    }

    /// <summary>At its highest level a card is trained instead. What the player has chosen is sent first, since training chooses the new picture.</summary>
    public void OnClickPracticeOrTraining()
    {
        if (isReadyToTrain) SaveDefaultImage(() => SpecialTraining.Ask(dataShip.CardId, Refresh));
        else OpenPractice(MenuScreenType.PracticeItemSelect);
    }

    public void OnClickSkillPractice() => OpenPractice(MenuScreenType.SkillPracticeItemSelect);

    public void OnClickLockedSkillPractice() => FacilityUtility.ShowReleaseCondition(MasterFacility.FACILITY_TYPE_SKILL_PRACTICE);

    protected override void OnBoot()
    {
        // Nobody hands anything over on the way back from another screen.
        dataShip = Manager.GetBootData<DataShip>() ?? dataShip;
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        Header?.SetHeaderType(ScreenLayerHeader.HeaderType.PlayerInfo, true);
        if (ScreenInsertDirection == InsertDirection.Back) viewData.SetupUserCardData(updatedUserCard: viewData.UserCard is not null);
        else if (dataShip.UserCard is { } card) viewData = new CardDetailViewDataBase(card);
        else viewData = new CardDetailViewDataBase(new UserResource { resourceId = dataShip.CardId });
        ResetZoom();
        InitializeDisplay();
    }

    /// <summary>Whoever gives up the sending goes on without it.</summary>
    protected override void OnWillExit() => SaveDefaultImage(() => ScreenWillExitDone());

    /// <summary>Also when the window closes.</summary>
    protected override void OnExitScene()
    {
        if (ScreenLayerState == State.Playing) SaveDefaultImage(static () => { });
    }

    protected override void OnDestroyed() => Screen.Closing -= OnExitScene;

    protected override void OnExited()
    {
        if (!IsStillNeeded(Manager.GetNextUIScreenType())) picture.Unload();
    }

    /// <summary>Shows the card as the server has sent it last.</summary>
    private void Refresh()
    {
        viewData.SetupUserCardData(updatedUserCard: true);
        InitializeDisplay();
    }

    private void OpenPractice(MenuScreenType screen)
    {
        Manager.BootArgObject = dataShip.CardId;
        Manager.PushUIScreen(screen);
    }

    /// <summary>From practice the player comes back to the card; a profile shows the picture of its leader.</summary>
    private bool IsStillNeeded(MenuScreenType next) => next switch
    {
        MenuScreenType.PracticeItemSelect or MenuScreenType.SkillPracticeItemSelect => true,
        MenuScreenType.PlayerProfile => DeckUtility.GetMainDeckCards().FirstOrDefault()?.id == dataShip.CardId,
        _ => false,
    };

    /// <summary>Tells the server only when the player has ended with another picture than before.</summary>
    private void SaveDefaultImage(Action onFinished)
    {
        if (viewData.IsIllustNormal == viewData.BackupIllustNormal)
        {
            onFinished();
            return;
        }

        var request = new UserCardDefaultImageRequest
        {
            defaultImage = viewData.IsIllustNormal ? UserCard.DEFAULT_IMAGE_ORIGINAL : UserCard.DEFAULT_IMAGE_SPECIAL_TRAINING,
        };
        APIExecutor.Instance.Execute(new PutUserCardDefaultImageAPI(dataShip.CardId, request), call =>
        {
            if (call.CurrentState != APIState.SuccessComplete) return;
            viewData.BackupIllustNormal = viewData.IsIllustNormal;
            onFinished();
        }, onFinished, AfterErrorDetectionType.Ok);
    }
}
