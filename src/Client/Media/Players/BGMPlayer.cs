namespace Velmo;

/// <summary>
/// Music. Screens share channel 0: a new piece fades in over the old one, and a pushed piece gives way again to the one that it
/// interrupted. Lives and shows have players of their own, whose time is the clock that everything follows.
/// </summary>
public sealed partial class BGMPlayer : CriPlayer
{
    public const int BGM_STACK_MAX = 2;
    public const int SPECTRUM_ANALYZE_BANDS = 16;
    private const int OUTGAME_PLAYER_SIZE = 2;
    private const int PLAYER_SIZE = 4;

    private readonly AudioPlayer ingamePlayer;
    private readonly AudioPlayer vrPlayer;
    private readonly AudioAnalyzer analyzer = new();
    private readonly ChannnelInfo[] channnelInfos = [new(), new()];

    public BGMPlayer(SoundManager.AddPlayerHandler addPlayer, int playbackPoolSize, Component routineExecutor)
        : base(addPlayer, typeof(BGMPlayer).FullName!, PLAYER_SIZE, playbackPoolSize)
    {
        RoutineExecutor = routineExecutor;
        foreach (AudioPlayer player in Players) player.HasFader = true;
        (ingamePlayer, vrPlayer) = (Players[2], Players[3]);
        Players[0].Analyzer = analyzer;
    }

    public Component RoutineExecutor { get; }

    public bool IsPlaying => Players[0].Status == PlayerStatus.Playing || Players[1].Status == PlayerStatus.Playing;

    /// <summary>Fades the piece in while the one before fades out. 0 seconds cut over at once.</summary>
    public uint PlayCrossFade(int channnelIndex, string cueName, float fadeTime, float startTime)
    {
        StopBeatsAndFadeLoop();
        return Play(channnelIndex, cueName, fadeTime, startTime);
    }

    /// <summary>Interrupts the present piece, which comes back with <see cref="PopPlay"/>. 0 when two are waiting already.</summary>
    public uint PushPlay(int channnelIndex, string cueName, float fadeTime, float startTime)
    {
        ChannnelInfo channel = channnelInfos[channnelIndex];
        if (channel.StackElements.Count >= BGM_STACK_MAX)
        {
            Kt.LogUtility.LogError("StackCount overflow.");
            return 0;
        }

        channel.StackElements.Push(new BgmStackElement(TimeWithinCue(channel), GetBGMName(channnelIndex)));
        StopBeatsAndFadeLoop();
        return Play(channnelIndex, cueName, fadeTime, startTime);
    }

    /// <summary>Returns to the interrupted piece, where it was. 0 when none waits.</summary>
    public uint PopPlay(int channnelIndex, float fadeTime)
    {
        ChannnelInfo channel = channnelInfos[channnelIndex];
        if (!channel.StackElements.TryPop(out BgmStackElement interrupted))
        {
            Kt.LogUtility.LogError("StackCount invalid.");
            return 0;
        }

        StopBeatsAndFadeLoop();
        if (GetCueInfo(interrupted.BackupCueName) is not null)
            return Play(channnelIndex, interrupted.BackupCueName, fadeTime, interrupted.BackupTime / 1000f);
        // There was silence, or the piece has been unloaded meanwhile.
        StopBgmFadeOut(channnelIndex, fadeTime);
        return 0;
    }

    /// <summary>Some music comes as a band: so many instruments join the first one. A part of one plays softly.</summary>
    public void SetJoined(int channelIndex, float instruments)
    {
        Players[channelIndex].HeardLayers = instruments;
        Players[channelIndex].Apply();
    }

    public void StopBgmFadeOut(int channnelIndex, float fadeTime)
    {
        StopCoreFade(Players[channnelIndex], fadeTime);
        channnelInfos[channnelIndex].CueName = "";
    }

    /// <summary>Empty when the channel is silent, whoever has stopped it.</summary>
    public string GetBGMName(int index) =>
        fadeLoopRoutine is not null || !IsOver(channnelInfos[index].PlaybackId) ? channnelInfos[index].CueName : "";

    public int GetBGMStackCount(int index) => channnelInfos[index].StackElements.Count;

    public uint PlayForIngame(string cueName, float startTime)
    {
        ingamePlayer.Loops = false;
        return PlayCore(ingamePlayer, cueName, PlayerVolume, startTime).Id;
    }

    public uint PlayForIngameFade(string cueName, float fadeTime, float startTime) =>
        PlayCoreFade(ingamePlayer, cueName, fadeTime, PlayerVolume, startTime).Id;

    public uint PlayForVR(string cueName, float startTime) => PlayCore(vrPlayer, cueName, PlayerVolume, startTime).Id;

    public void Pause()
    {
        foreach (AudioPlayer player in Players.AsSpan(0, OUTGAME_PLAYER_SIZE)) player.Pause();
    }

    public void Resume()
    {
        foreach (AudioPlayer player in Players.AsSpan(0, OUTGAME_PLAYER_SIZE)) player.Resume();
    }

    public void PauseIngame(long time)
    {
        ingamePlayer.StartTime = time;
        ingamePlayer.Pause();
    }

    /// <summary>Goes on with the very sample of this time.</summary>
    public void ResumeIngame(long time)
    {
        ingamePlayer.StartTime = time;
        ingamePlayer.ResumeAt(time);
    }

    public void PauseVirtualLive() => vrPlayer.Pause();

    public void ResumeVirtualLive() => vrPlayer.Resume();

    /// <summary>Levels from 0 to 1, the lowest band first.</summary>
    public void GetSpectrumLevels(Span<float> levels) => analyzer.GetSpectrum(levels);

    public float GetRmslevel() => analyzer.Rms;

    private uint Play(int channnelIndex, string cueName, float fadeTime, float startTime)
    {
        ChannnelInfo channel = channnelInfos[channnelIndex];
        Players[channnelIndex].Layers = FindLayers(cueName);
        channel.PlaybackId = Remember(PlayCoreFade(Players[channnelIndex], cueName, fadeTime, PlayerVolume, startTime));
        channel.CueName = cueName;
        return channel.PlaybackId;
    }

    /// <summary>The instruments that join a piece are called like it, with their number in the band.</summary>
    private Cue[] FindLayers(string cueName)
    {
        var layers = new List<Cue>();
        while (GetCueInfo($"{cueName}_WITH_{layers.Count + 2}") is { } layer) layers.Add(layer.Cue);
        return [.. layers];
    }

    /// <summary>Where the channel's piece is, however often it has been through.</summary>
    private long TimeWithinCue(ChannnelInfo channel)
    {
        long time = (long)Audio.GetPlayback(channel.PlaybackId).Time;
        return GetCueInfo(channel.CueName)?.Cue.Length is > 0 and long length ? time % length : 0;
    }

    private sealed class ChannnelInfo
    {
        public string CueName { get; set; } = "";

        public uint PlaybackId { get; set; }

        public Stack<BgmStackElement> StackElements { get; } = [];
    }

    private readonly record struct BgmStackElement(long BackupTime, string BackupCueName);
}
