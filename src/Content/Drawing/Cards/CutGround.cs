namespace Velmo.Content.Drawing;

/// <summary>What lies behind the figure of a cut.</summary>
internal enum CutGround
{
    None,

    /// <summary>The person's colour, or the sky of the scene after training.</summary>
    Colour,

    /// <summary>The part of the card around the person, with everything else that is there.</summary>
    Scene,
}
