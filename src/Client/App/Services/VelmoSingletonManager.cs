using Velmo.Movie;
using Velmo.Multiplay;
using Velmo.Notification;

namespace Velmo;

/// <summary>Brings up everything that the game stands on, once a run, and keeps it through all scenes.</summary>
public sealed class VelmoSingletonManager : SingletonManager
{
    private const int FrameRate = 60;

    /// <summary>How many frames of 1/60 s the present one stands for, under the time scale.</summary>
    public static float DeltaTimeK { get; private set; }

    public override void OnFinalize()
    {
        base.OnFinalize();
        Log.Written -= LogUtilityHandle.HandleException;
    }

    protected override void OnInitialize()
    {
        Screen.HasVerticalSync = false;
        Screen.TargetFrameRate = FrameRate;
        Log.Written += LogUtilityHandle.HandleException;
        EnvironmentConfig.SetupLogFliter();
        EnvironmentConfig.VersionData = ApplicationLocalVersionData.LoadFromStorage();
        ConnectCalls();
        base.OnInitialize();

        // Each finds those above it in place.
        Create<SoundManager>();
        Create<APIManager>();
        Create<UserAccountManager>();
        Create<MasterDataManager>();
        Create<UserDataManager>();
        Create<AssetBundleManager>();
        Create<AssetManager>();
        Create<SceneManager>();
        Create<LastPicture>();
        Create<InputManager>();
        Create<AdjustManager>();
        Create<SocialManager>();
        Create<FireBaseManager>();
        Create<MultiplayManager>();
        Create<MovieManager>();
    }

    protected override void OnUpdate() => DeltaTimeK = Time.DeltaTime * FrameRate;

    /// <summary>What the calls of the server ask of the game.</summary>
    private static void ConnectCalls()
    {
        NetContext.RequestTitle = static () => SceneManager.Instance.RequestScene(SceneManager.Scene.Title);
        NetContext.IsInTitle = static () => SceneManager.Instance.CurrentScene == SceneManager.Scene.Title;
        NetContext.IdentifyPlayer = static (id, name) => VelmoSmartBeat.Instance.Setup(id, name);
        NetContext.PlatformCredentialId = static () => SocialManager.Instance.Controller.PlatformCredentialId;
        NetContext.PlatformVerifyToken = static () => SocialManager.Instance.GetInheritVerifyToken();
    }
}
