namespace Velmo.Client.Tests;

public class AreaFocusSelectorTests : CardTest
{
    /// <summary>Each area with its talks: "u" is not heard yet, "r" heard, a number who begins. People 1 to 5 are in the deck, "-" has no words.</summary>
    [Theory]
    [InlineData("3 u9, 5 r9 u2", "5")]
    [InlineData("3 r1, 5 u9, 6 u9", "5 6")]
    [InlineData("3 r9, 5 r1 r2, 6 u-", "5")]
    [InlineData("3 r9, 5 r9 r9", "3 5")]
    [InlineData("closed 5 u1, 3 r9", "3")]
    [InlineData("unknown 5 u1, 3 r9", "3")]
    [InlineData("3 u-, 4", "1")]
    public void Home_opens_where_there_is_most_to_hear(string areas, string expected)
    {
        CachedMaserDataAll data = Master.Data;
        (data.areas, data.actionSets) = ([], []);
        data.character2ds = Enumerable.Range(1, 9).ToDictionary(static id => 100 + id, static id => new MasterCharacter2D { id = 100 + id, characterId = id });
        Dictionary<int, UserArea> map = [];
        foreach (string[] words in areas.Split(", ").Select(static it => it.Split(' ')))
        {
            string state = char.IsLetter(words[0][0]) ? words[0] : "";
            int id = int.Parse(words[state.Length > 0 ? 1 : 0]);
            if (state != "unknown") data.areas[id] = new MasterArea { id = id };
            map[id] = new UserArea
            {
                areaId = id,
                userAreaStatus = new() { status = state == "closed" ? UserAreaStatus.AREA_STATUS_UNRELEASED : UserAreaStatus.AREA_STATUS_RELEASED },
                actionSets = [.. words.Where(static it => it[0] is 'u' or 'r' && it.Length == 2).Select(Talk)],
            };
        }

        var selector = new AreaFocusSelector();
        Assert.Equal(expected, string.Join(' ', Enumerable.Range(0, 60).Select(_ => selector.GetBootArea(map)).Distinct().Order()));

        UserActionSet Talk(string word)
        {
            int id = data.actionSets!.Count + 1;
            data.actionSets[id] = word[1] == '-'
                ? new() { id = id, scenarioId = "", characterIds = [101] }
                : new() { id = id, scenarioId = "talk", characterIds = [100 + word[1] - '0', 101] };
            return new UserActionSet(id, word[0] == 'u' ? UserActionSet.ACTION_SET_STATUS_UNREAD : UserActionSet.ACTION_SET_STATUS_ALREADY_READ);
        }
    }

    [Theory]
    [InlineData(2000, 0)] // All of them stand left of the signs when the camera is at the end of the street.
    [InlineData(900, 1)]
    public void The_camera_stands_where_signs_hide_as_few_as_can_be(float somebody, int expected)
    {
        var window = new FreeSight.Window(new Vector2(1920, 1080), 1, new Vector2(960, 540), new Vector2(2640, 540));
        (Vector2 place, int hidden) = FreeSight.Find(new Vector2(somebody, 800), isSomebody: true, [.. new[] { somebody, 1850, 2100, 2700 }.Select(static x => new Rect(x - 40, 700, 80, 100))], window);
        Assert.Equal(expected, hidden);
        Assert.InRange(somebody - place.X, -760, 220);
    }

    /// <summary>A sign of 90 x 130, by the place of its middle, while the camera cannot move.</summary>
    [Theory]
    [InlineData(600, 600, 0)]
    [InlineData(195, 600, 1)] // Half under the notes at the left.
    [InlineData(1210, 600, 1)]
    [InlineData(1500, 140, 1)] // Half behind the header.
    [InlineData(700, 270, 1)]
    public void What_is_half_behind_a_sign_is_hidden(float x, float y, int expected)
    {
        var window = new FreeSight.Window(new Vector2(1920, 1080), 1, new Vector2(960, 540), new Vector2(960, 540));
        Assert.Equal(expected, FreeSight.Find(new Vector2(960, 540), isSomebody: false, [new Rect(x - 45, y - 65, 90, 130)], window).Hidden);
    }
}
