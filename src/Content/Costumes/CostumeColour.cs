using Velmo.Content.Drawing;

namespace Velmo.Content.Costumes;

/// <summary>One of a costume's colours, with the name that players read.</summary>
internal readonly record struct CostumeColour(string Name, Tint Tint);
