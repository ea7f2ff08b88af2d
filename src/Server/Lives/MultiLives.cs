/*
 * Runs a live that up to five players share. The room's master calls Open, which writes a record
 * for each member, joins the master and starts collecting the figures shown in the room. The
 * others call Join with their own chart and deck, and at the end each member calls Clear for
 * themselves. State lies in PartyRecords, one row per member, and in the figures of
 * call.Rooms.Parties, from which PartyResult puts together the scores of the others. A member must
 * have joined before they can clear.
 */
using System.Globalization;

namespace Velmo.Server;

/// <summary>Lives that the players of one room share.</summary>
internal static class MultiLives
{
    /// <summary>
    /// The seats are written out one by one in the replies here and in PartyResult, so this number
    /// cannot change alone.
    /// </summary>
    private const int MostMembers = 5;

    public static void AddTo(ApiRoutes routes)
    {
        routes.On(Endpoints.GetMultiLiveComboCutinAPI, DrawCutins);
        routes.On(Endpoints.PostMultiLiveAPI, Open);
        routes.On(Endpoints.PostUserMultiLiveAPI, Join);
        routes.On(Endpoints.PutUserMultiLiveClearAPI, Clear);
    }

    /// <summary>For each member the scenes that their cards play with those of the others.</summary>
    private static UserMultiIngameCutins DrawCutins(ApiCall call)
    {
        // Reads userId2 to userId5. NumberStyles.None allows digits only, so a missing number, a
        // sign, a space or an overflow all become 0, an empty seat.
        IEnumerable<long> others = Enumerable.Range(2, MostMembers - 1)
            .Select(number => long.TryParse(call.Query($"userId{number}"), NumberStyles.None, CultureInfo.InvariantCulture, out long id) ? id : 0);
        // The caller comes first and is therefore user1 in the reply. The array has five entries
        // even for a small party, which the fixed indexes into drawn rely on.
        long[] party = [call.Player.Id, .. others];
        List<MultiIngameCutin>[] drawn = PartyCutins.Draw(call, party);
        return new UserMultiIngameCutins
        {
            user1Cutins = drawn[0], user2Cutins = drawn[1], user3Cutins = drawn[2], user4Cutins = drawn[3], user5Cutins = drawn[4],
        };
    }

    /// <summary>The master of a room opens its live for all who are in it.</summary>
    private static MultiLiveResponse Open(ApiCall call, MultiLiveRequest party)
    {
        long[] members = [.. PartyResult.SeatsOf(party).Where(id => id != 0)];
        if (call.Rooms.Find(party.photonRoomName ?? "") is not { } room || room.MasterId != call.Player.Id) throw Refusal.NotFound("room of this player");
        // The caller must have a seat, nobody may have two, and all must be in the room. With
        // members 7, 7 and 9, two distinct ids are fewer than three seats, so the party is
        // refused; otherwise player 7 would get two rows for one live.
        if (!members.Contains(call.Player.Id) || members.Distinct().Count() < members.Length || members.Except(room.Tell("").Keys).Any())
            throw Refusal.BadRequest("Somebody of this party is not in the room");
        // Set before the party is stored, so the rows name the caller as master whatever the
        // request said.
        party.userId = call.Player.Id;
        // The master's request holds both the party and their own choices. Copying the latter into
        // the form that Join receives lets the same check and the same record serve everybody.
        var start = new UserMultiLiveRequest
        {
            photonRoomName = party.photonRoomName, privateFlg = party.privateFlg, multiLiveLobbyId = party.multiLiveLobbyId, musicId = party.musicId,
            deckId = party.deckId, musicDifficultyId = party.musicDifficultyId, musicVocalId = party.musicVocalId, boostCount = party.boostCount,
        };
        // Nothing has been written yet, so a master who is refused leaves no rows.
        CheckStart(call, start);
        string id = PartyRecords.Open(call.Ledger, party, members, call.Now);
        // Only updates a row, so it has to follow PartyRecords.Open, which inserts it.
        PartyRecords.Join(call.Ledger, id, call.Player.Id, start);
        // Gives the room fresh figures, replacing those of its last live, and comes last so that a
        // refused start does not disturb them.
        call.Rooms.Parties.Begin(id, room, call.Now);
        return new MultiLiveResponse { liveId = id };
    }

    private static UserMultiLiveResponse Join(ApiCall call, UserMultiLiveRequest start)
    {
        string id = call.Text("liveId");
        (MultiLiveRequest party, UserMultiLiveRequest? before, _) = PartyRecords.Find(call.Ledger, id, call.Player.Id);
        // A repeated join is answered but changes nothing: the chart, deck and boosts of the first
        // one stay. This also covers the master, whom Open has joined already.
        if (before is not null) return new UserMultiLiveResponse();
        // Only the song has to be the same; each member may choose another chart, vocal and deck.
        if (start.musicId != party.musicId) throw Refusal.BadRequest("The others sing another song");
        CheckStart(call, start);
        PartyRecords.Join(call.Ledger, id, call.Player.Id, start);
        return new UserMultiLiveResponse();
    }

    /// <summary>A song that only others have can be played in its first version, but nothing opens its locked chart.</summary>
    private static void CheckStart(ApiCall call, UserMultiLiveRequest start)
    {
        CachedMaserDataAll tables = call.Content.Lookup;
        if (call.Player.Data.userMusics!.Any(own => own.musicId == start.musicId)) Lives.CheckChart(call, start.musicId, start.musicDifficultyId, start.musicVocalId);
        else if (tables.musicDifficulties!.GetValueOrDefault(start.musicDifficultyId) is not { } chart || chart.musicId != start.musicId
            || chart.MusicDifficulty == MusicDifficulty.master) throw Refusal.NotFound("chart");
        if (!Decks.Find(call.Player.Data, start.deckId).Cards().Any()) throw Refusal.BadRequest("The deck is empty");
        // Only looks whether the boosts are there. They are spent in Reward, so a live that is
        // never cleared costs none.
        if (start.boostCount != 0 && Boosts.Find(call, start.boostCount) is null) throw Refusal.BadRequest("So many boosts are not there");
    }

    /// <summary>Counts the caller's own result. One that comes twice is answered as the first time and counts once.</summary>
    private static UserMultiLiveClearResponse Clear(ApiCall call, UserMultiLiveClearRequest told)
    {
        string id = call.Text("liveId");
        (MultiLiveRequest party, UserMultiLiveRequest? start, UserMultiLiveClearResponse? reply) = PartyRecords.Find(call.Ledger, id, call.Player.Id);
        if (reply is not null) return reply;
        // The row exists from Open on, but its start is empty until Join; without it there is no
        // chart to check against.
        if (start is null) throw Refusal.BadRequest("This player has not joined the live");

        // Takes the others' scores from their stored replies, or else from the room's figures, and
        // refuses when the caller's own result is missing.
        var result = new PartyResult(call, id, party, told);
        MasterMusicDifficulty chart = Lives.CheckResult(call, start.musicDifficultyId, result.Own);
        // The answer does not exist yet, so a callback stores its bytes later. It is set only
        // after the check, so a refused result is not kept. PartyResult reads this reply when
        // other members clear after the caller.
        call.KeepReply = answer => PartyRecords.Close(call.Ledger, id, call.Player.Id, answer);
        return Reward(call, start, chart, result);
    }

    private static UserMultiLiveClearResponse Reward(ApiCall call, UserMultiLiveRequest start, MasterMusicDifficulty chart, PartyResult result)
    {
        string type = start.privateFlg ? MasterPlayLevelScore.LIVE_TYPE_MULTI_PRIVATE : MasterPlayLevelScore.LIVE_TYPE_MULTI_OPEN;
        UserDeck deck = call.Player.Data.userDecks!.FirstOrDefault(own => own.deckId == start.deckId) ?? new() { deckId = start.deckId, name = "" };
        // Boosts are spent while the team is built, before LiveReward gives anything. A repeated
        // call does not get here, as Clear returns the stored reply first.
        var team = new LiveTeam(deck.leader, deck.Places(), start.musicVocalId, type, MasterResourceBox.PURPOSE_MULTI_SCORE_RANK_REWARD_DETAIL)
        {
            PlayType = UserMusicResult.MUSIC_PLAY_TYPE_MULTI, Boost = Boosts.Spend(call, start.boostCount), IsBest = result.IsBest, HasSuperFever = result.HasSuperFever,
        };

        // In company a song is cleared whenever it ends.
        LiveGain gain = new LiveReward(call, chart, result.Own with { Life = Math.Max(1, result.Own.Life) }, team).Give();
        // The difficulty of the caller's own chart, as a number, picks the box. Without a super
        // fever the parcel is an empty list, not null.
        UserResource[] parcel = result.HasSuperFever
            ? Boxes.Open(call.Content.Lookup, MasterResourceBox.PURPOSE_SUPER_FEVER_REWARD, (int)chart.MusicDifficulty) : [];
        call.Belongings.Give(parcel);
        call.Progress.Count(MasterNormalMission.PLAY_MULTI_LIVE);
        call.Progress.Count(MasterBeginnerMission.CLEAR_MULTI_LIVE);
        if (start.privateFlg) call.Progress.Count(MasterNormalMission.PLAY_PRIVATE_MULTI_LIVE);

        // Needs the gain, because the caller's own flags come from it. There are five entries,
        // with null for seats of which nothing is known.
        UserMultiLiveClearScoreResponse?[] scores = result.Scores(gain);
        // The party's rank rests on its total divided by all five seats, empty ones too: three
        // players with 1,000,000 together are ranked by 200,000.
        return new UserMultiLiveClearResponse
        {
            scoreRank = gain.Rank.ToString(),
            multiScoreRank = result.RankOf(start.musicId, type).ToString(),
            totalScore = result.Total,
            user1 = scores[0], user2 = scores[1], user3 = scores[2], user4 = scores[3], user5 = scores[4],
            userExpResult = gain.User,
            deckCardExpResults = gain.Cards,
            unitExpResults = gain.Units,
            userDeck = deck,
            scoreRankRewards = gain.ScoreRewards,
            superFeverRewards = parcel,
            playerRankRewards = gain.RankRewards,
            boost = gain.Boost,
        };
    }
}
