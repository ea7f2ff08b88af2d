/*
 * Checks the layout of the sheet that holds shrinking copies of a picture for the bloom, and the
 * weight given to its levels.
 */
namespace Velmo.Client.Tests;

public sealed class BloomTests : ClientTest
{
    [Fact]
    public void Seven_copies_lie_apart_on_one_sheet()
    {
        var sheet = new BloomSheet(455, 256);
        // 469 is 455 with 7 texels on both sides; 412 is 256 + 14 + 128 + 14.
        Assert.Equal(new ScreenSize(469, 412), sheet.Size);
        Assert.Equal([(455, 256), (227, 128), (113, 64), (56, 32), (28, 16), (14, 8), (7, 4)], sheet.Infos.Select(static info => (info.Width, info.Height)));

        // Each with the seven texels around it that a blur reaches.
        var texels = new Vector2(469, 412);
        // TextureMap is in shares of the sheet, hence the scaling. The margin is 6.9, not 7, so
        // that rounding does not make neighbours overlap that merely touch.
        Rect[] places = [.. sheet.Infos.Select(info => Rect.FromCorners(info.TextureMap.Min * texels - new Vector2(6.9f), info.TextureMap.Max * texels + new Vector2(6.9f)))];
        for (int i = 0; i < places.Length; i++)
        {
            Assert.True(places[i].Min is { X: >= 0, Y: >= 0 } && places[i].Max.X <= 469 && places[i].Max.Y <= 412, $"{i}");
            Assert.DoesNotContain(places[..i], it => it.Overlaps(places[i]));
        }

        foreach (Mesh mesh in (Mesh[])[sheet.CreateTextureToSheetMesh(), sheet.CreateSheetToTextureMesh()])
        {
            // 32 corners and 48 indices are enough for eight quads, and the next check finds each
            // corner in use.
            Assert.Equal((32, 48), (mesh.Positions.Length, mesh.Triangles.Length));
            Assert.Equal(Enumerable.Range(0, 32), mesh.Triangles.ToArray().Distinct().Order());
        }
    }

    /// <summary>
    /// Both weights equal 100 divided by the sum of the first seven powers of the scatter: 100 / (1
    /// + 2 + 4 + … + 64) = 100 / 127 = 0.7874, and 100 / 7 = 14.2857.
    /// </summary>
    [Theory]
    [InlineData(2, 0.7874f)]
    [InlineData(1, 14.2857f)]
    public void Light_that_reaches_far_is_weighed_by_all_levels(float scatter, float weight) =>
        Assert.Equal(weight, new Bloom { Scatter = scatter }.ScatterWeight, 0.0001f);
}
