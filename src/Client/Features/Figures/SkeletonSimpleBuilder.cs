namespace Velmo;

/// <summary>Builds a figure from assets that a template names.</summary>
public sealed class SkeletonSimpleBuilder : Component
{
    public SkeletonModel? Model { get; set; }

    public SkeletonDataAsset? SkeletonAsset { get; set; }

    public SpriteAtlas? TextureAsset { get; set; }

    /// <summary>Begins at once and repeats.</summary>
    public string DefaultAnimation { get; set; } = "";

    public bool CreateOnAwake { get; set; }

    public bool CreateOnEnable { get; set; }

    /// <summary>Does nothing while something of it is missing.</summary>
    public void BuildModel()
    {
        if (!Model.IsAlive() || SkeletonAsset is null || TextureAsset is null) return;
        Model.SkeletonDataAsset = SkeletonAsset;
        Model.AttachTexture(0, TextureAsset);
        Model.BuildFinalize();
        Transform.LocalScale = new Vector3(SkeletonModel.SCALE_RATIO, 1);
        if (DefaultAnimation.Length > 0) Model.ChangeAnimation(DefaultAnimation, true, null, 0);
    }

    protected override void OnCreated()
    {
        if (CreateOnAwake) BuildModel();
    }

    protected override void OnEnabled()
    {
        if (CreateOnEnable) BuildModel();
    }
}
