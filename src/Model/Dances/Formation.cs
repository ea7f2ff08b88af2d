namespace Velmo;

/// <summary>Where people stand on a stage, by the name of a figure.</summary>
public static class Formation
{
    /// <summary>
    /// For five people in metres from the middle of the stage: to the crowd's right, and towards it. The first stands in the middle, the next two and the
    /// last two left and right of it. Who is inside in one figure is outside in another: people change places, and pass each other at different depths.
    /// </summary>
    private static readonly Dictionary<string, Vector2[]> Figures = new()
    {
        ["vee"] = [new(0, 0.9f), new(-1.15f, 0.3f), new(1.15f, 0.3f), new(-2.3f, -0.3f), new(2.3f, -0.3f)],
        ["line"] = [new(0, 0.6f), new(-1.2f, 0.4f), new(1.2f, 0.4f), new(-2.4f, 0.1f), new(2.4f, 0.1f)],
        ["close"] = [new(0, 0.75f), new(-0.8f, 0.35f), new(0.8f, 0.35f), new(-1.6f, -0.2f), new(1.6f, -0.2f)],
        ["solo"] = [new(0, 1.3f), new(-1.5f, 0), new(1.5f, 0), new(-2.7f, -0.5f), new(2.7f, -0.5f)],
        ["wide"] = [new(0, 0.7f), new(-3.2f, 0.7f), new(3.2f, 0.7f), new(-1.6f, -0.6f), new(1.6f, -0.6f)],
        ["stagger"] = [new(0, 0.9f), new(-2, 0.8f), new(2, 0.8f), new(-1.1f, -0.6f), new(1.1f, -0.6f)],
        ["arc"] = [new(0, -0.5f), new(-2.2f, 0.6f), new(2.2f, 0.6f), new(-1.2f, -0.3f), new(1.2f, -0.3f)],
        ["arrow"] = [new(0, -0.7f), new(-1.9f, 0.8f), new(1.9f, 0.8f), new(-0.95f, 0), new(0.95f, 0)],
        ["duet"] = [new(0.75f, 0.95f), new(-0.75f, 0.95f), new(1.95f, 0.25f), new(-1.9f, -0.2f), new(0.3f, -0.8f)],
        ["band"] = [new(0, 1.2f), new(-2, 0.5f), new(2.1f, 0.5f), new(-1.3f, -1.1f), new(1, -1.25f)],
    };

    public static IReadOnlyCollection<string> Names => Figures.Keys;

    /// <summary>Where somebody is on the way from one place to another that takes so many beats.</summary>
    public static Vector2 Between(Vector2 from, Vector2 to, float beat, float beats)
    {
        // Half a beat to get ready, one to have arrived.
        float start = MathF.Min(0.5f, beats / 4), end = beats - MathF.Min(1, beats / 4), t = Math.Clamp((beat - start) / (end - start), 0, 1);
        return Vector2.Lerp(from, to, t * t * (3 - 2 * t));
    }

    /// <summary>A place in the scene, where people look towards +Z and the crowd sees X run from right to left.</summary>
    /// <param name="slot">The place in the formation, from 0.</param>
    /// <param name="count">How many dance.</param>
    /// <exception cref="KeyNotFoundException">There is no such figure.</exception>
    public static Vector2 Place(string name, int slot, int count)
    {
        Vector2[] places = Figures[name];
        // Two or four leave the middle free and move up to it; few people take the places near it.
        bool isPaired = count is 2 or 4 && name != "duet";
        int number = Math.Min(isPaired ? slot + 1 : slot, places.Length - 1);
        if (count < 4 && number is 1 or 2 && MathF.Abs(places[number + 2].X) < MathF.Abs(places[number].X)) number += 2;
        return places[number] * new Vector2(isPaired ? -0.7f : -1, 1);
    }
}
