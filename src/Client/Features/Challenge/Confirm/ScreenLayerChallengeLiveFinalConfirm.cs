/*
 * Lets the player check and change one character's challenge deck, then saves it and starts the
 * live. The edits go into a DeckData that is made on entering and shared with the deck view; a
 * card chosen on the selection screen is placed there and the deck drawn again. For the base
 * class, CheckDeck asks for a leader, Save stores what has changed, and StartLive sends the deck
 * as edited. A good answer leads to EnterLive, which builds the boot data.
 */
using System.Globalization;

namespace Velmo;

/// <summary>The last check before a challenge live: the character's stage, and the cards that play.</summary>
public sealed class ScreenLayerChallengeLiveFinalConfirm : ScreenLayerFinalConfirmationBase
{
    [Part] private readonly ChallengeLiveFinalConfirmStageInfo stageInfo = null!;
    [Part] private readonly ChallengeLiveFinalConfirmDeckView deckView = null!;
    private ChallengeLiveFinalConfirmDeckView.DeckData deckData = null!;

    protected override MenuScreenType MusicSelect => MenuScreenType.ChallengeLiveMusicSelect;

    protected override PlayMode PlayMode => PlayMode.ChallengeLive;

    private int CharacterId => DataShip.ChallengerId;

    private static UserDataManager User => UserDataManager.Instance;

    protected override void OnInitComponent()
    {
        base.OnInitComponent();
        // Only a forward entry reads the stored deck. Coming back another way keeps deckData,
        // since reading again would lose edits that are not saved yet.
        if (ScreenInsertDirection == InsertDirection.Forward)
        {
            deckData = new ChallengeLiveFinalConfirmDeckView.DeckData(User.GetChallengeLiveSoloDeck(CharacterId));
            stageInfo.Setup(CharacterId);
            deckView.OnClickCard = OnClickCard;
        }

        ShowDeck();
    }

    protected override bool CheckDeck()
    {
        // The leader alone is required; empty support places don't stop the live.
        if (deckData.IsLeaderEdit()) return true;
        Manager.Show1ButtonDialog<Common1ButtonDialog>("MSG_LEADER_SETTING", "MSG_LEADER_SETTING_CAUTION", "WORD_OK", dialogSize: DialogSize.Small);
        return false;
    }

    /// <summary>The very first challenge also opens its character.</summary>
    protected override void Save(bool isForLive, Action<bool> onAnswer)
    {
        // An unchanged deck needs no request and goes on as if it had just been saved.
        if (deckData.IsSameUserDeck(User.GetChallengeLiveSoloDeck(CharacterId))) Release(APIState.SuccessComplete);
        else APIExecutor.Instance.Execute(new PutUserChallengeLiveSoloDeckAPI(deckData.GetConvertedUserDeck()), call => Release(call.CurrentState));

        void Release(APIState saved)
        {
            // A failed save answers false. A save that isn't for a live, or a player whose first
            // release is on record, answers true at once. Otherwise the answer waits for the
            // character request and follows its outcome.
            if (saved != APIState.SuccessComplete) onAnswer(false);
            else if (!isForLive || User.IsUserOneTimeBehavior(OneTimeBehaviorType.challenge_live_character_force_release)) onAnswer(true);
            else APIExecutor.Instance.Execute(
                new PostUserChallengeLiveCharacterAPI(CharacterId), call => onAnswer(call.CurrentState == APIState.SuccessComplete));
        }
    }

    protected override void StartLive(int chartId)
    {
        UserChallengeLiveSoloDeck deck = deckData.GetConvertedUserDeck();
        var request = new UserChallengeLiveStartRequest
        {
            characterId = CharacterId, musicId = Song.MusicId, musicDifficultyId = chartId, musicVocalId = VocalId,
            leader = deck.leader, support1 = deck.support1, support2 = deck.support2, support3 = deck.support3, support4 = deck.support4,
        };
        // The response is read inside the callback, so it is touched only if OnStartAnswer runs
        // it.
        APIExecutor.Instance.Execute(new PostUserChallengeLiveAPI(request), call => OnStartAnswer(call.CurrentState, () => EnterLive(call.Response!)));
    }

    private void EnterLive(UserChallengeLiveStartResponse live)
    {
        // The cards go in without gaps: a leader 11, an empty place and a supporter 13 become 11,
        // 13.
        var bootData = new ChallengeLiveBootData(
            Song.MusicId, $"{DataShip.DifficultyType}", VocalId, CharacterId, deckData.GetFilledCardIds(), OriginalDanceMember);
        User.ChallengeLiveBootData = bootData;
        Dictionary<string, string> choice = DescribeChoice();
        choice[AdjustManager.KEY_CHARACTER_ID] = CharacterId.ToString(CultureInfo.InvariantCulture);
        AdjustManager.Instance.TrackEvent(AdjustManager.EVENT_CHALLENGE_LIVE_START, choice);
        EnterLive(bootData, live.userChallengeLiveId, live.skills, live.comboCutins);
    }

    private void OnClickCard(CardDeckCutOutViewDataBase member)
    {
        // Set before the push, so that the argument is in place when the selection screen opens.
        Manager.BootArgObject = new ScreenLayerDeckEditCardSelect.DataShip(member, deckData.ToDeckViewData(), Remember, OnClickDeckEditCardSelectDecide)
        {
            ChallegeLiveCharacterId = CharacterId,
        };
        Manager.PushUIScreen(MenuScreenType.DeckEditCardSelect);
    }

    private void OnClickDeckEditCardSelectDecide(CardDeckCutOutViewDataBase card)
    {
        // MemberIndex counts the leader as 0. If A leads and B is in place 1, choosing B as leader
        // moves A to place 1, so no card is there twice.
        deckData.Place(card.CardId, card.MemberIndex);
        ShowDeck();
    }

    private void ShowDeck()
    {
        // Setup comes first because it can fill the deck or clear locked places; Remember then
        // gets the members as they really stand.
        deckView.Setup(deckData);
        foreach (CardDeckCutOutViewDataBase card in deckData.ToDeckViewData().MemberDatas) Remember(card);
    }
}
