/*
 * Tests the picture carousel and its progress gauge, with the widget placed on the UI layer and
 * set up anew for every test. Prev, Next and OnFlick all move CurrentIndex, which starts at 0 and
 * wraps around at both ends.
 */
namespace Velmo.Client.Tests;

public class CharacterIntroductionTests : ScreenTest
{
    private readonly CharacterIntroduction introduction;

    public CharacterIntroductionTests()
    {
        introduction = Templates.Create<CharacterIntroduction>(Manager.GetLayerObject(DisplayLayerType.Layer_UI));
        introduction.Setup();
    }

    [Fact]
    public void Pictures_turn_in_a_circle_one_at_a_time()
    {
        introduction.Prev();
        // Ignored because the turn begun by Prev is still running; the index has gone from 0 back
        // to 5, the last picture. After 32 frames Next is taken and wraps to 0.
        introduction.Next(); // Too early.
        Assert.Equal(5, introduction.CurrentIndex);
        Step(32);
        introduction.Next();
        Assert.Equal(0, introduction.CurrentIndex);
    }

    /// <summary>
    /// A swipe must be longer than 32 to count: 33 goes on to 1, and -33 goes back past the start
    /// to 5. The vertical part, 100 in every case, plays no role.
    /// </summary>
    [Theory]
    [InlineData(33, 1)]
    [InlineData(32, 0)]
    [InlineData(-32, 0)]
    [InlineData(-33, 5)]
    public void A_swipe_turns_them(float way, int index)
    {
        introduction.OnFlick(new PointerGestureData { FlickVector = new Vector2(way, 100) });
        Assert.Equal(index, introduction.CurrentIndex);
    }

    [Theory]
    [InlineData(0.4567f, "45.67%")]
    [InlineData(1, "100.00%")]
    public void Progress_has_two_decimals(float progress, string shown)
    {
        // The gauge takes the fraction itself, while the text shows it in percent: 0.4567 becomes
        // 45.67%.
        introduction.UpdateProgressGauge(progress, 1);
        Assert.Equal(progress, introduction.GetComponentInChildren<UIPartsGauge>()!.FillAmount);
        Assert.Contains(introduction.GetComponentsInChildren<Text>(), it => it.Content == shown);
    }
}
