namespace Velmo;

/// <summary>Some people of the crowd who look alike.</summary>
public sealed class AreaMobPool
{
    private readonly List<AreaObjectCharacter> resources = [];
    private int pickIndex;

    public IReadOnlyList<AreaObjectCharacter> Resources => resources;

    public bool IsOut => resources.Exists(static mob => mob.ActionSetState == AreaObjectCharacter.ActionSetPlayState.Play);

    public void Add(AreaObjectCharacter mob) => resources.Add(mob);

    /// <summary>The next one in turn; none while that one is walking, even if others are free.</summary>
    public AreaObjectCharacter? GetResource()
    {
        if (resources.Count == 0 || resources[pickIndex].ActionSetState == AreaObjectCharacter.ActionSetPlayState.Play) return null;
        AreaObjectCharacter free = resources[pickIndex];
        pickIndex = (pickIndex + 1) % resources.Count;
        return free;
    }

    public void Clear()
    {
        foreach (AreaObjectCharacter mob in resources) mob.OrNone()?.SceneObject.Destroy();
        resources.Clear();
    }
}
