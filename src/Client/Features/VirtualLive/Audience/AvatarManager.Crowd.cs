namespace Velmo;

/// <summary>The far crowd joins here: until it stands, the hall is empty.</summary>
public sealed partial class AvatarManager
{
    public void RelayoutStage(int stageId)
    {
    }

    public void ChangeOtherAvatarMotion(MasterAvatarMotion? motion)
    {
    }

    public void ChangeOtherPenlightColor(int colorId, float start, float end, float offset)
    {
    }

    public void StartAdjustRhythm()
    {
    }

    public void EndAdjustRhythm()
    {
    }

    public void UpdateRhythm(in MusicScoreInfo info, AvatarEvent? it)
    {
    }

    public void StartJumpMode(
        float maxHeight, float powerMin, float powerMax, float gravity, bool isInfinite, float cpuRandomTimeMin, float cpuRandomTimeMax, float autoJumpRandomness)
    {
    }

    public void FinishJumpMode()
    {
    }
}
