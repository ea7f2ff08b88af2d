namespace Velmo;

/// <summary>Tells the menus where to begin. Whoever requests their scene sets <see cref="OutGameController.BootData"/> before.</summary>
public sealed class OutGameBootData
{
    public MenuScreenType BootScreenType { get; set; } = MenuScreenType.Home;

    /// <summary>Fetch the catalogue, and what is missing, on the way in.</summary>
    public bool IsDownloadStartApp { get; set; } = true;

    /// <summary>Ask before something large is fetched.</summary>
    public bool IsConfirmDownload { get; set; } = true;

    public bool IsCameFromTitle { get; set; }
}
