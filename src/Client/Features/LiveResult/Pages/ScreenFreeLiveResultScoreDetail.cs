namespace Velmo;

public sealed class ScreenFreeLiveResultScoreDetail : ScreenLiveResultScoreDetailBase
{
    public override void Setup(SetupData setupData) => base.Setup(setupData with { ResultData = UserDataManager.Instance.FreeLiveResultData });
}
