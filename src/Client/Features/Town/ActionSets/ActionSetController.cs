using System.Collections;

namespace Velmo;

/// <summary>The scenes of an area: which of them play, who acts in them, and how far they have got.</summary>
public sealed partial class ActionSetController : Component
{
    private readonly Dictionary<int, ActionSetPlayer> currentPlayers = [];
    private readonly List<UseActionSetPlanData> plans = [];
    private AreaController areaController = null!;
    private AreaClock areaClock = null!;
    private InstantiateCharacterMethod instantiaceCharacter = null!;

    public delegate AreaObjectCharacter? InstantiateCharacterMethod(int character2dId, int costumeGroupId, CharacterDirection initDirection);

    public enum ActionSetPlanPlayMode
    {
        /// <summary>Everybody stands where the scene has got to by now.</summary>
        Reproduction = 0,

        /// <summary>The scene begins; people walk to their places first.</summary>
        Blend = 1,
    }

    /// <summary>By their ids.</summary>
    public IReadOnlyDictionary<int, ActionSetPlayer> CurrentPlayers => currentPlayers;

    public void Init(AreaController areaController, AreaClock areaClock, InstantiateCharacterMethod instantiaceCharacter) =>
        (this.areaController, this.areaClock, this.instantiaceCharacter) = (areaController, areaClock, instantiaceCharacter);

    /// <summary>For an area that is about to be loaded. A scene counts once.</summary>
    public void AddPlans(UserActionSet[]? actionSets, int areaId)
    {
        foreach (UserActionSet actionSet in actionSets ?? [])
            if (!ExistsActionSetPlan(actionSet.id)) plans.Add(new UseActionSetPlanData(areaId, actionSet));
    }

    public bool ExistsActionSetPlan(int actionSetId) => plans.Exists(plan => plan.ActionSetId == actionSetId);

    public void CleanPlans() => plans.Clear();

    /// <summary>For an area that is left.</summary>
    public void DestroyCurrentPlayer() => currentPlayers.Clear();

    public void UnloadAll()
    {
        CleanPlans();
        DestroyCurrentPlayer();
    }

    /// <summary>For a routine, which goes on while the town is hidden. A scene that cannot be loaded is left out.</summary>
    public IEnumerator LoadActionSetAndCharactersAsync(Dictionary<string, CharacterCacheData> characterCacheMap)
    {
        var scripts = plans.GroupBy(static plan => AssetBundleNames.GetActionSetName(plan.ActionSetId)).Select(LoadScripts);
        yield return SystemUtility.WaitForAll(ScreenManager.Instance, [.. scripts]);
        plans.RemoveAll(static plan => plan.Data is null);

        string[] models = [.. plans.SelectMany(static plan => plan.Data!.Details).Select(NameOfModel).Where(static name => name.Length > 0).Distinct()];
        HashSet<string> lost = [];
        yield return SystemUtility.WaitForAll(ScreenManager.Instance, models.Select(name => LoadModel(AreaController.GetResourceCache(characterCacheMap, name), lost)));
        plans.RemoveAll(plan => plan.Data!.Details.Any(detail => lost.Contains(NameOfModel(detail))));
    }

    /// <summary>Begins all scenes of an area that were loaded.</summary>
    public void PlayPlan(int areaId, ActionSetPlanPlayMode planPlayMode)
    {
        foreach (UseActionSetPlanData plan in plans)
            if (plan.AreaId == areaId && !currentPlayers.ContainsKey(plan.ActionSetId)) Begin(plan, planPlayMode);
        plans.Clear();
        areaController.CurrentAreaDataContoller?.AttachDynamicObjectEvent();
    }

    public bool ExistsPlayingActionSet(int actionSetId) => currentPlayers.ContainsKey(actionSetId);

    public ActionSetPlayer? GetPlayer(int actionSetId) => currentPlayers.GetValueOrDefault(actionSetId);

    /// <summary>The step at which somebody of a scene is; below 0 when there is nobody to wait for.</summary>
    public int GetSyncTargetPathNumber(int actionSetId, int areaCharacterId)
    {
        if (!currentPlayers.TryGetValue(actionSetId, out ActionSetPlayer? player)) return ExistsActionSetPlan(actionSetId) ? 0 : -1;
        return player.DetailPlayers.Find(it => it.Detail.AreaCharacterId == areaCharacterId)?.CurrentPathIndex ?? -1;
    }

    /// <summary>Whether the player has heard a talk; empty when it is not there.</summary>
    public string GetReadScenarioStatus(int actionSetId) => GetPlayer(actionSetId)?.UserActionSet.status ?? "";

    /// <summary>The player has just heard it: nobody has news any more.</summary>
    public void AlreadyReadScenario(int actionSetId)
    {
        if (GetPlayer(actionSetId) is not { UserActionSet.status: UserActionSet.ACTION_SET_STATUS_UNREAD } player) return;
        player.UserActionSet.status = UserActionSet.ACTION_SET_STATUS_ALREADY_READ;
        foreach (ActionSetDetailPlayer detail in player.DetailPlayers) detail.Chara.ViewComponent.SetupStatusIcon(AreaObjectCharacterView.StatusIconType.None);
    }

    private static string NameOfModel(ActionSetDetail detail)
    {
        MasterCostume2D? costume = MasterDataManager.Instance.GetMasterCostume2d(detail.AreaCharacterId, Math.Max(1, detail.Costume2dGroupId), AreaController.AreaServerTime);
        return costume is null ? "" : CharacterUtility.GetSkeletonName(costume, detail.InitDirection);
    }

    private static IEnumerator LoadScripts(IGrouping<string, UseActionSetPlanData> plansOfBundle)
    {
        UseActionSetPlanData[] wanted = [.. plansOfBundle];
        AssetBundleLoader? loader = AssetManager.Instance.LoadAssetBundleAsync(plansOfBundle.Key);
        if (loader is not null) yield return loader.WaitForLoadedAssetBundle();
        string[] scripts = Array.ConvertAll(wanted, static plan => MasterDataManager.Instance.GetMasterActionSet(plan.ActionSetId)?.scriptId ?? "");
        Task<ActionSetData?>?[] readings = Array.ConvertAll(scripts, script => loader?.LoadResource<TextAsset>(script)?.ReadAsync<ActionSetData>());
        for (int i = 0; i < wanted.Length; i++)
        {
            while (readings[i] is { IsCompleted: false }) yield return null;
            if (readings[i] is { IsCompletedSuccessfully: true, Result: { } data }) wanted[i].Data = data;
            else LogUtility.LogErrorNoPrefix("[LoadActionSetAndCharacters]actionset load error:{0}", scripts[i]);
        }

        AssetManager.Instance.Dispose(plansOfBundle.Key, unloadLoadedAssets: true);
    }

    private static IEnumerator LoadModel(CharacterCacheData cache, HashSet<string> lost)
    {
        bool isSound = true;
        yield return cache.LoadBundleAsync(ScreenManager.Instance, () => isSound = false);
        if (isSound) yield return cache.LoadResourceAsync(ScreenManager.Instance, () => isSound = false);
        if (isSound) yield break;
        LogUtility.LogErrorNoPrefix("[LoadActionSetAndCharacters]spine resource load error:{0}", cache.BundleNameBase);
        lost.Add(cache.BundleNameBase);
    }
}
