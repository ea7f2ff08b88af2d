namespace Velmo;

/// <summary>Grows for a moment on each beat of the playing music; in silence once a second.</summary>
public sealed class BeatPulse : Component
{
    private const float Growth = 0.25f, Decay = 4;

    protected override void OnUpdate()
    {
        double beats = SoundManager.Instance.HeardBeats ?? Time.Now;
        float size = 1 + Growth * MathF.Exp(-Decay * (float)(beats - Math.Floor(beats)));
        Transform.LocalScale = new Vector3(size, size, 1);
    }
}
