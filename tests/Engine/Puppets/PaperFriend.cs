/*
 * Builds a small puppet model in memory for the tests. Parameters feed the pulls, and the layers
 * use pulls by their place in that list, for their bends and their opacity, so reordering one list
 * means renumbering what refers to it.
 */
namespace Velmo.Engine.Tests.Puppets;

/// <summary>A little figure with one of everything, each layer on a picture of its own: a head that turns, eyes under a mask, two arms that change over, a tail that swings.</summary>
internal static class PaperFriend
{
    /// <summary>
    /// Places in the list of parameters below, which has to keep this order.
    /// </summary>
    public const int HeadX = 0, EyeOpen = 1, Arm = 2, Tail = 3;

    /// <summary>
    /// Two triangles that share the edge between corners 1 and 2, in the corner order of Box.
    /// </summary>
    private static readonly ushort[] Square = [0, 1, 2, 1, 3, 2];

    /// <summary>
    /// With EyeOpen at 0, pull 1 is 1 and moves the white's upper corners from -5 and its lower
    /// ones from 5 to the line at 0. At Arm 0.5 both arms are fully opaque, so no gap shows during
    /// the change.
    /// </summary>
    public static PuppetModel Create() => new()
    {
        Name = "friend",
        Origin = new Vector2(0, 10),
        UnitSize = 0.01f,
        Parameters = [new("HeadX", -30, 30, 0), new("EyeOpen", 0, 1, 1), new("Arm", 0, 1, 0), new("Tail", -24, 24, 0)],
        Pulls =
        [
            new PuppetPull(new PuppetDial(HeadX)),
            new PuppetPull(new PuppetDial(EyeOpen, new Vector2(0, 1), new Vector2(1, 0))),
            new PuppetPull(new PuppetDial(Arm, new Vector2(0, 1), new Vector2(0.5f, 1), new Vector2(1, 0))),
            new PuppetPull(new PuppetDial(Arm, new Vector2(0, 0), new Vector2(0.5f, 1))),
            new PuppetPull(new PuppetDial([new PuppetShare(HeadX, 0.01f), new PuppetShare(Tail, 0.02f)])),
            new PuppetPull(new PuppetDial(Arm, new Vector2(0, 90), new Vector2(1, 0))),
        ],
        Layers = OnOwnPictures(
            Box("tail", 20, 0, 10, 60) with { Bends = [new PuppetHang(4, 0, 0, 60, 60)] },
            Box("arm down", -40, 20, 10, 40) with { Opacity = 2 },
            Box("face", -20, -20, 40, 40) with { Bends = [new PuppetTurn(0, -1, default, [20], [1])] },
            Box("white", -10, -5, 20, 10) with { Bends = [new PuppetShift(1, new(0, 5), new(0, 5), new(0, -5), new(0, -5)), new PuppetTurn(0, -1, default, [20], [1])] },
            Box("iris", -4, -8, 8, 16) with { Masks = [3], Bends = [new PuppetTurn(0, -1, default, [24], [1])] },
            Box("arm up", -40, -20, 10, 40) with { Opacity = 3, Order = 1, Bends = [new PuppetJoint(5, new Vector2(-35, 20), 1)] }),
    };

    /// <summary>
    /// Numbers the pictures by layer, in the order given. The iris names its mask, the white, by
    /// that same order.
    /// </summary>
    private static PuppetLayer[] OnOwnPictures(params PuppetLayer[] layers) => [.. layers.Select(static (layer, i) => layer with { Picture = i })];

    private static PuppetLayer Box(string name, float x, float y, float width, float height) => new(name)
    {
        Places = [new(x, y), new(x + width, y), new(x, y + height), new(x + width, y + height)],
        Texture = [new(0, 0), new(1, 0), new(0, 1), new(1, 1)],
        Triangles = Square,
    };
}
