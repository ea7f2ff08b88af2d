namespace Velmo;

/// <summary>A comic or tip for the loading screen.</summary>
[MessagePackObject(true)]
public sealed class MasterTip
{
    public int id;
    public string? title;
    public string? description;
    public string? assetbundleName;

    /// <summary>The lowest player rank that sees the tip.</summary>
    public int fromUserRank;

    /// <summary>The highest one.</summary>
    public int toUserRank;

    public ViewType GetViewType()
    {
        if (string.IsNullOrEmpty(description)) return ViewType.TYPE_COMIC;
        return string.IsNullOrEmpty(assetbundleName) ? ViewType.TYPE_TEXT_TIPS : ViewType.TYPE_IMAGE_TIPS;
    }

    /// <summary>A comic has no description, a text tip no picture.</summary>
    public enum ViewType
    {
        TYPE_COMIC = 0,
        TYPE_TEXT_TIPS = 1,
        TYPE_IMAGE_TIPS = 2,
    }
}
