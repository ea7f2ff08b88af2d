/*
 * Turns arrow steps into moves through the ButtonKey children and lays the ring over the one that
 * is held. The field held ties the steps together: OnUpdate picks it and enables it, OnLateUpdate
 * places the ring by it, and OnDisabled lets go of it.
 */
namespace Velmo;

/// <summary>Arrow keys lead a ring from one story to the next, and Enter opens the one that it holds.</summary>
public sealed class StoryKeys : Component
{
    [Part] private readonly Box ring = null!;
    private ButtonKey? held;

    public int Columns { get; set; } = 2;

    protected override void OnUpdate()
    {
        if (ScreenManager.Instance.HasDialog() || ArrowKeys.GetStep(Columns) is not (not 0 and var step)) return;
        List<ButtonKey> keys = SceneObject.GetComponentsInChildren<ButtonKey>();
        if (keys.Count == 0) return;
        // The keys are gathered anew on each step, so a held key that has left the list gives -1
        // and the ring starts again at the first. Otherwise the ends stop it: a step of 2 from
        // place 3 among 5 keys lands on 4.
        int place = held is null ? -1 : keys.IndexOf(held);
        if (held.IsAlive()) held.Enabled = false;
        held = keys[place < 0 ? 0 : Math.Clamp(place + step, 0, keys.Count - 1)];
        held.Enabled = true;
    }

    protected override void OnLateUpdate()
    {
        bool isHeld = held.IsAlive() && held.SceneObject.ActiveInHierarchy;
        ring.SceneObject.SetActive(isHeld);
        if (!isHeld) return;
        var button = (RectTransform)held!.Transform;
        ring.RectTransform.Position = button.TransformPoint(new Vector3(button.Rect.Center, 0));
        ring.RectTransform.Size = button.Size;
    }

    protected override void OnDisabled()
    {
        if (held.IsAlive()) held.Enabled = false;
        held = null;
    }
}
