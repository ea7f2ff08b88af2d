/*
 * Writes a small model bundle and a motion bundle to disk when it is created and deletes both when
 * it is disposed. The static helpers write into the same two bundles, so a test can replace a
 * record, add a clip or remove a file before a loader reads it. The numbers in the clips and in
 * the record are what the tests expect to find again.
 */
using System.Text;

namespace Velmo.Client.Tests;

/// <summary>A person of one square with a few motions, as bundles that lie beside the program.</summary>
internal sealed class PaperPerson : IDisposable
{
    // Several programs with tests share one folder.
    public static readonly string Model = $"live2d/model/paper{Environment.ProcessId}", Motion = $"live2d/motion/paper{Environment.ProcessId}_motion_base";

    private static readonly string Folder = Path.Combine(Folders.Package, "Resources", "Bundles");

    public PaperPerson()
    {
        Write(Model, "paper.puppet", PuppetFile.Write(Create()));
        Write(Model, "paper.png", PictureFile.WritePng([255, 0, 0, 255], 1, 1));
        Write(Model, "paper.json", """{"springs":[{"target":"SWING","follows":{"PARAM_HEAD_X":1},"stiffness":90,"damping":9}]}""");
        // The record names the texture with a folder, but the file lies directly in the bundle, so
        // a loader has to go by the file name alone.
        Record(new Model2DBuildModelData { ModelFileName = "paper.puppet", TextureNames = ["pages/paper.png"], PhysicsFileName = "paper.json" });
        // Only the first motion carries blend times; the others show what happens when the record
        // has none.
        Write(Motion, Model2DBuildMotionData.FileName, Json.Write(new Model2DBuildMotionData
        {
            Motions =
            [
                new() { ClipAssetName = "m-one-pose_a", Meta = new() { FadeInTime = 0.3f, FadeOutTime = 0.4f } },
                .. new[] { "m-one-pose_b", "m-two-pose_a", "m-three-pose_a", "m-one-pose_to_m-two-pose", "nod" }.Select(name => new Model2DBuildMotion { ClipAssetName = name }),
            ],
            Facials = [new() { ClipAssetName = "f_joy" }],
        }));
        // Every motion turns the head by an amount of its own.
        Clip("m-one-pose_a", 1, 1);
        Clip("m-one-pose_b", 1, 2);
        Clip("m-two-pose_a", 1, 3);
        // The only clip here that loops, for tests that need a motion without an end.
        Clip("m-three-pose_a", 1, 4, loops: true);
        Clip("m-one-pose_to_m-two-pose", 0.5f, 5);
        Clip("nod", 1, 6);
        Clip("f_joy", 1, 7);
        // Has a clip and blend times in a file of its own but no entry in the record, so it must
        // be registered by name.
        Clip("late", 1, 8);
        Write(Motion, "late.asset", Json.Write(new Model2DBuildMotionMetaData { FadeInTime = 0.2f }));
    }

    /// <summary>
    /// The last number of a parameter is its value at rest: eyes open, mouth shut. The head's range
    /// of 30 to both sides leaves room for all the angles of the clips.
    /// </summary>
    public static PuppetModel Create() => new()
    {
        Name = "paper",
        UnitSize = 0.01f,
        Parameters =
        [
            new("PARAM_HEAD_X", -30, 30, 0), new("PARAM_EYE_L_OPEN", 0, 1, 1), new("PARAM_EYE_R_OPEN", 0, 1, 1),
            new("PARAM_MOUTH_OPEN_Y", 0, 1, 0), new("PARAM_BREATH", 0, 1, 0), new("SWING", -30, 30, 0),
        ],
        Pulls = [new PuppetPull(new PuppetDial(0))],
        Layers =
        [
            new("body")
            {
                // Two triangles share the diagonal from corner 1 to corner 2 and turn the same
                // way.
                Places = [new(-9, -9), new(9, -9), new(-9, 9), new(9, 9)], Texture = [new(0, 0), new(1, 0), new(0, 1), new(1, 1)], Triangles = [0, 1, 2, 1, 3, 2],
            },
        ],
    };

    /// <summary>
    /// Replaces the whole record, so whatever data leaves out, such as textures or physics, is gone
    /// for the next load.
    /// </summary>
    public static void Record(Model2DBuildModelData data) => Write(Model, Model2DBuildModelData.FileName, Json.Write(data));

    /// <summary>
    /// A single key at time 0 holds the head at one angle for the whole clip.
    /// </summary>
    public static void Clip(string name, float length, float head, bool loops = false) =>
        Write(Motion, $"{name}.anim", $"length {length}{(loops ? " loops" : "")}\nPuppet.PARAM_HEAD_X 0:{head}");

    public static void Write(string bundle, string file, string text) => Write(bundle, file, Encoding.UTF8.GetBytes(text));

    public static void Write(string bundle, string file, byte[] data) => FileStore.Write(Path.Combine(Folder, bundle, file), data);

    /// <summary>
    /// File.Delete is silent about a file that is not there, so a mistyped name removes nothing and
    /// gives no error.
    /// </summary>
    public static void Remove(string bundle, string file) => File.Delete(Path.Combine(Folder, bundle, file));

    public void Dispose()
    {
        foreach (string bundle in (string[])[Model, Motion]) Directory.Delete(Path.Combine(Folder, bundle), recursive: true);
    }
}
