/*
 * Fixes the score rank and the boost of a finished live at construction, then pays and counts
 * everything in one pass through Give. Give opens the box of the score rank, has MusicRecord keep
 * the song's record, counts characters and live, and raises player, cards and units from the same
 * amount of experience. The steps change the player's data as they run, so Give must be called
 * once for each live.
 */
namespace Velmo.Server;

/// <summary>Gives the player what one live has earned, of whichever kind it was.</summary>
internal sealed class LiveReward(ApiCall call, MasterMusicDifficulty chart, LiveResult result, LiveTeam team)
{
    /// <summary>Experience of a live on easy that reached rank D, for each rank above, and for each harder chart.</summary>
    private const int BaseExp = 100;
    private const int ExpOfARank = 25;
    private const int ExpOfADifficulty = 25;

    /// <summary>For rank D, and for each rank above.</summary>
    private const int LivePoints = 40;

    private readonly Player player = call.Player;
    private readonly CachedMaserDataAll tables = call.Content.Lookup;
    private readonly Progress progress = call.Progress;
    private readonly Belongings belongings = call.Belongings;
    private readonly ScoreRankType rank = RankOf(call.Content.Lookup, chart.musicId, team.Type, result.Score);
    /// <summary>
    /// The team's own boost comes first, then the table's row that costs nothing, then plain rates
    /// of 1.
    /// </summary>
    private readonly MasterBoost boost = team.Boost ?? call.Content.Lookup.boosts!.Values.FirstOrDefault(row => row.costBoost == 0)
        ?? new MasterBoost { expRate = 1, rewardRate = 1, livePointRate = 1 };

    private bool IsCleared => result.Life > 0;

    public LiveGain Give()
    {
        // With a rank numbered 2, a difficulty numbered 4 and a rate of 5 this is (100 + 50 + 75)
        // * 5 = 1125. A rate below 1 counts as 1, so a boost cannot take the experience away.
        int exp = (BaseExp + (ExpOfARank * (int)rank) + (ExpOfADifficulty * ((int)chart.MusicDifficulty - 1))) * Math.Max(1, boost.expRate);
        int box = MasterResourceBox.ScoreRankBox(chart.MusicDifficulty, rank);
        UserResource[] rewards = [.. Boxes.Open(tables, team.Purpose, box).Select(reward => reward.Times(Math.Max(1, boost.rewardRate)))];
        belongings.Give(rewards);

        var record = new MusicRecord(call, chart, result, team);
        bool isHighScore = record.Keep();
        UserResource[] achievements = [.. record.Achieve(rank)];
        // Playing to the end without life left does not count here, though the rewards above are
        // given either way.
        if (IsCleared && chart.MusicDifficulty >= MusicDifficulty.expert)
            progress.Reach(ReleaseConditionType.music_difficulty_better_play, chart.musicId);
        CountCharacters();
        CountLive();
        // Must run before the rank rewards are worked out below, which need the levels before and
        // after.
        UpdateExpResult user = RaisePlayer(exp);
        if (IsCleared || user.afterLevel > user.beforeLevel) call.Town.MoveOn(); // A new rank may have opened a place, which waits for its people.
        return new LiveGain
        {
            Rank = rank,
            IsHighScore = isHighScore,
            IsFullCombo = record.IsFullCombo,
            IsFullPerfect = record.IsFullPerfect,
            User = user,
            Cards = RaiseCards(exp),
            Units = RaiseUnits(exp),
            ScoreRewards = rewards,
            RankRewards = RewardRanks(user),
            AchievementRewards = achievements,
            Boost = boost,
        };
    }

    /// <summary>
    /// A song or score table that is not found gives rank D instead of failing.
    /// </summary>
    public static ScoreRankType RankOf(CachedMaserDataAll tables, int song, string type, int score) =>
        tables.FindSongScore(tables.musicAlls!.GetValueOrDefault(song), type)?.RankOf(score) ?? ScoreRankType.rank_d;

    private UpdateExpResult RaisePlayer(int exp)
    {
        UserGamedata game = player.Gamedata;
        UpdateExpResult raised = new LevelCurve(tables, MasterLevel.LEVEL_TYPE_USER).Add(game.totalExp, exp);
        (game.totalExp, game.exp, game.rank) = (raised.afterTotalExp, raised.afterExp, raised.afterLevel);
        progress.Reach(ReleaseConditionType.user_rank, level: game.rank);
        progress.Raise(nameof(HonorMissionType.player_rank), game.rank);
        return raised;
    }

    private UserResource[] RewardRanks(UpdateExpResult raised)
    {
        // The old rank is left out and the new one included: rising from 4 to 6 pays for 5 and 6,
        // and no rise pays nothing. Rewards come in order of rank, then of seq.
        UserResource[] rewards =
        [
            .. tables.playerRankRewards!.Values
                .Where(reward => reward.playerRank > raised.beforeLevel && reward.playerRank <= raised.afterLevel)
                .OrderBy(reward => (reward.playerRank, reward.seq))
                .SelectMany(reward => Boxes.Open(tables, MasterResourceBox.PURPOSE_GIFT_DETAIL, reward.resourceBoxId)),
        ];
        belongings.Give(rewards);
        return rewards;
    }

    private DeckCardUpdateExpResult[] RaiseCards(int exp)
    {
        var results = new List<DeckCardUpdateExpResult>();
        for (int place = 0; place < team.Places.Length; place++)
        {
            // Empty places and cards the player does not own are passed over, but the index still
            // tells the position: with only the first and third places filled, the results carry 1
            // and 3.
            if (player.Data.userCards!.FirstOrDefault(own => own.cardId == team.Places[place]) is not { } card) continue;
            results.Add(new DeckCardUpdateExpResult { index = place + 1, expResult = CardLevels.Raise(call, card, exp) });
        }

        return [.. results];
    }

    /// <summary>Each card of the deck adds its share to its character's unit. Units without a card are told of, too.</summary>
    private UnitUpdateExpResult[] RaiseUnits(int exp)
    {
        // Holds one entry for each card, so a unit with several cards in the deck appears as
        // often.
        string[] singers = [.. team.Cards.Select(card => tables.gameCharacters!.GetValueOrDefault(CharacterOf(card))?.unit ?? "")];
        // Multiplied before the whole division, which loses less: 128 experience and 3 cards give
        // 384 / 5 = 76, where dividing first would give 75.
        return [.. player.Data.userUnits!.Select(unit => UnitRanks.Raise(call, unit, exp * singers.Count(name => name == unit.unit) / 5))];
    }

    private void CountCharacters()
    {
        int leader = CharacterOf(team.Leader);
        // Count also raises the stored number, so although it stands as an argument it must run
        // just once for each live.
        progress.Reach(ReleaseConditionType.character_live_usage_leader, leader, quantity: Count(leader, CharacterLiveUsageType.leader));
        // The usage count goes up for each card, the mission below once for each character: five
        // cards of one character add 5 to the first and 1 to the second.
        foreach (int card in team.Cards) Count(CharacterOf(card), CharacterLiveUsageType.member);
        foreach (int character in team.Cards.Select(CharacterOf).Distinct()) progress.Count(MasterCharacterMission.PLAY_LIVE, character);
        if (IsCleared) progress.Count(MasterCharacterMission.LIVE_CLEAR, leader);
    }

    private void CountLive()
    {
        if (IsCleared) progress.Count(nameof(HonorMissionType.clear_live));
        // The first vocal in the table's order is taken as the song's usual one; playing with
        // another counts for the mission.
        MasterMusicVocal? first = tables.musicVocals!.Values.FirstOrDefault(vocal => vocal.musicId == chart.musicId);
        if (first?.id != team.Vocal) progress.Count(MasterNormalMission.PLAY_LIVE_ANOTHER_VOCAL);
        // A rank numbered 3 with a rate of 2 gives 40 * 4 * 2 = 320 points, whether or not the
        // live was cleared.
        progress.AddLivePoints(LivePoints * (1 + (int)rank) * Math.Max(1, boost.livePointRate), call.Now);
    }

    /// <returns>How many lives the character has played in this role, with this one.</returns>
    private int Count(int character, CharacterLiveUsageType role)
    {
        string name = role.ToString();
        UserCharacterLiveUsageCount count = Belongings.Own(
            ref player.Data.userCharacterLiveUsageCounts,
            own => own.characterId == character && own.characterLiveUsageType == name,
            () => new UserCharacterLiveUsageCount(character, role) { characterLiveUsageType = name });
        return ++count.usageCount;
    }

    /// <summary>
    /// An unknown card gives character 0.
    /// </summary>
    private int CharacterOf(int card) => tables.cards!.GetValueOrDefault(card)?.characterId ?? 0;
}
