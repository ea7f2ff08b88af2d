/*
 * Checks a small recipe against the master tables and looks for the exact fault texts. The recipe
 * adds a few matching things, one sound name in two sheets and one very short chart; other things
 * that the tables refer to are absent and have to be reported. The files of a test go into a
 * temporary folder of its own, which Dispose removes.
 */
using Velmo.Engine;

namespace Velmo.Content.Tests;

public sealed class AssetCheckTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("velmo-content-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private static byte[] Sheet(string cue) => new CueSheetWriter().Add(new CueSource(cue, new float[480], 1)).ToArray();

    [Fact]
    public void Missing_pictures_and_sounds_sounds_in_two_sheets_and_faulty_charts_are_named()
    {
        var recipe = new Recipe
        {
            Name = "a few things",
            Make = output =>
            {
                output.Add("stamp/stamp0001", "stamp0001.png", [1]);
                // Cue and sheet agree here, so the last assertion can demand silence about it.
                output.Add("music/long/antenna_bouquet", "antenna_bouquet.cues", Sheet("antenna_bouquet"));
                output.Add("live/tap_se/default", "default.cues", Sheet("se_live_tap"));
                output.Add("sound/menu/menu_common", "menu_common.cues", Sheet("se_live_tap"));
                output.Add("music/music_score/0001_01", "easy.txt", "#BPM01: 120\n#00008:01\n#00112:14\n"u8.ToArray());
            },
        };
        var faults = new List<string>();

        // Check gives null here; the faults themselves arrive through the callback handed to
        // Builder.
        Assert.Null(new Builder(folder, 1, faults.Add).Check([recipe], MasterTables.WriteAndCheck));

        Assert.Contains("Tables/stamps.txt, line 3, column assetbundleName: \"stamp/stamp0002\" has no \"stamp0002\"", faults);
        Assert.Contains("song last_ferry_first_light_2: \"music/long/last_ferry_first_light_2\" has no sound \"last_ferry_first_light_2\"",
            faults);
        Assert.Contains("sound/menu/menu_common: the sound \"se_live_tap\" is in live/tap_se/default too", faults);
        Assert.Contains("music/music_score/0001_01, easy: there are fewer than 10 judged notes", faults);
        Assert.Contains(faults, fault => fault.EndsWith("\"live2d/motion/chr_012_motion_base\" has no movement \"w-normal-look01\""));
        Assert.Contains(faults, fault => fault.EndsWith("\"sound/system_live2d/voice/chr_012\" has no sound \"system_live2d_012_002\""));
        // The counterpart of the lines above: what the recipe did add must not be called missing.
        Assert.DoesNotContain(faults, fault => fault.Contains("\"stamp0001\"") || fault.Contains("sound \"antenna_bouquet\""));
    }
}
