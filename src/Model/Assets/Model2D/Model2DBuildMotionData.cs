namespace Velmo;

/// <summary>All motions of a person. It lies beside them as "BuildMotionData.asset", written as JSON.</summary>
public sealed class Model2DBuildMotionData
{
    public const string FileName = "BuildMotionData.asset";

    public Model2DBuildMotion[] Motions = [];

    public Model2DBuildMotion[] Facials = [];

    public Model2DBuildMotion[] Arms = [];

    public Model2DBuildMotion[] Poses = [];
}
