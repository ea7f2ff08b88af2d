namespace Velmo;

/// <summary>How far somebody, with hair and clothes, reaches out around a joint, from below to above. Hands stay outside.</summary>
public sealed class Girth
{
    private const int Rings = 14;

    private readonly float low, high;
    private readonly float[] wide = new float[Rings], ahead = new float[Rings], behind = new float[Rings];

    /// <param name="low">Heights in the model at rest.</param>
    /// <param name="places">All of the surface that counts, in the model at rest.</param>
    public Girth(int joint, float low, float high, IEnumerable<Vector3> places)
    {
        (Joint, this.low, this.high) = (joint, low, high);
        foreach (Vector3 place in places)
        {
            int ring = (int)((place.Y - low) / (high - low) * Rings);
            if (ring < 0 || ring >= Rings) continue;
            wide[ring] = MathF.Max(wide[ring], MathF.Abs(place.X));
            ahead[ring] = MathF.Max(ahead[ring], place.Z);
            behind[ring] = MathF.Max(behind[ring], -place.Z);
        }
    }

    public int Joint { get; }

    /// <summary>The nearest place outside, for a place in the model at rest.</summary>
    /// <param name="room">How thick it is what has to stay outside.</param>
    public Vector3 PushOut(Vector3 place, float room)
    {
        float at = (place.Y - low) / (high - low) * Rings - 0.5f;
        // Above a head and below a hem there is room, and no edge on the way there.
        float inside = Math.Clamp(MathF.Min(at + 1.5f, Rings + 0.5f - at), 0, 1);
        if (inside <= 0) return place;
        int ring = Math.Clamp((int)MathF.Floor(at), 0, Rings - 1), next = Math.Min(ring + 1, Rings - 1);
        float share = Math.Clamp(at - ring, 0, 1);
        float x = (float.Lerp(wide[ring], wide[next], share) + room) * inside;
        float z = place.Z > 0 ? float.Lerp(ahead[ring], ahead[next], share) : float.Lerp(behind[ring], behind[next], share);
        z = (z + room) * inside;
        if (x <= room || z <= 0) return place;
        float far = MathF.Sqrt(place.X * place.X / (x * x) + place.Z * place.Z / (z * z));
        if (far >= 1) return place;
        // From the very middle the way out is ahead.
        return far < 0.05f ? place with { Z = z } : new Vector3(place.X / far, place.Y, place.Z / far);
    }
}
