using Kt.CRI;

namespace Velmo;

/// <summary>
/// Plays everything that the game sounds, by name: music, effects, voices. The number that a start gives stops the sound and tells its
/// time; 0 means that nothing was started.
/// </summary>
public sealed partial class SoundManager : CriCore<SoundManager>
{
    public const string ACF_FILE_NAME = "Quenlor.acf";
    public const float BGM_CROSSFADE_BASIC_TIME = 0.25f;

    private const string BUILT_IN_CUE_SHEET = "MenuCommon_Built_in";

    private PlaybackManager playbackManager = null!;
    private SEPlayer soundEffectPlayer = null!;
    private VoicePlayer voicePlayer = null!;

    public delegate AudioPlayer AddPlayerHandler(string playerName);

    /// <summary>A sound was asked for by name, whether or not there is one.</summary>
    internal event Action<string>? Asked;

    public bool IsInitialized { get; private set; }

    public BGMPlayer BGMPlayer { get; private set; } = null!;

    public bool IsPlayingBGM => BGMPlayer.IsPlaying;

    /// <summary>Each from 0 to 1. Sounds that play already follow with <c>UpdateAll</c> of their player.</summary>
    public void SetupVolume(float master, float bgm, float se, float voice)
    {
        BGMPlayer.SetVolume(bgm, master);
        soundEffectPlayer.SetVolume(se, master);
        voicePlayer.SetVolume(voice, master);
    }

    /// <summary>Milliseconds that a sound has played; 0 when it is gone.</summary>
    public long Time(uint id = 0) => (long)(playbackManager.Get(id)?.Time ?? 0);

    /// <summary>The same: every time follows the device, smoothly and never backwards.</summary>
    public long TimeSyncedWithAudio(uint id = 0) => Time(id);

    public AudioPlayback? GetPlayback(uint playBackId) => playbackManager.Get(playBackId);

    public void Pause()
    {
        BGMPlayer.Pause();
        soundEffectPlayer.Pause();
    }

    public void Resume()
    {
        BGMPlayer.Resume();
        soundEffectPlayer.Resume();
    }

    /// <param name="requireCallBack">True, not false, drops the callback.</param>
    public void Stop(uint id, bool requireCallBack) => playbackManager.Stop(id, requireCallBack);

    public void StopAll()
    {
        BGMPlayer.StopFadeLoop();
        playbackManager.StopAll();
    }

    protected override void OnInitialize()
    {
        Setup(ACF_FILE_NAME);
        playbackManager = SceneObject.AddComponent<PlaybackManager>();
        BGMPlayer = new BGMPlayer(AddPlayerResourcePool, playbackPoolSize: 4, routineExecutor: this);
        soundEffectPlayer = new SEPlayer(AddPlayerResourcePool, playbackPoolSize: 32);
        voicePlayer = new VoicePlayer(AddPlayerResourcePool, playbackPoolSize: 4);
        foreach (CriPlayer pool in (CriPlayer[])[BGMPlayer, soundEffectPlayer, voicePlayer])
            pool.SetReferenceQueSheetDictionary(CueSheetDictionary);
        SetupVolume(1, 1, 1, 1);
        AddPlayerResourcePool("");
        Load(BUILT_IN_CUE_SHEET, BUILT_IN_CUE_SHEET + ".acb");
        IsInitialized = true;
    }

    private AudioPlayer AddPlayerResourcePool(string playerName)
    {
        AudioPlayer player = Audio.CreatePlayer(playerName);
        AddPlayer(playerName, player);
        return player;
    }

    private bool IsRegistered(string cueName)
    {
        Asked?.Invoke(cueName);
        if (ExistsCueName(cueName)) return true;
        LogUtility.LogError("{0} は登録されていません。", cueName);
        return false;
    }

    /// <summary>From now on the sound can be stopped and asked by its number.</summary>
    private uint Track(uint id, Action? callback = null)
    {
        playbackManager.Add(id, callback);
        return id;
    }
}
