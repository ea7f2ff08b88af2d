/*
 * Grow sets size to 0.25 and OnUpdate shrinks it exponentially, so the scale jumps to 1.25 and
 * sinks back towards 1.
 */
namespace Velmo;

/// <summary>Grows for a moment on each beat of the playing music.</summary>
public sealed class BeatPulse : Component
{
    private const float Growth = 0.25f, Decay = 7;

    private float size;

    protected override void OnEnabled() => SoundManager.Instance.Register4BeatEvent(Grow);

    protected override void OnDisabled()
    {
        if (SoundManager.ExistsInstance) SoundManager.Instance.Unregister4BeatEvent(Grow);
    }

    protected override void OnUpdate()
    {
        // Scaling by elapsed time makes the decay independent of the frame rate: size halves about
        // every 0.1 s.
        size *= MathF.Exp(-Decay * Time.DeltaTime);
        Transform.LocalScale = new Vector3(1 + size, 1 + size, 1);
    }

    private void Grow() => size = Growth;
}
