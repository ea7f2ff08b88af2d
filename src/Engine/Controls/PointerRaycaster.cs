namespace Velmo.Engine;

/// <summary>
/// Finds things of the world under a pointer, where no interface lies in front of them. Belongs on the object of the camera that shows
/// them; switched off, they cannot be touched.
/// </summary>
public abstract class PointerRaycaster : Component
{
    public Camera? Camera => this.GetComponent<Camera>();

    /// <param name="screenPoint">In pixels from the lower left corner.</param>
    /// <param name="hit">The frontmost thing that the camera shows there.</param>
    public abstract bool TryHit(Vector2 screenPoint, out PointerHit hit);

    private protected override void OnActiveChanged(bool isActive) => GameLoop.Current.PointerEvents.Raycasters.SetActive(this, isActive);
}
