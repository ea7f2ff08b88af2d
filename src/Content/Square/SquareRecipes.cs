/*
 * Collects the meshes, materials, pictures and template that make up the square. Files is the one
 * source for both the Recipe, which adds them to the game's bundle, and the Exhibit, which writes
 * a bundle of its own. Build fills a SquareSet from the plan, and the template then refers to
 * meshes and materials by name, so a name changed in one place must change in the other.
 */
using System.Text;
using System.Xml.Linq;
using Velmo.Content.Stages;
using Velmo.Engine;

namespace Velmo.Content.Square;

/// <summary>The square before the hall, as the game loads it. The page "square.txt" says what stands where.</summary>
internal static class SquareRecipes
{
    public static Recipe Recipe { get; } = new()
    {
        Name = "square before the hall",
        Effort = 3,
        Make = static output =>
        {
            foreach ((string file, byte[] data) in Files()) output.Add(AssetBundleNames.GetVirtualLiveSquareName(), file, data);
        },
    };

    public static Exhibit Exhibit { get; } = new("square", static path => Shared.SafeFile.Write($"{path}.bundle", BundleWriter.Write([.. Files()])));

    /// <summary>
    /// A lazy sequence: going through it again builds and draws everything again.
    /// </summary>
    private static IEnumerable<(string File, byte[] Data)> Files()
    {
        SquarePlan plan = SquarePlan.Instance;
        // The plan is flat, so its Y becomes z.
        var ring = new Vector3(plan.Ring.X, 0, plan.Ring.Y);
        foreach (Mesh mesh in (Mesh[])[Build(plan, ring).ToMesh("set"), StageFrame.Wall(), RingOfWater.Band()]) yield return StageFiles.Model(mesh);
        // The names place0 to place2 come from the loop over Harbour.Hours below, so the order of
        // the hours decides which slot each picture fills.
        yield return StageFiles.Material("place", "Velmo/SquarePlace", "_MainTex place0", "_SubTex place1", "_LightMapTex place2");
        yield return StageFiles.Material("set", "Velmo/SquareSet", "_ColorTex tones");
        yield return StageFiles.Material("band", "Velmo/SquareBand");
        for (int i = 0; i < Harbour.Hours.Length; i++) yield return ($"place{i}.webp", Harbour.Draw(Harbour.Hours[i]));
        yield return ("tones.png", Harbour.DrawTones());
        var template = new XElement(
            "Part",
            StageFiles.Part("MeshRenderer", "Place", ("mesh", "place"), ("sharedMaterial", "place"), ("sortingOrder", "1"), ("rotation", "0 180 0"), ("scale", "1.7 1.7 1.7"), ("position", "0 -0.9 6")),
            StageFiles.Part("MeshRenderer", "Set", ("mesh", "set"), ("sharedMaterial", "set")),
            StageFiles.Part("MeshRenderer", "Band", ("mesh", "band"), ("sharedMaterial", "band"), ("sortingOrder", "2"), ("position", StageFiles.Numbers(ring + new Vector3(0, 0.95f, 0)))),
            RingOfWater.Fountain(ring));
        // Reads the finished template, so the fountain has to be in it by now.
        foreach ((string, byte[]) file in Specks.FilesOf(template)) yield return file;
        yield return ("square.xml", Encoding.UTF8.GetBytes(template.ToString()));
    }

    private static SquareSet Build(SquarePlan plan, Vector3 ring)
    {
        var set = new SquareSet();
        // The lamps keep the order of the plan, and the counter below follows the same order. Lamp
        // n therefore has the same light in the paving and on its post.
        Paving.Build(set, ring, [.. plan.Things.Where(static it => it.Kind == "lamp").Select(static it => it.Place)]);
        Paving.BuildStrings(set.Plain);
        RingOfWater.Build(set, ring);
        Furniture.BuildQuay(set.Plain);
        Furniture.BuildStrings(set);
        int lamps = 0;
        foreach (SquareThing thing in plan.Things)
        {
            // The lamp counter rises inside this action, so it has to run exactly once for each
            // thing.
            set.At(thing.Place, thing.Turn, () =>
            {
                if (thing.Kind == "lamp") Furniture.BuildLamp(set, SquareLight.Lamp + lamps++);
                else if (thing.Kind == "bench") Furniture.BuildBench(set.Plain);
                else if (thing.Kind == "tub") Furniture.BuildTub(set.Plain, thing.Place.X > 0 == thing.Place.Y < 7);
                else if (thing.Kind == "stand") Stalls.BuildStand(set);
                else if (thing.Kind == "board") Stalls.BuildBoard(set);
            });
        }

        return set;
    }
}
