/*
 * Dances are read from short phrases and posed at chosen times, and the tests then measure the rig
 * that was posed. Dance writes into the Rig of the DancerBody it was given, so PoseAt(time) has to
 * come before a look at Rig or Standing, which hold the latest pose alone. Stands answers for the
 * time passed to it. Bodies come from DancerBodies, which needs no model file.
 */
namespace Velmo.Model.Tests.Dances;

public class DanceTests
{
    /// <summary>
    /// Rig lengths are parts of the body's height, so this is one centimetre on a body of 1.65 m.
    /// </summary>
    private const float Centimetre = 1 / 165f;

    /// <summary>Steps of eight beats, half a second each.</summary>
    private static DancePhrase Phrase(double start, string steps, params (string, string)[] words) =>
        DancePhrase.Read(start, 4 * steps.Split(',').Length, steps, words.Select(static word => KeyValuePair.Create(word.Item1, word.Item2)));

    [Fact]
    public void A_moment_is_one_pose_however_one_came_there()
    {
        DancerBody body = DancerBodies.Create();
        var dance = new Dance(body, [Phrase(0, "spin,jump"), Phrase(8, "walk", ("at", "1.2,-0.5")), Phrase(12, "heart")], seat: 2);
        dance.PoseAt(9.3);
        // Copied, because the next PoseAt writes over the rig's own turns.
        Quaternion[] turns = body.Rig.Turns.ToArray();
        (Vector3 shift, Standing standing) = (body.Rig.Shift, dance.Standing);

        // Times before the start, past the end at 16 s and in other phrases would leave traces if
        // a pose built on the one before it.
        foreach (double time in (double[])[0, 15.9, 4.2, -3, 100, 9.3]) dance.PoseAt(time);

        Assert.Equal(turns, body.Rig.Turns.ToArray());
        Assert.Equal((shift, standing), (body.Rig.Shift, dance.Standing));
    }

    [Theory]
    [InlineData(1.45f, 0.85f)]
    [InlineData(1.85f, 1.25f)]
    public void Hands_of_all_sizes_meet_when_they_clap(float height, float broad)
    {
        DancerBody body = DancerBodies.Create(height, broad);
        Rig rig = body.Rig;

        new Dance(body, [Phrase(0, "clap")], seat: 0).PoseAt(0.55);

        Vector3 left = rig.PlaceOf(rig.HandOf(1)), right = rig.PlaceOf(rig.HandOf(-1));
        Assert.InRange(Vector3.Distance(left, right), 0, 9 * Centimetre);
    }

    [Fact]
    public void Whoever_changes_places_walks_there_and_never_slides()
    {
        DancerBody body = DancerBodies.Create();
        var dance = new Dance(body, [Phrase(0, "sway", ("at", "-1,0")), Phrase(4, "walk", ("at", "0.8,0.6"), ("toward", "30")), Phrase(8, "sway")], seat: 0);
        var steps = new HashSet<Vector2>();
        // About 240 poses cover the walk of some 1.9 m from (-1, 0) to (0.8, 0.6).
        for (double time = 4; time < 8; time += 1 / 60.0)
        {
            dance.PoseAt(time);
            foreach (int side in (int[])[1, -1])
            {
                if (!dance.Stands(side, time, out Vector3 ball)) continue;
                Vector3 reached = body.Rig.PlaceOf(body.Rig.Find(side > 0 ? "Left_Toe" : "Right_Toe"));
                Assert.InRange(Vector3.Distance(reached, ball), 0, 1.5f * Centimetre);
                // The ball of the foot moves within the rig while the body travels. Scaled by
                // height and put through Standing, it becomes a spot on the stage, which stays put
                // for a foot that doesn't slide.
                Vector2 spot = dance.Standing.ToStage(new Vector2(ball.X, ball.Z) * body.Height);
                steps.Add(new Vector2(MathF.Round(spot.X, 2), MathF.Round(spot.Y, 2)));
            }
        }

        // Spots are rounded to centimetres, so one planted foot counts once. A sliding foot would
        // add new spots frame by frame and pass 20.
        Assert.InRange(steps.Count, 6, 20);
        Assert.InRange(Vector2.Distance(dance.Standing.Place, new Vector2(0.8f, 0.6f)), 0, 0.001f);
        Assert.Equal(30, dance.Standing.Turn, 0.1);
    }

    [Fact]
    public void A_leap_leaves_the_floor_and_lands_on_the_beat()
    {
        DancerBody body = DancerBodies.Create();
        var dance = new Dance(body, [Phrase(0, "jump")], seat: 0);

        Assert.False(dance.Stands(1, 1.8, out _));
        // Beats last half a second, so 2.001 is just after a beat. The landed ball serves below as
        // the floor from which the height at 1.8 is measured.
        Assert.True(dance.Stands(1, 2.001, out Vector3 landed));
        Assert.True(dance.Stands(-1, 2.001, out _));
        dance.PoseAt(1.8);
        Assert.InRange(body.Rig.PlaceOf(body.Rig.Find("Left_Toe")).Y - landed.Y, 8 * Centimetre, 40 * Centimetre);
    }

    [Fact]
    public void A_pose_costs_no_memory()
    {
        var dance = new Dance(DancerBodies.Create(), [Phrase(0, "spin,jump"), Phrase(8, "walk", ("at", "1.2,-0.5"))], seat: 1);
        // The first pose may allocate what is set up once, so it comes before the count starts.
        dance.PoseAt(0);
        long before = GC.GetAllocatedBytesForCurrentThread();

        for (int i = 0; i < 100; i++) dance.PoseAt(i * 0.12);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// Phrase itself must throw, before a Dance is made. The second argument is one word and its
    /// value split at the space, or nothing when empty; "at left" has a known word, so there the
    /// message names the value.
    /// </summary>
    [Theory]
    [InlineData("waltz", "", "waltz")]
    [InlineData("wave", "beats 0", "beats")]
    [InlineData("wave", "at left", "left")]
    [InlineData("wave", "speed 2", "speed")]
    public void A_dance_names_what_does_not_exist(string steps, string words, string named)
    {
        (string, string)[] pairs = words.Length > 0 ? [(words.Split(' ')[0], words.Split(' ')[1])] : [];

        Assert.Contains(named, Assert.Throws<FormatException>(() => Phrase(0, steps, pairs)).Message, StringComparison.Ordinal);
    }
}
