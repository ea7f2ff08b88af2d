namespace Velmo.UI;

/// <summary>What one or two fingers did in a frame. Places and ways are pixels.</summary>
public sealed class PointerGestureData
{
    /// <summary>How far each finger moved since the frame before.</summary>
    public Vector2[] DragDelta { get; set; } = new Vector2[2];

    /// <summary><see cref="DeltaScale"/> as a share of the screen's diagonal.</summary>
    public float NormalizeDeltaScale { get; set; }

    /// <summary>By how much two fingers went apart.</summary>
    public float DeltaScale { get; set; }

    /// <summary>Between two fingers.</summary>
    public float Distance { get; set; }

    public float PrevDistance { get; set; }

    public Vector2[] ScreenPosition { get; set; } = new Vector2[2];

    public int PointerCount { get; set; }

    public int PrevPointerCount { get; set; }

    /// <summary>The whole way of a flick.</summary>
    public Vector2 FlickVector { get; set; }

    /// <summary>The finger that drags.</summary>
    public PointerEvent? PointerEventData { get; set; }
}
