namespace Velmo;

public sealed class ScreenFreeLiveResultExp : ScreenLiveResultExpBase
{
    public override void Setup(SetupData setupData) => base.Setup(setupData with { BootData = UserDataManager.Instance.FreeLiveBootData });
}
