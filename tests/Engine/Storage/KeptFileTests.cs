/*
 * Damages the files behind KeptFile on the disk and checks what Read still returns. One test
 * spoils a single file at a time and expects the text back; the other spoils them all and expects
 * an error that leaves them untouched, until SetAside clears the way for new data. Open is the
 * reader passed to Read: by throwing it tells that the content is not usable.
 */
using System.Text;
using Velmo.Shared;

namespace Velmo.Engine.Tests.Storage;

public sealed class KeptFileTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("velmo-kept-").FullName;

    private string FilePath => Path.Combine(folder, "save");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Whatever_happens_to_one_file_the_other_one_mends_it()
    {
        string data = "what the player has set";
        // Emptied, cut in half, first byte changed and last byte changed.
        Func<byte[], byte[]>[] damages =
        [
            static _ => [], static whole => whole[..(whole.Length / 2)],
            static whole => [(byte)(whole[0] + 1), .. whole[1..]], static whole => [.. whole[..^1], (byte)(whole[^1] + 1)],
        ];
        KeptFile.Write(FilePath, "older"u8);
        KeptFile.Write(FilePath, Encoding.UTF8.GetBytes(data));
        string[] files = Directory.GetFiles(folder);
        foreach (Func<byte[], byte[]> damage in damages)
        {
            // By turns: what one damage has cost must be mended before the next.
            foreach (string path in (string[])[.. files, .. files])
            {
                FileStore.Write(path, damage(File.ReadAllBytes(path)));
                Assert.Equal(data, KeptFile.Read(FilePath, Open));
                File.Delete(path);
                // This read must also write the deleted file again, or the next turn would damage
                // the last one left.
                Assert.Equal(data, KeptFile.Read(FilePath, Open));
            }
        }
    }

    [Fact]
    public void What_nothing_can_mend_stays_as_it_lies_until_it_is_set_aside()
    {
        KeptFile.Write(FilePath, "what"u8);
        string[] files = Directory.GetFiles(folder);
        foreach (string path in files) FileStore.Write(path, "else"u8);
        Assert.Throws<InvalidDataException>(() => KeptFile.Read(FilePath, Open));
        Assert.All(files, static path => Assert.Equal("else"u8, File.ReadAllBytes(path)));

        for (int i = 0; i < 2; i++)
        {
            KeptFile.SetAside(FilePath);
            // Null means that nothing is stored, unlike the exception for content that cannot be
            // used.
            Assert.Null(KeptFile.Read(FilePath, Open));
            KeptFile.Write(FilePath, "what"u8);
        }

        // With two files for each write, six are the pair in use and two pairs set aside, so the
        // second SetAside must not replace the first.
        Assert.Equal(6, Directory.GetFiles(folder).Length);
    }

    private static string Open(byte[] data) => Encoding.UTF8.GetString(data) is ['w', ..] text ? text : throw new InvalidDataException();
}
