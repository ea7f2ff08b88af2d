/*
 * Checks how settings are loaded from a JSON file in a temporary folder: a missing file is
 * created, missing values are filled in, and a damaged file is set aside and replaced. In each
 * case Load must return usable settings, even if nothing can be written. Several tests load twice,
 * since the second call shows what the first left on disk.
 */
using System.Text.Json.Nodes;

namespace Velmo.Model.Tests.Common;

public sealed class SettingsFileTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("velmo-settings-").FullName;

    /// <summary>
    /// The folder "deep" does not exist at first, so Load has to create it.
    /// </summary>
    private string FilePath => Path.Join(folder, "deep", "settings.json");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_missing_file_is_written_with_the_first_values()
    {
        Settings settings = SettingsFile.Load(FilePath);
        Assert.Equal((16, 16), (settings.LocalSaves.Key.Length, settings.LocalSaves.Vector.Length));
        Assert.All([settings.Server.Api, settings.Server.Assets, settings.Server.Web], address => Assert.EndsWith("/", address));
        // A key made afresh on each load would differ here, so the first values must come back
        // unchanged.
        Assert.Equal(settings, SettingsFile.Load(FilePath));
    }

    [Fact]
    public void The_first_values_count_also_where_nothing_can_be_written()
    {
        using var log = new LogCapture();
        // A plain file takes the place of the folder, which blocks writing whatever rights the
        // user has.
        Kt.FileUtility.WriteTextFile(Path.GetDirectoryName(FilePath)!, "a file in the way");
        Assert.Equal(16, SettingsFile.Load(FilePath).LocalSaves.Key.Length);
        Assert.Single(log.Lines);
    }

    [Fact]
    public void Only_missing_values_are_added()
    {
        // The vector and the whole server part are missing, while "own" is a member the test adds
        // to see that unknown values survive.
        Write("""{"own":1,"localSaves":{"key":"another key 1234"}}""");
        Settings settings = SettingsFile.Load(FilePath);
        JsonNode written = JsonNode.Parse(File.ReadAllText(FilePath))!;

        Assert.Equal("another key 1234", settings.LocalSaves.Key);
        Assert.Equal(settings.LocalSaves.Vector, (string?)written["localSaves"]!["vector"]);
        Assert.Equal(1, (int?)written["own"]);

        DateTime writtenAt = File.GetLastWriteTimeUtc(FilePath);
        SettingsFile.Load(FilePath);
        // Nothing is missing any more, so the second load must leave the file untouched.
        Assert.Equal(writtenAt, File.GetLastWriteTimeUtc(FilePath));
    }

    /// <summary>
    /// The rows cover broken syntax, values of the wrong type, a key of 6 characters instead of 16,
    /// a doubled name, and files with no object in them.
    /// </summary>
    [Theory]
    [InlineData("{\n\"localSaves\": secret\n}", "in line 2")]
    [InlineData("""{"localSaves":"secret"}""", "in line 1")]
    [InlineData("""{"localSaves":{"key":["secret"]}}""", "in line 1")]
    [InlineData("""{"localSaves":{"key":"secret"}}""", "damaged")]
    [InlineData("""{"server":1,"server":"secret"}""", "damaged")]
    [InlineData("null", "damaged")]
    [InlineData("", "damaged")]
    public void A_damaged_file_gives_way_to_the_first_values_and_is_kept(string json, string place)
    {
        using var log = new LogCapture();
        Write(json);
        Settings settings = SettingsFile.Load(FilePath);
        // Take hands out the message once. It is null further down because the load in between
        // found a sound file.
        Assert.Equal("MSG_LOST_SETTINGS", Losses.Take());
        Assert.Equal(json, File.ReadAllText($"{FilePath}.old"));
        Assert.Equal(settings, SettingsFile.Load(FilePath));
        Assert.Null(Losses.Take());

        string line = Assert.Single(log.Lines).Text;
        Assert.Contains($"{FilePath} is damaged", line);
        Assert.Contains(place, line);
        // Settings hold keys, so the log may give the place of the damage but not the text found
        // there.
        Assert.DoesNotContain("secret", line);
    }

    private void Write(string json)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
        Kt.FileUtility.WriteTextFile(FilePath, json);
    }
}
