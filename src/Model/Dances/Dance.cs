namespace Velmo;

/// <summary>
/// What one person dances through a whole song. The pose of a moment follows from the time alone: a jump, a pause, a hitch and slow motion cost
/// nothing and change nothing. All that takes time happens when it is made.
/// </summary>
public sealed class Dance
{
    /// <summary>Beats by which chest, hands and head hear the music later than the hips: that alone is follow-through.</summary>
    private const float LateChest = 0.04f, LateHands = 0.03f, LateHead = 0.09f, LateWrists = 0.09f;

    /// <summary>How thick a hand is, in parts of a body.</summary>
    private const float HandRoom = 0.016f;

    private readonly DancerBody body;
    private readonly Rig rig;
    private readonly DanceScore score;
    private readonly float seed;

    /// <param name="seat">Tells people of a group apart, so that they are no copies of each other.</param>
    public Dance(DancerBody body, IReadOnlyList<DancePhrase> phrases, int seat)
    {
        (this.body, rig, seed) = (body, body.Rig, seat * 2.399f + 0.5f);
        score = new DanceScore(body, [.. phrases.OrderBy(static phrase => phrase.Start)], seat);
    }

    /// <summary>Who wears a skirt bends in the back, or the thighs would come through the cloth.</summary>
    private float HipNod => body.SkirtLength > 0 ? 0.3f : 1;

    /// <summary>In the stage, in metres.</summary>
    public Standing Standing { get; private set; }

    /// <summary>What the face shows: it goes from one look to the other.</summary>
    public (DancerLook From, DancerLook To, float Share) Look { get; private set; }

    /// <summary>Poses the rig of the body as it is at a moment of the song.</summary>
    public void PoseAt(double time)
    {
        if (score.IsEmpty) return;
        (double beat, double phase) = score.BeatAt(time);
        // Who counts half of a quick song's beats still feels all of them in the knees.
        if (beat > 0.55) phase *= 2;
        Standing standing = score.Path.At(time);
        Standing = standing with { Place = standing.Place * body.Height };
        Look = score.LookAt(time);
        PoseLegs(time, phase, standing);
        PoseTrunk(time, beat);
        PoseArm(1, time, beat);
        PoseArm(-1, time, beat);
    }

    /// <summary>Whether a foot carries weight, and where its ball should then be in the model.</summary>
    public bool Stands(int side, double time, out Vector3 ball)
    {
        score.AirAt(time, out float flight);
        ball = score.FootOf(side).At(time, score.Path.At(time), score.Ground, out float free).Ball;
        return flight <= 0 && free <= 0;
    }

    /// <summary>The hips ride as high as the legs let them; only then do they sink. Bent knees are a choice, not a habit.</summary>
    private void PoseLegs(double time, double phase, in Standing standing)
    {
        // On the toes it goes a little higher than at rest.
        const float highest = 0.03f;
        Vector3 hips = score.Hips.At(time);
        Quaternion turn = Rig.Turn(score.HipTurn.At(time) * new Vector3(HipNod, 1, 1));
        var shift = new Vector3(-hips.X + 0.0022f * Wander(time, 0), 0, hips.Z);
        rig.Pose(0, Quaternion.Identity);
        rig.PoseHips(shift, turn);

        float air = score.AirAt(time, out float flight);
        FootPlace left = Foot(1, standing, out float leftFree), right = Foot(-1, standing, out float rightFree);
        Ease(ref left, ref right);
        float high = SoftLeast(rig.HighestHips(1, left) + leftFree * 0.09f, rig.HighestHips(-1, right) + rightFree * 0.09f, 0.012f);
        float give = score.Bounce.At(time).X * MathF.Pow(0.5f + 0.5f * MathF.Cos((float)phase * MathF.Tau), 1.6f);
        float height = MathF.Min(high, highest + air) + hips.Y - give * (1 - flight);
        if (body.SkirtLength > 0) height = KeepKneesLow(height, ref left, leftFree, ref right, rightFree);
        Vector3 seat = score.Seat.At(time);
        height = float.Lerp(height, seat.Y, seat.X);
        rig.PoseHips(shift with { Y = height }, turn);
        rig.PoseLeg(1, left);
        rig.PoseLeg(-1, right);
        rig.PoseSkirt();

        FootPlace Foot(int side, in Standing body, out float free)
        {
            FootPlace foot = score.FootOf(side).At(time, body, score.Ground, out free);
            free = MathF.Max(free, flight);
            return foot with { Ball = foot.Ball + new Vector3(0, air, 0), Heel = foot.Heel + (this.body.SkirtLength > 0 ? 12 : 38) * flight };
        }
    }

    /// <summary>In a skirt nobody crouches, and a foot in the air stays below the knee's decent height.</summary>
    private float KeepKneesLow(float height, ref FootPlace left, float leftFree, ref FootPlace right, float rightFree)
    {
        float most = body.SkirtLength > 0.28f ? 21 : 27;
        float leftLow = rig.LowestHips(1, left, most), rightLow = rig.LowestHips(-1, right, most);
        height = MathF.Max(height, MathF.Max(leftLow - leftFree, rightLow - rightFree));
        left = left with { Ball = left.Ball - new Vector3(0, MathF.Max(0, leftLow - height), 0) };
        right = right with { Ball = right.Ball - new Vector3(0, MathF.Max(0, rightLow - height), 0) };
        return height;
    }

    /// <summary>
    /// Whoever stands on one leg stands on a straight one: the other gives way and lifts its heel. So does a foot that is left behind when somebody walks.
    /// </summary>
    private void Ease(ref FootPlace left, ref FootPlace right)
    {
        Vector2 hips = Flat(rig.PlaceOf(rig.Hips)), across = Flat(left.Ball) - Flat(right.Ball);
        float weight = Vector2.Dot(hips - Flat(right.Ball), across) / MathF.Max(across.LengthSquared(), 1e-4f);
        float leftHigh = rig.HighestHips(1, left), rightHigh = rig.HighestHips(-1, right);
        left = left with { Heel = left.Heel + MathF.Max(Raise(rightHigh - leftHigh, weightless: (0.5f - weight) / 0.3f), Raise(-leftHigh, Behind(left))) };
        right = right with { Heel = right.Heel + MathF.Max(Raise(leftHigh - rightHigh, weightless: (weight - 0.5f) / 0.3f), Raise(-rightHigh, Behind(right))) };

        float Behind(in FootPlace foot) => (hips.Y - foot.Ball.Z - 0.02f) / 0.1f;

        static Vector2 Flat(Vector3 place) => new(place.X, place.Z);

        static float Raise(float missing, float weightless)
        {
            const float sole = 0.062f, most = 0.6f;
            float share = Math.Clamp(weightless, 0, 1);
            return float.RadiansToDegrees(MathF.Asin(Math.Clamp(missing / sole, 0, most))) * share * share * (3 - 2 * share);
        }
    }

    private void PoseTrunk(double time, double beat)
    {
        Vector3 hips = score.HipTurn.At(time), chest = score.Chest.At(time - LateChest * beat), head = score.Head.At(time - LateHead * beat);
        chest.X += hips.X * (1 - HipNod);
        // On the way to another place one still looks at the crowd.
        float heading = score.Path.HeadingAt(time);
        (chest.Y, head.Y) = (chest.Y - 0.35f * heading, head.Y - 0.35f * heading);
        // Nobody stands like a statue: lungs breathe, eyes wander.
        chest += new Vector3(-0.7f * MathF.Sin((float)time * 1.7f + seed), 0.8f * Wander(time, 1), 0.7f * Wander(time, 2));
        head += new Vector3(0.8f * Wander(time, 3), 1.8f * Wander(time, 4), 1.2f * Wander(time, 5));
        rig.Pose(rig.Spine, Rig.Turn(chest * new Vector3(0.4f, 0.45f, 0.45f)));
        rig.Pose(rig.Chest, Rig.Turn(chest * new Vector3(0.6f, 0.55f, 0.55f)));
        // The head stays nearer to upright than the chest, and faces the crowd.
        Vector3 lean = (hips with { X = hips.X * HipNod } + chest) * new Vector3(-0.3f, -0.4f, -0.3f);
        rig.Pose(rig.Neck, Rig.Turn(lean + head * new Vector3(0.4f, 0.4f, 0.35f)));
        rig.Pose(rig.Head, Rig.Turn(lean + head * new Vector3(0.6f, 0.6f, 0.65f)));
    }

    private void PoseArm(int side, double time, double beat)
    {
        DanceScore.HandCurves hand = score.HandOf(side);
        double late = time - (LateHands + score.Late) * beat;
        Vector3 wrist = hand.Wrist.At(late), drag = hand.Wrist.At(late - LateWrists * beat) - wrist;
        // The hand drags behind the arm.
        Vector3 fingers = hand.Fingers.At(late) + Vector3.Clamp(drag * 4, new Vector3(-0.5f), new Vector3(0.5f));
        Vector3 there = Vector3.Lerp(rig.PlaceBeside(rig.Chest, wrist), wrist, hand.Fixed.At(late).X);
        var place = new HandPlace(rig.RestBeside(rig.Chest, KeepOut(there)), hand.Palm.At(late), fingers, hand.Elbow.At(late));
        rig.PoseArm(side, place);
        // Fingers that would enter something lie on it.
        Vector3 tips = rig.FingertipsOf(side), free = KeepOut(tips);
        if (Vector3.DistanceSquared(tips, free) > 1e-6f)
        {
            Vector3 lying = rig.RestBeside(rig.Chest, free) - rig.RestBeside(rig.Chest, rig.PlaceOf(rig.HandOf(side)));
            rig.PoseArm(side, place with { Fingers = Vector3.Normalize(lying) });
        }

        (HandForm form, HandForm next, float share) = hand.FormAt(late);
        rig.PoseFingers(side, form, next, share);
    }

    /// <summary>Hands don't enter hair, hats and cloth.</summary>
    private Vector3 KeepOut(Vector3 place)
    {
        foreach (Girth girth in body.Girths) place = rig.PlaceBeside(girth.Joint, girth.PushOut(rig.RestBeside(girth.Joint, place), HandRoom));
        return place;
    }

    private float Wander(double time, int part) =>
        0.6f * MathF.Sin((float)time * (0.43f + 0.07f * part) + seed * (part + 1)) + 0.4f * MathF.Sin((float)time * (0.91f + 0.05f * part) + seed * 3);

    /// <summary>The lesser of two, without a corner where they cross.</summary>
    private static float SoftLeast(float one, float other, float round)
    {
        float share = Math.Clamp(0.5f + 0.5f * (other - one) / round, 0, 1);
        return float.Lerp(other, one, share) - round * share * (1 - share);
    }
}
