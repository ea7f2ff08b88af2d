namespace Velmo;

/// <summary>
/// Shows and hides one picture, and blends it into others. Each call is told whether it <see cref="FinishedStatus.Completed"/> or was
/// <see cref="FinishedStatus.Interrupted"/> by a later one.
/// </summary>
public sealed class CrossFader : Component
{
    private static readonly ValueName BlendName = new("_Blend"), FormerName = new("_SubTex");

    [Part] private readonly RawImage image = null!;
    private Texture? currentTexture;
    private State state;
    private float blend = 1;
    private Action<FinishedStatus>? onShowFinished;
    private Action<FinishedStatus>? onHideFinished;

    /// <summary>The picture comes in and changes at once: the show is over when both are.</summary>
    private bool isShowCrossFade;

    public enum State
    {
        None = 0,
        Show = 1,
        ShowAnim = 2,
        Hide = 3,
        HideAnim = 4,
    }

    public enum FinishedStatus
    {
        Completed = 0,
        Interrupted = 1,
    }

    /// <summary>Seconds that a fade takes.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>What blends the pictures: by _Blend from _SubTex to its own.</summary>
    public string Shader { get; set; } = "Velmo/CrossFade";

    /// <summary>What the shader is told.</summary>
    public Material Material => image.Material!;

    public State CurrentState => state;

    private float Blend
    {
        get => blend;
        set
        {
            blend = value;
            image.Material!.Values.Set(BlendName, value);
            image.MarkChanged();
        }
    }

    public void Initialize()
    {
        image.Color = image.Color.WithAlpha(0);
        Hide();
    }

    public void SetTexture(Texture? texture) => image.Texture = currentTexture = texture;

    public void Show(Action<FinishedStatus>? onFinished = null)
    {
        if (state == State.Show || !currentTexture.IsAlive())
        {
            onFinished?.Invoke(FinishedStatus.Interrupted);
            return;
        }

        Replace(ref onShowFinished, onFinished);
        if (state == State.ShowAnim) return;
        state = State.ShowAnim;
        FadeAlpha(1, () => state = State.Show, () =>
        {
            if (state != State.Show || !isShowCrossFade) Report(ref onShowFinished, state == State.Show);
        });
    }

    /// <summary>Shows a picture, or blends into it when another one is still seen.</summary>
    public void Show(Texture texture, Action<FinishedStatus>? onFinished = null)
    {
        switch (state)
        {
            case State.Show:
                BlendInto(texture, isComplete => onFinished?.Invoke(StatusOf(isComplete)));
                break;
            case State.ShowAnim or State.HideAnim:
                BlendInto(texture, _ => FinishShowCrossFade());
                isShowCrossFade = true;
                Show(onFinished);
                break;
            default:
                SetTexture(texture);
                Show(onFinished);
                break;
        }
    }

    public void Hide(Action<FinishedStatus>? onFinished = null)
    {
        if (state == State.Hide)
        {
            onFinished?.Invoke(FinishedStatus.Interrupted);
            return;
        }

        Replace(ref onHideFinished, onFinished);
        if (state == State.HideAnim) return;
        state = State.HideAnim;
        FadeAlpha(0, FinishHiding, () => Report(ref onHideFinished, state == State.Hide));
    }

    /// <summary>Blends into another picture as far as one is seen; it shows nothing that is hidden.</summary>
    public void Change(Texture texture, Action<FinishedStatus>? onFinished = null)
    {
        if (state is State.None or State.Hide)
        {
            SetTexture(texture);
            onFinished?.Invoke(FinishedStatus.Interrupted);
            return;
        }

        BlendInto(texture, isComplete => onFinished?.Invoke(StatusOf(isComplete)));
    }

    protected override void OnCreated()
    {
        image.Material = new Material(Engine.Shader.Find(Shader));
        Blend = 1;
    }

    private static FinishedStatus StatusOf(bool isComplete) => isComplete ? FinishedStatus.Completed : FinishedStatus.Interrupted;

    private static void Report(ref Action<FinishedStatus>? callback, bool isComplete)
    {
        Action<FinishedStatus>? told = callback;
        callback = null;
        told?.Invoke(StatusOf(isComplete));
    }

    private static void Replace(ref Action<FinishedStatus>? callback, Action<FinishedStatus>? newer)
    {
        Report(ref callback, isComplete: false);
        callback = newer;
    }

    private void FinishHiding()
    {
        state = State.Hide;
        image.SceneObject.SetActive(false);
    }

    private void FinishShowCrossFade()
    {
        isShowCrossFade = false;
        if (state == State.Show) Report(ref onShowFinished, isComplete: true);
    }

    private void FadeAlpha(float alpha, Action finish, Action end)
    {
        image.SceneObject.SetActive(true);
        object key = (this, "_crossfader_alpha");
        Motion.KillAll(key);
        image.FadeTo(alpha, Duration).With(Ease.Linear).Named(key).OnFinish(finish).OnEnd(end);
    }

    /// <summary>A blend that is cut off becomes the start of the next one: at 0.3 the former picture counts for 0.7.</summary>
    private void BlendInto(Texture texture, Action<bool> end)
    {
        object key = (this, "_crossfader_crossfade");
        Motion.KillAll(key);
        image.Material!.Values.Set(FormerName, currentTexture.OrNone() ?? texture);
        SetTexture(texture);
        float start = Blend >= 1 ? 0 : 1 - Blend;
        Blend = start;
        bool isComplete = false;
        Motion.To(() => Blend, value => Blend = value, 1, Duration * (1 - start))
            .With(Ease.Linear).Named(key).On(SceneObject).OnFinish(() => isComplete = true).OnEnd(() => end(isComplete));
    }
}
