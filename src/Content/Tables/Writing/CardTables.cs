/*
 * Fills the card tables of a TableBook: cards with a power row for each level and parameter,
 * lesson prices, lesson rewards and the effects of skills. Write is the way in; it takes cards
 * from CardReader and clothes from CostumeTables, and hands each card to Create, which calls
 * Parameter and TrainingPrice. PowerOf is the common source for the power curve and for the
 * highest power that a card names. The rows for card rarities and skills must be in book.Data
 * before Write runs, since Create looks up the first and WriteSkills completes the second in
 * place.
 */
using Velmo.Content.Drawing;

namespace Velmo.Content;

/// <summary>The cards, from their pages: powers, what training costs and gives.</summary>
internal static class CardTables
{
    /// <summary>
    /// Lesson numbers its costs with one digit for the rank, so ranks must stay below 10.
    /// </summary>
    private const int MasterRanks = 5;

    /// <summary>The two materials that lessons take, and how many of one make the other.</summary>
    private const int HeartPiece = 15, SingingHeart = 16, PiecesOfAHeart = 20;

    /// <summary>Skills by rarity; attributes take turns.</summary>
    private static readonly int[][] Skills = [[1], [2, 5, 8], [3, 6, 9], [4, 7, 10]];

    public static void Write(TableBook book)
    {
        book.Data.cards = [.. CardReader.All.Select(card => Create(card, book))];
        // Four rarities with five ranks give 20 lessons: prices depend on rarity and rank, not on
        // the single card.
        book.Data.masterLessons =
        [
            .. from rarity in Enumerable.Range(1, 4) from rank in Enumerable.Range(1, MasterRanks) select Lesson(rarity, rank),
        ];
        // Clothes with master rank 0 are left out because CostumeTables ties them to the card
        // itself. The rows are numbered after the filter, so the numbers run from 1 without gaps.
        book.Data.masterLessonRewards =
        [
            .. (from card in CardReader.All
                from costume in CostumeTables.OfCard(card)
                where costume.MasterRank > 0
                select new MasterMasterLessonReward
                {
                    cardId = card.Id, masterRank = costume.MasterRank, seq = 1,
                    resourceBoxId = book.Boxes.Add(MasterResourceBox.PURPOSE_MASTER_LESSON_REWARD, new Amount(UserResource.RESOURCE_TYPE_COSTUME, costume.Costume)),
                }).Select((row, i) => { row.id = i + 1; return row; }),
        ];
        WriteSkills(book);
    }

    /// <summary>Power of the three parameters together, at level 1 and at the highest.</summary>
    private static (int First, int Last) PowerOf(int rarity) => rarity switch
    {
        1 => (2400, 6000),
        2 => (3300, 9900),
        3 => (4500, 17_400),
        _ => (5700, 26_400),
    };

    /// <summary>
    /// Joins a card's page with the row of its rarity, which sets how many levels it has and
    /// whether training has a price. The card's rarity must be from 1 to 4, because it picks an
    /// entry of Skills.
    /// </summary>
    private static MasterCard Create(Card card, TableBook book)
    {
        MasterCardRarity rarity = book.Need(
            book.Data.cardRarities!.FirstOrDefault(row => row.rarity == card.Rarity), "Tables/cardRarities.txt", $"rarity {card.Rarity}");
        // The larger limit counts, so a rarity whose trained limit is lower than its plain one
        // still gets rows for every level it can reach.
        int highest = Math.Max(rarity.maxLevel, rarity.trainingMaxLevel);
        // The place of the attribute in Card.Attributes steers both the skill and the third
        // training material, so changing the order there changes both.
        int attribute = Array.IndexOf(Card.Attributes, card.Attribute);
        // The remainder wraps around the list: for rarity 2, attributes 0 to 4 would get skills 2,
        // 5, 8, 2 and 5.
        int[] skills = Skills[card.Rarity - 1];
        // Applies to each of the three parameters, hence three times in maxPower: rarity 3 has 300
        // each, so 17,400 + 900 = 18,300.
        int bonus = card.Rarity >= 3 ? 100 * card.Rarity : 0;
        return new MasterCard
        {
            id = card.Id,
            seq = card.Id,
            characterId = card.Person.Id,
            rarity = card.Rarity,
            maxPower = PowerOf(card.Rarity).Last + (3 * bonus),
            specialTrainingPower1BonusFixed = bonus,
            specialTrainingPower2BonusFixed = bonus,
            specialTrainingPower3BonusFixed = bonus,
            attr = card.Attribute,
            supportUnit = card.Visits,
            skillId = skills[attribute % skills.Length],
            cardSkillName = card.SkillName,
            prefix = card.Title,
            assetbundleName = card.Name,
            gachaPhrase = card.Phrase,
            flavorText = PersonPage.Singers[card.Person.Id].Line("nature").Text,
            releaseAt = MusicTables.Published,
            cardParameters =
            [
                .. from level in Enumerable.Range(1, highest)
                   from parameter in Enum.GetValues<CardParameterType>()
                   select Parameter(card, level, highest, parameter),
            ],
            specialTrainingCosts = rarity.ValidSpecialTraining
                ? [.. TrainingPrice(card.Rarity, attribute).Select((cost, i) => new MasterSpecialTrainingCost { cardId = card.Id, seq = i + 1, cost = cost.ToResource() })]
                : [],
            masterLessonAchieveResources = [],
            masterCardExchangeResources = [],
        };
    }

    /// <summary>
    /// Gives one parameter at one level, as a share of the power that PowerOf states for the three
    /// together.
    /// </summary>
    private static MasterCardParameter Parameter(Card card, int level, int highest, CardParameterType parameter)
    {
        (int first, int last) = PowerOf(card.Rarity);
        // A straight line from first to last. Multiplying before the whole-number division keeps
        // the steps fine: rarity 1 at level 11 of 21 has 2400 + 3600 * 10 / 20 = 4200. The highest
        // level must be above 1, or the divisor is zero.
        int sum = first + ((last - first) * (level - 1) / (highest - 1));
        // Each person has a strong side: 36, 34 and 30 percent, beginning with another one.
        int share = (((int)parameter + card.Person.Id) % 3) switch { 0 => 36, 1 => 34, _ => 30 };
        // Power drops its fraction: a sum of 2400 splits into 864, 816 and 720. Numbers move on by
        // three per level to make room for the parameters, within a thousand for each card.
        return new MasterCardParameter
        {
            id = (card.Id * 1000) + (level * 3) + (int)parameter - 2, cardId = card.Id,
            cardLevel = level, cardParameterType = parameter.ToString(), power = sum * share / 100,
        };
    }

    /// <summary>Lives pay for three stars. Four take a Glow Heart's warmth and something of the card's own kind.</summary>
    private static Amount[] TrainingPrice(int rarity, int attribute) => rarity == 3
        ? [new("material", 1, 100), new("material", 2, 20)]
        : [new("material", 2, 40), new("material", 3, 5), new("material", 4 + attribute, 10)];

    /// <summary>Two copies of a card pay for its first lesson.</summary>
    private static MasterMasterLesson Lesson(int rarity, int rank)
    {
        // The switch binds more tightly than the multiplication, so the rank multiplies the amount
        // chosen by rarity: rarity 3 at rank 5 needs 5 * 60 = 300 pieces, or 15 hearts. Rarity 1
        // at rank 1 has 10 pieces, which divide to 0 hearts; Math.Max raises that to 1.
        int pieces = rank * rarity switch { 1 => 10, 2 => 20, 3 => 60, _ => 120 };
        int power = 50 * rarity;
        return new MasterMasterLesson
        {
            cardRarity = rarity, masterRank = rank, power1BonusFixed = power,
            power2BonusFixed = power, power3BonusFixed = power, characterRankExp = rarity,
            costs = [Cost(1, SingingHeart, Math.Max(1, pieces / PiecesOfAHeart)), Cost(2, HeartPiece, pieces)],
        };

        // Rarity, rank and place are the digits of the number: the second cost of rarity 3 at rank
        // 5 is 352.
        MasterLessonCost Cost(int place, int material, int quantity) => new()
        {
            id = (rarity * 100) + (rank * 10) + place, cardRarity = rarity, masterRank = rank, seq = place,
            resourceType = UserResource.RESOURCE_TYPE_MATERIAL, resourceId = material, quantity = quantity,
        };
    }

    /// <summary>
    /// Hangs the effects onto skill rows that already exist, instead of writing a table of their
    /// own.
    /// </summary>
    private static void WriteSkills(TableBook book)
    {
        SkillEffectPage[] pages = book.Read<SkillEffectPage>("skillEffects");
        // Seconds and values belong together one by one, so unequal lengths are reported with the
        // skill's number.
        foreach (SkillEffectPage page in pages.Where(page => page.seconds.Length != page.values.Length))
            book.Faults.Add("Tables/skillEffects.txt", $"skill {page.skill} has {page.seconds.Length} seconds for {page.values.Length} values");

        foreach (MasterSkill skill in book.Data.skills!)
        {
            // Effects are numbered by their place among all pages before the filter, so two skills
            // never share a number: a skill with the fourth and seventh page gets effects 4 and 7.
            // A skill without pages gets an empty list.
            skill.skillEffects =
            [
                .. pages.Select((page, i) => (Page: page, Id: i + 1)).Where(effect => effect.Page.skill == skill.id)
                    .Select(effect => effect.Page.ToEffect(effect.Id)),
            ];
        }
    }
}
