namespace Velmo;

/// <summary>What the menus and a live hand to each other; each new live replaces it.</summary>
public sealed partial class UserDataManager
{
    public FreeLiveBootData? FreeLiveBootData { get; set; }

    /// <summary>Of the last free live that ended well.</summary>
    public FreeLiveResultData? FreeLiveResultData { get; set; }

    public ChallengeLiveBootData? ChallengeLiveBootData { get; set; }

    public ChallengeLiveResultData? ChallengeLiveResultData { get; set; }

    /// <summary>The concert that is chosen, or on.</summary>
    public VirtualLiveBootData? VirtualLiveBootData { get; set; }

    public MultiLiveBootData? MultiLiveBootData { get; set; }

    public MultiLiveResultData? MultiLiveResultData { get; set; }
}
