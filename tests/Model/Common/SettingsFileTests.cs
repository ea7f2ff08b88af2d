using System.Text.Json.Nodes;

namespace Velmo.Model.Tests.Common;

public sealed class SettingsFileTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("velmo-settings-").FullName;

    private string FilePath => Path.Join(folder, "deep", "settings.json");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_missing_file_is_written_with_the_first_values()
    {
        Settings settings = SettingsFile.Load(FilePath);
        Assert.Equal((16, 16), (settings.LocalSaves.Key.Length, settings.LocalSaves.Vector.Length));
        Assert.All([settings.Server.Api, settings.Server.Assets, settings.Server.Web], address => Assert.EndsWith("/", address));
        Assert.Equal(settings, SettingsFile.Load(FilePath));
    }

    [Fact]
    public void Only_missing_values_are_added()
    {
        Write("""{"own":1,"localSaves":{"key":"another"}}""");
        Settings settings = SettingsFile.Load(FilePath);
        JsonNode written = JsonNode.Parse(File.ReadAllText(FilePath))!;

        Assert.Equal("another", settings.LocalSaves.Key);
        Assert.Equal(settings.LocalSaves.Vector, (string?)written["localSaves"]!["vector"]);
        Assert.Equal(1, (int?)written["own"]);

        DateTime writtenAt = File.GetLastWriteTimeUtc(FilePath);
        SettingsFile.Load(FilePath);
        Assert.Equal(writtenAt, File.GetLastWriteTimeUtc(FilePath));
    }

    [Theory]
    [InlineData("{\n\"localSaves\": secret\n}", "in line 2")]
    [InlineData("""{"localSaves":"secret"}""", "in line 1")]
    [InlineData("""{"localSaves":{"key":["secret"]}}""", "in line 1")]
    [InlineData("null", "")]
    [InlineData("", "")]
    public void A_damaged_file_is_named_and_left_alone_without_telling_its_values(string json, string place)
    {
        Write(json);
        var error = Assert.Throws<InvalidDataException>(() => SettingsFile.Load(FilePath));
        Assert.EndsWith(place, error.Message);
        Assert.DoesNotContain("secret", error.ToString());
        Assert.Contains(FilePath, error.Message);
        Assert.Equal(json, File.ReadAllText(FilePath));
    }

    private void Write(string json)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
        Kt.FileUtility.WriteTextFile(FilePath, json);
    }
}
