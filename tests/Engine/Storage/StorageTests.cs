/*
 * Checks the storage classes against a temporary folder that Dispose removes: joining of names,
 * whole-file writes, preferences, secrets and JSON. Where something has to last, the tests open a
 * second object on the same path, so that the answer comes from the disk and not from memory.
 * Preferences and secrets keep a ".copy" beside the file, which matters for the order of the
 * steps: damage shows only once the copy is gone too.
 */
using System.Text;

namespace Velmo.Engine.Tests.Storage;

public sealed class StorageTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("velmo").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("thumbnail/music.bundle", true)]
    [InlineData("a/../b", true)]
    [InlineData("../outside", false)]
    [InlineData("a/../../outside", false)]
    [InlineData("..\\outside", false)]
    [InlineData("/etc/passwd", false)]
    [InlineData("C:\\windows", false)]
    [InlineData(".", false)]
    [InlineData("", false)]
    [InlineData("a\0b", false)]
    public void Names_from_outside_stay_in_their_folder(string name, bool isAllowed)
    {
        Assert.Equal(isAllowed, Folders.TryJoin(folder, name, out string path));
        // The separator belongs to the prefix, or a sibling such as "velmo12" would pass for
        // something inside "velmo1".
        if (isAllowed) Assert.StartsWith(folder + Path.DirectorySeparatorChar, path, StringComparison.Ordinal);
    }

    [Fact]
    public void A_write_that_fails_leaves_the_old_file_whole_and_nothing_beside_it()
    {
        string path = Path.Combine(folder, "a", "save");
        // Nothing has made the folder "a" before, so Write must create it.
        FileStore.Write(path, "old"u8);
        FileStore.Write(path, "newer"u8);
        Assert.Equal("newer"u8, FileStore.Read(path)!);

        Directory.CreateDirectory(Path.Combine(folder, "taken"));
        // A folder already has that name, so the write fails. The listing below then finds "save"
        // alone, with no half-written file left behind.
        Assert.ThrowsAny<Exception>(() => FileStore.Write(Path.Combine(folder, "taken"), "x"u8));
        Assert.Equal(["save"], Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Select(Path.GetFileName));
    }

    [Fact]
    public void Preferences_come_back_after_a_flush_and_survive_damage()
    {
        string path = Path.Combine(folder, "preferences.json");
        var preferences = new Preferences(path);
        preferences.Set("name", "月ゆき \"3\"");
        preferences.Set("speed", "5.25");
        preferences.Flush();
        // Set after the flush and never flushed, so the next object must still read 5.25.
        preferences.Set("speed", "6");

        var again = new Preferences(path);
        Assert.Equal("月ゆき \"3\"", again.GetText("name"));
        Assert.Equal("5.25", again.GetText("speed"));
        Assert.Equal("", again.GetText("absent"));

        File.AppendAllText(path, "}}");
        Assert.Equal("5.25", new Preferences(path).GetText("speed"));
        File.Delete($"{path}.copy");
        // Damaged a second time because the read before may have mended the file from its copy.
        // With the copy deleted as well, nothing is left and the text comes back empty.
        File.AppendAllText(path, "}}");
        Assert.Equal("", new Preferences(path).GetText("name"));
    }

    [Fact]
    public void Secrets_are_neither_readable_nor_changeable_on_the_disk()
    {
        var store = new SecretStore(folder);
        store.Write("credential", "open sesame");
        Assert.Equal("open sesame", new SecretStore(folder).Read("credential"));
        Assert.Null(store.Read("other"));

        string file = Path.Combine(folder, "credential.secret");
        byte[] data = File.ReadAllBytes(file);
        // Latin-1 turns each byte into one character, so the search covers the raw bytes.
        Assert.DoesNotContain("sesame", Encoding.Latin1.GetString(data));
        File.Copy(file, Path.Combine(folder, "other.secret"));
        Assert.Null(store.Read("other")); // one secret cannot pass for another
        data[^1] ^= 1;
        FileStore.Write(file, data);
        // Without this the intact copy could stand in for the file with the flipped bit.
        File.Delete($"{file}.copy");
        Assert.Null(store.Read("credential"));
        store.Write("credential", "another");
        // Writing over a secret that could not be read keeps the unreadable bytes under ".old".
        Assert.Equal(data, File.ReadAllBytes($"{file}.old"));
        Assert.Throws<ArgumentException>(() => store.Write("../credential", "x"));
    }

    [Fact]
    public void A_secret_is_gone_after_its_end_even_if_there_never_was_one()
    {
        var store = new SecretStore(Path.Combine(folder, "secrets"));
        // The folder does not exist yet, and deleting must still not throw.
        store.Delete("credential");
        store.Write("credential", "open sesame");
        store.Delete("credential");
        Assert.Null(store.Read("credential"));
    }

    [Fact]
    public void Json_holds_public_fields_in_declared_order()
    {
        string text = Json.Write(new Version { DataVersion = "3.1", Rate = 0.1f, Names = { ["z"] = 1, ["a"] = 2 } });
        // Keys stay in the order they were added, "z" before "a", and the property Derived is
        // missing since only fields are written.
        Assert.Equal("{\"DataVersion\":\"3.1\",\"Rate\":0.1,\"Names\":{\"z\":1,\"a\":2}}", text);
        Version back = Json.Read<Version>(text)!;
        Assert.Equal(0.1f, back.Rate);
        Assert.Equal(["z", "a"], back.Names.Keys);
        // The number is too large for a float and must be refused, not turned into infinity.
        Assert.Throws<System.Text.Json.JsonException>(static () => Json.Read<Version>("{\"Rate\":1e999}"));
    }

    private sealed class Version
    {
        public string DataVersion = "";
        public float Rate;
        public Dictionary<string, int> Names = [];

        public string Derived => DataVersion + Rate;
    }
}
