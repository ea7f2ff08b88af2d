/*
 * Checks that an OverlayMask gives the graphic below it a soft mask material while it is enabled
 * and has a picture, and takes it back when it is disabled.
 */
namespace Velmo.Client.Tests;

public class OverlayMaskTests : UITest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void It_fades_what_lies_below_and_lends_out_its_material_only_as_long_as_it_is_on(bool hasPicture)
    {
        OverlayMask mask = Add<OverlayMask>(new Rect(0, 0, 200, 100), prepare: it => it.AlphaTexture = hasPicture ? Texture.White : null);
        Graphic below = Add<Box>(new Rect(0, 0, 10, 10), mask.SceneObject);
        mask.Enabled = false;
        Assert.Null(below.Material);

        mask.Enabled = true;
        Step();
        Assert.Equal(hasPicture, below.Material is not null);
        if (below.Material is { } material)
        {
            // The rectangle is held as corner and size: 200 × 100 around the middle begins at
            // -100, -50.
            Assert.Equal(new Vector4(-100, -50, 200, 100), material.Values.Vector("_SoftMaskRect"));
            Assert.Equal(Texture.White, material.Values.Texture("_SoftMaskTex"));
        }

        mask.Enabled = false;
        Assert.Null(below.Material);
    }
}
