using System.Collections;

namespace Velmo;

/// <summary>
/// Plays the show of a song from any moment on, with its music. With a folder it leaves a strip there, a picture every four bars, or films itself.
/// </summary>
[Scene("A song's show: song=2 at=45 cast=21,1,9,13,18 notes=true; folder=DIR for a picture every four bars, film=DIR with --frames for a film")]
public sealed class Concert : SceneEntryPoint
{
    /// <summary>Hair and hems have so long to swing as they would in the song.</summary>
    private const int FramesBefore = 20;

    private const int FramesToSettle = 4;

    [Part] private readonly RawImage backdrop = null!;
    [Part] private readonly LiveField field = null!;

    private readonly LiveSettingData settings = new() { NoteSpeed = 10 };
    private SceneFilm? filming;
    private FreeLiveBootData live = null!;
    private RenderTexture picture = null!;
    private SongShow show = null!;
    private PlayedField? played;
    private float time;

    public int Song { get; set; } = 1;

    /// <summary>Seconds of the song.</summary>
    public float At { get; set; }

    /// <summary>Who dances, from the middle outwards; nobody is the song's own cast.</summary>
    public int[] Cast { get; set; } = [];

    public bool Notes { get; set; }

    public string Difficulty { get; set; } = nameof(MusicDifficulty.expert);

    public RenderingQuality Quality { get; set; } = RenderingQuality.High;

    /// <summary>Draws as with a graphics card, however long it takes.</summary>
    public bool Full { get; set; }

    /// <summary>Where a strip goes.</summary>
    public string Folder { get; set; } = "";

    /// <summary>From one picture of the strip to the next.</summary>
    public int Bars { get; set; } = 4;

    /// <summary>Only these seconds.</summary>
    public float[] Moments { get; set; } = [];

    /// <summary>Where a film goes.</summary>
    public string Film { get; set; } = "";

    /// <summary>Pictures a second.</summary>
    public double Rate { get; set; } = 15;

    private float LeadIn => live.MusicData!.Music!.fillerSec;

    protected override void OnCreated()
    {
        if (Film.Length > 0) filming = new SceneFilm(Film, Rate);
        base.OnCreated();
    }

    protected override void OnFirstFrame()
    {
        if (Full && GameLoop.Current.Graphics.Device is { } device) device.DrawsInSoftware = false;
        StartRoutine(Play());
    }

    /// <summary>Whoever waits for a picture gets to see what has failed.</summary>
    protected override void OnUpdate()
    {
        if (Log.Errors > 0) GameLoop.Current.IsPreparing = false;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        filming?.Dispose();
        picture?.Destroy();
    }

    private IEnumerator Play()
    {
        GameLoop.Current.IsPreparing = true;
        yield return Gallery.Enter("far");
        live = CreateLive();
        yield return DemoContent.Fetch(asks: false, BootAssetUtility.GetPreDownloadAssetBundleNameList(live));
        yield return DemoContent.Fetch(asks: false, BootAssetUtility.GetDownloadAssetBundleNameList(live));
        ShaderPreloader.PreloadShadersInLive();
        backdrop.Texture = picture = new RenderTexture(Screen.Width, Screen.Height);
        show = new SceneObject("show", SceneObject) { Layer = LayerID.LivePV }.AddComponent<SongShow>();
        show.Load(Song, live.LiveModelData!, picture, Quality, () => time).Forget();
        while (!show.IsLoaded) yield return null;
        if (Notes) AddNotes();

        if (Folder.Length > 0) yield return DrawStrip();
        GameLoop.Current.IsPreparing = false;
        if (Folder.Length > 0) yield break;
        string cue = live.MusicData!.Vocal!.assetbundleName!;
        SoundManager.Instance.LoadSoundBundle(AssetBundleNames.GetLiveMusicName(cue));
        uint music = SoundManager.Instance.PlayIngameBGM(cue, At);
        show.Play(time = At);
        while (true)
        {
            if (SoundManager.Instance.GetPlayback(music) is { Status: PlaybackStatus.Playing } playback) time = (float)(playback.Time / 1000);
            played?.MoveTo(time - LeadIn);
            yield return filming?.TakeFrame();
        }
    }

    private FreeLiveBootData CreateLive()
    {
        MasterMusicAll song = MasterDataManager.Instance.GetMasterMusicAll(Song) ?? throw new ArgumentException($"There is no song {Song}");
        var made = new FreeLiveBootData(
            Song, Difficulty, song.musicVocals![0].id, UserDataManager.Instance.DeckList!.userDecks![0].deckId, [], song.musicDanceMembers![0])
        {
            MusicCategory = MusicCategory.mv,
        };
        if (Cast.Length > 0) made.LiveModelData = new LiveModelData(Array.ConvertAll(Cast, static id => new LiveCharacterModelData(id, UnitOf(id))));
        return made;
    }

    private static string UnitOf(int character) => MasterDataManager.Instance.GetMasterGameCharacter(character)?.unit ?? "";

    private void AddNotes()
    {
        LiveConfig.LoadMasterConfig();
        MusicScore score = MusicScoreFactory.Create(live);
        played = new PlayedField(field, settings);
        played.Begin(score, 0);
        field.SceneObject.SetActive(true);
        field.Setup(settings);
        field.SetFade(1);
        field.CreateNotes(settings, score.NoteArray);
        backdrop.Color = new Color(settings.Brightness, settings.Brightness, settings.Brightness);
    }

    private IEnumerator DrawStrip()
    {
        Directory.CreateDirectory(Folder);
        if (Moments.Length == 0) Moments = [.. EveryFewBars()];
        for (int i = 0; i < Moments.Length; i++)
        {
            show.Play(time = Math.Max(0, Moments[i] - FramesBefore / 60f));
            for (; time < Moments[i]; time = Math.Min(time + 1 / 60f, Moments[i])) yield return null;
            played?.MoveTo(time - LeadIn);
            // Screens show what was filmed some frames ago, and themselves on it.
            for (int frame = 0; frame < FramesToSettle; frame++)
            {
                GameLoop.Current.Graphics.IsResting = false; // It rests anew in each frame as long as the scene is being prepared.
                yield return null;
            }

            GameLoop.Current.Graphics.IsResting = false;
            yield return Wait.EndOfFrame;
            Screenshot.SaveAsync(Path.Join(Folder, FormattableString.Invariant($"{i:000}.png"))).Wait();
        }
    }

    private IEnumerable<float> EveryFewBars()
    {
        MusicScore score = MusicScoreFactory.Create(live);
        float end = score.NoteArray.Max(static note => note.Time);
        for (int bar = 0; score.Tempo.GetTimeFromBar(bar, 0) is var start && start < end; bar += Bars) yield return start + LeadIn;
    }
}
