/*
 * Supplies TweenBase with a colour: it picks the target, and writes or copies its Color.
 */
namespace Velmo.UI;

/// <summary>Takes its object from one colour to another.</summary>
public sealed class TweenColor : TweenBase
{
    public Color From { get; set; } = Color.White;

    public Color To { get; set; } = Color.White;

    protected override ITweenTargetComponent CreateTarget(PlayComponentType componentType) => CreateColorTarget(componentType);

    /// <summary>
    /// Blends all four channels, so alpha moves along with the colour.
    /// </summary>
    protected override void Write(float progress) =>
        TweenTarget.Color = Color.From(Vector4.Lerp(From.ToVector4(), To.ToVector4(), progress));

    protected override void OnReference(ITweenTargetComponent other) => TweenTarget.Color = other.Color;
}
