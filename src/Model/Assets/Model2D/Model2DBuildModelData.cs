namespace Velmo;

/// <summary>Which files make up a standing person. It lies beside them as "BuildModelData.asset", written as JSON.</summary>
public sealed class Model2DBuildModelData
{
    public const string FileName = "BuildModelData.asset";

    /// <summary>Its layers and how they bend.</summary>
    public string ModelFileName = "";

    /// <summary>The pictures that the layers are painted on, in the order in which layers count them.</summary>
    public string[] TextureNames = [];

    /// <summary>The springs of hair and cloth; empty when nothing swings.</summary>
    public string PhysicsFileName = "";

    /// <summary>Words that belong to single layers; empty when there are none.</summary>
    public string UserDataFileName = "";

    /// <summary>The first is how this person idles: it runs all the time, under everything else.</summary>
    public Model2DBuildMotion[] AdditionalMotionData = [];

    public Model2DCategoryBlendExtentionRule[] CategoryRules = [];
}
