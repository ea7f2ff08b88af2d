namespace Velmo;

/// <summary>The volumes of music, effects and voices, each from 0 to 1.</summary>
[MessagePackObject(true)]
public sealed class VolumeSettingData
{
    public float Bgm { get; set; }
    public float Se { get; set; }
    public float Voice { get; set; }
}
