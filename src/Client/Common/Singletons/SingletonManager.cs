namespace Kt;

/// <summary>Owns all services: they lie under its object and live as long as it does.</summary>
public class SingletonManager : SingletonComponent<SingletonManager>
{
    private readonly OrderedDictionary<Type, ISingletonComponent> singletons = [];

    public int Count => singletons.Count;

    /// <summary>Unlike <see cref="SingletonComponent{T}.Instance"/> it cannot make itself.</summary>
    internal static SingletonManager Existing =>
        ExistsInstance ? Instance : throw new InvalidOperationException("No service without a SingletonManager: call CreateInstance first");

    /// <summary>Every scene calls this when it starts; only the first time something comes of it.</summary>
    public static void CreateInstance<T>() where T : SingletonManager, new() => new SceneObject("SingletonManager").AddComponent<T>();

    public void Create<T>() where T : SingletonComponent<T>, new()
    {
        T service = new SceneObject(typeof(T).Name).AddComponent<T>();
        if (!service.IsAlive()) return;

        service.SceneObject.SetParent(SceneObject);
        if (!singletons.TryGetValue(typeof(T), out ISingletonComponent? listed) || !listed.IsAlive()) singletons[typeof(T)] = service;
    }

    public void Destroy<T>() where T : SingletonComponent<T>, new()
    {
        if (!singletons.TryGetValue(typeof(T), out ISingletonComponent? service)) return;
        service.OnFinalize();
        service.Component.SceneObject.Destroy();
        singletons.Remove(typeof(T));
    }

    /// <summary>Gives up all services in the order in which they were made. A failure in one is logged and keeps no other.</summary>
    public void DestroyAll()
    {
        foreach (ISingletonComponent service in singletons.Values)
        {
            Safely.Run(service.OnFinalize);
            service.Component.SceneObject.Destroy();
        }

        singletons.Clear();
    }
}
