namespace Velmo;

/// <summary>The last check before something that one of the player's decks performs: the ten decks, who is in them, and where they stand.</summary>
public abstract partial class ScreenLayerDeckConfirmationBase : ScreenLayerFinalConfirmationBase
{
    [Part] private readonly BandStrings contents = null!;
    [Part] private readonly DeckListView deckListView = null!;
    [Part] private readonly OriginalMemberButton originalMemberButton = null!;

    private bool isOnStage;
    private DeckEditing? editing;

    protected DeckListView.DeckListData DeckListData { get; private set; } = null!;

    /// <summary>The deck on the screen.</summary>
    protected DeckView.DeckData CurrentDeck => DeckListData.DeckDatas[deckListView.CurrentDeckIndex];

    /// <summary>The song's own dancers, if the player wants to see them.</summary>
    protected MasterMusicDanceMembers? ChosenCast => originalMemberButton.IsCheckOn ? OriginalDanceMember : null;

    protected override void OnInitComponent()
    {
        base.OnInitComponent();
        if (ScreenInsertDirection == InsertDirection.Forward)
        {
            SetupDecks();
            return;
        }

        DeckListData.UpdateData();
        deckListView.UpdateView();
    }

    protected override void OnWillExit()
    {
        if (Manager.GetNextUIScreenType() == MenuScreenType.PlayerProfile) Save(isForLive: false, static _ => { }); // There one looks at the deck again.
        base.OnWillExit();
    }

    protected override void OnExited()
    {
        base.OnExited();
        if (Manager.GetNextUIScreenType() == MusicSelect) editing?.End();
    }

    /// <summary>A movie has no dancers to choose or to place.</summary>
    protected override void ShowStageChoices(bool isOnStage)
    {
        this.isOnStage = isOnStage;
        changeFormationButton.SceneObject.SetActive(isOnStage);
        originalMemberButton.SetIcon(isOnStage ? OriginalDanceMember : null);
    }

    protected override void SetupVocalView()
    {
        base.SetupVocalView();
        ShowStageChoices(isOnStage);
        originalMemberButton.SetCheckBox(ApplicationLocalSettings.LoadFromStorage().IsOriginalMember);
    }

    protected override bool CheckDeck()
    {
        if (CurrentDeck.IsEnoughMemberDeck()) return true;
        Manager.Show1ButtonDialog<Common1ButtonDialog>("MSG_MEMBER_NOT_ENOUGH", "MSG_MEMBER_NOT_ENOUGH_CAUTION", "WORD_OK");
        return false;
    }

    /// <summary>Whether the song's own dancers are wanted holds for the next song, too.</summary>
    protected void KeepCastChoice()
    {
        if (OriginalDanceMember is not null) ApplicationLocalSettings.Change(settings => settings.IsOriginalMember = originalMemberButton.IsCheckOn);
    }

    private void SetupDecks()
    {
        if (editing is not { IsOver: false })
        {
            DeckListData = new DeckListView.DeckListData();
            editing = new DeckEditing(() => Save(isForLive: false, static _ => { }));
        }

        DeckListData.UpdateData();
        foreach (CardDeckCutOutViewDataBase card in DeckListData.DeckDatas.SelectMany(static deck => deck.MemberDatas)) Remember(card);
        SetupFormation();
        deckListView.OnEventSetDeck = UpdateFormation;
        deckListView.OnClickCard = OnClickCard;
        deckListView.Initialize(DeckListData);
    }
}
