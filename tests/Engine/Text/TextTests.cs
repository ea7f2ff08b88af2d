/*
 * Measures texts on a canvas and compares their sizes with the quads they draw. AddText hangs a
 * box of 1000 by 100 under the root canvas, wide enough to keep these lines whole. Some tests call
 * DrawFor with a DrawList of their own and read its vertices, four to a glyph; another steps the
 * game and counts how often the canvas was filled and the texts were drawn.
 */
namespace Velmo.Engine.Tests.Texts;

public class TextTests : GameTest
{
    private readonly Canvas canvas;

    public TextTests() => canvas = Canvas.CreateRoot("CanvasRoot");

    [Theory]
    [InlineData("HIH", 32)]
    [InlineData("国 Last 1,182,450 国", 24)]
    [InlineData("HI<size=100>国</size>", 64)]
    public void The_text_is_drawn_as_wide_as_it_was_measured(string content, float size)
    {
        Text text = AddText();
        text.FontSize = size;
        text.Content = content;
        float measured = text.PreferredWidth;

        // Letters have a little air at their sides, a twelfth of their size at most, and their pictures a margin.
        float air = size / 12, margin = GlyphDetail.Large.Margin() * 100f / GlyphDetail.Large.Em();
        (Vector2 min, Vector2 max) = Drawn(text);
        // At size 24 the air is 2 on each side, so the drawing may be 4 narrower than measured.
        // The margin is scaled to size 100, the largest in these cases.
        Assert.InRange(max.X - min.X, measured - 2 * air, measured + 2 * margin);
    }

    [Fact]
    public void Sizes_are_right_directly_after_a_change()
    {
        Text text = AddText();
        text.RectTransform.Size = new Vector2(100, 100);
        text.FontSize = 20;
        text.Content = "あいうえお";
        Assert.Equal(100, text.PreferredWidth, 0.01f);
        float line = text.PreferredHeight;
        text.RectTransform.Size = new Vector2(60, 100);
        // No step lies between the change and the reading, so the text has to be laid out anew by
        // then. Three of the five characters fit into 60, which makes two lines.
        Assert.InRange(text.PreferredHeight, line * 1.9f, line * 2.2f);
        // Null becomes an empty text, which keeps the height of one line.
        text.Content = null!;
        Assert.Equal(("", 0f, line), (text.Content, text.PreferredWidth, text.PreferredHeight));
    }

    [Fact]
    public void Outline_and_shadow_lie_under_all_letters_and_fade_with_them()
    {
        Text text = AddText();
        text.Content = "<color=#ff0000>1</color>2";
        text.OutlineWidth = 4;
        text.OutlineColor = Color.Black;
        text.Shadow = new Shadow(new Color(0, 0, 1, 0.5f), new Vector2(0, -3), Blur: 8);
        text.Color = new Color(0, 1, 0, 0.5f);

        var list = new DrawList();
        text.DrawFor(list, groupAlpha: 0.5f);
        Color[] painted = [.. Enumerable.Range(0, list.Vertices.Length / 4).Select(i => list.Vertices[i * 4].Color)];
        // The text's 0.5 times the group's 0.5 gives 0.25, and the shadow's own 0.5 makes it
        // 0.125. The tag replaces the green but not the alpha.
        Color blue = new(0, 0, 1, 0.125f), black = new(0, 0, 0, 0.25f), red = new(1, 0, 0, 0.25f), green = new(0, 1, 0, 0.25f);
        Assert.Equal([blue, blue, black, black, red, green], painted);
        Assert.Equal(1, list.Commands.Length);
    }

    [Fact]
    public void Two_hundred_texts_allocate_nothing_whether_they_stand_or_count()
    {
        CountedText[] texts = [.. Enumerable.Range(0, 200).Select(_ => AddText<CountedText>())];
        Span<char> digits = stackalloc char[16];
        long before = 0;
        for (int frame = 0; frame < 120; frame++)
        {
            // By frame 60 buffers have grown, so the second half must do without any allocation.
            if (frame == 60) before = GC.GetAllocatedBytesForCurrentThread();
            for (int i = 0; i < 20; i++)
            {
                (100_000 + frame * 1009 + i).TryFormat(digits, out int length, "N0");
                // Numbers go from 100,000 to 220,090, seven characters throughout, so each needs
                // as many glyphs as the last.
                texts[i].SetContent(digits[..length]);
            }

            Game.Step();
        }

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Equal(1, canvas.FillCount); // Each number takes the place of the one before.
        // The first text changes in each of the 120 frames; the last one never changes and is
        // drawn once.
        Assert.Equal((120, 1), (texts[0].DrawCount, texts[199].DrawCount));
    }

    [Fact]
    public void A_canvas_without_a_camera_makes_a_text_of_the_world()
    {
        Canvas sign = new SceneObject("sign", isRect: true).AddComponent<Canvas>();
        Text text = sign.SceneObject.AddComponent<Text>();
        text.Content = "港";
        (text.FontSize, text.Alignment) = (100, TextAlignment.Center);
        sign.Transform.LocalPosition = new Vector3(7, 0, 3);
        sign.Transform.LocalScale = new Vector3(0.01f); // A hundred units of text are one of the world.
        Step();

        var list = new DrawList();
        text.DrawFor(list, groupAlpha: 1);
        // Vertices 0 and 2 are opposite corners of the one quad, so their mean is its middle.
        Vector3 middle = (list.Vertices[0].Position + list.Vertices[2].Position) / 2;
        Assert.True(Vector3.Distance(new Vector3(7, 0, 3), middle) < 0.05f, $"{middle}");
        Assert.InRange(list.Vertices[2].Position.X - list.Vertices[0].Position.X, 0.8f, 1.2f);
    }

    private static (Vector2 Min, Vector2 Max) Drawn(Text text)
    {
        var list = new DrawList();
        text.DrawFor(list, groupAlpha: 1);
        // Starting from the reversed extremes lets the first vertex set both. A text that draws
        // nothing would return them as they are.
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (Vertex corner in list.Vertices)
        {
            Vector3 place = text.Transform.InverseTransformPoint(corner.Position);
            (min, max) = (Vector2.Min(min, new Vector2(place.X, place.Y)), Vector2.Max(max, new Vector2(place.X, place.Y)));
        }

        return (min, max);
    }

    private Text AddText() => AddText<Text>();

    private T AddText<T>() where T : Text, new()
    {
        T text = new SceneObject("text", canvas.SceneObject, isRect: true).AddComponent<T>();
        text.RectTransform.Size = new Vector2(1000, 100);
        text.Content = "Last Ferry 港の灯";
        return text;
    }

    private sealed class CountedText : Text
    {
        public int DrawCount { get; private set; }

        protected override void Draw(DrawList list)
        {
            DrawCount++;
            base.Draw(list);
        }
    }
}
