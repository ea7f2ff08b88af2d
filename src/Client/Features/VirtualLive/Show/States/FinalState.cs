/*
 * Counts down the time left for leaving. When it begins, it also tells the room, if there is one,
 * that the show is finished, and marks the evening as attended.
 */
namespace Velmo;

/// <summary>It is over, and everybody goes.</summary>
public sealed class FinalState() : CountdownState(VirtualLiveConfig.LogoutTimeMs)
{
    public override void Init(long timeMs)
    {
        base.Init(timeMs);
        controller.MultiplayController?.FinishVirtualLive();
        if (UserDataManager.Instance.VirtualLiveBootData is { } seen) seen.ParticipationFlg = true;
    }

    public override void FadeOut(float duration)
    {
        controller.stage.UpdateGlobalIntensity(0, duration);
        controller.FrontView.Fade(ColorUtility.WHITE_ALPHA_1, duration);
    }
}
