namespace Velmo;

/// <summary>
/// A kind of sound (music, effects, voices) with a volume of its own. It has a fixed number of players and remembers a fixed number of
/// playbacks; both are used in turn.
/// </summary>
public abstract class CriPlayer : Kt.CRI.CriCorePlayer
{
    private readonly int playerPoolSize;
    private readonly uint[] playbacks;
    private int playbackIndexNext;

    protected CriPlayer(SoundManager.AddPlayerHandler addPlayer, string playerPrefixName, int playerPoolSize, int playbackPoolSize)
    {
        this.playerPoolSize = playerPoolSize;
        playbacks = new uint[playbackPoolSize];
        Players = [.. Enumerable.Range(0, playerPoolSize).Select(i => addPlayer($"{playerPrefixName}{i}"))];
    }

    /// <summary>Without the master volume.</summary>
    public float Volume { get; private set; }

    /// <summary>With the master volume: what the players have.</summary>
    protected float PlayerVolume { get; private set; }

    protected AudioPlayer[] Players { get; }

    protected ReadOnlySpan<uint> Playbacks => playbacks;

    protected int PlayerIndexNext { get; set; }

    protected static AudioSystem Audio => GameLoop.Current.Audio;

    /// <summary>Sounds that play already keep their volume until <see cref="UpdateAll"/>.</summary>
    public void SetVolume(float volume, float masterVolume)
    {
        Volume = volume;
        PlayerVolume = volume * masterVolume;
        foreach (AudioPlayer player in Players) player.Volume = PlayerVolume;
    }

    public void UpdateAll()
    {
        foreach (AudioPlayer player in Players) player.Apply();
    }

    public AudioPlayer GetPlayer(int index) => Players[index];

    /// <summary>The next player that is not playing; when all are, the next one.</summary>
    public virtual int GetPlayerIndex()
    {
        int next = (PlayerIndexNext + 1) % playerPoolSize;
        for (int i = 0; i < playerPoolSize; i++)
        {
            PlayerIndexNext = (PlayerIndexNext + 1) % playerPoolSize;
            if (Players[PlayerIndexNext].Status != PlayerStatus.Playing) return PlayerIndexNext;
        }

        LogOverflow("player");
        return PlayerIndexNext = next;
    }

    /// <summary>The next place whose playback is over; when none is, the next one, whose sound goes on unremembered.</summary>
    protected int GetPlaybackIndex()
    {
        int next = (playbackIndexNext + 1) % playbacks.Length;
        for (int i = 0; i < playbacks.Length; i++)
        {
            playbackIndexNext = (playbackIndexNext + 1) % playbacks.Length;
            if (IsOver(playbacks[playbackIndexNext])) return playbackIndexNext;
        }

        LogOverflow("playback");
        return playbackIndexNext = next;
    }

    protected uint Remember(AudioPlayback playback) => Remember(GetPlaybackIndex(), playback);

    protected uint Remember(int index, AudioPlayback playback) => playbacks[index] = playback.Id;

    protected static bool IsOver(uint id) => id == 0 || Audio.GetPlayback(id).Status == PlaybackStatus.Removed;

    protected void LogOverflow(string what) => Kt.LogUtility.LogError($"{what} is overflow {{0}}", GetType().Name);
}
