namespace Velmo;

/// <summary>A motion and how it blends.</summary>
public sealed class Model2DBuildMotion
{
    /// <summary>The name of its clip, without the ending.</summary>
    public string ClipAssetName = "";

    public Model2DBuildMotionMetaData? Meta;
}
