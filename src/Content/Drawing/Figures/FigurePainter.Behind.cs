using SkiaSharp;

namespace Velmo.Content.Drawing;

internal sealed partial class FigurePainter
{
    /// <summary>The back of a person, whose hair falls over it. A head that is turned shows its face over the shoulder.</summary>
    private void DrawFromBehind()
    {
        Tint skin = person.Face.Skin;
        Outfit closed = outfit.FromBehind();
        var torso = new TorsoPainter(pencil, body, closed, skin);
        ArmPainter left = new(pencil, body, -1, closed, skin), right = new(pencil, body, 1, closed, skin);
        var props = new PropPainter(pencil);

        new LegPainter(pencil, body, closed, skin).Draw();
        left.DrawOutline();
        right.DrawOutline();
        torso.Draw();
        SKPath trunk = torso.Silhouette();
        Tint cloth = (closed.Find("jacket") ?? closed.Find("top"))?.Main ?? skin;
        left.Draw(trunk, cloth);
        right.Draw(trunk, cloth);
        new NeckPainter(pencil, body, outfit).DrawOnBack();
        foreach (int side in new[] { -1, 1 }) DrawHand(side, side < 0 ? left : right, props);

        OnHead(() =>
        {
            if (MathF.Abs(pose.HeadTurn) < 20)
            {
                // Seen from there, the head sits lower on the neck.
                pencil.Canvas.Translate(0, 16);
                hair.DrawFromBehind();
                new HatPainter(pencil, head, outfit.Without("glasses", "goggles", "pin", "earrings"), face).DrawFromBehind();
                return;
            }
            hat.DrawBehind();
            hair.DrawBehind();
            DrawHead();
        });
    }
}
