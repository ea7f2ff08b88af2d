namespace Velmo;

/// <summary>One hears whoever runs: oneself, and softly who passes by.</summary>
public sealed partial class VirtualLivePlayer
{
    /// <summary>Seconds from one foot to the other, as long as the run is not quicker.</summary>
    private const float StepTime = 0.28f;

    /// <summary>Metres.</summary>
    private const float Hearing = 4;

    private bool isTreading, isLeftFoot;
    private float untilStep;

    private void Tread()
    {
        untilStep -= Time.DeltaTime * (Avatar?.AnimationSpeed ?? 1);
        if (untilStep > 0) return;
        untilStep = StepTime;
        isLeftFoot = !isLeftFoot;
        if (IsMine) SquareSounds.Play(isLeftFoot ? "SE_SQUARE_STEP_1" : "SE_SQUARE_STEP_2");
        else if (playerManager?.MyPlayer is { } me && Vector3.DistanceSquared(me.Transform.Position, Transform.Position) < Hearing * Hearing) SquareSounds.Play("SE_SQUARE_STEP_FAR");
    }
}
