using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>A person in a scene, from a line such as "pose lookout mood calm wear day at 560".</summary>
internal sealed record Actor(Traits Person, Pose Pose, Mood Mood, Outfit Outfit)
{
    /// <summary>The place between the eyes, in the scenery's units. Eyes lie at two fifths of the height, and the empty side is where they look.</summary>
    public required Vector2 Face { get; init; }

    /// <summary>Scenery units for one unit of the figure. With 3.3 a head is a third of the height.</summary>
    public required float Scale { get; init; }

    /// <summary>Degrees by which the whole person is turned about the face: somebody who leans over, or lies.</summary>
    public float Spin { get; init; }

    public bool IsLying => MathF.Abs(Spin) > 30;

    /// <summary>Stands right before the viewer and out of focus, so that one looks over this person's shoulder.</summary>
    public bool IsNear { get; init; }

    public static Actor Read(PageLine line, Traits person)
    {
        Pose pose = Poses.Of(line.Word("pose") ?? person.Stance);
        bool isMirrored = line.Has("mirrored");
        if (isMirrored) pose = pose.Mirrored();
        // A card may turn a head otherwise than its pose does.
        pose = pose.Looking(line.Number("turn", pose.HeadTurn), line.Number("tilt", pose.HeadTilt), line.Number("nod", pose.HeadNod));
        pose = pose with { Turn = line.Number("trunk", pose.Turn), IsFromBehind = line.Has("back") };
        if (line.Has("sits")) pose = pose.Sitting();
        string wear = line.Word("wear") ?? "day";
        return new Actor(
            person, pose with { Wind = line.Number("wind", pose.Wind), Gaze = line.Place("gaze") ?? pose.Gaze },
            Mood.Of(line.Word("mood") ?? person.Mood), person.Outfits.GetValueOrDefault(wear) ?? throw new InvalidDataException($"There are no clothes \"{wear}\"."))
        {
            Face = new Vector2(line.Number("at", isMirrored ? 1010 : 590), line.Number("eyes", 395)),
            Scale = line.Number("size", 3.3f),
            Spin = line.Number("spin", 0),
            IsNear = line.Has("near"),
        };
    }

    public FigurePainter Painter(SKCanvas canvas, int light, Tint glow) => new(new Pencil(canvas, light), Person, Outfit, Pose, Mood, glow);

    public FigureMarks Marks()
    {
        using var nothing = new SKPictureRecorder();
        return Painter(nothing.BeginRecording(SKRect.Empty), 1, default).Marks();
    }

    /// <summary>The lights that this person carries.</summary>
    /// <param name="matrix">From the figure's own units.</param>
    public IEnumerable<Vector2> Flames(SKMatrix matrix)
    {
        FigureMarks marks = Marks();
        if (PropPainter.FlameOf(Pose.Between) is { } far) yield return Flame(
            far, PairPropPainter.Higher(marks.LeftGrip, marks.RightGrip), PairPropPainter.SlantOf(marks.LeftGrip, marks.RightGrip));
        foreach ((ArmPose arm, Vector2 grip) in new[] { (Pose.Left, marks.LeftGrip), (Pose.Right, marks.RightGrip) })
        {
            if (PropPainter.FlameOf(arm.Holds) is { } flame) yield return Flame(flame, grip, arm.HoldsAt);
        }

        Vector2 Flame(Vector2 flame, Vector2 grip, float slant) =>
            matrix.MapPoint(SKMatrix.CreateRotationDegrees(slant).MapPoint(flame) + (SKPoint)grip);
    }

    /// <summary>From the figure's own units to the scenery's.</summary>
    public SKMatrix Matrix()
    {
        Vector2 eyes = Marks().Eyes;
        return SKMatrix.CreateTranslation(Face.X, Face.Y).PreConcat(SKMatrix.CreateRotationDegrees(Spin)).PreConcat(SKMatrix.CreateScale(Scale, Scale)).PreConcat(
            SKMatrix.CreateTranslation(-eyes.X, -eyes.Y));
    }
}
