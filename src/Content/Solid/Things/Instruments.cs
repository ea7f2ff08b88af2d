using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>
/// What people play and hold on a stage. Each is made for somebody of 160 cm, in the places of their body, and hangs on joints that have the names of
/// the player's: the game lets them go with the player.
/// </summary>
internal sealed partial class Instruments : IDisposable
{
    /// <summary>In the order of their numbers, from 1.</summary>
    public static readonly IReadOnlyList<(string Name, Action<Instruments> Build)> All =
    [
        ("microphone", static it => it.BuildMicrophone()),
        ("guitar", static it => it.BuildGuitar(Tint.Of("#f2a93b"), strings: 6, longer: 0)),
        ("bass", static it => it.BuildGuitar(Tint.Of("#3f7fd8"), strings: 4, longer: 10)),
        ("keyboard", static it => it.BuildKeyboard()),
        ("drums", static it => it.BuildDrums()),
    ];

    private static readonly Tint Dark = Tint.Of("#2c2a44"), Metal = Tint.Of("#c9cede"), Gold = Tint.Of("#f4c64a");

    private readonly Body body = new(Player);
    private readonly Skeleton player = new();

    private Instruments()
    {
        _ = new BodyBones(player, body);
        Figure.Skeleton.Add("Position", null, default);
        Figure.Skeleton.Add("PositionOffset", "Position", default);
    }

    public static Traits Player => TraitsReader.Of(21);

    public Figure Figure { get; } = new("item", atlasWidth: 256, detail: 1);

    /// <param name="number">From 1.</param>
    public static Instruments Build(int number)
    {
        var made = new Instruments();
        All[number - 1].Build(made);
        made.Figure.Tidy();
        return made;
    }

    public void Dispose() => Figure.Dispose();

    /// <summary>What goes with a joint of the player.</summary>
    private Hold On(string joint) => new(Figure.Skeleton.Add(joint, "PositionOffset", player.Bones[player[joint]].Place));

    /// <summary>What stands where the player is.</summary>
    private Hold OnFloor() => new(Figure.Skeleton.Add("Floor", "PositionOffset", default));

    /// <summary>Where a fist closes around something, and the way to the thumb.</summary>
    private (Vector3 Fist, Vector3 Thumb) FistOf(int side)
    {
        Vector3 along = Body.ArmWay, thumb = Vector3.Normalize(Vector3.UnitZ - along * along.Z), out_ = Vector3.Cross(thumb, along);
        if (out_.X < 0) out_ = -out_;
        Vector3 wrist = body.Arm(1, body.UpperArm + body.Forearm);
        return (Body.Mirror(wrist + along * 4.6f - out_ * 2.1f, side), Body.Mirror(thumb, side));
    }

    private void BuildMicrophone()
    {
        Hold hand = On("hand.right");
        (Vector3 fist, Vector3 thumb) = FistOf(-1);
        Figure.AddLathe(fist - thumb * 8, thumb, [(0.01f, 0), (1.2f, 0.2f), (1.3f, 4), (1.7f, 15), (0.01f, 15.2f)], Figure.Atlas.Flat(Dark), hand, 10);
        Figure.AddLathe(fist - thumb * 8, thumb, [(0.01f, 14.6f), (2, 14.8f), (2, 16), (0.01f, 16.2f)], Figure.Atlas.Flat(Gold), hand, 10);
        Figure.AddLathe(
            fist - thumb * 8, thumb, [(0.01f, 15.6f), (2, 16), (2.7f, 17.6f), (2.7f, 19), (1.9f, 20.8f), (0.01f, 21.4f)], Figure.Atlas.Flat(Metal), hand, 12);
    }
}
