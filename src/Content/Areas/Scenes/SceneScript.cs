/*
 * Turns a TownScene into the ActionSetData that the game plays. The public Write hands each actor
 * to the private one, which makes one path per step and, beside them, the balloons and things that
 * paths point to by index. The side a figure looks to is carried from step to step: GoesRight and
 * SeesOnTheRight answer null when there is no telling, and the last side stays. GoesAway chooses
 * the ending of a walk's motion, Facing the direction of a stay, both with rules of their own for
 * side_view.
 */
namespace Velmo.Content.Areas.Scenes;

/// <summary>Writes a scene as the game plays it.</summary>
internal static class SceneScript
{
    /// <summary>A line of a balloon is about so long.</summary>
    private const int LineLength = 32;

    /// <summary>
    /// Twenty letters stay for 5 + 0.3 * 20 = 11 ticks.
    /// </summary>
    private const float TicksOfLetter = 0.3f, LeastTicks = 5;

    public static ActionSetData Write(TownScene scene, AreaViewType view) => new()
    {
        ActionSetId = scene.Id, Details = [.. scene.Actors.Select(actor => Write(scene, actor, view))],
    };

    /// <summary>Breaks a long line into lines of about the same length.</summary>
    public static string Break(string text)
    {
        // Rounds up: 32 letters need one line, 33 need two. A text of 40 gets two lines, and each
        // aims at 20 letters.
        int count = (text.Length + LineLength - 1) / LineLength;
        if (count < 2) return text;
        string[] words = text.Split(' ');
        var lines = new List<string> { words[0] };
        foreach (string word in words[1..])
        {
            // Half of the next word decides. With an aim of 20, a line of 17 still takes a word of
            // 4, as 17 + 2 is less than 20, but a word of 6 begins a new line. The last line takes
            // all that is left, so there are never more than count.
            bool isFull = lines[^1].Length + word.Length / 2 >= (float)text.Length / count;
            if (isFull && lines.Count < count) lines.Add(word);
            else lines[^1] += $" {word}";
        }

        return string.Join('\n', lines);
    }

    private static ActionSetDetail Write(TownScene scene, SceneActor actor, AreaViewType view)
    {
        List<ActionSetBalloon> balloons = [];
        List<ActionSetAreaItem> things = [];
        // Path i belongs to step i, which the loop below relies on. Only the cell where a step
        // begins is written, with fractions cut off.
        ActionSetPath[] paths = [.. actor.Steps.Select(step => new ActionSetPath
        {
            Type = step.Type, Column = (int)step.From.X, Row = (int)step.From.Y, DurationTick = (float)step.Length,
        })];
        bool looksRight = false;
        for (int i = 0; i < paths.Length; i++)
        {
            SceneStep step = actor.Steps[i];
            if (step.Type == ActionSetPath.ActionType.Move)
            {
                looksRight = GoesRight(step.To - step.From, view) ?? looksRight;
                if (step.Motion.Length > 0) paths[i].MotionName = step.Motion + (GoesAway(step.To - step.From, view) ? "_b" : "_f");
                continue;
            }

            if (step.Type != ActionSetPath.ActionType.Stay) continue;
            bool isBehind = step.Looks?.StartsWith("away", StringComparison.Ordinal) == true;
            // "away" alone keeps the side of the step before, while "away right" sets both. Words
            // that do not end in "right" mean left.
            if (step.Looks is not null and not "away") looksRight = step.Looks.EndsWith("right", StringComparison.Ordinal);
            else if (step.Looks is null) looksRight = SeesOnTheRight(scene, actor, step, view) ?? looksRight;
            (paths[i].MotionName, paths[i].Direction) = (step.Motion + (isBehind ? "_b" : "_f"), Facing(looksRight, isBehind, view));
            if (step.Says.Length > 0)
            {
                // The count before adding is the index of the balloon added next.
                paths[i].BalloonIndex = balloons.Count;
                balloons.Add(new ActionSetBalloon { Message = Break(step.Says), ShowTick = LeastTicks + TicksOfLetter * step.Says.Length });
            }

            if (step.Thing is not { } thing) continue;
            paths[i].AreaItemIndex = things.Count;
            things.Add(new ActionSetAreaItem { CategoryId = thing.id, AnimatonName = "play", IsLoop = true });
        }

        // A shop goes before a talk. With neither, the id is the scene's empty Scenario.
        return new ActionSetDetail
        {
            AreaCharacterId = actor.Person.Id, Costume2dGroupId = 1, InitDirection = CharacterDirection.Left, PlayType = ActionSetDetail.ActionPlayType.Loop, ActionPaths = paths,
            Reaction = actor.Shop > 0 ? ActionSetDetail.ReactionType.Shop : scene.Talk is not null ? ActionSetDetail.ReactionType.Scenario : ActionSetDetail.ReactionType.None,
            ReactionTypeBelongId = actor.Shop > 0 ? FormattableString.Invariant($"{actor.Shop}") : scene.Scenario, Balloons = [.. balloons], SyncAreaItems = [.. things],
        };
    }

    /// <summary>People turn to whoever is nearest.</summary>
    private static bool? SeesOnTheRight(TownScene scene, SceneActor actor, SceneStep step, AreaViewType view)
    {
        // The others count where they are after four fifths of the step: for one that starts at 10
        // and lasts 5, at tick 14.
        double when = step.Start + step.Length * 0.8;
        Vector2[] others = [.. scene.Actors.Where(other => other != actor).Select(other => other.At(when)).OfType<Vector2>()];
        return others.Length == 0 ? null : GoesRight(others.MinBy(other => (other - step.To).LengthSquared()) - step.To, view);
    }

    /// <summary>On the picture. Seen from above, columns lead to the lower right and rows to the lower left.</summary>
    private static bool? GoesRight(Vector2 way, AreaViewType view) => (view == AreaViewType.side_view ? way.X : way.X - way.Y) switch
    {
        > 0 => true,
        < 0 => false,
        _ => null,
    };

    /// <summary>As the game sees it; along a street a cell is twice as wide as it is deep.</summary>
    private static bool GoesAway(Vector2 way, AreaViewType view) => view == AreaViewType.side_view ? -way.Y > MathF.Abs(way.X) / 2 : way.X < 0 || (way.X == 0 && way.Y < 0);

    /// <summary>Figures look to the left from the front and to the right from behind; for the other two sides the game turns them round.</summary>
    private static CharacterDirection Facing(bool looksRight, bool isBehind, AreaViewType view) => view == AreaViewType.side_view
        ? looksRight != isBehind ? CharacterDirection.Right : CharacterDirection.Left
        : isBehind ? looksRight ? CharacterDirection.Up : CharacterDirection.Left : looksRight ? CharacterDirection.Right : CharacterDirection.Down;
}
