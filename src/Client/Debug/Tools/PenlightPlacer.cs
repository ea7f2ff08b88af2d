namespace Velmo;

/// <summary>Lights over the whole floor of the hall, seen from above. What it writes is read again the next time.</summary>
[Scene("Spreads lights over a hall's floor and keeps where they are: write=true makes a new map, lenmargine=2, anglemargine=2")]
public sealed class PenlightPlacer : Component
{
    [Part] private readonly CloneCreater lights = null!;

    public bool Write { get; set; }

    public float Lenmargine { get; set; } = 2;

    public float Anglemargine { get; set; } = 2;

    protected override void OnCreated()
    {
        (lights.Lenmargine, lights.Anglemargine, lights.Floor) = (Lenmargine, Anglemargine, FloorAt);
        if (Write || !File.Exists(CloneCreater.MapPath)) lights.CreateObject(0, lights.SceneObject);
    }

    private static float? FloorAt(Vector2 place) =>
        place.Y is >= HallPlan.Front and <= HallPlan.Back && MathF.Abs(place.X) <= HallPlan.Side(place.Y) ? HallPlan.Ground(place.Y) : null;
}
