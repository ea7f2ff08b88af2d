using System.Text;
using System.Xml.Linq;
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Solid;

/// <summary>Writes the audience as the game loads it: somebody with joints to move, their coats, what they wear and hold.</summary>
internal static class AudienceFiles
{
    /// <summary>So many different coats a crowd wears: more would not fit on one picture.</summary>
    private const int CrowdCoats = 8;

    /// <summary>Each of them is two draw calls, and thousands wear them: what has many parts is left to players.</summary>
    private static readonly string[] CrowdThings =
        [.. ((int[])[1, 4, 5, 6, 8, 9, 10]).Select(static number => FormattableString.Invariant($"avatar_accessory{number:00}"))];

    /// <summary>Where things are put on, under which joint.</summary>
    private static readonly (string Name, string Joint)[] Places = [("Accessory_face", "Head"), ("Penlight_L", "hand.left"), ("Penlight_R", "hand.right")];

    /// <summary>Somebody whose coat, skin and things the game chooses.</summary>
    public static IEnumerable<(string File, byte[] Data)> Body(float detail)
    {
        using Figure figure = AudienceFigure.Build("figure", AudienceCostume.Usual, detail);
        var mesh = new SolidMesh(figure, AudienceFigure.Height, keepsBones: true);
        return [Mesh(mesh), Text("figure.material", "Velmo/Audience"), Text("audience.xml", Template(mesh).ToString())];
    }

    /// <summary>What somebody sees of themselves, moved like all others.</summary>
    public static IEnumerable<(string File, byte[] Data)> Arms()
    {
        using Figure figure = AudienceFigure.BuildArms("arms_figure", AudienceCostume.Usual);
        var mesh = new SolidMesh(figure, AudienceFigure.Height, keepsBones: true);
        return [Mesh(mesh), Text("arms.xml", Template(mesh).ToString())];
    }

    /// <summary>A coat, and where skin is seen.</summary>
    public static IEnumerable<(string File, byte[] Data)> Coat(AudienceCostume costume)
    {
        using Figure figure = AudienceFigure.Build("figure", costume, 1);
        (string File, byte[] Data) coat = figure.Atlas.Write("costume_tex");
        using var pixels = SKBitmap.Decode(coat.Data);
        pixels.Pixels = Array.ConvertAll(pixels.Pixels, static color => new SKColor((byte)(255 - color.Alpha), (byte)(255 - color.Alpha), (byte)(255 - color.Alpha)));
        using SKImage skin = SKImage.FromBitmap(pixels);
        return [coat, ("skin_tex.png", Picture.Png(skin))];
    }

    /// <summary>Something to wear on the head.</summary>
    public static IEnumerable<(string File, byte[] Data)> Thing(string name, Action<Figure, Hold> build)
    {
        using Figure figure = AudienceThings.Build(name, build);
        return
        [
            Mesh(new SolidMesh(figure, AudienceFigure.Height)), figure.Atlas.Write($"{name}_C"), Text($"{name}_thing.material", $"Velmo/Audience\n_MainTex {name}_C"),
            Text($"{name}.xml", $"""<MeshRenderer mesh="{name}" sharedMaterial="{name}_thing"/>"""),
        ];
    }

    /// <summary>A light for one hand, and the air that shines around it.</summary>
    public static IEnumerable<(string File, byte[] Data)> Light(AudienceLight light)
    {
        using Figure figure = light.Build();
        return
        [
            Mesh(new SolidMesh(figure, AudienceFigure.Height)), figure.Atlas.Write("light_C"), Text("light.material", "Velmo/AudienceLight\n_MainTex light_C\n_LightColor #ffffff"),
            Text("glow.material", "Velmo/AudienceGlow\n_LightColor #ffffff\n_Near 1000"),
            Text($"{light.Asset}.xml", FormattableString.Invariant($"""
                <Part>
                  <MeshRenderer mesh="light" sharedMaterial="light"/>
                  <PenlightGlow sharedMaterial="glow" sortingOrder="6" from="{light.From / 100}" reach="{light.Reach / 100}"/>
                </Part>
                """)),
        ];
    }

    /// <summary>
    /// Thousands: their form from near and far, the coats side by side, what they wear and hold. All meshes have the same joints, so that one pose moves them.
    /// </summary>
    public static IEnumerable<(string File, byte[] Data)> Crowd()
    {
        foreach ((string, byte[]) file in Body(detail: 0.6f)) yield return file;
        using (Figure far = AudienceFigure.Build("far", AudienceCostume.Usual, 0.25f, hasFace: false)) yield return CrowdMesh(far);
        using (Figure lights = AudienceLight.BuildForCrowd())
        {
            yield return CrowdMesh(lights);
            yield return lights.Atlas.Write("lights_C");
            yield return Text("lights.material", "Velmo/AudienceLight\n_MainTex lights_C");
        }

        yield return ("coats.webp", DrawCoats());
        yield return Text("coat.material", FormattableString.Invariant($"Velmo/Audience\n_MainTex coats\n_Coats {CrowdCoats}"));
        foreach ((string name, Action<Figure, Hold> build) in AudienceThings.All.Where(static it => CrowdThings.Contains(it.Asset)))
        {
            using Figure near = AudienceThings.BuildForCrowd(name, build, 0.6f), far = AudienceThings.BuildForCrowd($"{name}_far", build, 0.2f);
            yield return CrowdMesh(near);
            yield return CrowdMesh(far);
            yield return near.Atlas.Write($"{name}_C");
            yield return Text($"{name}.material", $"Velmo/Audience\n_MainTex {name}_C\n_Coats 1");
        }
    }

    public static (string, byte[]) Mesh(SolidMesh mesh) => (mesh.Figure.Name + ModelFile.Extension, mesh.Write());

    public static (string, byte[]) Text(string name, string text) => (name, Encoding.UTF8.GetBytes(text));

    private static (string, byte[]) CrowdMesh(Figure figure) => Mesh(new SolidMesh(figure, AudienceFigure.Height, keepsBones: true));

    private static byte[] DrawCoats()
    {
        SKImage[] coats = [.. AudienceCostume.All.TakeLast(CrowdCoats).Select(static costume =>
        {
            using Figure figure = AudienceFigure.Build("figure", costume, 1);
            return SKImage.FromEncodedData(figure.Atlas.Write("coat").Data);
        })];
        using SKImage sheet = Picture.Draw(coats[0].Width * CrowdCoats, coats[0].Height, canvas =>
        {
            for (int i = 0; i < coats.Length; i++) canvas.DrawImage(coats[i], i * coats[0].Width, 0, new SKSamplingOptions(SKFilterMode.Nearest));
        });
        Array.ForEach(coats, static coat => coat.Dispose());
        return Picture.Webp(sheet);
    }

    private static XElement Template(SolidMesh mesh)
    {
        var parts = new Dictionary<string, XElement>();
        var root = new XElement("Animator");
        Skeleton skeleton = mesh.Figure.Skeleton;
        foreach (Bone bone in skeleton.Bones)
        {
            Bone? parent = bone.Parent < 0 ? null : skeleton.Bones[bone.Parent];
            Vector3 place = mesh.Turn(bone.Place - (parent?.Place ?? default));
            var part = new XElement("Part", new XAttribute("name", bone.Name), new XAttribute("position", FormattableString.Invariant($"{place.X:0.#####} {place.Y:0.#####} {place.Z:0.#####}")));
            part.Add(Places.Where(it => it.Joint == bone.Name).Select(static it => new XElement("Part", new XAttribute("name", it.Name))));
            parts[bone.Name] = part;
            (parent is null ? root : parts[parent.Name]).Add(part);
        }

        // It comes first: whoever looks for somebody's renderer means their body.
        root.AddFirst(new XElement(
            "SkinnedMeshRenderer", new XAttribute("name", "mesh"), new XAttribute("mesh", mesh.Figure.Name), new XAttribute("sharedMaterial", "figure"),
            new XAttribute("bones", string.Join(", ", mesh.Holding.Select(static bone => bone.Name))), new XAttribute("rootBone", "hips")));
        return root;
    }
}
