namespace Velmo.Engine;

/// <summary>A body that rays meet; see <see cref="Rays"/>.</summary>
public abstract class Collider : Component
{
    /// <summary>
    /// How far along a ray it is entered, in lengths of <paramref name="way"/>; not a number when it is missed. Both are in this object's
    /// own space. Who stands inside sees nothing of it.
    /// </summary>
    internal abstract float Meet(Vector3 from, Vector3 way);

    /// <summary>A ball in the object's own space that holds all of it: most rays miss even that.</summary>
    internal abstract (Vector3 Center, float Radius) Around { get; }

    private protected override void OnActiveChanged(bool isActive) => GameLoop.Current.Colliders.SetActive(this, isActive);
}
