/*
 * Checks how CachedMaserDataAll turns the flat tables of a MaserDataAll into maps, groups and
 * lists, and how that set is written to the cache and read back. Filled gives complete data for
 * tests that go through the fields by reflection; Bare gives the least that can be built, to which
 * a test adds the rows it is about. The constructor does the building and throws
 * InvalidDataException when rows contradict each other. BinarySerializer and Wire.Bytes serve the
 * tests of the stored form.
 */
using System.Collections;
using System.Reflection;
using Kt;
using MessagePack;

namespace Velmo.Model.Tests;

public class CachedMaserDataAllTests
{
    /// <summary>
    /// Taken by reflection, so a table added later comes under these tests without being listed.
    /// </summary>
    private static readonly FieldInfo[] Tables = typeof(MaserDataAll).GetFields();
    private static readonly FieldInfo[] Maps = typeof(CachedMaserDataAll).GetFields();

    /// <summary>
    /// Each row pairs the name expected in the message with a change that spoils Bare. The ceil
    /// items have different ids but share gacha 5, so they clash in the map by gacha. The other
    /// cases are tables that must not be null, a repeated score key, and rows with a missing key,
    /// list or the row itself.
    /// </summary>
    public static TheoryData<string, Action<MaserDataAll>> Contradictions => new()
    {
        { "MasterMasterLessonReward", data => data.masterLessonRewards = null },
        { "MasterGachaCeilItem", data => data.gachaCeilItems = null },
        { "MasterGachaCeilExchangeSummary", data => data.gachaCeilExchangeSummaries = null },
        { "MasterGachaCeilItem", data => data.gachaCeilItems = [new() { id = 1, gachaId = 5 }, new() { id = 2, gachaId = 5 }] },
        { "MasterPlayLevelScore", data => data.playLevelScores = [new() { liveType = "solo" }, new() { liveType = "solo" }] },
        { "MasterVirtualShopItem", data => data.virtualShops = [new()] },
        { "MasterConfig", data => data.configs = [new()] },
        { "MasterCard", data => data.cards = [null!] },
    };

    /// <summary>Every table with two rows and no two values alike.</summary>
    private static MaserDataAll Filled => (MaserDataAll)new RecordFiller().Fill(typeof(MaserDataAll));

    /// <summary>
    /// These three tables must be present even if empty; the others may be null. Each read gives a
    /// new object, so tests may change it freely.
    /// </summary>
    private static MaserDataAll Bare => new() { masterLessonRewards = [], gachaCeilItems = [], gachaCeilExchangeSummaries = [] };

    [Fact]
    public void These_tables_may_repeat_a_key_all_others_refuse()
    {
        string[] tolerant =
        [
            "musicTags", "shopItems", "areaItemLevels", "ingameCombos", "ingameJudgeFrames", "levels", "costume3dModels",
            "costume3dModelOptionals", "cardCostume3ds", "costume2ds", "masterLessons", "masterLessonRewards", "cardExchangeResources",
            "systemLive2ds", "resourceBoxes", "tips", "challengeLiveDecks", "challengeLiveStages", "challengeLiveStageExs",
            "challengeLiveHighScoreRewards", "gameCharacterUnits", "wordings", "avatarAccessories", "avatarCostumes", "avatarMotions",
            "avatarSkinColors", "avatarCoordinates", "virtualShops", "virtualItems", "ngWords", "character3ds", "lumaricPasses",
            "liveMissionPasses", "loginBonuses", "beginnerLoginBonuses", "limitedLoginBonuses", "loginBonusLive2ds", "gachaTickets",
            "facilities", "episodeCharacters",
        ];
        // Both sides are sorted, so the order of the list above doesn't matter. A table that
        // changes between refusing and tolerating must be moved in or out of it.
        Assert.Equal(tolerant.Order(), Tables.Where(MayRepeat).Select(table => table.Name).Order());

        static bool MayRepeat(FieldInfo table)
        {
            // Built anew for each table, because the next lines spoil it.
            MaserDataAll data = Filled;
            var rows = (Array)table.GetValue(data)!;
            // Putting the first row into the second place as well repeats its key, whatever the
            // key is made of.
            rows.SetValue(rows.GetValue(0), 1);
            // InvalidDataException alone counts as a refusal.
            return Record.Exception(() => new CachedMaserDataAll(data)) is not InvalidDataException;
        }
    }

    [Fact]
    public void Maps_are_keyed_by_id_but_for_these()
    {
        string[] others =
        [
            "unitProfiles.unit", "cardRarities.rarity", "playLevelScores.playLevel", "shopItems.shopId", "areaItemLevels.areaItemId",
            "ingamePlayLevels.playLevel", "ingameCutins.musicDifficulty", "levels.levelType", "unitStories.unit", "configs.configKey",
            "costume3dModels.costume3dId", "costume3dModelOptionals.costume3dModelId", "costume2ds.character2dId",
            "masterLessonRewards.cardId", "resourceBoxes.resourceBoxPurpose", "gachaCeilItemByGachaIds.gachaId",
            "characterProfiles.characterId", "challengeLiveDecks.characterId", "challengeLiveStages.characterId",
            "challengeLiveStageExs.characterId", "challengeLiveHighScoreRewards.characterId", "challengeLiveCharacters.characterId",
            "gameCharacterUnits.gameCharacterId", "boosts.costBoost",
        ];
        var data = new CachedMaserDataAll(Filled);
        // Takes the first entry of each map and looks for the field of its row that holds the key.
        // Since no two filled values are alike, one match names the column. Keys that equal no
        // single field, such as the pair of systemLive2ds, drop out, and so do fields that aren't
        // maps.
        var found = from map in Maps
                    let entry = (map.GetValue(data) as IDictionary)?.Cast<object>().First()
                    where entry is not null
                    let key = entry.GetType().GetProperty("Key")!.GetValue(entry)
                    let row = FirstRow(entry.GetType().GetProperty("Value")!.GetValue(entry)!)
                    let column = row.GetType().GetFields().FirstOrDefault(column => Equals(column.GetValue(row), key))
                    where column is not null && column.Name != "id"
                    select $"{map.Name}.{column.Name}";
        // Not sorted: the list must stand in the order in which reflection gives the fields.
        Assert.Equal(others, found);

        // Goes down through nested maps and lists to a single row, so for maps of maps the outer
        // key is the one compared.
        static object FirstRow(object value) => value switch
        {
            IDictionary inner => FirstRow(inner.Values.Cast<object>().First()),
            IList rows => rows[0]!,
            _ => value,
        };
    }

    [Fact]
    public void Rows_with_one_key_keep_their_places()
    {
        MaserDataAll data = Bare;
        data.cards = [new() { id = 5 }, new() { id = 3 }, new() { id = 9 }];
        data.avatarCostumes = [new() { id = 5, name = "early" }, new() { id = 3 }, new() { id = 5, name = "late" }];
        data.levels = [new() { levelType = "card", level = 1, totalExp = 10 }, new() { levelType = "card", level = 1, totalExp = 20 }];
        data.resourceBoxes =
        [
            new() { resourceBoxPurpose = "gift", id = 1, name = "early" },
            new() { resourceBoxPurpose = "shop", id = 1, name = "other" },
            new() { resourceBoxPurpose = "gift", id = 1, name = "late" },
        ];
        data.shopItems = [new() { shopId = 2, id = 1 }, new() { shopId = 1, id = 2 }, new() { shopId = 2, id = 3 }];
        data.systemLive2ds = [new() { characterId = 21, unit = "vokari" }, new() { characterId = 21, unit = "?" }, new() { characterId = 21, unit = "vokari" }];
        data.ingameCombos = [new() { toCount = 300 }, new() { toCount = 50, scoreCoefficient = 1.1f }, new() { toCount = 100 }];
        data.ingameJudgeFrames = [new() { id = 7 }, new() { id = 2 }, new() { id = 7 }];

        var built = new CachedMaserDataAll(data);
        // The same checks run on the set as built and on its copy from the cache, so order and
        // repeated rows must survive storage too.
        Assert.All([built, Copy(built)], set =>
        {
            Assert.Equal([5, 3, 9], set.cards!.Keys);
            // The later row replaces the earlier one but keeps its place, so 5 still comes before
            // 3.
            Assert.Equal([(5, "late"), (3, null)], set.avatarCostumes!.Select(row => (row.Key, row.Value.name)));
            // Levels go the other way: the first row wins, 10 and not 20.
            Assert.Equal(10, set.levels!["card"][1].totalExp);
            Assert.Equal(["late", "other"], set.resourceBoxes!.Select(boxes => boxes.Value[1].name));
            // Rows are grouped by shop. Shop 2 comes first because its first row does, and its
            // items keep their order, 1 then 3.
            Assert.Equal([(2, 1), (2, 3), (1, 2)], set.shopItems!.SelectMany(shop => shop.Value.Select(item => (shop.Key, item.id))));
            // The unit is part of the key, so the row with the unknown unit "?" forms a group of
            // its own.
            Assert.Equal([2, 1], set.systemLive2ds!.Values.Select(lines => lines.Count));
            Assert.Equal(2, set.systemLive2ds![(21, UnitType.vokari)].Count);
            // Combos are sorted by count, although the table has 300 first.
            Assert.Equal([new(50, 1.1f), new(100, 0), new(300, 0)], set.ingameComboScoreFactors!);
            // A list of pairs and not a map, so id 7 may stand there twice.
            Assert.Equal([7, 2, 7], set.ingameJudgeFrames!.Select(frame => frame.Key));
        });
    }

    [Fact]
    public void A_song_gathers_its_rows()
    {
        MaserDataAll data = Bare;
        data.musics =
        [
            new() { id = 2, categories = ["image"] },
            new() { id = 1, categories = ["image", "no such word"] },
            new() { id = 3, categories = [] },
            new() { id = 4 },
        ];
        data.musicDifficulties = [new() { id = 1, musicId = 2 }, new() { id = 2, musicId = 1 }, new() { id = 3, musicId = 2 }];
        data.musicDanceMembers = [];
        data.musicAchievements = [new() { id = 8 }, new() { id = 7 }];

        Dictionary<int, MasterMusicAll> songs = new CachedMaserDataAll(data).musicAlls!;
        Assert.Equal([2, 1, 3, 4], songs.Keys);
        // Song 1 has an MV through a word that is no known category. A song with image alone, with
        // no categories or with null has none.
        Assert.Equal([false, true, false, false], songs.Values.Select(song => song.haveMV));
        // Songs without difficulties get an empty array, since the table itself is there.
        Assert.Equal([2, 1, 0, 0], songs.Values.Select(song => song.musicDifficulties!.Length));
        Assert.Equal([1, 3], songs[2].musicDifficulties!.Select(row => row.id));
        Assert.All(songs.Values, song =>
        {
            // Achievements belong to no song, so each song gets the whole table in its order.
            Assert.Equal([8, 7], song.musicAchievements!.Select(row => row.id));
            // A table that is missing gives null; one that is there but empty gives an empty
            // array, as for the dance members below.
            Assert.Null(song.musicVocals);
            Assert.Empty(song.musicDanceMembers!);
        });
    }

    [Fact]
    public void Missing_tables_give_empty_maps_and_no_lists()
    {
        var data = new CachedMaserDataAll(Bare);
        // These four are lists and stay null without their table. Code that reads them has to
        // expect that, while the maps can be searched at once.
        Assert.Equal(["cardCostume3ds", "masterLessons", "cardExchangeResources", "tips"], Maps.Where(map => map.GetValue(data) is null).Select(map => map.Name));
        Assert.All(Maps, map => Assert.Empty((IEnumerable?)map.GetValue(data) ?? Array.Empty<int>()));
    }

    [Theory]
    [MemberData(nameof(Contradictions))]
    public void A_contradiction_hands_out_nothing_and_names_the_table(string table, Action<MaserDataAll> spoil)
    {
        MaserDataAll data = Bare;
        spoil(data);
        // The error comes from the constructor, so no half-built set can reach a caller.
        var error = Assert.Throws<InvalidDataException>(() => new CachedMaserDataAll(data));
        Assert.Contains(table, error.Message, StringComparison.Ordinal);
    }

    [Fact]
    public void A_whole_set_survives_the_cache_byte_for_byte()
    {
        byte[] reply = BinarySerializer.Serialize(Filled);
        // The reply is read back before it is built, so the rows come in the form in which they
        // would arrive.
        byte[] cache = BinarySerializer.Serialize(new CachedMaserDataAll(BinarySerializer.Deserialize<MaserDataAll>(reply)!));
        Assert.Equal(cache, BinarySerializer.Serialize(BinarySerializer.Deserialize<CachedMaserDataAll>(cache)));
        // Fixes the size of an empty set, so a change to what is written shows even when writing
        // and reading still agree.
        Assert.Equal(1642, BinarySerializer.Serialize(new CachedMaserDataAll()).Length);
    }

    /// <summary>
    /// Each entry is the name of one field and its value in MessagePack, with the text in quotes.
    /// They cover maps, maps in maps, keys made of two values, and pairs written as arrays of two.
    /// </summary>
    [Theory]
    [InlineData("a5'cards' 80")]
    [InlineData("a9'musicTags' 81 03 90")]
    [InlineData("ad'systemLive2ds' 81 9215 01 90")]
    [InlineData("b1'episodeCharacters' 81 02 81 05 90")]
    [InlineData("b2'gameCharacterUnits' 81 05 81 09 c0")]
    [InlineData("ac'ingameCombos' 91 92 32 ca3f8ccccd")]
    [InlineData("b1'ingameJudgeFrames' 91 92 01 c0")]
    [InlineData("a7'ngWords' 82 01 c0 02 a1'x'")]
    [InlineData("ad'jewelBehavior' 80")]
    [InlineData("a3'tip' 90")]
    public void Maps_and_pairs_take_these_forms_in_the_cache(string entry)
    {
        byte[] bytes = Wire.Bytes(entry);
        // 0x81 opens a map with one entry, so the set read here has this field alone.
        byte[] written = BinarySerializer.Serialize(BinarySerializer.Deserialize<CachedMaserDataAll>((byte[])[0x81, .. bytes]));
        // The set is written with its other fields too, so the entry is looked for within the
        // bytes. It can't stand at 0, where the map's own header is.
        Assert.True(written.AsSpan().IndexOf(bytes) > 0);
    }

    /// <summary>
    /// The second text tells what is broken and is shown when the bytes are accepted after all. A
    /// repeated key is refused here too, even in ngWords, whose table may repeat one.
    /// </summary>
    [Theory]
    [InlineData("81 a7'ngWords' 82 01 c0 01 c0", "a key twice")]
    [InlineData("81 ac'ingameCombos' 91 93 32 01 01", "three in a pair")]
    [InlineData("81 ad'systemLive2ds' 81 93 15 01 01 90", "three in a key")]
    [InlineData("81 a5'cards' 90", "a list for a map")]
    public void A_broken_cache_is_refused(string bytes, string why)
        => Assert.True(Record.Exception(() => BinarySerializer.Deserialize<CachedMaserDataAll>(Wire.Bytes(bytes))) is MessagePackSerializationException, why);

    /// <summary>
    /// Sends a set through the cache format and back, which gives a separate object to compare.
    /// </summary>
    private static CachedMaserDataAll Copy(CachedMaserDataAll set)
        => BinarySerializer.Deserialize<CachedMaserDataAll>(BinarySerializer.Serialize(set))!;
}
