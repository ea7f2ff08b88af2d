namespace Velmo;

/// <summary>A sealed note. It waits as a paper lantern, falls into the sea, and comes back to its place on the staff in the colour of its card.</summary>
public sealed class SealedNote : SeaPainter
{
    public static readonly Color Gold = new(1.0f, 0.74f, 0.22f);

    private static readonly Color Paper = new(1, 0.93f, 0.80f), PaperShade = Color.Parse("#ff9e5e"), PaperAir = new(1, 0.62f, 0.28f);
    private static readonly Color Rose = new(1.0f, 0.42f, 0.72f), RoseShade = Color.Parse("#9a4ae6");
    private static readonly ValueName ColorValue = "_Color", ShadeValue = "_Shade", AirValue = "_Air", LightValue = "_Light", RoseValue = "_Rose", RibsValue = "_Ribs", ClipValue = "_Clip";

    /// <summary>The glow around a note needs so much more room than its paper.</summary>
    private const float Room = 5.2f;

    private readonly Material material = new(Shader.Find("Velmo/SealedNote"));
    private readonly ShaderValues above = new(), below = new();
    private int number;
    private float before;

    public Color Color { get; set; }

    public Color Shade { get; set; }

    /// <summary>A spark of rose in the gold. Who knows it, hopes.</summary>
    public bool HasSpark { get; set; }

    /// <summary>What is heard when it lands, without the number of its tone.</summary>
    public string Cue { get; set; } = "";

    /// <summary>Where it is, how large and how bright.</summary>
    public (Vector3 Place, float Size, float Light) State { get; private set; }

    public float LandsAt => SeaScore.LandsAt(number);

    public Vector3 Goal => SeaStaff.OnStaff(SeaStaff.StepOf(number, Sea.Notes.Length), SeaStaff.ShareOf(number, Sea.Notes.Length));

    /// <summary>A point of its flight out of the water, in a high arc.</summary>
    /// <param name="share">0 is the water, 1 the staff.</param>
    public Vector3 OnFlight(float share)
    {
        Vector3 place = Vector3.Lerp(SeaStaff.Lanterns[number] with { Y = -0.5f }, Goal, 1 - MathF.Pow(1 - share, 1.8f));
        place.Y += 3.2f * MathF.Sin(share * MathF.PI);
        return place;
    }

    protected override void OnLateUpdate()
    {
        number = Array.IndexOf(Sea.Notes, this);
        State = StateAt(Sea.Now);
        bool lands = before < LandsAt && Sea.Now >= LandsAt && Sea.Now - before < 0.5f;
        before = Sea.Now;
        if (lands) SoundManager.Instance.PlaySEOneShot(Cue + SeaStaff.StepOf(number, Sea.Notes.Length));
    }

    protected override void Draw(DrawList list, Camera camera)
    {
        (Vector3 place, float size, float light) = State;
        if (place.Y < -3) return;
        bool isBelow = Sea.IsBelow(camera), hasRisen = Sea.Now > LandsAt - SeaScore.Flight;
        // The water admits what the sky keeps to itself.
        float admits = isBelow && HasSpark && Sea.Reflection is { Breaks: true } reflection ? reflection.Shown : 0;
        Color shown = hasRisen ? Color.Lerp(Color, Rose, admits) : Paper;
        ShaderValues values = isBelow ? below : above;
        values.Set(ColorValue, shown);
        values.Set(ShadeValue, hasRisen ? Color.Lerp(Shade, RoseShade, admits) : PaperShade);
        values.Set(AirValue, hasRisen ? shown with { A = 0.45f } : PaperAir);
        values.Set(LightValue, light);
        values.Set(RoseValue, HasSpark && Sea.Now > LandsAt ? 0.35f + 0.65f * MathF.Pow(MathF.Max(0, MathF.Sin((Sea.Now - LandsAt) * 5 + 0.6f)), 3) : 0);
        values.Set(RibsValue, hasRisen ? 0f : 1);
        values.Set(ClipValue, 1f);
        Vector3 right = camera.Transform.Right, up = camera.Transform.Up;
        Place(list.AddQuads(Texture.White, 1, material, values), place, right * size * Room / 2, up * size * Room / 2, Color.White);
    }

    private (Vector3 Place, float Size, float Light) StateAt(float now)
    {
        float turn = Sea.Breath * MathF.Tau / NightSea.Bars, size = number == 0 ? 0.68f : 0.42f, falls = SeaScore.FallsAt(number);
        if (now < LandsAt - SeaScore.Flight)
        {
            const float gone = 0.9f;
            float since = Math.Max(0, now - falls);
            float deep = since < gone ? 34 * since * since : 40, bob = 0.09f * MathF.Sin(turn + number * 1.9f);
            float flame = 0.86f + 0.14f * MathF.Sin(2 * turn + number * 0.7f) + 0.8f * Course.Strike(now, falls - 0.06f, 0.2f);
            return (SeaStaff.Lanterns[number] + new Vector3(0, bob - deep, 0), size, flame);
        }

        float fly = Course.Share(now, LandsAt - SeaScore.Flight, LandsAt);
        return (OnFlight(fly), float.Lerp(size, Sea.Notes.Length == 1 ? 1.5f : 0.86f, fly), 0.95f + 0.8f * Course.Strike(now, LandsAt, 0.22f));
    }
}
