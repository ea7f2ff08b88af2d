/*
 * Builds the master tables and the player's songs that the music tests share. Load replaces the
 * whole master data, so a test calls it first and changes single rows afterwards. Own and Owned
 * make the player's side from a short text, without looking into the master tables. Both sides
 * agree only through the numbering: a version's id is ten times the song's id plus its number.
 */
namespace Velmo.Client.Tests.Features.Music;

/// <summary>
/// Songs that can be told apart by their numbers. Song 7 has the versions 71 (the game's own), 72 (original) and 73 (another), and charts of the
/// levels 10, 15, 20, 25 and 30. A score of 1000 is an S at every level, 800 an A, 600 a B, 400 a C.
/// </summary>
internal static class SongTables
{
    /// <summary>
    /// The order is that of the enum values, on which the levels in Song depend as well.
    /// </summary>
    private static readonly MusicDifficulty[] Difficulties = [.. Enum.GetValues<MusicDifficulty>().Where(static it => it != MusicDifficulty.none)];

    private static MasterDataManager Master => MasterDataManager.Instance;

    public static void Load(params IEnumerable<int> ids)
    {
        MasterMusicAll[] songs = [.. ids.Select(Song)];
        CachedMaserDataAll data = Master.Data = new CachedMaserDataAll();
        data.musicAlls = songs.ToDictionary(static it => it.id);
        // Each loaded song carries the tag for all songs and no other.
        data.musicTags = new() { [MusicTag.all] = [.. songs.Select(static it => new MasterMusicTag { musicId = it.id })] };
        data.releaseConditions = new[] { 1, 2, 3 }.ToDictionary(static id => id, static id => new MasterReleaseCondition { id = id, sentence = $"Condition {id}" });
        data.gameCharacters = new[] { 1, 2 }.ToDictionary(static id => id, static id => new MasterGameCharacter { id = id, firstName = "Singer ", givenName = $"{id}" });
        var bounds = new MasterPlayLevelScore { s = 1000, a = 800, b = 600, c = 400 };
        // The same bounds object serves all forty levels, so changing it for one level changes it
        // for the others too. Scores are known for "solo" alone.
        data.playLevelScores = Enumerable.Range(1, 40).ToDictionary(static level => level, _ => new Dictionary<string, MasterPlayLevelScore> { ["solo"] = bounds });
    }

    /// <summary>Gives songs to the player, with all of their charts and the first version.</summary>
    public static void Own(params IEnumerable<int> ids) => UserDataManager.Instance.UpdateAll(new UserDataAll { userMusics = [.. ids.Select(static id => Owned(id))] });

    /// <param name="results">Such as "expert solo clear 900, master".</param>
    public static UserMusic Owned(int id, string results = "easy, normal, hard, expert, master") => new()
    {
        musicId = id,
        userMusicVocals = [new() { musicId = id, vocalId = id * 10 + 1 }],
        userMusicDifficultyStatuses =
        [
            .. results.Split(", ").Select(static it => it.Split(' ')).GroupBy(static it => it[0]).Select(chart => new UserMusicDifficulyStatus
            {
                musicId = id, musicDifficulty = chart.Key, musicDifficultyStatus = "available",
                userMusicResults = [.. chart.Where(static it => it.Length > 1).Select(it => Result(id, it))],
            }),
        ],
    };

    /// <summary>
    /// The words are chart, kind of live, result and score, and all four are needed. Whatever is
    /// not "not_clear" is stored as clear, and the flags come from the word: "full_combo" sets the
    /// first, "full_perfect" sets both.
    /// </summary>
    private static UserMusicResult Result(int id, string[] words) => new()
    {
        musicId = id, musicDifficulty = words[0], playType = words[1], playResult = words[2] == "not_clear" ? "not_clear" : "clear",
        highScore = int.Parse(words[3]), fullComboFlg = words[2].StartsWith("full_"), fullPerfectFlg = words[2] == "full_perfect",
    };

    /// <summary>
    /// The song opens with condition 1, its versions with 2 and its charts with 3, so the sentence
    /// shows which lock was found. The versions are listed against their seq, so code that relies
    /// on the order of the list is noticed.
    /// </summary>
    private static MasterMusicAll Song(int id) => new()
    {
        id = id,
        music = new() { id = id, seq = id, releaseConditionId = 1, title = $"Song {id}", assetbundleName = $"song_{id}" },
        musicDifficulties = [.. Difficulties.Select(it => new MasterMusicDifficulty { musicId = id, musicDifficulty = $"{it}", playLevel = 5 + 5 * (int)it, releaseConditionId = 3 })],
        musicVocals = [Vocal(id, 3, "another_vocal"), Vocal(id, 2, "original_song"), Vocal(id, 1, "velmo")],
    };

    /// <summary>
    /// Song 7 with number 1 becomes 71. Owned builds the same id for the first version, so both
    /// must change together, and a number of 10 would run into the ids of the next song.
    /// </summary>
    private static MasterMusicVocal Vocal(int song, int number, string type) => new()
    {
        id = song * 10 + number, musicId = song, musicVocalType = type, seq = number, releaseConditionId = 2, assetbundleName = $"vocal_{song}_{number}",
        characters = [new() { characterType = "game_character", characterId = 1, seq = 2 }, new() { characterType = "game_character", characterId = 2, seq = 1 }],
    };
}
