using Velmo.Engine;

namespace Velmo.UI;

/// <summary>The game's button.</summary>
public class CustomButton : Button
{
    /// <summary>Lies over the button while it is switched off.</summary>
    public Graphic? CoverImage { get; set; }
}
