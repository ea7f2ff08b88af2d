/*
 * Plays songs through MusicSelectBGMController from four small bundles, A to D, and checks what
 * gets loaded, what stays loaded and what is heard. Ask only starts a load, so a test runs Settle
 * before it looks at what was loaded. The constructor serves and fetches the bundles and then
 * records in asked what the sound manager reports.
 */
namespace Velmo.Client.Tests.Features.Music;

public sealed class MusicSelectBGMControllerTests : SoundTest
{
    private readonly List<string> asked = [];

    public MusicSelectBGMControllerTests()
    {
        string[] bundles = ["A", "B", "C", "D"];
        foreach (string name in bundles)
        {
            var list = new SoundBundleBuildData { acbFiles = [new SoundBundleData { assetBundleFileName = "sounds", cueSheetName = name }] };
            Server.Add(name, ("SoundBundleBuildData.json", JsonBytes(list)), ("sounds.cues", Sheet(($"song {name}", 60), ("BGM_AREA", 60))));
        }

        Open();
        Fetch(1, null, bundles);
        Sounds.Asked += asked.Add;
    }

    private static MusicSelectBGMController Player => MusicSelectBGMController.Instance;

    [Fact]
    public void Songs_that_pass_by_while_another_loads_are_never_loaded()
    {
        // A starts to load and B waits. C then takes the place of B, so the newest request alone
        // follows A.
        Ask("A", "B", "C");
        Settle();
        Assert.Equal(["song A", "song C"], asked);
        Assert.Equal("A C", Loaded());
        Ask("C");
        Assert.Equal("song C", Sounds.GetCurrentBGMName());
    }

    [Fact]
    public void The_song_that_was_played_longest_ago_makes_room()
    {
        // Two bundles stay loaded. The second A makes B the one played longest ago, so C pushes B
        // out; going by the order of loading would leave B and C.
        foreach (string name in (string[])["A", "B", "A", "C"])
        {
            Ask(name);
            Settle();
        }

        Assert.Equal(("A C", "song C"), (Loaded(), Sounds.GetCurrentBGMName()));
    }

    [Fact]
    public void The_towns_music_brings_its_beat()
    {
        Player.LoadAndPlayAsync("A", "BGM_AREA", isFadeLoop: false);
        Settle();
        Assert.Equal(375, Sounds.BGMPlayer.Interval4Beat);
        Assert.NotNull(Sounds.BGMPlayer.HeardBeats);
    }

    [Fact]
    public void What_comes_after_its_screen_has_gone_stays_silent()
    {
        Ask("A");
        Settle();
        Ask("B", "C");
        // The name passed is the bundle to keep: A plays on, while B, still loading, and C, still
        // waiting, are dropped.
        Player.UnloadAll("A");
        Settle();
        Assert.Equal(("A", "song A"), (Loaded(), Sounds.GetCurrentBGMName()));

        // Unless the next screen plays it on.
        Ask("D");
        Player.UnloadAll("D");
        Ask("D");
        Settle();
        Assert.Equal(("D", "song D"), (Loaded(), Sounds.GetCurrentBGMName()));
    }

    [Fact]
    public void A_song_that_cannot_be_loaded_leaves_the_music_playing()
    {
        Ask("A");
        Settle();
        Ask("missing", "B");
        Settle();
        Assert.NotEmpty(TakeErrors());
        Assert.Equal("song B", Sounds.GetCurrentBGMName());
    }

    private static void Ask(params string[] names)
    {
        foreach (string name in names) Player.LoadAndPlayAsync(name, $"song {name}", isFadeLoop: true);
    }

    private void Settle() => Until(static () => !Player.IsLoading);

    /// <summary>
    /// The names come out in alphabetical order, so the result tells what is loaded but not in
    /// which order that happened.
    /// </summary>
    private static string Loaded() => string.Join(' ', new[] { "A", "B", "C", "D" }.Where(Sounds.IsLoadedSoundBundle));
}
