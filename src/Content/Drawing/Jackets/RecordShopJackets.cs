/*
 * Paints three song pictures on a sleeve whose visible square runs from 0 to 100. Each method
 * works from back to front, so soil, cup and water are laid over the parts they should hide, and
 * the order of calls matters as much as the coordinates. The methods keep no state and don't call
 * one another; what is random comes from the sleeve, which is seeded with the song's name.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Songs that wait at the record shop.</summary>
internal static class RecordShopJackets
{
    /// <summary>Somebody grows towards the sun, faster than the leaves.</summary>
    public static void Sprout(Sleeve sleeve)
    {
        sleeve.Sky("#ffd24a", "#ffe88a", "#c8ec9a", "#4fc08a");
        sleeve.Rays(50, 26, 14, Tint.White.Fade(0.28f));
        sleeve.Disc(50, 26, 30, Tint.Of("#fff3b0").Fade(0.7f));
        sleeve.Disc(50, 26, 22, Tint.White);
        // The side mirrors one leaf about x = 50: its tip lies at -12 on the left and 112 on the
        // right, both beyond the edge. The left leaf stands up to 6 units higher.
        foreach ((float side, float height, string colour) in new[] { (-1f, 6f, "#2f9a70"), (1, 0, "#248a68") })
        {
            Tint green = Tint.Of(colour);
            SKPath leaf = Shape.Blob(new(50 + side * 3, 100), new(50 + side * 22, 62 - height), new(50 + side * 54, 48 - height), new(50 + side * 62, 66), new(50 + side * 40, 92));
            sleeve.Fill(leaf, green);
            // The lighter copy moves up and towards the middle, so the darker green stays visible
            // along the outer, lower edge.
            sleeve.Pencil.Within(leaf, () => sleeve.Fill(leaf.Moved(-side * 3, -5), green.Light));
            sleeve.Line(Tint.Of("#e4ffc8").Fade(0.8f), 1, new(50 + side * 6, 98), new(50 + side * 28, 74 - height), new(50 + side * 54, 58 - height));
        }
        sleeve.Person(8, "pose soar mood sing-closed wear day at 50 eyes 42 size 0.3", "day", new Vector2(50, 10));
        // Soil comes after the singer and the leaves to cover what reaches below it.
        sleeve.Fill(Shape.Pieces([new(-4, 97), new(26, 90), new(50, 92), new(76, 89), new(104, 96)], [new(104, 104), new(-4, 104)]), Tint.Of("#6a4a52"));
        for (int i = 0; i < 9; i++) sleeve.Disc(6 + i * 11, 96 + sleeve.Next(-1, 2), 1.1f, Tint.Of("#a07a72"));
    }

    /// <summary>Two who have lit the whole row warm up in a cup.</summary>
    public static void Cup(Sleeve sleeve)
    {
        sleeve.Sky("#1b1c54", "#3d2f7c", "#8a4f92", "#f0906a");
        sleeve.Scene("night", scene => Houses.DrawRow(scene, -20, 1020, 900, 150, 0.7f));
        foreach ((float x, float y) in new[] { (10f, 26f), (30, 17), (52, 13), (74, 18), (93, 28) })
        {
            sleeve.Glow(x, y, 15, Tint.Of("#ffd27a"), 0.9f);
            sleeve.Disc(x, y, 2.6f, Tint.Of("#fff3c8"));
        }
        // The string passes 3 units above the centre of each lamp, such as (30, 14) over (30, 17),
        // so lamps and string must be moved together.
        sleeve.Line(Tint.Of("#14143c"), 0.7f, new(-4, 20), new(10, 23), new(30, 14), new(52, 10), new(74, 15), new(93, 25), new(104, 22));
        sleeve.Person(15, "pose wave mood laugh at 65 eyes 47 size 0.27", "night", new Vector2(50, 20));
        sleeve.Person(13, "pose lantern mood joy at 37 eyes 45 size 0.28", "night", new Vector2(50, 20));
        Tint cup = Tint.Of("#fff0dc"), mint = Tint.Of("#2fbfae");
        // The handle is a full ring; the bowl, drawn next, hides its inner part.
        sleeve.Pencil.Stroke(Shape.Oval(88, 80, 10, 10), cup.Shade, 4.4f);
        SKPath bowl = Shape.Pieces([new(10, 68), new(14, 92), new(32, 106)], [new(68, 106)], [new(68, 106), new(84, 92), new(88, 68)], [new(10, 68)]);
        sleeve.Fill(bowl, cup.Shade);
        // The band is 100 wide and relies on the bowl to cut it off. Its dots sit at 83.5, halfway
        // between 80 and 87.
        sleeve.Pencil.Within(bowl, () =>
        {
            sleeve.Fill(bowl.Moved(-5, -2), cup);
            sleeve.Box(0, 80, 100, 7, mint);
            for (int i = 0; i < 7; i++) sleeve.Disc(16 + i * 11.5f, 83.5f, 1.8f, Tint.Of("#ffe08a"));
        });
        sleeve.Box(8, 65.6f, 82, 5, cup.Light, 2.5f);
    }

    /// <summary>The sun goes down as a record, and a boat rides in its groove.</summary>
    public static void Groove(Sleeve sleeve)
    {
        sleeve.Sky("#2a2068", "#8a4aa0", "#ff7f8a", "#ffc07a");
        Tint disc = Tint.Of("#2a1c4c");
        sleeve.Glow(58, 50, 62, Tint.Of("#ffd08a"), 0.8f);
        sleeve.Disc(58, 50, 41, disc);
        // Radii shrink from 39 to 19.8, so the rings stay on the disc of 41 and clear of the label
        // of 15.
        for (int i = 0; i < 7; i++) sleeve.Pencil.Stroke(Shape.Oval(58, 50, 39 - i * 3.2f, 39 - i * 3.2f), Tint.Of("#8a6ac0").Fade(i % 2 == 0 ? 0.8f : 0.4f), 0.6f);
        sleeve.Disc(58, 50, 15, Tint.Of("#ff6f8f"));
        sleeve.Disc(58, 50, 10, Tint.Of("#ffd45a"));
        sleeve.Disc(58, 50, 1.6f, disc);
        // The disc reaches down to 91, and this water hides its lower part.
        sleeve.Fill(Shape.Pieces([new(-4, 74), new(20, 71), new(50, 75), new(78, 71), new(104, 74)], [new(104, 104), new(-4, 104)]), Tint.Of("#3d3a90"));
        // Ripples widen as they come nearer: the first runs from x = 34 to 90, the last from 9 to
        // 105.
        for (int i = 0; i < 6; i++)
            sleeve.Line(Tint.Of(i % 2 == 0 ? "#ffb08a" : "#8a8ae8").Fade(0.8f), 0.8f, new(34 - i * 5, 78 + i * 4), new(52, 76.5f + i * 4), new(70, 79 + i * 4), new(90 + i * 3, 77 + i * 4));
        sleeve.Fill(Shape.Polygon(new(78, 70), new(98, 70), new(94, 76), new(82, 76)), Tint.White);
        sleeve.Fill(Shape.Polygon(new(88, 46), new(88, 68), new(75, 68)), Tint.Of("#fff3dc"));
        sleeve.Fill(Shape.Polygon(new(90, 50), new(90, 68), new(98, 68)), Tint.Of("#ffd0b0"));
        sleeve.Person(25, "pose hips mood sly at 27 eyes 42 size 0.36", "golden", new Vector2(70, 40));
    }
}
