namespace Velmo;

/// <summary>In how many seconds a motion blends in and out. It also lies beside the clip: MOTION.asset, written as JSON.</summary>
public sealed class Model2DBuildMotionMetaData
{
    public float FadeInTime;

    public float FadeOutTime;
}
