namespace Velmo.Engine;

/// <summary>
/// Plays many clips on one object at once: faded into each other within a layer, and layer over layer. Give it to
/// <see cref="Animator.Mix"/>. Each frame begins with the values that the object had when its clips were made known.
/// </summary>
public sealed class ClipMix
{
    private readonly List<ClipPlayer> players = [];
    private readonly List<MixedValue> values = [];
    private readonly Dictionary<TrackTarget, MixedValue> known = [];
    private SceneObject? root;
    private double lastHeard;

    /// <summary>Tells it from others in a debugger.</summary>
    public string Name { get; init; } = "";

    public ClipClock Clock { get; set; } = ClipClock.Game;

    /// <summary>Off: the picture stands still.</summary>
    public bool IsPlaying { get; set; }

    /// <summary>From the lowest to the highest.</summary>
    public List<ClipLayer> Layers { get; } = [];

    /// <summary>Makes a clip known. It plays as soon as a layer has it.</summary>
    public ClipPlayer CreatePlayer(Clip clip)
    {
        var player = new ClipPlayer(clip);
        players.Add(player);
        if (root is not null) player.Bind(root, ValueOf);
        return player;
    }

    internal void Bind(SceneObject root)
    {
        this.root = root;
        values.Clear();
        known.Clear();
        foreach (ClipPlayer player in players) player.Bind(root, ValueOf);
    }

    internal void Play(List<Action> calls)
    {
        double seconds = Passed();
        foreach (MixedValue value in values) value.Begin();
        foreach (ClipLayer layer in Layers) layer.Play(seconds, values, calls);
        foreach (MixedValue value in values) value.Write();
    }

    private double Passed()
    {
        double heard = GameLoop.Current.Audio.Now, sinceLast = heard - lastHeard;
        lastHeard = heard;
        if (!IsPlaying) return 0;
        return Clock switch
        {
            ClipClock.Audio => sinceLast,
            ClipClock.Game => Time.DeltaTime,
            ClipClock.Unscaled => Time.UnscaledDeltaTime,
            _ => 0,
        };
    }

    private MixedValue ValueOf(TrackTarget target, ClipTrack track)
    {
        bool isRotation = target.Owner is Transform && track.Property is nameof(Transform.LocalEulerAngles) or nameof(Transform.LocalRotation);
        if (isRotation) target = new TrackTarget(target.Owner, FloatProperty.Find(typeof(Transform), nameof(Transform.LocalRotation)));
        if (known.TryGetValue(target, out MixedValue? value)) return value;
        known[target] = value = new MixedValue(target, track.Path, isRotation);
        values.Add(value);
        return value;
    }
}
