/*
 * Turns the words about a part's place into anchors, pivot, size and position once, so that they
 * can be applied to many transforms without reading text again. Take builds the placement through
 * PlacementWords and then strips the words from the node; Apply writes the result to a transform.
 * In the constructor the order matters: the wanted size decides the anchors, the anchors decide
 * the pivot, and Settle needs both to work out size and position for each axis.
 */
using System.Globalization;

namespace Velmo.Engine;

/// <summary>
/// Where a part of a template stands in its parent. "dock" holds it to an edge or corner, "stretch" lets it reach from edge to edge,
/// "margin" keeps it away from the edges that it touches. A part that says nothing about its place fills its parent.
/// </summary>
internal sealed class TemplatePlacement
{
    /// <summary>
    /// One of these words is enough for the compiler to make a part a rectangle. Position, rotation
    /// and scale are not among them, since they suit a plain transform too.
    /// </summary>
    private static readonly HashSet<string> RectWords = ["dock", "stretch", "margin", "size", "width", "height", "pivot", "anchorMin", "anchorMax"];

    private enum Stretch
    {
        False, True, Width, Height,
    }

    private readonly Vector3 position;
    private readonly Vector3 angles;
    private readonly Vector3 scale;
    private readonly Vector2 anchorMin, anchorMax, pivot, size;

    private TemplatePlacement(PlacementWords words, bool isRect)
    {
        float[] place = words.Numbers("position");
        position = new Vector3(place.ElementAtOrDefault(0), place.ElementAtOrDefault(1), place.ElementAtOrDefault(2));
        float[] turn = words.Numbers("rotation");
        // A single number turns about the z axis; otherwise the numbers are x, y and z, and
        // missing ones are 0.
        angles = turn.Length == 1 ? new Vector3(0, 0, turn[0]) : new Vector3(turn.ElementAtOrDefault(0), turn.ElementAtOrDefault(1), turn.ElementAtOrDefault(2));
        float[] grow = words.Numbers("scale");
        // Three numbers scale each axis on its own. With any other count the first one holds for
        // all axes, and with none the scale is 1.
        scale = grow.Length == 3 ? new Vector3(grow) : new Vector3(grow.Length == 0 ? 1 : grow[0]);
        if (!isRect) return;

        // Margin and pivot do not count here: a part that has only a margin still fills its
        // parent, less that margin.
        bool isFree = place.Length == 0 && !words.Has("dock", "size", "width", "height", "anchorMin", "anchorMax");
        Stretch stretch = words.Read("stretch", isFree ? Stretch.True : Stretch.False);
        // The number of the alignment is read as a cell in rows of three from the top left: 5 is
        // column 2, row 1, which gives the edge (1, ½).
        TextAlignment dock = words.Read("dock", TextAlignment.Center);
        Padding margin = words.Read("margin", default(Padding));
        // NaN stands for "not given", separately for each axis. Width and height override size: 80
        // by 20 with a width of 50 becomes 50 by 20.
        Vector2 wanted = words.Read("size", new Vector2(float.NaN));
        wanted = new Vector2(words.Read("width", wanted.X), words.Read("height", wanted.Y));

        // Left, middle and right are 0, ½ and 1; so are bottom, middle and top.
        var edge = new Vector2((int)dock % 3 / 2f, 1 - (int)dock / 3 / 2f);
        // An axis that stretches gets anchors 0 and 1; on any other both anchors lie at the docked
        // edge. Anchors that are written out replace these afterwards.
        anchorMin = new Vector2(Stretches(Stretch.Width, stretch, wanted.X) ? 0 : edge.X, Stretches(Stretch.Height, stretch, wanted.Y) ? 0 : edge.Y);
        anchorMax = new Vector2(Stretches(Stretch.Width, stretch, wanted.X) ? 1 : edge.X, Stretches(Stretch.Height, stretch, wanted.Y) ? 1 : edge.Y);
        (anchorMin, anchorMax) = (words.Read("anchorMin", anchorMin), words.Read("anchorMax", anchorMax));
        // On an axis with a single anchor the pivot lies at the docked edge, so a part docked to
        // the right grows to the left and stays inside.
        pivot = words.Read("pivot", new Vector2(anchorMin.X == anchorMax.X ? edge.X : 0.5f, anchorMin.Y == anchorMax.Y ? edge.Y : 0.5f));
        Settle(0, margin.Left, margin.Right, wanted, ref size, ref position);
        Settle(1, margin.Bottom, margin.Top, wanted, ref size, ref position);
    }

    public Vector2 Size => size;

    public static bool IsRectWord(string name) => RectWords.Contains(name);

    /// <summary>Takes the words about the place out of an element.</summary>
    public static TemplatePlacement Take(TemplateNode node, bool isRect, ValueReader values)
    {
        var words = new PlacementWords(node, values);
        var placement = new TemplatePlacement(words, isRect);
        // Only after the constructor has read them. Without isRect, the rectangle words stay on
        // the node.
        node.Attributes.RemoveAll(it => it.Name is "position" or "rotation" or "scale" || (isRect && IsRectWord(it.Name)));
        return placement;
    }

    /// <param name="before">What was applied already: only what differs is set.</param>
    public void Apply(Transform transform, TemplatePlacement? before = null)
    {
        if (transform is RectTransform rect)
        {
            // Without a placement before, the comparison is with null and so always differs, which
            // sets everything. What is equal in both is left as the transform has it.
            if (anchorMin != before?.anchorMin) rect.AnchorMin = anchorMin;
            if (anchorMax != before?.anchorMax) rect.AnchorMax = anchorMax;
            if (pivot != before?.pivot) rect.Pivot = pivot;
            if (size != before?.size) rect.SizeOffset = size;
            if (position != before?.position) rect.AnchoredPosition3D = position;
        }
        else if (position != before?.position)
        {
            transform.LocalPosition = position;
        }

        // Unlike the others, this compares with zero if nothing was applied before, so a new
        // transform is not touched for a part without rotation.
        if (angles != (before?.angles ?? Vector3.Zero)) transform.LocalEulerAngles = angles;
        if (scale != before?.scale) transform.LocalScale = scale;
    }

    /// <summary>A size that is given counts more than the wish to stretch.</summary>
    private static bool Stretches(Stretch axis, Stretch stretch, float wanted) => float.IsNaN(wanted) && (stretch == Stretch.True || stretch == axis);

    private void Settle(int axis, float low, float high, Vector2 wanted, ref Vector2 size, ref Vector3 position)
    {
        if (anchorMin[axis] != anchorMax[axis])
        {
            // The size is relative to the span of the anchors. Margins 10 and 20 with pivot ½ give
            // size −30 and position 10 − 15 = −5; in a parent 100 wide the part reaches from 10 to
            // 80.
            size[axis] = -low - high;
            position[axis] += low + size[axis] * pivot[axis];
        }
        else
        {
            // Without a given size, an axis that does not stretch is 100 long.
            size[axis] = float.IsNaN(wanted[axis]) ? 100 : wanted[axis];
            // Only the margin at the touched edge moves the part, inwards; with the anchor
            // anywhere between the edges, margins have no effect. A written position is added to
            // this.
            position[axis] += anchorMin[axis] == 0 ? low : anchorMin[axis] == 1 ? -high : 0;
        }
    }

    private readonly struct PlacementWords(TemplateNode node, ValueReader values)
    {
        public bool Has(params ReadOnlySpan<string> names)
        {
            foreach (string name in names)
                if (node.Get(name) is not null) return true;
            return false;
        }

        public T Read<T>(string name, T otherwise)
        {
            // Goes through the attributes instead of calling Get, because an error needs the place
            // of the word itself.
            foreach (TemplateAttribute word in node.Attributes)
            {
                if (word.Name != name) continue;
                try
                {
                    return (T)values.Read(typeof(T), word.Value);
                }
                catch (FormatException error)
                {
                    throw word.Place.Error($"{name}: {error.Message}");
                }
            }

            return otherwise;
        }

        public float[] Numbers(string name)
        {
            string text = node.Get(name) ?? "";
            try
            {
                return Array.ConvertAll(text.Split(' ', StringSplitOptions.RemoveEmptyEntries), it => float.Parse(it, CultureInfo.InvariantCulture));
            }
            catch (FormatException)
            {
                throw node.Place.Error($"{name}: \"{text}\" are no numbers");
            }
        }
    }
}
