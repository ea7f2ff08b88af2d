/*
 * Checks that ModelFile writes and reads models without loss, and that reading refuses forged or
 * damaged files with InvalidDataException. The tests start from the bytes of one small figure and
 * cut them off, flip them or, through Describe, replace text in the JSON description while the
 * lengths around it stay consistent. Damage that goes unnoticed must still leave a model that
 * passes Check.
 */
using System.Buffers.Binary;
using System.Text;

namespace Velmo.Engine.Tests.Models;

public sealed class ModelFileTests : GameTest
{
    private readonly byte[] file = ModelFile.Write(PaperSinger.Create());

    [Fact]
    public void What_is_read_writes_the_same_file()
    {
        ModelAsset read = ModelFile.Read("singer", file);
        Assert.Equal(["smile", "open"], read.Nodes[2].Parts[0].Mesh.MorphTargets.Select(static it => it.Name));
        Assert.Equal(file, ModelFile.Write(read));
    }

    /// <summary>Other programs see +X on the figure's left, and the first row of a picture at its top.</summary>
    [Fact]
    public void Other_programs_see_the_left_arm_on_the_left()
    {
        SharpGLTF.Schema2.ModelRoot other = SharpGLTF.Schema2.ModelRoot.ParseGLB(file);
        // The figure has this arm at −10; writing mirrors X, so the file holds +10.
        Assert.Equal(new Vector3(10, 10, 0), other.LogicalNodes.Single(static it => it.Name == "Left_Arm").LocalTransform.Translation);
    }

    [Fact]
    public void A_file_cut_off_at_any_byte_is_refused()
    {
        for (int length = 0; length < file.Length; length++)
            Assert.Throws<InvalidDataException>(() => ModelFile.Read("singer", file[..length]));
    }

    /// <summary>What is read although a byte is another one can be shown without looking again.</summary>
    [Fact]
    public void No_byte_of_a_file_is_believed()
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        int refused = 0;
        for (int at = 0; at < file.Length; at++)
        {
            byte[] damaged = [.. file];
            // An even place changes by one bit, an odd one by all eight: a 4 becomes 5 or 251. An
            // exception other than InvalidDataException fails the test.
            damaged[at] ^= (byte)(at % 2 == 0 ? 1 : 0xFF);
            try
            {
                Check(ModelFile.Read("singer", damaged));
            }
            catch (InvalidDataException)
            {
                refused++;
            }
        }

        TakeErrors(); // Of the picture: it is shown as damaged.
        // Guards against a reader that accepts nearly everything. The limit after it allows a
        // million bytes per attempt on average, so a forged size must not be allocated unchecked.
        Assert.True(refused > file.Length / 4, $"{refused} of {file.Length} were refused");
        Assert.True(GC.GetAllocatedBytesForCurrentThread() - before < file.Length * 1_000_000L, "It took more memory than it may");
    }

    /// <summary>
    /// Counts and lengths beyond the file, a node that is its own child, a child named twice, a
    /// joint beyond the figure's nodes, and accessors without a bufferView, whose count no bytes
    /// would bound.
    /// </summary>
    [Theory]
    [InlineData("\"count\":8", "\"count\":2000000000")]
    [InlineData("\"byteLength\":96", "\"byteLength\":2000000000")]
    [InlineData("\"children\":[1,2]", "\"children\":[0,2]")]
    [InlineData("\"children\":[1,2]", "\"children\":[1,1]")]
    [InlineData("\"joints\":[0,1]", "\"joints\":[0,9]")]
    [InlineData("\"bufferView\":0,", "")]
    [InlineData("\"bufferView\":0,\"componentType\":5126,\"count\":4,\"max\":[5,28,0],\"min\":[-5,22,0]", "\"componentType\":5126,\"count\":2000000000")]
    [InlineData("\"count\":4,\"max\":[0,0,0],\"min\":[-0,-2,0]", "\"count\":2000000000")]
    [InlineData("\"sparse\":{\"count\":1", "\"sparse\":{\"count\":2000000000")]
    public void A_forged_description_is_refused(string sound, string forged) =>
        Assert.Throws<InvalidDataException>(() => ModelFile.Read("singer", Describe(text => text.Replace(sound, forged), sound)));

    /// <summary>Whoever walks up from each of them walks for so long that nobody overlooks it.</summary>
    [Fact]
    public void Half_a_million_nodes_that_hang_on_each_other_are_refused()
    {
        // Node 0 names node 1 as its child, and so on up to node 499,999, which names 500,000,
        // where the former first node now stands.
        string chain = string.Concat(Enumerable.Range(1, 500_000).Select(static next => $"{{\"children\":[{next}]}},"));
        byte[] forged = Describe(text => text.Replace("\"nodes\":[{", $"\"nodes\":[{chain}{{"), "\"nodes\":[{");
        Assert.Throws<InvalidDataException>(() => ModelFile.Read("singer", forged));
    }

    private static void Check(ModelAsset model)
    {
        foreach (ModelPart part in model.Nodes.SelectMany(static it => it.Parts))
        {
            int count = part.Mesh.Positions.Length;
            Assert.All(part.Mesh.Triangles.ToArray(), corner => Assert.InRange(corner, 0, count - 1));
            Assert.All(part.Mesh.Positions.ToArray(), static it => Assert.True(float.IsFinite(it.Length())));
            Assert.All(part.Mesh.MorphTargets, it => Assert.InRange(it.First + it.Moves.Length, 0, count));
        }
    }

    /// <summary>The file with another description before its numbers.</summary>
    private byte[] Describe(Func<string, string> change, string known)
    {
        // A GLB file has its total length at byte 8, the length of the description at 12 and the
        // text from 20 on.
        int length = BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(12));
        string text = Encoding.UTF8.GetString(file, 20, length);
        Assert.True(text.Contains(known), text);
        byte[] changed = Encoding.UTF8.GetBytes(change(text));
        // Rounds up to a multiple of four, 101 to 104 for example. Resize fills up with zeros,
        // which then become spaces, since JSON may end in those.
        Array.Resize(ref changed, (changed.Length + 3) / 4 * 4);
        changed.AsSpan().Replace((byte)0, (byte)' ');
        byte[] whole = [.. file[..20], .. changed, .. file[(20 + length)..]];
        // Both lengths are set anew, so that a refusal comes from the forged text and not from a
        // wrong length.
        BinaryPrimitives.WriteInt32LittleEndian(whole.AsSpan(8), whole.Length);
        BinaryPrimitives.WriteInt32LittleEndian(whole.AsSpan(12), changed.Length);
        return whole;
    }
}
