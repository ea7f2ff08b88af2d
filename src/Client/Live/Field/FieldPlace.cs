namespace Velmo;

/// <summary>
/// Where things stand on the field. It is flat: what is far away stands nearer to the point that all notes come from, and is smaller.
/// </summary>
public static class FieldPlace
{
    /// <summary>The place of a lane on the judgement line, also between lanes: 2.5 is halfway from lane 2 to lane 3.</summary>
    public static Vector2 OnLine(float lane)
    {
        Vector2[] points = LiveConfig.JudgmentPositions;
        lane = Math.Clamp(lane, 0, points.Length - 1);
        return Vector2.Lerp(points[(int)MathF.Floor(lane)], points[(int)MathF.Ceiling(lane)], lane % 1);
    }

    /// <summary>The middle between two lanes on the judgement line.</summary>
    public static Vector2 OnLine(float left, float right) => (OnLine(left) + OnLine(right)) / 2;

    /// <summary>The same place further up the field.</summary>
    /// <param name="view">
    /// 0 at the point that notes come from, 1 on the judgement line; see <see cref="LiveConfig.GetNoteViewProgress"/>.
    /// </param>
    public static Vector2 Recede(Vector2 onLine, float view) => LiveConfig.SpawnPosition + (onLine - LiveConfig.SpawnPosition) * view;
}
