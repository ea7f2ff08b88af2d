namespace Velmo;

/// <summary>How somebody looks at a concert.</summary>
public enum VirtualLiveCameraType
{
    FirstPerson = 0,

    /// <summary>The same, and the device's own turns turn it, too.</summary>
    FirstPersonGyro = 1,

    /// <summary>Over one's own shoulder.</summary>
    ThirdPerson = 2,
}
