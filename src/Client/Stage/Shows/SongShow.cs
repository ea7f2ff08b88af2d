namespace Velmo;

/// <summary>
/// The show of a song: a stage with its crowd, people, lights and cameras, and the timelines that move them all by the song's own clock. A moment is
/// always the same picture, however one came there.
/// </summary>
public sealed partial class SongShow : Component
{
    private readonly List<TimelineDirector> playableDirectors = [];
    private readonly List<CharacterModel> characterModels = [];
    private Func<float> clock = static () => 0;
    private double[] firstTimes = [];
    private RenderTexture? picture;
    private PostEffect? lens;

    /// <summary>Off as long as people are being put together.</summary>
    public bool IsLoaded { get; private set; }

    /// <summary>Builds everything, and shows its first moment.</summary>
    /// <param name="people">In the order of the formation.</param>
    /// <param name="picture">What is filmed goes there.</param>
    /// <param name="clock">Where the song is, in seconds. It may stand still.</param>
    public async Task Load(int musicId, LiveModelData people, RenderTexture picture, RenderingQuality quality, Func<float> clock)
    {
        (this.picture, this.clock) = (picture, clock);
        try
        {
            if (MusicVideoBundles.Load(musicId) is not { } data) return;
            using IDisposable prepared = await ModelUtility.Prepare(people, data.CharacterInfos);
            if (!this.IsAlive()) return;
            Build(musicId, data, people.Members, quality);
            firstTimes = [.. FirstTimes().Order()];
            Show(0);
            foreach (CharacterModel model in characterModels) model.ResetSpringBone();
        }
        finally
        {
            // Nobody waits for what has failed.
            IsLoaded = true;
        }
    }

    /// <summary>Goes with the song from here.</summary>
    public void Play(float time) => Run(time, isOn: true);

    /// <summary>Stands still at this moment.</summary>
    public void Pause(float time) => Run(time, isOn: false);

    /// <summary>Shows a moment at once.</summary>
    public void Show(float time)
    {
        LiveMonitor.MusicTime = time;
        foreach (TimelineDirector director in playableDirectors)
        {
            director.Time = time;
            director.Evaluate();
        }
    }

    /// <summary>Shows, one after the other, the moments at which something new comes, for whoever wants that behind them before the song.</summary>
    /// <param name="from">Where the last call ended.</param>
    /// <param name="to">1 is the last moment.</param>
    public void Rehearse(float from, float to)
    {
        for (int i = (int)(from * firstTimes.Length); i < (int)(to * firstTimes.Length); i++) Show((float)firstTimes[i]);
    }

    /// <summary>The picture has another size now.</summary>
    public void FitPicture() => lens?.Setup(picture);

    protected override void OnDestroyed()
    {
        if (LiveMonitor.MainCameraRenderTexture == picture) LiveMonitor.MainCameraRenderTexture = null;
    }

    /// <summary>A moment within the first clip of each name on each track.</summary>
    private IEnumerable<double> FirstTimes() =>
        from director in playableDirectors
        from track in director.Timeline?.Tracks ?? []
        from clip in track.Clips.DistinctBy(static clip => clip.Name)
        select clip.Start + Math.Min(clip.Length / 2, 0.5);

    private void Run(float time, bool isOn)
    {
        Show(time);
        foreach (TimelineDirector director in playableDirectors)
        {
            if (isOn) director.Play();
            else director.Pause();
        }

        foreach (CharacterModel model in characterModels) model.PauseSpringBone(!isOn);
    }

    /// <summary>Timelines ask first in each frame. Whatever follows the song later in it finds the same moment.</summary>
    private double ReadClock() => LiveMonitor.MusicTime = clock();
}
