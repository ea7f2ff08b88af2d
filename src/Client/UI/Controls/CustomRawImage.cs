namespace Velmo.UI;

/// <summary>The game's image of a whole texture.</summary>
public class CustomRawImage : RawImage;
