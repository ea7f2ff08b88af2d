namespace Velmo;

/// <summary>People come or go, and a clock tells how long they still can.</summary>
public abstract class CountdownState(long duration) : StateBase
{
    /// <summary>A dim hall has the blue of the water around it.</summary>
    private static readonly Color air = new(0.43f, 0.55f, 0.9f);

    private const float AirIntensity = 4;

    private long countdownTimeMs;

    public override void PreLoad(int index, VirtualLiveController controller)
    {
        base.PreLoad(index, controller);
        Duration = countdownTimeMs = duration;
    }

    public override void Init(long timeMs)
    {
        controller.FrontView.SetActiveCountDown(this, true);
        controller.VirtualLiveFrontView.SetActiveItemSelector(false);
        controller.stage.Sail?.Hang();
    }

    /// <summary>The clock never goes up again, however the server's time is mended.</summary>
    public override void Execute(long timeMs) =>
        controller.FrontView.UpdateCountDown(countdownTimeMs = Math.Min(Duration - timeMs, countdownTimeMs));

    public override void Uninit()
    {
        controller.FrontView.SetActiveCountDown(this, false);
        controller.stage.Sail?.PutAway();
    }

    public override void FadeIn(float duration)
    {
        controller.stage.UpdateGlobalIntensity(0.15f, duration);
        controller.stage.UpdateStageAmbientLight(air, AirIntensity, 0, 0);
        controller.stage.UpdateStageGrowLight(0, 0, 0);
        controller.avatar.UpdateVirtualLiveGayaNormal(0.2f, duration);
        controller.avatar.UpdateVirtualLiveGayaCheer(0, 0);
        controller.FrontView.Fade(ColorUtility.WHITE_ALPHA_0, duration);
    }
}
