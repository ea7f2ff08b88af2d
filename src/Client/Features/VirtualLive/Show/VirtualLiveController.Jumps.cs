namespace Velmo;

public sealed partial class VirtualLiveController
{
    private CancellationTokenSource? jumpModeCancellationTokenSource;

    /// <summary>Everybody may jump for a while. A new while takes the place of the last one.</summary>
    /// <param name="duration">Seconds.</param>
    public void OnTriggerJumpEvent(
        float maxHeight, float powerMin, float powerMax, float gravity, bool isInfinite, float duration, float cpuRandomTimeMin, float cpuRandomTimeMax,
        float autoJumpRandomness)
    {
        if (duration <= 0) return;
        jumpModeCancellationTokenSource?.Cancel();
        jumpModeCancellationTokenSource = new CancellationTokenSource();
        VirtualLiveFrontView.SetActiveJumpButton(true);
        foreach (IVirtualLivePlayer player in PlayerManager.Players) player.State.CurrentPlayerBehaviour?.StartJumpMode(maxHeight, powerMin, powerMax, gravity, isInfinite);
        avatar.StartJumpMode(maxHeight, powerMin, powerMax, gravity, isInfinite, cpuRandomTimeMin, cpuRandomTimeMax, autoJumpRandomness);
        FinishJumpMode((int)(duration * 1000), jumpModeCancellationTokenSource.Token).Forget();
    }

    /// <summary>At the end of its while, or of its song.</summary>
    public void FinishJumpMode()
    {
        if (jumpModeCancellationTokenSource is null) return;
        jumpModeCancellationTokenSource.Cancel();
        jumpModeCancellationTokenSource = null;
        VirtualLiveFrontView.SetActiveJumpButton(false);
        foreach (IVirtualLivePlayer player in PlayerManager.Players) player.State.CurrentPlayerBehaviour?.FinishJumpMode();
        avatar.FinishJumpMode();
    }

    private async Task FinishJumpMode(int milliseconds, CancellationToken replaced)
    {
        await Frames.Delay(milliseconds, token: replaced);
        if (this.IsAlive()) FinishJumpMode();
    }
}
