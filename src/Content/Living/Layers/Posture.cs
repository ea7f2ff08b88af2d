using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Living;

/// <summary>What vertices go through because a head sits on a neck, and shoulders on hips.</summary>
/// <param name="head">From the frame in which heads are painted to that of the body.</param>
internal sealed class Posture(PullBook pulls, SKMatrix head)
{
    /// <summary>Where the head turns over the neck, the head's end of the throat, and what the trunk leans from.</summary>
    private static readonly Vector2 Nape = new(0, 42), Throat = new(0, 58), Hips = new(0, 188);

    /// <summary>A chest moves by so much at a turn of one radian.</summary>
    private const float ArmDepth = 8;

    private readonly float size = head.ScaleX;
    private readonly Vector2 nape = head.MapPoint(Nape);

    /// <summary>Where layers of the head lie over the body.</summary>
    public Vector2[] OnHead(Vector2[] places) => [.. places.Select(place => (Vector2)head.MapPoint(place))];

    public PuppetShift ShiftOnHead(int pull, Vector2[] ways) => new(pull, [.. ways.Select(way => way * size)]);

    public PuppetShift ShiftOnHead(int pull, Vector2[] places, Func<Vector2, Vector2> way) => ShiftOnHead(pull, [.. places.Select(way)]);

    /// <summary>A part of the head that turns with it.</summary>
    /// <param name="places">In the head's own frame, as all functions are.</param>
    /// <param name="hang">The pull on hair and how much of it hangs free above a place.</param>
    public IEnumerable<PuppetBend> OfHead(
        Vector2[] places, Func<Vector2, float> depth, Func<Vector2, float>? firmness = null, (int Pull, Func<Vector2, float> Length)? hang = null)
    {
        yield return new PuppetTurn(
            pulls.Of(PullBook.Dial(Ask.HeadX, (-32, -29), (32, 29))), pulls.Of(PullBook.Dial(Ask.HeadY, (-32, -28), (0, 0), (32, 25))), head.MapPoint(new SKPoint(0, 6)),
            [.. places.Select(place => depth(place) * size)], firmness is null ? [1] : [.. places.Select(firmness)]);
        if (hang is { } free) yield return new PuppetHang(free.Pull, [.. places.Select(place => free.Length(place) * size)]);
        foreach (PuppetBend bend in OverNeck([1]).Concat(OfBody([Throat]))) yield return bend;
    }

    /// <summary>Its upper end belongs to the head, its lower one to the shoulders.</summary>
    public IEnumerable<PuppetBend> OfNeck(Vector2[] places) =>
        OverNeck([.. places.Select(at => Soft((64 - at.Y) / 26) * Soft((30 - MathF.Abs(at.X)) / 8))]).Concat(OfBody(places));

    /// <summary>What everything below the head does.</summary>
    /// <param name="places">One place for a thing that moves as a whole.</param>
    /// <param name="depth">How far a place lies before the spine.</param>
    /// <param name="hang">The length of the cloth that hangs free above it.</param>
    public IEnumerable<PuppetBend> OfBody(Vector2[] places, Func<Vector2, float>? depth = null, Func<Vector2, float>? hang = null)
    {
        if (hang is not null) yield return new PuppetHang(pulls.Of(Ask.SwingCloth, 0.02f), [.. places.Select(hang)]);
        if (depth is not null) yield return new PuppetTurn(pulls.Of(Ask.BodyX), -1, default, [.. places.Select(depth)], [1]);
        (Ask By, Func<Vector2, Vector2> Way)[] ways =
        [
            (Ask.Breath, at => new Vector2(at.X * 0.028f * Soft(1 - MathF.Abs(at.Y - 92) / 48), -2.4f * Soft((150 - at.Y) / 80))),
            (Ask.BodyY, at => new Vector2(0, 0.5f * Above(at))),
            (Ask.Hop, _ => new Vector2(0, -10)),
            (Ask.Sway, at =>
            {
                float hips = Soft(1 - MathF.Abs(at.Y - 158) / 100);
                return new Vector2(7 * hips, at.X * (0.07f * Soft((105 - at.Y) / 60) - 0.06f * hips));
            }),
            (Ask.Shrug, at => new Vector2(0, -4 * Soft((112 - at.Y) / 28) * Soft((MathF.Abs(at.X) - 14) / 24))),
        ];
        foreach ((Ask by, Func<Vector2, Vector2> way) in ways)
        {
            Vector2[] all = [.. places.Select(way)];
            if (all.Any(each => each.Length() > 0.01f)) yield return new PuppetShift(pulls.Of(by), all);
        }

        yield return new PuppetJoint(pulls.Of(Ask.BodyZ), Hips, [.. places.Select(Above)]);
    }

    /// <summary>An arm that hangs from its shoulder.</summary>
    /// <param name="turns">The pulls on shoulder, elbow and wrist.</param>
    public IEnumerable<PuppetBend> OfArm(Vector2[] places, Joints arm, (int Shoulder, int Elbow, int Wrist) turns)
    {
        Vector3[] shares = [.. places.Select(place => SharesOf(place, arm))];
        yield return new PuppetJoint(turns.Wrist, arm.End, [.. shares.Select(share => share.Z)]);
        yield return new PuppetJoint(turns.Elbow, arm.Bend, [.. shares.Select(share => share.Y)]);
        yield return new PuppetJoint(turns.Shoulder, arm.Root, [.. shares.Select(share => share.X)]);
        // The shoulder comes closer to the spine on either side of a turn; the arm itself swings forwards.
        yield return new PuppetShift(pulls.Of(PullBook.Dial(Ask.BodyX, (-32, 0.152f), (-16, 0.039f), (0, 0), (16, 0.039f), (32, 0.152f))), -new Vector2(arm.Root.X, 0));
        yield return new PuppetShift(pulls.Of(Ask.BodyX, MathF.PI / 180), [.. shares.Select(share => new Vector2(ArmDepth * share.X, 0))]);
        foreach (PuppetBend bend in OfBody([arm.Root])) yield return bend;
    }

    /// <summary>Rises from 0 to 1 without a corner.</summary>
    public static float Soft(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - 2 * t);
    }

    private static float Above(Vector2 at) => Soft((Hips.Y - at.Y) / 132);

    /// <summary>A head that turns or nods also moves a little that way, for it stands before its neck.</summary>
    private IEnumerable<PuppetBend> OverNeck(float[] shares)
    {
        // Half of a lean goes into the neck, so that eyes stay level.
        yield return new PuppetJoint(pulls.Of(new PuppetDial([new PuppetShare((int)Ask.HeadZ, 1), new PuppetShare((int)Ask.BodyZ, -0.35f)])), nape, shares);
        yield return Moved(PullBook.Dial(Ask.HeadX, (-32, -1), (32, 1)), new Vector2(2.6f, 0));
        yield return Moved(PullBook.Dial(Ask.HeadY, (-32, 3.5f), (0, 0), (32, 5)), new Vector2(0, 1));

        PuppetShift Moved(PuppetDial by, Vector2 way) => new(pulls.Of(by), [.. shares.Select(share => way * share)]);
    }

    /// <summary>By the nearest place on both bones: joints bend softly over a fifth of a bone, so that no elbow breaks.</summary>
    private static Vector3 SharesOf(Vector2 at, Joints arm)
    {
        (float upper, float farUpper) = Along(arm.Root, arm.Bend);
        (float lower, float farLower) = Along(arm.Bend, arm.End);
        float share = Soft((farUpper - farLower) / 14 + 0.5f), elbow = share * Soft(lower / 0.22f);
        return new Vector3(MathF.Max(elbow, Soft((upper - 0.02f) / 0.4f)), elbow, share * Soft((lower - 0.86f) / 0.2f));

        (float, float) Along(Vector2 from, Vector2 to)
        {
            Vector2 way = to - from;
            float t = Vector2.Dot(at - from, way) / way.LengthSquared();
            return (t, Vector2.Distance(at, from + way * Math.Clamp(t, 0, 1)));
        }
    }
}
