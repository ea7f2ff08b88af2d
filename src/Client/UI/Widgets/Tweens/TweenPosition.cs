/*
 * Supplies TweenBase with a position: Write sets the local position between From and To, and
 * OnReference copies that of the followed tween's target.
 */
namespace Velmo.UI;

/// <summary>Moves its object from one position to another.</summary>
public sealed class TweenPosition : TweenBase
{
    public Vector3 From { get; set; }

    public Vector3 To { get; set; }

    protected override ITweenTargetComponent CreateTarget(PlayComponentType componentType) => CreatePlaceTarget(componentType);

    protected override void Write(float progress) => TweenTarget.LocalPosition = Vector3.Lerp(From, To, progress);

    protected override void OnReference(ITweenTargetComponent other) => TweenTarget.LocalPosition = other.LocalPosition;
}
