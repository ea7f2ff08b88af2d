/*
 * Keeps five strings as rows of points with a light for each. OnLateUpdate rewrites them once a
 * frame from the clock: PlaceOf blends the way to the moon into the staff and adds the waves,
 * while Ends and RunningLight shape the brightness. Draw then only reads them for each camera and
 * picks the colour that camera may see. The veil hangs on the lowest string, so it too depends on
 * the points being up to date.
 */
namespace Velmo;

/// <summary>Five strings that lead to the moon and leap up to be a staff, with northern lights between them.</summary>
public sealed class SeaStrings : SeaPainter
{
    private const int Points = 111;

    /// <summary>The tap runs out to the moon in this time.</summary>
    private const float TapRuns = 0.62f;

    private static readonly Color White = new(0.86f, 0.88f, 1);
    private static readonly ValueName TimeValue = "_Time";

    /// <summary>
    /// Allocated once and overwritten in place each frame.
    /// </summary>
    private readonly (Vector3 Place, float Light)[][] strings = [.. Enumerable.Range(0, SeaStaff.Strings).Select(static _ => new (Vector3, float)[Points])];
    private readonly Material veil = new(Shader.Find("Velmo/SeaVeil"));

    /// <summary>How bright they are while they lead to the moon.</summary>
    public float Strength { get; set; } = 0.4f;

    /// <summary>Both cameras see the same strings.</summary>
    protected override void OnLateUpdate()
    {
        float now = Sea.Now, up = Course.Smooth(now, SeaScore.Leap, SeaScore.Leap + 0.4f);
        // The strings hold their breath between tap and leap: at full hush 20% of their strength
        // is left, so 0.4 becomes 0.08. The factor 1 - up lets go of it as they leap.
        float hush = Course.Smooth(now, SeaScore.Tap + 0.3f, SeaScore.Leap - 0.2f) * (1 - up);
        for (int i = 0; i < strings.Length; i++)
        {
            // Each string starts 0.035 s after the one below it, so the fifth leaves at 6.34 s
            // instead of 6.2 s.
            float leap = Course.Back(now, SeaScore.Leap + SeaScore.LeapApart * i, SeaScore.Leap + 0.42f + SeaScore.LeapApart * i, 1.3f);
            float strength = float.Lerp(Strength, 1.25f, up) * (1 - 0.8f * hush) + 2.2f * Course.Strike(now, SeaScore.Leap + SeaScore.LeapApart * i, 0.3f);
            for (int k = 0; k < Points; k++)
            {
                float share = (float)k / (Points - 1);
                strings[i][k] = (PlaceOf(i, share, leap), strength * Ends(share, up) + RunningLight(i, share, up, hush));
            }
        }
    }

    protected override void Draw(DrawList list, Camera camera)
    {
        // The same span as in OnLateUpdate; colour and thickness would part from the movement if
        // only one were changed.
        float up = Course.Smooth(Sea.Now, SeaScore.Leap, SeaScore.Leap + 0.4f);
        Color told = ColorIn(camera);
        DrawVeil(list, told, Course.Smooth(Sea.Now, SeaScore.Leap + 0.1f, SeaScore.Leap + 0.9f) * (Sea.IsBelow(camera) ? 0.75f : 0.55f));
        Color color = Color.Lerp(White, told, 0.55f * up);
        foreach ((Vector3, float)[] points in strings) AddThread(list, camera, points, float.Lerp(0.018f, 0.075f, up), color);
    }

    /// <summary>The sky only knows what the light below has told; the water may know more.</summary>
    private Color ColorIn(Camera camera) => Sea.IsBelow(camera) && Sea.Reflection is { Tells: > 2 } ? SealedNote.Gold : Sea.Omen?.Color ?? White;

    /// <summary>
    /// On the way to the moon only the near end fades out, as the far one should reach the moon; on
    /// the staff both ends do.
    /// </summary>
    private static float Ends(float share, float up) =>
        float.Lerp(Course.Smooth(share, 0, 0.12f), Course.Smooth(share, 0, 0.1f) * (1 - Course.Smooth(share, 0.9f, 1)), up);

    /// <summary>A glint goes out to the moon in every two bars, and the tap does it at once.</summary>
    private float RunningLight(int string_, float share, float up, float hush)
    {
        // Distance from the glint to this point. The factor 1.1 carries the glint past the end
        // before it wraps: at 1.1 the last point is 0.1 away and gets exp(-9) of the light, so the
        // jump back is not seen. The 0.37 keeps the strings out of step.
        float now = Sea.Now, glint = (Sea.Breath / NightSea.Bars + 0.37f * string_) % 1 * 1.1f - share;
        float light = 1.1f * MathF.Exp(-glint * glint * 900) * (1 - up) * (1 - hush) * Course.Smooth(share, 0, 0.12f);
        if (now is <= SeaScore.Tap or >= SeaScore.Leap + 0.2f) return light;
        // Squares are compared because OnWay spaces its points by share squared. The front is
        // where share equals run, and it reaches the moon 0.62 s after the tap.
        float run = (now - SeaScore.Tap) / TapRuns, off = (share * share - run * run) * 5;
        return light + 3.5f * Course.Share(now, SeaScore.Tap, SeaScore.Tap + 0.05f) * MathF.Exp(-off * off * 2) * (1 - up);
    }

    private Vector3 PlaceOf(int string_, float share, float leap)
    {
        float now = Sea.Now;
        // Lines are the even steps and gaps the odd ones, so string 4 lies on step 8.
        Vector3 place = Vector3.Lerp(SeaStaff.OnWay(string_, share), SeaStaff.OnStaff(string_ * 2, share), leap);
        if (now is > SeaScore.Tap and < SeaScore.Leap)
        {
            // The same front as in RunningLight, so that swell and light travel together; change
            // both or neither. It grows up to sevenfold towards the far end, and has run out well
            // before the leap, so leaving this branch causes no jerk.
            float far = share * share, run = (now - SeaScore.Tap) / TapRuns, off = (far - run * run) * 9;
            place.Y += 0.34f * Course.Share(now, SeaScore.Tap, SeaScore.Tap + 0.05f) * MathF.Exp(-off * off * 3) * MathF.Sin(off * 9 + string_) * (1 + 6 * far);
        }

        if (now <= SeaScore.Leap) return place;
        // Every note that lands shakes its string.
        float shake = 0.6f * Course.Strike(now, SeaScore.Leap + 0.25f, 0.22f);
        int count = Sea.Notes.Length;
        for (int note = 0; note < count; note++)
        {
            // A note on a line shakes that string alone, and one in a gap shakes its neighbours:
            // step 5 moves strings 2 and 3, step 4 only string 2.
            if (now < SeaScore.LandsAt(note) || Math.Abs(SeaStaff.StepOf(note, count) - string_ * 2) > 1) continue;
            float off = share - SeaStaff.ShareOf(note, count);
            shake += 0.34f * Course.Strike(now, SeaScore.LandsAt(note), 0.2f) * MathF.Exp(-off * off * 60);
        }

        // The last sine is zero at both ends, which holds them still like those of a plucked
        // string.
        place.Y += 0.8f * shake * MathF.Sin(now * 70 + string_ * 2) * MathF.Sin(share * MathF.PI);
        return place;
    }

    private void DrawVeil(DrawList list, Color color, float light)
    {
        if (light <= 0) return;
        veil.Values.Set(TimeValue, Sea.Breath);
        Color shown = color with { A = light };
        var high = new Vector3(0, 9, 2);
        (Vector3 Place, float)[] lowest = strings[0];
        // One quad between each two neighbouring points, 110 in all, with four corners each.
        // Neighbours use the same place and texture coordinate at their common edge, so no seam
        // opens.
        Span<Vertex> corners = list.AddQuads(Texture.White, Points - 1, veil);
        for (int i = 0; i < Points - 1; i++)
        {
            float from = i / (Points - 1f), to = (i + 1) / (Points - 1f);
            Vector3 left = lowest[i].Place - Vector3.UnitY, right = lowest[i + 1].Place - Vector3.UnitY;
            corners[4 * i] = new Vertex(left, shown, new Vector2(from, 0));
            corners[4 * i + 1] = new Vertex(left + high, shown, new Vector2(from, 1));
            corners[4 * i + 2] = new Vertex(right + high, shown, new Vector2(to, 1));
            corners[4 * i + 3] = new Vertex(right, shown, new Vector2(to, 0));
        }
    }
}
