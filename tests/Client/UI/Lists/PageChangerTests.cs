/*
 * Checks how a PageChanger turns its pages by swipe, flick, tap or time, and how a PageCarousel
 * marks the present one. OnChangPageCell adds each page it is told to rested, so that list shows
 * where the changer came to rest, beginning with the page given to Setup.
 */
namespace Velmo.Client.Tests;

public class PageChangerTests : WidgetTest
{
    private readonly List<int> rested = [];
    private readonly PageChanger changer;

    public PageChangerTests()
    {
        changer = Make<PageChanger>();
        changer.PageCellPrefab = Templates.Library.Get("GalleryBanner"); // 404 wide
        changer.OnChangPageCell = (_, page) => rested.Add(page);
    }

    /// <summary>
    /// A swipe of 162 on a page 404 wide falls back, and 4 is told again, while 215 turns: to the
    /// left from 4, the last of five, on to 0, to the right back to 3. An upright drag tells
    /// nothing new, nor does a drag in Tap mode.
    /// </summary>
    [Theory]
    [InlineData("Swipe", "press 0 0, move -20 0, move -162 0, wait 0.3, release, wait 0.3", "4 4")]
    [InlineData("Swipe", "press 0 0, move -20 0, move -215 0, wait 0.3, release, wait 0.3", "4 0")]
    [InlineData("Swipe", "press 0 0, move 20 0, move 215 0, wait 0.3, release, wait 0.3", "4 3")]
    [InlineData("Swipe", "press 0 0, move 0 -20, move 0 -300, release, wait 0.3", "4")]
    [InlineData("Flick", "press 0 0, move -20 0, move -60 0, release, wait 0.3", "4 0")]
    [InlineData("Tap", "press 0 0, release, wait 0.3", "4 0")]
    [InlineData("Tap", "press 0 0, move -300 0, release, wait 0.3", "4")]
    [InlineData("AutoInterval", "wait 3.4", "4 0")]
    public void Turns_in_its_ways_and_goes_on_after_the_last_page(string mode, string hand, string pages)
    {
        changer.Mode = Enum.Parse<PageChanger.ChangeMode>(mode);
        changer.Setup(pageNum: 5, initPageIndex: 4);

        Do(hand);

        Assert.Equal(pages, string.Join(' ', rested));
    }

    [Fact]
    public void Ends_a_turn_when_it_is_hidden_and_turns_again_later()
    {
        changer.Setup(5);
        changer.Next();
        Step(3);
        changer.SceneObject.SetActive(false);
        changer.SceneObject.SetActive(true);
        // Hiding cuts the turn off after three steps, yet it counts as done and must not hold up
        // the next one.
        Assert.Equal(1, changer.PageIndex);

        changer.Next();
        Step(20);
        Assert.Equal(2, changer.PageIndex);
    }

    [Fact]
    public void Stands_still_with_one_page_and_is_hidden_without_any()
    {
        changer.Setup(1);
        changer.Next();
        Do("press 0 0, move -300 0, release, wait 4");
        Assert.Equal([0], rested);

        changer.Setup(0);
        Assert.False(changer.SceneObject.ActiveSelf);
    }

    [Fact]
    public void Shows_a_dot_for_each_page()
    {
        PageCarousel carousel = Make<PageCarousel>();
        carousel.Spacing = 24;
        changer.Setup(5);
        carousel.Setup(changer);
        carousel.ChangeCell(3);

        IReadOnlyList<SceneObject> dots = carousel.SceneObject.FindByPath("root")!.Children;
        // Five dots 24 apart around the middle, then the mark on page 3, counted from 0: (3 - 2) ×
        // 24 = 24.
        Assert.Equal([-48, -24, 0, 24, 48, 24], dots.Select(it => it.Transform.LocalPosition.X));
        Assert.Equal(152, ((RectTransform)carousel.Transform).Size.X);
    }
}
