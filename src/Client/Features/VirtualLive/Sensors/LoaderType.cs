namespace Velmo;

public enum LoaderType
{
    /// <summary>One picture, which turns with the device.</summary>
    Gyro = 0,

    /// <summary>A picture for each eye.</summary>
    VR = 1,
}
