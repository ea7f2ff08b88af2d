/*
 * Draws small skeletons made in memory and checks pixels at chosen points, or the count of draw
 * calls. The constructor fills the atlas with a picture of four texels, and Rectangle shows it
 * from -10 to 10, so each quarter has its own colour and a point 5 from the middle lies well
 * inside one. Show makes a slot per attachment, in the given order, and adds a drawing that stays
 * for the rest of the test. Step then draws the frame and At reads it.
 */
namespace Velmo.Engine.Tests.Skeletons;

public class SkeletonDrawingTests : DrawingTest
{
    private readonly SpriteAtlas atlas = new();

    /// <summary>A picture of four colours: red and green below, blue and white above.</summary>
    public SkeletonDrawingTests()
    {
        // Without smoothing each quarter keeps one pure colour, so pixels can be compared exactly.
        var texture = new Texture(2, 2) { IsSmooth = false };
        texture.Write([255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 255, 255, 255, 255]);
        atlas.Add(new Sprite(texture) { Name = "four" });
    }

    [Theory]
    [InlineData(false, false, "#ff0000ff", "#00ff00ff", "#0000ffff")]
    [InlineData(true, false, "#00ff00ff", "#ff0000ff", "#ffffffff")]
    [InlineData(false, true, "#0000ffff", "#ffffffff", "#ff0000ff")]
    public void Pictures_and_meshes_show_upright_and_mirrored(bool flipX, bool flipY, string lowerLeft, string lowerRight, string upperLeft)
    {
        // The mesh counts v from the top: (0, 0) belongs to the corner (-10, 10), though the
        // texture's rows begin below. Placed like this it must look the same as the rectangle.
        var mesh = new SkelAttachment
        {
            type = (byte)SkelAttachmentType.Mesh, path = "four", vertexCount = 4, uvs = [0, 0, 1, 0, 1, 1, 0, 1], triangles = [0, 1, 2, 0, 2, 3],
            vertices = new SkeletonBinary.Vertices { vertices = [-10, 10, 10, 10, 10, -10, -10, -10] },
        };
        foreach (SkelAttachment attachment in (SkelAttachment[])[Rectangle(), mesh])
        {
            Skeleton skeleton = Show(attachment);
            (skeleton.FlipX, skeleton.FlipY) = (flipX, flipY);
            Step();
            Assert.Equal((lowerLeft, lowerRight, upperLeft), (At(-5, -5), At(5, -5), At(-5, 5)));
            // The drawing of this figure stays registered, so it is made invisible before the next
            // one is shown in the same place.
            skeleton.Color = Color.Clear;
        }
    }

    [Fact]
    public void A_shape_cuts_the_slots_up_to_its_last_one()
    {
        // The letter L: its inner corner lies in the middle.
        var cut = new SkelAttachment
        {
            type = (byte)SkelAttachmentType.Clipping, endSlot = 1, vertexCount = 6,
            vertices = new SkeletonBinary.Vertices { vertices = [-10, -10, 10, -10, 10, 0, 0, 0, 0, 10, -10, 10] },
        };
        SkelAttachment beside = Rectangle();
        beside.x = 20;
        // The slots are 0, 1 and 2 in this order. endSlot 1 makes the first rectangle the last one
        // to be cut; the one beside it, from 10 to 30, stays whole and shows its white quarter at
        // (25, 5).
        Show(cut, Rectangle(), beside);
        Step();
        Assert.Equal(("#ff0000ff", "#00ff00ff", "#0000ffff", "#00000000"), (At(-5, -5), At(5, -5), At(-5, 5), At(5, 5)));
        Assert.Equal("#ffffffff", At(25, 5));
    }

    [Theory]
    [InlineData(SlotBlendMode.Additive, SkelSlot.NotDark, "#ff7f7fff")]
    [InlineData(SlotBlendMode.Multiply, SkelSlot.NotDark, "#7f0000ff")]
    [InlineData(SlotBlendMode.Screen, SkelSlot.NotDark, "#ff0000ff")]
    [InlineData(SlotBlendMode.Normal, 0x0000FF, "#ff00ffff")]
    public void Slots_meet_what_is_behind_them_in_their_own_way(SlotBlendMode mode, int dark, string color)
    {
        // Half grey behind the red quarter. Additive gives 1, 0.5, 0.5 and multiply 0.5, 0, 0. A
        // dark colour of blue fills the channels that the picture leaves dark, so red turns into
        // ff00ff.
        AddBox(new Color(0.5f, 0.5f, 0.5f), 64, 64, order: -1);
        Show(slot => (slot.blendMode, slot.darkColor) = ((int)mode, dark), Rectangle());
        Step();
        Assert.Equal(color, At(-5, -5));
    }

    [Fact]
    public void Forty_figures_of_one_person_take_one_draw_call()
    {
        DrawsInSoftware = false;
        for (int i = 0; i < 40; i++) Show(Rectangle(), Rectangle(), Rectangle());
        Step();
        // The closing bracket right after the count matters: the 120 pictures need one call of the
        // camera and no other kind, such as masks.
        Assert.Contains("(Camera 1)", Statistics.ToString());
    }

    private static SkelAttachment Rectangle() => new() { path = "four", width = 20, height = 20 };

    private Skeleton Show(params SkelAttachment[] attachments) => Show(static _ => { }, attachments);

    /// <summary>
    /// The key "it" can serve all slots because skin entries are found by slot and key. The slot is
    /// added first, so its index is Count - 1. Changes to a slot have to be made here, before
    /// SkeletonData is built from the file.
    /// </summary>
    private Skeleton Show(Action<SkelSlot> change, params SkelAttachment[] attachments)
    {
        var file = new SkelFile { bones = [new SkelBone()] };
        foreach (SkelAttachment attachment in attachments)
        {
            var slot = new SkelSlot { attachment = "it" };
            change(slot);
            file.slots.Add(slot);
            file.defaultSkin.slots.Add(new SkelSkinSlot { slot = file.slots.Count - 1, attachments = { new SkelSkinEntry { key = "it", attachment = attachment } } });
        }

        var skeleton = new Skeleton(new SkeletonData(file, [atlas]));
        var painter = new SkeletonPainter();
        // Reads the skeleton anew in each frame, so a flip or colour set on the returned object
        // shows with the next Step.
        Add(list => painter.Draw(list, skeleton, Matrix4x4.Identity));
        return skeleton;
    }
}
