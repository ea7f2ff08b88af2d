namespace Velmo.Engine;

/// <summary>Plays a timeline on the objects that are bound to its tracks.</summary>
public sealed class TimelineDirector : Component
{
    private readonly Dictionary<string, SceneObject?> bindings = [];
    private readonly List<TrackPlayer> players = [];
    private readonly DueCalls calls = new();
    private TimelineAsset? timeline;
    private double time;
    private double duration;
    private bool hasJumped;
    private bool isStarted;

    /// <summary>The timeline has come to its end, or was stopped.</summary>
    public event Action? Stopped;

    public TimelineAsset? Timeline
    {
        get => timeline;
        set
        {
            Stop();
            timeline = value;
        }
    }

    public TimelineEnd End { get; set; }

    public bool PlaysOnStart { get; set; }

    public double Speed { get; set; } = 1;

    /// <summary>Says where the timeline is while it plays, such as the position in a song. None counts the seconds of the game.</summary>
    public Func<double>? Leader { get; set; }

    public bool IsPlaying { get; private set; }

    public double Duration => timeline?.Duration ?? 0;

    /// <summary>Setting it is a jump: what lies on the way does not happen. The next picture shows this very moment.</summary>
    public double Time
    {
        get => time;
        set => (time, hasJumped) = (value, true);
    }

    /// <summary>
    /// Gives an object to all tracks of this name. It counts when the timeline is started next. Tracks that nobody has asked about take the object
    /// of their name below this one, else the first that is found beside it.
    /// </summary>
    public void Bind(string track, SceneObject? target) => bindings[track] = target;

    /// <summary>On from where it stands.</summary>
    public void Play() => IsPlaying = timeline is not null;

    public void Pause() => IsPlaying = false;

    /// <summary>Its clips end, and it goes back to its beginning. What it has moved stays as it is.</summary>
    public void Stop()
    {
        if (!isStarted && !IsPlaying) return;
        (IsPlaying, isStarted) = (false, false);
        foreach (TrackPlayer player in players) player.End();
        players.Clear();
        time = 0;
        Stopped?.Invoke();
    }

    /// <summary>Shows its moment at once, also while it does not play.</summary>
    public void Evaluate()
    {
        if (timeline is null) return;
        Start();
        // Whoever sends the playhead elsewhere is followed within the same picture, but not for ever.
        for (int jumps = 0; jumps < 4 && !ShowAll(); jumps++)
        {
        }
    }

    internal void Step()
    {
        if (!IsPlaying || !IsActiveAndEnabled) return;
        Start();
        if (Leader is not null) Follow(Leader());
        else if (!hasJumped) time += Engine.Time.DeltaTime * Speed;

        bool isOver = time >= duration;
        if (isOver && End == TimelineEnd.Loop && duration > 0) Time = time % duration;
        else if (isOver) time = duration;
        Evaluate();
        if (isOver && End == TimelineEnd.Stop && time >= duration) Stop();
    }

    internal void Tell() => calls.Tell(this);

    protected override void OnEnabled()
    {
        GameLoop.Current.Directors.SetActive(this, true);
        if (PlaysOnStart) Play();
    }

    protected override void OnDisabled() => GameLoop.Current.Directors.SetActive(this, false);

    protected override void OnDestroyed() => Stop();

    /// <summary>A leader that goes back, or on by more than a hitch, has jumped.</summary>
    private void Follow(double now)
    {
        const double hitch = 0.5;
        hasJumped |= now < time || now > time + hitch;
        time = now;
    }

    private void Start()
    {
        if (isStarted) return;
        (isStarted, hasJumped, duration) = (true, true, Duration);
        foreach (TimelineTrack track in timeline!.Tracks.Where(static track => !track.IsMuted).OrderByDescending(static track => track.LeadsPlayhead))
            players.Add(track.CreatePlayer(this, bindings.TryGetValue(track.Name, out SceneObject? bound) ? bound : FindActor(track.Name)));
        foreach (TrackPlayer player in players) player.Begin();
    }

    private SceneObject? FindActor(string name) => SceneObject.FindByPath(name) ?? SceneObject.Parent?.FindDeep(name);

    /// <returns>Off when the playhead was sent elsewhere meanwhile.</returns>
    private bool ShowAll()
    {
        // Clips that end with the timeline still belong to the moment that is held.
        double now = End == TimelineEnd.Hold ? Math.Min(time, Math.BitDecrement(duration)) : time;
        bool isJump = hasJumped;
        hasJumped = false;
        foreach (TrackPlayer player in players)
        {
            player.Show(now, isJump, calls.List);
            if (hasJumped) return false;
        }

        return true;
    }
}
