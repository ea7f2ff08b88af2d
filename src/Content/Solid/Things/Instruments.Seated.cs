/*
 * Builds what seated players need, a stool with a keyboard or with drums, as solids in Figure.
 * BuildKeyboard and BuildDrums each fetch the hold for the floor, put the stool on it and add
 * their own solids to the same hold; the drumsticks alone hang on the hands. Places are in
 * centimetres with y up, z ahead of the player and x to their left, and they suit somebody whose
 * hips are at Seat.
 */
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

internal sealed partial class Instruments
{
    /// <summary>Whoever sits has their hips so high, and sits so far above the floor.</summary>
    private const float Seat = 39;

    private void BuildStool(Hold floor)
    {
        Patch metal = Figure.Atlas.Flat(Metal);
        // The cushion starts at 34 and is 5 high, so its top is at Seat, 39. The post below ends
        // at 35, inside the cushion, so that no gap shows.
        Figure.AddLathe(new Vector3(0, Seat - 5, -3), Vector3.UnitY, [(0.01f, 0), (15, 0.3f), (16, 2), (15.4f, 4.4f), (0.01f, 5)], Figure.Atlas.Flat(Dark), floor, 20);
        Figure.AddRod(new Vector3(0, 6, -3), new Vector3(0, Seat - 4, -3), 1.6f, metal, floor);
        for (int i = 0; i < 3; i++)
        {
            Vector3 way = Ease.Polar(i * MathF.Tau / 3 + MathF.PI, 0);
            Figure.AddRod(new Vector3(0, 12, -3), new Vector3(0, 0.8f, -3) + way * 15, 1.1f, metal, floor);
        }
    }

    private void BuildKeyboard()
    {
        Hold floor = OnFloor();
        BuildStool(floor);
        const float High = 68, Ahead = 47;
        // Drawn in centimetres: 84 by 12 is the size of the slab that it covers, and 28 white keys
        // of 3 fill it.
        Patch keys = Figure.Atlas.Add(250, 36, 84, 12, static pencil =>
        {
            pencil.Canvas.Clear(Tint.White);
            for (int i = 0; i < 28; i++)
            {
                pencil.Fill(Shape.Box(i * 3, 0, 0.3f, 12), Dark);
                if (i % 7 is not (0 or 3)) pencil.Fill(Shape.Box(i * 3 - 0.9f, 0, 1.8f, 7), Dark);
            }
        });
        Patch panel = Figure.Atlas.Add(250, 30, 92, 10, static pencil =>
        {
            pencil.Canvas.Clear(Tint.Of("#e0508c"));
            pencil.Fill(Shape.Box(36, 2.5f, 20, 5), Dark);
            for (int i = 0; i < 8; i++) pencil.Dot(new Vector2(6 + i * 3.4f, 5), 0.9f, i % 3 == 0 ? Gold : Tint.White);
            for (int i = 0; i < 8; i++) pencil.Dot(new Vector2(62 + i * 3.4f, 5), 0.9f, i % 3 == 1 ? Gold : Tint.White);
        });
        // Seen from above, with the player below: their left is on the left.
        Vector3 right = -Vector3.UnitX, away = Vector3.UnitZ;
        // Depths must fit together when one is moved: the case runs from 33 to 61, the keys on it
        // from 35 to 47, and the panel from 49 to 59.
        Figure.AddSlab(new Vector3(0, High - 3, Ahead), right * 47, away * 14, 5, Figure.Atlas.Flat(Dark), floor, Forms.Board, 24);
        Figure.AddSlab(new Vector3(0, High - 0.4f, Ahead - 6), right * 42, away * 6, 1.6f, keys, floor, Forms.Board, 16, 0.5f);
        Figure.AddSlab(new Vector3(0, High, Ahead + 7), right * 46, away * 5, 2.4f, panel, floor, Forms.Board, 16, 0.6f);
        foreach (int side in (int[])[1, -1])
        {
            Patch metal = Figure.Atlas.Flat(Metal);
            // The two legs cross, each from 34 on one side to 30 on the other. The side * 3 sets
            // them 6 apart in depth, so that they pass without meeting.
            Figure.AddRod(new Vector3(side * 34, 1, Ahead - 4 + side * 3), new Vector3(side * -30, High - 5, Ahead - 4 + side * 3), 1.4f, metal, floor);
            Figure.AddRod(new Vector3(side * 34, 1.2f, Ahead - 16), new Vector3(side * 34, 1.2f, Ahead + 14), 1.5f, metal, floor);
        }
    }

    private void BuildDrums()
    {
        Hold floor = OnFloor();
        BuildStool(floor);
        Patch metal = Figure.Atlas.Flat(Metal), brass = Figure.Atlas.Flat(Gold), wood = Figure.Atlas.Flat(Wood);
        Tint shell = Tint.Of("#7b5ad0");
        // The hoop is 1 wider than the radius of 28, so with the middle at 29 it just touches the
        // floor.
        AddDrum(new Vector3(0, 29, 62), Vector3.UnitZ, 28, 36, Tint.Of("#fdf6e8"), hasMark: true);
        AddDrum(new Vector3(14, 48, 42), Vector3.UnitY, 17, 13, Tint.Of("#fdf6e8"));
        AddDrum(new Vector3(13, 66, 64), Vector3.Normalize(new Vector3(0, 1, -0.4f)), 14, 15, Tint.Of("#fdf6e8"));
        AddDrum(new Vector3(-16, 66, 64), Vector3.Normalize(new Vector3(0, 1, -0.4f)), 15, 16, Tint.Of("#fdf6e8"));
        AddDrum(new Vector3(-40, 24, 44), Vector3.UnitY, 20, 32, Tint.Of("#fdf6e8"));
        AddCymbal(new Vector3(40, 76, 46), 15, 0.02f);
        // With the one before it a pair on the same axis, leaning opposite ways: 2 apart in the
        // middle, about 2.6 at the player's edge and 1.4 at the far one.
        AddCymbal(new Vector3(40, 78, 46), 15, -0.02f);
        AddCymbal(new Vector3(-44, 102, 62), 21, 0.22f);
        AddCymbal(new Vector3(38, 108, 68), 19, 0.2f);
        foreach (int side in (int[])[1, -1])
        {
            Hold hand = On("hand" + BodyBones.End(side));
            (Vector3 fist, Vector3 thumb) = FistOf(side);
            // The stick starts 8 behind the fist and is 37 long, so 29 of it reach beyond.
            Figure.AddLathe(fist - thumb * 8, thumb, [(0.01f, 0), (0.8f, 0.3f), (0.8f, 28), (0.45f, 34), (0.85f, 35.5f), (0.01f, 37)], wood, hand, 7, 0.5f);
        }

        void AddDrum(Vector3 at, Vector3 way, float radius, float deep, Tint skin, bool hasMark = false)
        {
            Patch side = Figure.Atlas.Flat(shell), hoop = Figure.Atlas.Flat(Tint.White);
            Patch head = hasMark
                ? Figure.Atlas.Add(96, 96, 20, 20, pencil =>
                {
                    pencil.Canvas.Clear(skin);
                    pencil.Fill(Motifs.Star(new Vector2(10, 10), 6, 0), Gold);
                })
                : Figure.Atlas.Flat(skin);
            Figure.AddLathe(at - way * (deep / 2), way, [(0.01f, 1), (radius * 0.98f, 1), (radius, 1.2f), (radius, deep - 1.2f), (radius * 0.9f, deep - 1)], side, floor, 20);
            foreach (float end in (float[])[-deep / 2, deep / 2 - 2.4f])
                Figure.AddLathe(at + way * end, way, [(radius - 0.6f, 0), (radius + 1, 0), (radius + 1, 2.4f), (radius - 0.6f, 2.4f)], hoop, floor, 20, 0.5f);
            // For a drum that faces along z, the cross product with z would be zero and could not
            // be normalized, so x is taken instead.
            Vector3 across = MathF.Abs(way.Z) > 0.9f ? Vector3.UnitX : Vector3.Normalize(Vector3.Cross(way, Vector3.UnitZ));
            Figure.AddSlab(at + way * (deep / 2 - 0.9f), across * radius, Vector3.Cross(way, across) * radius, 0.6f, head, floor, static angle => new Vector2(MathF.Cos(angle), MathF.Sin(angle)), 26, 0);
        }

        void AddCymbal(Vector3 at, float radius, float lean)
        {
            // A lean above 0 tips the cymbal towards the middle and the player: at x = -44, 0.22
            // gives (0.22, 1, -0.22) before normalizing.
            Vector3 way = Vector3.Normalize(new Vector3(-MathF.Sign(at.X) * lean, 1, -lean));
            Figure.AddLathe(at, way, [(radius, 0), (radius * 0.3f, 1.4f), (radius * 0.16f, 3), (0.01f, 3.3f), (radius * 0.3f, 0.9f), (radius, -0.4f)], brass, floor, 24, 0.5f);
            Figure.AddRod(new Vector3(at.X, 1, at.Z), at + way * 4, 0.9f, metal, floor);
            for (int i = 0; i < 3; i++) Figure.AddRod(new Vector3(at.X, 16, at.Z), new Vector3(at.X, 0.8f, at.Z) + Ease.Polar(i * MathF.Tau / 3, 0) * 13, 0.8f, metal, floor, 5);
        }
    }
}
