namespace Velmo;

/// <summary>Turns around its middle: a wheel, a gear, the sails of a mill.</summary>
public sealed class AreaTurn : Component
{
    /// <summary>For a whole turn; below 0 the other way round.</summary>
    public float Seconds { get; set; } = 12;

    /// <summary>Above 0 it goes on in steps, so many in a turn, as clockwork does.</summary>
    public int Steps { get; set; }

    protected override void OnUpdate()
    {
        double turns = Time.Now / Seconds % 1;
        if (Steps > 0)
        {
            double at = turns * Steps, whole = Math.Floor(at);
            turns = (whole + Math.Min(1, (at - whole) * 5)) / Steps;
        }

        Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, (float)(-turns * Math.Tau));
    }
}
