using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Living;

/// <summary>Hair, hat, ears, face and all that lies on it. Places and depths are in the head's own frame.</summary>
internal sealed class HeadLayers
{
    /// <summary>Pixels a unit: eyes are looked at most.</summary>
    private const float Density = 4.4f, SoftDensity = 3.2f, FineDensity = 8;

    /// <summary>What ends further below the middle of the head swings in three strands.</summary>
    private const float LongHair = 50;

    private static readonly SKRect Room = new(-130, -125, 130, 230), FaceRoom = new(-50, -48, 50, 56);

    private readonly Traits person;
    private readonly PullBook pulls;
    private readonly Posture posture;
    private readonly EyeLayers eyes;
    private readonly MouthLayers mouth;
    private readonly PaintedLayer? hatBehind, glasses, hat, fringeShadow;
    private readonly PaintedLayer?[] hairBehind;
    private readonly PaintedLayer face, blush, nose, hairFront;
    private readonly PaintedLayer[] ears, brows, browsOnHair;

    public HeadLayers(LayerSheet sheet, Traits person, Outfit outfit, PullBook pulls, Posture posture)
    {
        (this.person, this.pulls, this.posture) = (person, pulls, posture);
        var head = new Head(0, 0, grown: person.Face.Grown);
        bool hasHat = outfit.Find("hat") is not null;
        hatBehind = sheet.Paint("hat behind", Room, SoftDensity, 14, pencil => HatOf(pencil).DrawBehind());
        bool isLong = person.Hair.Back > LongHair || person.Hair.Extras.Any(extra => extra.Key == "tail");
        hairBehind = [.. (isLong ? [2, 1, 0] : (int?[])[null]).Select(strand =>
            sheet.Paint($"hair behind {strand}", Room, SoftDensity, 8, pencil => new HairPainter(pencil, head, person.Hair with { Strand = strand }).DrawBehind()))];
        ears = Both("ear", 12, Density, (pencil, side) => FaceOf(pencil).DrawEarAlone(side));
        face = sheet.Paint("face", FaceRoom, Density, 8, pencil => FaceOf(pencil).DrawBareFace())!;
        blush = sheet.Paint("blush", FaceRoom, SoftDensity, 9, pencil => FaceOf(pencil).DrawBlush())!;
        fringeShadow = sheet.Paint("shadow of the fringe", Room, SoftDensity, 9, pencil =>
            pencil.Fill(HairOf(pencil).FrontShape().Moved(-1.5f, 4.5f), person.Face.Skin.Shade), isShadow: true);
        nose = sheet.Paint("nose", FaceRoom, FineDensity, 6, pencil => FaceOf(pencil).DrawNoseAlone())!;
        mouth = new MouthLayers(sheet, person.Face, FaceOf(new Pencil(new SKNoDrawCanvas(1, 1), 1)).Lips, pulls);
        eyes = new EyeLayers(sheet, person.Face, side => FaceOf(new Pencil(new SKNoDrawCanvas(1, 1), 1)).Eye(side), pulls);
        brows = Both("brow", 4, FineDensity, (pencil, side) => FaceOf(pencil).DrawBrowAlone(side, person.Hair.Colour, 1));
        browsOnHair = Both("brow on hair", 4, FineDensity, (pencil, side) => FaceOf(pencil).DrawBrowAlone(side, person.Hair.Colour, 0.6f));
        glasses = sheet.Paint("glasses", FaceRoom, Density, 8, pencil => HatOf(pencil).DrawGlasses());
        hairFront = sheet.Paint("hair", Room, Density, 6.5f, pencil => HairOf(pencil).DrawFront(hasHat))!;
        hat = sheet.Paint("hat", Room, Density, 10, pencil => HatOf(pencil).Draw());

        FacePainter FaceOf(Pencil pencil) => new(pencil, head, person.Face, Mood.Of("calm"), Tint.White);

        HatPainter HatOf(Pencil pencil) => new(pencil, head, outfit, FaceOf(pencil));

        HairPainter HairOf(Pencil pencil) => new(pencil, head, person.Hair);

        PaintedLayer[] Both(string name, float cell, float density, Action<Pencil, int> draw) =>
            [.. ((int[])[-1, 1]).Select(side => sheet.Paint($"{name} {side}", FaceRoom, density, cell, pencil => draw(pencil, side))!)];
    }

    /// <summary>A face is flatter than its skull: measured from how the painter moves its parts on a turned head.</summary>
    public static float FaceDepth(Vector2 at) => (15 + 6 * Posture.Soft((at.Y - 10) / 24)) * (1 - at.X * at.X / 1640);

    public void AddBehind(LayerStack stack)
    {
        Add(stack, hatBehind, _ => -16, _ => 0.2f);
        for (int i = 0; i < hairBehind.Length; i++) Add(
            stack, hairBehind[i], at => -24 * Posture.Soft((at.Y - 4) / 34) - 12 * Posture.Soft((MathF.Abs(at.X) - 42) / 44) - 8 * Posture.Soft((-50 - at.Y) / 40),
            _ => 0, (HangOf(Ask.SwingHairA + i, 1, 0.026f), TailLength));
    }

    public void AddFace(LayerStack stack)
    {
        AddEars(stack);
        int skin = AddSkin(stack);
        int hang = HangOf(Ask.SwingFringe, 0.75f, 0.022f);
        stack.Add(blush, posture.OnHead(blush.Places), posture.OfHead(blush.Places, FaceDepth), pulls.Of(Ask.Blush), skin);
        if (fringeShadow is not null) stack.Add(
            fringeShadow, posture.OnHead(fringeShadow.Places), posture.OfHead(fringeShadow.Places, HairDepth, HairFirmness, (hang, FringeLength)), masks: [skin]);
        Add(stack, nose, _ => 27);
        mouth.Add(stack, posture);
        eyes.Add(stack, posture);
        for (int i = 0; i < brows.Length; i++) AddBrow(stack, brows[i], i * 2 - 1);
        Add(stack, glasses, at => FaceDepth(at) + 5);
        Add(stack, hairFront, HairDepth, HairFirmness, (hang, FringeLength));
        for (int i = 0; i < brows.Length; i++) AddBrow(stack, browsOnHair[i], i * 2 - 1);
        Add(stack, hat, at => 18 * MathF.Sqrt(MathF.Max(0, 1 - at.X * at.X / 3600)), _ => 0);
    }

    private void Add(
        LayerStack stack, PaintedLayer? layer, Func<Vector2, float> depth, Func<Vector2, float>? firmness = null, (int, Func<Vector2, float>)? hang = null)
    {
        if (layer is not null) stack.Add(layer, posture.OnHead(layer.Places), posture.OfHead(layer.Places, depth, firmness, hang));
    }

    /// <summary>The far ear slips behind the cheek; both sink when the face is lifted, for they lie behind the middle.</summary>
    private void AddEars(LayerStack stack)
    {
        for (int i = 0; i < ears.Length; i++)
        {
            int side = i * 2 - 1;
            Vector2[] places = ears[i].Places;
            stack.Add(ears[i], posture.OnHead(places),
            [
                posture.ShiftOnHead(pulls.Of(Away(side)), [default], _ => new Vector2(-side * 8, 0)),
                posture.ShiftOnHead(pulls.Of(PullBook.Dial(Ask.HeadY, (-32, -0.47f), (32, 0.42f))), [default], _ => new Vector2(0, 8)),
                .. posture.OfHead(places, _ => 0),
            ]);
        }
    }

    /// <summary>Seen from the side, a face draws in beside the eye and swells below it.</summary>
    private int AddSkin(LayerStack stack)
    {
        Vector2[] places = face.Places;
        return stack.Add(face, posture.OnHead(places),
        [
            .. ((int[])[-1, 1]).Select(side => posture.ShiftOnHead(pulls.Of(Away(side)), places, at =>
            {
                float edge = Posture.Soft((at.X * side - 20) / 16), eye = (at.Y - 2) / 8.5f, cheek = (at.Y - 19) / 9;
                return new Vector2(side * edge * (1.6f * MathF.Exp(-cheek * cheek) - 2.6f * MathF.Exp(-eye * eye)), 0);
            })),
            .. posture.OfHead(places, FaceDepth),
        ]);
    }

    private void AddBrow(LayerStack stack, PaintedLayer brow, int side)
    {
        float x = side * person.Face.EyeDistance, y = brow.Places.Average(place => place.Y);
        stack.Add(brow, posture.OnHead(brow.Places),
        [
            posture.ShiftOnHead(pulls.Of(Ask.BrowLift, 7), [default], _ => new Vector2(0, -1)),
            posture.ShiftOnHead(pulls.Of(Ask.BrowTilt, MathF.PI / 180), brow.Places, at => new Vector2(at.Y - y, x - at.X) * side),
            posture.ShiftOnHead(pulls.Of(Ask.BrowArch), brow.Places, at => new Vector2(0, -3 * (1 - (at.X - x) * (at.X - x) / 90))),
            .. posture.OfHead(brow.Places, at => FaceDepth(at) + 2),
        ]);
    }

    /// <summary>1 when the head looks so far to a side that its cheek there turns away.</summary>
    private static PuppetDial Away(int side) => side < 0 ? PullBook.Dial(Ask.HeadX, (-28, 1), (0, 0)) : PullBook.Dial(Ask.HeadX, (0, 0), (28, 1));

    /// <summary>Hair hangs straight down whatever the head does, and lags behind.</summary>
    private int HangOf(Ask swing, float free, float lag) => pulls.Of(new PuppetDial(
    [
        new PuppetShare((int)Ask.HeadZ, free * MathF.PI / 180), new PuppetShare((int)Ask.BodyZ, free * 0.65f * MathF.PI / 180), new PuppetShare((int)swing, lag),
    ]));

    /// <summary>It is flat before it reaches the rim: a mesh whose edge moves shows corners. What hangs beside the cheeks turns with them.</summary>
    private static float HairDepth(Vector2 at)
    {
        float x = at.X / 40.5f, y = (at.Y + 9) / 43.5f, ball = MathF.Pow(MathF.Max(0, 1 - x * x - y * y), 0.85f);
        return float.Lerp(26 * ball, MathF.Max(2, FaceDepth(at) * 0.6f), Posture.Soft((at.Y + 8) / 32));
    }

    /// <summary>The ball of hair keeps its outline at every turn.</summary>
    private static float HairFirmness(Vector2 at) => 0.75f * Posture.Soft((at.Y + 4) / 18);

    private static float FringeLength(Vector2 at) =>
        float.Lerp(7 * Posture.Soft((at.Y + 26) / 26), MathF.Max(0, at.Y - 2), Posture.Soft((MathF.Abs(at.X) - 24) / 8));

    /// <summary>Hair swings by what hangs above it: from the nape down, or from where a tail has left the head.</summary>
    private static float TailLength(Vector2 at)
    {
        float fallen = MathF.Max(0, at.Y + 52);
        return MathF.Max(MathF.Max(0, at.Y - 12), Posture.Soft((MathF.Abs(at.X) - 42) / 34) * fallen * fallen / (fallen + 24) * 0.8f);
    }
}
