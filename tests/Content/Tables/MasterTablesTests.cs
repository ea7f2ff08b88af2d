/*
 * Writes the master tables from their embedded texts and tests them from two sides. Slips planted
 * in a single table must be reported with file, line and column, and the unchanged tables must fit
 * together as a game: costs against rewards, power against score limits, experience against ranks,
 * costumes and singers against each other. The tests get their tables through Write, which asks
 * Text for each table by name and sends only the one to be changed through Replaced.
 */
using Kt;

namespace Velmo.Content.Tests;

public sealed class MasterTablesTests
{
    /// <summary>
    /// Null tells MasterTables.Write that a table has no embedded text. A table that a test wants
    /// to change must have one, since Write relies on it.
    /// </summary>
    private static string? Text(string table) => EmbeddedText.Exists($"tables/{table}.txt")
        ? EmbeddedText.Read($"tables/{table}.txt")
        : null;

    private static (MaserDataAll Tables, IReadOnlyCollection<string> Faults) Write(string changed = "", string from = "-", string to = "-")
    {
        var faults = new Faults();
        MaserDataAll tables = MasterTables.Write(new Shelf(), faults, name => name == changed
            ? Replaced(Text(name)!, from, to)
            : Text(name)).Data;
        return (tables, faults.Lines);
    }

    /// <summary>
    /// Changes the first occurrence only, so the searched text has to be long enough to hit the
    /// intended row first.
    /// </summary>
    private static string Replaced(string text, string from, string to)
    {
        // Without this, IndexOf would give -1 for an absent text and the slice would throw without
        // saying what was sought.
        Assert.Contains(from, text);
        int place = text.IndexOf(from, StringComparison.Ordinal);
        return text[..place] + to + text[(place + from.Length)..];
    }

    [Fact]
    public void All_tables_are_there_and_come_through_the_codec_as_they_are()
    {
        (MaserDataAll tables, IReadOnlyCollection<string> faults) = Write();
        Assert.Empty(faults);
        byte[] written = BinarySerializer.Serialize(tables);
        MaserDataAll read = BinarySerializer.Deserialize<MaserDataAll>(written)!;
        // Comparing the bytes of a second writing spares a comparison of all objects field by
        // field: whatever reading had lost or altered would show here.
        Assert.Equal(written, BinarySerializer.Serialize(read));
        // Reflection takes in the public fields as they are, so a newly added table is covered
        // without a change here, and fails while it is null.
        Assert.All(typeof(MaserDataAll).GetFields(), table => Assert.NotNull(table.GetValue(read)));
    }

    /// <summary>
    /// Each row names a table, a text in it, its replacement and the fault to expect. Line numbers
    /// and ids belong to the embedded tables, so rows inserted there above the slip mean adapting
    /// the message here. In the rate example, 88.5 becomes 87.5 and the sum falls from 100 to 99.
    /// </summary>
    [Theory]
    [InlineData("shops", "| 1      | The Record Shop", "| 99     | The Record Shop", "Tables/shops.txt, line 4, column areaId: areas has no 99")]
    [InlineData("areas", "side_view ", "side_veiw ", "Tables/areas.txt, line 3, column viewType: there is no \"side_veiw\"")]
    [InlineData("boosts", "2         | no", "1         | no", "Tables/boosts.txt, line 5, column costBoost: 1 is there twice")]
    [InlineData("configs", "boost_scale  ", "continue_cost ", "Tables/configs.txt, line 24, column configKey: continue_cost is there twice")]
    [InlineData("loginBonuses", "coin x2000", "coin 2 thousand", "Tables/loginBonuses.txt, line 4, column box: \"coin 2 thousand\" is no amount: write \"jewel x50\" or \"material 3 x10\"")]
    [InlineData("loginBonuses", "practice_ticket 1", "practice_ticket 8", "Tables/loginBonuses.txt, line 7, column box: practiceTickets has no 8")]
    [InlineData("gachas", "gachaPickups.cardId", "gachaPickups.card", "Tables/gachas.txt, line 3, column gachaPickups.card: MasterGachaPickup has no field \"card\"")]
    [InlineData("gachas", "2036-01-01", "2036-13-01", "Tables/gachas.txt, line 3, column endAt: \"2036-13-01\" is no time: write 2026-04-01 or 2026-04-01 15:00")]
    [InlineData("gachas", "| 88.5 ", "| 87.5 ", "Tables/gachas.txt, line 3, column rarity4Rate: the rates of the four rarities add up to 99, not to 100")]
    [InlineData("gachas", "| 33 |", "| 15 |", "Tables/gachas.txt, line 3, column cardId: card 15 is shown but cannot be drawn: the rate of rarity 1 is 0")]
    [InlineData("gachas", "| jewel x300  ", "|  ", "Tables/gachas.txt, line 4, column pays: this button has no price")]
    [InlineData("liveStages", "| 0002", "| 0002 | 7", "Tables/liveStages.txt, line 3: 3 cells for 2 columns")]
    [InlineData("ingameNotes", "flick_critical", "flick_criticl", "Tables/ingameNotes.txt, line 7, column ingameNoteType: there is no \"flick_criticl\"")]
    [InlineData("normalMissions", "Clear 20 songs.", "Clear 20 lives.", "Tables/normalMissions.txt, line 14, column sentence: \"20 lives\": what is played is a song or a show")]
    [InlineData("gachas", "ten for 3,000", "ten for 3000", "Tables/gachas.txt, line 3, column description: \"3000\": thousands have a comma")]
    public void A_slip_is_named_with_its_file_row_and_column(string table, string from, string to, string fault) =>
        Assert.Contains(fault, Write(table, from, to).Faults);

    [Fact]
    public void Players_to_begin_with_own_nothing_that_the_tables_lack()
    {
        MaserDataAll tables = Write().Tables;
        var faults = new Faults();
        new PlayerCheck(tables, new Origins(), faults).Run();
        Assert.DoesNotContain(faults.Lines, static fault => fault.Contains("\" is no ")); // Songs are missing here, and all that is won with them.

        // Leaves only the first four honors, so a player in Players/far.txt who owns honor 5 now
        // refers to something absent.
        tables.honors = tables.honors![..4];
        new PlayerCheck(tables, new Origins(), faults).Run();
        Assert.Contains(faults.Lines, static fault => fault.StartsWith("Players/far.txt, line ") && fault.EndsWith(", column honorId: honors has no 5"));
    }

    [Fact]
    public void Lists_within_rows_go_on_over_several_lines()
    {
        MasterVirtualShop shop = Write().Tables.virtualShops![0];
        // With a single item the two checks below would say nothing about lists that go on.
        Assert.True(shop.virtualShopItems!.Length > 1);
        Assert.All(shop.virtualShopItems, item => Assert.Equal(shop.id, item.virtualShopId));
        // The numbers start at 1 and follow the order of the items: three items must carry 1, 2,
        // 3.
        Assert.Equal(Enumerable.Range(1, shop.virtualShopItems.Length), shop.virtualShopItems.Select(item => item.seq));
    }

    [Fact]
    public void Some_25_good_lives_bring_a_card_of_three_stars_to_its_training()
    {
        // A live on hard with rank A. The server gives each card of the team its experience.
        const int experience = 225;
        MaserDataAll tables = Write().Tables;
        int cap = tables.cardRarities!.Single(static row => row.rarity == 3).maxLevel;
        int needed = tables.levels!.Single(row => row.levelType == MasterLevel.LEVEL_TYPE_CARD && row.level == cap).totalExp;
        // Pinned, so that a change to the card levels or to the cap of this rarity is noticed
        // before the division below hides it.
        Assert.Equal(16_770, needed);

        int box = MasterResourceBox.ScoreRankBox(MusicDifficulty.hard, ScoreRankType.rank_a);
        ResourceBoxDetail[] gifts = tables.resourceBoxes!.Single(row => row.id == box && row.resourceBoxPurpose == MasterResourceBox.PURPOSE_SCORE_RANK_REWARD_DETAIL).details!;
        // Single turns a gift that is missing or listed twice into a failure instead of a wrong
        // count.
        int Gift(string type, int id) => gifts.Single(gift => gift.resourceType == type && gift.resourceId == id).resourceQuantity;
        // What one live teaches: its own experience plus that of the tickets won. The gift is
        // sought by id 1 and its worth taken from the first row of practiceTickets, so these two
        // must remain the same ticket.
        int learnt = experience + (Gift("practice_ticket", 1) * tables.practiceTickets![0].exp);
        double[] lives =
        [
            (double)needed / learnt,
            .. tables.cards!.First(static card => card.rarity == 3).specialTrainingCosts!.Select(row => (double)row.cost!.quantity / Gift("material", row.cost.resourceId)),
        ];
        // Experience and each training material are counted separately, and both ends of the range
        // are allowed. For 16,770 experience that means a live must teach between 670.8 (25 lives)
        // and 1,118 (15 lives).
        Assert.All(lives, static count => Assert.InRange(count, 15, 25));
    }

    [Fact]
    public void The_first_team_gets_an_S_with_perfect_notes_and_stronger_cards_have_more_power()
    {
        MaserDataAll tables = Write().Tables;
        // Adds up the parameter rows of the card at that level. A level without rows gives 0,
        // while an unknown card throws.
        int PowerOf(int card, int level) =>
            tables.cards!.First(row => row.id == card).cardParameters!.Where(row => row.cardLevel == level).Sum(row => row.power);

        UserDeck deck = NewPlayer.Create(tables, new UserRegistration()).userDecks![0];
        int power = new[] { deck.member1, deck.member2, deck.member3, deck.member4, deck.member5 }.Sum(card => PowerOf(card, 1));
        Assert.InRange(power, 10_000, 30_000);
        // Four points for each point of power, on the easiest chart, and seven in a party with all that it adds. In a challenge live the first card may be alone.
        int PowerIn(string live) => live == MasterPlayLevelScore.LIVE_TYPE_CHALLENGE_LIVE ? PowerOf(deck.leader, 1) : power;
        int PointsIn(string live) => live is MasterPlayLevelScore.LIVE_TYPE_MULTI_OPEN or MasterPlayLevelScore.LIVE_TYPE_MULTI_PRIVATE ? 7 : 4;
        // The limit for an S may lie at most one point per unit of power below what is reachable.
        // A power of 20,000 would allow 60,000 to 80,000 alone, and 120,000 to 140,000 in a party.
        Assert.All(tables.playLevelScores!, row => Assert.InRange(row.s, (PointsIn(row.liveType!) - 1) * PowerIn(row.liveType!), PointsIn(row.liveType!) * PowerIn(row.liveType!)));

        // One card stands for each rarity, at the highest level it can reach with or without
        // training.
        int[] highest =
        [
            .. from rarity in tables.cardRarities!
               let card = tables.cards!.First(card => card.rarity == rarity.rarity)
               select PowerOf(card.id, Math.Max(rarity.maxLevel, rarity.trainingMaxLevel)),
        ];
        // Sorting must change nothing, so the rows of cardRarities have to run from weak to
        // strong; equal neighbours would pass.
        Assert.Equal(highest.Order(), highest);
        Assert.True(highest[3] > 3 * highest[0]);
    }

    /// <summary>Two of its eight songs are played with others, who pay for three boosts with four times the experience.</summary>
    [Theory]
    [InlineData(175, 9)]
    [InlineData(200, 10)]
    [InlineData(225, 11)]
    public void The_first_evening_brings_a_rank_with_nearly_every_song_and_never_more_than_three(int experience, int rank)
    {
        MaserDataAll tables = Write().Tables;
        int boosted = tables.boosts!.Single(static row => row.costBoost == 3).expRate;
        int total = 0;
        // Begins with the rank before the first song, so that this song's gain counts as a step
        // too.
        List<int> ranks = [1];
        foreach (int times in (int[])[1, 1, boosted, 1, 1, boosted, 1, 1])
        {
            total += times * experience;
            // The highest rank whose required total has been reached; a total that meets it
            // exactly is enough.
            ranks.Add(tables.levels!.Where(row => row.levelType == MasterLevel.LEVEL_TYPE_USER && row.totalExp <= total).Max(static row => row.level));
        }

        // Pairs each rank with the one after it: ranks 1, 2, 2, 4 would give the steps 1, 0, 2.
        int[] steps = [.. ranks.Zip(ranks.Skip(1), static (before, after) => after - before)];
        Assert.Equal(rank, ranks[^1]);
        Assert.True(steps.Max() <= 3 && steps.Count(static step => step > 0) >= 6);
    }

    /// <summary>
    /// The spaces in the pattern hold the number at both ends: " 1.5% " matches, " 1.25% " does
    /// not.
    /// </summary>
    [Fact]
    public void What_things_of_the_town_give_needs_no_more_than_the_one_decimal_that_screens_show() =>
        Assert.All(Write().Tables.areaItemLevels!, static row => Assert.Matches(@" \d+(\.\d)?% ", row.sentence));

    [Fact]
    public void Versions_of_a_song_have_names_of_their_own_and_nobody_dances_to_one_that_is_sold()
    {
        MaserDataAll tables = Write().Tables;
        foreach (MasterMusic song in tables.musics!)
        {
            MasterMusicVocal[] versions = [.. tables.musicVocals!.Where(row => row.musicId == song.id)];
            Assert.Equal(versions.Length, versions.DistinctBy(static row => row.caption).Count());
            int[] free = [.. versions.Where(static row => row.releaseConditionId == Conditions.None).Select(static row => row.characters![0].characterId)];
            // The first dancer must be the first singer of a version that has no release
            // condition. A song without dance rows passes, because Assert.All accepts an empty
            // list.
            Assert.All(tables.musicDanceMembers!.Where(row => row.musicId == song.id), cast => Assert.Contains(cast.characterId1, free));
        }
    }

    [Fact]
    public void Everybody_begins_in_what_is_made_for_the_units_stage()
    {
        MaserDataAll tables = Write().Tables;
        UserCharacterCostume3D[] worn = NewPlayer.Create(tables, new UserRegistration()).userCharacterCostume3ds!;
        // Twenty rows, and six more for each unit: with six units, for example, 56.
        Assert.Equal(20 + (6 * UnitNames.All.Count), worn.Length);
        Assert.All(worn, own =>
        {
            string body = tables.costume3ds!.Single(costume => costume.id == own.bodyCostume3dId).name!, head = tables.costume3ds!.Single(costume => costume.id == own.headCostume3dId).name!;
            Assert.DoesNotContain("everyday", body + head, StringComparison.Ordinal);
            // Works in both directions: characters above 20 must wear a body with "guest" in its
            // name unless their unit is Vokari, and the others must not.
            Assert.Equal(own.characterId > 20 && own.unit != UnitNames.Vokari, body.Contains("guest", StringComparison.Ordinal));
        });
    }
}
