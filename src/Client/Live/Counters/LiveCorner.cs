namespace Velmo;

/// <summary>
/// Holds something to an upper corner of a live's picture. A window wider than 16:9 leaves a third of its room outside; a taller one shows
/// more above the field.
/// </summary>
public sealed class LiveCorner : Component
{
    private const float UsualHalfHeight = 5;

    /// <summary>How much of the field's units every camera of a live shows above its middle.</summary>
    public static float HalfHeight => UsualHalfHeight * VelmoCameraAspect.HeightFactor;

    public bool IsRight { get; set; }

    protected override void OnCreated() => Place();

    protected override void OnUpdate() => Place();

    private void Place()
    {
        float usual = UsualHalfHeight * VelmoCameraAspect.TargetAspect, now = HalfHeight * VelmoCameraAspect.CurrentAspect;
        float side = usual + (now - usual) * 2 / 3;
        Transform.LocalPosition = new Vector3(IsRight ? side : -side, HalfHeight, Transform.LocalPosition.Z);
    }
}
