/*
 * Compares asset bundle names with the expected strings, first for plain arguments and then where
 * a missing file calls for a substitute. Whether a file exists and who a character is are asked
 * through two static delegates, which the second test replaces step by step. Dispose puts in
 * delegates that find nothing, so no test here is left with those of another.
 */
namespace Velmo.Model.Tests.Assets;

public sealed class AssetBundleNamesTests : IDisposable
{
    public void Dispose()
    {
        AssetBundleNames.ExistsBundleFile = static _ => false;
        AssetBundleNames.FindGameCharacter = static _ => null;
    }

    [Fact]
    public void Names_are_built_to_the_letter()
    {
        // A hundred ids share a group: 1234 / 100 is 12, and 99 falls to 0.
        Assert.Equal("actionset/group12", AssetBundleNames.GetActionSetName(1234));
        Assert.Equal("scenario/actionset/group0", AssetBundleNames.GetActionSetScenarioName(99));
        Assert.Equal("live_pv/model/stage_decoration/0007", AssetBundleNames.GetLiveStageDecorationModelName(7));
        Assert.Equal("music/jacket/ferry", AssetBundleNames.GetMusicJacketName("ferry"));
        Assert.Equal("live/tap_se/default", AssetBundleNames.GetLiveTapSeName("default"));
        Assert.Equal("after_training", AssetBundleNames.GetMemberCutoutFileName("special_training"));
    }

    [Fact]
    public void What_the_server_lacks_has_a_stand_in()
    {
        var character = new MasterGameCharacter { figure = "ladies", breastSize = "none" };
        Assert.Equal("live_pv/timeline/0001/dance", AssetBundleNames.GetLiveTimelinelName(12, "dance"));
        Assert.Equal("live_pv/model/character/face/21/0001", AssetBundleNames.GetLiveCharacterFaceModelName("07/0004"));
        Assert.Equal("live_pv/model/character/body/99/0001/ladies", AssetBundleNames.GetLiveCharacterBodyModelName(character, "07/0004"));
        Assert.Equal("test_bgm", AssetBundleNames.GetMusicShortFileName("ferry"));

        var unit = new MasterGameCharacterUnit { id = 7, gameCharacterId = 3 };
        // No character is found, so the costume motion falls back to result/01.
        Assert.Equal("model3d/motion/result/01", AssetBundleNames.GetModel3DMotionBundleName(unit, Model3dMotionType.Costume));

        AssetBundleNames.ExistsBundleFile = static _ => true;
        AssetBundleNames.FindGameCharacter = static id => id == 3 ? new MasterGameCharacter { figure = "mens" } : null;
        // The figure mens is spelled mans in the name.
        Assert.Equal("model3d/motion/costume/mans", AssetBundleNames.GetModel3DMotionBundleName(unit, Model3dMotionType.Costume));
        Assert.Equal("model3d/motion/result/07", AssetBundleNames.GetModel3DMotionBundleName(unit, Model3dMotionType.Result));

        // Of the faces only 07/0001 exists, and it is preferred to the 21/0001 used above.
        AssetBundleNames.ExistsBundleFile = static name => name is "live_pv/model/character/face/07/0001" or "music/short/ferry";
        Assert.Equal("live_pv/model/character/face/07/0001", AssetBundleNames.GetLiveCharacterFaceModelName("07/0004"));
        Assert.Equal("ferry_short", AssetBundleNames.GetMusicShortFileName("ferry"));
    }
}
