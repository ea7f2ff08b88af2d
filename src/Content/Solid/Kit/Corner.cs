namespace Velmo.Content.Solid;

/// <summary>What the shader makes of a surface.</summary>
internal enum Stuff
{
    Cloth = 0,

    /// <summary>Painted in the colour of the person's skin.</summary>
    Face = 1,

    /// <summary>Takes the skin's colour from whoever wears the body.</summary>
    Skin = 2,
    Hair = 3,

    /// <summary>Drawn on the face: it keeps its colour in the shade and throws no outline.</summary>
    Drawn = 4,
}

/// <param name="Texel">In pixels of the atlas, from its upper left corner.</param>
/// <param name="Line">Width of the outline, 1 is usual, 0 none.</param>
/// <param name="Shine">Where it passes 0.5, hair has its band of light.</param>
/// <param name="Dark">Moves the border of the shade: 1 is always in the shade.</param>
internal readonly record struct Corner(Vector3 Place, Vector3 Normal, Vector2 Texel, Stuff Stuff, float Line, float Shine, float Dark, Hold Hold);

/// <summary>How an expression moves a corner, and its place in the atlas.</summary>
internal readonly record struct Move(Vector3 Place, Vector2 Texel);
