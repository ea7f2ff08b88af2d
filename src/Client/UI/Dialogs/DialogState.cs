namespace Velmo;

/// <summary>The life of a dialog, from first to last.</summary>
public enum DialogState
{
    Instantiated = 0,
    Initialized = 1,
    PlayOpenAnimation = 2,
    Show = 3,
    PlayCloseAnimation = 4,
    Closed = 5,
}
