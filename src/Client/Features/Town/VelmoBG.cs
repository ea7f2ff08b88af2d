/*
 * Keeps the nightfall background, its size, its sparks and the status of its showing. Initialize
 * hides it and fits it to the screen, then Show turns it on. Show and Hidden call back before they
 * return.
 */
namespace Velmo;

/// <summary>The town at nightfall, behind the way into a live. Sparks rise from it.</summary>
public sealed class VelmoBG : Component
{
    /// <summary>As wide as the picture reaches.</summary>
    private const float PictureWidth = 2338;

    [Part] private readonly RectTransform background = null!;
    [Part] private readonly ParticleSystem triParticle = null!;

    public enum Status
    {
        None = 0,
        Showing = 1,
        Show = 2,
        Closing = 3,
    }

    public Status CurrentStatus { get; private set; }

    public void Initialize()
    {
        // Enlarges the picture on wide screens and leaves it at 1 on others: a content width of
        // 3507 gives 3507 / 2338 = 1.5.
        background.LocalScale = new Vector3(new Vector2(MathF.Max(1, ScreenManager.Instance.ContentSize.X / PictureWidth)), 1);
        triParticle.Rate = RandomNumbers.General.Range(1, 3);
        SceneObject.SetActive(false);
        CurrentStatus = Status.None;
    }

    public void Show(Action? onFinished, Action? onShowUI)
    {
        CurrentStatus = Status.Showing;
        SceneObject.SetActive(true);
        // Runs while the status is still Showing, whereas onFinished already finds Show.
        onShowUI?.Invoke();
        CurrentStatus = Status.Show;
        onFinished?.Invoke();
    }

    public void Hidden(Action? onFinished)
    {
        CurrentStatus = Status.Closing;
        onFinished?.Invoke();
    }
}
