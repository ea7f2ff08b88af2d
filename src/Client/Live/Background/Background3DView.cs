namespace Velmo;

/// <summary>Films the song's show behind the notes. The song's clock leads it, from the first sample on.</summary>
public sealed class Background3DView : LiveViewBase
{
    private BaseLiveController baseController = null!;
    private SongShow show = null!;

    public override bool IsLoaded => show.IsLoaded;

    public override void Setup(BaseLiveController baseController) => this.baseController = baseController;

    public override void OnLoad()
    {
        LiveBootDataBase live = baseController.BootData;
        show = SceneObject.AddComponent<SongShow>();
        show.Load(
            live.MusicData?.Music?.id ?? 0, live.LiveModelData ?? new LiveModelData([]), baseController.BackgroundTexture,
            live.MVQualityType == MVQualityType.High ? RenderingQuality.High : RenderingQuality.Low,
            () => baseController.currentAudioLatencyMusicTimeMs).Forget();
    }

    public override void MusicStart(float time) => show.Play(time);

    public override void Pause(float time) => show.Pause(time);

    public override void Resume(float time) => show.Play(time);

    public override void Retry() => show.Play(0);

    public override void OnFailure(float time) => Pause(time);
}
