namespace Velmo;

/// <summary>The device's own turns. No desktop turns with its owner's head: there it always says "straight on".</summary>
public sealed class GyroLoader : ILoader
{
    public LoaderType Type => LoaderType.Gyro;

    public bool Initialize() => true;

    public bool Start() => true;

    public bool Stop() => true;

    public bool Deinitialize() => true;
}
