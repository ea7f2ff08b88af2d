/*
 * Checks the speech balloons over people's heads: how long they stay, who gets which, how they
 * pause and how they stack. The constructor takes the balloon controller and the clock from a town
 * template, starts the clock and puts one speaker in the middle of the camera's view. All lines
 * are said from that spot through Say, with only the speaker's number and the words changing.
 */
namespace Velmo.Client.Tests;

public sealed class AreaTalkBalloonTests : TownTest
{
    private readonly AreaTalkBalloonController balloons;
    private readonly AreaClock clock;
    private readonly Transform somebody;

    public AreaTalkBalloonTests()
    {
        AreaController town = Templates.Create<AreaController>(Manager.SceneObject);
        (balloons, clock) = (town.GetComponent<AreaTalkBalloonController>()!, town.AreaClock);
        town.AreaCamera.Setup(AreaViewType.side_view, new Vector2(1750, 1300), Vector2.Zero, new Vector2(3500, 2600));
        clock.Init(0, null);
        clock.TimeScale = 1;
        balloons.Init(town.SpawnCharacters, town.AreaCamera.ViewCamera, clock);
        somebody = new SceneObject("somebody", Manager.SceneObject).Transform;
        somebody.Position = town.AreaCamera.ViewCamera.Transform.Position with { Z = 0 };
    }

    [Fact]
    public void Ten_letters_stay_for_four_seconds_and_are_written_one_by_one()
    {
        AreaTalkBalloon said = Say(1, "0123456789");
        Assert.Equal(0, said.WordCount);
        // Half a second shows six letters. The next 69 frames lead to 3.95 s, just before the end,
        // and seven more to 4.3 s, after it.
        Step(10, 0.05);
        Assert.Equal(6, said.WordCount);
        Step(69, 0.05);
        Assert.True(said.IsPlay);
        Step(7, 0.05);
        Assert.False(said.IsPlay);
    }

    [Fact]
    public void A_fifth_speaker_takes_the_oldest_balloon_and_whoever_goes_on_keeps_theirs()
    {
        AreaTalkBalloon first = Say(1, "One");
        for (int i = 2; i <= 4; i++) Say(i, "More");
        // A new line from the same speaker stays in the balloon but does not make it younger: it
        // is still the first to be taken by speaker 5.
        Assert.Same(first, Say(1, "And"));
        Assert.Same(first, Say(5, "Five"));
        Assert.Equal((5, "Five"), (first.CharacterId, first.TextBody));
        Assert.NotSame(first, Say(1, "Again"));
    }

    [Fact]
    public void Nobody_speaks_in_two_balloons()
    {
        Say(1, "One");
        balloons.Stop(1);
        Say(2, "Two");
        // Speaker 1 has been stopped and speaks anew. The last line must find the balloon that is
        // theirs now, although three others have been served around it.
        AreaTalkBalloon own = Say(1, "And");
        for (int i = 3; i <= 4; i++) Say(i, "More"); // The last of them takes the first balloon.
        Assert.Same(own, Say(1, "Again"));
    }

    [Fact]
    public void A_conversation_holds_what_is_said()
    {
        AreaTalkBalloon said = Say(1, "<size=200>Hm");
        // A tag that took effect would make the text far taller than 60.
        Assert.InRange(said.GetComponentsInChildren<CustomText>().Single().PreferredHeight, 20, 60); // It is said as written.
        said.OnClick = static _ => { };
        Step(20);
        Assert.True(CanTouch());
        balloons.HidePause();
        // Ten seconds, longer than the line lasts. While hidden it neither ends nor can be
        // touched; after resuming, the same span finishes it.
        Step(200, 0.05);
        Assert.Equal((true, false), (said.IsPlay, CanTouch()));
        balloons.ShowResume();
        Step(200, 0.05);
        Assert.False(said.IsPlay);

        bool CanTouch() => Canvas.PlaceOf(said.GetComponentInChildren<Box>()!.RectTransform) is { } place && ButtonKey.IsInFront(said, place);
    }

    [Fact]
    public void Nobodys_words_hide_what_was_said_before()
    {
        AreaTalkBalloon[] said = [Say(1, "One"), Say(2, "Two"), Say(3, "Three")];
        Step(120);
        float[] heights = [.. said.Select(static it => it.Transform.LocalPosition.Y)];
        // The balloons share one spot, so the order of speaking must become an order of heights,
        // each 60 to 120 above the one before.
        Assert.Equal(heights.Order(), heights);
        Assert.All(heights.Zip(heights[1..]), static it => Assert.InRange(it.Second - it.First, 60, 120));
    }

    private AreaTalkBalloon Say(int who, string line) => balloons.Show(somebody, who, default, line);
}
