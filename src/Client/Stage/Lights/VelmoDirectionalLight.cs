namespace Velmo;

/// <summary>Sun, moon or spotlight from far away. It shines where its object looks.</summary>
public sealed class VelmoDirectionalLight : StageLight
{
    public void Reset() => Transform.LocalEulerAngles = new Vector3(-45, 60, 0);

    protected override void Shine(ShaderValues values)
    {
        var way = new Vector4(Transform.Forward, 0);
        values.Set(ShaderPropertyID.WORLD_SPACE_LIGHT_POS_0_ID, way);
        values.Set(ShaderPropertyID.VELMO_DIRECTIONAL_LIGHT_ID, way);
    }
}
