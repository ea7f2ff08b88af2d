/*
 * Checks the finished scenes of one area and throws at the first fault. Run looks for repeated
 * numbers, then for clashes within each scene, then between each pair of scenes, and last for
 * conflicts with the crowd and with things in other areas. Within a scene people share one clock,
 * so their places are compared moment by moment. Between scenes there is no common clock, so whole
 * paths are compared whatever the time.
 */
namespace Velmo.Content.Areas.Scenes;

/// <summary>Looks for people who would walk through each other, be in two places, or stand in the way of the crowd.</summary>
internal static class SceneCheck
{
    /// <summary>Cells between two people who do not touch.</summary>
    private const float Wide = 0.7f, Deep = 0.6f;

    /// <summary>
    /// In ticks, of which SceneActor counts two to the second, so people are compared every quarter
    /// of a second; messages halve the time for the same reason.
    /// </summary>
    private const double Moment = 0.5;

    /// <exception cref="InvalidDataException">Names both people and where they meet.</exception>
    public static void Run(IReadOnlyList<TownScene> scenes, AreaGround ground)
    {
        foreach (IGrouping<int, TownScene> same in scenes.GroupBy(static scene => scene.Id).Where(static it => it.Count() > 1))
            throw new InvalidDataException($"{same.First().AreaName}: \"{same.First().Title}\" and \"{same.ElementAt(1).Title}\" have the same number.");
        foreach (TownScene scene in scenes) CheckWithin(scene);
        // Starting j after i takes each pair once and never a scene with itself.
        for (int i = 0; i < scenes.Count; i++)
            for (int j = i + 1; j < scenes.Count; j++) CheckBetween(scenes[i], scenes[j]);
        foreach (TownScene scene in scenes)
        {
            foreach (SceneActor actor in scene.Actors)
            {
                if (ground.IsInCrowd(actor.Person.Id)) throw Fault(scene, $"{actor.Person.FirstName} would meet themselves in the crowd of this area");
                // Only standing counts here: somebody may walk across the crowd's way but not stop
                // on it.
                foreach (SceneStep step in actor.Steps.Where(static step => step.Type == ActionSetPath.ActionType.Stay))
                {
                    if (ground.IsOnWay(step.To)) throw Fault(scene, $"{actor.Person.FirstName} stands at {step.To.X} {step.To.Y}, where the crowd walks");
                    if (step.Thing is { } thing && thing.areaId != scene.AreaId) throw Fault(scene, $"{actor.Person.FirstName} cannot reach {thing.assetbundleName}, which stands in area {thing.areaId}");
                }
            }
        }
    }

    /// <summary>
    /// Whoever is away has no place at that time, so others may use the cell meanwhile.
    /// </summary>
    private static void CheckWithin(TownScene scene)
    {
        foreach ((SceneActor one, SceneActor other) in Pairs([.. scene.Actors]))
            for (double time = 0; time < scene.Length; time += Moment)
                if (one.At(time) is { } here && other.At(time) is { } there && Touch(here, there))
                    throw Fault(scene, $"{one.Person.FirstName} and {other.Person.FirstName} are both at {here.X:0.#} {here.Y:0.#} after {time / 2:0.#} s");
    }

    /// <summary>Two scenes do not begin again at the same time, so a place belongs to one of them.</summary>
    private static void CheckBetween(TownScene one, TownScene other)
    {
        if (one.Actors.FirstOrDefault(actor => other.Actors.Any(it => it.Person == actor.Person)) is { } both)
        {
            if (!one.AlwaysTakesPlace && !other.AlwaysTakesPlace) return; // Nobody is in town twice, so these never take place together.
            throw Fault(one, $"{both.Person.FirstName} is in \"{other.Title}\", too, and would be in two places at once: scenes without a singer always take place");
        }

        foreach (SceneActor actor in one.Actors)
            foreach (SceneActor second in other.Actors)
                foreach (SceneStep step in actor.Steps.Where(static step => step.IsSeen))
                    foreach (SceneStep meets in second.Steps.Where(static step => step.IsSeen))
                        if (Cross(step, meets) is { } cell)
                            throw Fault(one, $"{actor.Person.FirstName} comes to {cell.X:0.#} {cell.Y:0.#}, where {second.Person.FirstName} of \"{other.Title}\" is");
    }

    /// <summary>
    /// Goes along the first path in steps of about half a cell and measures from each point to the
    /// nearest point of the other path. A path of 4 cells moves t by 0.125. For somebody standing,
    /// t jumps by 2, so the one place is tested once.
    /// </summary>
    private static Vector2? Cross(SceneStep one, SceneStep other)
    {
        for (float t = 0; t <= 1; t += one.From == one.To ? 2 : 0.5f / MathF.Max(1, (one.To - one.From).Length()))
        {
            Vector2 here = Vector2.Lerp(one.From, one.To, t), way = other.To - other.From;
            // Projects the point onto the other path and keeps it between the ends. For a path
            // from (0, 0) to (4, 0) and the point (3, 1) the share is 12 / 16 = 0.75, so the
            // nearest place is (3, 0). Somebody standing has no direction, and 0 avoids a division
            // by zero.
            float share = way == default ? 0 : Math.Clamp(Vector2.Dot(here - other.From, way) / way.LengthSquared(), 0, 1);
            if (Touch(here, other.From + way * share)) return here;
        }

        return null;
    }

    /// <summary>
    /// Both distances must be too small: people 0.5 apart across and 0.6 in depth do not touch,
    /// since the limit itself is allowed.
    /// </summary>
    private static bool Touch(Vector2 one, Vector2 other) => MathF.Abs(one.X - other.X) < Wide && MathF.Abs(one.Y - other.Y) < Deep;

    /// <summary>
    /// Three people give (0, 1), (0, 2) and (1, 2); one alone gives no pair.
    /// </summary>
    private static IEnumerable<(SceneActor One, SceneActor Other)> Pairs(SceneActor[] all) =>
        from i in Enumerable.Range(0, all.Length) from j in Enumerable.Range(i + 1, all.Length - i - 1) select (all[i], all[j]);

    /// <summary>
    /// Only makes the exception; the caller has to throw it.
    /// </summary>
    private static InvalidDataException Fault(TownScene scene, string what) => new($"{scene.AreaName}, scene \"{scene.Title}\": {what}.");
}
