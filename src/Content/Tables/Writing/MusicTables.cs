/*
 * Turns song pages and the charts on the shelf into the rows for songs, vocals, dancers,
 * difficulties, topics, achievements and tags. Write reads the pages once and passes them to one
 * builder after another, all of which work on the same book. Shops, release conditions, unit
 * profiles and topics must be in book.Data beforehand, and the charts on book.Shelf. Numbers of
 * vocals, dancers and difficulties are derived from the song's number, so they do not depend on
 * the order of the pages. ShopTables calls VocalId to sell a vocal under the same number, and is
 * asked in turn for the shop behind a lock.
 */
using System.Text;
using Velmo.Content.Charts;
using Velmo.Content.Concerts;
using Velmo.Content.Drawing;
using Velmo.Content.Music;
using Velmo.SUS;

namespace Velmo.Content;

/// <summary>Everything about songs, from their pages and their charts.</summary>
internal static class MusicTables
{
    /// <summary>Leaves room for the topics that people write.</summary>
    private const int FirstNews = 1000;

    /// <summary>1 January 2026.</summary>
    public const long Published = 1_767_225_600_000;

    public static void Write(TableBook book)
    {
        // The order of the pages decides the place of songs and tags in their lists, but not their
        // ids.
        IReadOnlyList<SongPage> pages = SongReader.ReadAll();
        // Passes the singers to book.Person with the name of their page. The builders below look
        // them up in TraitsReader.All by number alone and could not say which page was wrong.
        foreach (SongPage page in pages)
            foreach (int singer in page.Vocals.SelectMany(singers => singers)) book.Person(singer, $"Music/Songs/{page.Name}.txt");

        book.Data.musics = [.. pages.Select((page, i) => Song(page, i + 1, book))];
        book.Data.musicVocals = [.. pages.SelectMany(page => Vocals(page, book))];
        book.Data.musicDanceMembers = [.. pages.SelectMany(DanceMembers)];
        book.Data.musicDifficulties = [.. pages.SelectMany(page => Difficulties(page, book))];
        // Must come after the difficulties, whose locked rows it announces. The topics already
        // loaded stay in front.
        book.Data.topics = [.. book.Data.topics!, .. book.Data.musicDifficulties.Where(row => row.releaseConditionId != Conditions.None).Select(News)];
        book.Data.musicAchievements = [.. Achievements(book)];
        // Every song gets two tags, one for the full list and one for its unit. The place is
        // counted over all pages in both, so the places within one unit can have gaps.
        book.Data.musicTags =
        [
            .. pages.Select((page, i) => new MasterMusicTag { musicId = page.Id, musicTag = nameof(MusicTag.all), seq = i + 1 }),
            .. pages.Select((page, i) => new MasterMusicTag { musicId = page.Id, musicTag = page.Unit.ToString(), seq = i + 1 }),
        ];
    }

    /// <summary>
    /// The first vocal must have at least one singer: its first singer is named as lyricist and its
    /// last as composer, which is the same person for a solo. A price above 0 puts the shop's lock
    /// on the song, and ShopTables sells it by the same test.
    /// </summary>
    private static MasterMusic Song(SongPage page, int place, TableBook book) => new()
    {
        id = page.Id,
        seq = place,
        releaseConditionId = page.Price > 0 ? SoldAt(MasterShop.TYPE_MUSIC, book) : Conditions.None,
        title = page.Title,
        categories = Categories(page.Id, book.Shelf),
        lyricist = TraitsReader.All[page.Vocals[0][0]].FullName,
        composer = TraitsReader.All[page.Vocals[0][^1]].FullName,
        arranger = "Velmo",
        dancerCount = Cast.Of(page, 0).Length,
        assetbundleName = page.Name,
        liveTalkBackgroundAssetbundleName = "",
        description = "",
        publishedAt = page.PublishedAt,
        liveStageId = 1,
        fillerSec = (float)page.LeadIn,
    };

    /// <summary>In how many ways it can be seen: whatever has been made for it, and its picture.</summary>
    private static string[] Categories(int song, Shelf shelf)
    {
        (MusicCategory, string)[] ways =
        [
            (MusicCategory.mv, AssetBundleNames.GetMusicVideoDataBundleName(song)),
            (MusicCategory.mv_2d, AssetBundleNames.Get2DModeVelmoMVAssetBundleName($"{song:0000}")),
            (MusicCategory.original, AssetBundleNames.Get2DModeOriginalMVAssetBundleName($"{song:0000}")),
        ];
        // A way is listed when its bundle is on the shelf, so videos must be put there before the
        // songs are written. The picture is listed without a check.
        return [.. from way in ways where shelf.Has(way.Item2) select $"{way.Item1}", nameof(MusicCategory.image)];
    }

    /// <summary>
    /// The first FreeVocals vocals are open from the start, and the rest carry the lock of the
    /// vocal shop.
    /// </summary>
    private static IEnumerable<MasterMusicVocal> Vocals(SongPage page, TableBook book)
    {
        for (int i = 0; i < page.Vocals.Count; i++)
        {
            int id = VocalId(page, i);
            // A single singer from another unit makes this false. It is tested before the
            // position, so even the first vocal gets the vokari type when all its singers belong
            // to that unit.
            bool isVokari = page.Vocals[i].All(singer => TraitsReader.All[singer].Unit == UnitNames.Vokari);
            yield return new MasterMusicVocal
            {
                id = id,
                musicId = page.Id,
                musicVocalType = isVokari ? nameof(MusicVocalType.vokari)
                    : i == 0 ? nameof(MusicVocalType.velmo)
                    : nameof(MusicVocalType.another_vocal),
                seq = i + 1,
                releaseConditionId = i < page.FreeVocals ? Conditions.None : SoldAt(MasterShop.TYPE_MUSIC_VOCAL, book),
                caption = $"{(i >= page.FreeVocals ? Names(page.Vocals[i]) : isVokari ? "Vokari" : UnitNameOf(page, book))} ver.",
                assetbundleName = page.VocalName(i),
                characters =
                [
                    .. page.Vocals[i].Select((singer, place) => new MasterMusicVocalCharacter
                    {
                        id = (id * 10) + place + 1,
                        musicId = page.Id,
                        musicVocalId = id,
                        characterType = nameof(CharacterType.game_character),
                        characterId = singer,
                        seq = place + 1,
                    }),
                ],
            };
        }
    }

    /// <summary>What is sold would bear the same name as what comes with the song.</summary>
    private static string Names(IReadOnlyList<int> singers)
    {
        // Two singers give "A & B", three or more give "A & friends".
        string[] names = [.. singers.Select(static singer => TraitsReader.All[singer].FirstName)];
        return names.Length > 2 ? $"{names[0]} & friends" : string.Join(" & ", names);
    }

    /// <summary>What is written on the lock of things that a shop sells.</summary>
    private static int SoldAt(string shopType, TableBook book)
    {
        // Goes from the type to the shop's number, then to the condition of type shop that points
        // at that number. Both rows have to exist.
        int shop = ShopTables.ShopOf(shopType, book);
        return book.Need(
            book.Data.releaseConditions!.FirstOrDefault(row => row.ReleaseConditionType == ReleaseConditionType.shop && row.releaseConditionTypeId == shop),
            "Tables/releaseConditions.txt", $"condition for shop {shop}").id;
    }

    private static string? UnitNameOf(SongPage page, TableBook book) =>
        book.Need(book.Data.unitProfiles!.FirstOrDefault(unit => unit.unit == $"{page.Unit}"), "Tables/unitProfiles.txt", $"{page.Unit}").unitName;

    /// <summary>
    /// Song 12 has 121 for its first vocal and 122 for the second. Ten vocals fit before the
    /// numbers of song 13 begin at 131. Shop item numbers build on this too.
    /// </summary>
    public static int VocalId(SongPage page, int vocal) => (page.Id * 10) + vocal + 1;

    private static IEnumerable<MasterMusicDanceMembers> DanceMembers(SongPage page)
    {
        foreach (DefaultMusicType type in Enum.GetValues<DefaultMusicType>())
        {
            // The original version is danced by the cast of the last free vocal, other types by
            // that of the first. With one free vocal both are the same.
            int vocal = type == DefaultMusicType.original_music ? page.FreeVocals - 1 : 0;
            int[] dancers = Cast.Of(page, vocal);
            // Song 12 gets 23 plus the number of the type. Songs are two apart, so the type
            // numbers must not span more than two values.
            var members = new MasterMusicDanceMembers
            {
                id = (page.Id * 2) - 1 + (int)type, musicId = page.Id, defaultMusicType = type.ToString(),
            };
            for (int i = 0; i < dancers.Length; i++)
            {
                // The row has numbered fields instead of a list, so they are found by name,
                // counted from 1. Renaming them breaks this only at run time, and a cast larger
                // than the row has fields for ends in an exception. Unused fields keep their
                // defaults.
                members.GetType().GetField($"characterId{i + 1}")!.SetValue(members, dancers[i]);
                members.GetType().GetField($"unit{i + 1}")!.SetValue(members, TraitsReader.All[dancers[i]].Unit);
            }

            yield return members;
        }
    }

    private static IEnumerable<MasterMusicDifficulty> Difficulties(SongPage page, TableBook book)
    {
        string bundle = AssetBundleNames.GetLiveMusicScoreName(page.Id);
        foreach (ChartLimits limits in ChartLimits.All)
        {
            // A difficulty without a chart gets no row, and so no topic either.
            if (!book.Shelf.Has(bundle, limits.Name)) continue;
            Chart chart = ChartReader.Read(Encoding.UTF8.GetString(book.Shelf.Read(bundle, $"{limits.Name}.txt")));
            // Level and note count both come from these joined notes. The count sums JudgedCount,
            // since one joined note need not stand for exactly one judgement.
            List<ChartNote> notes = chart.Join(ChartCheck.TicksPerBar);
            // Master alone is locked, until the song is cleared on expert. The same condition
            // makes Write add a topic for it.
            bool isMaster = limits.Difficulty == MusicDifficulty.master;
            yield return new MasterMusicDifficulty
            {
                id = (page.Id * 10) + (int)limits.Difficulty,
                musicId = page.Id,
                musicDifficulty = limits.Name,
                playLevel = PlayLevel.Of(chart, notes, limits),
                releaseConditionId = isMaster
                    ? book.Conditions.Add(ReleaseConditionType.music_difficulty_better_play, "Clear the song on expert.", page.Id)
                    : Conditions.None,
                noteCount = notes.Sum(note => note.JudgedCount),
            };
        }
    }

    /// <summary>Tells the player that a chart has opened.</summary>
    private static MasterTopic News(MasterMusicDifficulty chart) => new()
    {
        id = FirstNews + chart.id, topicType = MasterTopic.TOPICTYPE_MUSIC_DIFFICULTY, topicTypeId = chart.id, releaseConditionId = chart.releaseConditionId,
    };

    /// <summary>Four ranks, and four combos for each difficulty; they hold for every song.</summary>
    private static IEnumerable<MasterMusicAchievement> Achievements(TableBook book)
    {
        // Runs on through both loops: ranks take 1 to 4, the first difficulty 5 to 8, the next 9
        // to 12. Reordering either list renumbers the achievements.
        int id = 0;
        (string, Amount)[] ranks =
            [("C", new("coin", 0, 500)), ("B", new("coin", 0, 1000)), ("A", new("jewel", 0, 10)), ("S", new("jewel", 0, 20))];
        foreach ((string rank, Amount prize) in ranks) yield return Achievement(++id, "score_rank", rank, null, prize);

        foreach (ChartLimits limits in ChartLimits.All)
        {
            // The full combo pays more on harder charts: 10 jewels for difficulty number 0, 40 for
            // number 3.
            Amount all = new("jewel", 0, 10 + (10 * (int)limits.Difficulty));
            (string, Amount)[] combos =
                [("0.25", new("coin", 0, 500)), ("0.5", new("coin", 0, 1000)), ("0.75", new("coin", 0, 2000)), ("1", all)];
            foreach ((string share, Amount prize) in combos) yield return Achievement(++id, "combo", share, limits.Name, prize);
        }

        MasterMusicAchievement Achievement(int number, string type, string value, string? difficulty, Amount prize) => new()
        {
            id = number,
            musicAchievementType = type,
            musicAchievementTypeValue = value,
            musicDifficultyType = difficulty,
            resourceBoxId = book.Boxes.Add(MasterResourceBox.PURPOSE_MUSIC_ACHIEVEMENT, prize),
        };
    }
}
