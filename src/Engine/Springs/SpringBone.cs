namespace Velmo.Engine;

/// <summary>
/// A bone that swings: a lock of hair, a hem, a tail. Its tip is where its first child is, and wants to be where the body would carry it.
/// </summary>
public class SpringBone : Component
{
    private Quaternion rest;
    private Vector3 tip;
    private bool isKnown;
    private Vector3 place;
    private Vector3 carried;
    private Vector3 speed;

    /// <summary>How fast it swings back and forth, in times a second.</summary>
    public float Frequency { get; set; } = 2;

    /// <summary>0 swings for ever, 1 comes to rest without swinging over.</summary>
    public float Damping { get; set; } = 0.35f;

    /// <summary>What pulls it besides, in metres a second each second. Hair that was modelled hanging needs none.</summary>
    public Vector3 Gravity { get; set; }

    /// <summary>How thick its tip is for <see cref="Colliders"/>, in the world.</summary>
    public float Radius { get; set; } = 0.02f;

    /// <summary>The farthest that it swings out, in degrees.</summary>
    public float MostAngle { get; set; } = 60;

    /// <summary>What it cannot enter.</summary>
    public List<RoundCollider> Colliders { get; } = [];

    /// <summary>Hangs still where the body is now.</summary>
    internal void Reset()
    {
        if (!isKnown)
        {
            (rest, isKnown) = (Transform.LocalRotation, true);
            List<SceneObject> children = SceneObject.ChildList;
            tip = children.Count > 0 ? children[0].Transform.LocalPosition : new Vector3(0, -0.1f, 0);
        }

        Transform.LocalRotation = rest;
        place = carried = Transform.TransformPoint(tip);
        speed = default;
    }

    internal void Step(float seconds)
    {
        Transform.LocalRotation = rest;
        Vector3 root = Transform.Position, wanted = Transform.TransformPoint(tip), straight = wanted - root;
        float length = straight.Length();
        if (length <= 0) return;
        straight /= length;

        // Seen by somebody whom the body carries along: its own pace is no reason to swing, only its changes are.
        Vector3 pace = (wanted - carried) / seconds, offset = place - carried, drift = speed - pace;
        carried = wanted;
        Swing(ref offset, ref drift, seconds);
        Vector3 free = wanted + offset;
        place = Hold(root, straight, length, free);
        foreach (RoundCollider collider in Colliders)
            if (collider.IsActiveAndEnabled) collider.PushOut(ref place, Radius);
        place = Hold(root, straight, length, place);
        speed = pace + drift + (place - free) / seconds;
        Transform.Rotation = Quaternion.Normalize(Between(straight, (place - root) / length) * Transform.Rotation);
    }

    /// <summary>The exact way of a damped spring, so that long frames neither shake nor slow it.</summary>
    private void Swing(ref Vector3 offset, ref Vector3 drift, float seconds)
    {
        float pull = MathF.Max(Frequency, 0.01f) * MathF.Tau, damping = Math.Clamp(Damping, 0, 0.99f);
        float beat = pull * MathF.Sqrt(1 - damping * damping), left = MathF.Exp(-damping * pull * seconds);
        (float sin, float cos) = MathF.SinCos(beat * seconds);
        Vector3 sag = Gravity / (pull * pull), start = offset - sag;
        offset = sag + left * (start * cos + (drift + start * (damping * pull)) / beat * sin);
        drift = left * (drift * cos - (start * (pull * pull) + drift * (damping * pull)) / beat * sin);
    }

    /// <summary>A bone has one length and bends so far and no farther.</summary>
    private Vector3 Hold(Vector3 root, Vector3 straight, float length, Vector3 tip)
    {
        Vector3 way = tip - root;
        way = way.LengthSquared() > 1e-12f ? Vector3.Normalize(way) : straight;
        float most = float.DegreesToRadians(MostAngle), along = Vector3.Dot(way, straight);
        if (along < MathF.Cos(most))
        {
            Vector3 aside = way - straight * along;
            way = aside.LengthSquared() > 1e-12f ? straight * MathF.Cos(most) + Vector3.Normalize(aside) * MathF.Sin(most) : straight;
        }

        return root + way * length;
    }

    /// <summary>The shortest turn from one direction to another that is not its opposite.</summary>
    private static Quaternion Between(Vector3 from, Vector3 to) =>
        Quaternion.Normalize(new Quaternion(Vector3.Cross(from, to), 1 + MathF.Max(Vector3.Dot(from, to), -0.9999f)));
}
