namespace Velmo.Content.Areas;

/// <summary>How a house ends above.</summary>
internal enum Gable
{
    /// <summary>A front that swings up like a bell.</summary>
    Bell,

    /// <summary>Tiles with two dormers.</summary>
    Hip,

    Steps,

    /// <summary>Pots and a parasol.</summary>
    Terrace,

    Plain,

    /// <summary>Tiles, and a lantern that all the street can see.</summary>
    Lantern,
}
