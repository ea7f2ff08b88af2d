/*
 * Blends the local scale of its target between two sizes by progress, or copies the scale of a
 * referenced target.
 */
namespace Velmo.UI;

/// <summary>Lets its object grow or shrink.</summary>
public sealed class TweenScale : TweenBase
{
    public Vector3 From { get; set; }

    public Vector3 To { get; set; }

    protected override ITweenTargetComponent CreateTarget(PlayComponentType componentType) => CreatePlaceTarget(componentType);

    /// <summary>
    /// From (1, 1, 1) to (2, 1, 1), half way is (1.5, 1, 1).
    /// </summary>
    protected override void Write(float progress) => TweenTarget.LocalScale = Vector3.Lerp(From, To, progress);

    protected override void OnReference(ITweenTargetComponent other) => TweenTarget.LocalScale = other.LocalScale;
}
