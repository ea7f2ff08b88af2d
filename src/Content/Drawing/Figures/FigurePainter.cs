using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>
/// Draws a whole person. A head, skull to chin, is 100 units; its middle is the origin, and y points down.
/// </summary>
internal sealed partial class FigurePainter
{
    private readonly Pencil pencil;
    private readonly Traits person;
    private readonly Outfit outfit;
    private readonly Body body;
    private readonly Head head;
    private readonly FacePainter face;
    private readonly HairPainter hair;
    private readonly HatPainter hat;
    private readonly Pose pose;

    /// <param name="glow">The colour of the place's light, seen in the eyes.</param>
    public FigurePainter(Pencil pencil, Traits person, Outfit outfit, Pose pose, Mood mood, Tint glow)
    {
        // Whoever sits in a skirt keeps the knees together under it; the feet swing to where the body does not lean.
        if (pose.Trunk < 1 && outfit.Find("skirt") is not null) pose = pose with
        {
            LeftLeg = new LegPose(0, 2 * pose.Lean, pose.LeftLeg.Near), RightLeg = new LegPose(4, -2 * pose.Lean, pose.RightLeg.Near),
        };
        (this.pencil, this.person, this.outfit, this.pose) = (pencil, person, outfit, pose);
        body = new Body(person.Build, pose);
        head = new Head(pose.HeadTurn, pose.HeadTilt, pose.Wind, pose.Gaze, pose.HeadNod, person.Face.Grown);
        face = new FacePainter(pencil, head, person.Face, mood, glow);
        hair = new HairPainter(pencil, head, person.Hair);
        hat = new HatPainter(pencil, head, outfit, face);
    }

    public FigureMarks Marks()
    {
        Vector2 eyes = head.Matrix.MapPoint((face.Eye(-1) + face.Eye(1)) / 2), middle = head.Matrix.MapPoint(new SKPoint(0, 0));
        Vector2[] ends = [
            body.LeftArm.End, body.RightArm.End, body.LeftArm.Bend, body.RightArm.Bend, body.LeftLeg.End, body.RightLeg.End, middle];
        var joints = new SKRect(ends.Min(end => end.X), ends.Min(end => end.Y), ends.Max(end => end.X), ends.Max(end => end.Y));
        return new FigureMarks(
            middle, eyes, body.LeftArm.End, body.RightArm.End, Grip(-1), Grip(1), body.At(0, 90), body.At(0, 146),
            Ground(), joints);
    }

    /// <summary>Between both feet, or under the one that carries.</summary>
    private Vector2 Ground()
    {
        Vector2 left = body.LeftLeg.End, right = body.RightLeg.End;
        float share = Math.Clamp(0.5f + (right.Y - left.Y) / 60, 0, 1);
        return new Vector2(float.Lerp(left.X, right.X, share), MathF.Max(left.Y, right.Y) + 20);
    }

    public void Draw()
    {
        if (pose.IsFromBehind)
        {
            DrawFromBehind();
            return;
        }
        Tint skin = person.Face.Skin;
        var neck = new NeckPainter(pencil, body, outfit);
        var torso = new TorsoPainter(pencil, body, outfit, skin);
        ArmPainter left = new(pencil, body, -1, outfit, skin), right = new(pencil, body, 1, outfit, skin);
        var props = new PropPainter(pencil);

        OnHead(() =>
        {
            hat.DrawBehind();
            hair.DrawBehind();
        });
        neck.DrawBehind();
        new LegPainter(pencil, body, outfit, skin).Draw();
        SKPath trunk = torso.Silhouette();
        Tint cloth = (outfit.Find("jacket") ?? outfit.Find("top"))?.Main ?? skin;
        // The arm beyond a turned trunk begins behind it.
        if (body.IsFar(-1)) left.Draw(new SKPath(), cloth);
        else left.DrawOutline();
        if (body.IsFar(1)) right.Draw(new SKPath(), cloth);
        else right.DrawOutline();
        torso.Draw();

        // An arm before the chest lies over bow and collar, any other under them; a cape covers both.
        bool isLeftOver = CrossesChest(-1), isRightOver = CrossesChest(1);
        if (!isLeftOver) DrawArm(-1);
        if (!isRightOver) DrawArm(1);
        neck.Draw();
        if (isLeftOver) DrawArm(-1);
        if (isRightOver) DrawArm(1);
        if (pose.Between is { } thing)
        {
            new PairPropPainter(pencil, props).Draw(thing, Grip(-1), Grip(1), person.Colour);
            if (PairPropPainter.LiesUnderArm(thing)) (Grip(-1).Y > Grip(1).Y ? left : right).DrawForearm(above: 24);
        }
        foreach (int side in new[] { -1, 1 })
        {
            if (!Arm(side).IsOnTop) DrawHand(side, side < 0 ? left : right, props);
        }

        OnHead(DrawHead);

        if (pose.Left.IsOnTop) Lift(left, -1, props);
        if (pose.Right.IsOnTop) Lift(right, 1, props);

        void DrawArm(int side)
        {
            ArmPainter arm = side < 0 ? left : right;
            if (!body.IsFar(side)) arm.Draw(trunk, cloth);
            else if (CrossesChest(side)) arm.DrawForearm();
        }
    }

    private void DrawHead()
    {
        face.DrawSkin();
        // The fringe's shadow lies on the brow.
        pencil.Cast(hair.FrontShape(), face.Contour(), person.Face.Skin, 1.5f, 4.5f);
        face.DrawFeatures();
        face.DrawBrows(person.Hair.Colour, 1);
        hat.DrawGlasses();
        hair.DrawFront(isCovered: outfit.Find("hat") is not null);
        face.DrawBrows(person.Hair.Colour, 0.8f);
        hat.Draw();
    }

    private ArmPose Arm(int side) => side < 0 ? pose.Left : pose.Right;

    private bool CrossesChest(int side)
    {
        Joints arm = side < 0 ? body.LeftArm : body.RightArm;
        return outfit.Find("cape") is null && arm.End.X * side < 34 && arm.End.Y < 150;
    }

    /// <summary>The middle of what a hand holds, or would hold.</summary>
    private Vector2 Grip(int side) => HandFrame(side).MapPoint(new SKPoint(0, (HoldOf(side)?.Reach ?? 10.6f) / 1.06f));

    private SKMatrix HandFrame(int side) => HandPainter.Frame(side < 0 ? body.LeftArm : body.RightArm, Arm(side), side);

    private Hold? HoldOf(int side)
    {
        if (Arm(side).Holds is { } thing) return Hold.Of(thing);
        return pose.Between is { } both ? Hold.Between(both, isHigher: body.LeftArm.End.Y < body.RightArm.End.Y == side < 0) : null;
    }

    private void Lift(ArmPainter arm, int side, PropPainter props)
    {
        arm.DrawForearm();
        DrawHand(side, arm, props);
    }

    private void DrawHand(int side, ArmPainter painter, PropPainter props)
    {
        if (HoldOf(side) is { } hold)
        {
            DrawHolding(side, painter, props, hold);
            return;
        }
        // A bare forearm comes before the thing that both hands hold, as its hand does.
        if (pose.Between is not null && painter.IsWristBare) painter.DrawForearm();
        new HandPainter(pencil, person.Face.Skin).Draw(HandFrame(side), Arm(side).Hand, painter.IsWristBare);
        painter.CoverWrist();
    }

    /// <summary>Thumb, thing, wrist, fingers: in this order it lies in the hand and never on it.</summary>
    private void DrawHolding(int side, ArmPainter painter, PropPainter props, Hold hold)
    {
        ArmPose arm = Arm(side);
        Vector2 grip = Grip(side), wrist = (side < 0 ? body.LeftArm : body.RightArm).End;
        float slant = pose.Between is "pole" or "guitar" ? PairPropPainter.SlantOf(Grip(-1), Grip(1)) : arm.HoldsAt;
        SKMatrix frame = GripPainter.Frame(grip, slant, hold, wrist);
        var hand = new GripPainter(pencil, person.Face.Skin);
        // What hangs from the hand hangs before the forearm; a rod ends behind it.
        if (hold.Hangs) DrawWhole();
        else hand.DrawThumb(frame, hold);
        // Trumpets and spyglasses point where their owner looks.
        if (arm.Holds is { } thing) props.Draw(thing, grip, arm.HoldsAt, thing is "trumpet" or "spyglass" ? head.Side : side, person.Colour);
        if (hold.Hangs) hand.DrawFingers(frame, hold, wrist);
        else DrawWhole();

        void DrawWhole()
        {
            painter.DrawForearm();
            hand.Draw(frame, hold, wrist, painter.IsWristBare);
            painter.CoverWrist();
        }
    }

    private void OnHead(Action draw)
    {
        pencil.Canvas.Save();
        SKMatrix matrix = head.Matrix;
        pencil.Canvas.Concat(in matrix);
        draw();
        pencil.Canvas.Restore();
    }
}
