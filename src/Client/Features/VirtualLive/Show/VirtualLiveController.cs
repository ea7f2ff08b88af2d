namespace Velmo;

/// <summary>
/// Runs a concert: builds its hall, knows what time it is there, and leads from one part of the evening to the next. The clock alone decides: whoever
/// comes late, or was away, is where everybody is.
/// </summary>
public sealed partial class VirtualLiveController : BaseController
{
    /// <summary>Seconds.</summary>
    public const float FadeInTime = 2, FadeOutTime = 1.5f;

    private const float MusicFade = 0.25f;

    /// <summary>Whoever is alone waits for no more than this before the lamps go down, in milliseconds.</summary>
    private const long SoloWaitMs = 10_000;

    public readonly MusicVideoManager musicVideo = new();
    public readonly AvatarManager avatar = new();
    public readonly VLResourceManager vlResource = new();
    public readonly StageManager stage = new();

    private readonly List<string> soundBundles = [];
    private IState[] states = [];
    private uint cheerId, normalId;

    public VirtualLiveBootData BootData { get; private set; } = null!;

    public MasterOfCeremonyManager MasterOfCeremonyManager { get; } = new();

    public BaseFrontView FrontView { get; private set; } = null!;

    public Subtitles Subtitles { get; private set; } = null!;

    /// <summary>Whoever goes while the hall is still being built waits for nothing more of it.</summary>
    /// <exception cref="OperationCanceledException">The player has gone.</exception>
    internal void StopWhenLeft()
    {
        if (IsExit || !this.IsAlive()) throw new OperationCanceledException();
    }

    /// <summary>Makes the sounds of a bundle known for this evening, if there is such a bundle.</summary>
    /// <inheritdoc cref="StopWhenLeft"/>
    internal async Task LoadSounds(string bundleName)
    {
        StopWhenLeft();
        if (SoundManager.Instance.IsLoadedSoundBundle(bundleName) || !AssetBundleNames.ExistsBundleFile(bundleName)) return;
        bool isDone = false;
        SoundManager.Instance.LoadSoundBundleAsync(bundleName, _ => isDone = true);
        await Frames.Until(() => isDone);
        if (IsExit) SoundManager.Instance.UnloadSoundBundle(bundleName);
        StopWhenLeft();
        soundBundles.Add(bundleName);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneManager.Instance.OnExitScene += OnExitScene;
        Screen.StaysAwake = true;
        BootData = UserDataManager.Instance.VirtualLiveBootData ?? new VirtualLiveBootData();
        vlResource.Setup(this, SceneObject);
        stage.Setup(this, SceneObject);
        musicVideo.Setup(this, SceneObject);
        MasterOfCeremonyManager.Setup(this, SceneObject);
        avatar.Setup(this, SceneObject);
        EnterHall();
        FrontView = Templates.Create("Core/VirtualLive/Prefab/GyroFrontView", SceneObject).GetComponent<GyroFrontView>()!;
        FrontView.Setup(this);
        Subtitles = FrontView.GetComponentInChildren<Subtitles>()!;
        AddFrontView();
        ShowWhatOthersUse();
        Open().Forget();
    }

    protected override void OnUpdate()
    {
        if (currentState is null) return;
        (int index, long time) = Now;
        CheckChange(index);
        avatar.ShowAt(CurrentLiveElapsedTime);
        CheckJumps();
        if (index == currentState?.Index)
        {
            LiveMonitor.MusicTime = CurrentLiveElapsedTime / 1000f;
            currentState.Execute(time);
        }
        else
        {
            LiveMonitor.MusicTime += Time.DeltaTime; // Nothing stands still while a part fades out.
        }

        CheckCounting();
        avatar.UpdateView();
        stage.UpdateScreens();
        PlayerManager.UpdateProcess();
    }

    /// <summary>Sound would go on in a minimised window, and be elsewhere afterwards.</summary>
    protected override void OnPause()
    {
        base.OnPause();
        pausedAt = Time.RealtimeSinceStartup;
        currentState?.Pause();
        SoundManager.Instance.StopVoiceAll();
        SoundManager.Instance.PauseVirtualLive();
    }

    protected override void OnResume() => ReturnAfter(Time.RealtimeSinceStartup - pausedAt);

    private void ReturnAfter(double seconds)
    {
        awayTime += seconds;
        SoundManager.Instance.ResumeVirtualLive(seconds);
        CheckJumps();
        (int index, long time) = Now;
        if (index == currentState?.Index)
        {
            currentState.Resume(time);
            stage.SubCamera.CatchUp(FadeInTime);
        }
        else
        {
            transitionStateCancellationTokenSource.Cancel();
        }
    }

    protected override void OnExit()
    {
        PreExit();
        GoBack();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (SceneManager.ExistsInstance) SceneManager.Instance.OnExitScene -= OnExitScene;
    }

    /// <summary>Errors may lead to the title from anywhere. Nothing of the hall goes along.</summary>
    private void OnExitScene()
    {
        if (IsExit) return;
        IsExit = true;
        PreExit();
        PlayerManager.OrNone()?.Destroy();
    }

    /// <summary>A hall that cannot be built leads back: nobody is left behind its cover.</summary>
    private async Task Open()
    {
        LoadPriority before = BackgroundLoads.Priority;
        BackgroundLoads.Priority = LoadPriority.High;
        try
        {
            await Load();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            LogUtility.LogException(error);
            Exit();
        }
        finally
        {
            BackgroundLoads.Priority = before;
            vlResource.FinishLoad();
            if (LiveTransitioner.Exists) LiveTransitioner.Instance!.Finish(null);
        }
    }

    /// <summary>Everything is built before the hall is seen.</summary>
    private async Task Load()
    {
        SoundManager.Instance.StopBGM(MusicFade);
        ShaderPreloader.PreloadShadersInLive();
        ShaderPreloader.WarmUpWhenNotLoaded(ShaderPreloader.GetResourcesShaderVariantCollection("Hall"));
        await vlResource.Load();
        await Task.WhenAll(BootData.SoundBundles.Select(LoadSounds));
        StopWhenLeft();
        stage.Load();
        musicVideo.Load();
        avatar.Load();
        await Frames.Next();
        StopWhenLeft();
        stage.Reset();
        stage.UpdateGlobalIntensity(0, 0);
        states = PreLoad(StateFactory.Create(BootData));
        foreach (LiveState song in states.OfType<LiveState>())
        {
            song.Rehearse();
            await Frames.Next();
            StopWhenLeft();
        }

        stage.Reset();
        (cheerId, normalId) = (VirtualLiveSounds.Begin("SE_GAYA_CHEER"), VirtualLiveSounds.Begin("SE_GAYA_NORMAL"));
        if (MultiplayController is { } room) EnterRoom(room);
        else OnStartLive();
    }

    /// <summary>A part without length is passed over.</summary>
    private IState[] PreLoad(IState[] all)
    {
        List<IState> kept = [];
        foreach (IState state in all)
        {
            state.PreLoad(kept.Count, this);
            if (state.Duration > 0) kept.Add(state);
        }

        return [.. kept];
    }

    private void PreExit()
    {
        Safely.Run(() => currentState?.Uninit()); // Nobody is locked in by a part that fails.
        currentState = null;
        jumpsUntil = null;
        startAPICancellationTokenSource.Cancel();
        MultiplayController?.ClearCallbacks();
        foreach (uint id in (ReadOnlySpan<uint>)[cheerId, normalId]) SoundManager.Instance.StopSE(id);
        SoundManager.Instance.StopBGM(MusicFade);
        SoundManager.Instance.StopVoiceAll(requreCallback: true);
        Screen.StaysAwake = false;
        MasterOfCeremonyManager.UnLoad();
        LeaveHall();
        vlResource.Unload();
        stage.Unload();
        foreach (string bundle in soundBundles) SoundManager.Instance.UnloadSoundBundle(bundle);
        soundBundles.Clear();
    }
}
