using Effect = Velmo.ScenarioSnippetSpecialEffect;

namespace Velmo.Client.Tests;

public class ScenarioAssetInfoTests : UITest
{
    private readonly ScenarioAssetInfo info = new();

    public ScenarioAssetInfoTests()
    {
        CachedMaserDataAll tables = MasterDataManager.Instance.Data;
        tables.character2ds = new()
        {
            [4] = new() { id = 4, characterType = MasterCharacter2D.CHARATER_TYPE_GAME_CHARACTER, characterId = 4, unit = "mastnine", assetName = "chr_004" },
            [21] = new() { id = 21, characterType = MasterCharacter2D.CHARATER_TYPE_GAME_CHARACTER, characterId = 21, unit = "vokari", assetName = "chr_021" },
        };
        tables.gameCharacters = new() { [4] = new() { id = 4, unit = "mastnine" }, [21] = new() { id = 21, unit = "vokari" } };
    }

    [Fact]
    public void An_empty_story_needs_the_common_sounds() => Assert.Equal(["sound/scenario/se/se_pack00001"], Files(new ScenarioSceneData()));

    [Fact]
    public void Each_thing_is_fetched_once_people_first() => Assert.Equal(
        [
            "live2d/model/chr_004", "live2d/motion/chr_004_motion_base", "live2d/model/chr_004_stage", "live2d/model/chr_021", "live2d/motion/chr_021_motion_base",
            "sound/scenario/bgm/quiet", "sound/scenario/se/se_pack00001", "sound/scenario/part_voice/chr_021_vokari",
            "scenario/effect/rain", "scenario/background/quay", "scenario/background/deck",
        ],
        Files(new ScenarioSceneData
        {
            AppearCharacters = [new(4, "chr_004"), new(4, "chr_004_stage"), new(4, "chr_004"), new(21, "chr_021")],
            FirstBackground = "quay", FirstBgm = "Quiet", NeedBundleNames = ["scenario/effect/rain", "scenario/effect/rain"],
            SoundData = [new() { Bgm = "quiet" }, new() { SeBundleName = "sound/scenario/se/se_pack00001" }],
            SpecialEffectData = [.. new[] { "deck", "quay", "deck" }.Select(static place => new Effect { EffectType = Effect.SpecialEffectType.ChangeBackground, StringVal = place })],
        }));

    [Fact]
    public void Who_has_no_clothes_wears_what_they_wear_every_day()
    {
        ScenarioSceneData story = new() { AppearCharacters = [new(4, "")] };
        Assert.Contains("live2d/model/004_casual", Files(story));
        MasterDataManager.Instance.Data.costume2ds = new() { [4] = [new() { costume2dGroupId = 1, character2dId = 4, fromMmddhh = "010100", toMmddhh = "010100", live2dAssetbundleName = "chr_004" }] };
        Assert.Contains("live2d/model/", Files(story)[0]);
    }

    private List<string> Files(ScenarioSceneData story)
    {
        info.CreateData(story);
        info.FinalizeData();
        return info.DownloadFiles;
    }
}
