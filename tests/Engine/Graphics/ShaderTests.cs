/*
 * Draws with small inline shaders and reads the pixels back, to check blurring, numbered passes,
 * image effects, the values that reach a shader and the handling of broken ones. Some tests paint
 * straight into a RenderTexture of their own and destroy it at the end. The others put objects or
 * drawing callbacks in place, let the inherited Step draw a frame and only then read it with At.
 * The shaders are written so that a single colour tells whether the step under test worked.
 */
namespace Velmo.Engine.Tests;

public class ShaderTests : DrawingTest
{
    /// <summary>Half black, half white: so far from the middle as the radius, a true blur leaves 15.9 %.</summary>
    [Theory]
    [InlineData(4)]
    [InlineData(56)]
    public void Blurs_as_wide_as_asked(int radius)
    {
        var picture = new Texture(512, 256);
        byte[] pixels = new byte[512 * 256 * 4];
        for (int i = 0; i < pixels.Length; i++) pixels[i] = i % 4 == 3 || i / 4 % 512 >= 256 ? byte.MaxValue : (byte)0;
        picture.Write(pixels);
        var target = new RenderTexture(512, 256);
        Game.Graphics.Blur(picture, target, radius);

        byte[] blurred = target.ReadPixels();
        // Shares of a normal distribution below -2, -1, 0, 1 and 2 standard deviations, so the
        // radius counts as one standard deviation.
        double[] expected = [0.023, 0.159, 0.5, 0.841, 0.977];
        for (int i = 0; i < expected.Length; i++)
        {
            // Row 128, at i - 2 radii from the first white column, 256. Radius 56 gives the
            // columns 144 to 368, well inside the picture.
            int at = (128 * 512 + 256 + (i - 2) * radius) * 4;
            // The edge lies between two pixels, so the red of both neighbours is averaged: 510 is
            // twice 255.
            Assert.Equal(expected[i], (blurred[at] + blurred[at - 4]) / 510.0, 0.012);
        }

        target.DestroyImmediate();
    }

    [Theory]
    [InlineData(0, "#ff0000ff")]
    [InlineData(1, "#80ff80ff")]
    public void A_picture_is_painted_through_a_numbered_pass(int pass, string expected)
    {
        Shader shader = Shader.Add("Test/Passes", """
            uniform vec4 _Tint;
            #pass opaque
            vec4 paint() { return picture(uv) * vec4(1.0, 0.0, 0.0, 1.0); }
            #pass add
            vec4 paint() { return _Tint; }
            """);
        var material = new Material(shader);
        material.Values.Set("_Tint", new Vector4(0, 1, 0, 0));
        var target = new RenderTexture(64, 64);
        var grey = new Texture(1, 1);
        grey.Write([128, 128, 128, 255]);
        // The grey below tells the passes apart: the opaque one replaces it with red, the adding
        // one keeps 128 in red and blue and lifts green to 255.
        Game.Graphics.Paint(grey, target);
        Game.Graphics.Paint(Texture.White, target, material, pass);
        Assert.Equal(expected, At(target, 0, 0));
        target.DestroyImmediate();
    }

    [Fact]
    public void An_image_effect_gets_the_picture_and_paints_the_target()
    {
        // The swizzle turns red (1, 0, 0, 1) into green (0, 1, 0, 1), so green shows that the
        // effect ran on the drawn picture.
        var turned = new Material(Shader.Add("Test/Turned", "#pass opaque\nvec4 paint() { return picture(uv).brga; }"));
        AddBox(new Color(1, 0, 0), 64, 64);
        Camera.ImageEffect = (picture, target) => Game.Graphics.Paint(picture, target, turned);
        Step();
        Assert.Equal("#00ff00ff", At(0, 0));
    }

    /// <summary>Notes hand numbers to their shader in the colour. They may pass 1.</summary>
    [Fact]
    public void Colours_reach_a_shader_as_they_are()
    {
        Shader shader = Shader.Add("Test/Numbers", """
            #pass opaque
            uniform float _Weight;
            uniform vec4 _Global;
            vec4 paint()
            {
                bool isExact = abs(color.r - 0.541667) < 1e-5 && abs(color.b - 1.06) < 1e-5 && color.a == 0.25;
                return vec4(isExact ? 1.0 : 0.0, _Weight, _Global.y, 1.0);
            }
            """);
        var sprite = new SceneObject("Note").AddComponent<SpriteRenderer>();
        sprite.Sprite = new Sprite(Texture.White) { PixelsPerUnit = 0.1f };
        sprite.Color = new Color(6.5f / 12, 0.5f / 12, 1.06f, 0.25f);
        sprite.SharedMaterial = new Material(shader);
        sprite.SharedMaterial.Values.Set("_Weight", 1);
        Game.Graphics.GlobalValues.Set("_Global", new Vector4(0, 1, 0, 0));
        Step();
        Assert.Equal("#ffffffff", At(0, 0));

        // The renderer's own values win over those of its material: _Weight falls from 1 to 0 and
        // takes only the green away.
        sprite.Values = new ShaderValues();
        sprite.Values.Set("_Weight", 0);
        Step();
        Assert.Equal("#ff00ffff", At(0, 0));
    }

    [Fact]
    public void What_is_broken_shows_and_is_reported_once()
    {
        Assert.Same(Shader.Error, Shader.Find("Test/Nowhere"));
        Assert.Same(Shader.Error, Shader.Find("Test/Nowhere"));
        AddBox(Color.White, 20, 20, -16);
        var broken = new Material(Shader.Add("Test/Broken", "#pass blend\nvec4 paint() { return nothing; }"));
        Add(list => list.AddQuads(Texture.White, 1, broken));
        Texture damaged = PictureFile.Read([1, 2, 3], "jacket.png");
        Add(list => list.AddSprite(new Sprite(damaged), Matrix4x4.Identity, new Rect(0, 0, 32, 32), Color.White));
        Step(2);

        Assert.Equal("#ffffffff", At(-16, 0));
        Assert.Equal("#ff00ffff", At(1, 1));
        // The shader was added before the picture was read, yet its error comes last: it is
        // reported when drawn, and once for two frames.
        string[] errors = TakeErrors();
        Assert.Equal(3, errors.Length);
        Assert.Contains("Test/Nowhere", errors[0]);
        Assert.Contains("jacket.png", errors[1]);
        Assert.Contains("Test/Broken", errors[2]);
        Assert.Contains("nothing", errors[2]);
    }
}
