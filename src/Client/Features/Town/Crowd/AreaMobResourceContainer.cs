namespace Velmo;

/// <summary>People of the crowd, ready to walk.</summary>
public sealed class AreaMobResourceContainer
{
    public enum MobType
    {
        Common = 0,
        Limited = 1,
    }

    /// <param name="backyard">They wait here.</param>
    public void Initialize(SceneObject backyard) { }

    public void AddPool(MobType type, AreaDataController areaDataController, CharacterCacheData mobResource, AreaClock clock, int count) { }

    public void DestroyPoolAll() { }
}
