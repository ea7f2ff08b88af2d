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
    private double[] firstTimes = [], effectTimes = [];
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
            Task<IDisposable> things = MusicVideoBundles.Prepare(musicId, data);
            using IDisposable preparedPeople = await ModelUtility.Prepare(people, data.CharacterInfos), preparedThings = await things;
            if (!this.IsAlive()) return;
            Build(musicId, data, people.Members, quality);
            firstTimes = [.. FirstTimes(isEffect: false)];
            effectTimes = [.. FirstTimes(isEffect: true)];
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
        // The last one is drawn in this frame, and effects are what only then is there to be drawn.
        foreach (double[] times in (ReadOnlySpan<double[]>)[firstTimes, effectTimes])
            for (int i = (int)(from * times.Length); i < (int)(to * times.Length); i++) Show((float)times[i]);
    }

    /// <summary>The picture has another size now. It is painted at once, so that nobody sees it empty.</summary>
    public void FitPicture()
    {
        if (lens is null) return;
        lens.Setup(picture);
        RenderingQuality quality = lens.Quality;
        lens.Quality = RenderingQuality.High;
        lens.GetComponent<Camera>()!.Draw();
        lens.Quality = quality;
    }

    protected override void OnDestroyed()
    {
        if (LiveMonitor.MainCameraRenderTexture == picture) LiveMonitor.MainCameraRenderTexture = null;
    }

    /// <summary>
    /// The middle of the first clip of each name on each track, but of every effect, since each is a thing of its own. What comes within a second of
    /// another is seen with it.
    /// </summary>
    private IEnumerable<double> FirstTimes(bool isEffect) => (
        from director in playableDirectors
        from track in director.Timeline?.Tracks ?? []
        where track is LiveEffectTrack == isEffect
        from clip in isEffect ? track.Clips : track.Clips.DistinctBy(static clip => clip.Name)
        select clip.Start + clip.Length / 2).DistinctBy(Math.Floor).Order();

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
