namespace Velmo.Engine;

/// <summary>
/// Plays a movie and gives it to the renderer beside it, if there is one, as a material. Whoever wants to show it elsewhere too takes
/// <see cref="Material"/>. It goes on as long as its object is active.
/// </summary>
public sealed class MovieScreen : Component
{
    private const string ShaderName = "Velmo/Movie";

    private MovieFeeder? feeder;
    private Texture? brightness, blue, red;
    private MoviePicture? shown;
    private int first;
    private double elapsed;
    private bool loops;

    public MovieStatus Status { get; private set; }

    /// <summary>Tells how many seconds a playing movie is behind the picture where it began, so that it follows a song. None counts the frames.</summary>
    public Func<double>? Clock { get; set; }

    /// <summary>None before a movie is opened.</summary>
    public MovieInfo? Info { get; private set; }

    public bool IsPaused { get; private set; }

    /// <summary>Paints the picture. It stays the same from movie to movie.</summary>
    public Material Material { get; } = new(Shader.Find(ShaderName));

    public MovieFrameInfo? FrameInfo
    {
        get
        {
            if (Info is null) return null;
            long frame = loops ? Due % Info.TotalFrames : Math.Min(Due, Info.TotalFrames - 1);
            return new MovieFrameInfo((int)frame, frame * Info.RateDenominator, Info.RateNumerator);
        }
    }

    /// <summary>Counted on through all rounds of a loop.</summary>
    private long Due => first + (long)(elapsed * Info!.FramesPerSecond + FrameClock.Hair);

    /// <summary>Opens a movie in place of the one before.</summary>
    /// <param name="shader">Paints with the textures "_Brightness", "_Blue" and "_Red". None is the usual one.</param>
    /// <exception cref="InvalidDataException">The file is no movie, or a damaged one.</exception>
    public void Open(string path, Shader? shader = null)
    {
        Close();
        // Whoever tidies up may delete it meanwhile.
        var movie = new MovieFile(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete));
        feeder = new MovieFeeder(movie);
        Name = path;
        Info = movie.Info;
        brightness = new Texture(Info.Width, Info.Height, TextureFormat.R8);
        blue = new Texture((Info.Width + 1) / 2, (Info.Height + 1) / 2, TextureFormat.R8);
        red = new Texture(blue.Width, blue.Height, TextureFormat.R8);
        Material.Shader = shader ?? Shader.Find(ShaderName);
        Material.Values.Set("_Brightness", brightness);
        Material.Values.Set("_Blue", blue);
        Material.Values.Set("_Red", red);
        if (SceneObject.GetComponent<Renderer>() is { } renderer) renderer.SharedMaterial = Material;
    }

    /// <summary>Makes the first picture ready and shows it: <see cref="MovieStatus.Ready"/>.</summary>
    public void Prepare()
    {
        if (Status == MovieStatus.PlayEnd) Seek(0);
        if (feeder is not null && Status == MovieStatus.Stop) Status = MovieStatus.Prep;
    }

    /// <summary>Goes on from another picture, playing or not.</summary>
    public void Seek(int frame)
    {
        if (Info is null) return;
        first = Math.Clamp(frame, 0, Info.TotalFrames - 1);
        elapsed = 0;
        feeder!.Seek(first);
        if (Status is MovieStatus.Ready or MovieStatus.PlayEnd) Status = MovieStatus.Prep;
    }

    /// <summary>From the picture that <see cref="Seek"/> chose, and after the end from the beginning.</summary>
    public void Play(bool isLoop)
    {
        if (feeder is null || Status == MovieStatus.Error) return;
        if (Status == MovieStatus.PlayEnd) Seek(0);
        loops = isLoop;
        feeder.SetLoop(isLoop);
        IsPaused = false;
        Status = MovieStatus.Playing;
    }

    public void Pause(bool isPaused) => IsPaused = isPaused;

    /// <summary>The last picture stays. The next <see cref="Play"/> begins anew.</summary>
    public void Stop()
    {
        Seek(0);
        IsPaused = false;
        Status = MovieStatus.Stop;
    }

    /// <summary>Lets the movie go, with its textures.</summary>
    public void Close()
    {
        feeder?.Dispose();
        foreach (Texture? texture in (ReadOnlySpan<Texture?>)[brightness, blue, red]) texture?.Destroy();
        (feeder, Info, shown, brightness, blue, red) = (null, null, null, null, null, null);
        (first, elapsed, loops, IsPaused, Status) = (0, 0, false, false, MovieStatus.Stop);
    }

    protected override void OnUpdate()
    {
        if (feeder is null || Status is MovieStatus.Stop or MovieStatus.Error) return;
        if (!IsPaused && (Status == MovieStatus.Playing || (Status == MovieStatus.PlayEnd && Clock is not null))) Advance();
        if (feeder.TryTake(Due, shown, out MoviePicture? picture))
        {
            Show(picture);
            if (Status == MovieStatus.Prep) Status = MovieStatus.Ready;
        }

        if (feeder.Failure is { } failure)
        {
            Log.Error($"The movie {Name} ends: {failure.Message}");
            Status = MovieStatus.Error;
        }
        else if (Status is MovieStatus.Playing or MovieStatus.PlayEnd) Status = loops || Due < Info!.TotalFrames ? MovieStatus.Playing : MovieStatus.PlayEnd;
    }

    /// <summary>A clock that is set back takes the movie along, also from its end.</summary>
    private void Advance()
    {
        long before = Due;
        elapsed = Clock?.Invoke() ?? elapsed + Time.UnscaledDeltaTime;
        if (before - Due > Info!.FramesPerSecond) feeder!.Seek(Due);
    }

    protected override void OnDestroyed()
    {
        Close();
        Material.Destroy();
    }

    /// <summary>The textures send the picture's own bytes. It is free again as soon as the next one has taken its place.</summary>
    private void Show(MoviePicture picture)
    {
        shown = picture;
        brightness!.Take(picture.Brightness);
        blue!.Take(picture.Blue);
        red!.Take(picture.Red);
    }
}
