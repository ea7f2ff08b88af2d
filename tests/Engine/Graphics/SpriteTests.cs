/*
 * Checks how sprites fill a given size and how masks cut them, by reading one row of the drawn
 * picture as a string. Each test builds renderers, lets Step draw them and compares Row, which
 * turns each pixel into a letter. The textures are unsmoothed and scaled to whole pixels, so that
 * no mixed colours blur the letters.
 */
namespace Velmo.Engine.Tests;

public class SpriteTests : DrawingTest
{
    /// <summary>Four columns: red, green, blue, white. The red and the white one are borders.</summary>
    private readonly Sprite stripes = new(CreateStripes()) { PixelsPerUnit = 0.5f, Border = new Vector4(1, 0, 1, 0), Pivot = Vector2.Zero };

    /// <summary>
    /// At 0.5 pixels per unit a column is 2 units wide. Sliced to 16, the borders take 2 each and
    /// green and blue stretch to 6 each. Tiled to 14, the middle has 10 units for a tile of 4, so
    /// the third tile breaks off after green.
    /// </summary>
    [Theory]
    [InlineData(SpriteMode.Simple, 16, false, "rrrrggggbbbbwwww")]
    [InlineData(SpriteMode.Simple, 16, true, "wwwwbbbbggggrrrr")]
    [InlineData(SpriteMode.Sliced, 16, false, "rrggggggbbbbbbww")]
    [InlineData(SpriteMode.Tiled, 16, false, "rrggbbggbbggbbww")]
    [InlineData(SpriteMode.Tiled, 14, false, "rrggbbggbbggww..")]
    [InlineData(SpriteMode.Sliced, 2, false, "rw..............")] // No room for its borders: they shrink.
    public void Fills_a_size_of_its_own(SpriteMode mode, int width, bool isMirrored, string expected)
    {
        var sprite = new SceneObject("Sprite").AddComponent<SpriteRenderer>();
        (sprite.Sprite, sprite.Mode, sprite.Size, sprite.IsMirroredX) = (stripes, mode, new Vector2(width, 4), isMirrored);
        Assert.Equal(new Rect(isMirrored ? -width : 0, 0, width, 4), sprite.Area);
        // A mirrored sprite reaches to the left of its pivot, from -16 to 0, so it is moved back
        // into the columns that Row reads.
        sprite.Transform.LocalPosition = new Vector3(isMirrored ? 16 : 0, 0, 0);
        Step();
        Assert.Equal(expected, Row(16));
    }

    /// <summary>A picture that fades from left to right wipes sprites away as the cut-off grows. Two masks act side by side.</summary>
    [Fact]
    public void Masks_wipe_the_sprites_of_their_orders()
    {
        var fade = new Texture(16, 1) { IsSmooth = false };
        // Column x holds x * 16 + 8 in all channels. A cut-off of 0.5 is 127.5, which lies between
        // column 7 (120) and column 8 (136), so the right half stays.
        fade.Write(Enumerable.Range(0, 16).SelectMany(x => Enumerable.Repeat((byte)(x * 16 + 8), 4)).ToArray());
        SpriteMask front = AddMask(10, 0.5f), back = AddMask(0, 0.75f);
        AddSprite(10, new Color(1, 0, 0));
        AddSprite(0, new Color(0, 1, 0));
        Step();
        Assert.Equal("........rrrrrrrr", Row(16));

        (front.CutOff, back.CutOff) = (1, 0);
        // The brightest column is 248, below a cut-off of 1, so red vanishes whole and uncovers
        // the green, which a cut-off of 0 leaves complete.
        Step();
        Assert.Equal("gggggggggggggggg", Row(16));

        SpriteMask AddMask(int order, float cutOff)
        {
            // First and last order are the same, so each mask acts on the sprites of one order
            // only.
            var mask = new SceneObject("Mask").AddComponent<SpriteMask>();
            mask.Sprite = new Sprite(fade) { PixelsPerUnit = 1, Pivot = Vector2.Zero };
            (mask.FirstOrder, mask.LastOrder, mask.CutOff) = (order, order, cutOff);
            return mask;
        }

        void AddSprite(int order, Color color)
        {
            var sprite = new SceneObject("Sprite").AddComponent<SpriteRenderer>();
            (sprite.Sprite, sprite.Color, sprite.IsMasked, sprite.SortingOrder) = (new Sprite(Texture.White), color, true, order);
            sprite.Size = new Vector2(64);
        }
    }

    /// <summary>
    /// Reads pixels from x = 0 to the right. Any colour but the five expected ones becomes a
    /// question mark and so fails the comparison.
    /// </summary>
    private string Row(int length)
    {
        var row = new char[length];
        for (int x = 0; x < length; x++)
        {
            row[x] = At(x, 0) switch
            {
                "#ff0000ff" => 'r', "#00ff00ff" => 'g', "#0000ffff" => 'b', "#ffffffff" => 'w', "#00000000" => '.', _ => '?',
            };
        }

        return new string(row);
    }

    private static Texture CreateStripes()
    {
        var texture = new Texture(4, 1) { IsSmooth = false };
        texture.Write([255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 255, 255, 255, 255]);
        return texture;
    }
}
