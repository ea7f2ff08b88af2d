namespace Velmo;

/// <summary>Knows how the device is turned, as long as somebody asks for it.</summary>
public sealed class VelmoXRManager
{
    private readonly Dictionary<LoaderType, ILoader> loaderDict;
    private ILoader? activeLoader;

    internal VelmoXRManager(params IEnumerable<ILoader> loaders) => loaderDict = loaders.ToDictionary(static loader => loader.Type);

    public static VelmoXRManager Instance { get; internal set; } = new(new GyroLoader(), new VRLoader());

    /// <summary>Whether anything but "straight on" can come from it.</summary>
    public static bool HasSensor => false;

    /// <summary>The one that was on before ends first, also if it is the same.</summary>
    public static void Load(LoaderType type) => Instance.Begin(type);

    public static void Unload() => Instance.End();

    /// <summary>However the device is held now, it is straight on.</summary>
    public static void Recenter()
    {
    }

    public static Quaternion GetLocalRotation() => Quaternion.Identity;

    private void Begin(LoaderType type)
    {
        if (!loaderDict.TryGetValue(type, out ILoader? loader))
        {
            Log.Warning($"LoaderType is not found. LoaderType:{type}");
            return;
        }

        End();
        activeLoader = loader;
        loader.Initialize();
        loader.Start();
    }

    private void End()
    {
        activeLoader?.Stop();
        activeLoader?.Deinitialize();
        activeLoader = null;
    }
}
