namespace Velmo.Engine;

/// <summary>Things that tremble, less and less, and come to rest where they were.</summary>
public static class ShakeMotions
{
    /// <summary>How far the next swing may turn off the way back, in radians.</summary>
    private const float Spread = MathF.PI / 2;

    /// <param name="move">Gets the distance from the resting place.</param>
    /// <param name="vibrations">Swings to this side and that, in all.</param>
    public static Motion Shake(Action<Vector2> move, float strength, float seconds, int vibrations = 10)
    {
        Vector2[] turns = new Vector2[vibrations + 1];
        float angle = RandomNumbers.General.Range(0, MathF.Tau);
        for (int i = 1; i < vibrations; i++)
        {
            angle += MathF.PI + RandomNumbers.General.Range(-Spread, Spread);
            turns[i] = strength * (1 - (float)i / vibrations) * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
        }

        float way = 0;
        return Motion.To(() => way, Follow, 1, seconds).With(Ease.Linear);

        void Follow(float t)
        {
            way = t;
            float at = t * vibrations;
            int from = Math.Min((int)at, vibrations - 1);
            move(Vector2.Lerp(turns[from], turns[from + 1], at - from));
        }
    }
}
