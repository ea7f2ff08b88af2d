namespace Velmo;

/// <summary>A way into another area.</summary>
public interface IAreaObjectAreaChange
{
    int NextAreaId { get; }

    /// <summary>Where the camera begins there; none is the area's own place.</summary>
    Vector2? NextAreaCameraPosition { get; }

    Vector3 WorldPosition { get; }

    Vector2 Size { get; }
}
