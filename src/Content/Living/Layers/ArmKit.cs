/*
 * Turns a line that describes a pose into the painted layers of one arm. Paint reads the pose,
 * bends a body by it, and judges from the joints where the arm lies; that place decides what is
 * painted. An arm over chest or face is split: its whole goes without a hand, and a second layer
 * holds forearm and hand.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Living;

/// <summary>Paints the arms of one side.</summary>
internal sealed class ArmKit(LayerSheet sheet, Traits person, Outfit outfit, Pose stance, int side)
{
    private const float Density = 3.1f;

    /// <summary>Around the joints: hand, cuff and the round of the shoulder.</summary>
    private const float Margin = 42;

    private readonly Tint skin = person.Face.Skin;

    public ArmLayers.Arm Paint(string line, string[] sets)
    {
        var words = new PageLine($"arm {line}", person.Colour);
        // The waist moves the target before the body is built, since the joints follow from the
        // pose.
        ArmPose arm = words.Has("waist") ? OnWaist(ArmPose.Read(words)) : ArmPose.Read(words);
        Pose pose = side < 0 ? stance with { Left = arm } : stance with { Right = arm };
        var body = new Body(person.Build, pose);
        Joints joints = side < 0 ? body.LeftArm : body.RightArm;
        // Asked only for its outlines, so it gets a canvas that draws nothing.
        var torso = new TorsoPainter(new Pencil(new SKNoDrawCanvas(1, 1), 1), body, outfit, skin);
        SKPath trunk = torso.Inside(1.3f), shaded = torso.Inside(7);
        Tint cloth = (outfit.Find("jacket") ?? outfit.Find("top"))?.Main ?? skin;
        // The first match wins. Times side, x counts outwards: on side -1 a hand at x = -20 gives
        // 20, below 34, and is on the chest if y is below 150; one at x = -60 gives 60 and hangs
        // beside. A hand across the middle turns negative and counts as on the chest too.
        ArmPlace place = words.Has("behind") ? ArmPlace.Behind
            : arm.IsOnTop ? ArmPlace.OnFace
            : joints.End.X * side < 34 && joints.End.Y < 150 ? ArmPlace.OnChest
            : ArmPlace.Beside;
        bool hasHand = place is ArmPlace.Beside;
        string name = $"{side} {sets[0]}";
        PaintedLayer whole = sheet.Paint($"arm {name}", RoomOf(joints), Density, 10, pencil =>
        {
            ArmPainter painter = PainterOf(pencil, body);
            if (place == ArmPlace.Behind)
            {
                painter.DrawOutline();
                painter.Draw(new SKPath(), cloth);
                return;
            }

            painter.DrawAlone(trunk, shaded, cloth);
            if (outfit.Find("cape") is not null) painter.HideUnderCape(body, side);
            else painter.SlopeShoulder(body, side);
            if (hasHand) new FigurePainter(pencil, person, outfit, pose, Mood.Of("calm"), Tint.White).DrawHandAlone(side);
        })!;
        // Painted from the same body and room as the whole, so both meet at the elbow.
        PaintedLayer? near = place is not (ArmPlace.OnChest or ArmPlace.OnFace) ? null : sheet.Paint($"forearm {name}", RoomOf(joints), Density, 8, pencil =>
        {
            ArmPainter painter = PainterOf(pencil, body);
            painter.DrawForearmAlone();
            new FigurePainter(pencil, person, outfit, pose, Mood.Of("calm"), Tint.White).DrawHandAlone(side);
        });
        return new ArmLayers.Arm(side, sets, joints, place, whole, near);
    }

    /// <summary>A fist rests on the waist, however slim that is.</summary>
    private ArmPose OnWaist(ArmPose arm)
    {
        const float Fist = 8.5f;
        // A line with "waist" must also give a target, or this throws; only its height is kept.
        Vector2 wrist = arm.Target!.Value;
        // Measured from the middle. If width and looseness come to 30, the wrist on side -1 goes
        // to x = -38.5.
        float waist = new Body(person.Build, stance).Width(wrist.Y - Body.Neck.Y) + TorsoPainter.Looseness(outfit);
        return arm with { Target = new Vector2(side * (waist + Fist), wrist.Y) };
    }

    private ArmPainter PainterOf(Pencil pencil, Body body) => new(pencil, body, side, outfit, skin);

    private static SKRect RoomOf(Joints arm)
    {
        Vector2 low = Vector2.Min(arm.Root, Vector2.Min(arm.Bend, arm.End)), high = Vector2.Max(arm.Root, Vector2.Max(arm.Bend, arm.End));
        return new SKRect(low.X - Margin, low.Y - Margin, high.X + Margin, high.Y + Margin);
    }
}
