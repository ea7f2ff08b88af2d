using Velmo.Content.Charts;
using Velmo.Content.Drawing;

namespace Velmo.Content;

/// <summary>Long tables of levels, ranks and scores.</summary>
internal static class LevelTables
{
    private const int HighestRank = 50, HighestRankOfUnits = 20;

    /// <summary>What a note is worth in a party, with praises, the skills of all five and the fever: tenths of what it is worth alone.</summary>
    private const int Company = 18;

    private static readonly string[] LiveTypes =
    [
        MasterPlayLevelScore.LIVE_TYPE_SOLO, MasterPlayLevelScore.LIVE_TYPE_MULTI_OPEN, MasterPlayLevelScore.LIVE_TYPE_MULTI_PRIVATE,
        MasterPlayLevelScore.LIVE_TYPE_CHALLENGE_LIVE,
    ];

    /// <summary>Company pays: lives with others hand out a fifth more.</summary>
    private static readonly (string Purpose, int Tenths)[] ScoreRankPurposes =
    [
        (MasterResourceBox.PURPOSE_SCORE_RANK_REWARD_DETAIL, 10), (MasterResourceBox.PURPOSE_CHALLENGE_LIVE_SCORE_RANK_REWARD_DETAIL, 10),
        (MasterResourceBox.PURPOSE_MULTI_SCORE_RANK_REWARD_DETAIL, 12),
    ];

    public static void Write(TableBook book)
    {
        book.Data.levels = [.. Curves().SelectMany(curve => Levels(curve.Type, curve.Highest, curve.TotalExp))];
        for (int i = 0; i < book.Data.levels.Length; i++) book.Data.levels[i].id = i + 1;
        book.Data.ingameCombos = [.. Combos()];
        book.Data.ingamePlayLevels =
        [
            .. Enumerable.Range(5, 27)
                .Select(level => new MasterIngamePlayLevels { playLevel = level, scoreCoefficient = 1 + ((level - 5) * 0.005f) }),
        ];
        book.Data.playLevelScores = [.. Scores(book)];
        book.Data.characterRanks =
        [
            .. from person in TraitsReader.All.Values.OrderBy(person => person.Id)
               from rank in Enumerable.Range(1, HighestRank)
               select Rank(person.Id, rank, book),
        ];
        FillScoreRankBoxes(book);
    }

    /// <summary>
    /// What lives hand out: more for each rank, and for harder charts. Free and challenge lives give the same. Some 25 good ones bring the first
    /// card of three stars to its training.
    /// </summary>
    private static void FillScoreRankBoxes(TableBook book)
    {
        foreach (ChartLimits limits in ChartLimits.All)
            foreach (ScoreRankType rank in Enum.GetValues<ScoreRankType>())
            {
                int hard = (int)limits.Difficulty, good = (int)rank;
                List<Amount> gifts = [new("coin", 0, 50 * (good + 1) * (hard + 3))];
                if (rank >= ScoreRankType.rank_c) gifts.Add(new("practice_ticket", 1, good + ((hard + 1) / 2)));
                if (rank >= ScoreRankType.rank_b) gifts.Add(new("material", 1, good + hard - 1));
                if (rank >= ScoreRankType.rank_a) gifts.AddRange([new("material", 2, good - 2), new("material", 9, hard)]);
                foreach ((string purpose, int tenths) in ScoreRankPurposes)
                {
                    Amount[] scaled = [.. gifts.Select(gift => gift with { Quantity = ((gift.Quantity * tenths) + 9) / 10 })];
                    book.Boxes.Put(purpose, MasterResourceBox.ScoreRankBox(limits.Difficulty, rank), scaled);
                }
            }

        // Nobody gets there alone.
        foreach (ChartLimits limits in ChartLimits.All)
            book.Boxes.Put(MasterResourceBox.PURPOSE_SUPER_FEVER_REWARD, (int)limits.Difficulty, new("jewel", 0, 5), new("material", 9, 1 + (int)limits.Difficulty));
    }

    private static IEnumerable<(string Type, int Highest, Func<int, int> TotalExp)> Curves()
    {
        yield return (MasterLevel.LEVEL_TYPE_CARD, 60, level => (10 * level * level) + (40 * level));
        yield return (MasterLevel.LEVEL_TYPE_CARD_SKILL_1, 4, level => 50 * level * (level + 1));
        yield return (MasterLevel.LEVEL_TYPE_CARD_SKILL_2, 4, level => 100 * level * (level + 1));
        yield return (MasterLevel.LEVEL_TYPE_CARD_SKILL_3, 4, level => 250 * level * (level + 1));
        yield return (MasterLevel.LEVEL_TYPE_CARD_SKILL_4, 4, level => 500 * level * (level + 1));
        yield return (MasterLevel.LEVEL_TYPE_USER, 200, level => (130 * level) + (18 * level * level));
        yield return (MasterLevel.LEVEL_TYPE_UNIT, HighestRankOfUnits, level => (100 * level) + (15 * level * level));
        yield return (MasterLevel.LEVEL_TYPE_CHARACTER, HighestRank, level => (5 * level) + (level * level / 2));
    }

    /// <param name="totalExp">Experience after so many steps up from level 1.</param>
    private static IEnumerable<MasterLevel> Levels(string type, int highest, Func<int, int> totalExp) =>
        Enumerable.Range(1, highest)
            .Select(level => new MasterLevel { levelType = type, level = level, totalExp = level == 1 ? 0 : totalExp(level - 1) });

    /// <summary>One percent more for every hundred notes without a slip, up to ten.</summary>
    private static IEnumerable<MasterIngameCombos> Combos()
    {
        for (int i = 0; i <= 10; i++)
        {
            yield return new MasterIngameCombos
            {
                id = i + 1,
                fromCount = i == 0 ? 0 : (i * 100) + 1,
                toCount = i == 10 ? 99_999 : (i + 1) * 100,
                scoreCoefficient = 1 + (i / 100f),
            };
        }
    }

    /// <summary>
    /// The same for all levels, so that the team of the first evening gets an S when every note is perfect. One of them alone gets it in a
    /// challenge live. A party gets more out of each note.
    /// </summary>
    private static IEnumerable<MasterPlayLevelScore> Scores(TableBook book)
    {
        int power = 0, leader = 0;
        for (int i = 1; i <= 5; i++)
        {
            string key = $"default_deck_member_{i}";
            string? card = book.Need(book.Data.configs!.FirstOrDefault(row => row.configKey == key), "Tables/configs.txt", key).value;
            MasterCard member = book.Need(book.Data.cards!.FirstOrDefault(row => $"{row.id}" == card), $"Tables/configs.txt, {key}", $"card {card}");
            int strength = member.cardParameters!.Where(row => row.cardLevel == 1).Sum(row => row.power);
            power += strength;
            if (i == 1) leader = strength;
        }

        // A live shares out four points for each point of power.
        return from level in Enumerable.Range(5, 27)
               from type in LiveTypes
               let tenths = type is MasterPlayLevelScore.LIVE_TYPE_MULTI_OPEN or MasterPlayLevelScore.LIVE_TYPE_MULTI_PRIVATE ? Company : 10
               let all = 4 * (type == MasterPlayLevelScore.LIVE_TYPE_CHALLENGE_LIVE ? leader : power) * tenths / 10
               select new MasterPlayLevelScore
               {
                   liveType = type, playLevel = level, s = Round(all * 95), a = Round(all * 70), b = Round(all * 45), c = Round(all * 20),
               };

        static int Round(int hundredths) => hundredths / 10_000 * 100;
    }

    private static MasterCharacterRank Rank(int character, int rank, TableBook book)
    {
        float rate = Math.Min(rank, 50) / 10f;
        Amount gift = rank == 3 || rank % 5 == 0 ? new Amount("jewel", 0, 50) : new Amount("coin", 0, 1000);
        return new MasterCharacterRank
        {
            id = (character * 100) + rank, characterId = character, characterRank = rank,
            power1BonusRate = rate, power2BonusRate = rate, power3BonusRate = rate,
            rewardResourceBoxIds = rank == 1 ? [] : [book.Boxes.Add(MasterResourceBox.PURPOSE_CHARACTER_RANK_REWARD, gift)],
            characterRankAchieveResources = [],
        };
    }
}
