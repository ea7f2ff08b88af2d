namespace Velmo;

/// <summary>The light of the town's hour: one value for the shaders of all its pictures, and the colours of sky and water.</summary>
public sealed class AreaHour : Component
{
    private const int SkyColors = 7, WaterColors = 4;

    private static readonly ValueName Value = new("_Hour");

    private readonly Vector4[] value = new Vector4[4];
    private Moment[] day = [];
    private Color[] now = [];

    private enum Tone
    {
        Sky = 0,
        Water = SkyColors,
        Cloud = SkyColors + WaterColors,
        Glow,
        Shine,
        Air,
        Bright,
        Dark,
        Share,
    }

    /// <summary>The light of a whole day, at even distances.</summary>
    public TextAsset? Moments { get; set; }

    /// <summary>None lets the hour stand still.</summary>
    public AreaClock? Clock { get; set; }

    /// <summary>For a world where it is never another time: its light goes to and fro between these hours. 0 0 is a whole day.</summary>
    public Vector2 Between { get; set; }

    /// <summary>0 to 24.</summary>
    public float Now { get; set; } = 12;

    /// <summary>From the top down to the horizon.</summary>
    public ReadOnlySpan<Color> Sky => now.AsSpan((int)Tone.Sky, SkyColors);

    /// <summary>From the horizon down.</summary>
    public ReadOnlySpan<Color> Water => now.AsSpan((int)Tone.Water, WaterColors);

    public Color Cloud => now[(int)Tone.Cloud];

    /// <summary>Of lamps and of the low sun.</summary>
    public Color Glow => now[(int)Tone.Glow];

    /// <summary>What the sun leaves on the water.</summary>
    public Color Shine => now[(int)Tone.Shine];

    /// <summary>The share of lights that are on.</summary>
    public float Lit => now[(int)Tone.Share].R;

    /// <summary>0 by day, 1 when stars are out.</summary>
    public float Night => now[(int)Tone.Share].G;

    /// <summary>How far it has gone from where it rises, 0, to where it sets, 1.</summary>
    public float SunWay => (Now - 6) / 13.3f;

    public bool HasSun => SunWay is >= 0 and <= 1.03f;

    /// <inheritdoc cref="SunWay"/>
    public float MoonWay => (Now + 24 - 19.6f) % 24 / 9.5f;

    /// <summary>It appears out of the haze and goes into it; 0 while it is not there.</summary>
    public float MoonStrength => Math.Clamp(MathF.Min(MoonWay, 1 - MoonWay) * 12, 0, 1);

    /// <summary>On any thread, before it is shown.</summary>
    public void ReadDay() =>
        day = [.. (Moments?.Read<AreaMoment[]>() ?? throw new InvalidDataException("An area has no light")).Select(static it => new Moment(it))];

    protected override void OnCreated()
    {
        if (day.Length == 0) ReadDay();
        now = new Color[day[0].Tones.Length];
        Mix();
    }

    protected override void OnLateUpdate()
    {
        if (Clock is { } clock) Now = Seen((float)(clock.ClockTime / 3600));
        Mix();
    }

    private float Seen(float hour) => Between == Vector2.Zero ? hour : float.Lerp(Between.X, Between.Y, 0.5f - 0.5f * MathF.Cos(hour / 24 * MathF.Tau));

    private void Mix()
    {
        float at = Math.Clamp(Now / 24, 0, 1) * (day.Length - 1);
        int from = Math.Min((int)at, day.Length - 2);
        for (int i = 0; i < now.Length; i++) now[i] = Color.Lerp(day[from].Tones[i], day[from + 1].Tones[i], at - from);

        (value[0], value[1], value[2]) = (now[(int)Tone.Bright].ToVector4(), now[(int)Tone.Dark].ToVector4(), now[(int)Tone.Air].ToVector4());
        // By day one hardly sees what a lamp throws.
        value[3] = new Vector4(Lit, 0.25f + 0.75f * Math.Clamp((0.95f - value[0].Y) / 0.4f, 0, 1), 0, 0);
        GameLoop.Current.Graphics.GlobalValues.Set(Value, value);
    }

    /// <summary>In the order of <see cref="Tone"/>.</summary>
    private sealed class Moment(AreaMoment from)
    {
        public Color[] Tones { get; } =
        [
            .. from.sky.Select(Color.Parse), .. from.water.Select(Color.Parse), Color.Parse(from.cloud), Color.Parse(from.glow), Color.Parse(from.shine),
            Color.Parse(from.air).WithAlpha(from.thickness), new(from.bright[0], from.bright[1], from.bright[2]), new(from.dark[0], from.dark[1], from.dark[2]),
            new(from.lit, from.night, 0),
        ];
    }
}
