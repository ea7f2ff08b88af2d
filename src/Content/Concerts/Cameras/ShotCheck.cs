namespace Velmo.Content.Concerts;

/// <summary>What holds for every shot, whoever writes it: no camera looks up from below a hem, and none leaves the air that stages keep free.</summary>
internal static class ShotCheck
{
    /// <summary>The highest hem of all clothes while somebody jumps, in metres.</summary>
    private const float HighestHem = 1.2f;

    /// <summary>Of the lift that cameras get for people of other heights than they are written for.</summary>
    private const float LowestLift = -0.2f;

    private const float MostAside = 6, Nearest = 2.8f, Farthest = 12, Highest = 5, MostTurn = 55;

    /// <exception cref="InvalidDataException">Names the shot and what is wrong with it.</exception>
    public static void Check(TakenShot shot)
    {
        for (int i = 0; i <= 4; i++)
        {
            double time = shot.From + (shot.To - shot.From) * i / 4;
            Sight sight = shot.At(time);
            float lift = shot.Shot.IsOfAll ? 0 : LowestLift;
            if (sight.Eye.Y + lift < HighestHem) Refuse("films from below a hem");
            // Behind people there is a small place from which the crowd can be filmed.
            if (shot.Shot.IsFromBehind && sight.Eye is { X: > -3.2f and < 3.2f, Y: > 1.6f and < 2.6f, Z: > -1.5f and < -0.3f } && MathF.Abs(sight.Turn.Y) < 30) continue;
            if (MathF.Abs(sight.Eye.X) > MostAside || sight.Eye.Z is < Nearest or > Farthest || sight.Eye.Y > Highest) Refuse($"stands in the way, at {sight.Eye}");
            if (MathF.Abs(sight.Turn.Y - 180) > MostTurn) Refuse("looks past the end of the stage");
        }

        void Refuse(string fault) => throw new InvalidDataException(FormattableString.Invariant($"the camera \"{shot.Shot.Name}\" at {shot.From:0.0} s {fault}"));
    }
}
