namespace Velmo.Content.Drawing;

internal sealed partial class FigurePainter
{
    /// <summary>One hand with its cuff and whatever it holds.</summary>
    public void DrawHandAlone(int side) => DrawHand(side, new ArmPainter(pencil, body, side, outfit, person.Face.Skin), new PropPainter(pencil));
}
