namespace Velmo;

/// <summary>Shows a music video on the whole screen. The first tap pauses it, the next one asks what now. Escape counts as a tap.</summary>
public sealed class FrontMusicVideoView : LiveViewBase
{
    private const float FadeTime = 2;

    [Part] private readonly MusicInfoView musicInfo = null!;
    [Part] private readonly RawImage background = null!;
    [Part] private readonly SceneObject pauseMark = null!;
    private readonly LiveOutUIController liveOutUIController = new();
    private BaseLiveController baseController = null!;
    private State state;

    private enum State
    {
        /// <summary>The video plays, or will soon.</summary>
        Wait = 0,
        Pause = 1,

        /// <summary>The player is asked.</summary>
        Dialog = 2,
    }

    public override void Setup(BaseLiveController baseController)
    {
        this.baseController = baseController;
        musicInfo.Setup(baseController.BootData);
        (background.Texture, background.Color) = (baseController.BackgroundTexture, Color.Black);
        liveOutUIController.Initialize(LivePlayMode.MusicVideo);
    }

    public override void MusicStart(float time)
    {
        musicInfo.Play();
        Fade(Color.White);
    }

    public override void Pause(float time) => Enter(State.Pause);

    public override void Resume(float time)
    {
        Enter(State.Wait);
        liveOutUIController.Destroy();
    }

    public override void Finish() => Fade(Color.Black);

    /// <summary>To be bound to the whole screen.</summary>
    public void OnClick()
    {
        if (state == State.Wait) baseController.Pause();
        else if (state == State.Pause)
        {
            Enter(State.Dialog);
            liveOutUIController.ShowMusicVideoPauseDialog(baseController.Resume, baseController.Exit);
        }
    }

    protected override void OnUpdate()
    {
        if (Input.WentDown(Key.Escape)) OnClick();
    }

    private void Enter(State next)
    {
        state = next;
        pauseMark.SetActive(next == State.Pause);
    }

    private void Fade(Color color)
    {
        Motion.KillAll(background);
        Motion.To(() => background.Color, value => background.Color = value, color, FadeTime).Named(background).On(this);
    }
}
