namespace Velmo;

public sealed partial class VirtualLiveController
{
    /// <summary>Milliseconds of the evening; none while nobody may jump.</summary>
    private long? jumpsUntil;

    /// <summary>Everybody may jump for a while. A new while takes the place of the last one.</summary>
    /// <param name="duration">Seconds.</param>
    /// <param name="late">Seconds since it should have begun.</param>
    public void OnTriggerJumpEvent(
        float maxHeight, float powerMin, float powerMax, float gravity, bool isInfinite, float duration, float cpuRandomTimeMin, float cpuRandomTimeMax,
        float autoJumpRandomness, float late = 0)
    {
        if (duration <= 0) return;
        jumpsUntil = CurrentLiveElapsedTime + (long)(duration * 1000);
        VirtualLiveFrontView.SetActiveJumpButton(true);
        foreach (IVirtualLivePlayer player in PlayerManager.Players) player.State.CurrentPlayerBehaviour?.StartJumpMode(maxHeight, powerMin, powerMax, gravity, isInfinite, late);
        avatar.StartJumpMode(maxHeight, powerMin, powerMax, gravity, isInfinite, cpuRandomTimeMin, cpuRandomTimeMax, autoJumpRandomness, late);
    }

    /// <summary>At the end of its while, or of its song.</summary>
    public void FinishJumpMode()
    {
        if (jumpsUntil is null) return;
        jumpsUntil = null;
        VirtualLiveFrontView.SetActiveJumpButton(false);
        foreach (IVirtualLivePlayer player in PlayerManager.Players) player.State.CurrentPlayerBehaviour?.FinishJumpMode();
        avatar.FinishJumpMode();
    }

    private void CheckJumps()
    {
        if (CurrentLiveElapsedTime >= jumpsUntil) FinishJumpMode();
    }
}
