namespace Velmo;

/// <summary>The doors are open.</summary>
public sealed class WaitState() : CountdownState(VirtualLiveConfig.OpeningTimeMs)
{
    /// <summary>The lamps go down, and everybody sees it.</summary>
    public override void FadeOut(float duration)
    {
        controller.stage.UpdateGlobalIntensity(0, duration);
        controller.stage.Sail?.Fall(duration);
        controller.avatar.UpdateVirtualLiveGayaNormal(1, duration);
        controller.avatar.UpdateVirtualLiveGayaCheer(1, duration);
    }
}
