/*
 * Handles a solo live from start to end. Start checks the song and deck and has LiveRecords keep
 * the request; the id it gets back is what the client later sends as liveId. Clear reads that
 * request again, checks the result against the chart, closes the record and turns the result into
 * rewards through LiveReward. Continue takes jewels in between, as long as no reply is stored.
 * CheckChart, CheckResult and Continue are open to other kinds of live, and MultiLives uses the
 * first two.
 */
namespace Velmo.Server;

/// <summary>Lives that a player plays alone.</summary>
internal static class Lives
{
    public static void AddTo(ApiRoutes routes)
    {
        routes.On(Endpoints.PostUserLiveAPI, Start);
        // Both clear endpoints bring their own kind of body; LiveResult.Of puts them into one
        // shape, so trial lives are checked and rewarded by the same Clear.
        routes.On(Endpoints.PutUserLiveClearAPI, (call, result) => Clear(call, LiveResult.Of(result)));
        routes.On(Endpoints.PutUserLiveClearTrialAPI, (call, result) => Clear(call, LiveResult.Of(result)));
        // These are the types in which Clear reads the record too; the two places must agree, or
        // the stored live cannot be read back.
        routes.OnPaying(Endpoints.PostUserLiveContinueAPI, call => Continue<UserLiveRequest, UserLiveClearResponse>(call));
    }

    private static UserLive Start(ApiCall call, UserLiveRequest request)
    {
        CheckChart(call, request.musicId, request.musicDifficultyId, request.musicVocalId);
        int[] cards = [.. Decks.Find(call.Player.Data, request.deckId).Cards()];
        // Comes before LiveRecords.Add, so a refused start leaves no record behind.
        if (cards.Length == 0) throw Refusal.BadRequest("The deck is empty");

        return new UserLive
        {
            updatedResources = new UpdatedResources { userAreas = [], userShops = [] },
            userLiveId = LiveRecords.Add(call, request),
            skills = LiveDraw.Skills(cards),
            comboCutins = LiveDraw.Cutins(cards, call.Content.Lookup),
        };
    }

    /// <summary>Refuses what the player cannot play.</summary>
    public static void CheckChart(ApiCall call, int musicId, int chartId, int vocalId)
    {
        UserMusic music = call.Player.Data.userMusics!.FirstOrDefault(own => own.musicId == musicId) ?? throw Refusal.NotFound("song");
        if (music.userMusicVocals!.All(vocal => vocal.vocalId != vocalId)) throw Refusal.NotFound("vocal");
        MasterMusicDifficulty? chart = call.Content.Lookup.musicDifficulties!.GetValueOrDefault(chartId);
        // A chart that is not in the tables gives null here, which differs from any musicId, so it
        // is refused before IsOpen would touch it. A chart of another song is refused the same
        // way.
        if (chart?.musicId != musicId || !IsOpen(music, chart)) throw Refusal.NotFound("chart");
    }

    /// <summary>Refuses a result that the chart does not allow.</summary>
    public static MasterMusicDifficulty CheckResult(ApiCall call, int chartId, LiveResult result)
    {
        MasterMusicDifficulty chart = call.Content.Lookup.musicDifficulties!.GetValueOrDefault(chartId) ?? throw Refusal.NotFound("chart");
        // The note count and the ceiling from ScoreLimit are the bounds. That ceiling is positive
        // infinity when the cards in the tables have no power.
        return result.IsPossible(chart.noteCount, ScoreLimit.Of(call.Content.Lookup, chart)) ? chart : throw Refusal.BadRequest("Nobody can play this chart like that");
    }

    /// <summary>A result that comes twice is answered as the first time and counts once.</summary>
    private static UserLiveClearResponse Clear(ApiCall call, LiveResult result)
    {
        string id = call.Text("liveId");
        (UserLiveRequest start, UserLiveClearResponse? reply) = LiveRecords.Find<UserLiveRequest, UserLiveClearResponse>(call, id);
        // A stored request with deck 0 is taken as no live at all, and this is settled before any
        // reply is looked at.
        if (start.deckId == 0) throw Refusal.NotFound("live");
        if (reply is not null) return reply;

        // Throws before Close is reached, so a refused result leaves the live open and gives
        // nothing.
        MasterMusicDifficulty chart = CheckResult(call, start.musicDifficultyId, result);
        LiveRecords.Close(call, id);
        return Reward(call, start, chart, result);
    }

    private static UserLiveClearResponse Reward(ApiCall call, UserLiveRequest start, MasterMusicDifficulty chart, LiveResult result)
    {
        // The deck is read as it is now, not as it was at the start. If it has gone since, an
        // empty one with the same id takes its place, so the team and the reply still have a deck.
        UserDeck deck = call.Player.Data.userDecks!.FirstOrDefault(own => own.deckId == start.deckId) ?? new() { deckId = start.deckId, name = "" };
        // PlayType keeps its solo default, and without a boost or IsBest nothing of a party is
        // counted in MusicRecord.
        var team = new LiveTeam(deck.leader, deck.Places(), start.musicVocalId, MasterPlayLevelScore.LIVE_TYPE_SOLO,
            MasterResourceBox.PURPOSE_SCORE_RANK_REWARD_DETAIL);
        LiveGain gain = new LiveReward(call, chart, result, team).Give();
        return new UserLiveClearResponse
        {
            score = result.Score,
            perfectCount = result.Perfect,
            greatCount = result.Great,
            goodCount = result.Good,
            badCount = result.Bad,
            missCount = result.Miss,
            maxCombo = result.MaxCombo,
            highScoreFlg = gain.IsHighScore,
            fullComboFlg = gain.IsFullCombo,
            fullPerfectFlg = gain.IsFullPerfect,
            userExpResult = gain.User,
            deckCardExpResults = gain.Cards,
            unitExpResults = gain.Units,
            userDeck = deck,
            scoreRankRewards = gain.ScoreRewards,
            playerRankRewards = gain.RankRewards,
            boost = gain.Boost,
        };
    }

    /// <summary>May happen several times in a live, and costs each time.</summary>
    public static SuiteUserCommonResponse Continue<TStart, TReply>(ApiCall call)
        where TReply : class
    {
        (_, TReply? end) = LiveRecords.Find<TStart, TReply>(call, call.Text("liveId"));
        // A stored reply means the live was cleared. Refusing here, before Pay, keeps a finished
        // live from costing jewels.
        if (end is not null) throw Refusal.BadRequest("This live is over");
        int cost = Config.Number(call.Content.Lookup, MasterConfig.CONTINUE_COST);
        call.Belongings.Pay([new UserResource(0, UserResource.RESOURCE_TYPE_JEWEL, 0, cost)]);
        return new SuiteUserCommonResponse();
    }

    /// <summary>
    /// A chart without a status row counts as closed. The status is compared as text with the name
    /// of the enum member, so renaming that member would close every chart.
    /// </summary>
    private static bool IsOpen(UserMusic music, MasterMusicDifficulty chart) => music.userMusicDifficultyStatuses!.Any(own =>
        own.musicDifficulty == chart.musicDifficulty && own.musicDifficultyStatus == nameof(MusicDifficultyStatus.available));
}
