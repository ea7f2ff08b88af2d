using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>The measures of a body in centimetres, and the surface that all clothes are offset from.</summary>
internal sealed class Body
{
    /// <summary>Centimetres for one hundredth of a head.</summary>
    public const float Unit = 0.27f;

    private readonly Table trunk;

    public Body(Traits person)
    {
        Build build = person.Build;
        Height = person.Height;
        Head = new Vector3(0, Height - 53 * Unit, 0);
        Chin = Head.Y - 46.5f * Unit;
        Shoulder = Chin - 9.6f;
        Hip = Height * (0.5f + 0.1f * (build.Legs - 1));
        Waist = float.Lerp(Hip, Shoulder, 0.42f);
        Knee = Hip * 0.54f;
        float neck = build.Neck * 0.33f, ribs = build.Ribs * 0.325f, waist = build.Waist * 0.335f, hips = build.Hips * 0.37f;
        Breadth = build.Shoulders * 0.345f;
        HipWidth = hips;
        // Narrow ribs over wide hips: softer forms.
        float soft = Math.Clamp((build.Hips - build.Ribs) / 4f, 0, 1), thick = Math.Clamp((build.Waist - 34) / 12f, 0, 1);
        ArmRadius = 3.5f + 0.035f * build.Shoulders + thick * 0.7f;
        ArmRoot = new Vector3(Breadth - 4.2f, Shoulder - 0.9f, -1.6f);
        UpperArm = Height * 0.158f;
        Forearm = Height * 0.138f;
        LegRoot = new Vector3(hips * 0.53f, Hip - 1, -0.6f);
        trunk = new Table(
            // Height, half width, depth ahead, depth behind, middle, exponent.
            [Chin + 8, neck, neck, neck, -3, 2],
            [Chin - 1.5f, neck, neck, neck, -2.4f, 2],
            [Chin - 3.6f, neck * 1.2f, neck * 1.06f, neck * 1.14f, -2.4f, 2],
            [Chin - 5, float.Lerp(neck, Breadth, 0.24f), neck * 1.16f, neck * 1.4f, -2.3f, 2],
            [Chin - 6.8f, Breadth * 0.62f, 5.2f, 6.4f, -2.1f, 2],
            [Chin - 8.4f, Breadth * 0.8f, 6.2f, 7, -1.9f, 2.05f],
            [Shoulder - 1, Breadth * 0.86f, 7, 7.4f, -1.7f, 2.1f],
            [Shoulder - 5.5f, Breadth * 0.82f, 8 + soft * 0.5f, 7.8f, -1.2f, 2.2f],
            [float.Lerp(Shoulder, Waist, 0.48f), ribs * 0.98f + 0.4f, 8.2f + soft * 1.3f + thick * 2, 7.6f + thick, -0.9f, 2.3f],
            [float.Lerp(Shoulder, Waist, 0.72f), float.Lerp(ribs, waist, 0.5f), 7.4f + thick * 3, 7f + thick, -0.7f, 2.2f],
            [Waist, waist * 0.95f, 6.7f + thick * 3.8f, 6.3f + thick, -0.5f, 2.15f],
            [float.Lerp(Waist, Hip, 0.6f), float.Lerp(waist, hips, 0.75f), 7.4f + thick * 3.2f, 8.2f + thick, -0.5f, 2.2f],
            [Hip, hips, 7.8f + thick * 2, 9.2f, -0.6f, 2.2f],
            [Hip - 6, hips, 7.6f + thick, 9f, -0.6f, 2.2f],
            [Hip - 10, hips * 0.9f, 6.6f, 7.6f, -0.6f, 2.1f]);
    }

    /// <summary>From an arm's shoulder to its hand.</summary>
    public static Vector3 ArmWay { get; } = Vector3.Normalize(new Vector3(0.72f, -1, 0.02f));

    public float Height { get; }

    /// <summary>Its middle.</summary>
    public Vector3 Head { get; }

    public float Chin { get; }

    public float Shoulder { get; }

    public float Waist { get; }

    public float Hip { get; }

    public float Knee { get; }

    public float Ankle => 8.2f;

    public float Breadth { get; }

    public float HipWidth { get; }

    public float ArmRadius { get; }

    public Vector3 ArmRoot { get; }

    public float UpperArm { get; }

    public float Forearm { get; }

    public Vector3 LegRoot { get; }

    public Vector3 NeckJoint => new(0, Chin - 4, -2.4f);

    public Vector3 HeadJoint => new(0, Chin + 3.5f, -2);

    /// <summary>Clothes name places down the trunk in hundredths of a head from the neck: 0 is its foot, 90 the waist, 128 the hip.</summary>
    public float Down(float place)
    {
        ReadOnlySpan<(float Place, float Height)> knots = [(0, Chin - 3), (20, Shoulder), (90, Waist), (128, Hip), (330, 0)];
        int i = 1;
        while (i < knots.Length - 1 && place > knots[i].Place) i++;
        return float.Lerp(knots[i - 1].Height, knots[i].Height, MathF.Min(1, (place - knots[i - 1].Place) / (knots[i].Place - knots[i - 1].Place)));
    }

    /// <param name="azimuth">0 ahead, a quarter turn to the person's left.</param>
    /// <param name="loose">How far outside of the skin.</param>
    public Vector3 Trunk(float azimuth, float height, float loose = 0)
    {
        float[] ring = trunk.At(height);
        (float sin, float cos) = MathF.SinCos(azimuth);
        float power = 2 / ring[4];
        return new Vector3((ring[0] + loose) * Ease.Bulge(sin, power), height, ring[3] + ((cos > 0 ? ring[1] : ring[2]) + loose) * Ease.Bulge(cos, power));
    }

    /// <param name="along">Centimetres from the shoulder.</param>
    public Vector3 Arm(int side, float along) => Mirror(ArmRoot + ArmWay * along, side);

    /// <summary>The middle line of a leg.</summary>
    public Vector3 Leg(int side, float height)
    {
        float t = Math.Clamp((LegRoot.Y - height) / (LegRoot.Y - Ankle), -0.2f, 1.1f);
        float z = float.Lerp(LegRoot.Z, -1.6f, t) + 1.3f * MathF.Sin(Math.Clamp(t, 0, 1) * MathF.PI);
        return Mirror(new Vector3(LegRoot.X * (1 - 0.22f * t), height, z), side);
    }

    /// <summary>How thick a bare leg is.</summary>
    public float LegRadius(float height)
    {
        float thigh = HipWidth * 0.49f, size = Height / 161;
        return new Table(
            [Ankle - 3, 2.7f * size], [Ankle + 2, 2.75f * size], [Knee * 0.66f, 4.7f * size], [Knee - 2, 4.1f * size], [Knee + 4, 4.6f * size],
            [float.Lerp(Knee, Hip, 0.6f), thigh * 0.93f], [Hip - 7, thigh], [Hip + 5, thigh * 0.7f]).One(height);
    }

    /// <param name="side">1 is the person's left, −1 the right.</param>
    public static Vector3 Mirror(Vector3 at, int side) => at with { X = at.X * side };
}
