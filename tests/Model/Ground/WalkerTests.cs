/*
 * Walkers are sent over the real square, by goal and by stick, and must keep out of things, off
 * each other and on free ground. GoTo chooses the way and Walk takes one frame's step along it,
 * given the places of the others; Push moves directly, without a goal. The tests call them at 60
 * frames a second and check the place after each step of Walk.
 */
namespace Velmo.Model.Tests.Ground;

public class WalkerTests
{
    private const float Frame = 1 / 60f;

    /// <summary>
    /// The places are written out by hand, so a change to the plan that frees one of them fails
    /// here.
    /// </summary>
    [Fact]
    public void Nobody_walks_where_a_stall_would_stand_before_their_camera() => Assert.All(
        (Vector2[])[new(-6.6f, 8.6f), new(-7, 10), new(6.6f, 8.4f), new(7, 9.6f), new(-8.7f, 7.6f), new(8.8f, 7.8f), new(-6.6f, 11.9f)], static place => Assert.False(SquarePlan.Instance.Ground.IsFree(place)));

    [Fact]
    public void All_that_one_can_name_on_the_square_is_reached_on_foot()
    {
        SquarePlan plan = SquarePlan.Instance;
        foreach (Vector2 spot in plan.Spots.SelectMany(static it => it).Append(plan.Ring))
        {
            Assert.True(plan.Ground.IsFree(spot), $"{spot}");
            var walker = new Walker(plan.Ground) { Place = plan.Arrival };
            Assert.True(walker.GoTo(spot));
            // At most 20 seconds at speed 2.5, a way of 50. The limit keeps a walker who never
            // arrives from hanging the test.
            for (int i = 0; i < 1200 && walker.IsWalking; i++)
            {
                walker.Walk(Frame, 2.5f, []);
                Assert.DoesNotContain(plan.Things, it => it.Covers(walker.Place, 0));
            }

            // IsWalking also ends the loop, so the distance has to show that the walker stopped at
            // the spot and not short of it.
            Assert.True(Vector2.Distance(spot, walker.Place) < 0.1f, $"{spot} {walker.Place}");
        }
    }

    [Fact]
    public void A_crowd_that_crosses_the_square_walks_through_nobody_and_nothing_and_comes_to_rest()
    {
        SquarePlan plan = SquarePlan.Instance;
        var random = new Random(3);
        Vector2[] spots = [.. plan.Spots.SelectMany(static it => it)];
        Walker[] people = [.. Enumerable.Range(0, 15).Select(i => new Walker(plan.Ground) { Place = spots[i] })];
        // Fifteen walkers less the one who is walking, so the array is filled completely each
        // time.
        var others = new Vector2[14];
        for (int round = 0; round < 20; round++)
        {
            // Two walkers may draw the same goal. They can't both stand on it, which is why the
            // test asks for rest and not for arrival.
            foreach (Walker it in people) it.GoTo(spots[random.Next(spots.Length)]);
            for (int i = 0; i < 1800; i++)
            {
                foreach (Walker it in people)
                {
                    int count = 0;
                    // Gathered anew for each walker, because those before it have already moved in
                    // this frame.
                    foreach (Walker other in people) if (other != it) others[count++] = other.Place;
                    it.Walk(Frame, 2.5f, others);
                    Assert.DoesNotContain(plan.Things, thing => thing.Covers(it.Place, 0));
                    // Walkers may come 0.05 closer than Room, but no more.
                    Assert.DoesNotContain(others, other => Vector2.Distance(other, it.Place) < Walker.Room - 0.05f);
                }
            }

            // After 30 seconds nobody may still be pushing towards a spot that is taken.
            Assert.DoesNotContain(people, static it => it.IsWalking);
        }
    }

    [Fact]
    public void A_stick_leads_along_things_and_never_into_the_sea()
    {
        SquarePlan plan = SquarePlan.Instance;
        var walker = new Walker(plan.Ground) { Place = new(0.6f, 2) };
        // Unhindered, 900 pushes would lead to (18.6, 29), far past the quay. Things in the way
        // must turn the walker aside without holding it, and the edge must stop it.
        for (int i = 0; i < 900; i++) walker.Push(new(0.02f, 0.03f), []);
        Assert.True(walker.Place.Y > 9, $"{walker.Place}"); // Round the ring, and on to the quay.
        Assert.True(plan.Ground.IsFree(walker.Place));
        // A push that isn't a number must not carry the walker off free ground.
        walker.Push(new(float.NaN, 0), []);
        Assert.True(plan.Ground.IsFree(walker.Place));
    }
}
