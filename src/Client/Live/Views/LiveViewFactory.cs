using Velmo.Engine;

namespace Velmo;

/// <summary>Makes the views of a live: what is in front, then what is behind.</summary>
public static class LiveViewFactory
{
    /// <param name="root">The controller's object, which holds them.</param>
    public static LiveViewBase[] Create(SceneObject root) =>
        [.. ((string[])["FrontUIView", "LiveCounters", "Background2DView"]).Where(Templates.Library.Contains)
            .Select(name => Templates.Create(name, root).GetComponent<LiveViewBase>()!)];
}
