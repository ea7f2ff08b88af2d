namespace Velmo;

/// <summary>The mark that travels between the worlds.</summary>
public sealed class VelmoAreaTransitionPlayMark : Component
{
    [Part] private readonly CanvasGroup group = null!;

    /// <summary>0 nothing, 1 stand-by, 2 play.</summary>
    public int playMode;

    public void Setup()
    {
        playMode = 0;
        group.Alpha = 1;
        group.Transform.LocalScale = Vector3.Zero;
    }

    public void StandByCore(Action? onFinished) => group.Transform.ScaleTo(1, 0.3f).With(Ease.OutBack).OnFinish(onFinished);
}
