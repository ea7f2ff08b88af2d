namespace Velmo;

/// <summary>What ends with its object: bundles that it reads from, meshes that were made for it.</summary>
public sealed class Belongings : Component
{
    private readonly List<IDisposable> all = [];

    public void Keep(IDisposable thing) => all.Add(thing);

    protected override void OnDestroyed() => all.ForEach(static thing => thing.Dispose());
}
