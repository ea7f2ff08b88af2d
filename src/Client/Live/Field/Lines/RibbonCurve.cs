namespace Velmo;

/// <summary>The way of a ribbon from one point of a hold to the next.</summary>
public static class RibbonCurve
{
    /// <summary>Steps for each display time that a piece is long.</summary>
    public const int Steps = 100;

    /// <summary>What <see cref="Sample"/> needs: points stand at most one display time apart.</summary>
    public const int MostPoints = Steps + 10;

    /// <summary>The bare floor between ribbons on neighbouring lanes.</summary>
    private const float Gap = 0.1f;

    /// <summary>
    /// Cuts what is in view between two points of a hold into even steps, from the judgement line upwards. It moves sideways with the time
    /// between the two and its curve, and downwards with their progress.
    /// </summary>
    /// <param name="displayTime">Seconds that a note is in view before its time.</param>
    /// <returns>How many points were written; with fewer than two there is nothing to see.</returns>
    public static int Sample(INote from, INote to, float time, float displayTime, Span<RibbonPoint> points)
    {
        int steps = (int)MathF.Ceiling((from.Progress - to.Progress) * Steps);
        if (steps <= 0) return 0;

        float passed = LiveConfig.GetNoteLineProgress(time, from, to);
        float entered = LiveConfig.GetNoteLineProgress(time + displayTime, from, to);
        float center = Center(from), way = Center(to) - center;
        float width = Width(from), growth = Width(to) - width;
        for (int i = 0; i <= steps; i++)
        {
            float step = (float)i / steps;
            float curve = LiveConfig.GetNoteLineCenterProgress(float.Lerp(passed, entered, step), from);
            float view = LiveConfig.GetNoteViewProgress(float.Lerp(from.Progress, to.Progress, step));
            Vector2 middle = FieldPlace.Recede(FieldPlace.OnLine(center + way * curve), MathF.Min(view, 1));
            var half = new Vector2(view * ((width + growth * curve) * LiveConfig.widthX - Gap) / 2, 0);
            points[i] = new RibbonPoint(view, middle - half, middle + half);
        }

        return steps + 1;
    }

    private static float Center(INote note) => (note.DefaultLeftLane + note.DefaultRightLane) / 2f;

    private static float Width(INote note) => note.DefaultRightLane - note.DefaultLeftLane + 1;
}
