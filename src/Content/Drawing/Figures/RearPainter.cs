/*
 * Paints a back view in layers, each over the last: arm outlines, trunk, arms, hands, cuffs, hair,
 * hood and headgear. The painters share one Body and one Head made from the pose, so that their
 * parts meet. The clothes are set here in the person's colour and don't come from the person's
 * outfits.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws a sitting person from behind, down to the hips.</summary>
internal sealed class RearPainter(Pencil pencil, Traits person, Pose pose)
{
    public void Draw()
    {
        Tint skin = person.Face.Skin;
        // Neither buttons nor collars show from behind.
        var outfit = new Outfit(
        [
            new PageLine("jacket voice open 0 hem 132 loose 15 flare 3 stripe voice-pale", person.Colour),
            new PageLine("sleeves voice loose 5 cuff voice-pale", person.Colour),
            new PageLine("hood voice cord voice", person.Colour),
            new PageLine("headphones #ffffff pads voice-dark", person.Colour),
        ]);
        var body = new Body(person.Build, pose);
        var head = new Head(pose.HeadTurn, pose.HeadTilt, pose.Wind);
        var torso = new TorsoPainter(pencil, body, outfit, skin);
        ArmPainter left = new(pencil, body, -1, outfit, skin), right = new(pencil, body, 1, outfit, skin);

        left.DrawOutline();
        right.DrawOutline();
        torso.Draw();
        left.Draw(torso.Silhouette(), person.Colour);
        right.Draw(torso.Silhouette(), person.Colour);
        var hands = new HandPainter(pencil, skin);
        // The side's sign is the reverse of the one that the arm painter got: 1 for the left hand
        // here, -1 there.
        hands.Draw(HandPainter.Frame(body.LeftArm, pose.Left, 1), pose.Left.Hand, left.IsWristBare);
        hands.Draw(HandPainter.Frame(body.RightArm, pose.Right, -1), pose.Right.Hand, right.IsWristBare);
        // Follows the hands, so that the cuff lies over the end of the hand.
        left.CoverWrist();
        right.CoverWrist();

        // This matrix is applied twice, with a restore between, because the hood belongs to the
        // body's space but must lie over the hair and under the headgear.
        SKMatrix matrix = head.Matrix;
        pencil.Canvas.Save();
        pencil.Canvas.Concat(in matrix);
        new HairPainter(pencil, head, person.Hair).DrawFromBehind();
        pencil.Canvas.Restore();
        DrawHood(body);
        pencil.Canvas.Save();
        pencil.Canvas.Concat(in matrix);
        new HatPainter(pencil, head, outfit, new FacePainter(pencil, head, person.Face, Mood.Of("calm"), default)).Draw();
        pencil.Canvas.Restore();
    }

    /// <summary>It lies on the back and hides the neck and the ends of the hair.</summary>
    private void DrawHood(Body body)
    {
        // A neck of 12.5 gives 34.5 to either side.
        float width = person.Build.Neck + 22;
        SKPath hood = Shape.Blob(
            body.At(-width, 9), body.At(-width + 7, -13), body.At(0, -14), body.At(width - 7, -13), body.At(width, 9), body.At(18, 33),
            body.At(0, 38), body.At(-18, 33));
        pencil.Part(hood, person.Colour, 6);
        pencil.Brush(person.Colour.Line.Fade(0.5f), 2, Taper.Both, body.At(-width + 6, 9), body.At(0, 24), body.At(width - 6, 9));
    }
}
