namespace Velmo.Engine;

/// <summary>Looks through a canvas from front to back along the line on which a camera sees a point of the screen.</summary>
internal readonly struct HitSearch(Camera camera, Vector2 screenPoint)
{
    private readonly Vector3 near = camera.ScreenToWorld(new Vector3(screenPoint, 1));
    private readonly Vector3 far = camera.ScreenToWorld(new Vector3(screenPoint, 2));

    public bool TryFind(Canvas canvas, out PointerHit hit)
    {
        hit = default;
        for (SceneObject? at = canvas.SceneObject.Parent; at is not null; at = at.Parent)
            if (!IsOpen(at)) return false;
        if (Find(canvas.SceneObject) is not { } graphic) return false;
        TryMeet(graphic.RectTransform, out Vector2 point);
        hit = new PointerHit(graphic.SceneObject, graphic.Transform.TransformPoint(new Vector3(point, 0)), camera);
        return true;
    }

    private Graphic? Find(SceneObject at)
    {
        if (!IsOpen(at)) return null;
        for (int i = at.ChildList.Count - 1; i >= 0; i--)
        {
            SceneObject child = at.ChildList[i];
            if (child.ActiveSelf && child.GetComponent<Canvas>() is not { Enabled: true } && Find(child) is { } found) return found;
        }

        for (int i = at.ComponentList.Count - 1; i >= 0; i--)
            if (at.ComponentList[i] is Graphic { Enabled: true, IsHitTarget: true } own && IsHit(own)) return own;
        return null;
    }

    /// <summary>Whether groups and masks of an object let the line reach what is under it.</summary>
    private bool IsOpen(SceneObject at)
    {
        foreach (Component component in at.ComponentList)
        {
            if (!component.Enabled) continue;
            if (component is CanvasGroup { BlocksHits: false }) return false;
            if (component is RectMask && !(at.Transform is RectTransform rect && TryMeet(rect, out Vector2 point) && rect.Rect.Contains(point)))
                return false;
            if (component is Mask && at.GetComponent<Graphic>() is { Enabled: true } shape && !IsHit(shape)) return false;
        }

        return true;
    }

    private bool IsHit(Graphic graphic) => TryMeet(graphic.RectTransform, out Vector2 point) && graphic.IsHit(point);

    /// <summary>Where the line goes through the plane of a rectangle, in its space.</summary>
    public bool TryMeet(RectTransform rect, out Vector2 point)
    {
        point = default;
        if (!Matrix4x4.Invert(rect.LocalToWorld, out Matrix4x4 toLocal)) return false;
        Vector3 from = Vector3.Transform(near, toLocal), to = Vector3.Transform(far, toLocal);
        float depth = from.Z - to.Z;
        if (depth == 0 || from.Z / depth < -1) return false; // Seen from the side, or behind the camera.
        Vector3 met = Vector3.Lerp(from, to, from.Z / depth);
        point = met.AsVector2();
        return true;
    }
}
