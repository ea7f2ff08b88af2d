namespace Velmo;

/// <summary>What the audience uses, and who cheers most.</summary>
public sealed class MultiCheerInfoView : Component
{
    [Part] private readonly LiveCheerView liveCheerView = null!;
    [Part] private readonly CheerRankingView cheerRankingView = null!;
    [Part] private readonly CanvasGroup canvasGroup = null!;

    public LiveCheerView LiveCheerView => liveCheerView;

    public CheerRankingView CheerRankingView => cheerRankingView;

    public void Setup()
    {
        liveCheerView.Setup();
        cheerRankingView.Setup();
    }

    /// <summary>It goes and comes with the parts of the evening.</summary>
    public void SetIntensity(float intensity) => canvasGroup.Alpha = intensity;
}
