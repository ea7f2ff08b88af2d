using System.Text;
using System.Xml.Linq;
using SkiaSharp;
using Velmo.Content.Areas;
using Velmo.Content.Drawing;
using Velmo.Content.Stages;
using Velmo.Engine;

namespace Velmo.Content.Items;

/// <summary>
/// Something that players put up in the town, made of pieces that can move. Places count from its foot, to the right and down. Those who use it
/// let it "play"; else it is at "rest".
/// </summary>
internal sealed class ItemBook
{
    private const string Layer = "AreaObject";
    private const int SheetWidth = 1024;

    /// <summary>Its shadow lies under everybody.</summary>
    private const int UnderAll = -5000;

    private readonly Dictionary<string, AreaThing> pictures = [];
    private readonly List<XElement> pieces = [];
    private readonly List<(string Target, string Curves)> moves = [];

    /// <summary>Seconds after which its movement begins anew.</summary>
    public float Beat { get; set; } = 1;

    /// <summary>All pieces together, for whoever looks at the painting.</summary>
    public IEnumerable<AreaThing> Pictures => pictures.Values;

    /// <param name="width">Of what touches the ground.</param>
    public void Shadow(float width) => Piece("shadow", Vector2.Zero, new SKRect(-width / 2, -width / 10, width / 2, width / 10), (scene, _) => scene.Pencil.Haze(
        Vector2.Zero, width / 2, width / 10, Tint.Of("#3D2E6B").Fade(0.5f)), "Part", UnderAll);

    /// <param name="about">It turns and grows about this place.</param>
    /// <param name="kind">"AreaSway" hangs in the wind.</param>
    public void Piece(string piece, Vector2 about, SKRect bounds, Action<Scenery, LightBook> paint, string kind = "Part", int order = 0)
    {
        AreaThing made = AreaThing.Paint(piece, bounds, paint);
        pictures.Add(piece, made);
        bounds.Offset(-about.X, -about.Y);
        Add(StageFiles.Part(kind, piece, ("position", AreaElement.Place(about.X, about.Y))), [.. AreaElement.Pictures(piece, made with { Bounds = bounds }, null, Layer, 0)]);

        void Add(XElement part, XElement[] shown)
        {
            if (order != 0) foreach (XElement picture in shown) picture.SetAttributeValue("orderInLayerOffset", AreaElement.Numbers(order));
            part.Add(shown);
            pieces.Add(part);
        }
    }

    /// <summary>A part that draws itself, such as water.</summary>
    public void Painter(string kind, float x, float y) => pieces.Add(StageFiles.Part(
        kind, kind, ("class", "OrderInLayerSetter"), ("layerName", Layer), ("position", AreaElement.Place(x, y))));

    /// <summary>Turns a piece while the thing plays.</summary>
    /// <param name="degrees">To the left: "0:0 0.5:12 1:0".</param>
    public void Turn(string piece, string degrees) => moves.Add(($"root/{piece}/Transform.LocalEulerAngles", $"0:0 | 0:0 | {degrees}"));

    /// <summary>Stretches it, so that it hops or breathes.</summary>
    public void Stretch(string piece, string width, string height) => moves.Add(($"root/{piece}/Transform.LocalScale", $"{width} | {height} | 0:1"));

    public IEnumerable<(string File, byte[] Data)> Finish(string name)
    {
        XElement template = StageFiles.Part("AreaObjectAreaItemView", name, ("motions", "rest, play"));
        template.Add(AreaElement.Part("root", pieces));
        return
        [
            .. ThingSheet.Write(pictures, SheetWidth), ($"{name}.xml", Encoding.UTF8.GetBytes(template.ToString())),
            ("rest" + ClipFile.Extension, Clip(static curve => curve.Split(' ')[0])), ("play" + ClipFile.Extension, Clip(static curve => curve)),
        ];
    }

    /// <param name="choose">What of each curve counts; at rest it is where it begins.</param>
    private byte[] Clip(Func<string, string> choose) => Encoding.UTF8.GetBytes(string.Join('\n',
    [
        $"length {AreaElement.Numbers(Beat)} loops",
        .. moves.Select(move => $"{move.Target} {string.Join(" | ", move.Curves.Split(" | ").Select(choose))}"),
    ]));
}
