namespace Velmo;

/// <summary>How far somebody has come who is to be shown on a screen, in whichever form.</summary>
public enum ViewerStatus
{
    None = 0,
    Initialize = 1,
    Downloading = 2,
    Downloaded = 3,
    Loading = 4,
    Ready = 5,
    Show = 6,
    Error = 7,
}
