namespace Velmo;

/// <summary>
/// The base of the one component with which a scene of the game begins. It is created before everything else in the scene; the first one
/// of a run brings all services with it.
/// </summary>
public abstract class SceneEntryPoint : Component
{
    /// <summary>Call the base first when you override it.</summary>
    protected override void OnCreated()
    {
        WordingManager.Init();
        SingletonManager.CreateInstance<VelmoSingletonManager>();
        SceneManager.Instance.OnExitScene += ExitScene;
    }

    /// <summary>The game leaves this scene. Call the base first when you override it.</summary>
    protected virtual void ExitScene() => SceneManager.Instance.OnExitScene -= ExitScene;

    /// <summary>A developer may have left the scene without the scene service.</summary>
    protected override void OnDestroyed()
    {
        if (SceneManager.ExistsInstance) SceneManager.Instance.OnExitScene -= ExitScene;
    }

    /// <summary>Sounds are as loud as the player has set them for the menus.</summary>
    protected static void SetupVolume()
    {
        ApplicationLocalSettings settings = ApplicationLocalSettings.LoadFromStorage();
        VolumeSettingData volume = settings.SystemVolume ??= ApplicationLocalSettings.SetupSystemVolume();
        SoundManager.Instance.SetupVolume(1, volume.Bgm, volume.Se, volume.Voice);
    }
}
