/*
 * Simulates guests on the square without a screen and checks where they stand, what they say and
 * when they go in. A PlazaSociety holds the clock, the minutes left and the players; the guests
 * share it, and each acts through a Hands that records lines and moves. The test itself drives
 * time: it moves Now on, then calls Update on each guest, and lowers Minutes only where the
 * evening should go by. Hands.Watch finds guests who run without getting anywhere.
 */
namespace Velmo.Model.Tests.Ground;

public class PlazaGuestTests
{
    /// <summary>
    /// Seconds. Minutes fall by Frame / 60 so that both clocks keep step.
    /// </summary>
    private const float Frame = 0.1f;

    [Fact]
    public void Fifty_evenings_pass_without_a_collision_or_a_line_too_many_and_find_the_square_empty()
    {
        for (int evening = 0; evening < 50; evening++)
        {
            var society = new PlazaSociety(GuestPage.Instance) { Singers = "Mina and Juno", Song = "Last Ferry", Stamps = [1, 2], Minutes = 30 };
            Hands[] people = [.. Enumerable.Range(0, 9).Select(i => new Hands(society, i, evening))];
            society.SetPlayer("7", new Vector2(0.9f, -3.4f));
            // Lets the first line pass the check below: at Now 0.1 the gap would already be 5.1 s.
            double lastLine = -5;
            for (; society.Minutes > 0; society.Minutes -= Frame / 60)
            {
                society.Now += Frame;
                foreach (Hands it in people)
                {
                    // Lines and place are noted before Update, since that is what changes them.
                    int lines = it.Lines.Count;
                    Vector2 before = it.Guest.Place;
                    it.Guest.Update(Frame);
                    if (it.Lines.Count > lines)
                    {
                        Assert.True(society.Now - lastLine >= 5, $"{it.Lines[^1]} after {society.Now - lastLine} s");
                        lastLine = society.Now;
                    }

                    if (it.Guest.IsInside) continue;
                    // Checked after each guest's step, not after the whole frame, so two who cross
                    // within one frame are still caught.
                    Assert.DoesNotContain(SquarePlan.Instance.Things, thing => thing.Covers(it.Guest.Place, 0));
                    Assert.DoesNotContain(people, other => other != it && !other.Guest.IsInside && Vector2.Distance(other.Guest.Place, it.Guest.Place) < 0.2f);
                    it.Watch(before, Frame);
                }
            }

            Assert.All(people, static it => Assert.True(it.Guest.IsInside));
            string[] said = [.. people.SelectMany(static it => it.Lines)];
            // No line may be heard twice in one evening, not even from two different guests.
            Assert.Equal(said.Length, said.Distinct().Count());
            Assert.True(said.Length > 3, $"{said.Length} lines");
        }
    }

    [Fact]
    public void Nobody_arrives_where_somebody_stands()
    {
        var dice = new Random(1);
        for (int evening = 0; evening < 20; evening++)
        {
            var society = new PlazaSociety(GuestPage.Instance);
            // The arrival is found before the guest is made, so it can take account of those
            // already there. The Hands isn't kept: making a guest is enough for society.Guests to
            // list it.
            for (int i = 0; i < 9; i++) _ = new Hands(society, i, evening, society.FindArrival(dice));
            Assert.Equal(9, society.Guests.Select(static it => it.Place).Distinct().Count());
        }
    }

    [Fact]
    public void Whoever_comes_late_still_finds_people_who_wait()
    {
        var society = new PlazaSociety(GuestPage.Instance) { Minutes = 8 };
        Hands[] people = [.. Enumerable.Range(0, 9).Select(i => new Hands(society, i, 2))];
        // The rows go on from one another in the same evening: 42 seconds in, nearly everybody is
        // still outside; with four minutes left, three to six are; at zero, nobody is.
        foreach ((float until, int least, int most) in ((float, int, int)[])[(7.3f, 8, 9), (4, 3, 6), (0, 0, 0)])
        {
            for (; society.Minutes > until; society.Minutes -= Frame / 60)
            {
                society.Now += Frame;
                foreach (Hands it in people) it.Guest.Update(Frame);
            }

            Assert.InRange(people.Count(static it => !it.Guest.IsInside), least, most);
        }
    }

    [Fact]
    public void After_the_concert_all_come_out_at_once_and_spread()
    {
        var society = new PlazaSociety(GuestPage.Instance) { Minutes = -10.9f };
        Hands[] people = [.. Enumerable.Range(0, 9).Select(i => new Hands(society, i, 3))];
        foreach (Hands it in people) it.Guest.GoIn();
        Pass(20, () => people.Count(static it => it.Guest.IsInside) == people.Length);
        foreach (Hands it in people) it.Guest.ComeBack();
        // Checked before another frame passes, so they must already stand apart as they come out
        // and not merely spread later.
        CheckApart();
        // At least seven of nine must get beyond the ring within 20 seconds; one or two may
        // linger.
        Pass(20, () => people.Count(static it => Vector2.Distance(it.Guest.Place, SquarePlan.Instance.Ring) > SquareThing.RingRadius) > 6);
        CheckApart();

        void CheckApart() => Assert.DoesNotContain(people, it => Array.Exists(people, other => other != it && Vector2.Distance(other.Guest.Place, it.Guest.Place) < 0.2f));

        // Stops as soon as the condition holds, and fails if it doesn't hold by the end of the
        // time.
        void Pass(float seconds, Func<bool> isDone)
        {
            for (float at = 0; at < seconds && !isDone(); at += Frame)
            {
                society.Now += Frame;
                foreach (Hands it in people) it.Guest.Update(Frame);
            }

            Assert.True(isDone());
        }
    }

    [Fact]
    public void Townspeople_answer_what_players_do()
    {
        var society = new PlazaSociety(GuestPage.Instance) { Singers = "Mina", Minutes = 22, Stamps = [5], Now = 100 };
        Hands[] people = [.. Enumerable.Range(0, 3).Select(i => new Hands(society, i, 1))];
        // Within 0.8 of the first guest, so that there is somebody near enough to answer.
        society.SetPlayer("7", people[0].Guest.Place + new Vector2(0.8f, 0));
        // Somebody has just spoken, and all are on their way.
        society.Take("Good evening!");
        foreach (Hands it in people) it.Guest.Answer(GuestAct.Read("walks to sea"), default, 0);
        Pass(1);
        society.Hear("7", "Hey, who sings tonight?");
        Pass(6);
        // The reply opens with the name set as Singers. Who says it is left open.
        Assert.Contains("Mina. I have both colours with me.", people.SelectMany(static it => it.Lines));
        society.See(society.Players["7"], GuestAct.Wave);
        Pass(3);
        Assert.Contains(GuestAct.Wave, people.SelectMany(static it => it.Moves));

        void Pass(float seconds)
        {
            for (float at = 0; at < seconds; at += Frame)
            {
                society.Now += Frame;
                foreach (Hands it in people) it.Guest.Update(Frame);
            }
        }
    }

    /// <summary>
    /// Each page has one fault: an unknown act, place, time or mood, or a line too long. The
    /// message must name it, so that whoever writes the page can find it.
    /// </summary>
    [Theory]
    [InlineData("doors  flies", "flies")]
    [InlineData("doors  walks to moon", "moon")]
    [InlineData("yesterday  waves", "yesterday")]
    [InlineData("[angry] doors  waves", "angry")]
    [InlineData("doors  \"1234567890123456789012345678901234567890123456789012345678901\"", "60 letters")]
    public void A_page_with_a_fault_names_it(string page, string named) => Assert.Contains(named, Assert.Throws<FormatException>(() => new GuestPage(page)).Message);

    /// <summary>
    /// Stands in for the body that a guest moves: it records orders instead of showing them, and
    /// measures whether running leads anywhere.
    /// </summary>
    private sealed class Hands : IGuestHands
    {
        /// <summary>
        /// Seconds spent running without moving; one frame with movement or a new order sets it
        /// back to zero.
        /// </summary>
        private float onTheSpot;
        private bool isRunning;

        public Hands(PlazaSociety society, int number, int seed, Vector2? place = null)
        {
            // Used when no place is given. Taking every second spot keeps the guests apart at the
            // start, and nine of them need at least 17 spots.
            Vector2[] spots = [.. SquarePlan.Instance.Spots.SelectMany(static it => it)];
            // Each guest has dice of its own, seeded by evening and number: evening 2, guest 3
            // gives 203. Thus a failing evening can be run again alike.
            Guest = new PlazaGuest(society, this, SquarePlan.Instance.Ground, new Random(seed * 100 + number), $"N{number}", GuestPage.Manners[number % 5], number / 2, 5, place ?? spots[number * 2]);
        }

        public PlazaGuest Guest { get; }

        public List<string> Lines { get; } = [];

        public List<int> Moves { get; } = [];

        public void Run(bool isRunning) => (this.isRunning, onTheSpot) = (isRunning, 0);

        public void Move(int motionId) => Moves.Add(motionId);

        public void Stamp(int stampId)
        {
        }

        public void Say(string line) => Lines.Add(line);

        /// <summary>
        /// Ends the running, so that time spent inside doesn't count as being stuck.
        /// </summary>
        public void GoIn() => isRunning = false;

        /// <summary>Nobody runs for more than a moment without getting anywhere.</summary>
        public void Watch(Vector2 before, float seconds)
        {
            // Under 0.005 in a frame of 0.1 s is slower than 0.05 a second, which counts as
            // standing. Twelve such frames make 1.2 s and pass.
            onTheSpot = isRunning && Vector2.Distance(before, Guest.Place) < 0.005f ? onTheSpot + seconds : 0;
            Assert.True(onTheSpot < 1.3f, $"{Guest.Name} runs at {Guest.Place}");
        }
    }
}
