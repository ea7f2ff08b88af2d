/*
 * Exercises the file helpers on a real temporary folder, which xUnit's new object per test creates
 * and Dispose removes. At builds paths inside it, Write puts a small file there along with its
 * parent folders, and Run steps a routine to its end and counts the frames it takes. The tests fix
 * what callers can rely on around links, unfinished writes, text encoding and errors.
 */
using System.Text;
using Kt;

namespace Velmo.Model.Tests.Common;

public sealed class FileUtilityTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("velmo-files-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Emptying_a_folder_takes_read_only_files_but_nothing_behind_links(bool deleteMine)
    {
        string outside = At("outside/kept.txt"), target = At("target");
        Write(outside);
        Write(At("target/deep/er/locked.txt"));
        // Windows refuses to delete a read-only file, so a plain recursive delete would stop here.
        File.SetAttributes(At("target/deep/er/locked.txt"), FileAttributes.ReadOnly);
        // The three links lead to a folder, a file and nothing. Following the first two would
        // destroy kept.txt, which is checked at the end.
        Directory.CreateSymbolicLink(At("target/folder"), At("outside"));
        File.CreateSymbolicLink(At("target/file"), outside);
        File.CreateSymbolicLink(At("target/nowhere"), At("missing"));

        FileUtility.DeleteDirectoryAll(target, deleteMine);

        Assert.Equal(!deleteMine, Directory.Exists(target));
        Assert.True(deleteMine || Directory.GetFileSystemEntries(target).Length == 0);
        // A missing folder is accepted with either flag.
        FileUtility.DeleteDirectoryAll(At("missing"), deleteMine);

        Directory.CreateSymbolicLink(At("link"), At("outside"));
        // Here the given path is itself a link: the link goes, its target stays.
        FileUtility.DeleteDirectoryAll(At("link"), deleteMine: true);
        Assert.False(Path.Exists(At("link")));
        Assert.True(File.Exists(outside));
    }

    /// <summary>
    /// The frames are the length divided by 10, rounded up: 25 bytes take 3. Exactly 10 take 1,
    /// with no extra frame for an empty chunk, and an empty file finishes without yielding.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(3, 1)]
    [InlineData(10, 1)]
    [InlineData(25, 3)]
    public void Large_files_take_one_chunk_a_frame(int length, int frames)
    {
        byte[] data = [.. Enumerable.Range(0, length).Select(i => (byte)i)];
        Write(At("file"));
        Assert.Equal(frames, Run(FileUtility.WriteAllBytesAsync(At("file"), data, 10)));

        byte[]? read = null;
        Assert.Equal(frames, Run(FileUtility.ReadAllBytesAsync(At("file"), bytes => read = bytes, 10)));
        // For length 0 this needs an empty array; null would mean the callback was not given the
        // content.
        Assert.Equal(data, read);
        // The name stands alone, so a helper file used while writing must be gone by now.
        Assert.Equal(["file"], Directory.GetFileSystemEntries(folder).Select(FileUtility.GetFileName));
    }

    [Fact]
    public void A_write_stopped_early_leaves_the_old_file()
    {
        Write(At("file"));
        IEnumerator<object?> routine = FileUtility.WriteAllBytesAsync(At("file"), new byte[25], 10);
        routine.MoveNext();
        // Disposing a routine that waits at a yield runs its open finally blocks. The old text
        // must survive and no half-written file may remain.
        routine.Dispose();

        Assert.Equal("text", FileUtility.ReadTextFile(At("file")));
        Assert.Single(Directory.GetFileSystemEntries(folder));
    }

    [Fact]
    public void Texts_are_written_without_a_mark_and_read_with_one()
    {
        FileUtility.WriteTextFile(At("text"), "夜");
        // These are the three bytes of the character alone; a byte order mark would add three
        // more.
        Assert.Equal("夜"u8.ToArray(), FileUtility.ReadAllBytes(At("text")));

        FileUtility.WriteAllBytes(At("text"), [.. Encoding.UTF8.Preamble, .. "夜"u8]);
        Assert.Equal("夜", FileUtility.ReadTextFile(At("text")));
    }

    [Fact]
    public void A_file_that_came_with_the_program_is_read_by_path_or_address()
    {
        // The name holds a space and a literal %20. In an address the percent sign itself is
        // escaped, giving %2520, so addresses must be unescaped exactly once and plain paths not
        // at all.
        Write(At("a b%20c.txt"));
        Assert.Equal("text", FileUtility.ReadTextFileFromStreamingAssets(At("a b%20c.txt")));
        Assert.Equal("text", FileUtility.ReadTextFileFromStreamingAssets($"file://{folder}/a%20b%2520c.txt"));
        Assert.Null(FileUtility.ReadAllBytesFromStreamingAssets(At("missing")));
        Assert.Null(FileUtility.ReadAllBytesFromStreamingAssets(folder));

        var read = new List<byte[]?>();
        Run(FileUtility.ReadAllBytesFromStreamingAssetsAsync(null, At("a b%20c.txt"), read.Add));
        Run(FileUtility.ReadAllBytesFromStreamingAssetsAsync(null, At("missing"), read.Add));
        // The callback also runs for a missing file, with null, so a waiting caller hears of it.
        Assert.Equal([[.. "text"u8], null], read);
    }

    [Fact]
    public void Failures_go_to_the_caller_but_for_the_two_questions()
    {
        using var log = new LogCapture();
        Write(At("sub/file"));
        Assert.Throws<IOException>(() => FileUtility.DeleteDirectory(At("sub")));
        // Only a missing folder is an error here; a missing file in an existing folder is passed
        // over quietly below.
        Assert.Throws<DirectoryNotFoundException>(() => FileUtility.DeleteFile(At("missing/file")));
        Assert.Throws<DirectoryNotFoundException>(() => FileUtility.WriteAllBytes(At("missing/file"), []));
        FileUtility.DeleteFile(At("missing"));
        Assert.False(FileUtility.Exists(At("missing")));
        Assert.Empty(log.Lines);

        // This question answers false and logs the failure, whereas Exists stays silent.
        Assert.False(FileUtility.IsDirectory(At("missing")));
        Assert.Single(log.Lines);
        Assert.True(FileUtility.IsDirectory(folder));
    }

    [Fact]
    public void A_build_tells_where_it_comes_from()
    {
        using var game = new PretendGame();
        // PretendGame saves BuiltInText but does not set it, so this null depends on the provider
        // in place before the test.
        Assert.Null(CloudBuildManifest.Load());
        GameContext.BuiltInText = path => path == CloudBuildManifest.JsonPath ? """{"scmBranch":"main","other":1}""" : null;
        Assert.Equal("main", CloudBuildManifest.Load()!.ScmBranch);
    }

    private string At(string path) => Path.Join(folder, path);

    private static void Write(string path)
    {
        FileUtility.CreateBaseDirectory(path);
        FileUtility.WriteTextFile(path, "text");
    }

    private static int Run(IEnumerator<object?> routine)
    {
        // Each true from MoveNext counts as one frame. Yielded values are ignored, so a nested
        // routine would not be run.
        int frames = 0;
        using (routine)
        {
            while (routine.MoveNext()) frames++;
        }

        return frames;
    }
}
