namespace Velmo;

/// <summary>Sends the crowd on its ways.</summary>
public sealed class AreaMobEmitter
{
    public void Initialize(AreaMobResourceContainer mobPool) { }

    public void Setup(
        IReadOnlyList<PanoramaAreaWalkPathData> pathList, SceneObject? dynamicObjParent, SceneObject? viewObjParent, SceneObject backyardParent,
        AreaClock areaClock, AreaDataController areaDataController) { }

    /// <summary>In every frame in which the town lives.</summary>
    public void UpdateParam() { }

    public void RecallAll() { }
}
