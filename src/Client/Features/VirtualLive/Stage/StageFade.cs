namespace Velmo;

/// <summary>Takes one thing of the stage from light to light. It is made once for the evening: no change in the middle of a song makes garbage.</summary>
internal sealed class StageFade<T>
{
    private readonly Func<T> read;
    private readonly Motion motion;
    private T from = default!, to = default!;

    public StageFade(SceneObject stage, Func<T> read, Action<T> show, Func<T, T, float, T> mix)
    {
        this.read = read;
        motion = Motion.To(static () => 0f, share => show(mix(from, to, share)), 1, 0).On(stage);
        motion.Kill();
    }

    /// <summary>A way that is not over yet jumps to its end; the next one begins there.</summary>
    /// <param name="duration">Seconds.</param>
    /// <param name="late">Seconds since it should have begun.</param>
    public void To(T end, float duration, float late)
    {
        Complete();
        (from, to) = (read(), end);
        motion.Lasting(duration).Restart();
        motion.Since(late);
    }

    public void Complete() => motion.Kill(complete: true);
}
