using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

internal sealed partial class Wardrobe
{
    private void BuildBelts()
    {
        if (outfit.Find("belt") is { } belt) BuildBelt(belt);
        if (outfit.Find("strap") is { } strap) BuildStrap(strap);
    }

    private void BuildBelt(PageLine belt)
    {
        bool isOnSkirt = outfit.Find("skirt") is not null;
        float y = isOnSkirt ? body.Waist - 0.8f : body.Down(belt.Number("at", 94)) - 1, wide = isOnSkirt ? 3.1f : 2.1f;
        figure.Sweep(
            28, 4, (u, v) => body.Trunk(u * MathF.Tau, y, wide + 0.5f * MathF.Sin(v * MathF.PI)) with { Y = y + 1.7f - 3.4f * v }, figure.Atlas.Flat(belt.Main),
            (_, _, at) => bones.OfTrunk(at));
        Vector3 buckle = body.Trunk(0, y, wide + 1);
        figure.AddDisc(buckle, Vector3.UnitZ, 2, 1.2f, figure.Atlas.Flat(Tint.Of("#ffe08a")), bones.OfTrunk(buckle), 4, 0);
    }

    /// <summary>A ring that leans: over one shoulder and under the other arm.</summary>
    public void BuildStrap(PageLine strap)
    {
        int side = strap.Has("right") ? 1 : -1;
        // It lies on cloth of its own colour: lines tell it apart.
        Patch band = figure.Atlas.Add(6, 24, 1, 3.4f, pencil =>
        {
            pencil.Canvas.Clear(strap.Main.Line);
            pencil.Fill(Shape.Box(0, 0.45f, 1, 2.5f), strap.Main);
        });
        figure.Sweep(48, 3, (u, v) =>
        {
            Vector3 at = Middle(u), way = Middle(u + 0.01f) - Middle(u - 0.01f), out_ = at with { Y = MathF.Max(0, (at.Y - body.Shoulder) * 6) };
            return at + Vector3.Normalize(Vector3.Cross(way, out_)) * ((v - 0.5f) * 3.4f);
        }, band, (_, _, at) => bones.OfTrunk(at), inner: new Vector3(0, body.Waist + 10, -1));

        Vector3 Middle(float u)
        {
            float azimuth = u * MathF.Tau, lean = MathF.Sin(azimuth) * side, over = MathF.Max(0, lean);
            float y = lean > 0 ? float.Lerp(body.Down(60), body.Chin - 6.4f, Ease.Power(lean, 0.85f)) : float.Lerp(body.Down(60), body.Down(100), -lean);
            return body.Trunk(azimuth, y, 3.9f - 0.7f * over) + new Vector3(0, 1.7f * over, 0);
        }
    }
}
