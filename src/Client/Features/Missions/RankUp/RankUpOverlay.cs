namespace Velmo;

/// <summary>Celebrates a higher rank until the player taps.</summary>
public abstract class RankUpOverlay : Component
{
    /// <summary>Whoever is still tapping through the screen below does not miss it.</summary>
    private const int MillisecondsBeforeTap = 500;

    [Part] private readonly ClickDetector clickDetector = null!;

    /// <summary>The player has tapped.</summary>
    public event Action? OnClose;

    /// <summary>The player has seen it.</summary>
    public bool IsClose { get; set; }

    public void OnClickButton()
    {
        IsClose = true;
        HideAll();
        OnClose?.Invoke();
    }

    protected abstract void HideAll();

    protected async Task Show(Component effect)
    {
        effect.SceneObject.SetActive(true);
        await Frames.Delay(MillisecondsBeforeTap, unscaled: true);
        if (clickDetector.IsAlive()) clickDetector.IsHitTarget = true;
    }

    protected override void OnCreated()
    {
        HideAll();
        clickDetector.IsHitTarget = false;
    }
}
