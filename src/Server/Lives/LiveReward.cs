namespace Velmo.Server;

/// <summary>Gives the player what one live has earned.</summary>
internal sealed class LiveReward(Player player, CachedMaserDataAll tables, MasterMusicDifficulty chart, LiveResult result, long now)
{
    /// <summary>Experience of a live on easy that reached rank D, for each rank above, and for each harder chart.</summary>
    private const int BaseExp = 100;
    private const int ExpOfARank = 25;
    private const int ExpOfADifficulty = 25;

    private readonly ScoreRankType rank = RankOf(tables, chart, result.Score);
    private readonly Progress progress = new(player, tables);
    private readonly MasterBoost boost =
        tables.boosts!.Values.FirstOrDefault(row => row.costBoost == 0) ?? new MasterBoost { expRate = 1, rewardRate = 1 };

    public UserLiveClearResponse Give(int deckId)
    {
        UserDeck deck = player.Data.userDecks!.FirstOrDefault(own => own.deckId == deckId) ?? new UserDeck { deckId = deckId, name = "" };
        int exp = (BaseExp + (ExpOfARank * (int)rank) + (ExpOfADifficulty * ((int)chart.MusicDifficulty - 1))) * Math.Max(1, boost.expRate);
        int box = MasterResourceBox.ScoreRankBox(chart.MusicDifficulty, rank);
        UserResource[] rewards =
        [
            .. Boxes.Open(tables, MasterResourceBox.PURPOSE_SCORE_RANK_REWARD_DETAIL, box)
                .Select(reward => reward.Times(Math.Max(1, boost.rewardRate))),
        ];
        Belongings.Give(player, rewards, now);

        var record = new MusicRecord(player, tables, chart, result, now);
        bool isHighScore = record.Keep();
        record.Achieve(rank);
        if (result.Life > 0 && chart.MusicDifficulty >= MusicDifficulty.expert)
            progress.Reach(ReleaseConditionType.music_difficulty_better_play, chart.musicId);
        CountCharacters(deck);
        UpdateExpResult userExp = RaisePlayer(exp);
        return new UserLiveClearResponse
        {
            score = result.Score,
            perfectCount = result.Perfect,
            greatCount = result.Great,
            goodCount = result.Good,
            badCount = result.Bad,
            missCount = result.Miss,
            maxCombo = result.MaxCombo,
            highScoreFlg = isHighScore,
            fullComboFlg = record.IsFullCombo,
            fullPerfectFlg = record.IsFullPerfect,
            userExpResult = userExp,
            deckCardExpResults = RaiseCards(deck, exp),
            unitExpResults = RaiseUnits(deck, exp),
            userDeck = deck,
            scoreRankRewards = rewards,
            playerRankRewards = RewardRanks(userExp),
            boost = boost,
        };
    }

    private static ScoreRankType RankOf(CachedMaserDataAll tables, MasterMusicDifficulty chart, int score)
    {
        var scores = tables.playLevelScores!.GetValueOrDefault(chart.playLevel);
        MasterPlayLevelScore? least = scores?.GetValueOrDefault(MasterPlayLevelScore.LIVE_TYPE_SOLO);
        if (least is null) return ScoreRankType.rank_d;
        return score >= least.s ? ScoreRankType.rank_s
            : score >= least.a ? ScoreRankType.rank_a
            : score >= least.b ? ScoreRankType.rank_b
            : score >= least.c ? ScoreRankType.rank_c
            : ScoreRankType.rank_d;
    }

    private UpdateExpResult RaisePlayer(int exp)
    {
        UserGamedata game = player.Gamedata;
        UpdateExpResult raised = new LevelCurve(tables, MasterLevel.LEVEL_TYPE_USER).Add(game.totalExp, exp);
        (game.totalExp, game.exp, game.rank) = (raised.afterTotalExp, raised.afterExp, raised.afterLevel);
        progress.Reach(ReleaseConditionType.user_rank, level: game.rank);
        return raised;
    }

    private UserResource[] RewardRanks(UpdateExpResult raised)
    {
        UserResource[] rewards =
        [
            .. tables.playerRankRewards!.Values
                .Where(reward => reward.playerRank > raised.beforeLevel && reward.playerRank <= raised.afterLevel)
                .OrderBy(reward => (reward.playerRank, reward.seq))
                .SelectMany(reward => Boxes.Open(tables, MasterResourceBox.PURPOSE_GIFT_DETAIL, reward.resourceBoxId)),
        ];
        Belongings.Give(player, rewards, now);
        return rewards;
    }

    private DeckCardUpdateExpResult[] RaiseCards(UserDeck deck, int exp)
    {
        var curve = new LevelCurve(tables, MasterLevel.LEVEL_TYPE_CARD);
        var results = new List<DeckCardUpdateExpResult>();
        int[] places = [deck.member1, deck.member2, deck.member3, deck.member4, deck.member5];
        for (int place = 0; place < places.Length; place++)
        {
            if (player.Data.userCards!.FirstOrDefault(own => own.cardId == places[place]) is not { } card) continue;
            UpdateExpResult raised = curve.Add(card.totalExp, exp, HighestLevel(card));
            (card.totalExp, card.exp, card.level) = (raised.afterTotalExp, raised.afterExp, raised.afterLevel);
            results.Add(new DeckCardUpdateExpResult { index = place + 1, expResult = raised });
        }

        return [.. results];
    }

    private int HighestLevel(UserCard card)
    {
        int kind = tables.cards!.GetValueOrDefault(card.cardId)?.rarity ?? 0;
        if (!tables.cardRarities!.TryGetValue(kind, out MasterCardRarity? rarity)) return int.MaxValue;
        bool isTrained = card.specialTrainingStatus == UserCard.SPECIAL_TRAINING_DONE;
        return isTrained ? Math.Max(rarity.maxLevel, rarity.trainingMaxLevel) : rarity.maxLevel;
    }

    /// <summary>Each card of the deck adds its share to its character's unit. Units without a card are told of, too.</summary>
    private UnitUpdateExpResult[] RaiseUnits(UserDeck deck, int exp)
    {
        var curve = new LevelCurve(tables, MasterLevel.LEVEL_TYPE_UNIT);
        string[] singers = [.. deck.Cards().Select(card => tables.gameCharacters!.GetValueOrDefault(CharacterOf(card))?.unit ?? "")];
        var results = new List<UnitUpdateExpResult>();
        foreach (UserUnit unit in player.Data.userUnits!)
        {
            UpdateExpResult raised = curve.Add(unit.totalExp, exp * singers.Count(name => name == unit.unit) / 5);
            (unit.totalExp, unit.exp, unit.rank) = (raised.afterTotalExp, raised.afterExp, raised.afterLevel);
            if (Enum.TryParse(unit.unit, out UnitType number)) progress.Reach(ReleaseConditionType.unit_rank, (int)number, unit.rank);
            results.Add(new UnitUpdateExpResult { unit = unit.unit, expResult = raised });
        }

        return [.. results];
    }

    private void CountCharacters(UserDeck deck)
    {
        int leader = CharacterOf(deck.leader);
        progress.Reach(ReleaseConditionType.character_live_usage_leader, leader, quantity: Count(leader, CharacterLiveUsageType.leader));
        foreach (int card in deck.Cards()) Count(CharacterOf(card), CharacterLiveUsageType.member);
    }

    /// <returns>How many lives the character has played in this role, with this one.</returns>
    private int Count(int character, CharacterLiveUsageType role)
    {
        UserDataAll data = player.Data;
        string name = role.ToString();
        UserCharacterLiveUsageCount? count = data.userCharacterLiveUsageCounts!.FirstOrDefault(own =>
            own.characterId == character && own.characterLiveUsageType == name);
        if (count is null)
        {
            count = new UserCharacterLiveUsageCount(character, role) { characterLiveUsageType = name };
            data.userCharacterLiveUsageCounts = [.. data.userCharacterLiveUsageCounts!, count];
        }

        return ++count.usageCount;
    }

    private int CharacterOf(int card) => tables.cards!.GetValueOrDefault(card)?.characterId ?? 0;
}
