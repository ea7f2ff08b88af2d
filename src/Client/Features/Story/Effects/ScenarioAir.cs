namespace Velmo;

/// <summary>Something that fills the air of a picture. It comes by its timeline, and when it is told to leave, it goes gently.</summary>
public abstract class ScenarioAir : Graphic
{
    private bool isLeaving;
    private float left;

    /// <summary>How much of it has come: 0 to 1.</summary>
    public float Strength { get; set; } = 1;

    /// <summary>Seconds in which the last of it goes.</summary>
    public float Farewell { get; set; } = 1.5f;

    public bool HasLife => left < Farewell;

    /// <summary>Seconds since it came.</summary>
    protected float Age { get; private set; }

    /// <summary>How much of it is there.</summary>
    protected float Presence => Strength * (1 - Course.Smooth(left, 0, Farewell));

    public void Leave() => isLeaving = true;

    protected override void OnUpdate()
    {
        Age += Time.DeltaTime;
        if (isLeaving) left += Time.DeltaTime;
        MarkChanged();
    }
}
