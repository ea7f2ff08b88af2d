/*
 * Checks the scripts of people in a town: scenes in which they walk, meet and talk, and the ways
 * of the crowd. SceneBook reads a script against the ground of its area and refuses what cannot
 * take place, and SceneScript turns a scene into timed steps for each person. The tests share one
 * small ground, whose size and crowd decide which cells and people a script may use. A simulation
 * with uneven frames shows that the steps of people who meet stay in time when they repeat.
 */
using Velmo.Content.Areas;
using Velmo.Content.Areas.Scenes;
using Velmo.Engine;

namespace Velmo.Content.Tests;

public class SceneTests
{
    private static readonly MasterArea Quay = new() { id = 9, assetbundleName = "quay", viewType = "side_view" };
    /// <summary>
    /// Twenty by six cells, so columns run from 0 to 19 and rows from 0 to 5. The crowd of 33 and
    /// 34 takes row 5, where scenes are refused.
    /// </summary>
    private static readonly AreaGround Ground = AreaGround.Read("cells 20 x 6 of 104 x 50 at 0 778\nway 0 5, 19 5 crowd 33, 34", AreaViewType.side_view);

    [Fact]
    public void People_meet_turn_to_each_other_and_begin_again_at_once()
    {
        // Finn ends in cell 12 and Marlo stands in cell 14 of the same row, so they have to turn
        // to each other before they talk.
        TownScene scene = SceneBook.Read(Quay, Ground, """
            # Two meet.
            scene 12 Ninety-two
            Finn at 4 2, walks to 12 2, says "Good evening, ninety-two."
            Marlo at 14 2, waits for Finn, laughs 3 s
            talk
            Marlo   You greet them all?
            Finn    All but ninety.
            """).Single();
        ActionSetData data = SceneScript.Write(scene, AreaViewType.side_view);
        (ActionSetDetail finn, ActionSetDetail marlo) = (data.Details[0], data.Details[1]);
        // 912 is made of area 9 and scene 12. 13 is Finn and 15 is Marlo, in the order in which
        // the scene brings them in, not the order of the talk.
        Assert.Equal((912, 13, 15, "areatalk_912"), (data.ActionSetId, finn.AreaCharacterId, marlo.AreaCharacterId, marlo.ReactionTypeBelongId));

        // Eight cells at 118 units a second, a little faster since row 2 is nearer: 6.2 s. He reads the line as long as a player needs.
        Assert.Equal(12.3f, finn.ActionPaths[0].DurationTick, 0.2f);
        // A tick is half a second, so 12.3 ticks are about 6.2 s. Eight cells of 104 units are
        // 832, which at 118 a second would take 7.1 s without the gain of the nearer row.
        Assert.Equal(("Good evening, ninety-two.", 12.5f), (finn.Balloons.Single().Message, finn.Balloons.Single().ShowTick));
        ActionSetPath laugh = marlo.ActionPaths.First(static path => path.MotionName.Contains("laugh", StringComparison.Ordinal));
        // Marlo looks left from cell 14 and Finn, once he has arrived, right from cell 12.
        Assert.Equal((CharacterDirection.Left, CharacterDirection.Right), (laugh.Direction, finn.ActionPaths[1].Direction));

        // Each step drops a part of a frame, so those who meet again and again need equally many, and the same time.
        Assert.Equal(finn.ActionPaths.Length, marlo.ActionPaths.Length);
        Assert.Equal(finn.ActionPaths.Sum(static path => path.DurationTick), marlo.ActionPaths.Sum(static path => path.DurationTick), 0.01f);
        // The talk opens with Marlo, who entered second, so the speakers follow the lines of the
        // talk.
        Assert.Equal([15, 13], scene.Talk!.Data.TalkData.Select(static line => line.TalkCharacters[0].Character2dId));
    }

    /// <summary>
    /// Each text follows "scene 1 Test", so some cases can open a second scene. Scenes of one area
    /// share its cells and people: Finn waiting at 4 1 blocks Marlo of another scene, who walks
    /// from 2 1 to 6 1. Two who swap cells 4 and 8 are refused as well, because they meet on the
    /// way and not at its ends.
    /// </summary>
    [Theory]
    [InlineData("Finn at 4 9, waits", "there is no cell 4 9")]
    [InlineData("Finn at 4 1, walks to 20 1", "there is no cell 20 1")]
    [InlineData("Finn at 4 1, juggles", "nobody can do \"juggles\"")]
    [InlineData("Finn waits", "where is Finn at first?")]
    [InlineData("Fynn at 4 1, waits", "there is nobody called Fynn")]
    [InlineData("Finn at 4 1, waits for Odile", "Odile is not in this scene")]
    [InlineData("Finn at 4 1, waits\nOdile at 4 1, waits", "Finn and Odile are both at 4 1")]
    [InlineData("Finn at 4 1, walks to 8 1\nOdile at 8 1, walks to 4 1", "Finn and Odile are both at")]
    [InlineData("Finn at 4 5, waits", "where the crowd walks")]
    [InlineData("Ruben at 4 1, waits", "would meet themselves in the crowd")]
    [InlineData("Finn at 4 1, walks to 6 1, leaves", "who leaves comes back in the same cell")]
    [InlineData("Finn at 4 1, waits\ntalk\nOdile   Hm.", "Odile talks, but is not in the scene")]
    [InlineData("Finn at 4 1, waits\nscene 2 Other\nMarlo at 2 1, walks to 6 1", "where Marlo of \"Other\" is")]
    [InlineData("Finn at 4 1, waits\nscene 1 Other\nMarlo at 2 1, waits", "have the same number")]
    [InlineData("Finn at 4 1, waits\nscene Other\nMarlo at 2 1, waits", "\"scene Other\" begins no scene")]
    [InlineData("Finn at 4 1, waits\nFinn at 9 1, waits", "nobody is in two places at once")]
    [InlineData("Oskar at 4 1, waits\nscene 2 Other\nOskar at 9 1, waits", "Oskar is in \"Other\", too, and would be in two places at once")]
    [InlineData("Finn at 4 1, plays on areaitem_01 \"play\"", "Finn cannot reach areaitem_01, which stands in area 1")]
    public void A_scene_that_cannot_take_place_is_named(string lines, string fault) =>
        Assert.Contains(fault, Assert.Throws<InvalidDataException>(() => SceneBook.Read(Quay, Ground, $"scene 1 Test\n{lines}")).Message);

    /// <summary>
    /// The second line has 28 characters and stays whole. The third has 58 and is broken into 28
    /// and 29, near its middle, instead of filling the first line and leaving a short rest.
    /// </summary>
    [Theory]
    [InlineData("Hm.", "Hm.")]
    [InlineData("Then we sing until it comes.", "Then we sing until it comes.")]
    [InlineData("It has stairs at home, and a lamp that nobody ever lights.", "It has stairs at home, and a\nlamp that nobody ever lights.")]
    public void Long_lines_are_broken_evenly(string line, string broken) => Assert.Equal(broken, SceneScript.Break(line));

    [Fact]
    public void Each_singer_has_something_to_tell()
    {
        HashSet<int> speakers = [.. SceneBook.All.SelectMany(static scene => scene.Talk?.People ?? [])];
        // The missing names are joined and compared with an empty text, so a failure lists who has
        // nothing to say.
        Assert.Equal("", string.Join(", ", Velmo.Content.Drawing.TraitsReader.All.Values.Where(person => person.Id <= 26 && !speakers.Contains(person.Id)).Select(static person => person.FirstName)));
    }

    /// <summary>A step drops the time by which it ran over. After half an hour nobody is a second late.</summary>
    [Fact]
    public void Those_who_meet_still_meet_after_half_an_hour()
    {
        foreach (TownScene scene in SceneBook.All)
        {
            double[] lost = [.. SceneScript.Write(scene, AreaViewType.side_view).Details.Select(static detail => LostBy(detail.ActionPaths))];
            // Being late does no harm as long as everybody in the scene is equally late, so the
            // spread between the latest and the earliest counts and not the lateness itself.
            Assert.True(lost.Max() - lost.Min() < 1, $"{scene.AreaName}, \"{scene.Title}\": {string.Join(", ", lost)}");
        }
    }

    /// <summary>Seconds that somebody is late after half an hour at sixty uneven frames a second.</summary>
    private static double LostBy(ActionSetPath[] steps)
    {
        // The generator starts from the same seed at each call, so the people of a scene are
        // measured with the same frames and differ by their steps alone.
        var random = new RandomNumbers(5);
        double spent = 0, lost = 0;
        int step = 0;
        // The body moves the time on, by one frame a turn, up to 1800 s.
        for (double time = 0; time < 1800;)
        {
            // Halving turns ticks into seconds. Frames of 0.01 to 0.023 s average 0.0165 s, about
            // sixty a second.
            double frame = random.Range(0.01f, 0.023f), length = steps[step].DurationTick / 2;
            time += frame;
            spent += frame;
            if (spent < length) continue;
            // A step of 6.15 s that is left at 6.16 s loses 0.01 s. The next one begins at zero,
            // without what ran over, so the losses add up with the number of steps.
            lost += spent - length;
            (spent, step) = (0, (step + 1) % steps.Length);
        }

        return lost;
    }

    [Fact]
    public void Ways_take_as_long_as_people_need()
    {
        var way = AreaWay.Read("way 0 5, 6 5, 4 s, 6 5, 10 5 crowd 33 x3, 34 | 1-2 at first, then every 3-9 s", Ground);
        // The x3 asks for three of number 33, and 34 without a count comes once.
        Assert.Equal("33 1 3, 34 1 1", way.Attribute("apperMobs")!.Value);
        // The index is counted after the first element is skipped, so 0 and 2 pick the second and
        // the fourth element.
        Assert.Equal(["4", "0"], way.Elements().Skip(1).Where(static (_, i) => i is 0 or 2).Select(static it => it.Attribute("duration")!.Value));
    }

    /// <summary>
    /// The word "way" is put in front. Refused are a cell outside the ground, a stop of no length,
    /// a lone number, a way of one cell and a name in place of a number.
    /// </summary>
    [Theory]
    [InlineData("0 5, 30 5 crowd 33", "there is no cell 30 5, the last one is 19 5")]
    [InlineData("0 5, 0 s, 9 5 crowd 33", "\"0 s\" in the way")]
    [InlineData("0 5, 9 crowd 33", "\"9\" in the way")]
    [InlineData("0 5 crowd 33", "is no way such as")]
    [InlineData("0 5, 9 5 crowd Ruben", "is no way such as")]
    public void A_way_that_nobody_can_walk_is_named(string way, string fault) =>
        Assert.Contains(fault, Assert.Throws<InvalidDataException>(() => AreaWay.Read($"way {way}", Ground)).Message);

    [Fact]
    public void Each_shop_has_somebody_who_keeps_it()
    {
        var faults = new Faults();
        MaserDataAll tables = new() { areas = [], areaItems = [], shops = [new() { id = 1, areaId = 9, name = "Odds and Ends" }] };
        AreaCheck.Run(tables, SceneBook.Read(Quay, Ground, "scene 1 Test\nOskar at 4 1, keeps shop 2"), static _ => null, faults);
        // One mistake shows from both sides: shop 1 has no keeper, and Oskar's shop 2 is not in
        // the tables of area 9. The line about the tables comes first.
        Assert.Equal(["Tables/shops.txt: nobody keeps shop 1, \"Odds and Ends\"", "scenes/quay.txt: Oskar keeps shop 2, which is not in this area"], faults.Lines);
    }
}
