/*
 * Gets an area ready out of sight before it is shown. LoadAreaAssets loads the template through
 * the area's cache entry, makes it under mobBackyard and leaves it in preparedArea. Then the
 * picture uploads, the reading of ground and light, the things, the icon names and the people
 * overlap, and the routine ends only when all of them are through. LoadPeople finds the models
 * that the walk paths call for, loads them by LoadMob and then turns to the action sets, whose
 * plans must have been added by then.
 */
using System.Collections;

namespace Velmo;

/// <content>All that an area needs, in the order in which one part needs the other.</content>
public sealed partial class AreaController
{
    /// <summary>Somebody of the crowd who stands in for all that cannot walk there.</summary>
    private const int FirstMob = 33;

    /// <summary>
    /// Names whose bundle and resource have both loaded without an error, cut down to the present
    /// area's at each load of people.
    /// </summary>
    private readonly HashSet<string> loadMobNames = [];
    /// <summary>
    /// Made but not yet shown. The next load destroys what is still here, and so does DestroyArea.
    /// </summary>
    private SceneObject? preparedArea;

    /// <summary>For a routine. Without people or things an area can still be shown; without its picture it ends there.</summary>
    public IEnumerator LoadAreaAssets(int areaId, Action? onError)
    {
        // Neither step gets an error callback: a failure of either leaves AreaPrefab null, so the
        // one test below reports it once.
        AreaCacheData cache = GetResourceCache(areaCacheMap, areaId);
        yield return cache.LoadBundleAsync(coroutineExecutor, null);
        yield return cache.LoadResourceAsync(coroutineExecutor, null);
        if (cache.AreaPrefab is not { } template)
        {
            SystemUtility.SafeCallback(onError);
            yield break;
        }

        preparedArea.OrNone()?.Destroy();
        preparedArea = template.Create(mobBackyard);
        IRequest[] uploads = SendAhead(preparedArea);
        var area = preparedArea.GetComponent<AreaDataController>();
        // Begun before the other loads so that it runs beside them; the last loop looks once a
        // frame whether it is through.
        Task reading = area is null ? Task.CompletedTask : BackgroundLoads.Do(area.ReadAhead);
        // Plans of the former area go first. An area that the player does not have gets no new
        // plans and no things, but is loaded all the same.
        actionSetController.CleanPlans();
        UserArea? userArea = GetUserArea(areaId);
        if (userArea is not null) actionSetController.AddPlans(userArea.actionSets, areaId);
        List<IEnumerator> loads = [.. (userArea?.areaItems ?? []).Select(item => areaItemController.LoadAreaItemOneAsync(item.areaItemId))];
        loads.Add(AreaChangeIconHUD.ReadNames());
        if (SkeletonModelCharacter.MakeBaseModel()) loads.Add(LoadPeople(area));
        yield return SystemUtility.WaitForAll(coroutineExecutor, loads);
        foreach (IRequest upload in uploads) yield return upload;
        while (!reading.IsCompleted) yield return null;
    }

    /// <summary>An area's pictures are large: the first frame that shows them would stumble.</summary>
    private static IRequest[] SendAhead(SceneObject area) =>
    [
        .. area.GetComponentsInChildren<SpriteRenderer>(includeInactive: true).Select(static it => it.Sprite?.Texture).OfType<Texture>().Distinct()
            .Select(GameLoop.Current.Graphics.Upload),
    ];

    private IEnumerator LoadPeople(AreaDataController? area)
    {
        HashSet<string> mobs = area is null ? [] : MobNamesOf(area);
        // Without an area the set is empty, which empties loadMobNames too. Names that both areas
        // share stay.
        loadMobNames.IntersectWith(mobs);
        yield return SystemUtility.WaitForAll(coroutineExecutor, mobs.Select(LoadMob));
        yield return actionSetController.LoadActionSetAndCharactersAsync(CharacterCacheMap);
    }

    /// <summary>The models of all who may walk through an area.</summary>
    private static HashSet<string> MobNamesOf(AreaDataController area)
    {
        MasterDataManager master = MasterDataManager.Instance;
        HashSet<string> names = [];
        foreach ((int id, PanoramaAreaWalkPathData.ApperMobInfo mob) in area.GetApperMobs())
        {
            MasterCharacter2D? person = master.GetMasterCharacter2D(id == 0 ? FirstMob : id);
            if (person is null) continue;
            // Anyone who is not of the mob type is replaced by 33. An id of 0 already looks up 33,
            // and a costume group of 0 counts as 1. Whoever has no costume or no bundle name is
            // left out.
            int who = person.characterType == MasterCharacter2D.CHARATER_TYPE_MOB ? person.id : FirstMob;
            if (master.GetMasterCostume2d(who, Math.Max(1, mob.Costume2dGroupId), AreaServerTime) is { spineAssetbundleName: { Length: > 0 } name }) names.Add(name);
        }

        return names;
    }

    private IEnumerator LoadMob(string name)
    {
        // Either step's callback clears this. A bundle that fails skips the resource, and the name
        // is not added; the other mobs go on loading.
        bool isSound = true;
        CharacterCacheData cache = GetResourceCache(CharacterCacheMap, name);
        yield return cache.LoadBundleAsync(coroutineExecutor, () => isSound = false);
        if (isSound) yield return cache.LoadResourceAsync(coroutineExecutor, () => isSound = false);
        if (isSound) loadMobNames.Add(name);
    }
}
