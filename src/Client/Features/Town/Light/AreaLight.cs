namespace Velmo;

/// <summary>The light of a thing, which comes on in the evening.</summary>
public sealed class AreaLight : Component
{
    private AreaHour? hour;
    private AreaSpriteRenderer picture = null!;

    /// <summary>Among all lights: 0.1 is one of the first.</summary>
    public float Turn { get; set; } = 0.16f;

    protected override void OnCreated()
    {
        hour = this.GetComponentInParent<AreaDataController>()?.Hour;
        picture = this.GetComponent<AreaSpriteRenderer>()!;
    }

    protected override void OnLateUpdate() =>
        picture.MultiplicationColor = Color.White.WithAlpha(Math.Clamp(((hour?.Lit ?? 0) - Turn) * 12 + 0.5f, 0, 1));
}
