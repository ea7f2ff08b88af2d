namespace Velmo;

/// <summary>Keeps something close to the left border of the lanes, where the eyes are, and clear of whoever stands further out. A tall window has room further up.</summary>
public sealed class BesideLanes : Component
{
    /// <summary>Where all lanes meet, and how far their border goes aside with each unit below that.</summary>
    private const float Horizon = 5.46f, Slope = 0.848f;

    /// <summary>The share of a tall window's room that it moves up by.</summary>
    private const float Rise = 0.62f;

    /// <summary>From the border to the middle, and how deep what is kept there reaches.</summary>
    private const float Away = 1.4f, Depth = 0.6f;

    /// <summary>So far above the middle of the field.</summary>
    public float Above { get; set; } = 1.95f;

    protected override void OnCreated() => Place();

    protected override void OnUpdate() => Place();

    private void Place()
    {
        float y = Above + (LiveCorner.HalfHeight - 5) * Rise;
        Transform.LocalPosition = new Vector3(-Slope * (Horizon - y + Depth) - Away, y, 0);
    }
}
