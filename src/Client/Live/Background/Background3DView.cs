namespace Velmo;

/// <summary>Films the song's show behind the notes. The song's clock leads it, from the first sample on.</summary>
public sealed class Background3DView : LiveViewBase
{
    /// <summary>What one live has found out about the graphics card holds for the next.</summary>
    private static readonly StagePixels pixels = new();

    private BaseLiveController baseController = null!;
    private SongShow? show;
    private float rehearsed;
    private bool isPlaying;

    public override bool IsLoaded => show is { IsLoaded: true };

    public override void Setup(BaseLiveController baseController) => this.baseController = baseController;

    public override void OnLoad()
    {
        LiveBootDataBase live = baseController.BootData;
        bool isHigh = live.MVQualityType == MVQualityType.High && !GameLoop.Current.Graphics.DrawsInSoftware;
        FitPicture();
        show = SceneObject.AddComponent<SongShow>();
        show.Load(
            live.MusicData?.Music?.id ?? 0, live.LiveModelData ?? new LiveModelData([]), baseController.BackgroundTexture,
            isHigh ? RenderingQuality.High : RenderingQuality.Low, () => baseController.currentAudioLatencyMusicTimeMs).Forget();
    }

    public override void Rehearse(float part)
    {
        if (part > rehearsed) show!.Rehearse(rehearsed, part);
        rehearsed = part;
    }

    public override void MusicStart(float time) => Play(time);

    public override void Pause(float time)
    {
        isPlaying = false;
        show!.Pause(time);
    }

    public override void Resume(float time) => Play(time);

    public override void Retry() => Play(0);

    public override void OnFailure(float time) => Pause(time);

    /// <summary>The window may have another size now, or the graphics card too much to do.</summary>
    protected override void OnUpdate()
    {
        if (!IsLoaded) return;
        if (isPlaying) pixels.Count(Time.UnscaledDeltaTime);
        if (FitPicture()) show!.FitPicture();
    }

    private void Play(float time)
    {
        isPlaying = true;
        show!.Play(time);
    }

    private bool FitPicture()
    {
        RenderTexture picture = baseController.BackgroundTexture;
        ScreenSize size = pixels.SizeFor(baseController.BootData.MVQualityType);
        if (size == new ScreenSize(picture.Width, picture.Height)) return false;
        picture.Resize(size.Width, size.Height);
        return true;
    }
}
