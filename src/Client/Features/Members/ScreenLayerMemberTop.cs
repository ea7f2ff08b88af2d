/*
 * Runs the screen that shows the main deck and leads on to decks, cards, growth, costumes, ranks
 * and profiles. OnBoot brings in the backdrop, the belt and the character screen, OnInitComponent
 * fills badge, deck and card counts, and OnExitStart takes the belt away again. The click handlers
 * push the next screen. CheckBadge and OnClickCharacterRank share historyData, which is null until
 * CheckBadge has loaded it.
 */
namespace Velmo;

/// <summary>Everything about the people of the band and their cards. The main sign shows the deck that plays.</summary>
public sealed class ScreenLayerMemberTop : ScreenLayer, CharacterRankMixin
{
    private const string Beach = "beach_golden";

    [Part] private readonly RectTransform rightContentRoot = null!;
    [Part] private readonly DeckView deckView = null!;
    [Part] private readonly DeckCardView[] memberCardViews = null!;
    [Part] private readonly SwingingSign[] signs = null!;
    [Part] private readonly SceneObject badge = null!;
    private ReadHistoryData historyData = null!;

    private static ScreenManager Manager => ScreenManager.Instance;

    public void OnClickDeckEdit() => Manager.PushUIScreen(MenuScreenType.DeckEdit);

    public void OnClickCardList() => Manager.PushUIScreen(MenuScreenType.CardList);

    public void OnClickGrowth() => Manager.PushUIScreen(MenuScreenType.PracticeCardSelect);

    public void OnClickLiveCostume() => Manager.PushUIScreen(MenuScreenType.LiveCostumeCharacterSelect);

    public void OnClickCharacterRank()
    {
        // The field takes over what AlreadyReadHistory returns before the rank screen is pushed,
        // so both work from the same history.
        historyData = this.AlreadyReadHistory(historyData);
        Manager.PushUIScreen(MenuScreenType.CharacterRankCharacterSelect);
    }

    public void OnClickCharacterProfile() => Manager.PushUIScreen(MenuScreenType.CharacterProfileCharacterSelect);

    /// <summary>Shows the deck that plays as the server knows it now. Pictures of those who have left it go.</summary>
    public void ShowDeck()
    {
        // Taken before Setup puts the new deck in its place. On the first call there may be none,
        // and the loop below then runs over nothing.
        DeckView.DeckData? before = deckView.CurrentData;
        var decks = new DeckListView.DeckListData();
        DeckView.DeckData deck = decks.DeckDatas[decks.MainDeckIndex];
        deckView.Setup(deck, _ => OnClickDeckEdit(), null);
        // Cards that stay must keep their bundle, because the new deck still shows them. Going
        // from cards 1, 2, 3 to 2, 3, 4 disposes the bundle of 1 alone.
        foreach (CardDeckCutOutViewDataBase card in before?.MemberDatas ?? [])
            if (!deck.ContainsCard(card.CardId)) card.DisposeAssetBundle();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (DeckCardView card in memberCardViews.AsEnumerable().Reverse()) card.SceneObject.SetAsLastSibling(); // The leader stands in front.
    }

    protected override void OnBoot()
    {
        Manager.ShowBackground(AssetBundleNames.GetScenarioBackgroundName(Beach), Beach);
        // The argument must be in place before the screen it is meant for is added.
        Manager.BootArgObject = new ScreenLayerBeltBackground.AcrossTheMiddle();
        Manager.AddScreen(MenuScreenType.BeltBackground);
        ScreenBootDone();
        if (!Manager.IsActiveScreen(MenuScreenType.Model2DCharacter)) Manager.AddScreen(MenuScreenType.Model2DCharacter);
    }

    protected override void OnInitComponent()
    {
        Manager.PauseArea();
        CheckBadge();
        ShowDeck();
        CountCards();
    }

    protected override void OnScreenStart()
    {
        SoundManager.Instance.PlaySEOneShot("SE_UI_DIALOG_OPEN_SIDE");
        // Swing is handed over, not called here, so SlideIn decides when the signs move.
        SlideIn(rightContentRoot, Swing);
    }

    protected override void OnExitStart()
    {
        SlideOut(rightContentRoot);
        Manager.RemoveScreen(MenuScreenType.BeltBackground);
        // On the way to Home the background is left as it is.
        if (Manager.GetNextUIScreenType() != MenuScreenType.Home) Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
    }

    /// <summary>Beside the name of the screen stands how far the player has come.</summary>
    private static void CountCards()
    {
        UserCard[] cards = UserDataManager.Instance.CardList?.userCards ?? [];
        // Equal character ids count once: three cards of characters 1, 1 and 2 give 3 cards and 2
        // friends.
        int friends = cards.Select(static card => MasterDataManager.Instance.GetMasterCard(card.cardId)?.characterId).Distinct().Count();
        Manager.GetLayerComponent<ScreenLayerHeader>(MenuScreenType.Header)?.SetScreenSubName("MSG_CARDS_AND_FRIENDS", [cards.Length, friends]);
    }

    /// <summary>It shows when more rewards wait than at the last visit.</summary>
    private void CheckBadge()
    {
        historyData = this.LoadReadHistory();
        var setting = new CharacterRankExtentions.Setting(this.CharacterRankBadgeSum(), IsCheckDisplay: false);
        if (this.CheckHistory(historyData, setting))
        {
            this.SaveHistory(historyData, setting);
            // Loaded again after saving, so that the badge is decided by the stored history and
            // not by the one compared above.
            historyData = this.LoadReadHistory();
        }

        badge.SetActive(historyData.CharacterRankBadge!.IsDisplay);
    }

    private void Swing()
    {
        foreach (SwingingSign sign in signs) sign.Swing();
    }
}
