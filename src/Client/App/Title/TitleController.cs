/*
 * Leads from the first frame of the title to the login. StartUp waits for the sound, lets Prepare
 * clean up after earlier scenes and set up the picture, and then tells of losses. Prepare holds
 * the animators still until StartIntro sets them going with the music and the call. The field
 * currentState decides what a tap does: while the intro runs it jumps to the end, afterwards it
 * starts the login or welcomes a new player. StartLoginProcess plays the farewell and then hands
 * over to TitleLogin, whose callback requests the menus.
 */
using System.Collections;
using Velmo.Multiplay;

namespace Velmo;

/// <summary>The title: a picture that moves and sings. A tap leads through the login to the menus.</summary>
[Scene("The title and the login", Name = nameof(SceneManager.Scene.Title))]
public sealed partial class TitleController : SceneEntryPoint
{
    private const float IntroDelay = 0.1f, LoginDelay = 1;

    [Part] private readonly CustomButton titleButton = null!;
    [Part] private readonly Transform[] titleEffects = null!;
    /// <summary>
    /// Empty until Prepare fills it, so the loops over it do nothing if Prepare fails early.
    /// </summary>
    private Animator[] animators = [];
    private TitleState currentState = TitleState.AnimationRunning;

    public enum TitleState
    {
        SplashLogo1 = 0,
        SplashLogo2 = 1,
        AnimationRunning = 2,
        AnimationFinish = 3,
    }

    public void OnClickMenu() =>
        ScreenManager.Instance.Show1ButtonDialog<TitleMenuDialog>(null, DisplayLayerType.Layer_Dialog);

    protected override void OnCreated()
    {
        base.OnCreated();
        SoundManager.Instance.Load(TitleCall, "TitleCall.acb");
        SceneObject.AddComponent<Model2DManager>().Initialize();
    }

    protected override void OnFirstFrame()
    {
        SetupVolume();
        MasterDataManager.Instance.PreloadMaster();
        StartRoutine(StartUp());
    }

    protected override void ExitScene()
    {
        base.ExitScene();
        // Not awaited: leaving the scene does not wait for a call that is still being spoken.
        UnloadTitleCall().Forget();
        Screen.HasVerticalSync = false;
    }

    protected override void OnPause() => SoundManager.Instance.Pause();

    protected override void OnResume() => SoundManager.Instance.Resume();

    private IEnumerator StartUp()
    {
        while (!SoundManager.Instance.IsInitialized) yield return null;
        titleButton.OnClick.Add(OnClickTitle);
        // Prepare disables the button and leaves it to StartIntro to enable it again. If Prepare
        // fails, StartIntro may never run, so the button is enabled here and the player can still
        // go on.
        if (!Safely.Run(Prepare)) titleButton.Enabled = true;
        yield return TellLosses();
    }

    private void Prepare()
    {
        // An error may have led here out of a room.
        MultiplayManager.Instance.Disconnect(isClearPlayerProperty: false);
        VirtualLiveMultiplayBase.Instance.OrNone()?.Destroy(deleteStorageCache: false);
        OutGameController.BootData = new OutGameBootData { IsCameFromTitle = true };
        ScreenManager.Instance.AddScreen(MenuScreenType.TouchEffect);
        ShowAccount();
        // Writes default settings only when none can be loaded; existing ones stay untouched.
        if (PersistentDataUtility.Load<LiveSettingData>() is null) LiveSettingData.SaveToStorage(new LiveSettingData());
        ForgetSmallFigures();
        titleButton.Enabled = false;
        animators = [.. FindInEffects<Animator>()];
        // Freezes the intro at its first frame until StartIntro sets the speed back to 1.
        foreach (Animator animator in animators) animator.Speed = 0;
        // Passes events of the clips on to AnimationEvent; without this the "Ready" at the end of
        // the intro would not reach currentState.
        foreach (AnimationClipEvent relay in FindInEffects<AnimationClipEvent>()) relay.Callback = AnimationEvent;
        StartRoutine(LoadModel2DModels());
        Motion.Call(IntroDelay, StartIntro, unscaled: true).On(this);
    }

    /// <summary>The next menus may come with other pictures.</summary>
    private static void ForgetSmallFigures()
    {
        // The model is found through the cache, so its stream and data have to be released before
        // the cache is emptied below. If it was never cached, this step is skipped.
        if (AssetManager.Instance.GetCacheSceneNode(SkeletonModelCharacter.BaseModelName)?.GetComponent<SkeletonModel>() is { } model)
        {
            model.SkeletonDataAsset?.DisposeStream();
            model.Unload();
        }

        AssetManager.Instance.DeleteCacheSceneNodeAll();
    }

    private IEnumerable<T> FindInEffects<T>() where T : Component =>
        titleEffects.SelectMany(static effect => effect.SceneObject.GetComponentsInChildren<T>(includeInactive: true));

    private void StartIntro()
    {
        foreach (Animator animator in animators) animator.Speed = 1;
        StartRoutine(PlayMusic());
        PlayRandomTitleCall();
        titleButton.Enabled = true;
    }

    /// <summary>At the first start it may still be in the making, and joins in when it is ready.</summary>
    private IEnumerator PlayMusic()
    {
        while (!ContentMaking.Has(SoundDefine.BGM_TITLE)) yield return null;
        OutGameController.PlayTitleMusic();
    }

    private void AnimationEvent(string name)
    {
        // Reached when the intro runs to its end untouched; other event names are ignored.
        if (name == "Ready") currentState = TitleState.AnimationFinish;
    }

    private void OnClickTitle()
    {
        // Called on every tap, but Setup registers the device only the first time.
        Notification.FireBaseManager.Instance.Setup();
        if (currentState == TitleState.AnimationRunning)
        {
            // Jumps close to the end of the intro. The state is set here as well, so the next tap
            // counts as a start without waiting for "Ready".
            foreach (Animator animator in animators) animator.Play(animator.CurrentState, 0.999f);
            currentState = TitleState.AnimationFinish;
        }
        else if (UserAccountManager.Instance.Exists)
        {
            StartLoginProcess();
        }
        else
        {
            WelcomeNewPlayer();
        }
    }

    private void StartLoginProcess()
    {
        // Keeps a second tap from starting another login while the farewell plays.
        titleButton.Enabled = false;
        SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_TITLE_START);
        foreach (Animator animator in animators) animator.SetTrigger("start");
        var login = new TitleLogin(this, static () => SceneManager.Instance.RequestScene(SceneManager.Scene.OutGame));
        // The delay of 1 s equals the length of the farewell clip, so the login begins as the
        // farewell ends.
        SystemUtility.DelayInboke(LoginDelay, login.Start);
    }
}
