using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Shows a person's stage clothes on a doll without a face.</summary>
internal static class Mannequin
{
    private static readonly Tint Linen = Tint.Of("#e9dfe6");

    /// <summary>Hair and what is worn on it.</summary>
    public static void DrawHead(SKCanvas canvas, int id, float size)
    {
        Traits person = TraitsReader.All[id];
        Outfit outfit = person.Outfits["stage"];
        var head = new Head(14, 3);
        var pencil = new Pencil(canvas, 1);
        var face = new FacePainter(
            pencil, head, person.Face with { Skin = Linen, HasFreckles = false, HasMole = false, HasPlaster = false }, Mood.Of("calm"),
            default);
        var hair = new HairPainter(pencil, head, person.Hair);
        var hat = new HatPainter(pencil, head, outfit, face);
        SKPath frame = Shape.Box(0, 0, size, size, size / 5);
        pencil.Within(frame, () =>
        {
            // High hair and tall hats need more room above.
            float scale = size / (
                outfit.Find("hat") is not null || person.Hair.Extras.Any(
                    extra => extra.Key is "bun" or "puff" or "halo" or "tail") ? 172 : 136);
            canvas.Translate(size / 2, size - 56 * scale);
            canvas.Scale(scale);
            hat.DrawBehind();
            hair.DrawBehind();
            face.DrawSkin();
            pencil.Cast(hair.FrontShape(), face.Contour(), Linen, 1.5f, 4.5f);
            hair.DrawFront(isCovered: outfit.Find("hat") is not null);
            hat.Draw();
        });
    }

    /// <summary>All that is worn below the head, down to the knees.</summary>
    public static void DrawBody(SKCanvas canvas, int id, float size)
    {
        Traits person = TraitsReader.All[id];
        var pencil = new Pencil(canvas, 1);
        pencil.Within(Shape.Box(0, 0, size, size, size / 5), () =>
        {
            const float Top = 40, Tall = 178;
            canvas.Scale(size / Tall);
            canvas.Translate(Tall / 2, -Top);
            DrawClothes(pencil, person.Build, person.Outfits["stage"]);
        });
    }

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
        Tint cloth = (outfit.Find("jacket") ?? outfit.Find("top"))?.Main ?? Linen;
        left.Draw(torso.Silhouette(), cloth);
        right.Draw(torso.Silhouette(), cloth);
        neck.Draw();
    }
}
