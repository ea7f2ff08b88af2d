namespace Velmo;

/// <summary>The last check before a free live: the song, the deck that plays it, and all that can still be changed.</summary>
public sealed partial class ScreenLayerFreeLiveFinalConfirmation : ScreenLayerFinalConfirmationBase
{
    private const int BoostFontSize = 38;

    [Part] private readonly BandStrings contents = null!;
    [Part] private readonly DeckListView deckListView = null!;
    [Part] private readonly OriginalMemberButton originalMemberButton = null!;
    [Part] private readonly CustomText consumedLiveBoostText = null!;
    private DeckListView.DeckListData deckListData = null!;

    private DeckView.DeckData CurrentDeck => deckListData.DeckDatas[deckListView.CurrentDeckIndex];

    protected override void OnInitComponent()
    {
        base.OnInitComponent();
        UserDataManager.Instance.OnUpdateUserInformation += UpdateConsumedLiveBoost;
        if (ScreenInsertDirection == InsertDirection.Forward)
        {
            SetupView();
            return;
        }

        deckListData.UpdateData();
        deckListView.UpdateView();
    }

    protected override void OnExitStart()
    {
        base.OnExitStart();
        UserDataManager.Instance.OnUpdateUserInformation -= UpdateConsumedLiveBoost;
    }

    protected override void SetupVocalView()
    {
        base.SetupVocalView();
        originalMemberButton.SetIcon(OriginalDanceMember);
        originalMemberButton.SetCheckBox(ApplicationLocalSettings.LoadFromStorage().IsOriginalMember);
    }

    private void SetupView()
    {
        deckListData = new DeckListView.DeckListData();
        foreach (CardDeckCutOutViewDataBase card in deckListData.DeckDatas.SelectMany(static deck => deck.MemberDatas)) Remember(card);
        SetupFormation();
        UpdateConsumedLiveBoost(UserDataManager.Instance.information);
        deckListView.OnEventSetDeck = UpdateFormation;
        deckListView.OnClickCard = OnClickCard;
        deckListView.Initialize(deckListData);
    }

    /// <summary>The result compares with what is left; the server is told of no boosts yet.</summary>
    private void UpdateConsumedLiveBoost(UserInformation? information)
    {
        UserDataManager user = UserDataManager.Instance;
        int count = Math.Min(ApplicationLocalSettings.LoadFromStorage().BoostConsumeCount, user.CurrentBoost);
        user.LiveBeforeBoost = user.CurrentBoost - count;
        consumedLiveBoostText.SetWordingText("MSG_CONSUME_SIZE_NUM_FORMAT", BoostFontSize, count);
    }
}
