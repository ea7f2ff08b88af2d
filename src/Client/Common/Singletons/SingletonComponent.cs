namespace Kt;

/// <summary>
/// A service of which there is one in the game, reached through <see cref="Instance"/>. It is made when it is first asked for.
/// A second copy removes itself at once.
/// </summary>
/// <typeparam name="T">The service's own class.</typeparam>
public abstract class SingletonComponent<T> : Component, ISingletonComponent
    where T : SingletonComponent<T>, new()
{
    private static T? instance;

    public static T Instance
    {
        get
        {
            if (!ExistsInstance) SingletonManager.Existing.Create<T>();
            return instance!;
        }
    }

    /// <summary>Whether the service is there. Asking makes none.</summary>
    public static bool ExistsInstance => instance.IsAlive();

    Component ISingletonComponent.Component => this;

    void ISingletonComponent.SetupInstance() => SetupInstance((T)this);

    /// <summary>Runs once, inside the call that makes the service.</summary>
    protected virtual void OnInitialize()
    {
    }

    public virtual void OnFinalize()
    {
    }

    /// <summary>Whether the service lives on when the scene changes.</summary>
    protected virtual bool IsDontDestroy() => true;

    protected sealed override void OnCreated() => SetupInstance((T)this);

    /// <summary>Call the base when you override it.</summary>
    protected override void OnDestroyed() => Destroyed((T)this);

    /// <summary>Call the base when you override it.</summary>
    protected override void OnQuit() => Destroyed((T)this);

    private static void SetupInstance(T target)
    {
        if (!ExistsInstance)
        {
            instance = target;
            target.OnInitialize();
            if (target.IsDontDestroy()) target.SceneObject.OutliveScenes();
        }
        else if (instance != target)
        {
            target.SceneObject.DestroyImmediate();
        }
    }

    private static void Destroyed(T target)
    {
        if (instance == target) instance = null;
    }
}
