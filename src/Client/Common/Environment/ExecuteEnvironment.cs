namespace Velmo;

/// <summary>The environments that a build can be made for.</summary>
public enum ExecuteEnvironment
{
    Develop = 0,
    Debug = 1,
    Staging = 2,
    Production = 3,
    Promotion1 = 4,
    Promotion2 = 5,
    Promotion3 = 6,
    Load = 7,
}
