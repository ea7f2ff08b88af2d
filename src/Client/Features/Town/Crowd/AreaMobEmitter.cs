namespace Velmo;

/// <summary>Sends the crowd on its ways: some are there when an area opens, others come one by one.</summary>
public sealed class AreaMobEmitter
{
    private const int FirstOfCrowd = 33;

    /// <summary>How far along a stretch somebody may be at first, and how near to others. A place is looked for so many times, and so is a person.</summary>
    private const float FurthestStart = 0.9f, Apart = 0.55f;
    private const int Tries = 10;

    private readonly Dictionary<int, MasterCostume2D> mobSkinMap = [];
    private readonly List<float> taken = [];
    private EmitElement[] emitters = [];
    private AreaMobResourceContainer mobPool = new();
    private SceneObject? dynamicObjParent, viewObjParent;
    private SceneObject backyardParent = null!;
    private AreaClock areaClock = null!;
    private AreaDataController areaDataController = null!;

    /// <summary>Whether it sends anybody.</summary>
    public bool Enabled { get; set; }

    public Action<PanoramaAreaWalkPathData>? OnEmit { get; set; }

    public void Initialize(AreaMobResourceContainer mobPool)
    {
        this.mobPool = mobPool;
        mobSkinMap.Clear();
        foreach (AreaObjectCharacter mob in mobPool.Everybody)
        {
            mob.OnFinishWalkPath = OnFinishWalkPath;
            mob.SetShown(false);
        }

        Enabled = true;
    }

    /// <summary>Once for each area that is built.</summary>
    /// <param name="backyardParent">Who has arrived waits here for the next walk.</param>
    public void Setup(
        IReadOnlyList<PanoramaAreaWalkPathData> pathList, SceneObject? dynamicObjParent, SceneObject? viewObjParent, SceneObject backyardParent,
        AreaClock areaClock, AreaDataController areaDataController)
    {
        (this.dynamicObjParent, this.viewObjParent, this.backyardParent) = (dynamicObjParent, viewObjParent, backyardParent);
        (this.areaClock, this.areaDataController) = (areaClock, areaDataController);
        emitters = [.. pathList.Select(static path => new EmitElement(path))];
        if (!Enabled) return;
        foreach (EmitElement element in emitters)
        {
            taken.Clear();
            int count = RandomNumbers.General.Range(element.Path.InitialMin, element.Path.InitialMax + 1);
            for (int i = 0; i < count; i++) PlaceOne(element);
        }
    }

    /// <summary>In every frame in which the town lives.</summary>
    public void UpdateParam()
    {
        if (!Enabled) return;
        foreach (EmitElement element in emitters)
        {
            element.EmitTime -= Time.DeltaTime;
            if (element.EmitTime <= 0) Send(element, static (mob, emitter, path) => mob.PlayMob(emitter.dynamicObjParent, emitter.viewObjParent, path));
        }
    }

    /// <summary>For an area that is left.</summary>
    public void RecallAll()
    {
        foreach (AreaObjectCharacter mob in mobPool.Everybody) mob.StopMob(backyardParent);
    }

    public void PauseAllMob() => Hold(isHeld: true);

    public void ResumeAllMob() => Hold(isHeld: false);

    /// <summary>What somebody of the crowd wears: the first group that was asked for counts.</summary>
    public MasterCostume2D GetSkin(int character2dId, int costumeGroupId)
    {
        int id = character2dId == 0 ? FirstOfCrowd : character2dId;
        if (mobSkinMap.TryGetValue(id, out MasterCostume2D? known)) return known;
        MasterCostume2D? skin = MasterDataManager.Instance.GetMasterCostume2d(id, Math.Max(1, costumeGroupId), AreaController.AreaServerTime);
        return skin is null ? new MasterCostume2D() : mobSkinMap[id] = skin;
    }

    /// <summary>Somewhere on the way, not where another one has just been put.</summary>
    private void PlaceOne(EmitElement element)
    {
        int stretches = element.Path.Snippets.Length - 1;
        for (int i = 0; i < Tries && stretches > 0; i++)
        {
            int stretch = RandomNumbers.General.Range(0, stretches);
            float share = RandomNumbers.General.Range(0, FurthestStart), place = stretch + share;
            if (taken.Exists(other => MathF.Abs(other - place) <= Apart)) continue;
            taken.Add(place);
            Send(element, (mob, emitter, path) => mob.PrewarmMob(emitter.dynamicObjParent, emitter.viewObjParent, path, stretch, share));
            return;
        }
    }

    private void Send(EmitElement element, Action<AreaObjectCharacter, AreaMobEmitter, PanoramaAreaWalkPathData> start)
    {
        element.EmitTime = element.Path.NextInterval;
        if (mobPool.GetResource(ChooseModel(element.Path)) is not { } mob) return;
        mob.RegistAreaData(areaClock, areaDataController);
        start(mob, this, element.Path);
        SystemUtility.SafeCallback(OnEmit, element.Path);
    }

    /// <summary>Nobody is seen twice at once, unless all others are out as well.</summary>
    private string? ChooseModel(PanoramaAreaWalkPathData path)
    {
        string? model = null;
        for (int i = 0; i < Tries && (model is null || mobPool.IsOut(model)); i++)
        {
            PanoramaAreaWalkPathData.ApperMobInfo who = path.GetEmitMob();
            model = GetSkin(who.Character2dId, who.Costume2dGroupId).spineAssetbundleName;
        }

        return model;
    }

    private void OnFinishWalkPath(AreaObjectCharacter mob) => mob.OrNone()?.StopMob(backyardParent);

    private void Hold(bool isHeld)
    {
        Enabled = !isHeld;
        foreach (AreaObjectCharacter mob in mobPool.Everybody) mob.HoldMob(isHeld);
    }

    private sealed class EmitElement(PanoramaAreaWalkPathData path)
    {
        public PanoramaAreaWalkPathData Path { get; } = path;

        /// <summary>Seconds until the next one.</summary>
        public float EmitTime { get; set; } = path.NextInterval;
    }
}
