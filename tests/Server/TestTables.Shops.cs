/*
 * Adds growth of cards, draws, exchanges, shops and boost to the tables that Create has begun.
 * AddShops extends the lists that Create filled and sets the others outright, while the small
 * helpers below it build one row each. Rows refer to each other by number: a price or offer names
 * a resource box, which is told apart by its purpose and id together, and the box names the thing
 * it gives. Several offers are there to be refused, being over, locked, limited or too dear, so a
 * changed number can turn such a case into another.
 */
namespace Velmo.Server.Tests;

/// <summary>What cards grow by, and where they come from. Everything can be had for coins and jewels, which a new player owns.</summary>
internal static partial class TestTables
{
    /// <summary>The only card of a draw: three stars.</summary>
    public const int DrawnCard = 31, RareCard = 32;

    /// <summary>One that is over, one that gives a single card, one that earned jewels don't pay.</summary>
    public const int ClosedDraw = 4, LimitedDraw = 5, PaidDraw = 6;

    /// <summary>
    /// Needs cards, cardRarities, levels, configs and resourceBoxes to be filled already, since
    /// spreading a null list throws.
    /// </summary>
    private static void AddShops(MaserDataAll tables)
    {
        // Both new cards have three stars and belong to character 1, but only DrawnCard has a
        // training cost, 40 coins, and a reward for its first master rank, stamp 5.
        tables.cards =
        [
            .. tables.cards!,
            new MasterCard { id = RareCard, characterId = 1, rarity = 3 },
            new MasterCard
            {
                id = DrawnCard, characterId = 1, rarity = 3, specialTrainingCosts = [new() { cardId = DrawnCard, cost = Coins(40) }],
                masterLessonAchieveResources = [new() { cardId = DrawnCard, masterRank = 1, resources = [Thing(UserResource.RESOURCE_TYPE_STAMP, 5)] }],
            },
        ];
        tables.cardRarities = [.. tables.cardRarities!, new MasterCardRarity { rarity = 3, maxLevel = 2, trainingMaxLevel = 3, maxSkillLevel = 2 }];
        // Skill level 2 begins at 150 exp. A skill ticket brings 100, so one falls short and two
        // are enough; the material below brings 60, so it takes three.
        tables.levels = [.. tables.levels!, .. ((int[])[1, 2]).Select(level => Level(MasterLevel.LEVEL_TYPE_CARD_SKILL_3, level))];
        tables.practiceTickets = [new MasterPracticeTicket { id = 1, exp = 100 }];
        tables.skillPracticeTickets = [new MasterSkillPracticeTicket { id = 1, exp = 100 }];
        tables.cardSkillCosts = [new MasterCardSkillCost { id = 1, materialId = 9, exp = 60 }];
        // Costume 11 is the head that Create makes.
        tables.cardCostume3ds = [new MasterCardCostume3D { cardId = DrawnCard, costume3dId = 11 }];
        tables.facilities = [new MasterFacility { id = 1, facilityType = MasterFacility.FACILITY_TYPE_SKILL_PRACTICE, releaseConditionId = 1 }];
        tables.cardExchangeResources = [new MasterCardExchangeResource { cardRarity = 3, resourceBoxId = 1 }];
        tables.masterLessons =
        [
            new MasterMasterLesson
            {
                // The costs hold rows of two ranks, and only the first fits this lesson's rank 1.
                // The right price is thus 30 coins; adding up the whole list would give 31. The 15
                // exp are just what character level 2 asks for.
                cardRarity = 3, masterRank = 1, characterRankExp = 15,
                costs =
                [
                    new MasterLessonCost { id = 7, masterRank = 1, resourceType = UserResource.RESOURCE_TYPE_COIN, quantity = 30 },
                    new MasterLessonCost { id = 8, masterRank = 2, resourceType = UserResource.RESOURCE_TYPE_COIN, quantity = 1 },
                ],
            },
        ];
        tables.materialExchanges = [Exchange(1, "weekly", 3), Exchange(2, "none", 0), Exchange(3, "none", 0), Exchange(4, "none", 0)];
        // Raises the last price from 10 coins to a million, for an exchange that can't be paid. It
        // goes by position, so a row added at the end would take this over.
        tables.materialExchanges[^1].costs![0].quantity = 1_000_000;
        tables.gachas =
        [
            Gacha(1, "normal", "normal", 10), Gacha(2, "beginner", "over_rarity_4_once", 1), Gacha(3, "normal", "once_a_day", 1),
            Gacha(ClosedDraw, "normal", "normal", 1), Gacha(LimitedDraw, "normal", "normal", 1), Gacha(PaidDraw, "normal", "normal", 1),
        ];
        // Only this draw has two cards. By weight RareCard comes once in 1,000,001 times, so a
        // test can count on DrawnCard, yet there is a second card to be found. Neither has four
        // stars, though the draw's behavior names that rarity.
        tables.gachas[1].gachaDetails = [new() { gachaId = 2, cardId = DrawnCard, weight = 1_000_000 }, new() { gachaId = 2, cardId = RareCard, weight = 1 }];
        // These lines find a draw at its id minus one, so the list above must stay in order of id
        // without gaps: ClosedDraw is 4 and stands at index 3.
        tables.gachas[ClosedDraw - 1].endAt = 1;
        tables.gachas[LimitedDraw - 1].gachaBehaviors![0].spinLimit = 1;
        tables.gachas[PaidDraw - 1].gachaBehaviors![0].costResourceType = UserResource.RESOURCE_TYPE_PAID_JEWEL;
        // CeilingOffer names this item's id, 4, in its price, so the two must change together.
        tables.gachaCeilItems = [new MasterGachaCeilItem { id = 4, gachaId = 1, convertStartAt = long.MaxValue }];
        tables.gachaCeilExchangeSummaries =
        [
            new MasterGachaCeilExchangeSummary
            {
                // The open summary has one cheap offer and one at 500. The other summary ended at
                // 1, so its offer 8 fails by time although it costs only 1.
                id = 1, gachaId = 1, endAt = long.MaxValue,
                gachaCeilExchanges = [CeilingOffer(6, 5), CeilingOffer(7, 500)],
            },
            new MasterGachaCeilExchangeSummary { id = 2, gachaId = 1, endAt = 1, gachaCeilExchanges = [CeilingOffer(8, 1)] },
        ];
        tables.shops = [new MasterShop { id = 1 }, new MasterShop { id = 2 }];
        tables.areaItems = [.. ((int[])[1, 2, 3, 4, 5]).Select(static id => new MasterAreaItem { id = id, areaId = 1 })];
        // Items 1 to 3 sell area item 5 at levels 1 to 3, for 100, 200 and 300 coins. Of the next
        // three each has one obstacle: 4 is locked by condition 2, 5 is over, 6 costs a million.
        // Their boxes, 12 to 14, hold area items 2 to 4, so none of them is mixed up with item 5.
        // Item 8 gives a stamp instead of an area item, and item 7 stands in the second shop.
        tables.shopItems =
        [
            .. ((int[])[1, 2, 3]).Select(level =>
                new MasterShopItem { id = level, shopId = 1, releaseConditionId = 1, resourceBoxId = level, costs = [new() { cost = Coins(100 * level) }] }),
            new MasterShopItem { id = 4, shopId = 1, releaseConditionId = 2, resourceBoxId = 12, costs = [new() { cost = Coins(1) }] },
            new MasterShopItem { id = 5, shopId = 1, releaseConditionId = 1, resourceBoxId = 13, endAt = 1, costs = [new() { cost = Coins(1) }] },
            new MasterShopItem { id = 6, shopId = 1, releaseConditionId = 1, resourceBoxId = 14, costs = [new() { cost = Coins(1_000_000) }] },
            new MasterShopItem { id = 8, shopId = 1, releaseConditionId = 1, resourceBoxId = 4, costs = [new() { cost = Coins(1) }] },
            new MasterShopItem { id = 7, shopId = 2, releaseConditionId = 1, resourceBoxId = 1, costs = [new() { cost = Coins(1) }] },
        ];
        tables.boostItems = [new MasterBoostItem { id = 1, recoveryValue = 5 }];
        tables.jewelBehaviors = [new MasterJewelBehavior { id = 1, jewelBehaviorType = MasterJewelBehavior.BOOST_RECOVERY, jewelBehaviorTypeQuantity = 5, amount = 50 }];
        tables.configs =
        [
            .. tables.configs!, Config(MasterConfig.BOOST_MAX_COUNT, "18"), Config(MasterConfig.BOOST_RECOVERY_MAX_COUNT, "10"),
            Config(MasterConfig.BOOST_RECOVERY_SECOND, "1800"),
        ];
        // Ids repeat across purposes, so a new box needs an id that is free only within its own
        // purpose. Shop items use 1 to 4 and 12 to 14.
        tables.resourceBoxes =
        [
            .. tables.resourceBoxes!,
            Box(MasterResourceBox.PURPOSE_MATERIAL_EXCHANGE, UserResource.RESOURCE_TYPE_PRACTICE_TICKET, 1),
            Box(MasterResourceBox.PURPOSE_MATERIAL_EXCHANGE, UserResource.RESOURCE_TYPE_MATERIAL, 1, id: 2, resource: 9),
            Box(MasterResourceBox.PURPOSE_MATERIAL_EXCHANGE, UserResource.RESOURCE_TYPE_SKILL_PRACTICE_TICKET, 1, id: 3),
            Box(MasterResourceBox.PURPOSE_GACHA_CEIL_EXCHANGE, UserResource.RESOURCE_TYPE_CARD, 1, resource: DrawnCard),
            Box(MasterResourceBox.PURPOSE_CARD_EXCHANGE_RESOURCE, UserResource.RESOURCE_TYPE_MATERIAL, 2),
            Box(MasterResourceBox.PURPOSE_SHOP_ITEM, UserResource.RESOURCE_TYPE_STAMP, 1, id: 4),
            .. ((int[])[1, 2, 3]).Select(static level => ThingOfTheTown(level, 5, level)),
            .. ((int[])[2, 3, 4]).Select(static thing => ThingOfTheTown(10 + thing, thing, 1)),
        ];
    }

    /// <summary>
    /// Stands beside Box because an area item also needs a level. For example, (2, 5, 2) makes box
    /// 2 give area item 5 at level 2, and (12, 2, 1) makes box 12 give area item 2 at level 1.
    /// </summary>
    private static MasterResourceBox ThingOfTheTown(int box, int thing, int level) => new()
    {
        resourceBoxPurpose = MasterResourceBox.PURPOSE_SHOP_ITEM, id = box,
        details = [new() { resourceType = UserResource.RESOURCE_TYPE_AREAITEM, resourceId = thing, resourceLevel = level, resourceQuantity = 1 }],
    };

    private static UserResource Coins(int amount) => new(0, UserResource.RESOURCE_TYPE_COIN, 0, amount);

    private static UserResource Thing(string type, int id) => new(id, type, 0, 1);

    /// <summary>
    /// Each offer can be taken once and gives box 1 of the ceiling purpose, a DrawnCard. Offers
    /// differ only in id and price.
    /// </summary>
    private static MasterGachaCeilExchange CeilingOffer(int id, int price) =>
        new() { id = id, exchangeLimit = 1, resourceBoxId = 1, gachaCeilExchangeCost = new() { gachaCeilItemId = 4, quantity = price } };

    private static MasterConfig Config(string key, string value) => new() { configKey = key, value = value };

    /// <summary>
    /// The id serves as the box's id too, so exchange 2 gives box 2, one of material 9. The single
    /// cost row is what AddShops changes for the dear one.
    /// </summary>
    private static MasterMaterialExchange Exchange(int id, string cycle, int limit) => new()
    {
        id = id, refreshCycle = cycle, exchangeLimit = limit, resourceBoxId = id, costs = [new() { resourceType = UserResource.RESOURCE_TYPE_COIN, quantity = 10 }],
    };

    /// <summary>
    /// Type and way must be names in their enums, or Enum.Parse throws. Each is stored as text and
    /// as enum value, so that both agree whichever is read.
    /// </summary>
    private static MasterGacha Gacha(int id, string type, string way, int cards) => new()
    {
        id = id, gachaType = type, Type = Enum.Parse<GachaTypeEnum>(type), rarity3Rate = 100, endAt = long.MaxValue,
        gachaDetails = [new MasterGachaDetail { gachaId = id, cardId = DrawnCard, weight = 1 }],
        gachaBehaviors =
        [
            new MasterGachaBehavior
            {
                // The price grows with the number of cards: draw 1 spins 10 times for 1000 jewels,
                // the others once for 100. Behavior ids are ten times the draw's, so draw 6 has
                // 60.
                id = 10 * id, gachaId = id, gachaBehaviorType = way, Type = Enum.Parse<GachaBehaviorEnum>(way),
                costResourceType = UserResource.RESOURCE_TYPE_JEWEL, costResourceQuantity = 100 * cards, spinCount = cards,
            },
        ],
    };
}
