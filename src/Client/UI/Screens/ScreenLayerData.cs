namespace Velmo;

/// <summary>
/// What the screen manager knows of a screen before it is made: its type, its layer, how it comes and goes, what it wants of the header.
/// It is the root of the screen's template.
/// </summary>
public sealed class ScreenLayerData : Component
{
    public MenuScreenType ScreenType { get; set; }

    public DisplayLayerType DisplayLayer { get; set; } = DisplayLayerType.Layer_UI;

    /// <summary>The template that it describes. It bears the same name.</summary>
    public Template ScreenPrefab
    {
        get => field ??= Templates.Library.Get(Name);
        set;
    }

    public ScreenInAnimType StartAnimationType { get; set; }

    public Texture? MaskInTexture { get; set; }

    public Rect MaskInUV { get; set; } = new(0, 0, 1, 1);

    /// <summary>Coming back, the screen then uses the picture of the way out.</summary>
    public bool MaskInHaveDirection { get; set; }

    public ScreenOutAnimType ExitAnimationType { get; set; }

    public Texture? MaskOutTexture { get; set; }

    public Rect MaskOutUV { get; set; } = new(0, 0, 1, 1);

    /// <summary>Going back, the screen then uses the picture of the way in.</summary>
    public bool MaskOutHaveDirection { get; set; }

    /// <summary>The whole bar. Unrelated: the screen leaves all of the header as it is, whatever it says below.</summary>
    public HeaderDisplay DisplayHeader { get; set; }

    public HeaderDisplay DisplayPlayerInfo { get; set; }

    public HeaderDisplay DisplayBackUIScreen { get; set; }

    /// <summary>Whether the back button works.</summary>
    public bool EnableBackUIScreen { get; set; } = true;

    public HeaderDisplay DisplayScreenName { get; set; }

    /// <summary>The sprite that shows the screen's name. Empty: the name stays.</summary>
    public string ScreenName { get; set; } = "";

    /// <summary>The wording key of the second name. Empty: it stays.</summary>
    public string ScreenSubName { get; set; } = "";

    /// <summary>Off: nothing can be tapped while the screen boots, comes or goes.</summary>
    public bool EnableTapScreenAnimation { get; set; }

    /// <summary>A fade takes along every canvas group inside.</summary>
    public bool IncludeChildCanvasForAlphaTransiton { get; set; }
}
