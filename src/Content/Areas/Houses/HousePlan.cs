using Velmo.Content.Drawing;

namespace Velmo.Content.Areas;

/// <summary>A house that one walks past.</summary>
/// <param name="Storeys">Above the ground floor.</param>
/// <param name="Accent">Of shutters, doors and awnings.</param>
internal sealed record HousePlan(float X, float Width, int Storeys, Gable Gable, GroundFloor GroundFloor, string Wall, string Roof, string Accent)
{
    public Tint WallColour { get; } = Tint.Of(Wall);

    public Tint RoofColour { get; } = Tint.Of(Roof);

    public Tint AccentColour { get; } = Tint.Of(Accent);
}
