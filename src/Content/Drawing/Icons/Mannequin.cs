/*
 * Draws an outfit on a body with hanging arms, without calling for head or hands. All painters
 * share one Body, and their order makes the layers: back of the neck, legs, arm outlines, trunk,
 * arms, front of the neck.
 */
namespace Velmo.Content.Drawing;

/// <summary>Shows clothes on a doll.</summary>
internal static class Mannequin
{
    private static readonly Tint Linen = Tint.Of("#e9dfe6");

    /// <summary>Clothes as they are worn, in a figure's own space.</summary>
    public static void DrawClothes(Pencil pencil, Build build, Outfit outfit)
    {
        var body = new Body(build, Pose.Read(
            [new PageLine("body turn 6", default), new PageLine("left hang 20 8", default), new PageLine("right hang 20 8", default)]));
        var neck = new NeckPainter(pencil, body, outfit);
        var torso = new TorsoPainter(pencil, body, outfit, Linen);
        ArmPainter left = new(pencil, body, -1, outfit, Linen), right = new(pencil, body, 1, outfit, Linen);
        neck.DrawBehind();
        if (outfit.Find("trousers", "skirt") is not null) new LegPainter(pencil, body, outfit, Linen).Draw();
        left.DrawOutline();
        right.DrawOutline();
        torso.Draw();
        // The jacket goes before the top because it is worn over it; without either, the arms get
        // the doll's linen.
        Tint cloth = (outfit.Find("jacket") ?? outfit.Find("top"))?.Main ?? Linen;
        left.Draw(torso.Silhouette(), cloth);
        right.Draw(torso.Silhouette(), cloth);
        neck.Draw();
    }
}
