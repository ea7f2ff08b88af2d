namespace Velmo;

/// <summary>Something that knows how a device is turned.</summary>
public interface ILoader
{
    LoaderType Type { get; }

    bool Initialize();

    bool Start();

    bool Stop();

    bool Deinitialize();
}
