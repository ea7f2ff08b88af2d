/*
 * Tests how a bundle brings cue sheets and a sound configuration into the manager and how they are
 * let go. A bundle is put on the test server with its SoundBundleBuildData.json, opened and
 * fetched, and then loaded with a callback or directly. Answers are gathered in the list called
 * loaded, whose order and count show when a load has ended. TakeErrors is read in between, so that
 * errors are counted per stage.
 */
using System.Text;

namespace Velmo.Client.Tests;

public class SoundBundleTests : SoundTest
{
    [Fact]
    public void A_bundle_brings_its_sheets_whole_or_in_parts_and_takes_them_along()
    {
        byte[] split = Sheet(("jacket", 1));
        // The split sheet is stored as part1 and part2: {0} is filled with numbers that begin at
        // 1, up to spilitFileNum.
        var list = new SoundBundleBuildData
        {
            acbFiles =
            [
                new SoundBundleData { assetBundleFileName = "whole", cueSheetName = "whole" },
                new SoundBundleData
                {
                    assetBundleFileName = "part{0}", cueSheetName = "split", formatType = SoundBundleData.FormatType.Split,
                    spilitFileNum = 2,
                },
            ],
        };
        Server.Add("music/long/1", ("SoundBundleBuildData.json", JsonBytes(list)), ("whole.cues", Sheet(("song", 1))),
            ("part1.bytes", split[..100]), ("part2.bytes", split[100..]));
        Open();
        Fetch(1, null, "music/long/1");

        List<bool> loaded = [];
        Sounds.LoadSoundBundleAsync("music/long/1", loaded.Add);
        Sounds.LoadSoundBundleAsync("music/long/1", loaded.Add);
        Until(() => loaded.Count == 2);
        // Two loads of one bundle overlap. One is turned away with false and an error before the
        // other answers true.
        Assert.Equal([false, true], loaded);
        Assert.Single(TakeErrors());
        Assert.True(Sounds.ExistsCueName("song") && Sounds.ExistsCueName("jacket"));
        Step(2);
        Assert.Equal(16, HeaderOf("music_long_1"));

        // A bundle on the ignore list outlives UnloadSoundBundleAll. After the list is cleared the
        // same call removes its sheets.
        Sounds.AddUnloadIgnoreSoundBundle("music/long/1");
        Sounds.UnloadSoundBundleAll();
        Assert.True(Sounds.ExistsCueName("song"));
        Sounds.ClearUnloadIgnoreSoundBundle();
        Assert.True(Sounds.LoadSoundBundle("music/long/1", unloadAssetLoader: false));
        // The header reads 32 while a load with unloadAssetLoader: false keeps hold of the bundle,
        // and 16 again two steps after the sheets are unloaded.
        Assert.Equal(32, HeaderOf("music_long_1"));
        Sounds.UnloadSoundBundleAll();
        Assert.False(Sounds.ExistsCueName("song") || Sounds.IsLoadedSoundBundle("music/long/1"));
        Step(2);
        Assert.Equal(16, HeaderOf("music_long_1"));
        Assert.Equal(0u, Sounds.PlaySE("song"));
        Assert.Single(TakeErrors());
    }

    /// <summary>
    /// The first text is not JSON at all, the second is valid JSON that yields no object. Both must
    /// end in false.
    /// </summary>
    [Theory]
    [InlineData("no list")]
    [InlineData("null")]
    public void A_damaged_list_of_sounds_ends_the_load_and_leaves_the_bundle_free(string list)
    {
        Server.Add("voices", ("SoundBundleBuildData.json", Encoding.UTF8.GetBytes(list)));
        Open();
        Fetch(1, null, "voices");
        List<bool> loaded = [];
        Sounds.LoadSoundBundleAsync("voices", loaded.Add);
        Until(() => loaded.Count == 1);
        // Begun only after the first answer. If the failed load had kept its lock, this one would
        // log the message about the lock that is excluded below.
        Sounds.LoadSoundBundleAsync("voices", loaded.Add);
        Until(() => loaded.Count == 2);
        Assert.Equal([false, false], loaded);
        Assert.False(Sounds.LoadSoundBundle("voices"));
        Assert.DoesNotContain(TakeErrors(), static line => line.Contains("作業ロック中"));
    }

    [Fact]
    public void A_bundle_may_bring_a_configuration_and_goes_on_without_one_that_is_missing()
    {
        Assert.True(Sounds.IsInitialized);
        Assert.Equal("GAYA_Cheer", GameLoop.Current.Audio.VolumeControls["SE_GAYA_CHEER"]);
        AddBundle("complete", ("show.json", JsonBytes(new SoundConfiguration { volumeControls = new() { ["rain"] = "weather" } })));
        // Three bytes that are no JSON stand for a damaged configuration. The bundle called
        // incomplete names the same acfFile but has no such file.
        AddBundle("damaged", ("show.json", [1, 2, 3]));
        AddBundle("incomplete");
        Open();
        Fetch(1, null, "complete", "damaged", "incomplete");
        Sounds.Load("music", Sheet(("old music", 5)));
        Sounds.PlayBGM("old music", 0);

        List<bool> loaded = [];
        Sounds.LoadSoundBundleAsync("incomplete", loaded.Add);
        Until(() => loaded.Count == 1);
        Assert.True(Sounds.LoadSoundBundle("incomplete"));
        // One error for each of the two loads of the incomplete bundle. The first answered false
        // and the second true, and its sheet is there all the same.
        Assert.Equal(2, TakeErrors().Count());
        Assert.True(Sounds.LoadSoundBundle("damaged"));
        Assert.Single(TakeErrors());
        // The configuration from before must stay in force after both failures.
        Assert.True(GameLoop.Current.Audio.VolumeControls.ContainsKey("SE_GAYA_CHEER"));

        Sounds.PlayBGM("old music", 0);
        Sounds.LoadSoundBundleAsync("complete", loaded.Add);
        Until(() => loaded.Count == 2);
        Assert.Equal([false, true], loaded);
        Assert.Equal("weather", GameLoop.Current.Audio.VolumeControls["rain"]);
        // Taking over a new configuration ends the music that was playing.
        Assert.Equal("", Sounds.GetCurrentBGMName());
        Assert.True(Sounds.ExistsCueName("complete") && Sounds.ExistsCueName("incomplete"));

        // Each cue bears its bundle's name, so ExistsCueName tells whether that bundle's sheet
        // arrived.
        void AddBundle(string name, params (string Name, byte[] Data)[] files) => Server.Add(
            name,
            [
                ("SoundBundleBuildData.json", JsonBytes(new SoundBundleBuildData
                {
                    acfFile = "show", acbFiles = [new SoundBundleData { assetBundleFileName = "sounds", cueSheetName = name }],
                })),
                ("sounds.cues", Sheet((name, 1))),
                .. files,
            ]);
    }
}
