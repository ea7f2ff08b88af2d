namespace Velmo;

/// <summary>Something happens on the stage. Its light comes with it, and goes before the next part.</summary>
public abstract class StageState(BaseVirtualLiveData part) : StateBase
{
    public sealed override int? StageId => part.StageModelData.StageInfo.Id;

    public override void FadeIn(float duration)
    {
        controller.stage.UpdateGlobalIntensity(1, duration);
        controller.stage.UpdateStageGrowLight(1, duration, 0);
        controller.stage.SubCamera.CatchUp(duration);
        controller.FrontView.Fade(ColorUtility.WHITE_ALPHA_0, duration);
    }

    public override void FadeOut(float duration)
    {
        controller.stage.UpdateGlobalIntensity(0, duration);
        controller.TryChangeVelmo(Index, duration);
    }
}
