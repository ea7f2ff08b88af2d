namespace Velmo;

public sealed partial class MasterDataManager
{
    /// <summary>Everything that the loading screen can tell; none before the master data are there.</summary>
    public MasterTip[]? GetMaterTips() => Data.tips;

    public MasterTip[]? GetMaterTips(MasterTip.ViewType type) =>
        Data.tips is { } tips ? Array.FindAll(tips, tip => tip.GetViewType() == type) : null;
}
