namespace Velmo.Engine;

/// <summary>Lets pointers touch the bodies that its camera shows. Of those that are equally near the one drawn last counts.</summary>
public sealed class ColliderRaycaster : PointerRaycaster
{
    /// <summary>Things that lie in one plane are measured a hair apart.</summary>
    private const float Hair = 0.001f;

    private readonly List<RayHit> hits = [];

    public override bool TryHit(Vector2 screenPoint, out PointerHit hit)
    {
        hit = default;
        if (Camera is not { } camera) return false;
        Vector3 from = camera.ScreenToWorld(new Vector3(screenPoint, camera.Near)), way = camera.ScreenToWorld(new Vector3(screenPoint, camera.Far)) - from;
        Rays.All(hits, from, way, way.Length(), camera.Layers);
        if (hits.Count == 0) return false;

        RayHit front = hits[0];
        foreach (RayHit other in hits)
            if (other.Distance - hits[0].Distance < Hair && OrderOf(other).CompareTo(OrderOf(front)) > 0) front = other;
        hit = new PointerHit(front.Collider.SceneObject, front.Place, camera);
        return true;
    }

    private static (int Layer, int Number) OrderOf(RayHit hit) =>
        hit.Collider.GetComponent<Renderer>() is { } renderer ? (renderer.SortingLayer, renderer.SortingOrder) : default;
}
