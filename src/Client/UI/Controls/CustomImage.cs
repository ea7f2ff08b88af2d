namespace Velmo.UI;

/// <summary>The game's image.</summary>
public class CustomImage : AtlasImage;
