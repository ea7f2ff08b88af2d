namespace Velmo;

/// <summary>A lamp behind one person, which draws a bright edge around them. It shines where its object looks.</summary>
public sealed class VelmoCharacterRimLight : CharacterLight
{
    private static readonly Vector4[] lightArray = new Vector4[Places];
    private static readonly Vector4[] colorArray = new Vector4[Places];

    public Color Color { get; set; } = Color.White;

    public void Reset() => (Color, Transform.LocalRotation) = (Color.White, Quaternion.Identity);

    protected override void Shine(ShaderValues values)
    {
        if (IsInFormation) (lightArray[FormationId], colorArray[FormationId]) = (new Vector4(Transform.Forward, 0), Color.ToVector4());
        values.Set(ShaderPropertyID.VELMO_RIM_LIGHT_ARRAY_ID, lightArray);
        values.Set(ShaderPropertyID.VELMO_RIM_LIGHT_COLOR_ARRAY_ID, colorArray);
    }
}
