using System.Runtime.InteropServices;

namespace Velmo.Engine;

/// <summary>
/// A layer as it is bent now. Coordinates lie apart in arrays that are filled up to whole vectors, so that each bend takes several vertices
/// at once.
/// </summary>
public sealed class BentLayer
{
    private readonly LayerBend[] bends;
    private readonly float[] restX, restY, x, y;
    private readonly int[] corners;
    private readonly Vector2[] texture;
    private Matrix3x2 whole;

    internal BentLayer(PuppetLayer layer)
    {
        Layer = layer;
        corners = Array.ConvertAll(layer.Triangles, static corner => (int)corner);
        texture = Array.ConvertAll(layer.Texture, static at => new Vector2(at.X, 1 - at.Y));
        restX = LayerBend.Spread(layer.Places, texture.Length, static at => at.X);
        restY = LayerBend.Spread(layer.Places, texture.Length, static at => at.Y);
        (x, y) = ([.. restX], [.. restY]);
        bends = Array.ConvertAll(layer.Bends, bend => LayerBend.Create(bend, texture.Length));
    }

    public PuppetLayer Layer { get; }

    /// <summary>Whatever the game wants to know of it.</summary>
    public string UserData { get; set; } = "";

    /// <summary>It is seen only where these are; none: everywhere.</summary>
    public IReadOnlyList<BentLayer> Masks => MaskArray;

    public ReadOnlySpan<int> Corners => corners;

    /// <summary>From the lower left, as textures count.</summary>
    public ReadOnlySpan<Vector2> Texture => texture;

    public float Opacity { get; private set; } = 1;

    /// <summary>Where the vertices are now, once <see cref="Whole"/> has moved them.</summary>
    public ReadOnlySpan<float> X => x;

    public ReadOnlySpan<float> Y => y;

    /// <summary>The same array for all that are seen on the same layers.</summary>
    internal BentLayer[] MaskArray { get; private set; } = [];

    /// <summary>What happens to all vertices alike in the end. Most layers end with what their whole body does: it costs next to nothing.</summary>
    public ref readonly Matrix3x2 Whole => ref whole;

    /// <summary>From back to front.</summary>
    internal static BentLayer[] InOrder(IReadOnlyList<PuppetLayer> layers)
    {
        BentLayer[] all = [.. layers.Select(static layer => new BentLayer(layer))];
        foreach (BentLayer layer in all)
        {
            int[] masks = layer.Layer.Masks;
            if (masks.Length == 0) continue;
            BentLayer first = all.First(other => other.Layer.Masks.SequenceEqual(masks));
            layer.MaskArray = first == layer ? [.. masks.Select(mask => all[mask])] : first.MaskArray;
        }

        return [.. all.OrderBy(static layer => layer.Layer.Order)];
    }

    internal void Bend(ReadOnlySpan<float> pulls)
    {
        Opacity = Layer.Opacity < 0 ? 1 : Math.Clamp(pulls[Layer.Opacity], 0, 1);
        if (Opacity <= 0) return;
        restX.CopyTo(x, 0);
        restY.CopyTo(y, 0);
        whole = Matrix3x2.Identity;
        foreach (LayerBend bend in bends)
        {
            if (!bend.MovesAt(pulls)) continue;
            if (bend.IsWhole)
            {
                whole *= bend.ToMatrix(pulls);
                continue;
            }

            Span<Vector<float>> allX = MemoryMarshal.Cast<float, Vector<float>>(x.AsSpan()), allY = MemoryMarshal.Cast<float, Vector<float>>(y.AsSpan());
            if (!whole.IsIdentity) Settle(allX, allY);
            bend.Move(allX, allY, pulls);
        }
    }

    internal bool IsAt(Vector2 point)
    {
        if (Opacity <= 0 || !Matrix3x2.Invert(whole, out Matrix3x2 back)) return false;
        point = Vector2.Transform(point, back);
        for (int i = 0; i < corners.Length; i += 3)
        {
            Vector2 a = PlaceOf(corners[i]) - point, b = PlaceOf(corners[i + 1]) - point, c = PlaceOf(corners[i + 2]) - point;
            float first = Cross(a, b), second = Cross(b, c), third = Cross(c, a);
            if (first <= 0 == second <= 0 && second <= 0 == third <= 0) return true;
        }

        return false;
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    private Vector2 PlaceOf(int corner) => new(x[corner], y[corner]);

    private void Settle(Span<Vector<float>> allX, Span<Vector<float>> allY)
    {
        for (int i = 0; i < allX.Length; i++)
        {
            (Vector<float> atX, Vector<float> atY) = (allX[i], allY[i]);
            allX[i] = atX * whole.M11 + atY * whole.M21 + new Vector<float>(whole.M31);
            allY[i] = atX * whole.M12 + atY * whole.M22 + new Vector<float>(whole.M32);
        }

        whole = Matrix3x2.Identity;
    }
}
