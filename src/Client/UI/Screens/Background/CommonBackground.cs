namespace Velmo;

/// <summary>The background that most menus share: a soft picture, and particles once it stands.</summary>
public sealed class CommonBackground : Component
{
    [Part] private readonly CanvasGroup canvasGroup = null!;
    [Part] private readonly ParticleSystem partsParticle = null!;

    /// <summary>Seconds that a fade takes.</summary>
    public float Duration { get; set; } = 0.5f;

    public void Show(Action<CrossFader.FinishedStatus>? onFinished = null) => Fade(isShown: true, onFinished);

    public void Hide(Action<CrossFader.FinishedStatus>? onFinished = null) => Fade(isShown: false, onFinished);

    private void Fade(bool isShown, Action<CrossFader.FinishedStatus>? onFinished)
    {
        // Behind it there is nothing but the area world that could be seen for a while longer.
        if (!canvasGroup.SceneObject.ActiveSelf && !ScreenManager.Instance.IsActiveScreen(MenuScreenType.Area)) canvasGroup.Alpha = 1;
        canvasGroup.SceneObject.SetActive(true);
        if (!isShown) partsParticle.SceneObject.SetActive(false);

        object key = (this, "_common_background_alpha");
        Motion.KillAll(key);
        var status = CrossFader.FinishedStatus.Interrupted;
        canvasGroup.FadeTo(isShown ? 1 : 0, Duration)
            .With(Ease.Linear).Named(key).OnFinish(Arrive).OnEnd(() => onFinished?.Invoke(status));

        void Arrive()
        {
            status = CrossFader.FinishedStatus.Completed;
            canvasGroup.SceneObject.SetActive(isShown);
            if (isShown) partsParticle.SceneObject.SetActive(true);
        }
    }
}
