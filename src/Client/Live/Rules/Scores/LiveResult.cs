namespace Velmo;

/// <summary>How a live ended. From <see cref="Clear"/> on it counts.</summary>
public enum LiveResult
{
    None = 0,
    Retire = 1,
    Failure = 2,
    Clear = 3,
    FullCombo = 4,
    AllParfect = 5,
}
