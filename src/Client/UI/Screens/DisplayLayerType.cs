namespace Velmo;

/// <summary>The layers of the canvas, from back to front. Each is a child of the canvas with exactly this name.</summary>
public enum DisplayLayerType
{
    Layer_BG = 0,
    Layer_UI = 1,
    Layer_Header = 2,
    Layer_Scenario = 3,
    Layer_Dialog = 4,
    Layer_Loading = 5,
    Layer_ScreenEffect = 6,
    Layer_Overlay = 7,
}
