using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Small;

/// <summary>
/// Paints the parts of a small figure: the head of the cards on a body that is drawn smaller, so that everybody's clothes fit. From the front
/// it looks a little to the left, from behind to the right. All is in units of a head, whose middle is the origin.
/// </summary>
internal sealed class SmallPainter
{
    /// <summary>How much smaller than the head a body is drawn.</summary>
    public static readonly Vector2 Shrink = new(0.6f, 0.5f);

    /// <summary>The place of the neck, below the middle of the head.</summary>
    public static readonly Vector2 Neck = new(3, 41);

    private const float Turn = 25;

    /// <summary>Small pictures need strong outlines, and a body that is drawn at half its size loses half of them.</summary>
    private const float HeadWeight = 1.5f, BodyWeight = 2.5f;

    /// <summary>No hair ends higher, or from behind a large head would sit on a long thin neck.</summary>
    private const float LowestNape = 35;

    /// <summary>Arms and legs hang from the same joints for everybody.</summary>
    private static readonly Build Common = new() { Shoulders = 38, Ribs = 33, Waist = 27, Hips = 35, Neck = 12, Legs = 0.76f };

    private readonly Traits person;
    private readonly Outfit outfit;
    private readonly HairTraits hair;

    public SmallPainter(Traits person)
    {
        this.person = person;
        outfit = person.Outfits["day"];
        hair = person.Hair;
    }

    private Tint Skin => person.Face.Skin;

    public void DrawHead(SKCanvas canvas, string mood)
    {
        var pencil = new Pencil(canvas, 1, HeadWeight);
        Head head = new(-Turn, 0);
        FacePainter face = Face(pencil, head, mood);
        var locks = new HairPainter(pencil, head, hair);
        var hat = new HatPainter(pencil, head, outfit, face);
        // The hair behind the head goes with it; only what hangs lower lies behind the body.
        canvas.Save();
        canvas.ClipRect(new SKRect(-130, -130, 130, 30));
        hat.DrawBehind();
        locks.DrawBehind();
        canvas.Restore();
        face.DrawSkin();
        pencil.Cast(locks.FrontShape(), face.Contour(), Skin, 1.5f, 4.5f);
        face.DrawFeatures();
        face.DrawBrows(hair.Colour, 1);
        hat.DrawGlasses();
        locks.DrawFront(outfit.Find("hat") is not null);
        face.DrawBrows(hair.Colour, 0.8f);
        hat.Draw();
    }

    /// <summary>What hangs from the head before the body: all but the chin.</summary>
    public void DrawLocks(SKCanvas canvas)
    {
        canvas.ClipRect(new SKRect(-28, 0, 28, 45), SKClipOperation.Difference);
        DrawHead(canvas, "calm");
    }

    /// <summary>What hangs behind the body.</summary>
    public void DrawHairBehind(SKCanvas canvas)
    {
        var pencil = new Pencil(canvas, 1, HeadWeight);
        Head head = new(-Turn, 0);
        new HatPainter(pencil, head, outfit, Face(pencil, head, "calm")).DrawBehind();
        new HairPainter(pencil, head, hair).DrawBehind();
    }

    public void DrawBackOfHead(SKCanvas canvas)
    {
        // It looks the other way, so the neck lies on its other side; what somebody wears on the right is on the right.
        canvas.Translate(2 * Neck.X, 0);
        canvas.Scale(-1, 1);
        var pencil = new Pencil(canvas, -1, HeadWeight);
        Head head = new(-Turn, 0);
        new HairPainter(pencil, head, hair with { Back = MathF.Max(LowestNape, hair.Back) }).DrawFromBehind(outfit.Find("hat") is not null);
        var hat = new HatPainter(pencil, head, outfit.FromBehind(), Face(pencil, head, "calm"));
        hat.DrawBehind();
        hat.Draw();
    }

    /// <summary>What is worn on the back: a hood, a long cape, the ends of a scarf.</summary>
    public void DrawBack(SKCanvas canvas) => OnBody(canvas, pencil => new NeckPainter(pencil, Trunk(-Turn), outfit).DrawBehind());

    public void DrawTorso(SKCanvas canvas) => OnBody(canvas, pencil =>
    {
        Body body = Trunk(-Turn);
        DrawTrunk(pencil, body, outfit);
        new NeckPainter(pencil, body, outfit).Draw();
    });

    public void DrawBackOfTorso(SKCanvas canvas) => OnBody(canvas, pencil =>
    {
        Body body = Trunk(Turn);
        Outfit worn = outfit.FromBehind();
        DrawTrunk(pencil, body, worn);
        // A hood is no part of what one sees from behind, and yet it hangs there.
        new NeckPainter(pencil, body, new Outfit([.. outfit.All("hood", "key"), .. worn.All("cape", "scarf")])).DrawBehind();
        new NeckPainter(pencil, body, worn).Draw();
    });

    public void DrawSkirt(SKCanvas canvas) => OnBody(canvas, pencil =>
        new LegPainter(pencil, BodyOf(person.Build with { Legs = Common.Legs }, -Turn), outfit, Skin).DrawSkirt());

    public void DrawArm(SKCanvas canvas) => OnBody(canvas, pencil =>
    {
        Body body = BodyOf(Common, 0);
        var arm = new ArmPainter(pencil, body, -1, outfit, Skin);
        arm.DrawOutline();
        // There is no trunk yet on which it could throw its shadow.
        arm.Draw(new SKPath(), Skin);
        new HandPainter(pencil, Skin).Draw(HandPainter.Frame(body.LeftArm, body.Pose.Left, -1), HandShape.Relaxed, arm.IsWristBare);
        arm.CoverWrist();
    });

    public void DrawLeg(SKCanvas canvas) => OnBody(canvas, pencil =>
        new LegPainter(pencil, BodyOf(Common, 0), outfit.Without("skirt"), Skin) { Only = -1 }.Draw());

    /// <summary>Shoulder, elbow and wrist as painted; hip, knee and ankle.</summary>
    public static (Joints Arm, Joints Leg) Limbs()
    {
        Body body = BodyOf(Common, 0);
        return (Placed(body.LeftArm), Placed(body.LeftLeg));
    }

    /// <summary>A skirt covers the hips of who wears one.</summary>
    private void DrawTrunk(Pencil pencil, Body body, Outfit worn)
    {
        if (worn.Find("skirt") is null) new LegPainter(pencil, body, worn, Skin).DrawHips();
        new TorsoPainter(pencil, body, worn, Skin).Draw();
    }

    private Body Trunk(float turn) => BodyOf(person.Build with { Shoulders = person.Build.Shoulders * 0.74f, Legs = Common.Legs }, turn);

    private static Joints Placed(Joints joints) => new(OnFigure(joints.Root), OnFigure(joints.Bend), OnFigure(joints.End));

    private static Vector2 OnFigure(Vector2 place) => Neck + (place - Body.Neck) * Shrink;

    private static Body BodyOf(Build build, float turn) => new(build, new Pose
    {
        Turn = turn, Left = ArmPose.Read(new PageLine("left hang 2 1", default)), Right = ArmPose.Read(new PageLine("right hang 2 1", default)),
        LeftLeg = new LegPose(0, 0), RightLeg = new LegPose(0, 0),
    });

    /// <summary>Small people are all a little like children: larger eyes, softer chins.</summary>
    private FacePainter Face(Pencil pencil, Head head, string mood)
    {
        FaceTraits own = person.Face;
        FaceTraits traits = own with
        {
            Grown = own.Grown * 0.4f, EyeSize = MathF.Min(1.16f, own.EyeSize * 1.16f), EyeOpenness = MathF.Max(0.92f, own.EyeOpenness),
            Chin = -2.5f, Jaw = 1.06f, NoseSize = 0.85f, MouthWidth = own.MouthWidth * 1.1f,
        };
        return new FacePainter(pencil, head, traits, Mood.Of(mood), Tint.White);
    }

    private static void OnBody(SKCanvas canvas, Action<Pencil> draw)
    {
        canvas.Translate(Neck.X, Neck.Y);
        canvas.Scale(Shrink.X, Shrink.Y);
        canvas.Translate(-Body.Neck.X, -Body.Neck.Y);
        draw(new Pencil(canvas, 1, BodyWeight));
    }
}
