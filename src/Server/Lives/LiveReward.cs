namespace Velmo.Server;

/// <summary>Gives the player what one live has earned.</summary>
internal sealed class LiveReward(Player player, CachedMaserDataAll tables, MasterMusicDifficulty chart, LiveResult result, long now)
{
    /// <summary>Experience and coins of a live that reached rank D, and for each rank above.</summary>
    private const int BaseExp = 100;
    private const int ExpOfARank = 25;
    private const int BaseCoins = 200;
    private const int CoinsOfARank = 200;

    private readonly ScoreRankType rank = RankOf(tables, chart, result.Score);
    private readonly MasterBoost boost =
        tables.boosts!.Values.FirstOrDefault(row => row.costBoost == 0) ?? new MasterBoost { expRate = 1, rewardRate = 1 };

    public UserLiveClearResponse Give(int deckId)
    {
        UserDeck deck = player.Data.userDecks!.FirstOrDefault(own => own.deckId == deckId) ?? new UserDeck { deckId = deckId, name = "" };
        int exp = (BaseExp + ExpOfARank * (int)rank) * Math.Max(1, boost.expRate);
        int amount = (BaseCoins + CoinsOfARank * (int)rank) * Math.Max(1, boost.rewardRate);
        UserResource coins = new(0, UserResource.RESOURCE_TYPE_COIN, 0, amount);
        Belongings.Give(player, [coins], now);

        var record = new MusicRecord(player, tables, chart, result, now);
        bool isHighScore = record.Keep();
        record.Achieve(rank);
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
            scoreRankRewards = [coins],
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

    /// <summary>Each card of the deck adds its share to its character's unit.</summary>
    private UnitUpdateExpResult[] RaiseUnits(UserDeck deck, int exp)
    {
        var curve = new LevelCurve(tables, MasterLevel.LEVEL_TYPE_UNIT);
        var shares = deck.Cards().Select(card => tables.cards!.GetValueOrDefault(card)?.characterId ?? 0)
            .Select(character => tables.gameCharacters!.GetValueOrDefault(character)?.unit ?? "")
            .CountBy(unit => unit);
        var results = new List<UnitUpdateExpResult>();
        foreach ((string name, int cards) in shares)
        {
            if (player.Data.userUnits!.FirstOrDefault(own => own.unit == name) is not { } unit) continue;
            UpdateExpResult raised = curve.Add(unit.totalExp, exp * cards / 5);
            (unit.totalExp, unit.exp, unit.rank) = (raised.afterTotalExp, raised.afterExp, raised.afterLevel);
            results.Add(new UnitUpdateExpResult { unit = name, expResult = raised });
        }

        return [.. results];
    }
}
