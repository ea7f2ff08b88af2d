namespace Velmo;

/// <summary>
/// The measures of the hall for concerts, in metres, as its stage sees it: the crowd stands where z is above 0. The floor rises towards the back, and on each
/// side steps lead up. Whoever builds it and whoever stands in it agree here.
/// </summary>
public static class HallPlan
{
    public const float Front = 4.3f, Back = 41;

    public const int Steps = 8;

    /// <summary>No room has more.</summary>
    public const int LastSeat = 19;

    public const float StepDepth = 1.1f, StepHeight = 0.6f;

    private const float Foot = -1.185f, Rise = 4.5f, Steep = 27;

    private const float Field = 0.5f, Wide = 26, Deep = 8;

    /// <summary>Where visitors walk, in the hall's own places, where the stage looks back along z: the first twelve rows. Nobody leaves it.</summary>
    public static Fields Floor { get; } = new((int)(Wide / Field), (int)(Deep / Field), Field, new Vector2(-Wide / 2, -Front - 0.6f - Deep), static _ => true);

    /// <summary>In the fourth row.</summary>
    public static Vector2 MiddleOfFloor => new(0, -Front - 0.6f - Deep / 2);

    /// <summary>Where each visitor of a room stands first: five in the fourth row, the next five before them, the others behind. All look along z.</summary>
    /// <param name="seat">Their place in the room, from 0.</param>
    public static Vector3 PlaceOf(int seat)
    {
        const int Together = 5;
        const float Apart = 1.1f;
        int row = seat / Together;
        Vector2 place = MiddleOfFloor + new Vector2(Aside(seat % Together) + row % 2 * 0.5f, Aside(row)) * Apart;
        return new Vector3(place.X, Ground(-place.Y), place.Y);

        static int Aside(int one) => (one + 1) / 2 * (one % 2 == 0 ? -1 : 1);
    }

    public static float Ground(float z) => Foot + MathF.Max(0, MathF.Min(z, Steep) - Rise) * 0.085f + MathF.Max(0, z - Steep) * 0.42f;

    /// <summary>Half of the floor's width, up to the first step at its side.</summary>
    public static float Side(float z) => 14 + MathF.Min(z, Steep) * 0.14f;
}
