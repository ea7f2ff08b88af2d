namespace Velmo;

/// <summary>Voices. Four players take turns in menus and stories, six in shows; each has an ear for the lips that move with it.</summary>
public sealed class VoicePlayer : CriPlayer
{
    public const int OUTGAME_PLAYER_SIZE = 4;
    public const int INGAME_PLAYER_SIZE = 1;
    public const int VR_PLAYER_SIZE = 6;
    public const int VOICE_PLAYER_SIZE = OUTGAME_PLAYER_SIZE + VR_PLAYER_SIZE + INGAME_PLAYER_SIZE;

    private readonly AudioPlayer ingamePlayer;
    private int virtualLivePlayerIndex;

    public VoicePlayer(SoundManager.AddPlayerHandler addPlayer, int playbackPoolSize)
        : base(addPlayer, typeof(VoicePlayer).FullName!, VOICE_PLAYER_SIZE, playbackPoolSize)
    {
        ingamePlayer = Players[^1];
        foreach (AudioPlayer player in Players.AsSpan()[..^INGAME_PLAYER_SIZE]) player.Analyzer = new AudioAnalyzer { IgnoresVolume = true };
    }

    public uint Play(string cueName, float volume = 1, Action<AudioAnalyzer>? onPlay = null) => PlayTuple(cueName, volume, onPlay).Id;

    /// <summary>Also tells which player it is.</summary>
    public (uint Id, int Player) PlayTuple(string cueName, float volume = 1, Action<AudioAnalyzer>? onPlay = null)
    {
        int player = GetPlayerIndex();
        return (PlayOn(Players[player], cueName, PlayerVolume * volume, 0, onPlay), player);
    }

    public uint PlayFixedVolume(string cueName, float volume = 1, Action<AudioAnalyzer>? onPlay = null) =>
        PlayOn(Players[GetPlayerIndex()], cueName, volume, 0, onPlay);

    public uint PlayForVirtualLive(string cueName, float volume = 1, float startTime = 0, Action<AudioAnalyzer>? onPlay = null) =>
        PlayOn(Players[OUTGAME_PLAYER_SIZE + GetVRPlayerIndex()], cueName, volume, startTime, onPlay);

    public void PlayOneShotForIngame(string cueName) => PlayCoreSimple(ingamePlayer, cueName);

    /// <param name="requreCallback">True, not false, drops the callbacks.</param>
    public void StopAll(bool requreCallback = false)
    {
        // A callback may start the next voice, which goes on.
        foreach (uint id in Playbacks.ToArray())
            if (!IsOver(id)) SoundManager.Instance.Stop(id, requreCallback);
    }

    public override int GetPlayerIndex() => PlayerIndexNext = NextFree(PlayerIndexNext, 0, OUTGAME_PLAYER_SIZE);

    private int GetVRPlayerIndex() => virtualLivePlayerIndex = NextFree(virtualLivePlayerIndex, OUTGAME_PLAYER_SIZE, VR_PLAYER_SIZE);

    /// <summary>When all of a group are speaking, the one chosen last speaks on in two voices.</summary>
    private int NextFree(int last, int first, int count)
    {
        for (int i = 1; i <= count; i++)
        {
            int index = (last + i) % count;
            if (Players[first + index].Status != PlayerStatus.Playing) return index;
        }

        LogOverflow("player");
        return last;
    }

    private uint PlayOn(AudioPlayer player, string cueName, float volume, float startTime, Action<AudioAnalyzer>? onPlay)
    {
        uint id = Remember(PlayCore(player, cueName, volume, startTime));
        onPlay?.Invoke(player.Analyzer!);
        return id;
    }
}
