namespace Velmo.Model.Bench;

/// <summary>Master data of the size that a game has after some years: about 14 MB.</summary>
internal static class FullSizeReply
{
    private static readonly string[] Difficulties = ["easy", "normal", "hard", "expert", "master"];

    public static MaserDataAll Make(int songs) => new()
    {
        cards = Rows(1000, Card),
        musics = Rows(songs, id => new MasterMusic
        {
            id = id,
            seq = id * 10,
            title = $"Song number {id}",
            categories = ["mv", "original"],
            lyricist = "Words by somebody",
            composer = "Music by somebody",
            arranger = "Arranged by somebody",
            assetbundleName = $"song_{id:0000}",
            publishedAt = 1_600_000_000_000 + id,
            fillerSec = 9,
        }),
        musicDifficulties = Rows(songs * 5, id => new MasterMusicDifficulty
        {
            id = id, musicId = ((id - 1) / 5) + 1, musicDifficulty = Difficulties[id % 5], playLevel = 20, noteCount = 800,
        }),
        musicVocals = Rows(songs * 2, id => new MasterMusicVocal
        {
            id = id,
            musicId = ((id - 1) / 2) + 1,
            musicVocalType = "original_song",
            caption = "First version",
            characters = Rows(4, singer => new MasterMusicVocalCharacter { id = singer, characterType = "game_character", characterId = singer }),
            assetbundleName = $"vocal_{id:0000}",
        }),
        musicAchievements = Rows(24, id => new MasterMusicAchievement
        {
            id = id, musicAchievementType = "combo", musicAchievementTypeValue = "0.5", musicDifficultyType = "hard", resourceBoxId = id,
        }),
        costume3ds = Rows(3000, id => new MasterCostume3D
        {
            id = id,
            costume3dType = "normal",
            name = $"Costume number {id}",
            partType = "body",
            colorName = "Original",
            characterId = (id % 26) + 1,
            costume3dRarity = "normal",
            assetbundleName = $"costume_{id:0000}",
        }),
        wordings = Rows(5000, id => new MasterWording { wordingKey = $"MSG_WORDING_{id:0000}", value = $"A line of text that somebody reads, number {id}" }),
        masterLessonRewards = [],
        gachaCeilItems = [],
        gachaCeilExchangeSummaries = [],
    };

    private static MasterCard Card(int id) => new()
    {
        id = id,
        seq = id * 10,
        characterId = (id % 26) + 1,
        rarity = (id % 4) + 1,
        attr = "cute",
        supportUnit = "none",
        cardSkillName = $"Skill of card {id}",
        prefix = $"Card number {id}",
        assetbundleName = $"card_{id:0000}",
        gachaPhrase = "Here I am!",
        releaseAt = 1_600_000_000_000 + id,
        cardParameters = Rows(180, row => new MasterCardParameter
        {
            id = (id * 180) + row, cardId = id, cardLevel = ((row - 1) / 3) + 1, cardParameterType = $"param{((row - 1) % 3) + 1}", power = 1000 + (row * 30),
        }),
    };

    private static T[] Rows<T>(int count, Func<int, T> make) => [.. Enumerable.Range(1, count).Select(make)];
}
