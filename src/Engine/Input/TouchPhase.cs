namespace Velmo.Engine;

/// <summary>What a touch did since the frame before.</summary>
public enum TouchPhase
{
    Began, Moved, Stationary, Ended, Cancelled,
}
