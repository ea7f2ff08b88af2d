/*
 * Passes quality, resting and reset on to the PostEffect found among its object's children. Setup
 * must run first: until then the field is null, and the other members would throw.
 */
namespace Velmo;

/// <summary>Films a stage through a <see cref="PostEffect"/>.</summary>
public sealed class MainCamera : Component
{
    private PostEffect postEffect = null!;

    public RenderingQuality Quality { get => postEffect.Quality; set => postEffect.Quality = value; }

    /// <inheritdoc cref="PostEffect.IsResting"/>
    public bool IsResting { get => postEffect.IsResting; set => postEffect.IsResting = value; }

    /// <inheritdoc cref="PostEffect.Setup"/>
    public void Setup(RenderTexture? renderTexture)
    {
        postEffect = this.GetComponentInChildren<PostEffect>()!;
        postEffect.Setup(renderTexture);
    }

    public void Reset() => postEffect.Reset();
}
