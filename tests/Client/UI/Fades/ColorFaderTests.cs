/*
 * Fades the colour of an image and counts in finished how often the callback comes. The
 * constructor puts fader and image on the same object; the tests then play a single fade or a
 * table of colours, or set a colour by hand. Reaching alpha 0 switches the object off, and playing
 * towards a visible colour switches it on again.
 */
namespace Velmo.Client.Tests;

public class ColorFaderTests : ScreenTest
{
    private readonly SceneObject target;
    private readonly ColorFader fader;
    private int finished;

    public ColorFaderTests()
    {
        target = new SceneObject("target", Manager.SceneObject, isRect: true);
        target.AddComponent<CustomImage>();
        fader = target.AddComponent<ColorFader>();
    }

    [Fact]
    public void A_fade_waits_changes_and_hides_what_became_clear()
    {
        // Waits 0.5 s, then changes for 1 s. At 60 frames a second 29 frames lie within the wait,
        // 60 are half way through the change, and 92 are past the end at 1.5 s.
        fader.Play(ColorUtility.BLACK_ALPHA_0, 0.5f, 1, () => finished++);
        Step(29);
        Assert.Equal(Color.White, fader.CurrentColor);
        Step(31);
        Assert.Equal(0.5f, fader.CurrentColor.A, 0.05f);
        Assert.Equal((true, 0), (fader.IsPlayFading, finished));
        Step(32);
        Assert.Equal((0, false, false, 1), (fader.CurrentColor.A, target.ActiveSelf, fader.IsPlayFading, finished));

        // Without wait and duration the fade ends inside Play: colour, object and callback are
        // right before any frame has run, though the object was switched off.
        fader.Play(Color.White, 0, 0, () => finished++);
        Assert.Equal((Color.White, true, 2), (fader.CurrentColor, target.ActiveSelf, finished));
    }

    [Fact]
    public void A_colour_set_by_hand_ends_the_fade()
    {
        fader.Play(Color.Black, 0, 1, () => finished++);
        Step(5);
        fader.Set(Color.White);
        Assert.False(fader.IsPlayFading);
        // Longer than the fade would have lasted, so a late callback or change of colour would
        // show.
        Step(90);
        Assert.Equal((Color.White, 0), (fader.CurrentColor, finished));
    }

    /// <summary>
    /// Letters stand for the table's colours in order. Loop jumps from C to A, while PingPong turns
    /// round without showing C or A twice. Neither calls back; Once does so a single time.
    /// </summary>
    [Theory]
    [InlineData(ColorFader.Style.Once, "ABC", 1)]
    [InlineData(ColorFader.Style.Loop, "ABCABCABC", 0)]
    [InlineData(ColorFader.Style.PingPong, "ABCBABCBA", 0)]
    public void A_table_plays_in_three_ways(ColorFader.Style style, string expected, int ends)
    {
        Color[] colors = [new(1, 0, 0), new(0, 1, 0), new(0, 0, 1)];
        fader.PlayColorTable(colors, 0, 0.1f, style, () => finished++);
        string seen = "";
        // Nine letters are enough for the endless styles; Once stops at three and runs into the
        // limit of frames.
        for (int frame = 0; seen.Length < 9 && frame < 200; frame++)
        {
            Step();
            // Blends between two colours are not found and give -1. A letter is added when its
            // exact colour appears and differs from the last one, so a colour held for several
            // frames counts once.
            int at = Array.IndexOf(colors, fader.CurrentColor);
            if (at >= 0 && (seen.Length == 0 || seen[^1] != "ABC"[at])) seen += "ABC"[at];
        }

        Assert.Equal((expected, ends), (seen, finished));
    }

    [Fact]
    public void Texts_keep_their_colour_among_the_children()
    {
        Text text = new SceneObject("text", target, isRect: true).AddComponent<CustomText>();
        CustomImage image = new SceneObject("image", target, isRect: true).AddComponent<CustomImage>();
        fader.IncludeChildren = true;
        // The children came after the fader, and Rebuild makes it look for them anew.
        fader.Rebuild();
        fader.Set(Color.Black);
        Assert.Equal((Color.White, Color.Black), (text.Color, image.Color));
    }
}
