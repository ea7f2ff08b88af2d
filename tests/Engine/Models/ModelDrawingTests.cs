/*
 * Draws a small figure through a camera and checks colours at points of the picture, to see that
 * mirroring, bones, morphs, templates and clips come out right. The constructor sends the figure
 * through ModelFile.Write and Read, so the file format is tested along with the drawing. Tests
 * change the figure, call Step to draw it and read points through ColorAt.
 */
using Velmo.Shared;

namespace Velmo.Engine.Tests.Models;

public sealed class ModelDrawingTests : DrawingTest
{
    private readonly SceneObject singer;

    public ModelDrawingTests()
    {
        singer = ModelFile.Read("singer", ModelFile.Write(PaperSinger.Create())).Create();

        // From the front: the camera stands before the figure and looks back at it.
        Camera.Transform.LocalPosition = new Vector3(0, 0, 50);
        Camera.Transform.LocalEulerAngles = new Vector3(0, 180, 0);
    }

    [Fact]
    public void Letters_are_readable_and_the_left_arm_is_on_the_left()
    {
        Step();
        Assert.Equal(("red", "blue"), (ColorAt(-5, 5), ColorAt(5, 5)));
        Assert.Equal(("", "blue"), (ColorAt(-18, 10), ColorAt(18, 10))); // Who faces us has the left arm on our right.
    }

    [Fact]
    public void A_mesh_follows_its_bones_and_takes_on_other_forms()
    {
        SceneObject arm = singer.FindDeep("Left_Arm")!;
        // The arm turns about its bone at (−10, 10) and then points up, to y = 20. The camera sees
        // X mirrored, so the arm leaves (18, 10) and shows up at (10, 18).
        arm.Transform.LocalEulerAngles = new Vector3(0, 0, -90);
        var face = singer.FindDeep("face")!.GetComponent<SkinnedMeshRenderer>()!;
        Step();
        Assert.Equal("", ColorAt(18, 10));
        Assert.NotEqual("", ColorAt(10, 18));
        Assert.Equal("", ColorAt(3, 21));

        // The form lowers the corners of the mouth from y = 22 to 20, which covers the point at 21
        // that was empty between face and body.
        face.SetMorph(face.FindMorph("open"), 1);
        Step();
        Assert.NotEqual("", ColorAt(3, 21));
    }

    /// <summary>People come as a template with objects of its own, which names the mesh of a model and the bones that hold it.</summary>
    [Fact]
    public void A_template_shows_the_mesh_of_a_model()
    {
        singer.DestroyImmediate();
        string path = Path.GetTempFileName();
        // The bones must be listed in the order of the mesh's weights, 0 for the body and 1 for
        // the arm. Left_Arm stands at (−10, 10, 0), where the bind pose expects it, so the shirt
        // keeps its form.
        SafeFile.Write(path, BundleWriter.Write(
        [
            ("shirt.glb", ModelFile.Write(PaperSinger.Create())), ("blue.png", PictureFile.WritePng([0, 0, 255, 255], 1, 1)),
            ("cloth.material", "Velmo/Model\n_MainTex blue"u8.ToArray()),
            ("body.xml", """
                <Part>
                  <Part name="Hip"/>
                  <Part name="Left_Arm" position="-10 10 0"/>
                  <SkinnedMeshRenderer mesh="shirt" sharedMaterial="cloth" bones="Hip, Left_Arm" rootBone="Hip"/>
                </Part>
                """u8.ToArray()),
        ]));
        Bundle bundle = Bundle.Open(path)!;
        SceneObject body = bundle.Load<Template>("body")!.Create();
        Step();
        Assert.Equal(("blue", "blue", ""), (ColorAt(-5, 5), ColorAt(18, 10), ColorAt(-18, 10)));
        Assert.Same(body.FindDeep("Hip")!.Transform, body.GetComponentInChildren<SkinnedMeshRenderer>()!.RootBone);
        bundle.Close(withAssets: true);
        File.Delete(path);
    }

    [Fact]
    public void A_clip_opens_a_mouth_by_name()
    {
        var clip = new Clip("sing", 1);
        clip.Tracks.Add(new ClipTrack("Position/face", nameof(SkinnedMeshRenderer), "open", [Curve.Parse("0:0 0.5:1 1:1")]));
        singer.AddComponent<Animator>().Controller = new StateMachine("sing", new AnimationState("sing", clip));
        // At 60 steps a second this is 0.67 s, past the key at 0.5 from which the mouth is fully
        // open.
        Step(40);
        Assert.NotEqual("", ColorAt(3, 21));
    }

    [Fact]
    public void A_moving_figure_makes_no_garbage()
    {
        var face = singer.FindDeep("face")!.GetComponent<SkinnedMeshRenderer>()!;
        // A first round lets one-time allocations happen before the count is taken.
        Dance(30);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Dance(30);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Dance(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                singer.Transform.LocalPosition = new Vector3(i % 2, 0, 0);
                face.SetMorph(0, i % 3 / 3f);
                Step();
            }
        }
    }

    private string ColorAt(int x, int y)
    {
        string color = At(x, y);
        // Cuts red and blue out of #RRGGBBAA and compares them as text, which orders two hex
        // digits like their numbers. Shading does not matter: #800000FF is still red.
        return color == "#00000000" ? "" : string.CompareOrdinal(color[1..3], color[5..7]) > 0 ? "red" : "blue";
    }
}
