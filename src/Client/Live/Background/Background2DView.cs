/*
 * Fills the controller's BackgroundTexture with either a movie or a lit town, and puts singers
 * before it when the song has voice data. OnLoad chooses by music category, and a movie that does
 * not become ready gives way to the town. From then on movieAssetBundleName tells the two apart:
 * while it is empty, the town is laid out. Setup has to run before OnLoad, since all loading reads
 * the controller it stores. OnUpdate lays the picture out again when the screen size differs from
 * the one last painted.
 */
using System.Collections;
using System.Globalization;
using Velmo.Movie;
using Velmo.Movie.Player;

namespace Velmo;

/// <summary>
/// Paints what lies behind the notes: the song's movie, or the town in the light of its jacket, and those who sing before it. A town in which nobody
/// sings is painted once, and again when the window has another size.
/// </summary>
public sealed class Background2DView : LiveViewBase
{
    /// <summary>How much lower singers stand when the faces of a party are above them.</summary>
    private const float BelowFaces = 1.45f;

    [Part] private readonly SceneObject jacketModeRoot = null!, posterRoot = null!;
    [Part] private readonly Camera jacketCamera = null!;
    [Part] private readonly SpriteRenderer backgroundRenderer = null!;
    [Part] private readonly SpriteRenderer[] jackets = null!;
    [Part] private readonly Camera movieCamera = null!;
    [Part] private readonly SpriteRenderer movieRenderer = null!;
    [Part] private readonly LiveSingers singers = null!;
    private readonly RenderTexture soft = new(512, 512, TextureFormat.RgbaHalf);
    private BaseLiveController baseController = null!;
    /// <summary>
    /// Screen size at the last Fit. It stays default until something has been laid out, which keeps
    /// OnUpdate idle during loading.
    /// </summary>
    private ScreenSize painted;
    private string movieAssetBundleName = "";
    private bool isLoadingMovie, isLoadingSingers;

    /// <summary>
    /// A failed load counts as loaded too, because both flags are lowered in finally blocks.
    /// </summary>
    public override bool IsLoaded => !isLoadingMovie && !isLoadingSingers;

    public override void Setup(BaseLiveController baseController)
    {
        this.baseController = baseController;
        jacketCamera.Target = movieCamera.Target = baseController.BackgroundTexture;
        foreach (SpriteRenderer jacket in jackets) jacket.SceneObject.SetActive(false);
        // Must be set before singers load: LiveSingers.Load copies Below into each singer as it is
        // created.
        if (baseController.BootData is MultiLiveBootData) singers.Below = BelowFaces;
    }

    public override void OnLoad()
    {
        // Bundle names take four digits: song 47 gives "0047", and no song gives "0000".
        string song = (baseController.BootData.MusicData?.Music?.id ?? 0).ToString("0000", CultureInfo.InvariantCulture);
        switch (baseController.BootData.MusicCategory)
        {
            case MusicCategory.mv_2d: LoadMovie(AssetBundleNames.Get2DModeVelmoMVAssetBundleName(song)).Forget(); break;
            case MusicCategory.original: LoadMovie(AssetBundleNames.Get2DModeOriginalMVAssetBundleName(song)).Forget(); break;
            default: LoadTown(); break;
        }
    }

    /// <summary>
    /// The part is ignored; the flag alone brings the singers in, whatever the song's time, until
    /// Retry clears it.
    /// </summary>
    public override void Rehearse(float part) => singers.IsRehearsing = true;

    /// <summary>The song begins anew, and so does a movie that had ended before it.</summary>
    public override void Retry()
    {
        singers.IsRehearsing = false;
        singers.Fever = 0;
        MovieManager.Instance.SetSeekPosition(movieAssetBundleName, 0);
        MovieManager.Instance.Play(movieAssetBundleName, isLoop: false);
    }

    /// <summary>
    /// Every mode but None counts as full fever.
    /// </summary>
    public override void StartMultiLiveFeverMode(FeverMode mode) => singers.Fever = mode == FeverMode.None ? 0 : 1;

    public override void EndMultiLiveFeverMode() => singers.Fever = 0;

    protected override void OnUpdate()
    {
        if (painted == default || painted == ScreenConfig.DefaultSize) return;
        if (movieAssetBundleName.Length > 0) FitMovie();
        else FitTown();
    }

    private async Task LoadMovie(string name)
    {
        isLoadingMovie = true;
        try
        {
            await ShowMovie(name);
        }
        finally
        {
            // Nobody waits for what has failed.
            isLoadingMovie = false;
        }
    }

    /// <summary>The movie follows the clock of the song: it stands still and goes on with it.</summary>
    private async Task ShowMovie(string name)
    {
        // The town stays hidden while the movie loads; FitTown shows it again if the movie fails.
        jacketModeRoot.SetActive(false);
        SceneObject host = movieRenderer.SceneObject;
        try
        {
            if (await MovieManager.Instance.PreLoad(name, host)) await MovieManager.Instance.Prepare(name);
        }
        catch (MoviePlayerException)
        {
            // The player has told which file it is.
        }
        catch (Exception error)
        {
            LogUtility.LogException(error);
        }

        // The view may have been destroyed during the awaits above.
        if (!this.IsAlive()) return;
        // One check covers a refused PreLoad and both kinds of exception.
        if (MovieManager.Instance.Status(name) != MovieStatus.Ready)
        {
            LoadTown();
            return;
        }

        // Set before FitMovie, which looks up the movie's size by this name, and before
        // LoadSingers, whose routine reads it at its end.
        movieAssetBundleName = name;
        host.GetComponent<MovieScreen>()!.Clock = () => baseController.currentAudioLatencyMusicTimeMs;
        MovieManager.Instance.Play(name, isLoop: false);
        movieRenderer.Sprite = new Sprite(Texture.White);
        FitMovie();
        movieCamera.SceneObject.SetActive(true);
        LoadSingers();
    }

    /// <summary>A written tune leaves no room for them.</summary>
    private void LoadSingers()
    {
        if (baseController.BootData.MusicCategory == MusicCategory.original || baseController.BootData.MusicData is not { Music: { } song }) return;
        string charts = AssetBundleNames.GetLiveMusicScoreName(song.id);
        // Voice data lies in the song's score bundle; without that file nobody sings.
        if (AssetManager.Instance.LoadAssetBundle(charts) is { } bundle && bundle.ExistsAsset(SongVoice.FileName)) StartRoutine(LoadSingers(bundle));
    }

    private IEnumerator LoadSingers(AssetBundleLoader bundle)
    {
        isLoadingSingers = true;
        try
        {
            if (bundle.LoadResource<TextAsset>(SongVoice.FileName)?.Read<SongVoice>() is { } voice)
                yield return singers.Load(voice, baseController.BootData, () => baseController.currentAudioLatencyMusicTimeMs);
        }
        finally
        {
            isLoadingSingers = false;
        }

        // The town was already painted with its poster, so it is painted again now that singers
        // may have taken the poster's place. A movie needs no second layout.
        if (movieAssetBundleName.Length == 0) FitTown();
    }

    private void FitMovie()
    {
        MovieInfo movie = MovieManager.Instance.GetMovieInfo(movieAssetBundleName)!;
        Fit();
        movieRenderer.Size = Cover(new Vector2(movie.Width, movie.Height));
    }

    private void LoadTown()
    {
        string bundle = AssetBundleNames.GetLive2dModeBackGroundAssetBundleName("default");
        backgroundRenderer.Sprite = AssetBundleUtility.LoadAsset<Sprite>(bundle, "default");
        // Without a jacket the town keeps its plain picture, and the jackets stay hidden as Setup
        // left them.
        if (baseController.BootData.MusicData?.Music?.assetbundleName is { } song
            && AssetBundleUtility.LoadAsset<Texture>(AssetBundleNames.GetMusicJacketName(song), song) is { } texture)
        {
            GameLoop.Current.Graphics.Blur(texture, soft, 56);
            var town = new Material(Shader.Find("Velmo/TownLight"));
            town.Values.Set("_Light", soft);
            backgroundRenderer.SharedMaterial = town;
            foreach (SpriteRenderer jacket in jackets)
            {
                (jacket.Sprite, jacket.Size) = (new Sprite(texture), Vector2.One);
                jacket.SceneObject.SetActive(true);
            }
        }

        FitTown();
        LoadSingers();
    }

    private void FitTown()
    {
        Fit();
        if (backgroundRenderer.Sprite is { } picture) backgroundRenderer.Size = Cover(picture.Size);
        posterRoot.SetActive(!singers.HasSomebody);
        // Switched on for this one drawing. With nobody singing it goes off again right after, and
        // the texture keeps the picture.
        jacketModeRoot.SetActive(true);
        jacketCamera.Draw();
        jacketModeRoot.SetActive(singers.HasSomebody);
        movieCamera.SceneObject.SetActive(singers.HasSomebody);
    }

    private void Fit()
    {
        painted = ScreenConfig.DefaultSize;
        (int width, int height) = LiveConfig.GetRenderTextureSize(baseController.BootData.MVQualityType);
        baseController.BackgroundTexture.Resize(width, height);
        jacketCamera.HalfHeight = movieCamera.HalfHeight = LiveCorner.HalfHeight;
    }

    /// <summary>As large as the picture must be to leave no edge free, whatever the window's shape.</summary>
    private Vector2 Cover(Vector2 size)
    {
        // With a half height of 5 and an aspect of 2 the view is 20 by 10. A 400 by 300 picture
        // needs factors 0.05 and 0.033; the larger makes it 20 by 15, so it overhangs above and
        // below.
        Vector2 view = new Vector2(jacketCamera.Aspect, 1) * (2 * LiveCorner.HalfHeight);
        return size * Math.Max(view.X / size.X, view.Y / size.Y);
    }
}
