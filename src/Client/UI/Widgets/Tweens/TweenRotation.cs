/*
 * Blends two angles by progress and writes the result to the tween's target, or copies the angle
 * of a referenced target.
 */
namespace Velmo.UI;

/// <summary>Turns its object from one angle to another, in degrees.</summary>
public sealed class TweenRotation : TweenBase
{
    public Vector3 From { get; set; }

    public Vector3 To { get; set; }

    protected override ITweenTargetComponent CreateTarget(PlayComponentType componentType) => CreatePlaceTarget(componentType);

    /// <summary>
    /// Axes blend as plain numbers: from 350 to 10, half way is 180, not 0.
    /// </summary>
    protected override void Write(float progress) => TweenTarget.LocalRotation = Vector3.Lerp(From, To, progress);

    protected override void OnReference(ITweenTargetComponent other) => TweenTarget.LocalRotation = other.LocalRotation;
}
