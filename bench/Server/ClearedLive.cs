using BenchmarkDotNet.Attributes;
using Kt;
using Velmo.Server.Tests;

namespace Velmo.Server.Bench;

/// <summary>A live that the server starts and clears, with all missions that count it and without any. Needs built content.</summary>
[InProcess]
[WarmupCount(3)]
[IterationCount(31)]
public class ClearedLive
{
    private readonly string folder = Directory.CreateTempSubdirectory("velmo-bench-").FullName;
    private GameServer server = null!;
    private TestPlayer player = null!;
    private UserLiveRequest start = null!;

    [Params(false, true)]
    public bool HasMissions { get; set; }

    [GlobalSetup]
    public async Task Start()
    {
        string content = Path.GetFullPath("data/content");
        MaserDataAll tables = ReadTables(content);
        if (!HasMissions) content = CopyWithoutMissions(content, tables);
        server = await GameServer.StartAsync(new ServerOptions
        {
            DataFolder = Path.Join(folder, "data"), ContentFolder = content, Messages = ServerFolder.Messages, Log = static _ => { },
        });
        player = new TestPlayer(server.Address, ServerFolder.Messages);
        await player.Register();
        await player.SignIn();
        UserMusic song = (await player.Data()).userMusics![0];
        start = new UserLiveRequest
        {
            musicId = song.musicId, musicVocalId = song.userMusicVocals![0].vocalId, deckId = 1,
            musicDifficultyId = tables.musicDifficulties!.First(chart => chart.musicId == song.musicId).id,
        };
    }

    [GlobalCleanup]
    public async Task End()
    {
        player.Dispose();
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>What the start alone costs, to be taken off.</summary>
    [Benchmark]
    public async Task<string> Begin() => (await player.Call(Endpoints.PostUserLiveAPI, start, player.Id))!.userLiveId!;

    [Benchmark]
    public async Task BeginAndClear()
    {
        var result = new UserLiveClearTrialRequest { score = 4000, perfectCount = 100, maxCombo = 100, life = 1 };
        if (await player.Call(Endpoints.PutUserLiveClearTrialAPI, result, player.Id, await Begin()) is null) throw new InvalidOperationException(player.LastError);
    }

    public static MaserDataAll ReadTables(string content) =>
        BinarySerializer.Deserialize<MaserDataAll>(File.ReadAllBytes(BuiltContent.PathOf(content, BuiltContent.Load(content)!.masterData)))!;

    private string CopyWithoutMissions(string original, MaserDataAll tables)
    {
        string copy = Path.Join(folder, "content");
        BuiltContent content = BuiltContent.Load(original)!;
        (tables.normalMissions, tables.beginnerMissions, tables.honorMissions, tables.characterMissions, tables.liveMissions) = ([], [], [], [], []);
        Directory.CreateDirectory(BuiltContent.FilesFolder(copy));
        FileUtility.WriteAllBytes(BuiltContent.PathOf(copy, content.masterData), BinarySerializer.Serialize(tables));
        content.Save(copy);
        return copy;
    }
}
