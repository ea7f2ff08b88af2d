/*
 * Turns a life value into a gauge, a colour and a number, and chooses which button stands beside
 * them. Setup reads the full life and the full gauge sizes, and Excute scales everything from
 * these, so Setup has to run first. The buttons react only after CalculateButtonBounds has given
 * them a camera.
 */
namespace Velmo;

/// <summary>What life is left, and the button that halts the live.</summary>
public sealed class LifeView : Component
{
    private const float LowRate = 0.2f;

    private static readonly Color Safe = Color.Parse("#11DD88"), Low = Color.Parse("#FF5599");

    [Part] private readonly Transform lifeDefault = null!, lifeDamage = null!;
    [Part] private readonly SpriteRenderer lifeDefaultGauge = null!, lifeDamageGauge = null!;
    [Part] private readonly NumberView number = null!, outlineNumber = null!;
    [Part] private readonly LiveSpriteButton pauseButton = null!, skipButton = null!;
    [Part] private readonly SpriteRenderer pauseButtonDisable = null!;

    /// <summary>
    /// The sizes of full gauges, taken from the sprites in Setup. Each update scales from these and
    /// not from the current length, so shrinking does not add up.
    /// </summary>
    private Vector2 lifeDefaultGaugeSize, lifeDamageGaugeSize;
    private int maxLife;

    /// <param name="callback">What the button does; without it the live cannot be halted.</param>
    public void Setup(Action? callback)
    {
        maxLife = LiveBundleBuildData.Load().life;
        (lifeDefaultGaugeSize, lifeDamageGaugeSize) = (lifeDefaultGauge.Sprite!.Size, lifeDamageGauge.Sprite!.Size);
        number.Setup(Safe, Color.White.WithAlpha(0));
        outlineNumber.Setup("#444466");

        bool isTutorial = EntryPoint.PlayMode == PlayMode.TutorialLive;
        // Just one of the three is shown: the disabled picture without a callback, the skip button
        // in the tutorial, and the pause button otherwise.
        pauseButtonDisable.SceneObject.SetActive(callback is null);
        pauseButton.SceneObject.SetActive(callback is not null && !isTutorial);
        skipButton.SceneObject.SetActive(callback is not null && isTutorial);
        pauseButton.Setup(callback);
        skipButton.Setup(callback);
        Clear();
    }

    /// <summary>From now on the button can be pressed.</summary>
    public void CalculateButtonBounds(Camera camera)
    {
        pauseButton.CalculateBounds(camera);
        skipButton.CalculateBounds(camera);
    }

    /// <summary>
    /// Back to full life; it needs the maxLife that Setup has read.
    /// </summary>
    public void Clear() => Excute(maxLife);

    public void Excute(int life)
    {
        // The cast avoids whole-number division. With a maxLife of 1000, a life of 200 gives 0.2,
        // which already counts as low, and 1200 is held at 1, though the number still reads 1200.
        float rate = Math.Clamp((float)life / maxLife, 0, 1);
        lifeDefault.SetShown(rate > LowRate);
        lifeDamage.SetShown(rate <= LowRate);
        // Both gauges get their length, also the hidden one, so either is right when they change
        // places.
        lifeDefaultGauge.SetLength(lifeDefaultGaugeSize with { X = lifeDefaultGaugeSize.X * rate });
        lifeDamageGauge.SetLength(lifeDamageGaugeSize with { X = lifeDamageGaugeSize.X * rate });
        number.Color = rate > LowRate ? Safe : Low;
        number.UpdateNumber(life);
        outlineNumber.UpdateNumber(life);
    }
}
