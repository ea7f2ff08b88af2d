/*
 * Drives one town character through scripted steps, crowd walks, fades and placement, frame by
 * frame, and checks what can be seen of it. The constructor builds a running clock, a side view
 * area with a grid of 10 by 8 cells and the character that most tests share. Attach turns a line
 * of text into an action set and hands it to that character, and each set that ends is added to
 * one list. CellsUntil advances the frames and writes down the cells visited on the way. The crowd
 * test builds a walker of its own.
 */
using System.Text;

namespace Velmo.Client.Tests;

public sealed class AreaObjectCharacterTests : FigureTest
{
    private readonly AreaClock clock;
    private readonly AreaDataController area;
    private readonly AreaObjectCharacter somebody;
    /// <summary>
    /// Filled by the callback that Attach hands over, so its count says how many attached sets have
    /// run to their end.
    /// </summary>
    private readonly List<ActionSetDetailPlayer> finished = [];
    /// <summary>
    /// What a waiting step hears about the progress of others. The callback reads the field when it
    /// is asked, so a test can change the answer halfway.
    /// </summary>
    private int stepOfOthers = -1;

    public AreaObjectCharacterTests()
    {
        clock = new SceneObject("clock").AddComponent<AreaClock>();
        clock.Init(0, null);
        clock.TimeScale = 1;
        area = new SceneObject("area").AddComponent<AreaDataController>();
        (area.AreaViewType, area.SideViewParamater) = (AreaViewType.side_view, new(100, 0.001f));
        area.Grid = new TextAsset("grid", Encoding.UTF8.GetBytes(Json.Write(new AreaGridData { Columns = 10, Rows = 8, CellSize = new Vector2(100, 50) })));
        _ = new SceneObject("View", area.SceneObject);
        somebody = new SceneObject("somebody", area.SceneObject).AddComponent<AreaObjectCharacter>();
        somebody.Setup(1, Build(), Load("chr_001"), area, clock);
    }

    /// <summary>Steps are "type column row ticks"; a frame of the town lasts half a tick. The cells that they are seen in.</summary>
    [Theory]
    [InlineData("Enter 1 1 0, Move 1 1 2, Move 3 1 2, Stay 3 3 2, Exit 3 3 1", "1,1 2,1 3,1 3,2 3,3")]
    [InlineData("Move 1 1 0, Stay 2 1 1", "1,1 2,1")]
    public void They_walk_as_their_part_says_and_are_gone(string steps, string cells)
    {
        somebody.SetCellPosition(1, 1);
        Attach(ActionSetDetail.ActionPlayType.Once, steps);
        somebody.PlayActionSet(0);
        // No step names the cell 3,2; it shows that the way from 3,1 to 3,3 is walked and not
        // jumped.
        Assert.Equal(cells, CellsUntil(() => finished.Count == 1));
        // An Exit takes the character off the stage. Without one it stays in its playing state
        // although the set has finished.
        Assert.Equal(steps.Contains("Exit") ? AreaObjectCharacter.State.NotBirth : AreaObjectCharacter.State.PlayActionSet, somebody.CurrentState);
    }

    /// <summary>Ten steps of half a second, in frames of which none ends with a step.</summary>
    [Fact]
    public void Steps_last_as_long_as_they_are_said_to_whatever_the_frames()
    {
        // If each step were rounded up to whole frames it would take 0.6 s, ten of them 6 s, and
        // the end would be missed below.
        Attach(ActionSetDetail.ActionPlayType.Once, $"Enter 1 1 0, {string.Join(", ", Enumerable.Repeat("Stay 1 1 1", 10))}");
        somebody.PlayActionSet(0);
        // 24 frames of 0.2 s make 4.8 s, just short of the 5 s that the steps need; two more make
        // 5.2 s.
        Step(24, 0.2);
        Assert.Empty(finished);
        Step(2, 0.2);
        Assert.Single(finished);
    }

    [Fact]
    public void Whoever_stands_elsewhere_walks_to_the_beginning()
    {
        somebody.SetCellPosition(3, 4);
        Attach(ActionSetDetail.ActionPlayType.Once, "Stay 5 5 4");
        somebody.BlendActionSet();
        // The walk there comes first and Play begins on arrival, so the list ends with the cell of
        // the first step.
        Assert.Equal("3,4 4,4 5,4 5,5", CellsUntil(() => somebody.ActionSetState == AreaObjectCharacter.ActionSetPlayState.Play));
    }

    [Fact]
    public void Who_waits_for_somebody_does_not_go_on()
    {
        Attach(ActionSetDetail.ActionPlayType.Once, "Stay 0 0 1");
        somebody.SetCellPosition(0, 0);
        ActionSetPath path = Attach(ActionSetDetail.ActionPlayType.Once, "Stay 0 0 1").ActionPaths[0];
        // Changed after attaching, so the test relies on the player reading this very path object.
        path.WaitPathIndex = 2;
        stepOfOthers = 1;
        somebody.PlayActionSet(0);
        // Five seconds would be enough for both sets of half a second, so it is the wait alone
        // that holds the second one.
        Step(20, 0.25);
        Assert.Single(finished);
        stepOfOthers = 2;
        Step(4, 0.25);
        Assert.Equal(2, finished.Count);
    }

    /// <summary>Points of 7, 0 and 4 seconds: the second one is passed.</summary>
    [Fact]
    public void Passers_by_fade_when_their_way_is_over()
    {
        SceneObject backyard = new("backyard", area.SceneObject), way = new("way", area.SceneObject);
        // The way is over after 7 + 0 + 4 = 11 s. The 7 s of the last point do not count, because
        // the walk ends on reaching it.
        foreach ((float x, float duration) in ((float, float)[])[(0, 7), (700, 0), (700, 4), (1100, 7)])
        {
            var point = new SceneObject("point", way).AddComponent<PanoramaAreaWalkPathSnippet>();
            (point.Duration, point.Transform.LocalPosition) = (duration, new Vector3(x, 0, 0));
        }

        var walker = new SceneObject("walker", backyard).AddComponent<AreaObjectCharacter>();
        walker.DuplicateWalkPathMobSetup(Build(), Load("chr_001"), backyard, area, clock);
        List<double> moments = [];
        double start = Time.Now;
        // Gives the second moment, when the fade is done; the loop below takes the first as soon
        // as the walker is Ready.
        walker.OnFinishWalkPath = _ => moments.Add(Time.Now - start);
        walker.PlayMob(area.SceneObject, area.SceneObject, way.AddComponent<PanoramaAreaWalkPathData>());
        // 600 frames are 12 s, enough for the way of 11 s and the fade of half a second.
        for (int frame = 0; frame < 600 && moments.Count < 2; frame++)
        {
            Step(1, 0.02);
            if (moments.Count == 0 && walker.ActionSetState == AreaObjectCharacter.ActionSetPlayState.Ready) moments.Add(Time.Now - start);
        }

        Assert.Equal(2, moments.Count);
        Assert.InRange(moments[0], 10.99, 11.05);
        Assert.InRange(moments[1] - moments[0], 0.45, 0.55);
    }

    [Fact]
    public void No_sign_comes_back_from_a_talk_without_its_owner()
    {
        somebody.ViewComponent.SetupStatusIcon(AreaObjectCharacterView.StatusIconType.New);
        somebody.ViewFadeOutAll();
        Step(30);
        somebody.ViewFadeInAll();
        Step(30);
        Assert.Empty(somebody.ViewComponent.GetComponentsInChildren<AreaSpriteRenderer>());
    }

    [Fact]
    public void Nearer_people_are_larger_and_lie_before_others()
    {
        somebody.SetCellPosition(0, 5);
        Step();
        // The middle of row 5 with cells 50 high: 5 * 50 + 25 = 275.
        Assert.Equal(275, somebody.Model.SortingOrder);
        // From the two side view parameters: 1 + (275 - 100) * 0.001 = 1.175. The parent of the
        // model carries the scale.
        Assert.Equal(1.175f, somebody.Model.Transform.Parent!.LocalScale.X, 0.001f);
        Assert.Equal(somebody.Transform.Position, somebody.Model.Transform.Position);
    }

    private ActionSetDetail Attach(ActionSetDetail.ActionPlayType playType, string steps)
    {
        var detail = new ActionSetDetail { PlayType = playType, ActionPaths = [.. steps.Split(", ").Select(Read)] };
        somebody.AttachActionSetDetail(new ActionSetDetailPlayer(7, detail, somebody) { GetSyncTargetPathNumber = (_, _) => stepOfOthers }, finished.Add);
        return detail;

        // Needs four words with single spaces between them; an unknown type or a word that is no
        // number throws and fails the test.
        static ActionSetPath Read(string step)
        {
            string[] words = step.Split(' ');
            return new ActionSetPath
            {
                Type = Enum.Parse<ActionSetPath.ActionType>(words[0]), Column = int.Parse(words[1]), Row = int.Parse(words[2]), DurationTick = int.Parse(words[3]),
            };
        }
    }

    /// <summary>
    /// Begins with the present cell and adds one only when it changes, so standing still adds
    /// nothing. A cell crossed within a single frame would be missing from the list. After 100
    /// frames, which are 25 s, it gives up and the assertion below fails.
    /// </summary>
    private string CellsUntil(Func<bool> isDone)
    {
        List<AreaCell> cells = [somebody.CellPosition];
        for (int frame = 0; frame < 100 && !isDone(); frame++)
        {
            Step(1, 0.25);
            if (cells[^1] != somebody.CellPosition) cells.Add(somebody.CellPosition);
        }

        Assert.True(isDone());
        return string.Join(' ', cells.Select(static cell => $"{cell.X},{cell.Y}"));
    }
}
