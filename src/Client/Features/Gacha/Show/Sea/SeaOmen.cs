namespace Velmo;

/// <summary>A light that wakes under the water, near the viewer. It rises with the strings and stays in the sky.</summary>
public sealed class SeaOmen : StageLight
{
    private static readonly ValueName ColorValue = "_Omen", DeepValue = "_OmenDeep", RingsValue = "_OmenRings";

    public Color Color { get; set; }

    /// <summary>How bright it is under the water.</summary>
    public float Deep { get; set; }

    /// <summary>Metres.</summary>
    public float Reach { get; set; } = 1;

    /// <summary>How much of it lies on sky and town.</summary>
    public float Rise { get; set; }

    /// <summary>So many rings of light run out from it, one after the other: who cannot tell the colours counts them.</summary>
    public int Rings { get; set; }

    /// <summary>How many of them may be lit by now.</summary>
    public float Lit { get; set; }

    protected override void OnEnabled() => this.GetComponentInParent<NightSea>(includeInactive: true)!.Omen = this;

    protected override void Shine(ShaderValues values)
    {
        values.Set(ColorValue, Color.WithAlpha(Rise));
        values.Set(DeepValue, new Vector4(Transform.Position.X, Transform.Position.Z, Reach, Deep));
        values.Set(RingsValue, MathF.Min(Lit, Rings));
    }
}
