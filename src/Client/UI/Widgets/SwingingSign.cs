namespace Velmo.UI;

/// <summary>Hangs from its pivot. Having come to a stop, it swings out.</summary>
public sealed class SwingingSign : Component
{
    private const float Degrees = 3, Seconds = 0.9f, Swings = 1.5f;

    public void Swing() => Motion.To(static () => 0f, SwingTo, 1, Seconds).With(Ease.Linear).On(this);

    private void SwingTo(float t) => Transform.LocalEulerAngles = new Vector3(0, 0, -Degrees * (1 - t) * (1 - t) * MathF.Sin(2 * MathF.PI * Swings * t));
}
