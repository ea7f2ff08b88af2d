using SkiaSharp;

namespace Velmo.Content.Small;

/// <summary>
/// A picture that a small figure is put together from. Its frame is the same for everybody and has room for the widest hair, hat and skirt:
/// figures share their bones and meshes, and differ by what is painted.
/// </summary>
/// <param name="Frame">In units of the painter.</param>
internal sealed record SmallPart(string Name, SKRect Frame, Action<SmallPainter, SKCanvas> Draw)
{
    /// <summary>Of the picture, for a unit of the painter.</summary>
    public float Pixels { get; private init; } = SmallPicture.Pixels;

    /// <summary>Heads end a little below the chin; hair that hangs lower is a part of its own and swings.</summary>
    private const float Chin = 45, Overlap = 5;

    private static readonly SKRect Trunk = new(-62, 12, 78, 149);

    public static readonly SmallPart Hair = new("hair", new SKRect(-112, 25, 88, 153), (painter, canvas) => painter.DrawHairBehind(canvas));
    public static readonly SmallPart Head = new("head", new SKRect(-112, -100, 88, Chin), (painter, canvas) => painter.DrawHead(canvas, "calm"));
    public static readonly SmallPart Locks = new("locks", new SKRect(-68, Chin - Overlap, 68, 203), (painter, canvas) => painter.DrawLocks(canvas));
    public static readonly SmallPart BackOfHead = new("head_b", new SKRect(-82, -100, 118, Chin), (painter, canvas) => painter.DrawBackOfHead(canvas));
    public static readonly SmallPart BackLocks = new("locks_b", new SKRect(-82, Chin - Overlap, 118, 203), (painter, canvas) => painter.DrawBackOfHead(canvas));
    public static readonly SmallPart Back = new("back", Trunk, (painter, canvas) => painter.DrawBack(canvas));
    public static readonly SmallPart Torso = new("torso", Trunk, (painter, canvas) => painter.DrawTorso(canvas));
    public static readonly SmallPart BackOfTorso = new("torso_b", Trunk, (painter, canvas) => painter.DrawBackOfTorso(canvas));
    public static readonly SmallPart Skirt = new("skirt", new SKRect(-61, 84, 67, 188), (painter, canvas) => painter.DrawSkirt(canvas));
    public static readonly SmallPart Arm = new("arm", new SKRect(-32, 42, 0, 130), (painter, canvas) => painter.DrawArm(canvas));
    public static readonly SmallPart Leg = new("leg", new SKRect(-26, 92, 9, 194), (painter, canvas) => painter.DrawLeg(canvas));

    /// <summary>What people can hold, by the words of motions.</summary>
    public static readonly string[] Tools = ["can", "wrench", "book", "ukulele", "rod"];

    /// <summary>What a face can show besides its calm, by the moods of the cards.</summary>
    public static readonly string[] Moods = ["dream", "joy", "laugh", "sing", "wonder", "shy", "pout", "wink"];

    /// <summary>From brows to mouth. It lies over the calm head and covers it.</summary>
    public static readonly SKRect Face = new(-41, -28, 35, 43.5f);

    public static readonly IReadOnlyList<SmallPart> All =
    [
        Hair, Head, Locks, BackOfHead, BackLocks, Back, Torso, BackOfTorso, Skirt, Arm, Leg,
        .. Moods.Select(mood => new SmallPart(FaceOf(mood), Face, (painter, canvas) => painter.DrawHead(canvas, mood))),
        .. Tools.Select(tool => new SmallPart(tool, SmallTools.FrameOf(tool), (_, canvas) => SmallTools.Draw(canvas, tool)) { Pixels = 0.9f }),
    ];

    public static string FaceOf(string mood) => $"face_{mood}";
}
