/*
 * Checks the run of a name that is wider than its frame of 200: it waits, leaves to the left and
 * comes in from the right, and in a group it waits for the longest. Run builds and starts a
 * marquee, and X reads the place of its text.
 */
namespace Velmo.Client.Tests;

public class UIPartsMarqueeTests : WidgetTest
{
    [Fact]
    public void Runs_out_to_the_left_and_comes_in_from_the_right()
    {
        UIPartsMarquee marquee = Run(300);

        // After a wait of about 30 steps the name runs 200 units a second: 60 steps bring it to
        // -200, 30 more to -300, its whole width, and then it starts again from 200.
        Step(29);
        Assert.Equal(0, X(marquee));
        Step(60);
        Assert.Equal(-200, X(marquee), 0.01f);
        Step(30);
        Assert.Equal(-300, X(marquee), 0.01f);
        Step(3);
        Assert.InRange(X(marquee), 180, 200);

        marquee.IsPlay = false;
        float there = X(marquee);
        Step(10);
        Assert.Equal(there, X(marquee));

        marquee.EnableMarquee = false;
        Assert.Equal((0, false), (X(marquee), marquee.GetComponentInChildren<RectMask>()!.Enabled));
    }

    [Fact]
    public void Members_of_a_group_wait_for_the_longest()
    {
        UIPartsMarquee[] names = [Run(300), Run(500), Run(100)];
        UIPartsMarqueeGroup group = Add<UIPartsMarqueeGroup>(default, prepare: it => it.Marquees = names);
        group.EnableMarquee = true;

        // After the wait 300 units take 90 steps and 500 take 150. So 100 steps on, the first has
        // run out and waits, the second still runs, and the third fits its frame and stays.
        Step(30 + 100);
        Assert.Equal((false, true, false), (names[0].IsMove, names[1].IsMove, names[2].IsMove));
        Assert.Equal((-300, 0), (X(names[0]), X(names[2])));
        // By now the longest is out too, and both come in side by side.
        Step(60);
        Assert.True(names[0].IsMove && names[1].IsMove);
        Assert.Equal(X(names[0]), X(names[1]));
    }

    /// <summary>A name of some width in a frame of 200.</summary>
    private UIPartsMarquee Run(float width)
    {
        UIPartsMarquee marquee = Make<UIPartsMarquee>();
        ((RectTransform)marquee.Transform).Size = new Vector2(200, 64);
        RectTransform name = marquee.GetComponentInChildren<CustomText>()!.RectTransform;
        // Otherwise the fitter would set the width from the text.
        name.SceneObject.GetComponent<SizeFitter>()!.FitsWidth = false;
        name.Size = new Vector2(width, 64);
        marquee.EnableMarquee = true;
        return marquee;
    }

    private static float X(UIPartsMarquee marquee) => marquee.GetComponentInChildren<CustomText>()!.RectTransform.AnchoredPosition.X;
}
