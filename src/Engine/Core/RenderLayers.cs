namespace Velmo.Engine;

/// <summary>The 32 named layers by which cameras choose what they draw.</summary>
public static class RenderLayers
{
    public const int Default = 0;
    public const int UI = 5;

    private static readonly string?[] Names = new string?[32];

    static RenderLayers()
    {
        Names[Default] = "Default";
        Names[UI] = "UI";
        Names[8] = "Model2D";
        Names[9] = "LiveMV";
        Names[10] = "EffectOverlay";
        Names[11] = "Area";
        Names[12] = "Worldmap";
        Names[13] = "Lobby";
        Names[14] = "SkeletonStudio";
        Names[15] = "ModelStudio";
        Names[16] = "Story";
        Names[17] = "Tools";
    }

    /// <summary>The layer's number, or −1 when no layer has this name.</summary>
    public static int Find(string name) => Array.IndexOf(Names, name);

    public static string NameOf(int layer) => Names[layer] ?? "";

    /// <summary>A camera's mask that holds the named layers. Unknown names add nothing.</summary>
    public static uint Mask(params ReadOnlySpan<string> names)
    {
        uint mask = 0;
        foreach (string name in names)
            if (Find(name) is >= 0 and int layer) mask |= 1u << layer;
        return mask;
    }
}
