namespace Velmo;

/// <summary>The only road from one scene of the game to another.</summary>
public sealed class SceneManager : SingletonComponent<SceneManager>
{
    /// <summary>Raised once for each change, when the screens have been told and before the next scene is loaded.</summary>
    public event Action? OnExitScene;

    /// <summary>Each bears the name of a scene.</summary>
    public enum Scene
    {
        Title = 0,

        /// <summary>All menus.</summary>
        OutGame = 1,

        /// <summary>Watches a virtual live with a headset.</summary>
        VRMode = 2,

        /// <summary>Stands between two large scenes and frees what the first one held.</summary>
        TransitionBlank = 3,

        /// <summary>A live that the player plays.</summary>
        Core = 4,

        VirtualLiveLobby = 5,

        /// <summary>The first scene of every run.</summary>
        Splash = 6,
    }

    public Scene CurrentScene { get; set; }

    /// <summary>After a way through the blank scene, that one.</summary>
    public Scene PrevScene { get; set; }

    /// <summary>Where the last request leads, also by way of the blank scene.</summary>
    public Scene NextScene { get; set; }

    /// <summary>Leaves the present scene; the next one is there when this frame has ended.</summary>
    public void RequestScene(Scene scene)
    {
        UserDataManager.Instance.ResetUpdateHandler();
        NextScene = scene;

        Scene loaded = NeedsCleanUp(CurrentScene, scene) ? Scene.TransitionBlank : scene;
        LastPicture.Instance.Take();
        if (scene == Scene.Title) Screen.HasVerticalSync = true;

        if (ScreenManager.ExistsInstance) ScreenManager.Instance.ExitScene();
        Safely.Raise(OnExitScene, static handler => handler());
        GameLoop.Current.Scenes.Load(loaded.ToString());
        (PrevScene, CurrentScene) = (CurrentScene, loaded);
    }

    /// <summary>A developer's scene, which has no name here, counts as the title.</summary>
    protected override void OnInitialize()
    {
        Enum.TryParse(GameLoop.Current.Scenes.ActiveName, out Scene active);
        CurrentScene = PrevScene = active;
    }

    /// <summary>The menus never share the memory with what follows them, nor with what they come back from.</summary>
    private static bool NeedsCleanUp(Scene from, Scene to) => from switch
    {
        Scene.OutGame => to != Scene.Splash,
        Scene.VRMode => to == Scene.OutGame,
        _ => false,
    };
}
