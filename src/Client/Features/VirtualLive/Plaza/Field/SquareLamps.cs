/*
 * Lights the square from two inputs, Minutes and IsOpen. OnUpdate blends air, edge light and sun
 * by Hour, and moves lamps and open a little towards their goals each frame. Shine turns these
 * into the lights array, in the places that SquareLight names, and gives it to the shader together
 * with Hour. Hour follows Minutes at once, whereas lamps and open need time; Settle spares them
 * that.
 */
namespace Velmo;

/// <summary>The light of the square. It follows the concert, not the clock: gold when one comes early, dusk when the doors open, night at the start.</summary>
public sealed class SquareLamps : StageLight
{
    private const float EarlyMinutes = 27, DoorMinutes = 15, FirstLampMinutes = 19.5f, BetweenLamps = 0.55f;

    /// <summary>Seconds in which light runs round the ring when the doors open, and in which one lamp comes on.</summary>
    private const float RunTime = 2.4f, LampTime = 1.2f;

    private static readonly ValueName HourName = "_SquareHour", LightsName = "_SquareLights";
    /// <summary>
    /// This table and the two below have one entry for each whole Hour, in the order gold, dusk,
    /// night.
    /// </summary>
    private static readonly Vector3[] AirColors = [new(1, 0.96f, 0.92f), new(0.97f, 0.84f, 0.92f), new(0.66f, 0.64f, 0.9f)];
    /// <summary>
    /// W is the strength of the light, not part of its colour.
    /// </summary>
    private static readonly Vector4[] EdgeColors = [new(1, 0.94f, 0.8f, 0.5f), new(1, 0.72f, 0.45f, 0.95f), new(0.55f, 0.66f, 1, 0.8f)];
    private static readonly Vector3[] SunWays = [new(44, 34, 0), new(30, -30, 0), new(50, -44, 0)];
    private static readonly Vector3 Warm = new(1.5f, 1.12f, 0.66f), OpenFloor = new(1.15f, 0.72f, 0.98f), ShutFloor = new(0.1f, 0.16f, 0.3f), Rose = new(1.5f, 0.42f, 0.86f), Violet = new(0.56f, 0.5f, 1.1f);

    private readonly Vector4[] lights = new Vector4[SquareLight.Count];
    /// <summary>
    /// The one beyond LampCount is for the stalls, and so comes on last.
    /// </summary>
    private readonly float[] lamps = new float[SquareLight.LampCount + 1];
    private float open;
    private VelmoAmbientLight air = null!;
    private VelmoDirectionalLight sun = null!;
    private AudienceLight edge = null!;

    /// <summary>Minutes until the concert; below 0 it has begun.</summary>
    public float Minutes { get; set; } = EarlyMinutes;

    public bool IsOpen { get; set; }

    /// <summary>0 gold, 1 dusk, 2 night.</summary>
    public float Hour => Minutes > DoorMinutes
        ? Math.Clamp((EarlyMinutes - Minutes) / (EarlyMinutes - DoorMinutes), 0, 1)
        : 1 + Math.Clamp((DoorMinutes - Minutes) / DoorMinutes, 0, 1);

    /// <summary>All of it as it will be, without the way there.</summary>
    public void Settle()
    {
        for (int i = 0; i < lamps.Length; i++) lamps[i] = IsOn(i) ? 1 : 0;
        open = IsOpen ? 1 : 0;
    }

    protected override void OnCreated()
    {
        GraphicsUtility.CreateGlobalSettings(SceneObject).Quality = GameLoop.Current.Graphics.DrawsInSoftware ? GraphicsQuality.Low : GraphicsQuality.High;
        air = GraphicsUtility.CreateAmbientLight(SceneObject);
        sun = GraphicsUtility.CreateDirectionalLight(SceneObject);
        edge = SceneObject.AddComponent<AudienceLight>();
        (edge.Held, edge.StageWay) = (0, new Vector3(-0.3f, -0.35f, -0.9f));
    }

    protected override void OnUpdate()
    {
        Vector3 color = Of(AirColors, Vector3.Lerp);
        Vector4 rim = Of(EdgeColors, Vector4.Lerp);
        air.AmbientColor = new Color(color.X, color.Y, color.Z);
        (edge.StageColor, edge.StageStrength) = (new Color(rim.X, rim.Y, rim.Z), rim.W);
        sun.Transform.LocalEulerAngles = Of(SunWays, Vector3.Lerp);
        for (int i = 0; i < lamps.Length; i++) lamps[i] = Towards(lamps[i], IsOn(i), LampTime);
        open = Towards(open, IsOpen, RunTime);
    }

    protected override void Shine(ShaderValues values)
    {
        // Lamps burn at a quarter of their strength in the gold hour and in full from dusk on.
        float dark = 0.25f + 0.75f * Math.Clamp(Hour, 0, 1);
        for (int i = 0; i < SquareLight.LampCount; i++) lights[SquareLight.Lamp + i] = new Vector4(Warm * Glimmer(lamps[i]) * dark, 1);
        lights[SquareLight.Stalls] = new Vector4(Warm * Glimmer(lamps[^1]) * dark * 0.8f, 1);
        float breath = 0.92f + 0.08f * MathF.Sin((float)Time.SinceSceneLoad * 1.7f);
        // The floor has its open colour before the run round the ring is over, at open = 0.77.
        lights[SquareLight.Floor] = new Vector4(Vector3.Lerp(ShutFloor * dark, OpenFloor * breath, MathF.Min(1, open * 1.3f)), 1);
        // The light starts at both ends of the row and meets in the middle, because at is largest
        // at the ends. The factor 1.4 leaves room for the soft front of 0.4, so that at open = 1
        // the middle is fully lit too.
        for (int i = 0; i < SquareLight.EdgeCount; i++)
        {
            // It runs round once, and stays where it has been.
            float at = MathF.Abs(i + 0.5f - SquareLight.EdgeCount / 2f) / (SquareLight.EdgeCount / 2f), lit = Math.Clamp((open * 1.4f - (1 - at)) / 0.4f, 0, 1), head = lit * (1 - lit) * 4;
            // The bright head is 0 where lit is 0 or 1 and strongest at 0.5. At open = 0.5 that is
            // where at is 0.5: (0.7 - 0.5) / 0.4.
            lights[SquareLight.Edge + i] = new Vector4(Vector3.Lerp(Violet * dark * 0.7f, Rose * breath, lit) + new Vector3(head), 1);
        }

        values.Set(HourName, Hour);
        values.Set(LightsName, lights);
    }

    private T Of<T>(T[] hours, Func<T, T, float, T> mix)
    {
        // At Hour 2 this gives 1, and the mix at 1 is the last entry; without the limit the next
        // index would lie outside the table. Minutes = 21 gives Hour 0.5, halfway from gold to
        // dusk.
        int first = Math.Min((int)Hour, hours.Length - 2);
        return mix(hours[first], hours[first + 1], Hour - first);
    }

    /// <summary>
    /// Each lamp waits 0.55 minutes longer than the one before: lamp 0 comes on below 19.5 minutes,
    /// lamp 2 below 18.4.
    /// </summary>
    private bool IsOn(int lamp) => Minutes < FirstLampMinutes - lamp * BetweenLamps;

    /// <summary>
    /// The clamp makes the value end at exactly 0 or 1, which Glimmer needs to hand it back without
    /// flicker.
    /// </summary>
    private static float Towards(float value, bool isOn, float seconds) => Math.Clamp(value + (isOn ? 1 : -1) * Time.DeltaTime / seconds, 0, 1);

    /// <summary>A lamp catches fire, nearly goes out, and burns.</summary>
    private static float Glimmer(float it) => it is 0 or 1 ? it : it * (0.75f + 0.25f * MathF.Cos(it * 22));
}
