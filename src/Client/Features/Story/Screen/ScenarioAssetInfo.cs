namespace Velmo;

/// <summary>All bundles that an episode needs, by how they are used.</summary>
public sealed class ScenarioAssetInfo
{
    /// <summary>Always there: turning pages, steps, doors.</summary>
    private const string CommonSounds = "se_pack00001";

    private const string FallbackCostume = "chr_001";
    private const int EverydayClothes = 1;

    /// <summary>What has to be on this machine.</summary>
    public List<string> DownloadFiles { get; } = [];

    public List<string> UseAssetBundles { get; } = [];

    public List<string> UseSoundBundles { get; } = [];

    /// <summary>Bundles that may hold sounds as well.</summary>
    public List<string> IncludeSoundDataBundles { get; } = [];

    /// <summary>The scene of the town in which people were asked; they talk in the clothes that they wear there.</summary>
    public ActionSetPlayer? ActionSetPlayer { get; set; }

    private static MasterDataManager Master => MasterDataManager.Instance;

    public void CreateData(ScenarioSceneData scenario)
    {
        foreach (List<string> list in (List<string>[])[DownloadFiles, UseAssetBundles, UseSoundBundles, IncludeSoundDataBundles]) list.Clear();
        foreach (string name in scenario.NeedBundleNames) AddOnce(UseAssetBundles, name);
        if (scenario.FirstBackground.Length > 0) AddOnce(UseAssetBundles, AssetBundleNames.GetScenarioBackgroundName(scenario.FirstBackground));
        foreach (ScenarioSnippetSpecialEffect effect in scenario.SpecialEffectData)
        {
            if (effect.EffectType == ScenarioSnippetSpecialEffect.SpecialEffectType.ChangeBackground)
                AddOnce(UseAssetBundles, AssetBundleNames.GetScenarioBackgroundName(effect.StringVal));
        }

        foreach (string name in scenario.IncludeSoundDataBundleNames) AddOnce(IncludeSoundDataBundles, name);
        AddMusic(scenario.FirstBgm);
        AddOnce(UseSoundBundles, AssetBundleNames.GetScenarioSEName(CommonSounds));
        foreach (ScenarioSnippetSound sound in scenario.SoundData)
        {
            AddMusic(sound.Bgm);
            if (sound.SeBundleName.Length > 0) AddOnce(UseSoundBundles, sound.SeBundleName);
        }

        foreach (ScenarioCharacterResourceSet person in scenario.AppearCharacters) AddPerson(person);
    }

    public void AddVoicePackData(string bundleName) => AddOnce(UseSoundBundles, bundleName);

    /// <summary>After all that is used has been named.</summary>
    public void FinalizeData() => DownloadFiles.AddRange([.. UseSoundBundles, .. UseAssetBundles, .. IncludeSoundDataBundles]);

    /// <summary>Under which key somebody's model is known once it is loaded.</summary>
    public static string GetCostumeKey(ScenarioCharacterResourceSet person) =>
        person.CostumeType.Length > 0 ? person.GetResourceKey() : person.GetExceptionCostumeKey();

    /// <summary>The bundle of somebody's model: what they wear in the town when they were met there, and every day when nothing is said.</summary>
    public string GetModelName(ScenarioCharacterResourceSet person)
    {
        int group = ActionSetPlayer?.Data.Details.FirstOrDefault(it => it.AreaCharacterId == person.Character2dId)?.Costume2dGroupId
            ?? (person.CostumeType.Length == 0 ? EverydayClothes : 0);
        return Master.GetMasterCostume2d(person.Character2dId, group, AreaController.AreaServerTime)?.live2dAssetbundleName is { Length: > 0 } name
            ? name
            : GetCostumeKey(person);
    }

    public static string GetMotionName(int character2dId) =>
        AssetBundleNames.GetModel2DMotionName($"{Master.GetMasterCharacter2D(character2dId)?.assetName ?? FallbackCostume}_motion_base");

    private static void AddOnce(List<string> list, string name)
    {
        if (!list.Contains(name)) list.Add(name);
    }

    private void AddMusic(string name)
    {
        if (name.Length > 0) AddOnce(UseSoundBundles, AssetBundleNames.GetScenarioBgmName(name.ToLowerInvariant()));
    }

    private void AddPerson(ScenarioCharacterResourceSet person)
    {
        AddOnce(DownloadFiles, AssetBundleNames.GetLive2DModelName(GetModelName(person)));
        AddOnce(DownloadFiles, GetMotionName(person.Character2dId));
        if (Master.GetMasterCharacter2D(person.Character2dId) is not { characterType: MasterCharacter2D.CHARATER_TYPE_GAME_CHARACTER } known) return;
        if (Master.GetMasterGameCharacter(known.characterId)?.unit != nameof(UnitType.vokari)) return;
        AddOnce(UseSoundBundles, AssetBundleNames.GetScenarioPartVoiceBundleName($"{known.assetName}_{known.unit}"));
    }
}
