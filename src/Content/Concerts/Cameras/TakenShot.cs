namespace Velmo.Content.Concerts;

/// <summary>A shot at its place in a song, with the person that it is about.</summary>
internal sealed record TakenShot(Shot Shot, double From, double To, int Person, bool IsMirrored, Standing Standing, int Number)
{
    /// <summary>Metres that the arms of the outer two need, and the least for anybody.</summary>
    private const float Arms = 1.6f, LeastRoom = 3.6f;

    private const float BesideLanes = 0.27f;

    /// <summary>Metres to both sides that somebody takes who dances.</summary>
    private const float Reach = 0.62f;

    /// <summary>Metres to both sides that have to be in the picture of all people.</summary>
    private const float Shoulders = 0.4f;

    private const float MostBack = 1.4f;

    /// <summary>Where the camera stands that looks into the crowd, and the middle of that.</summary>
    private static readonly Vector3 Behind = new(0, 0, -1.4f), Crowd = new(0, 1.1f, 6);

    /// <summary>So many times as far away as the shot says: whoever stands nearest at the side would be cut in half.</summary>
    public float Back { get; private init; } = 1;

    /// <summary>Nobody comes between the camera and the person.</summary>
    public bool IsFree => Shot.IsOfAll || Moments.All(IsFreeAt);

    /// <summary>The same frame once more is a jump, not a cut.</summary>
    public bool Repeats(TakenShot? before) => before is not null && before.Shot == Shot && before.IsMirrored == IsMirrored && (Shot.IsOfAll || before.Person == Person);

    public Sight At(double time)
    {
        float share = (float)((time - From) / (To - From)), width = Shot.Width.At(share) * (Shot.IsOfAll ? RoomAt(time) * Back : 1);
        float side = Shot.Side.At(share) * (IsMirrored ? -1 : 1);
        if (Shot.IsFromBehind) return Sight.On(Behind + new Vector3(side, Shot.Height.At(share), 0), Crowd, Shot.Face, Shot.Lens, Shot.Roll);
        Vector3 face = FaceAt(time);
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(side));
        Vector3 eye = face + Sight.DistanceFor(width, Shot.Lens) * new Vector3(sin, 0, cos);
        eye.Y = Shot.Height.At(share);
        // Whoever is alone would stand under the lanes.
        Vector2 place = Shot.IsOfAll && Standing.People == 1 ? Shot.Face with { X = BesideLanes } : Shot.Face;
        if (IsMirrored) place.X = 1 - place.X;
        if (Shot.IsStill) return Sight.On(eye, face, place, Shot.Lens, 0);

        // A hand holds it: slow, small, never the same.
        float beat = (float)time * 1.9f + Number * 7;
        var hand = new Vector3(MathF.Sin(beat * 0.9f) + MathF.Sin(beat * 0.37f), MathF.Sin(beat * 0.7f + 1), 0) * 0.012f;
        return Sight.On(eye + hand, face + hand * 0.4f, place, Shot.Lens, IsMirrored ? -Shot.Roll : Shot.Roll);
    }

    /// <summary>The same from as far away as it takes to have all people in the picture.</summary>
    public TakenShot WithAll()
    {
        TakenShot shot = this;
        while (shot.Back < MostBack && !Moments.All(shot.HasAll)) shot = shot with { Back = shot.Back + 0.04f };
        return shot;
    }

    /// <summary>How far away all is sharp.</summary>
    public float FocusAt(double time) => Vector3.Distance(At(time).Eye, Shot.IsFromBehind ? Crowd : FaceAt(time));

    private double[] Moments => [From, (From + To) / 2, To];

    private bool HasAll(double time)
    {
        Sight sight = At(time);
        return Enumerable.Range(0, Standing.People).Select(person => Standing.FaceAt(person, time))
            .All(face => sight.PlaceOf(face with { X = face.X - Shoulders }).X < 1 && sight.PlaceOf(face with { X = face.X + Shoulders }).X > 0);
    }

    private bool IsFreeAt(double time)
    {
        Vector3 eye = At(time).Eye, way = FaceAt(time) - eye;
        float length = new Vector2(way.X, way.Z).Length();
        way = Vector3.Normalize(way with { Y = 0 });
        return Enumerable.Range(0, Standing.People).Where(person => person != Person).Select(person => Standing.FaceAt(person, time) - eye)
            .All(other => Vector3.Dot(other, way) is var ahead && (ahead > length - 0.2f || MathF.Abs(other.X * way.Z - other.Z * way.X) > Reach * ahead / length));
    }

    private float RoomAt(double time)
    {
        float[] places = [.. Enumerable.Range(0, Standing.People).Select(person => Standing.FaceAt(person, time).X)];
        return MathF.Max(places.Max() - places.Min() + Arms, LeastRoom);
    }

    /// <summary>Of the person, or the middle of all of them.</summary>
    private Vector3 FaceAt(double time)
    {
        if (!Shot.IsOfAll) return Standing.FaceAt(Person, time);
        Vector3 sum = default;
        for (int i = 0; i < Standing.People; i++) sum += Standing.FaceAt(i, time);
        return sum / Standing.People;
    }
}
