using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws an arm with its sleeve, cuff and bands.</summary>
internal sealed partial class ArmPainter
{
    private readonly Pencil pencil;
    private readonly Joints arm;
    private readonly Tint skin;
    private readonly PageLine? sleeve;
    private readonly SKPath bare;
    private readonly SKPath? cloth;
    private readonly float until;
    private readonly float thick;
    private readonly bool hasArmhole;

    /// <param name="side">−1 for the arm on the viewer's left.</param>
    public ArmPainter(Pencil pencil, Body body, int side, Outfit outfit, Tint skin)
    {
        Joints arm = side < 0 ? body.LeftArm : body.RightArm;
        this.pencil = pencil;
        this.arm = arm;
        this.skin = skin;
        sleeve = outfit.Find("sleeves");
        // Under a sleeve the arm begins below the shoulder, or its line would show around the cloth.
        bare = Limb.Outline(sleeve is null ? arm : arm with { Root = Vector2.Lerp(arm.Root, arm.Bend, 0.3f) }, 9.9f, 6.9f, 4.7f);
        until = sleeve switch
        {
            null => 0,
            _ when sleeve.Has("short") => 0.62f,
            _ when sleeve.Has("puff") => 0.6f,
            _ when sleeve.Has("rolled") => 1.32f,
            _ => 1.93f,
        };
        thick = sleeve?.Number("loose", 0) ?? 0;
        if (sleeve is null) return;
        bool isWide = sleeve.Has("wide");
        Tint trunk = (outfit.Find("jacket") ?? outfit.Find("top"))?.Main ?? skin;
        float shoulder = body.Build.Shoulders;
        hasArmhole = trunk != sleeve.Main && (arm.Bend.X - arm.Root.X) * side > -12;
        SKPath whole = sleeve.Has("puff") ? Puff() : Limb.Outline(
            arm, 11.6f + thick * 0.5f, 11 + thick, isWide ? 16 + thick : 9.6f + thick, until);
        // A sleeve of another colour comes out of the armhole of what is worn over it.
        SKPath vest = Shape.Pieces(
            [
                body.At(side * (shoulder - 9), -8), body.At(side * (shoulder - 12), 12), body.At(side * (shoulder - 13), 26),
                body.At(side * (shoulder - 19), 40), body.At(side * (shoulder - 34), 52)],
            [body.At(0, 52), body.At(0, -8)]);
        cloth = hasArmhole ? whole.Op(vest, SKPathOp.Difference) : whole;
        if (hasArmhole) bare = bare.Op(vest, SKPathOp.Difference);
    }

    private Tint Cloth => sleeve!.Main;

    /// <summary>Drawn before the trunk, so that arm and shoulder get one silhouette.</summary>
    public void DrawOutline()
    {
        pencil.Outline(skin.Line, bare);
        if (cloth is not null) pencil.Outline(Cloth.Line, cloth);
    }

    /// <param name="trunk">What the arm throws its shadow on.</param>
    public void Draw(SKPath trunk, Tint trunkTint)
    {
        SKPath whole = cloth is null ? bare : Shape.Union(bare, cloth);
        pencil.CastBeyond(arm.Root, 30, whole, trunk, trunkTint, 3, 5);
        FadedOutline(cloth is null ? skin.Line : Cloth.Line, whole);
        DrawBare();
        if (cloth is not null) DrawSleeve(cloth);
    }

    /// <summary>The forearm alone, once more over a head that it is lifted to.</summary>
    public void DrawForearm()
    {
        Vector2 way = arm.EndWay, side = new Vector2(-way.Y, way.X) * (20 + thick), from = arm.Below(0.22f), to = arm.End + way * 30;
        SKCanvas canvas = pencil.Canvas;
        canvas.SaveLayer();
        if (cloth is null || until < 1.9f) pencil.Outline(skin.Line, bare);
        if (cloth is not null && until > 1) pencil.Outline(Cloth.Line, cloth);
        DrawBare();
        if (cloth is not null) DrawSleeve(cloth);
        // The upper arm is taken away at the end: a clip before would leave a dark seam of half covered lines.
        using var clear = new SKPaint { BlendMode = SKBlendMode.DstOut, IsAntialias = true };
        SKPath forearm = Shape.Polygon(from + side, to + side, to - side, from - side);
        canvas.DrawPath(Shape.Box(-500, -500, 1000, 1000).Op(forearm, SKPathOp.Difference), clear);
        canvas.Restore();
    }

    /// <summary>A long sleeve's cuff lies over the wrist, so it comes after the hand.</summary>
    public void CoverWrist()
    {
        if (cloth is not null && until > 1.9f) DrawCuff();
    }

    private void DrawBare()
    {
        if (until >= 1.9f) return;
        pencil.Tone(bare, skin, 4);
        if (cloth is null) pencil.Within(bare, () => MeltShoulder(skin));
    }

    /// <summary>No shade parts the shoulder from the trunk.</summary>
    private void MeltShoulder(Tint colour) => pencil.Fill(
        Shape.Oval(arm.Root.X, arm.Root.Y, 30, 30),
        SKShader.CreateRadialGradient(arm.Root, 30, [colour, colour, colour.Fade(0)], [0, 0.55f, 1], SKShaderTileMode.Clamp));

    private void DrawSleeve(SKPath shape)
    {
        if (until < 1.9f) pencil.Cast(shape, bare, skin, 0, 3);
        if (until < 1.9f) FadedOutline(Cloth.Line, shape);
        pencil.Tone(shape, Cloth, 5);
        pencil.Within(shape, () =>
        {
            if (!hasArmhole) MeltShoulder(Cloth);
            DrawPattern();
            if (sleeve!.Colour("band") is { } band)
            {
                Around(0.52f, 0.66f, band, 15 + thick);
                Around(0.7f, 0.74f, band.Light, 15 + thick);
            }
            DrawFolds();
        });
        DrawCuff();
    }

    private void DrawCuff()
    {
        float width = sleeve!.Has("wide") ? 16 + thick : 9.6f + thick;
        if (sleeve.Colour("cuff") is not { } cuff) return;
        (Vector2 from, Vector2 to) = until <= 1 ? (On(until - 0.09f), On(until + 0.03f)) : (
            arm.Below(until - 1.17f), arm.Below(until - 0.98f));
        if (until <= 1) width = 12.4f + thick;
        if (until is > 1 and < 1.5f) width = 11.2f + thick;
        SKPath band = Limb.Band(from, to, width + 0.8f, width + 0.4f);
        pencil.Part(band, cuff, 3);
    }

    private SKPath Puff()
    {
        Vector2 middle = On(0.3f), way = Vector2.Normalize(arm.Bend - arm.Root), side = new(-way.Y, way.X);
        return Shape.Blob(
            arm.Root - way * 11, middle + side * 18 - way * 9, middle + side * 18.5f + way * 6, On(until) + side * 11.5f,
            On(until) - side * 11.5f, middle - side * 18.5f + way * 6, middle - side * 18 - way * 9);
    }

    private void Around(float from, float to, Tint colour, float width) => pencil.Tone(
        Limb.Band(On(from), On(to), width, width), colour, 3);

    private Vector2 On(float t) => t <= 1 ? Vector2.Lerp(arm.Root, arm.Bend, t) : arm.Below(t - 1);

    private Vector2 Side(float t)
    {
        Vector2 way = t <= 1 ? Vector2.Normalize(arm.Bend - arm.Root) : arm.EndWay;
        return new Vector2(-way.Y, way.X);
    }

    /// <summary>An outline that fades in from the shoulder on, where arm and trunk are one.</summary>
    private void FadedOutline(SKColor line, SKPath shape)
    {
        if (hasArmhole)
        {
            pencil.Outline(line, shape);
            return;
        }
        pencil.Canvas.SaveLayer();
        pencil.Outline(line, shape);
        using var fade = new SKPaint
        {
            BlendMode = SKBlendMode.DstOut,
            Shader = SKShader.CreateRadialGradient(
                arm.Root, 34, [SKColors.Black, SKColors.Black, SKColors.Transparent], [0, 0.52f, 1], SKShaderTileMode.Clamp),
        };
        pencil.Canvas.DrawPaint(fade);
        pencil.Canvas.Restore();
    }
}
