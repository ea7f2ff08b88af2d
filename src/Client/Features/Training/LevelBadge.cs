namespace Velmo;

/// <summary>Counts the levels that a card gains. Each one pops, and sounds a step higher than the one before: five in a row are a run.</summary>
public sealed class LevelBadge : Component
{
    private const int RunLength = 5, HighestStep = 9;

    /// <summary>Seconds between two sounds: closer ones would blur, later ones begin a new run.</summary>
    private const float Shortest = 0.05f, Longest = 1.5f;

    [Part] private readonly SceneObject note = null!;
    [Part] private readonly CustomText text = null!;
    [Part] private readonly ParticleSystem sparks = null!;
    private int shown;
    private int soundCount;
    private double lastSound;

    public void Show(int gained)
    {
        if (gained == shown) return;
        bool hasGrown = gained > shown;
        shown = gained;
        note.SetActive(gained > 0);
        text.Content = $"+{gained}";
        if (hasGrown) Pop();
    }

    private void Pop()
    {
        Motion.KillAll(note);
        note.Transform.LocalScale = Vector3.One;
        note.Transform.PunchScale(new Vector3(0.25f, 0.25f, 0), 0.25f, vibrations: 1);
        sparks.Play();
        double pause = Time.Now - lastSound;
        if (pause < Shortest) return;
        soundCount = pause > Longest ? 0 : soundCount + 1;
        lastSound = Time.Now;
        // Each run begins a step above the one before.
        SoundManager.Instance.PlaySEOneShot($"SE_SCALE_{Math.Min(soundCount / RunLength + soundCount % RunLength, HighestStep)}");
    }
}
