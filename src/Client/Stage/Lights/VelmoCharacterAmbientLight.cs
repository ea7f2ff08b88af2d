/*
 * Puts one person's light colour and intensity into tables for the whole formation and hands these
 * to the shaders in each late update.
 */
namespace Velmo;

/// <summary>The light in which one person stands.</summary>
public sealed class VelmoCharacterAmbientLight : CharacterLight
{
    /// <summary>
    /// Static, because the lights of all persons share these tables and each writes only its own
    /// entry.
    /// </summary>
    private static readonly float[] intensityArray = new float[Places];
    private static readonly Vector4[] colorArray = new Vector4[Places];

    public Color Color { get; set; } = Color.White;

    public float Intensity { get; set; } = 1;

    public void Reset() => (Color, Intensity) = (new Color(0.5f, 0.5f, 0.5f), 1);

    protected override void Shine(ShaderValues values)
    {
        if (IsInFormation) (intensityArray[FormationId], colorArray[FormationId]) = (Intensity, Color.ToVector4());
        values.Set(ShaderPropertyID.VELMO_CHARACTER_AMBIENT_LIGHT_INTENSITY_ARRAY_ID, intensityArray);
        values.Set(ShaderPropertyID.VELMO_CHARACTER_AMBIENT_LIGHT_COLOR_ARRAY_ID, colorArray);
    }
}
