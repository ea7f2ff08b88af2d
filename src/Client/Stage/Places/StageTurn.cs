namespace Velmo;

/// <summary>Turns like the hands of a clock, in the time of the song.</summary>
public sealed class StageTurn : Component
{
    /// <summary>For a whole turn. Below 0 it goes the other way.</summary>
    public float Seconds { get; set; } = 10;

    /// <summary>The crowd sees it turn clockwise.</summary>
    protected override void OnLateUpdate() => Transform.LocalEulerAngles = new Vector3(0, 0, 360 * (LiveMonitor.MusicTime / Seconds % 1));
}
