namespace Velmo;

/// <summary>The descriptions of all screens.</summary>
public sealed class ScreenLayerDataList
{
    public List<ScreenLayerData> Entries { get; init; } = [];

    /// <summary>Gathers them from the templates: whoever adds a screen touches no list.</summary>
    public static ScreenLayerDataList Gather() => new() { Entries = [.. Templates.Library.Describe<ScreenLayerData>()] };
}
