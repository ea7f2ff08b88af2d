namespace Velmo.UI;

/// <summary>Fades its object: a sprite, a graphic, or all that lies in a group.</summary>
public sealed class TweenAlpha : TweenBase
{
    public float From { get; set; } = 1;

    public float To { get; set; } = 1;

    protected override ITweenTargetComponent CreateTarget(PlayComponentType componentType) => CreateColorTarget(componentType);

    protected override void Write(float progress) => TweenTarget.Alpha = float.Lerp(From, To, progress);

    protected override void OnReference(ITweenTargetComponent other) => TweenTarget.Alpha = other.Alpha;
}
