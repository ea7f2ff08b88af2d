/*
 * Checks how many draw calls a list turns into and which reasons the statistics name for starting
 * a new one. Software drawing is switched off, so that the counts are those of a graphics card on
 * any machine. Two tests paint straight into a draw list; the last goes through sprites and an
 * atlas and also reads pixels back.
 */
namespace Velmo.Engine.Tests;

public class BatchTests : DrawingTest
{
    private static readonly Texture[] Pictures = [.. Enumerable.Range(0, 20).Select(_ => new Texture(4, 4))];

    public BatchTests() => DrawsInSoftware = false;

    /// <summary>
    /// By letter: s a shape, g a glyph, a digit a picture, + a clip area, m and v a material and values of its own, # a mesh, ( ) a mask.
    /// </summary>
    [Theory]
    [InlineData("0000", "Camera 1")]
    [InlineData("01234567", "Camera 1")]
    [InlineData("012345678", "Camera 1, Texture 1")]
    [InlineData("0s1g2+0s", "Camera 1")]
    [InlineData("sm0ms", "Camera 1, Material 4")]
    [InlineData("0v0", "Camera 1, Values 2")]
    [InlineData("s#s", "Camera 1, Mesh 2")]
    [InlineData("s(s)s", "Camera 1, Mask 4")]
    public void Draw_calls_end_for_a_reason(string drawn, string reasons)
    {
        var material = new Material(Shader.Default);
        var values = new ShaderValues();
        var mesh = new Mesh();
        Add(list =>
        {
            foreach (char it in drawn)
            {
                switch (it)
                {
                    case 's': list.AddShape(Shape.Box(new Vector2(9)), Matrix4x4.Identity, Color.White); break;
                    case 'g':
                        list.AddQuads(Pictures[0], 1).Fill(new Vertex { Style = list.AddStyle(new GlyphStyle(Pictures[0], 8)) });
                        break;
                    case '+':
                        list.PushClip(new ClipArea(new Rect(0, 0, 9, 9), Matrix4x4.Identity));
                        list.AddQuads(Pictures[0], 1);
                        list.PopClip();
                        break;
                    // A material ends the call before and after its quad, so two of them between
                    // plain ones make four.
                    case 'm': list.AddQuads(Pictures[0], 1, material); break;
                    case 'v': list.AddQuads(Pictures[0], 1, null, values); break;
                    case '#': list.AddMesh(mesh, Matrix4x4.Identity); break;
                    // One mask with a shape in it ends four calls, though the list hears only of
                    // its begin, end and pop.
                    case '(':
                        list.BeginMask(isVisible: false);
                        list.AddQuads(Pictures[0], 1);
                        list.EndMask();
                        break;
                    case ')': list.PopMask(); break;
                    default: list.AddQuads(Pictures[it - '0'], 1); break;
                }
            }
        });
        Step();
        // The brackets enclose the whole list of reasons, so an unexpected one fails too. Nine
        // pictures give "Camera 1, Texture 1": eight fit in one call and the ninth starts another.
        Assert.Contains($"({reasons})", Statistics.ToString());
    }

    [Fact]
    public void A_list_takes_any_number_of_pictures()
    {
        Add(list =>
        {
            // Only two different pictures take turns, so the limit on pictures in a call is not
            // reached.
            for (int i = 0; i < 500; i++) list.AddQuads(Pictures[i % 2], 1);
        });
        Step();
        Assert.Contains("(Camera 1)", Statistics.ToString());
    }

    /// <summary>2,000 sprites of 20 pictures, mixed: on one page they take one draw call.</summary>
    [Fact]
    public void Packed_pictures_share_a_draw_call_and_look_the_same()
    {
        var atlas = new SpriteAtlas(256);
        for (int i = 0; i < 20; i++)
        {
            var picture = new Texture(8, 8) { Name = $"picture {i}" };
            picture.Write(Enumerable.Repeat<byte[]>([(byte)(i * 10), 0, 0, 255], 64).SelectMany(it => it).ToArray());
            atlas.Pack(new Sprite(picture) { PixelsPerUnit = 1 });
        }

        for (int i = 0; i < 2000; i++)
        {
            var sprite = new SceneObject("Sprite").AddComponent<SpriteRenderer>();
            // The white sprite comes from the same atlas, so it does not break the call either.
            sprite.Sprite = i == 1000 ? atlas.White : atlas.Find($"picture {i % 20}");
            sprite.Transform.LocalPosition = new Vector3(i % 2 * 20 - 10, 0, 0);
        }

        Step();
        Assert.Equal(1, Statistics.DrawCalls);
        // Even sprites pile up at -10 and odd ones at 10, the last on top: 1999 shows picture 19
        // with red 190, or be, and 1998 picture 18 with 180, or b4. The first two places are
        // opposite corners of the 8 by 8 sprite around 10.
        Assert.Equal(["#be0000ff", "#be0000ff", "#b40000ff"], new[] { At(6, -4), At(13, 3), At(-10, 0) });
    }
}
