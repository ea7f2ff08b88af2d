/*
 * Tests that the server offers pictures from a chosen folder, and that neither the list nor the
 * download route gives out other files. The test lays out the files, restarts the server with
 * Drawings set, then lists, picks and downloads one.
 */
using System.Net;
using System.Net.Http.Json;

namespace Velmo.Server.Tests;

public sealed class DrawingRoutesTests : ServerTest
{
    private static CancellationToken Ends => TestContext.Current.CancellationToken;

    [Fact]
    public async Task Pictures_of_the_folder_are_offered_and_nothing_else_of_the_disk()
    {
        string drawings = Path.Join(DataFolder, "drawings"), body = Path.Join(drawings, "body"), secret = Path.Join(DataFolder, "secret.png");
        Directory.CreateDirectory(body);
        foreach (string file in (string[])[Path.Join(body, "wren at dusk.png"), Path.Join(body, "notes.txt"), secret]) await File.WriteAllTextAsync(file, "a drawing", Ends);
        // The link has the right ending and lies in the right folder, but its target is outside.
        File.CreateSymbolicLink(Path.Join(body, "link.png"), secret);

        using var client = new HttpClient { BaseAddress = new Uri(Server.Address) };
        Assert.Equal(HttpStatusCode.NotFound, (await client.GetAsync("api/illust/gdrive/body", Ends)).StatusCode);
        // Drawings has to be set before Restart to reach the new server.
        Drawings = drawings;
        await Restart();
        using var artist = new HttpClient { BaseAddress = new Uri(Server.Address) };
        MasterGDriveGraphic offered = Assert.Single((await artist.GetFromJsonAsync<MasterGDriveGraphic[]>("api/illust/gdrive/body", Ends))!);
        Assert.Equal("wren at dusk", offered.name);
        // No background folder was made, and that gives an empty list, not an error.
        Assert.Empty((await artist.GetFromJsonAsync<MasterGDriveGraphic[]>("api/illust/gdrive/background", Ends))!);

        HttpResponseMessage reply = await artist.PutAsync($"api/illust/s3/body/{Uri.EscapeDataString(offered.id)}", null, Ends);
        MasterS3Graphic drawing = (await reply.Content.ReadFromJsonAsync<MasterS3Graphic>(Ends))!;
        Assert.Equal("a drawing", await artist.GetStringAsync(drawing.url, Ends));
        // The last name climbs from drawings/body two folders up, exactly to where secret.png
        // lies.
        foreach (string name in (string[])["notes.txt", "link.png", "..%2F..%2Fsecret.png"])
            Assert.Equal(HttpStatusCode.NotFound, (await artist.GetAsync($"drawings/body/{name}", Ends)).StatusCode);
    }
}
