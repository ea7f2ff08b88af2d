/*
 * Answers the calls for challenge lives, from saving a deck and opening a character to starting,
 * continuing and clearing a live. Start checks the request, stores it through LiveRecords and
 * notes it in the character's play status. Clear finds that record by its id, checks the reported
 * result, counts the play and pays through LiveReward and ChallengeLadder. The play statuses in
 * the player's data hold the day's count, which Clear raises, Start compares with the allowance
 * and BeginDay sets back to zero.
 */
namespace Velmo.Server;

/// <summary>Lives with the cards of one character, a few each day.</summary>
internal static class ChallengeLives
{
    public static void AddTo(ApiRoutes routes)
    {
        routes.On(Endpoints.PutUserChallengeLiveSoloDeckAPI, SaveDeck);
        routes.On(Endpoints.PostUserChallengeLiveCharacterAPI, OpenCharacter);
        routes.On(Endpoints.PostUserChallengeLiveAPI, Start);
        routes.On(Endpoints.PutUserChallengeLiveAPI, Clear);
        routes.OnPaying(Endpoints.PostUserChallengeLiveContinueAPI, call => Lives.Continue<UserChallengeLiveStartRequest, UserChallengeLiveClearResponse>(call));
    }

    /// <summary>Forgets the lives of days that are over.</summary>
    public static void BeginDay(Player player, CachedMaserDataAll tables, long now)
    {
        // The count is judged by the time of the character's last clear, because Clear both raises
        // it and sets playEndAt.
        foreach (UserChallengeLivePlayStatus played in player.Data.userChallengeLivePlayStatuses!)
            if (played.playCount > 0 && GameDay.HasBegunSince(played.playEndAt, now, tables)) played.playCount = 0;
    }

    private static UserChallengeLiveSoloDeckResponse SaveDeck(ApiCall call, UserChallengeLiveSoloDeck deck)
    {
        // The id of the call replaces the one in the deck before the check, so that the cards are
        // checked against the same character under which the deck is saved.
        deck.characterId = (int)call.Id("characterId");
        CheckDeck(call, deck.characterId, PlacesOf(deck));
        UserDataAll data = call.Player.Data;
        // Leaves one deck for each character: the older one is dropped and the new one goes to the
        // end.
        data.userChallengeLiveSoloDecks = [.. data.userChallengeLiveSoloDecks!.Where(own => own.characterId != deck.characterId), deck];
        return new UserChallengeLiveSoloDeckResponse();
    }

    /// <summary>The first challenge opens its character, whoever it is. One that is open already uses this up, too.</summary>
    private static UserChallengeLiveCharacterResponse OpenCharacter(ApiCall call)
    {
        int id = (int)call.Id("characterId");
        // Stands before the behavior is recorded, so an unknown id does not use up the free
        // opening.
        if (!call.Content.Lookup.challengeLiveCharacters!.ContainsKey(id)) throw Refusal.NotFound("character");
        const string once = nameof(OneTimeBehaviorType.challenge_live_character_force_release);
        UserDataAll data = call.Player.Data;
        // Once the opening is used, a repeated call for an open character still succeeds, and one
        // for a closed character is refused.
        if (data.userOneTimeBehaviors!.Any(done => done.oneTimeBehaviorType == once))
            return IsOpen(call, id) ? new UserChallengeLiveCharacterResponse() : throw Refusal.BadRequest("Only the first character is free");

        data.userOneTimeBehaviors = [.. data.userOneTimeBehaviors!, new UserOneTimeBehavior { userId = call.Player.Id, oneTimeBehaviorType = once }];
        if (!IsOpen(call, id)) call.Progress.Reach(ReleaseConditionType.challenge_live_character_force_release, id);
        return new UserChallengeLiveCharacterResponse();
    }

    private static UserChallengeLiveStartResponse Start(ApiCall call, UserChallengeLiveStartRequest request)
    {
        Lives.CheckChart(call, request.musicId, request.musicDifficultyId, request.musicVocalId);
        int[] places = PlacesOf(request);
        CheckDeck(call, request.characterId, places);
        // CheckDeck passes over empty places, so a deck without a leader gets this far. Such a
        // deck can be saved but not played.
        if (places[0] == 0) throw Refusal.BadRequest("The deck has no leader");
        if (!IsOpen(call, request.characterId)) throw Refusal.BadRequest("This character is not open");
        UserDataAll data = call.Player.Data;
        // One allowance covers all characters together: with 1 allowed, a counted play by any of
        // them refuses the next start. An empty table allows none.
        int allowed = call.Content.Lookup.challengeLives!.Values.FirstOrDefault()?.playableCount ?? 0;
        if (data.userChallengeLivePlayStatuses!.Sum(played => played.playCount) >= allowed) throw Refusal.BadRequest("There is no challenge left today");

        // Comes after every check in this method, so a refused start leaves neither a record nor a
        // changed status.
        string id = LiveRecords.Add(call, request);
        UserChallengeLivePlayStatus status = StatusOf(call, request.characterId);
        (status.userChallengeLiveId, status.liveStatus, status.playStartAt) = (id, nameof(LiveStatus.start), call.Now);
        (status.musicId, status.musicDifficultyId, status.musicVoiceId) = (request.musicId, request.musicDifficultyId, request.musicVocalId);
        // Empty places are zeros and drop out. The leader checked above leaves at least one card,
        // which LiveDraw.Skills needs, since it divides by the number of cards.
        int[] cards = [.. places.Where(card => card != 0)];
        return new UserChallengeLiveStartResponse
        {
            userChallengeLiveId = id,
            skills = LiveDraw.Skills(cards),
            comboCutins = LiveDraw.Cutins(cards, call.Content.Lookup),
        };
    }

    /// <summary>A result that comes twice is answered as the first time and counts once.</summary>
    private static UserChallengeLiveClearResponse Clear(ApiCall call, UserChallengeLiveClearRequest told)
    {
        string id = call.Text("liveId");
        (UserChallengeLiveStartRequest start, UserChallengeLiveClearResponse? reply) =
            LiveRecords.Find<UserChallengeLiveStartRequest, UserChallengeLiveClearResponse>(call, id);
        // The search goes by id and player and not by the kind of live, so a record that reads
        // back without a character is answered as unknown.
        if (start.characterId == 0) throw Refusal.NotFound("live");
        if (reply is not null) return reply;

        LiveResult result = LiveResult.Of(told);
        MasterMusicDifficulty chart = Lives.CheckResult(call, start.musicDifficultyId, result);
        UserChallengeLivePlayStatus status = StatusOf(call, start.characterId);
        (status.liveStatus, status.playEndAt) = (nameof(LiveStatus.cleared), call.Now);
        // What was begun before the change of day takes nothing of the new one.
        if (GameDay.Of(status.playStartAt, call.Content.Lookup) == GameDay.Of(call.Now, call.Content.Lookup)) status.playCount++;
        // A live that ended without life can still use up a play and goes on to Reward; it only
        // misses this mission.
        if (result.Life > 0) call.Progress.Count(MasterNormalMission.CLEAR_SOLO_CHALLENGE);

        // This only leaves a function that stores the reply once it is handed one, so it can stand
        // before Reward has built it.
        LiveRecords.Close(call, id);
        return Reward(call, start, chart, result);
    }

    private static UserChallengeLiveClearResponse Reward(ApiCall call, UserChallengeLiveStartRequest start, MasterMusicDifficulty chart, LiveResult result)
    {
        // Empty places stay in as zeros, because LiveReward numbers the cards by their position.
        int[] places = PlacesOf(start);
        var team = new LiveTeam(places[0], places, start.musicVocalId, MasterPlayLevelScore.LIVE_TYPE_CHALLENGE_LIVE,
            MasterResourceBox.PURPOSE_CHALLENGE_LIVE_SCORE_RANK_REWARD_DETAIL);
        // Must come before the ladder climbs, which needs the score rank found here.
        LiveGain gain = new LiveReward(call, chart, result, team).Give();
        var ladder = new ChallengeLadder(call, start.characterId);
        // This best score belongs to the character across all songs. The reply's flag rests on it
        // and not on gain.IsHighScore, which comes from the song's record, and an equal score does
        // not set it.
        UserChallengeLiveHighScoreResult best = ladder.KeepScore(result.Score);
        return new UserChallengeLiveClearResponse
        {
            scoreRank = gain.Rank.ToString(),
            highScoreFlg = best.afterHighScore > best.beforeHighScore,
            fullComboFlg = gain.IsFullCombo,
            fullPerfectFlg = gain.IsFullPerfect,
            userExpResult = gain.User,
            deckCardExpResults = gain.Cards,
            unitExpResults = gain.Units,
            scoreRankRewards = gain.ScoreRewards,
            playerRankRewards = gain.RankRewards,
            musicAchievementRewards = gain.AchievementRewards,
            userChallengeLiveStageResult = ladder.Climb(gain.Rank),
            userChallengeLiveHighScoreResult = best,
        };
    }

    private static UserChallengeLivePlayStatus StatusOf(ApiCall call, int character) => Belongings.Own(
        ref call.Player.Data.userChallengeLivePlayStatuses, own => own.characterId == character, () => new UserChallengeLivePlayStatus(character));

    /// <summary>
    /// The order matters: index 0 is the leader and 1 to 4 are the supporters, as CheckDeck and
    /// Start expect. Zero stands for an empty place.
    /// </summary>
    private static int[] PlacesOf(UserChallengeLiveSoloDeck deck) =>
        [deck.leader ?? 0, deck.support1 ?? 0, deck.support2 ?? 0, deck.support3 ?? 0, deck.support4 ?? 0];

    private static int[] PlacesOf(UserChallengeLiveStartRequest start) =>
        [start.leader ?? 0, start.support1 ?? 0, start.support2 ?? 0, start.support3 ?? 0, start.support4 ?? 0];

    /// <summary>Each place takes a card of the character that the player owns. Those of the supporters open with the character's rank.</summary>
    private static void CheckDeck(ApiCall call, int character, int[] places)
    {
        CachedMaserDataAll tables = call.Content.Lookup;
        // Without the zeros, empty places neither fail the ownership check nor count as the same
        // card twice.
        int[] cards = [.. places.Where(card => card != 0)];
        bool IsFit(int card) => tables.cards!.GetValueOrDefault(card)?.characterId == character && call.Player.Data.userCards!.Any(own => own.cardId == card);
        if (!cards.All(IsFit)) throw Refusal.BadRequest("A card is not the player's, or not this character's");
        if (cards.Distinct().Count() < cards.Length) throw Refusal.BadRequest("A card has one place");

        // A character without a record counts as rank 1.
        int rank = call.Player.Data.userCharacters!.FirstOrDefault(own => own.characterId == character)?.characterRank ?? 1;
        List<MasterChallengeLiveDeck> slots = tables.challengeLiveDecks!.GetValueOrDefault(character, []);
        // Begins at 1 because the leader's place needs no rank. The supporter at place 2 uses the
        // slot at index 1.
        for (int place = 1; place < places.Length; place++)
        {
            if (places[place] == 0) continue;
            // A slot missing from the table leads to id 0, and a place for which no condition is
            // found is refused. A condition of level 5 refuses rank 4 and accepts rank 5.
            MasterReleaseCondition? condition = tables.releaseConditions!.GetValueOrDefault(slots.ElementAtOrDefault(place - 1)?.releaseConditionId ?? 0);
            if (condition is null || rank < condition.releaseConditionTypeLevel) throw Refusal.BadRequest("This place is not open yet");
        }
    }

    /// <summary>Either of two conditions opens a character.</summary>
    private static bool IsOpen(ApiCall call, int character) =>
        call.Content.Lookup.challengeLiveCharacters!.GetValueOrDefault(character) is { } row
        && call.Player.Data.userReleaseConditions!.Any(own => own.releaseConditionId == row.releaseConditionId || own.releaseConditionId == row.orReleaseConditionId);
}
