namespace Velmo;

/// <summary>Repeats and moves a picture on one thing alone. Timelines can move it.</summary>
public sealed class MaterialST : StageProp
{
    public float TilingX { get; set; } = 1;

    public float TilingY { get; set; } = 1;

    public float OffsetX { get; set; }

    public float OffsetY { get; set; }

    protected override void OnLateUpdate() => Values?.Set(ShaderPropertyID.MAIN_TEX_ST_ID, new Vector4(TilingX, TilingY, OffsetX, OffsetY));
}
