/*
 * Builds each eye from two kinds of layers: bands for white, shadow and lids, which bend between
 * open and shut, and pictures for iris and lights, which shift with the gaze. The constructor
 * paints them all; Add stacks them and ties them to the dials. Whites have to go first, because
 * the stack's numbers for them are the masks of what follows.
 */
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Living;

/// <summary>Both eyes. Whites are the masks of all that lies on them: shut, they have no height and hide it.</summary>
internal sealed class EyeLayers
{
    private const float Density = 8;

    private static readonly SKRect Room = new(-48, -26, 48, 38);

    private readonly PullBook pulls;
    private readonly FaceTraits face;
    private readonly PaintedLayer paints;
    private readonly Eye[] eyes;

    /// <param name="place">The middle of the eye on a side.</param>
    public EyeLayers(LayerSheet sheet, FaceTraits face, Func<int, Vector2> place, PullBook pulls)
    {
        (this.pulls, this.face) = (pulls, face);
        // One sheet of paint serves both eyes; shadows and lids look up their texture in it.
        paints = sheet.Paint("lids", new SKRect(0, 0, 64, 28), 2.5f, 64, pencil => Painter(pencil).DrawPaints())!;
        eyes = [.. ((int[])[-1, 1]).Select(side => PaintEye(sheet, side, place(side)))];
    }

    private sealed record Eye(int Side, Vector2 At, EyePainter Shape, SKMatrix Frame, PaintedLayer White, PaintedLayer Iris, PaintedLayer Lights)
    {
        private readonly SKMatrix back = Frame.Invert();

        public Vector2 ToHead(Vector2 place) => Frame.MapPoint(place);

        /// <summary>1 on the upper lid, 0 on the lower.</summary>
        public float Height(Vector2 place) => Shape.Height(back.MapPoint(place));

        public float Across(Vector2 place) => back.MapPoint(place).X;

        /// <summary>
        /// The difference of two mapped points drops the frame's offset, so a way in the eye's
        /// frame becomes a way on the head.
        /// </summary>
        public Vector2 Down(float way) => (Vector2)Frame.MapPoint(0, way) - (Vector2)Frame.MapPoint(0, 0);
    }

    public void Add(LayerStack stack, Posture posture)
    {
        int[] whites = [.. eyes.Select(eye => AddBands(eye, "white", (shape, bands) => shape.AddWhite(bands, place => eye.White.Find(eye.ToHead(place))), []))];
        foreach (Eye eye in eyes)
        {
            // The extra bend widens the iris around the middle of the eye: at a full pull, a point
            // 5 units out goes 1 further.
            AddMoving(eye, eye.Iris, 1, -3, posture.ShiftOnHead(pulls.Of(Ask.Iris), eye.Iris.Places, place => (place - eye.At) * 0.2f));
            AddBands(eye, "shadow", (shape, bands) => shape.AddShadow(bands, paints.Find), whites);
            // They keep their place on the light's side and follow the iris only in part.
            AddMoving(eye, eye.Lights, 0.72f, 0);
        }

        // Lids come after all that lies in both eyes, and without masks: a shut white would hide
        // them just when they are needed.
        foreach (Eye eye in eyes) AddBands(eye, "lids", (shape, bands) => shape.AddLids(bands, paints.Find), []);

        // One way holds for the whole layer. With an EyeSize of 1, a full gaze moves the iris by
        // 4.4 across and 3.4 in height, the lights by about 3.2 and 2.4.
        void AddMoving(Eye eye, PaintedLayer layer, float share, float deeper, params ReadOnlySpan<PuppetBend> first) => stack.Add(
            layer, posture.OnHead(layer.Places),
            [
                .. first, posture.ShiftOnHead(pulls.Of(Ask.GazeX), [default], _ => new Vector2(4.4f * share * face.EyeSize, 0)),
                posture.ShiftOnHead(pulls.Of(Ask.GazeY), [default], _ => new Vector2(0, 3.4f * share * face.EyeSize)),
                .. posture.OfHead(layer.Places, place => HeadLayers.FaceDepth(place) + deeper),
            ], masks: whites);

        int AddBands(Eye eye, string name, Action<EyePainter, Bands> add, int[] masks)
        {
            var bands = new Bands(eye.ToHead);
            add(eye.Shape, bands);
            Vector2[] places = bands.Places;
            Ask open = eye.Side < 0 ? Ask.EyeLOpen : Ask.EyeROpen;
            // An openness of 0 makes shut 1, and an openness of 1 makes it 0. EyeSmile then picks
            // the way to shut: at 0 the first, at 1 the second. So each shape has to give three
            // states.
            PuppetDial shut = PullBook.Dial(open, (0, 1), (1, 0)), isOpen = PullBook.Dial(open), smiles = PullBook.Dial(Ask.EyeSmile);
            // Lower lid and slant also depend on isOpen, so they fade as the eye shuts. The lower
            // lid rises by 0.14 while the upper stays; wide lifts the upper by 0.08 and sinks the
            // lower by 0.02. Slant moves only the upper lid, around 0.1 across: at -0.5 it sinks
            // by 0.144, at 0.6 it rises by 0.12.
            return stack.Add(
                $"{name} {eye.Side}", posture.OnHead(places), bands.Texture, bands.Triangles,
                [
                    posture.ShiftOnHead(pulls.Of(shut, PullBook.Dial(Ask.EyeSmile, (0, 1), (1, 0))), bands.WaysTo(1)),
                    posture.ShiftOnHead(pulls.Of(shut, smiles), bands.WaysTo(2)),
                    posture.ShiftOnHead(pulls.Of(PullBook.Dial(Ask.LowerLid), isOpen), places, place => eye.Down(-0.14f * (1 - eye.Height(place)))),
                    posture.ShiftOnHead(pulls.Of(Ask.EyeWide), places, place => eye.Down(0.02f - 0.1f * eye.Height(place))),
                    posture.ShiftOnHead(pulls.Of(PullBook.Dial(Ask.LidSlant), isOpen), places, place =>
                        eye.Down(0.24f * Math.Clamp(0.1f - eye.Across(place), -0.5f, 0.6f) * eye.Height(place))),
                    .. posture.OfHead(places, HeadLayers.FaceDepth),
                ], masks: masks);
        }
    }

    private EyePainter Painter(Pencil pencil) => new(pencil, face, Tint.White);

    private Eye PaintEye(LayerSheet sheet, int side, Vector2 at)
    {
        // Needed for its measures alone, hence the canvas that draws nothing.
        EyePainter shape = Painter(new Pencil(new SKNoDrawCanvas(1, 1), 1));
        SKMatrix frame = shape.Frame(at, side);
        return new Eye(
            side, at, shape, frame, Paint("white", 30, painter => painter.DrawWhite()), Paint("iris", 7, painter => painter.DrawIrisAlone()),
            Paint("lights", 8, painter => painter.DrawLights(side)));

        PaintedLayer Paint(string name, float cell, Action<EyePainter> draw) => sheet.Paint($"{name} {side}", Room, Density, cell, pencil =>
        {
            // Puts the frame on the canvas first, so the painter can draw in the eye's own frame
            // and still land on the head.
            pencil.Canvas.Concat(in frame);
            draw(Painter(pencil));
        })!;
    }
}
