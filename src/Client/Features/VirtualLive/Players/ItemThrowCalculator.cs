namespace Velmo;

/// <summary>Finds where something lands that is thrown onto the stage.</summary>
public static class ItemThrowCalculator
{
    private const float ItemThrowDistanceFar = 1000, JudgeWidthRate = 2;

    /// <returns>None when it is not thrown towards the stage.</returns>
    public static Vector3? GetSpawnPoint(Vector3 throwPosition, Vector3 forward, VirtualLiveStageSettings settings)
    {
        Vector2 size = settings.ItemSpawnAreaSize, from = Flat(throwPosition);
        float wide = JudgeWidthRate * size.X, line = settings.ItemSpawnOffset;
        if (CalcLineIntersection(from, from + Flat(forward) * ItemThrowDistanceFar, new(-wide, line), new(wide, line)) is not { } hit) return null;
        return new Vector3(Math.Clamp(hit.X, -size.X, size.X), 0, RandomNumbers.General.Range(hit.Y - size.Y / 2, hit.Y + size.Y / 2));
    }

    /// <summary>Where two lines meet; none when they don't.</summary>
    public static Vector2? CalcLineIntersection(Vector2 startA, Vector2 endA, Vector2 startB, Vector2 endB)
    {
        Vector2 a = endA - startA, b = endB - startB, apart = startB - startA;
        float across = a.X * b.Y - a.Y * b.X;
        if (across == 0) return null;
        float onB = (a.Y * apart.X - a.X * apart.Y) / across, onA = (b.Y * apart.X - b.X * apart.Y) / across;
        return onA is >= 0 and <= 1 && onB is >= 0 and <= 1 ? startA + a * onA : null;
    }

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Z);
}
