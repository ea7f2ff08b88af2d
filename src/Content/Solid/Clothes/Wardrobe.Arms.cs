/*
 * Builds both arms: sleeves, cuffs, hands, and bare skin where a sleeve stops early. BuildArms
 * turns the words of the sleeves line into a length, and ArmTube sweeps each layer along the arm
 * with a radius function. Distances are model units from the root of the arm, negative inside the
 * shoulder. Skin and sleeve both rest on ArmRadius, which is what keeps one outside the other.
 */
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

internal sealed partial class Wardrobe
{
    private void BuildArms()
    {
        // Needs an outfit with a sleeves line, since all that follows reads from it.
        PageLine sleeves = outfit.Find("sleeves")!;
        float whole = body.UpperArm + body.Forearm, end = sleeves switch
        {
            _ when sleeves.Has("puff") => body.UpperArm * 0.62f,
            _ when sleeves.Has("short") => body.UpperArm * 0.55f,
            _ when sleeves.Has("rolled") => body.UpperArm + 2,
            _ => whole - 1.6f,
        };
        // A full sleeve ends 1.6 before the whole length and so doesn't count as short. Lower that
        // to more than 2 off and skin would be built under it.
        bool isShort = end < whole - 2;
        Patch cloth = figure.Atlas.Add(128, 160, 30, end + 5, pencil => PaintSleeve(pencil, sleeves, end, isShort)), cuff = figure.Atlas.Flat(sleeves.Colour("cuff") ?? sleeves.Main);
        foreach (int side in (int[])[1, -1])
        {
            // Skin starts 4 inside the sleeve, so no gap opens at the hem. ArmTube darkens it up
            // to 1 past the hem and lets that fade by 4 past it.
            if (isShort) ArmTube(side, end - 4, whole + 1.2f, ArmRadius, skin, 9, Stuff.Skin, columns: 10);
            ArmTube(side, -body.ArmRadius, end, along => SleeveRadius(sleeves, along, end), cloth, isShort ? 11 : 15, hasCap: true);
            // A puffed sleeve is gathered to the arm, so its cuff follows the arm, while others
            // follow the cloth just before its end.
            float edge = sleeves.Has("puff") ? ArmRadius(end) + 1 : SleeveRadius(sleeves, end - 1, end) + 0.45f;
            ArmTube(side, end - 2.2f, end + 1.2f, _ => edge, cuff, 5, isClosed: true);
            Hands.Build(figure, body, skin, side);
        }
    }

    private float ArmRadius(float along)
    {
        float elbow = (along - body.UpperArm - 5) / 7, whole = body.UpperArm + body.Forearm;
        // Narrows from the shoulder to 1.85 at the wrist, with a bulge of 0.7 around the elbow.
        // The clamp allows distances outside the arm, which the cap and the overlaps use.
        return float.Lerp(body.ArmRadius - 0.9f, 1.85f, Ease.Power(Math.Clamp(along / whole, 0, 1), 0.8f)) + 0.7f * MathF.Exp(-elbow * elbow);
    }

    private float SleeveRadius(PageLine sleeves, float along, float end)
    {
        float t = Math.Clamp(along / end, 0, 1), loose = sleeves.Number("loose", 0) * 0.3f;
        if (sleeves.Has("puff")) return body.ArmRadius + 0.4f + 3.6f * Ease.Power(MathF.Sin(MathF.PI * t * 0.98f), 0.8f) - 1.1f * t;
        float wide = sleeves.Has("wide") ? 5.5f * t * t : 0;
        // The larger of two radii: cloth stays at least 0.95 outside the arm, even at the elbow,
        // and never gets narrower than its own straight cut.
        return MathF.Max(ArmRadius(along) + 0.95f, float.Lerp(body.ArmRadius + 0.35f, 3.5f, Ease.Power(t, 0.9f)))
            + loose * (0.2f + 0.8f * Ease.Smooth(0, 0.3f, t)) * (MathF.Sin(MathF.PI * MathF.Min(1, t * 0.9f + 0.1f)) + 0.3f) + wide;
    }

    private void PaintSleeve(Pencil pencil, PageLine sleeves, float end, bool isShort)
    {
        ClothPainter.Fill(pencil, sleeves, 30, end + 5);
        // Where an elbow bends, cloth folds.
        float elbow = body.UpperArm + 5;
        for (int i = 0; i < 3 && !isShort; i++) pencil.Brush(
            sleeves.Main.Shade, 1.1f, Taper.Both, new(20 + i, elbow - 3 + i * 3), new(24, elbow - 1.4f + i * 2.2f), new(29, elbow - 2.6f + i * 2.6f));
        // Without a band painting ends here, so anything meant for all sleeves goes above.
        if (sleeves.Colour("band") is not { } band) return;
        pencil.Fill(Shape.Box(0, end * 0.42f + 5, 30, 3), band);
        pencil.Fill(Shape.Box(0, end * 0.42f + 9, 30, 1), band);
    }

    /// <param name="hasCap">It begins with a round top inside the shoulder.</param>
    /// <param name="isClosed">Both ends run into the arm.</param>
    private void ArmTube(
        int side, float from, float to, Func<float, float> radius, Patch patch, int rows, Stuff stuff = Stuff.Cloth, bool hasCap = false, int columns = 12, bool isClosed = false)
    {
        // Takes the part along the arm out of Z to get two directions square to it, so the section
        // stays round. The arm must not point along Z.
        Vector3 way = Body.ArmWay, across = Vector3.Normalize(Vector3.UnitZ - way * way.Z), out_ = Vector3.Cross(way, across);
        figure.Sweep(columns, rows, (u, v) =>
        {
            float along = Along(v), r = radius(along);
            // Makes the cap a quarter of an ellipse. At v = 0.125 Along gives 0.71 of the way back
            // to the start, and the radius is 0.71 of its full size too. At the start itself it is
            // 0.
            if (hasCap && along < 0) r *= MathF.Sqrt(MathF.Max(0, 1 - along * along / (from * from)));
            if (isClosed) r *= Ease.Power(MathF.Min(1, MathF.Min(v, 1 - v) * 5), 0.5f);
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            return Body.Mirror(body.ArmRoot + way * along + (out_ * cos + across * sin) * r, side);
        }, patch, (_, v, _) => bones.OfArm(side, Along(v)), stuff, bend: (_, _, at, normal) => SoftShoulder(at, normal),
            dark: (_, v) => stuff == Stuff.Skin ? 1 - Ease.Smooth(from + 5, from + 8, Along(v)) : 0, texel: (u, v) => new Vector2(u, (Along(v) - from) / (to - from)));

        // A quarter of a sleeve's rows make its round top, or shoulders are coat hangers.
        float Along(float v) => !hasCap ? float.Lerp(from, to, v) : v < 0.25f ? from * MathF.Cos(MathF.PI / 2 * v / 0.25f) : to * (v - 0.25f) / 0.75f;
    }
}
