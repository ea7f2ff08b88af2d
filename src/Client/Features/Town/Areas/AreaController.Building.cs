namespace Velmo;

/// <content>An area that was loaded becomes the one that is shown.</content>
public sealed partial class AreaController
{
    /// <summary>How many of a kind the crowd has at most.</summary>
    private const int MobsOfAKind = 3;

    private readonly AreaMobEmitter areaMobEmitter = new();
    private readonly AreaMobResourceContainer mobResourceContainer = new();

    /// <summary>Builds an area that was loaded. Without its template the place stays empty.</summary>
    /// <param name="cameraPosition">None is the area's own.</param>
    public void InstantiateArea(int areaId, Vector2? cameraPosition = null)
    {
        if (GetResourceCache(areaCacheMap, areaId).AreaPrefab is not { } template)
        {
            LogUtility.LogError("AreaCacheData prefab is null area:{0}", areaId);
            return;
        }

        (currentAreaObjectRef, preparedArea) = (preparedArea.OrNone() ?? template.Create(mobBackyard), null);
        currentAreaObjectRef.SetParent(SceneObject);
        currentAreaObjectRef.SetLayer(RenderLayers.Find("Area"));
        CurrentAreaDataContoller = currentAreaObjectRef.GetComponent<AreaDataController>();
        if (CurrentAreaDataContoller is not { } area)
        {
            LogUtility.LogError("AreaDataController is null area:{0}", areaId);
            return;
        }

        areaCamera.Setup(area.AreaViewType, area.DefaultPosition, area.ScrollMin, area.ScrollMax);
        areaItemController.Instantiate(areaId, UserAreaMap, area);
        spawnCharacters.Clear();
        actionSetController.PlayPlan(areaId, ActionSetController.ActionSetPlanPlayMode.Reproduction);
        (area.OnEnterShop, area.OnClickCharacter, area.OnChangeArea) = (OnClickShop, OnClickCharacter, OnChangeArea);
        area.Setup(this);
        SetupMobs(area);
        areaCamera.AddGestureHandlers(area.CameraGestureHandlers);
        areaCamera.SetPosition(cameraPosition ?? area.DefaultPosition, FirstSize);
        HasSigns = HasSigns; // Also for what has just come.
        if (area.AreaViewType == AreaViewType.side_view) PrepareZoom();
        SystemUtility.SafeCallback(OnInstantiateArea);
        AreaInCameraFocus();
        ResumeWorld();
    }

    /// <summary>Doors of side views zoom into a picture, and some drivers compile anew for drawing into one. That is done while nobody sees the town.</summary>
    private void PrepareZoom()
    {
        RenderTexturePool temporaries = GameLoop.Current.Graphics.Temporaries;
        RenderTexture nowhere = temporaries.Rent(16, 9, hasDepth: true);
        areaCamera.ViewCamera.Target = nowhere;
        areaCamera.ViewCamera.Draw();
        areaCamera.ViewCamera.Target = null;
        temporaries.Return(nowhere);
    }

    /// <summary>Brings somebody into the area. None comes without clothes or pictures.</summary>
    /// <param name="costumeGroupId">They wear what belongs to this group now.</param>
    public AreaObjectCharacter? InstantiateCharacter(int character2dId, int costumeGroupId, CharacterDirection initDirection)
    {
        if (MasterDataManager.Instance.GetMasterCostume2d(character2dId, Math.Max(1, costumeGroupId), AreaServerTime) is not { } costume)
        {
            LogUtility.LogError("costume2D is null. character2dId:{0} costumeGroupId={1}", character2dId, costumeGroupId);
            return null;
        }

        string name = CharacterUtility.GetSkeletonName(costume, initDirection);
        CharacterCacheData cache = GetResourceCache(CharacterCacheMap, name);
        SkeletonModelCharacter? baseModel = SkeletonModelCharacter.BaseModel;
        if (cache.BuildData is null || baseModel is null || CurrentAreaDataContoller is not { } area)
        {
            LogUtility.LogError("LoadArea charaAsset is null. charaResourceId={0}", name);
            return null;
        }

        if (spawnCharacters.TryGetValue(character2dId, out AreaObjectCharacter? known))
        {
            LogUtility.LogError("Conflict characterId {0}", character2dId);
            return known;
        }

        var somebody = new SceneObject(FormattableString.Invariant($"AreaCharacter{character2dId}"), area.DynamicObjectParent).AddComponent<AreaObjectCharacter>();
        somebody.Setup(character2dId, baseModel, cache, area, areaClock);
        return spawnCharacters[character2dId] = somebody;
    }

    /// <summary>They are gone for good.</summary>
    public void RemoveCharacter(int character2dId)
    {
        if (spawnCharacters.Remove(character2dId, out AreaObjectCharacter? somebody)) somebody.SceneObject.Destroy();
    }

    private void SetupMobs(AreaDataController area)
    {
        foreach (string name in loadMobNames)
            mobResourceContainer.AddPool(area, GetResourceCache(CharacterCacheMap, name), areaClock, MobsOfAKind);
        areaMobEmitter.Initialize(mobResourceContainer);
        areaMobEmitter.Setup(area.WalkPathDataList, area.DynamicObjectParent, area.ViewAreaObjectsParent, mobBackyard, areaClock, area);
    }
}
