namespace Velmo.Engine;

/// <summary>Fades, locks or opens to touches all that lies under its object. Groups nest: their effects add up.</summary>
public sealed class CanvasGroup : Component
{
    private float alpha = 1;

    public float Alpha
    {
        get => alpha;
        set
        {
            if (alpha == value) return;
            alpha = value;
            Canvas.MarkAroundAndWithin(SceneObject);
        }
    }

    /// <summary>Off: controls inside refuse, but still stand in the way of touches.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>On: groups around this one lock nothing in it.</summary>
    public bool IsFree { get; set; }

    /// <summary>Off: touches go through everything inside.</summary>
    public bool BlocksHits { get; set; } = true;

    /// <summary>Whether no group around the object forbids to use it.</summary>
    public static bool AllowsUse(SceneObject at)
    {
        for (SceneObject? it = at; it is not null; it = it.Parent)
        {
            if (it.GetComponent<CanvasGroup>() is not { Enabled: true } group) continue;
            if (!group.Interactable || group.IsFree) return group.Interactable;
        }

        return true;
    }

    /// <summary>The opacity that the groups above an object leave to it, its own not counted.</summary>
    internal static float AlphaAbove(SceneObject at)
    {
        float product = 1;
        for (SceneObject? it = at.Parent; it is not null; it = it.Parent)
            if (it.GetComponent<CanvasGroup>() is { Enabled: true } group) product *= group.alpha;
        return product;
    }

    private protected override void OnActiveChanged(bool isActive) => Canvas.MarkAroundAndWithin(SceneObject);
}
