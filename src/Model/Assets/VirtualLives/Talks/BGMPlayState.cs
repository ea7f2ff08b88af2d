namespace Velmo;

/// <summary>Whether music begins or ends.</summary>
public enum BGMPlayState
{
    ON = 0,
    OFF = 1,
}
