namespace Kt.CRI;

/// <summary>Remembers what was started, and tells when it has ended.</summary>
public sealed class PlaybackManager : Component
{
    private readonly List<CriPlayback> playbackList = [];

    public void Add(uint id, Action? callback = null) =>
        playbackList.Add(new CriPlayback(GameLoop.Current.Audio.GetPlayback(id), callback));

    public AudioPlayback? Get(uint id) => IndexOf(id) is >= 0 and int index ? playbackList[index].Playback : null;

    /// <summary>Its callback follows in one of the next frames.</summary>
    public bool Stop(uint id)
    {
        if (Get(id) is not { } playback) return false;
        playback.Stop();
        return true;
    }

    /// <param name="noticeCallback">True drops the callback, false calls it now.</param>
    public bool Stop(uint id, bool noticeCallback)
    {
        int index = IndexOf(id);
        if (index < 0) return false;
        CriPlayback found = playbackList[index];
        playbackList.RemoveAt(index);
        if (!noticeCallback) found.Callback?.Invoke();
        found.Playback.Stop();
        return true;
    }

    /// <summary>The callbacks follow in one of the next frames.</summary>
    public void StopAll()
    {
        foreach (CriPlayback started in playbackList) started.Playback.Stop();
    }

    protected override void OnUpdate()
    {
        // A callback may start and stop others: the walk begins again after each, but not for ever.
        for (int left = playbackList.Count; left > 0; left--)
        {
            int index = playbackList.FindIndex(static it => it.Playback.Status == PlaybackStatus.Removed);
            if (index < 0) return;
            Action? callback = playbackList[index].Callback;
            playbackList.RemoveAt(index);
            callback?.Invoke();
        }
    }

    private int IndexOf(uint id)
    {
        for (int i = 0; i < playbackList.Count; i++)
            if (playbackList[i].Playback.Id == id) return i;
        return -1;
    }

    private readonly record struct CriPlayback(AudioPlayback Playback, Action? Callback);
}
