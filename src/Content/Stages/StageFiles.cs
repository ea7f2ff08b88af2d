/*
 * Turns a stage plan into the named files of its bundle. Of builds the meshes, writes the
 * materials and pictures, then makes the template and serialises it twice, once plain and once
 * through HallTemplate. The files refer to each other by bare names, so a mesh or material name
 * used in the template must match one that Of yields. Model, Material, Mesh, Part and Numbers are
 * the shared writers, which props, lens frames or specks use too.
 */
using System.Globalization;
using System.Text;
using System.Xml.Linq;
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Stages;

/// <summary>Writes a stage as the game loads it: a template, its meshes and materials, and the pictures of its hour.</summary>
internal static class StageFiles
{
    /// <summary>What can be seen through comes after what is solid, and shadows of feet lie on pools of light.</summary>
    private const int FloorOrder = 1, PoolOrder = 2, LightOrder = 4;

    /// <summary>
    /// These lay out the picture that DrawSheet paints and also go into tileX and tileY of both
    /// screens, so picture and template change together.
    /// </summary>
    private const int SheetColumns = 4, SheetRows = 2;

    public static IEnumerable<(string File, byte[] Data)> Of(StagePlan plan)
    {
        var hour = Hour.Of(plan.Hour);
        (Carpenter set, Carpenter strips, Carpenter tower, Carpenter hall) = (new(), new(), new(), new());
        // The frame and the plan's own things go into the same Carpenter and become one mesh, so
        // both must be built before ToMesh below.
        StageFrame.Build(set, plan.Steps, Tint.Of("#1c1638"));
        StageFrame.BuildTower(tower, Tint.Of("#8a82b8"), Tint.Of("#241d44"));
        plan.Build(set);
        StageFrame.BuildStrips(strips);
        Hall.Build(hall);
        // Wheels get meshes of their own instead of joining the set, because each turns by itself.
        foreach (Mesh mesh in (Mesh[])[set.ToMesh("set"), tower.ToMesh("tower"), hall.ToMesh("hall"), HallTemplate.RoundScreen(), HallTemplate.Sail(), strips.ToMesh("strips"), StageFrame.Floor(), StageFrame.Wall(), StageFrame.Panel(), .. plan.Wheels.Select(Build)])
            yield return Model(mesh);

        yield return Material("place", "Velmo/StagePlace", "_MainTex place", "_LightMapTex lights");
        yield return Material("set", "Velmo/StageSet", "_ColorTex tones");
        yield return Material("floor", "Velmo/StageFloor", "_MainTex floor", "_SubTex place");
        yield return Material("screen", "Velmo/Monitor", "_MainTex screen");
        yield return Material("sail", "Velmo/HallSail", "_MainTex sail");
        foreach ((string, byte[]) picture in StageTextures.Of(plan, hour)) yield return picture;
        yield return ("screen.png", DrawSheet(plan));
        using (SKImage sail = Hall.DrawSail()) yield return ("sail.webp", Picture.Webp(sail));
        XElement template = Template(plan);
        // The template has to be complete by now: it is searched for the specks it uses, and a
        // part added later would lack its picture and material.
        foreach ((string, byte[]) file in Specks.FilesOf(template)) yield return file;
        yield return ("stage.xml", Encoding.UTF8.GetBytes(template.ToString()));
        // The plain text is already taken when Around receives the same element, so nothing done
        // to it there can reach stage.xml.
        yield return ("stage_vr.xml", Encoding.UTF8.GetBytes(HallTemplate.Around(template).ToString()));
    }

    /// <summary>
    /// The mesh's name becomes the file's name, and that is what a part's "mesh" attribute refers
    /// to.
    /// </summary>
    public static (string, byte[]) Model(Mesh mesh)
    {
        var part = new ModelPart(mesh, new Material(Shader.Find("Velmo/Model")), []);
        return (mesh.Name + ModelFile.Extension, ModelFile.Write(new ModelAsset([new ModelNode(mesh.Name, -1, Placement.Identity) { Parts = [part] }]) { Name = mesh.Name }));
    }

    /// <summary>
    /// The first line names the shader, and the lines after it set one property each.
    /// </summary>
    public static (string, byte[]) Material(string name, params string[] lines) => (name + MaterialFile.Extension, Encoding.UTF8.GetBytes(string.Join('\n', lines)));

    /// <summary>
    /// The counts go with the places. Six beams run from x = 2.75 to -2.75 in steps of 1.1, and the
    /// five spots index an array of five, so a sixth would throw. Tower and wheels borrow the
    /// material "set" and thus share its picture of tones.
    /// </summary>
    private static XElement Template(StagePlan plan) => new(
        "Part",
        Mesh("Place", "place", FloorOrder), Mesh("Set", "set"), Mesh("Tower", "tower", material: "set"), Part("MeshRenderer", "Floor", ("class", "StageFloor"), ("mesh", "floor"), ("sharedMaterial", "floor"), ("sortingOrder", $"{FloorOrder}")),
        Part("MeshRenderer", "Strips", ("class", "StageGlow"), ("mesh", "strips"), ("sharedMaterial", "Velmo/StageGlow"), ("StageGlow.color", "#ff9ad0")),
        Lamps("Lamps", 8, "Lamp", plan.Lamp, ("fan", "24"), ("tilt", "14"), ("color", "#ff7ab8"), ("between", "#7a9cff"), ("strength", "0.55")),
        Lamps("Beams", 6, "Beam", static i => new Vector3(2.75f - i * 1.1f, 0.46f, -2.6f), ("shinesUp", "true"), ("fan", "70"), ("tilt", "-8"), ("color", "#8affe8"), ("between", "#c99aff"), ("strength", "0.5")),
        Lamps("Spots", 5, "Spot", static i => new Vector3(new[] { 0, 1.6f, -1.6f, 3.2f, -3.2f }[i], 6, 4.5f), ("followsPeople", "true"), ("haze", "0.1"), ("color", "#fff0dc"), ("between", "#fff0dc"), ("strength", "0.8")),
        new XElement("Part", new XAttribute("name", "Screens"), Screen(0), Screen(1)),
        new XElement("Part", new XAttribute("name", "Flares"), Enumerable.Range(0, 4).Select(Flare)),
        plan.Wheels.Select(static wheel => Part(
            "MeshRenderer", wheel.Name, ("class", "StageTurn"), ("mesh", wheel.Name), ("sharedMaterial", "set"), ("position", Numbers(wheel.Place)), ("seconds", FormattableString.Invariant($"{wheel.Seconds}")))),
        Specks.Paper(), plan.Things());

    /// <summary>
    /// The wheel is built around its own origin, and the template moves it to its Place. Its name
    /// serves as file name too, so it must differ from the other wheels and from fixed names such
    /// as "set" or "floor".
    /// </summary>
    private static Mesh Build(StageWheel wheel)
    {
        var carpenter = new Carpenter();
        wheel.Build(carpenter);
        return carpenter.ToMesh(wheel.Name);
    }

    /// <summary>
    /// Without a material, the mesh's name is used for it as well: "place" finds place's material,
    /// while the tower has to ask for "set".
    /// </summary>
    public static XElement Mesh(string name, string file, int order = 0, string? material = null) => Part("MeshRenderer", name, ("mesh", file), ("sharedMaterial", material ?? file), ("sortingOrder", order.ToString(CultureInfo.InvariantCulture)));

    /// <summary>A part that is drawn: the renderer comes first, and further classes by "class".</summary>
    public static XElement Part(string tag, string name, params (string Word, string Value)[] words) =>
        new(tag, new XAttribute("name", name), words.Select(static word => new XAttribute(word.Word, word.Value)));

    /// <summary>
    /// One renderer holds the whole row, and its children carry just a name and a position. The
    /// settings get the class as a prefix, so ("fan", "24") becomes StageLamps.fan="24".
    /// </summary>
    private static XElement Lamps(string name, int count, string each, Func<int, Vector3> at, params (string, string)[] words)
    {
        XElement row = Part("MeshRenderer", name, [("class", "StageLamps"), ("sharedMaterial", "Velmo/StageLamps"), ("sortingOrder", FormattableString.Invariant($"{PoolOrder}")), .. words.Select(static word => ($"StageLamps.{word.Item1}", word.Item2))]);
        row.Add(Enumerable.Range(0, count).Select(i => Part("StageLamp", $"{each}_{i}", ("position", Numbers(at(i))))));
        return row;
    }

    /// <summary>
    /// Place and turn repeat those in Rig.BuildScreens and have to change with them. The frame
    /// there is 2.4 by 1.42, which leaves a rim of 0.08 around this 2.24 by 1.26.
    /// </summary>
    private static XElement Screen(int i) => Part(
        "MeshRenderer", $"Screen_{i}", ("class", "LiveMonitor"), ("mesh", "panel"), ("sharedMaterial", "screen"), ("LiveMonitor.image", "SubCamera"), ("tileX", $"{SheetColumns}"), ("tileY", $"{SheetRows}"), ("fps", "8"),
        ("position", Numbers(new(i == 0 ? 3.05f : -3.05f, 2.85f, -2))), ("rotation", i == 0 ? "0 -17 0" : "0 17 0"), ("scale", "2.24 1.26 1"));

    private static XElement Flare(int i) => Part(
        "MeshRenderer", $"Flare_{i}", ("class", "BillboardView LiveLightFlare"), ("mesh", "panel"), ("sharedMaterial", "Velmo/Flare"), ("sortingOrder", FormattableString.Invariant($"{LightOrder}")),
        ("position", Numbers(new(2.25f - i * 1.5f, 0.62f, -2.25f))), ("LiveLightFlare.color", "#ffe2a8"), ("LiveLightFlare.scale", "0.5"));

    /// <summary>
    /// Invariant, so that a system with decimal commas writes the same file. Three decimals at
    /// most: (2.75, 0.46, -2.6) gives "2.75 0.46 -2.6".
    /// </summary>
    public static string Numbers(Vector3 it) => FormattableString.Invariant($"{it.X:0.###} {it.Y:0.###} {it.Z:0.###}");

    /// <summary>Its pictures follow each other as words on a page do.</summary>
    private static byte[] DrawSheet(StagePlan plan)
    {
        const int width = 128, height = 72, count = SheetColumns * SheetRows;
        using SKImage sheet = Picture.Draw(width * SheetColumns, height * SheetRows, canvas =>
        {
            for (int i = 0; i < count; i++)
            {
                canvas.Save();
                // The clip is set in the sheet's coordinates, before the origin moves, and keeps a
                // drawing from spilling into its neighbours. The whole division comes first:
                // picture 5 is in column 1, row 1, at (128, 72).
                canvas.ClipRect(SKRect.Create(i % SheetColumns * width, i / SheetColumns * height, width, height));
                canvas.Translate(i % SheetColumns * width, i / SheetColumns * height);
                // The share runs from 0 to 0.875 and never reaches 1, so a drawing that repeats
                // after 1 loops without showing the same picture twice.
                plan.Screen(new Pencil(canvas, 1), (float)i / count);
                // Undoes clip and shift together; otherwise the next picture would start from this
                // one's corner and be clipped away.
                canvas.Restore();
            }
        });
        return Picture.Png(sheet);
    }
}
