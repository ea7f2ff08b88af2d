namespace Velmo.Content.Drawing;

/// <summary>How a hand closes around a thing: its fingers always lie before it and the thumb behind.</summary>
/// <param name="Radius">Half the width of what lies in the hand.</param>
/// <param name="Turn">Degrees from the thing's upright to the line across all four fingers: 90 for a handle that something hangs on.</param>
/// <param name="Hangs">It hangs before the forearm; anything else ends behind wrist and cuff.</param>
internal readonly record struct Hold(Grip Grip, float Radius, float Turn = 0, bool Hangs = false)
{
    /// <summary>From the wrist to the middle of the thing.</summary>
    public float Reach => Grip switch { Grip.Cup => 9.5f + Radius, Grip.Edge => 14, _ => 11.5f + Radius * 0.6f };

    /// <param name="thing">What one hand holds.</param>
    public static Hold Of(string thing) => thing switch
    {
        "lantern" or "can" => new(Grip.Rod, 1.6f, 90, true),
        "watch" => new(Grip.Rod, 1, 90, true),
        "cup" => new(Grip.Cup, 11.5f),
        "trumpet" => new(Grip.Cup, 9),
        "letter" or "plane" or "camera" or "compass" or "record" or "clock" => new(Grip.Edge, 0),
        "microphone" or "wrench" => new(Grip.Rod, 3.6f),
        "pole" => new(Grip.Rod, 3.3f),
        "spyglass" => new(Grip.Rod, 6, 90),
        _ => new(Grip.Rod, 2),
    };

    /// <param name="thing">What both hands hold.</param>
    /// <param name="isHigher">The hand that is higher than the other.</param>
    public static Hold? Between(string thing, bool isHigher) => thing switch
    {
        "book" or "letter" or "concertina" => new(Grip.Edge, 0),
        "pot" => new(Grip.Cup, 17),
        "jar" => new(Grip.Cup, 20),
        "parcel" => new(Grip.Cup, 27),
        "pole" => new(Grip.Rod, 3.3f),
        "guitar" when isHigher => new(Grip.Rod, 3.4f),
        _ => null,
    };
}
