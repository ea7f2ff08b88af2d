namespace Velmo.Engine;

/// <summary>The named layers of the one order in which a camera draws, back to front.</summary>
public static class SortingLayers
{
    private static readonly string[] BackToFront =
        ["Default", "AreaBG", "AreaObject", "AreaIcon", "AreaOverlay", "AreaHighlight", "WorldmapHighlight"];

    /// <summary>The foremost one.</summary>
    internal static int Front => BackToFront.Length - 1;

    /// <summary>The layer's place from the back, or −1 when no layer has this name.</summary>
    public static int Find(string name) => Array.IndexOf(BackToFront, name);
}
