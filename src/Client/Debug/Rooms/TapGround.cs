namespace Velmo;

/// <summary>Ground seen from above. A tap tells where on it.</summary>
public sealed class TapGround : Component, IPointerHandler
{
    /// <summary>Gets the place from the middle.</summary>
    public Action<Vector2>? OnTap { get; set; }

    public void OnPointerClick(PointerEvent pointer)
    {
        Vector3 place = Transform.InverseTransformPoint(pointer.WorldPoint);
        OnTap?.Invoke(new Vector2(place.X, place.Y));
    }
}
