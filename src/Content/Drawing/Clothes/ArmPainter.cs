using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws an arm with its sleeve, cuff and bands.</summary>
internal sealed partial class ArmPainter
{
    /// <summary>Where a bare arm ends: a little beyond the wrist, so that the hand grows out of it.</summary>
    private const float IntoPalm = 2.08f;

    private readonly Pencil pencil;
    private readonly Joints arm;
    private readonly ArmShape shape;
    private readonly Tint skin;
    private readonly PageLine? sleeve;
    private readonly SKPath bare;
    private readonly SKPath? cloth;
    private readonly float until;
    private readonly float thick;
    private readonly float loose;
    private readonly bool hasArmhole;

    /// <param name="side">−1 for the arm on the viewer's left.</param>
    public ArmPainter(Pencil pencil, Body body, int side, Outfit outfit, Tint skin)
    {
        Joints arm = side < 0 ? body.LeftArm : body.RightArm;
        this.pencil = pencil;
        this.arm = arm;
        this.skin = skin;
        shape = new ArmShape(body, side);
        sleeve = outfit.Find("sleeves");
        until = sleeve switch
        {
            null => 0,
            _ when sleeve.Has("short") => 0.62f,
            _ when sleeve.Has("puff") => 0.6f,
            _ when sleeve.Has("rolled") => 1.32f,
            _ => 1.93f,
        };
        // Under a sleeve the arm begins below the shoulder, or its line would show around the cloth.
        bare = until > 1 ? Forearm : shape.Outline(9.9f, 7, 4.7f, from: sleeve is null ? 0 : 0.3f, until: IntoPalm);
        thick = sleeve?.Number("loose", 0) ?? 0;
        if (sleeve is null) return;
        Tint trunk = (outfit.Find("jacket") ?? outfit.Find("top"))?.Main ?? skin;
        hasArmhole = trunk != sleeve.Main && (arm.Bend.X - arm.Root.X) * side > -12;
        loose = TorsoPainter.Looseness(outfit);
        SKPath whole = shape.Outline(Shoulder, Elbow, Wrist, loose, until: until);
        if (sleeve.Has("puff")) whole = shape.IsLifted ? Shape.Union(Puff(), whole) : Puff();
        cloth = whole;
        if (!hasArmhole) return;
        // A sleeve of another colour comes out of the armhole of what is worn over it. A forearm before the chest lies over both.
        SKPath vest = shape.Vest(Shoulder, loose).Op(Shape.Tube(arm.Bend, arm.Below(1.1f), Elbow + 1, Wrist + 1), SKPathOp.Difference);
        cloth = whole.Op(vest, SKPathOp.Difference);
        bare = bare.Op(vest, SKPathOp.Difference);
    }

    public bool IsWristBare => until < 1.9f;

    private SKPath Forearm => Shape.Tube(arm.Bend, arm.Below(IntoPalm - 1), 7, 4.7f, isCut: true);

    private Tint Cloth => sleeve!.Main;

    private float Shoulder => 12.4f + thick * 0.6f;

    private float Elbow => 10.4f + thick;

    private float Wrist => (sleeve!.Has("wide") ? 16 : 8.8f) + thick;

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
        // A lifted upper arm stands off the trunk.
        SKPath near = shape.IsLifted ? whole.Op(shape.Half(isForearm: true), SKPathOp.Intersect) : whole;
        pencil.CastBeyond(arm.Root, 30, near, trunk, trunkTint, 3, 5);
        if (IsWristBare) FadedOutline(skin.Line, bare);
        if (cloth is not null) FadedOutline(Cloth.Line, cloth);
        DrawBare();
        if (cloth is null) return;
        // One shade runs along the side and on below a lifted arm.
        SKPath joined = shape.IsLifted && !hasArmhole
            ? Shape.Union(cloth, trunk.Op(Shape.Oval(arm.Root.X, arm.Root.Y, 54, 54), SKPathOp.Intersect))
            : cloth;
        DrawSleeve(cloth, joined);
        if (shape.IsLifted) pencil.Brush(FoldColour, 2.2f, Taper.End, shape.ArmpitFold(Shoulder, loose));
        // Folded up, a bare forearm comes before the short sleeve.
        if (until <= 1 && arm.Angle > 90) DrawForearm();
    }

    /// <summary>The forearm alone, once more over a head that it is lifted to.</summary>
    /// <param name="above">How much of the upper arm comes with it.</param>
    public void DrawForearm(float above = 0)
    {
        SKCanvas canvas = pencil.Canvas;
        canvas.SaveLayer();
        if (IsWristBare) pencil.Part(Forearm, skin, 4);
        if (until > 1)
        {
            pencil.Outline(Cloth.Line, cloth!);
            DrawSleeve(cloth!, cloth!);
        }
        // The upper arm is taken away at the end: a clip before would leave a dark seam of half covered lines.
        using var clear = new SKPaint { BlendMode = SKBlendMode.DstOut, IsAntialias = true };
        Vector2 up = Vector2.Normalize(arm.Root - arm.Bend) * above;
        canvas.DrawPath(shape.Half(isForearm: false).Moved(up.X, up.Y), clear);
        canvas.Restore();
    }

    /// <summary>A long sleeve's cuff lies over the wrist, so it comes after the hand.</summary>
    public void CoverWrist()
    {
        if (!IsWristBare) DrawCuff();
    }

    private void DrawBare()
    {
        if (!IsWristBare) return;
        pencil.Tone(bare, skin, 4);
        if (cloth is null) pencil.Within(bare, () => MeltShoulder(skin));
    }

    /// <summary>No shade parts the shoulder from the trunk.</summary>
    private void MeltShoulder(Tint colour) => pencil.Fill(
        Shape.Oval(arm.Root.X, arm.Root.Y, 30, 30),
        SKShader.CreateRadialGradient(arm.Root, 30, [colour, colour, colour.Fade(0)], [0, 0.55f, 1], SKShaderTileMode.Clamp));

    /// <param name="lit">What gets light and shade as one with the sleeve.</param>
    private void DrawSleeve(SKPath outline, SKPath lit)
    {
        if (IsWristBare) pencil.Cast(outline, bare, skin, 0, 3);
        if (IsWristBare) FadedOutline(Cloth.Line, outline);
        pencil.Within(outline, () =>
        {
            pencil.Tone(lit, Cloth, 5);
            if (!hasArmhole && !shape.IsLifted) MeltShoulder(Cloth);
            DrawPattern();
            DrawFolds();
        });
        DrawCuff();
    }

    private void DrawCuff()
    {
        float width = Wrist + 0.4f;
        if (sleeve!.Colour("cuff") is not { } cuff) return;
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

    private Vector2 On(float t) => t <= 1 ? Vector2.Lerp(arm.Root, arm.Bend, t) : arm.Below(t - 1);

    private Vector2 Side(float t)
    {
        Vector2 way = t <= 1 ? Vector2.Normalize(arm.Bend - arm.Root) : arm.EndWay;
        return new Vector2(-way.Y, way.X);
    }

    /// <summary>An outline that fades in from the shoulder on, where arm and trunk are one.</summary>
    private void FadedOutline(SKColor line, SKPath outline)
    {
        if (hasArmhole)
        {
            pencil.Outline(line, outline);
            return;
        }
        pencil.Canvas.SaveLayer();
        pencil.Outline(line, outline);
        float reach = shape.IsLifted ? 56 : 34;
        using var fade = new SKPaint
        {
            BlendMode = SKBlendMode.DstOut,
            Shader = SKShader.CreateRadialGradient(
                arm.Root, reach, [SKColors.Black, SKColors.Black, SKColors.Transparent], [0, shape.IsLifted ? 0.85f : 0.52f, 1], SKShaderTileMode.Clamp),
        };
        pencil.Canvas.DrawPath(shape.Half(isForearm: false), fade);
        pencil.Canvas.Restore();
    }
}
