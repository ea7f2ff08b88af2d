namespace Velmo;

/// <summary>The water has another hour of the day than the sky, and sometimes that hour breaks. Clips move its numbers.</summary>
public sealed class SeaReflection : StageLight
{
    private static readonly ValueName SkyValue = "_OtherSky", CloudValue = "_OtherClouds", StateValue = "_Other", RingsValue = "_GlassRings", RingColorValue = "_GlassRingColor";

    /// <summary>When the rings of light begin, one for each star of the rarity. With the last ones a mirror that breaks has its cracks.</summary>
    private static readonly float[] RingTimes = [0, 0.3f, 0.55f, 0.7f];

    private uint sound;

    /// <summary>The sky's colours, from the horizon to the top.</summary>
    public Color[] Sky { get; set; } = [];

    /// <summary>What the clouds of the night are multiplied by: red, green, blue.</summary>
    public Vector3 Clouds { get; set; }

    /// <summary>The cue that belongs to it. It ends with it, too.</summary>
    public string Cue { get; set; } = "";

    /// <summary>The rarity that the water admits: strings and notes in it show its colours.</summary>
    public int Tells { get; set; } = 2;

    /// <summary>How much of the other hour is seen.</summary>
    public float Shown { get; set; }

    /// <summary>The colour of its rings.</summary>
    public Color Light { get; set; }

    /// <summary>Seconds since the first ring.</summary>
    public float Struck { get; set; }

    /// <summary>How far the cracks have run.</summary>
    public float Cracks { get; set; }

    /// <summary>How far the pieces have parted.</summary>
    public float Parted { get; set; }

    /// <summary>The light under the glass.</summary>
    public float Under { get; set; }

    /// <summary>How strongly light streams out of it.</summary>
    public float Streams { get; set; }

    public bool Breaks => Tells == 4;

    public float Rays => Breaks ? Streams : 0;

    protected override void OnEnabled() => this.GetComponentInParent<NightSea>(includeInactive: true)!.Reflection = this;

    protected override void OnDisabled()
    {
        if (sound != 0 && SoundManager.ExistsInstance) SoundManager.Instance.StopSE(sound);
        sound = 0;
    }

    protected override void Shine(ShaderValues values)
    {
        if (Shown > 0 && sound == 0) sound = SoundManager.Instance.PlaySE(Cue);
        Span<Vector4> colors = stackalloc Vector4[Sky.Length];
        for (int i = 0; i < colors.Length; i++) colors[i] = Sky[i].ToVector4();
        values.Set(SkyValue, colors);
        values.Set(CloudValue, new Vector4(Clouds, 1));
        values.Set(StateValue, new Vector4(Shown, Breaks ? Cracks : 0, Breaks ? Parted : 0, Under));
        values.Set(RingColorValue, Light);
        Span<Vector4> rings = stackalloc Vector4[RingTimes.Length];
        for (int i = 0; i < rings.Length; i++)
        {
            float age = Struck - RingTimes[i];
            if (i < Tells && age > 0) rings[i] = new Vector4(2 + 13 * age, MathF.Min(1, age * 20) * MathF.Exp(-age * 2.2f), 0, 0);
        }

        values.Set(RingsValue, rings);
    }
}
